// `PlayerScoreboardInfoObjectSwitch`: places the level in a row of the scoreboard: in the badge of the player's side,
// and for team B at the other edge of the portrait. Only used by artists' templates.
#include <vector>

#include "engine/core/AtOrNone.h"
#include "engine/ui/Image.h"
#include "game/mode/BaseGameMode.h"

namespace Game {

using namespace Engine;

class PlayerScoreboardInfoObjectSwitch : public Component {
public:
    void SwitchInfoObject(int userIndex, bool isTeamA);
    void Fields(FieldList& f) override;

private:
    Ref<Image> playerLevelBG;
    Ref<RectTransform> playerLevelText;
    /// The grounds of the levels of the first five players, and of the others.
    std::vector<SpriteRef> levelBGList;
};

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
