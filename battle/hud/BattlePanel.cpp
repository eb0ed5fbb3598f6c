/*
 * Writes the player's gold anew in each frame, and leaves the text as it was while there is no
 * game mode or player.
 */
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
    hero->SetText(fmt::format("<color=#ffe066>{} gold</color>", player->goldCount.ToString()));
}

}  // namespace Game
