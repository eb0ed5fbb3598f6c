// `Player`: one participant of the battle, as the match state tells it; and `Team`, one side with its sum of kills.
//
//     player.killCount.Changed.Add(this, &ScoreRow::SetKills);
//     if (auto* hero = player.GetKsatriya()) ...        // with the hero's header; none until the hero is registered
#pragma once

#include <string>
#include <vector>

#include "engine/core/Ref.h"
#include "game/GameState.h"
#include "game/IObject.h"
#include "game/ids/MantraId.h"
#include "game/ids/VahanaSkinId.h"
#include "game/mvc/Observable.h"

namespace trivanta::game {
class PlayerInfo;
}

namespace Game {

class KsatriyaController;

class Player : public Engine::Owner {
public:
    ObservableValue<int> goldCount, goldNetWorth;
    ObservableValue<int> killCount, deathCount, assistCount, killStreakCount, shortKillStreakCount;
    ObservableValue<int> towerDestroyed, rakshasaKilled, yakshaKilled;
    /// How many the player has left.
    ObservableValue<int> buybackCount;
    ObservableValue<bool> afk;
    /// `None` while the match runs.
    ObservableValue<MatchResultType> matchWin;

    explicit Player(const trivanta::game::PlayerInfo& info);
    void SetData(const trivanta::game::PlayerInfo& info);

    /// The slot: 0 to 4 for team A, 5 to 9 for team B.
    int GetPlayerIndex() const { return playerIndex; }
    int GetUserId() const { return userId; }
    const std::string& GetUsername() const { return username; }
    /// Also while a bot plays for a player who is away.
    bool IsBot() const { return bot; }
    Faction GetFaction() const { return faction; }
    MantraId GetMantraId() const { return mantraId; }
    VahanaSkinId GetVahanaSkinId() const { return vahanaSkinId; }
    /// The time until which the player can't buy back again.
    int GetBuyBackTimer() const { return buyBackTimer; }

    template <class T = KsatriyaController>
    T* GetKsatriya() const {
        return Engine::As<T>(ksatriya.Get());
    }

private:
    void OnControllerRegistered(IController& controller);

    int playerIndex = 0, userId = 0, buyBackTimer = 0;
    std::string username;
    bool bot = false;
    Faction faction = Faction::Neutral;
    MantraId mantraId = MantraId::NONE;
    VahanaSkinId vahanaSkinId{};
    int ksatriyaObjectId = 0;
    Engine::Ref<IController> ksatriya;
};

class Team : public Engine::Owner {
public:
    Engine::Event<int> TotalKillChanged;

    explicit Team(Faction faction) : faction(faction) {}
    Faction GetFaction() const { return faction; }
    int GetTotalKill() const { return totalKill; }

    /// More than once is harmless. Nobody leaves a team.
    void Join(Player& player);
    void UpdateKillCount();

private:
    Faction faction;
    int totalKill = 0;
    std::vector<Engine::Ref<Player>> players;
};

}  // namespace Game
