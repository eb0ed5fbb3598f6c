/*
 * Turns each message about the match into state and events. Scalar fields are taken over only when
 * they were sent, then the player slots are filled and their players joined to teams, then the
 * kills are summed. DataChanged comes last, so its listeners find the whole message applied. A
 * change of phase raises events of its own earlier, while the players are still those of the
 * message before.
 */
#include "game/mode/BaseGameMode.h"

#include <algorithm>
#include <stdexcept>

#include "engine/core/AtOrNone.h"
#include "game/Capabilities.h"
#include "game/mvc/GameApplication.h"
#include "game/protocol/MatchStateFields.h"
#include "game/protocol/SynchronizedData.pb.h"

namespace Game {

int BaseGameMode::GetGameTime() const {
    if (gameState < GameState::PreparationTime) return 0;
    // Limited, so that code which adds some time to it can't overflow.
    constexpr int Longest = 1 << 30;  // twelve days
    return std::clamp(TimeBetween(startTime, GameApplication::Current()->GetCurrentTimeStamp()), -Longest, Longest);
}

Player* BaseGameMode::GetPlayer(int index) const {
    const auto* slot = Engine::AtOrNone(players, index);
    return slot ? slot->get() : nullptr;
}

// Goes through the slots and passes over empty ones and players whose hero is not registered yet.
Player* BaseGameMode::FindPlayerByObjectId(int objectId) const {
    for (const auto& player : players) {
        const auto* hero = player ? player->GetKsatriya<IObject>() : nullptr;
        if (hero && hero->GetObjectId() == objectId) return player.get();
    }
    return nullptr;
}

void BaseGameMode::SetSynchronizationData(const trivanta::game::SynchronizedData& data) {
    // Comes before the state, because listeners to a new state may ask for the game time, which
    // counts from this start.
    if (const auto sent = AsIs(data.start_time())) startTime = *sent;
    if (const auto sent = AsIs(data.game_state())) SetGameState(GameState(*sent));
    if (const auto sent = TriState(data.isfirstminionspawn())) isFirstMinionSpawn = *sent;
    if (const auto sent = TriState(data.paused())) {
        paused = *sent;
        PausedChanged.Raise(paused);
    }
    raksatriyaManager.SetData(data);

    // Makes both teams exist even when the message lists no players.
    TeamOf(Faction::TeamA);
    TeamOf(Faction::TeamB);
    for (const auto& info : data.players()) SetPlayer(info);
    // Joining doesn't sum, and a new player's kills are set before the team listens to them, so
    // the totals are brought up to date here.
    for (auto& [faction, team] : teams) team.UpdateKillCount();
    SetAdditionalSystemData(data);  // whoever hears of a vote asks whose it is

    // Lanes are only added, so a message without them takes nothing back; numbers that are no
    // declared lane are skipped.
    const auto open = [](const auto& lanes, std::set<LaneType>& known) {
        for (const int lane : lanes) {
            if (IsDeclared(LaneType(lane))) known.insert(LaneType(lane));
        }
    };
    open(data.team_a_super_minion(), teamASuperMinion);
    open(data.team_b_super_minion(), teamBSuperMinion);
    DataChanged.Raise(data);
}

void BaseGameMode::SetGameState(GameState state) {
    if (state == gameState) return;
    gameState = state;
    // Listeners to DataChanged get a message that holds nothing but the state, and get it before
    // GameStateChanged.
    trivanta::game::SynchronizedData change;
    change.set_game_state(int(state));
    DataChanged.Raise(change);
    GameStateChanged.Raise(state);
}

void BaseGameMode::SetPlayer(const trivanta::game::PlayerInfo& info) {
    auto* slot = Engine::AtOrNone(players, info.player_index());
    if (!slot) throw std::out_of_range(fmt::format("There is no player {}", info.player_index()));
    // A known player is updated in place, so pointers to it and listeners on its values stay
    // valid.
    if (*slot) {
        (*slot)->SetData(info);
    } else {
        *slot = std::make_unique<Player>(info);
    }
    Player& player = **slot;
    TeamOf(player.GetFaction()).Join(player);

    const auto* hero = player.GetKsatriya<IObject>();
    if (!hero || spawnSFXSynchronized) return;
    // Without a view the flag stays unset, and a later message tries again.
    if (auto* view = Engine::As<IKsatriyaView>(Application::Current()->GetView(hero->GetObjectId()))) {
        view->ClientPlaySpawnSFX();
        spawnSFXSynchronized = true;
    }
}

}  // namespace Game
