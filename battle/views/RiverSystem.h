// `RiverSystem`: stands on the river's area and puts a ripple under every hero that wades through it.
#pragma once

#include <map>
#include <vector>

#include "engine/scene/Component.h"

namespace Game {

class IBushUserView;

class RiverSystem : public Engine::Component {
public:
    void OnCreated() override;
    void OnTriggerEntered(Engine::Collider& other) override;
    void OnTriggerExited(Engine::Collider& other) override;
    void Fields(Engine::FieldList& f) override;

private:
    using Ripple = Engine::Ref<Engine::SceneObject>;

    void OnInBushChanged(int objectId, bool isInBush);
    /// The hero is out of the water, or dead.
    void OnLeft(int objectId);
    Ripple TakeRipple();

    Ripple ripple_VFX;
    std::vector<Ripple> rippleObjectList;
    std::map<int, Ripple> rippleTarget;  // by the hero's object id
};

}  // namespace Game
