// `PlayerScoreboardInfoObjectSwitch`: how a row of the scoreboard wears its level: in its side's badge, and for players
// of team B at the other edge of the portrait.
#pragma once

#include <vector>

#include "engine/ui/Image.h"

namespace Game {

class PlayerScoreboardInfoObjectSwitch : public Engine::Component {
public:
    void SwitchInfoObject(int userIndex, bool isTeamA);
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> playerLevelBG;
    Engine::Ref<Engine::RectTransform> playerLevelText;
    /// Of the first five players, and of the others.
    std::vector<Engine::SpriteRef> levelBGList;
};

}  // namespace Game
