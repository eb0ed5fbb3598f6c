// `MapQuality`: lets testers switch parts of the map's decoration off while they play.
#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Game {

class MapQuality : public Engine::Component {
public:
    void OnStarted() override;
    void Fields(Engine::FieldList& f) override;

private:
    using Objects = std::vector<Engine::Ref<Engine::SceneObject>>;
    static void Switch(const Objects& objects, bool on);

    Objects rivers, crackDecals, laneDecals, allMeshes;
};

}  // namespace Game
