// `PlayerSelector`: all heroes of the match, team by team. The spectator watches the one that he presses.
#pragma once

#include <vector>

#include "battle/hud/spectate/PlayerInfo.h"
#include "engine/core/Subscriptions.h"

namespace Game::Spectate {

class PlayerSelector : public Engine::Component {
public:
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override { f("teamAInfos", teamAInfos, 5)("teamBInfos", teamBInfos, 5); }

private:
    void ShowPlayers();

    std::vector<Engine::Ref<PlayerInfo>> teamAInfos, teamBInfos;
    Engine::Subscriptions start;
};

}  // namespace Game::Spectate
