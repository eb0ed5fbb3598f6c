#include "battle/hud/scores/PlayerScoreboardInfoObjectSwitch.h"

#include "engine/core/AtOrNone.h"
#include "game/mode/BaseGameMode.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(PlayerScoreboardInfoObjectSwitch);

void PlayerScoreboardInfoObjectSwitch::Fields(FieldList& f) {
    f("playerLevelBG", playerLevelBG)("playerLevelText", playerLevelText)("levelBGList", levelBGList, 2);
}

void PlayerScoreboardInfoObjectSwitch::SwitchInfoObject(int userIndex, bool isTeamA) {
    const bool isFirstHalf = userIndex < BaseGameMode::PlayerCount / 2;
    if (const SpriteRef* badge = AtOrNone(levelBGList, isFirstHalf ? 0 : 1)) playerLevelBG->SetSprite(*badge);
    if (isTeamA) return;
    const float side = isFirstHalf ? 1.0f : -1.0f;
    RectTransform& badge = *playerLevelBG->GetObject().GetRect();
    const Vec3 scale = badge.GetLocalScale(), textScale = playerLevelText->GetLocalScale();
    badge.SetLocalScale({-scale.x, scale.y, scale.z});
    badge.SetAnchoredPosition(badge.GetAnchoredPosition() + Vec2{side * badge.GetWidth(), 0});
    playerLevelText->SetLocalScale({-std::abs(textScale.x), textScale.y, textScale.z});
    const Vec2 place = playerLevelText->GetAnchoredPosition();
    playerLevelText->SetAnchoredPosition({side * std::abs(place.x), place.y});
}

}  // namespace Game
