// `BaseGameMode`: the state of the match itself: phase, clock, pause, players and teams. The server decides all of it;
// this applies what it sends and tells what changed.
//
//     BaseGameMode& mode = *GameApplication::Current()->GetGameMode();
//     mode.GameStateChanged.Add(this, &PausePanel::OnGameStateChanged);
//     for (const auto& player : mode.GetPlayers()) if (player) ...
#pragma once

#include <array>
#include <map>
#include <memory>
#include <set>

#include "game/GameState.h"
#include "game/LaneType.h"
#include "game/ids/GameModeId.h"
#include "game/mode/Player.h"
#include "game/mode/RaksatriyaManager.h"
#include "game/mvc/ISynchronized.h"

namespace Game {

class BaseGameMode : public Engine::Owner, public virtual ISynchronized {
public:
    static constexpr int PlayerCount = 10;

    Engine::Event<GameState> GameStateChanged;
    Engine::Event<bool> PausedChanged;
    /// True until the first wave of minions comes.
    ObservableValue<bool> isFirstMinionSpawn = true;
    /// The lanes in which a team's minions are super minions from now on.
    std::set<LaneType> teamASuperMinion, teamBSuperMinion;

    explicit BaseGameMode(GameModeId id) : id(id) {}

    GameModeId GetId() const { return id; }
    GameState GetGameState() const { return gameState; }
    /// Milliseconds since the match began; 0 before its preparation.
    int GetGameTime() const;
    bool IsPaused() const { return paused; }
    RaksatriyaManager& GetRaksatriyaManager() { return raksatriyaManager; }

    std::map<Faction, Team>& GetTeams() { return teams; }
    /// By index; a slot is empty until the server tells of its player.
    const std::array<std::unique_ptr<Player>, PlayerCount>& GetPlayers() const { return players; }
    /// The player in a slot; none for an empty one, and for an index beyond them.
    Player* GetPlayer(int index) const;
    /// The player whose registered hero has that id, or none.
    Player* FindPlayerByObjectId(int objectId) const;

    int GetSynchronizationId() const override { return 0; }
    /// Throws at a player without a slot. What the data list before that player has been applied then.
    void SetSynchronizationData(const trivanta::game::SynchronizedData& data) override;

protected:
    /// Applies the data that only some modes have.
    virtual void SetAdditionalSystemData(const trivanta::game::SynchronizedData& data) {}

private:
    void SetGameState(GameState state);
    void SetPlayer(const trivanta::game::PlayerInfo& info);
    Team& TeamOf(Faction faction) { return teams.try_emplace(faction, faction).first->second; }

    GameModeId id;
    GameState gameState = GameState::Empty;
    bool paused = false;
    int startTime = 0;
    std::array<std::unique_ptr<Player>, PlayerCount> players;
    std::map<Faction, Team> teams;
    RaksatriyaManager raksatriyaManager;
    bool spawnSFXSynchronized = false;
};

/// The modes that teach the game.
class Tutorial : public BaseGameMode {
public:
    Tutorial() : BaseGameMode(GameModeId::TUTORIAL) {}
};
class Tutorial002 : public BaseGameMode {
public:
    Tutorial002() : BaseGameMode(GameModeId::TUTORIAL002) {}
};

}  // namespace Game
