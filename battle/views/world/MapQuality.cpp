// `MapQuality`: lets testers switch parts of the map's decoration off while they play.
#include <vector>

#include "client/settings/PersistentLocalData.h"
#include "engine/scene/Component.h"

namespace Game {

// Holds lists of scene objects and switches a whole list when its setting changes. The present
// values aren't read at the start, so until then the objects stay as the scene has them.
class MapQuality : public Engine::Component {
public:
    void OnStarted() override;
    void Fields(Engine::FieldList& f) override;

private:
    using Objects = std::vector<Engine::Ref<Engine::SceneObject>>;
    static void Switch(const Objects& objects, bool on);

    Objects rivers, crackDecals, laneDecals, allMeshes;
};

ENGINE_COMPONENT(MapQuality);

void MapQuality::Fields(Engine::FieldList& f) {
    f.Optional("rivers", rivers).Optional("crackDecals", crackDecals);
    f.Optional("laneDecals", laneDecals).Optional("allMeshes", allMeshes);
}

void MapQuality::OnStarted() {
    auto& settings = Client::PersistentLocalData::Settings();
    settings.laneDecal.Changed.Add(this, [this](bool on) { Switch(laneDecals, on); });
    // One setting governs two lists: the cracks and the rivers go on and off together.
    settings.jungleDecal.Changed.Add(this, [this](bool on) {
        Switch(crackDecals, on);
        Switch(rivers, on);
    });
    settings.allMesh.Changed.Add(this, [this](bool on) { Switch(allMeshes, on); });
}

void MapQuality::Switch(const Objects& objects, bool on) {
    for (const auto& object : objects) {
        // Entries may be empty or already destroyed, and are passed over.
        if (object) object->SetActive(on);
    }
}

}  // namespace Game
