/*
 * Copies what the server tells of a player into observable values, and sums the kills of a team
 * from them. The player and its hero may become known in either order: SetData looks for a hero
 * that is registered already, and OnControllerRegistered catches one that comes later. A team
 * listens to the kill count of each player who joined, so its total follows without further calls.
 */
#include "game/mode/Player.h"

#include "game/mvc/Application.h"
#include "game/protocol/MatchStateFields.h"
#include "game/protocol/SynchronizedData.pb.h"

namespace Game {

namespace {

template <class Field, class Sent>
void Set(Field& field, const std::optional<Sent>& sent) {
    if (sent) field = Field(*sent);
}
// Chosen for observable fields as the more specialized overload. It assigns the bare value, and
// the types must match exactly for it to apply.
template <class T>
void Set(ObservableValue<T>& field, const std::optional<T>& sent) {
    if (sent) field = *sent;
}

}  // namespace

Player::Player(const trivanta::game::PlayerInfo& info) {
    Application::Current()->ControllerRegistered.Add(this, &Player::OnControllerRegistered);
    SetData(info);
}

void Player::SetData(const trivanta::game::PlayerInfo& info) {
    // An id of 0 leaves the known hero as it is.
    if (info.ksatriya_object_id() != 0) {
        ksatriyaObjectId = info.ksatriya_object_id();
        if (auto* registered = Application::Current()->GetController(ksatriyaObjectId)) ksatriya = registered;
    }
    Set(bot, TriState(info.bot()));
    playerIndex = info.player_index();
    Set(userId, OffsetByOne(info.user_id()));
    username = info.username();

    Set(killCount, OffsetByOne(info.kill()));
    Set(deathCount, OffsetByOne(info.death()));
    Set(assistCount, OffsetByOne(info.assist()));
    Set(killStreakCount, OffsetByOne(info.killstreak()));
    Set(shortKillStreakCount, OffsetByOne(info.shortkillstreak()));

    Set(towerDestroyed, OffsetByOne(info.tower_destroyed()));
    Set(rakshasaKilled, OffsetByOne(info.rakshasa_killed()));
    Set(yakshaKilled, OffsetByOne(info.yaksha_killed()));
    Set(afk, TriState(info.afk()));

    Set(goldCount, AsIs(info.gold()));
    Set(goldNetWorth, AsIs(info.gold_net_worth()));
    // These two are taken without asking whether they were sent: an unset protobuf number reads as
    // 0, so a message without them puts both back to 0.
    matchWin = MatchResultType(info.win_match());
    mantraId = MantraId(info.mantra_id());
    Set(vahanaSkinId, AsIs(info.vahana_skin_id()));
    Set(buybackCount, OffsetByOne(info.buybackcount()));
    Set(buyBackTimer, AsIs(info.buyback_timer()));
    Set(faction, AsIs(info.faction()));
}

void Player::OnControllerRegistered(IController& controller) {
    if (controller.GetObjectId() == ksatriyaObjectId) ksatriya = &controller;
}

void Team::Join(Player& player) {
    // A second entry would count the player's kills twice.
    if (std::ranges::count(players, &player) > 0) return;
    players.push_back(&player);
    player.killCount.Changed.Add(this, &Team::UpdateKillCount);
}

void Team::UpdateKillCount() {
    // Unsigned addition wraps where a signed sum would be undefined: 2147483647 + 1 ends as
    // -2147483648.
    std::uint32_t sum = 0;  // any counts may arrive
    for (const auto& player : players) sum += std::uint32_t(player->killCount.GetValue());
    totalKill = int(sum);
    TotalKillChanged.Raise(totalKill);
}

}  // namespace Game
