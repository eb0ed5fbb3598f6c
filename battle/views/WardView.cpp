// Shows a ward, and to its own side how far it sees.
#include "battle/ClientGameManager.h"
#include "battle/views/TemplateFactory.h"
#include "battle/views/UnitView.h"
#include "client/ClientResourceManager.h"
#include "client/figures/RangeCircle.h"
#include "foundation/ResourceManager.h"
#include "game/units/Ward.h"

namespace Game {

// Adds two things to an ordinary unit view: a circle as wide as the ward's sight, set up once in
// OnInitialize, and a scale that Update runs down to nothing after death.
class WardView : public UnitView<WardModel, ComesIntoSight, FadesInBushes, ActsOut, ShowsHp>, public virtual IUpdate {
public:
    /// A dead ward shrinks away.
    void Update(int, float timeStep) override {
        constexpr float Shrinking = 5;  // in a second
        if (!IsDead() || size == 0) return;
        // A full-sized ward is gone in 0.2 seconds: a step of 0.05 takes 1 to 0.75. The clamp ends
        // at exactly 0, which the test above needs to stop the work.
        size = std::max(size - Shrinking * timeStep, 0.0f);
        GetTransform().SetLocalScale(size);
        sightCircle->GetObject().SetActive(false);
    }
    void Fields(Engine::FieldList& f) override {
        UnitView::Fields(f);
        // The renderer may be missing from a template, so its use is guarded; the circle is used
        // unguarded and must be there.
        f("sightCircle", sightCircle).Optional("wardRenderer", wardRenderer);
    }

protected:
    void OnInitialize() override {
        UnitView::OnInitialize();
        const Player* player = ClientGameManager::CurrentPlayer();
        sightCircle->SetLook(Client::RangeLook::Safe);
        // A range of 900 gives a radius of 9.
        sightCircle->SetRadius(GetModel().Get(Statistic::VisionRange) * 0.01f);
        // Without a current player the circle stays hidden.
        sightCircle->GetObject().SetActive(player && player->GetFaction() == GetFaction());
        if (!wardRenderer || GetFaction() != Faction::TeamB) return;
        const auto material = Client::ClientResourceManager::LoadMaterial(Foundation::AssetSource::AssetBundle,
                                                                          "ingame/object/ward", "Mat_MAN010_TeamB");
        // One entry for each existing slot, so that the whole ward changes.
        wardRenderer->SetMaterials(std::vector(wardRenderer->GetMaterials().size(), material));
    }

private:
    Engine::Ref<Client::RangeCircle> sightCircle;
    Engine::Ref<Engine::Renderer> wardRenderer;
    float size = 1;
};
ENGINE_COMPONENT(WardView);

BATTLE_OBJECT(Ward, WardModel, .controller = "ward:Ward_Controller", .view = "ward:Ward_View",
              .bar = {"WardObjectInfo", 1.5f});

}  // namespace Game
