// `BuildingMapIcon`: a tower, an ancient or the mega ancient on the minimap, filled as far as it is whole.
#pragma once

#include "battle/hud/minimap/MinimapIcon.h"

namespace Game {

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

}  // namespace Game
