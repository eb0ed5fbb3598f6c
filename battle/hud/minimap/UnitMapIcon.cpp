// `UnitMapIcon`: a minion or a summoned unit on the minimap, for as long as it lives and the player's side sees it.
#include "battle/hud/minimap/MinimapIcon.h"
#include "battle/views/ViewCapabilities.h"

namespace Game {

class UnitMapIcon : public MinimapIcon {
public:
    void UpdateFaction(Faction playerFaction) override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnSetTarget(IView& view) override;

private:
    Engine::Ref<Engine::Image> iconImage;
    SidedSprite minion;
};

ENGINE_COMPONENT(UnitMapIcon);

void UnitMapIcon::Fields(Engine::FieldList& f) {
    f("iconImage", iconImage).Optional("allyMinion", minion.ally).Optional("enemyMinion", minion.enemy);
}

void UnitMapIcon::OnSetTarget(IView& view) {
    if (auto* unit = Engine::As<IVisionView>(&view)) {
        unit->visible.Changed.Add(&targetEvents, [this](bool isSeen) { iconImage->SetEnabled(isSeen); });
        iconImage->SetEnabled(unit->visible);
    }
    StayForLife(view);
}

void UnitMapIcon::UpdateFaction(Faction playerFaction) {
    MinimapIcon::UpdateFaction(playerFaction);
    iconImage->SetSprite(minion.Get(IsOurs()));
}

}  // namespace Game
