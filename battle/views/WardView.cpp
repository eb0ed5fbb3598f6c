// Shows a ward.
#include "battle/views/TemplateFactory.h"
#include "battle/views/UnitView.h"
#include "client/ClientResourceManager.h"
#include "foundation/ResourceManager.h"
#include "game/units/Ward.h"

namespace Game {

class WardView : public UnitView<WardModel, ComesIntoSight, FadesInBushes, ActsOut, ShowsHp> {
public:
    void Fields(Engine::FieldList& f) override {
        UnitView::Fields(f);
        f.Optional("wardRenderer", wardRenderer);
    }

protected:
    void OnInitialize() override {
        UnitView::OnInitialize();
        if (!wardRenderer || GetFaction() != Faction::TeamB) return;
        const auto material = Client::ClientResourceManager::LoadMaterial(Foundation::AssetSource::AssetBundle,
                                                                          "ingame/object/ward", "Mat_MAN010_TeamB");
        wardRenderer->SetMaterials(std::vector(wardRenderer->GetMaterials().size(), material));
    }

private:
    Engine::Ref<Engine::Renderer> wardRenderer;
};
ENGINE_COMPONENT(WardView);

BATTLE_OBJECT(Ward, WardModel, .controller = "ward:Ward_Controller", .view = "ward:Ward_View",
              .bar = {"WardObjectInfo", 1.5f});

}  // namespace Game
