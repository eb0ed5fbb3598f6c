#include "battle/hud/minimap/BuildingMapIcon.h"

#include "battle/views/ViewCapabilities.h"

namespace Game {

ENGINE_COMPONENT(BuildingMapIcon);

void BuildingMapIcon::Fields(Engine::FieldList& f) {
    f("iconImageStroke", iconImageStroke)("iconImageFill", iconImageFill);
    f.Optional("allyFill", fill.ally).Optional("enemyFill", fill.enemy);
    f.Optional("allyStroke", stroke.ally).Optional("enemyStroke", stroke.enemy);
}

void BuildingMapIcon::OnSetTarget(IView& view) {
    if (auto* building = Engine::As<IHpView>(&view)) {
        const auto update = [this, building] {
            iconImageFill->SetFillAmount(building->GetCurrentHp() / building->GetMaxHp());
        };
        building->GetCurrentHp().Changed.Add(&targetEvents, update);
        building->GetMaxHp().Changed.Add(&targetEvents, update);
        update();
    }
    if (auto* building = Engine::As<IDeathView>(&view)) {
        building->Death.Add(&targetEvents, [this](int) { GetObject().SetActive(false); });
        if (building->IsDead()) GetObject().SetActive(false);
    }
}

void BuildingMapIcon::UpdateFaction(Faction playerFaction) {
    MinimapIcon::UpdateFaction(playerFaction);
    iconImageFill->SetSprite(fill.Get(IsOurs()));
    iconImageStroke->SetSprite(stroke.Get(IsOurs()));
}

}  // namespace Game
