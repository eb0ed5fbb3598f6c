// `Bush`: knows which sides see into a part of the map where units hide. Its object carries the area, and lies on the
// layer "Trigger".
//
// Whether a unit hides is the server's. This is for what the server says nothing of, such as effects:
//
//     const Bush* bush = Bush::GetBush(hit.GetObject());
//     const bool isHidden = bush && !bush->SeenBy(vision);
#pragma once

#include <vector>

#include "engine/core/Ref.h"
#include "engine/scene/Component.h"
#include "game/Faction.h"

namespace Game {

class IBushUser;
class IDeath;
class IObject;

class Bush : public Engine::Component {
public:
    /// None if the object isn't one, or is switched off.
    static Bush* GetBush(const Engine::SceneObject& object);

    /// Whether one of its units is inside and alive.
    bool SeenBy(Faction faction) const;

    void OnCreated() override;
    void OnTriggerEntered(Engine::Collider& other) override;
    void OnTriggerExited(Engine::Collider& other) override;

private:
    void OnDeath(IDeath& unit, IObject* source, int timeStamp);
    void Remove(IBushUser* user);

    /// A unit is in the list once for each time that it has entered.
    std::vector<Engine::Ref<IBushUser>> inBush;
};

}  // namespace Game
