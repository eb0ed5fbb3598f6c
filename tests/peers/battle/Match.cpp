/*
 * Runs a match in steps and tells clients only what has changed. The constructor seats the heroes;
 * each Step then advances the field, moves the match to its next phase when due, and wraps the
 * field's events in a numbered frame. The serialized text last told is kept for the match and for
 * each player, to compare with the present one.
 */
#include "tests/peers/battle/Match.h"

#include "game/ids/MantraId.h"
#include "game/protocol/BattleSetup.pb.h"
#include "game/protocol/GameState.pb.h"
#include "game/protocol/Incremental.pb.h"
#include "game/tables/GameModeData.h"

namespace Peers {

using namespace trivanta::game;

BattleSetup MakeBotSetup() {
    constexpr int heroes[] = {7, 3, 6, 4, 10, 18, 20, 11, 8, 27};  // tank, marksman, mage, support, assassin
    constexpr int mantras[] = {5, 3, 7, 4, 2};
    BattleSetup setup;
    setup.set_game_mode(int(Game::GameModeId::MOD001));
    for (int i = 0; i < 10; ++i) {
        PlayerSetup& player = *setup.add_players();
        player.set_player_index(i);
        player.set_ksatriya_id(heroes[i]);
        // The five mantras repeat for the second team: player 7 gets mantras[2], which is 7.
        player.set_mantra_id(mantras[i % 5]);
        player.set_username("User0");
        player.set_bot(true);
    }
    return setup;
}

Match::Match(const BattleSetup& setup, MatchOptions options)
    : field(Game::GameModeId(setup.game_mode()), options.seed), options(options) {
    for (const PlayerSetup& player : setup.players()) {
        // An index above 9 throws. Step and MakeSnapshot use all ten heroes unchecked, so the
        // setup must fill every seat.
        heroes.at(std::size_t(player.player_index())) = &Hero::Enter(field, player);
    }
}

std::unique_ptr<IncrementalFrame> Match::Step() {
    field.Step();
    // Seconds become milliseconds, shortened by the pace: 10 seconds at pace 5 end after 2000.
    if (field.now - startTime >= int(Game::GameModeData::GetPreparationTime(field.mode) * 1000 / options.pace) &&
        state == Game::GameState::PreparationTime) {
        state = Game::GameState::Main;
    }

    auto frame = field.TakeFrame();
    frame->set_incremental_id(++frameId);
    SynchronizedData news;
    if (const SynchronizedData now = DescribeState(); now.SerializeAsString() != toldState) {
        news = now;
        toldState = now.SerializeAsString();
    }
    for (std::size_t i = 0; i < heroes.size(); ++i) {
        const PlayerInfo info = heroes[i]->GetInfo();
        const std::string text = info.SerializeAsString();
        // A player whose text differs in any field is sent whole.
        if (text != toldPlayers[i]) *news.add_players() = info;
        toldPlayers[i] = text;
    }
    if (news.ByteSizeLong() > 0) *frame->add_synchronized_data() = news;
    return frame;
}

SynchronizedData Match::DescribeState() const {
    SynchronizedData data;
    data.set_start_time(startTime);
    data.set_game_state(int(state));
    return data;
}

// Leaves the told texts alone, so it doesn't affect what the next frame carries. It bears the last
// frame's number, and the next Step gives one more.
GameState Match::MakeSnapshot() const {
    GameState snapshot;
    snapshot.set_server_time(field.now);
    snapshot.set_incremental_id(frameId);
    field.WriteObjects(snapshot);
    SynchronizedData& data = *snapshot.add_synchronized_data();
    data = DescribeState();
    for (const Hero* hero : heroes) *data.add_players() = hero->GetInfo();
    return snapshot;
}

}  // namespace Peers
