#include "battle/hud/BattlePanel.h"

#include "battle/net/ClientGameManager.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(BattlePanel);

void BattlePanel::OnFrame(float) {
    const auto manager = ClientGameManager::Current();
    BaseGameMode* mode = manager->GetGameMode();
    const Player* player = mode ? ClientGameManager::CurrentPlayer() : nullptr;
    if (!player) return;
    const MatchResultType result = player->matchWin;
    notice->SetText(result == MatchResultType::None   ? ""
                    : result == MatchResultType::Win  ? "Victory"
                    : result == MatchResultType::Lose ? "Defeat"
                                                      : "A draw");
}

}  // namespace Game
