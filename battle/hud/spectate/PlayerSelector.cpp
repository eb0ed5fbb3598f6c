// `PlayerSelector`: all heroes of the match, team by team. The spectator watches the one that he presses.
#include <vector>

#include "battle/ClientGameManager.h"
#include "battle/hud/spectate/PlayerInfo.h"
#include "engine/core/Subscriptions.h"
#include "engine/ui/Sheet.h"

namespace Game::Spectate {

// Fills the buttons of both teams once, when the client is first synchronized, and hides itself
// when the game ends.
class PlayerSelector : public Engine::Component {
public:
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override { f("teamAInfos", teamAInfos, 5)("teamBInfos", teamBInfos, 5); }

private:
    void ShowPlayers();

    std::vector<Engine::Ref<PlayerInfo>> teamAInfos, teamBInfos;
    // Held apart from the subscription to GameFinished, so that it can be dropped alone.
    Engine::Subscriptions start;
};

ENGINE_COMPONENT(PlayerSelector);
ENGINE_SHEET(PlayerSelector,
             "@watched teamAInfos0:72 teamAInfos1:72 teamAInfos2:72 teamAInfos3:72 teamAInfos4:72 _:20 teamBInfos0:72 "
             "teamBInfos1:72 teamBInfos2:72 teamBInfos3:72 teamBInfos4:72");

void PlayerSelector::OnCreated() {
    const auto battle = ClientGameManager::Current();
    battle->server.Synchronized.Add(&start, [this] {
        // Later synchronizations must not fill the places again, since PlayerInfo::Set would
        // subscribe a second time.
        start.Clear();
        ShowPlayers();
    });
    battle->GameFinished.Add(this, [this] { GetObject().SetActive(false); });
}

void PlayerSelector::ShowPlayers() {
    // The next free place of each team: index 0 for TeamA, 1 for TeamB.
    std::size_t places[2]{};
    for (const auto& player : ClientGameManager::Current()->GetGameMode()->GetPlayers()) {
        // An empty entry counts as Neutral, so the next line skips it before it is dereferenced.
        const Faction team = player ? player->GetFaction() : Faction::Neutral;
        if (team != Faction::TeamA && team != Faction::TeamB) continue;
        const auto& infos = team == Faction::TeamA ? teamAInfos : teamBInfos;
        std::size_t& place = places[team == Faction::TeamB];
        // Players beyond a team's places are left out; places that get no player stay hidden by
        // PlayerInfo itself.
        if (place < infos.size()) infos[place++]->Set(*player);
    }
}

}  // namespace Game::Spectate
