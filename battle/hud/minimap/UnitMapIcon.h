// `UnitMapIcon`: a minion or a summoned unit on the minimap, for as long as it lives and the player's side sees it.
#pragma once

#include "battle/hud/minimap/MinimapIcon.h"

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

}  // namespace Game
