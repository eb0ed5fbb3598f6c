// `KsatriyaMapIcon`: a hero on the minimap: his portrait, framed by whose he is. The player's own also shows where a
// skill is aimed that reaches far.
#pragma once

#include "battle/hud/minimap/MinimapIcon.h"

namespace Game {

class KsatriyaView;

class KsatriyaMapIcon : public MinimapIcon {
public:
    void UpdateFaction(Faction playerFaction) override;

    // While the player aims. They concern the own hero alone, and only in his own form.
    void ShowSkillDirection();
    /// As the player sees it.
    void UpdateSkillDirection(Engine::Vec2 aim);
    void HideSkillDirection() { skillShapeImage->GetObject().SetActive(false); }

    void Fields(Engine::FieldList& f) override;

protected:
    void OnSetTarget(IView& view) override;
    void UpdateIcon() override;

private:
    bool IsAiming() const;
    void ShowPortrait();
    void SetSeen(bool isSeen);

    Engine::Ref<Engine::Image> ksatriyaImage, borderIconImage, skillShapeImage;
    Engine::SpriteRef player, ally, enemy;

    Engine::Ref<KsatriyaView> hero;
};

}  // namespace Game
