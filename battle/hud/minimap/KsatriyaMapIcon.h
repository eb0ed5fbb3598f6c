// `KsatriyaMapIcon`: a hero on the minimap: his portrait, in the frame of his side. That of the player's hero also
// shows the direction in which a far-reaching skill is aimed.
#pragma once

#include "battle/hud/minimap/MinimapIcon.h"

namespace Game {

class KsatriyaView;

class KsatriyaMapIcon : public MinimapIcon {
public:
    void UpdateFaction(Faction playerFaction) override;

    // Called while the player aims. Only the player's own hero shows this, and not while he is the raksatriya.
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
