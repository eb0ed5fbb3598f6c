#include "battle/hud/BattlePanel.h"

#include "battle/net/ClientGameManager.h"
#include "battle/views/KsatriyaView.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(BattlePanel);

void BattlePanel::OnFrame(float) {
    const auto manager = ClientGameManager::Current();
    BaseGameMode* mode = manager->GetGameMode();
    const Player* player = mode ? ClientGameManager::CurrentPlayer() : nullptr;
    if (!player) return;
    const auto killsOf = [&](Faction faction) {
        const auto team = mode->GetTeams().find(faction);
        return team == mode->GetTeams().end() ? 0 : team->second.GetTotalKill();
    };
    const Faction own = player->GetFaction(), other = own == Faction::TeamA ? Faction::TeamB : Faction::TeamA;
    const int seconds = mode->GetGameTime() / 1000;
    score->SetText(fmt::format("<color=#6ea8ff>{}</color>   {:02}:{:02}   <color=#ff7b6b>{}</color>", killsOf(own),
                               seconds / 60, seconds % 60, killsOf(other)));

    const auto view = manager->GetPlayerKsatriya();
    const MatchResultType result = player->matchWin;
    if (result != MatchResultType::None) {
        notice->SetText(result == MatchResultType::Win    ? "Victory"
                        : result == MatchResultType::Lose ? "Defeat"
                                                          : "A draw");
    } else if (view && view->IsDead()) {
        notice->SetText(fmt::format("Back in {} s", std::max(view->GetRemainingRespawnTime(), 0)));
    } else {
        notice->SetText("");
    }
    if (!view) return;
    const KsatriyaModel& model = view->GetModel();
    hero->SetText(fmt::format("Level {}   <color=#ffe066>{} gold</color>   {} / {} / {}", model.level.ToString(),
                              player->goldCount.ToString(), player->killCount.ToString(), player->deathCount.ToString(),
                              player->assistCount.ToString()));
}

}  // namespace Game
