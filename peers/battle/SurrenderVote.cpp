/*
 * Runs one surrender vote at a time, from opening to result. Step opens the vote, lets bots answer
 * and closes it; Vote starts it with the first yes and records answers; Stop tells the result and
 * resets the state for the next round. A startTime of 0 means that no vote is under way, and
 * nearly every method turns on that.
 */
#include "peers/battle/SurrenderVote.h"

#include <algorithm>

#include "game/mode/Classic.h"
#include "game/protocol/Event.pb.h"
#include "game/protocol/SynchronizedData.pb.h"
#include "peers/battle/Match.h"

namespace Peers {

using namespace trivanta::game;

namespace {

constexpr int TeamSize = 5;
// In milliseconds: before the first vote and between two; between two bots who vote.
constexpr int Pause = 180000, ThinkTime = 1000;
/// Between the news that a team gives up and the end.
constexpr int TimeToRead = 2000;

}  // namespace

void SurrenderVote::Step() {
    const int now = match.field.now;
    // The wait shrinks with the pace: at a pace of 2, 180000 ms become 90000. It counts from
    // openingTime, which Stop sets anew.
    if (!isOpen && startTime == 0 && now >= openingTime + int(Pause / match.field.pace)) {
        isOpen = true;
        match.field.Tell(&Event::mutable_enable_surrender).set_value(true);
    }
    // One after the other: people see how the votes go, and the last one, too.
    if (startTime == 0 || (now - startTime) % ThinkTime != 0) return;
    // Three of five votes decide, as 5 / 2 is 2. The counts come before the bots' turn, so a
    // deciding vote stands for a second before Stop clears it.
    if (Count(true) > TeamSize / 2) return Stop(true);
    if (Count(false) > TeamSize / 2 || now >= startTime + Game::ISurrender::SurrenderWindowTime) return Stop(false);
    for (const Hero* bot : match.GetHeroes()) {
        const bool hasVoted = votes.contains(bot->GetPlayerIndex());
        // Returning after one bot spreads their votes over the seconds.
        if (bot->GetFaction() == faction && !bot->IsPlayed() && !hasVoted) return Vote(*bot, IsBehind(faction));
    }
}

void SurrenderVote::Vote(const Hero& hero, bool value) {
    if (startTime == 0) {
        // A no can't begin a vote. The yes that does is recorded below like others, since faction
        // is then the hero's own.
        if (!isOpen || !value) return;
        isOpen = false;
        startTime = match.field.now;
        faction = hero.GetFaction();
    }
    // The first answer stands: try_emplace leaves an existing one as it is, and nothing is told
    // again.
    if (hero.GetFaction() == faction && votes.try_emplace(hero.GetPlayerIndex(), value).second) Tell();
}

bool SurrenderVote::IsBehind(Game::Faction team) const {
    int own = 0, others = 0;  // in gold: what kills, minions and towers have brought
    for (const Hero* hero : match.GetHeroes()) (hero->GetFaction() == team ? own : others) += hero->GetNetWorth();
    // Behind means less than four fifths of the others' gold: 7900 against 10000 gives 39500 <
    // 40000, while 8000 is not enough. Whole numbers avoid rounding.
    return own * 5 < others * 4;
}

int SurrenderVote::Count(bool value) const {
    return int(std::ranges::count_if(votes, [=](const auto& vote) { return vote.second == value; }));
}

std::vector<int> SurrenderVote::GetVoters() const {
    std::vector<int> users;
    for (const auto& [player, value] : votes) {
        // A player index is also the hero's position in GetHeroes. Bots count in the votes but are
        // left out here.
        const Hero& hero = *match.GetHeroes()[std::size_t(player)];
        if (hero.IsPlayed()) users.push_back(hero.GetUserId());
    }
    return users;
}

void SurrenderVote::Tell() const {
    VoteSurrender& vote = match.field.Tell(&Event::mutable_vote_surrender);
    vote.set_faction(int(faction));
    vote.set_surrender_yes_count(Count(true));
    vote.set_surrener_no_count(Count(false));
    for (const int user : GetVoters()) vote.add_voted_id(user);
    vote.set_start_surrender_time(startTime);
}

void SurrenderVote::Stop(bool isGivenUp) {
    StopSurrender& stop = match.field.Tell(&Event::mutable_stop_surrender);
    stop.set_time_stamp(match.field.now);
    stop.set_game_end(isGivenUp);
    startTime = 0;
    openingTime = match.field.now;
    votes.clear();
    if (!isGivenUp) return;
    // Stop leaves faction untouched, so it still names the side that gave up.
    match.field.Tell(&Event::mutable_notif_surrender).set_faction(int(faction));
    const auto winner = faction == Game::Faction::TeamA ? Game::Faction::TeamB : Game::Faction::TeamA;
    match.field.After(TimeToRead, [this, winner] { match.End(winner); });
}

void SurrenderVote::Describe(SynchronizedData& data) const {
    data.set_can_vote_surrender(isOpen ? 1 : -1);
    if (startTime == 0) return;
    data.set_vote_surrender(1);
    data.set_surrender_faction(int(faction));
    data.set_surrender_yes_vote(Count(true));
    data.set_surrender_no_vote(Count(false));
    for (const int user : GetVoters()) data.add_voted_id(user);
    data.set_start_surrender_time(startTime);
}

}  // namespace Peers
