// `BuildingMapIcon`: a tower, an ancient or the mega ancient on the minimap, filled as far as its hit points go.
#include "battle/hud/minimap/MinimapIcon.h"
#include "battle/views/ViewCapabilities.h"

namespace Game {

// Follows the target's hit points through events instead of asking each frame, and takes fill and
// stroke from the side that the building is on.
class BuildingMapIcon : public MinimapIcon {
public:
    void UpdateFaction(Faction playerFaction) override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnSetTarget(IView& view) override;

private:
    Engine::Ref<Engine::Image> iconImageFill, iconImageStroke;
    SidedSprite fill, stroke;
};

ENGINE_COMPONENT(BuildingMapIcon);

void BuildingMapIcon::Fields(Engine::FieldList& f) {
    f("iconImageStroke", iconImageStroke)("iconImageFill", iconImageFill);
    f.Optional("allyFill", fill.ally).Optional("enemyFill", fill.enemy);
    f.Optional("allyStroke", stroke.ally).Optional("enemyStroke", stroke.enemy);
}

void BuildingMapIcon::OnSetTarget(IView& view) {
    // A view without hit points keeps the fill it has, but is still passed to StayForLife.
    if (auto* building = Engine::As<IHpView>(&view)) {
        const auto update = [this, building] {
            // Full hit points give 1, none give 0.
            iconImageFill->SetFillAmount(building->GetCurrentHp() / building->GetMaxHp());
        };
        // Both values are watched, since a change of either one alters the share.
        building->GetCurrentHp().Changed.Add(&targetEvents, update);
        building->GetMaxHp().Changed.Add(&targetEvents, update);
        // The events tell only of later changes, so the first fill is set by hand.
        update();
    }
    StayForLife(view);
}

void BuildingMapIcon::UpdateFaction(Faction playerFaction) {
    MinimapIcon::UpdateFaction(playerFaction);
    // Both sprites are chosen by the same IsOurs, so that fill and stroke can't show different
    // sides.
    iconImageFill->SetSprite(fill.Get(IsOurs()));
    iconImageStroke->SetSprite(stroke.Get(IsOurs()));
}

}  // namespace Game
