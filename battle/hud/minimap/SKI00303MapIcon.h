// `SKI00303MapIcon`: an arrow that flies across the whole map, on the minimap. The server says where it is.
#pragma once

#include "battle/hud/minimap/MinimapIcon.h"

namespace Game {

class SKI00303View;

class SKI00303MapIcon : public MinimapIcon {
public:
    void UpdateFaction(Faction playerFaction) override;
    /// Turns the icon to the direction in which the missile flies.
    void UpdateSkillProjectionPosition(float rotation);
    void RemoveSkillProjection() { GetObject().SetActive(false); }

    void Fields(Engine::FieldList& f) override;

protected:
    void OnSetTarget(IView& view) override;
    void UpdateIcon() override;

private:
    Engine::Ref<Engine::Image> iconImage;
    SidedSprite skill;
    Engine::Ref<SKI00303View> skillView;
};

}  // namespace Game
