/*
 * Turns a back end into that of a long-played account by filling its purse, rune pages, friends,
 * matches, guild, letters and missions. PlayForAYear calls the steps, which share nothing but the
 * parts they fetch with Know. Their order matters: rune pages and hero records are made from the
 * purse, matches take their allies from the friends, and event missions read the matches' results.
 * Amounts follow from ids and loop counters rather than chance, while dates are counted back from
 * now.
 */
#include "peers/world/OneYear.h"

#include <ranges>

#include "engine/core/Clock.h"
#include "game/protocol/BattleResult.pb.h"
#include "game/tables/YantraData.h"
#include "peers/BackEnd.h"
#include "peers/world/Calendar.h"
#include "peers/world/Events.h"
#include "peers/world/GuildHall.h"
#include "peers/world/Items.h"
#include "peers/world/Letters.h"
#include "peers/world/Matches.h"
#include "peers/world/Me.h"
#include "peers/world/PastMatch.h"
#include "peers/world/Released.h"
#include "peers/world/Runes.h"

namespace Peers {

namespace {

void FillPurse(Purse& purse) {
    purse.Give(Money(CurrencyType::ORI, 24'350));
    purse.Give(Money(CurrencyType::Citrine, 1'790));
    purse.Give(Money(CurrencyType::Lotus, 320));
    for (const int hero : GetReleasedHeroes()) {
        // Leaves out the heroes 2, 6, 10 and so on, so that there is still something to buy. Those
        // that the purse holds already aren't given twice.
        if (hero % 4 != 2 && !purse.Has(ItemType::Ksatriya, hero)) purse.Give({ItemType::Ksatriya, hero, 1});
    }
    for (const int skin : GetReleasedSkins()) {
        // A skin's id is its hero's id times 100 plus a number: 304 belongs to hero 3. This loop
        // must follow the one for heroes, because a skin is given just for a hero in the purse. Of
        // those, 301 and 304 pass the last test, as both leave 1 when divided by 3, and 302
        // doesn't.
        const bool isHis = purse.Has(ItemType::Ksatriya, skin / 100);
        if (isHis && skin % 100 != 0 && skin % 3 == 1) purse.Give({ItemType::Skin, skin, 1});
    }
    for (const int part : {700'101, 700'201, 700'202, 300'101}) purse.Give({ItemType::SkinPart, part, 1});
    // The loop above passes over hero 10, since 10 % 4 is 2, so the trial is for a hero that it
    // hasn't given him.
    purse.Lend(Purse::Loan::Trial, ItemType::Ksatriya, 10, 3);
    purse.Give({ItemType::Vahana, 1, 1});
    purse.Give({ItemType::MapSkin, 101, 1});
    for (const int avatar : {3, 4, 5, 7, 8, 11, 13}) purse.Give({ItemType::Avatar, avatar, 1});
    for (const int frame : {1, 2, 4, 10003}) purse.Give({ItemType::Frame, frame, 1});
    // Pairs of an item's id and how many of it he has.
    constexpr std::pair<int, int> items[] = {{101, 5},    {102, 2},     {103, 3},       {10101, 42},
                                             {90101, 17}, {90201, 1},   {100'102, 1},   {10301, 1},
                                             {10401, 2},  {200'001, 1}, {10'030'201, 1}};
    for (const auto& [id, count] : items) purse.Give({ItemType::Item, id, count});
    // Two of each, but three of box 2.
    for (const int box : {1, 2, 5, 301}) purse.Give({ItemType::Box, box, 1 + box % 4});
    for (const int kind : {100, 200, 300, 400, 1100, 1200, 1300, 1400, 2100, 2200, 2300, 3100, 3200, 3300}) {
        // The id is kind plus level, and higher levels are rarer: whole-number division gives 3,
        // 2, 2 and 1 pieces for the levels 1, 2, 4 and 7.
        for (const int level : {1, 2, 4, 7}) purse.Give({ItemType::Yantra, kind + level, 1 + 8 / (level + 3)});
    }
    for (const int white : {9020, 9030, 9040, 9110, 9120}) purse.Give({ItemType::Yantra, white, 1});
}

// Fills the first three pages from the runes in the purse, which must have been filled before. The
// loop needs three pages to be there, as at throws otherwise.
void FillRunePages(Runes& runes, const Purse& purse) {
    runes.AddPage();
    runes.AddPage();
    constexpr const char* names[] = {"Banyan", "Orchid", "Heron", "Turbo"};
    const std::vector<int> colors = Game::YantraData::GetSlotsColor();
    for (std::size_t i = 0; i < 3; ++i) {
        Runes::Page& page = runes.pages.at(i);
        page.name = names[i];
        for (std::size_t slot = 0; slot < page.slots.size(); ++slot) {
            for (const auto& [itemId, runeId] : purse.GetRunes()) {
                // The remainder of the item's id deals the runes out among the three pages, so no
                // rune lies on two of them. Its color must also match the slot's.
                const bool fits =
                    Game::YantraData::GetRuneColor(runeId) == colors.at(slot) && std::size_t(itemId) % 3 == i;
                // A later fit replaces an earlier one, so a slot ends with the last fitting rune
                // that no other slot of the page holds. If 3, 6 and 9 fit three slots in that
                // order, the slots get 9, 6 and 3. A slot without a fit stays as it was.
                if (fits && std::ranges::count(page.slots, itemId) == 0) page.slots.at(slot) = itemId;
            }
        }
    }
    runes.pages.back().name = names[3];
}

void FindFriends(People& people) {
    // Dealt out by place: 23 friends, 8 whom he follows, 13 who follow him and 2 blocked. The rest
    // stay strangers.
    const auto others = people.PickStrangers(60);
    for (std::size_t i = 0; i < others.size(); ++i) {
        if (i < 23)
            people.Befriend(others.at(i)->id);
        else if (i < 31)
            people.following.push_back(others.at(i)->id);
        else if (i < 44)
            people.followers.push_back(others.at(i)->id);
        else if (i < 46)
            people.blocked.push_back(others.at(i)->id);
    }
    // Place 50 is beyond the ranges above, so this person is in none of the lists yet. At least 51
    // strangers must be found, or at throws.
    people.AddFollower(others.at(50)->id);
}

/// The matches of the last weeks, one of them each day.
void PlayMatches(BackEnd& backEnd) {
    constexpr int Count = 24;
    constexpr std::size_t Regulars = 12;  // friends who play with him again and again
    auto& people = backEnd.Know<People>();
    auto& matches = backEnd.Know<Matches>();
    const std::vector<int> friends = people.GetFriends();
    // Counts down, so the oldest match is settled first and the newest last.
    for (int ago = Count; ago > 0; --ago) {
        trivanta::game::BattleResult result = ImagineMatch(ago, ago % 5 != 2);
        // Both numbers rise with time: the rooms go from 976 to 999 and the matches from 7976 to
        // 7999.
        result.set_room_id(1000 - ago);
        result.set_match_id(8000 - ago);
        result.set_game_mode(ago % 3 == 0 ? 1 : 3);
        result.set_start_date(Engine::Clock::UtcTicks() - ago * OneDay);
        const auto strangers = people.PickStrangers(7, ago * 7);
        const auto findAlly = [&](int place) {
            // Each day takes the next two of the twelve: 24 days ago those at 1 and 2, the day
            // after those at 11 and 0, and after six days all have had a turn. FindFriends must
            // have run, because at throws with too few friends.
            return people.Find(friends.at(std::size_t(ago * 2 + place) % Regulars));
        };
        for (auto& player : *result.mutable_players()) {
            const int place = player.slot_index();
            // Place 0 is the player, 1 and 2 are his friends, and 3 to 9 take the seven strangers
            // from 0 to 6.
            const Person& person = place == 0   ? people.GetMe()
                                   : place <= 2 ? *findAlly(place)
                                                : *strangers.at(std::size_t(place) - 3);
            // Just the id and the name are replaced; the rest of the imagined result stays.
            player.set_user_id(person.id);
            player.set_username(person.name);
        }
        matches.Settle(result);
    }
    // Rewards left here would also keep a party with another leader from searching, as
    // Party::Continue waits until they are fetched.
    matches.rewards.clear();  // he has had them
}

/// The months before: what his heroes have played then is what his profile and his achievements count.
void CountEarlierMatches(BackEnd& backEnd) {
    int matches = 0, wins = 0;
    for (const auto& hero : backEnd.Know<Purse>().GetAll(ItemType::Ksatriya)) {
        // Between 4 and 26 matches for each hero, of which five ninths are won, rounded down. Hero
        // 7 gets 4 + 49 % 23 = 7 matches and 3 wins, so wins can't exceed matches.
        const int count = 4 + hero.id * 7 % 23, won = count * 5 / 9;
        // The numbers are added, not set, so what the record holds already is kept.
        Matches::Record& record = backEnd.Know<Matches>().withHeroes[hero.id];
        record.matches += count;
        record.wins += won;
        matches += count;
        wins += won;
    }
    const int best = matches / 7, likes = wins / 2;
    Person& profile = backEnd.Know<Me>().profile;
    profile.matches += matches;
    profile.wins += wins;
    profile.mvps += best;
    profile.likes += likes;
    using enum Feat;
    auto& achievements = backEnd.Know<Missions>().achievements;
    // The same totals as in the profile, so that both screens agree. The shares of the six classes
    // add up to a little less than all wins: 150 wins give 37, 16, 30, 25, 18 and 18, together
    // 144. Whoever changes a share should keep that sum within the total.
    Missions::Advance(achievements, Feats{{Match, matches},
                                          {Win, wins},
                                          {BestOfTeam, best},
                                          {GetLike, likes},
                                          {Kill, 4 * matches},
                                          {Assist, 5 * matches},
                                          {Tower, matches / 2},
                                          {Creep, 3 * matches},
                                          {MinionOfDay, 130},
                                          {RankedWin, wins / 3},
                                          {WinAsFighter, wins / 4},
                                          {WinAsTank, wins / 9},
                                          {WinAsMage, wins / 5},
                                          {WinAsMarksman, wins / 6},
                                          {WinAsAssassin, wins / 8},
                                          {WinAsSupport, wins / 8},
                                          {TripleKill, 9},
                                          {PentaKill, 1},
                                          {WinUnbeaten, wins / 7},
                                          {MatchWithFriend, matches / 2},
                                          {MatchWithGuild, matches / 5},
                                          {Like, 160},
                                          {OpenBox, 90},
                                          {Forge, 35},
                                          {Come, 240},
                                          {DailyMission, 140}});
    // Must follow Advance, which decides what is done. Finished ones whose id divided by 100 gives
    // a multiple of 7 stay unclaimed, so there is something to fetch: 703 is left open, 803 is
    // claimed.
    for (Mission& each : achievements) each.isClaimed = each.IsDone() && each.id / 100 % 7 != 0;
}

void SendLetters(BackEnd& backEnd) {
    const std::int64_t now = Engine::Clock::UtcTicks();
    auto& letters = backEnd.Know<Letters>();
    const auto& people = backEnd.Know<People>().GetAll();
    using enum Services::MailType;
    // One letter for each week, oldest first: week 1 is 23 weeks old and brings 330, week 23 is
    // one week old and brings 110.
    for (int ago = 23; ago > 0; --ago) {
        // The doubled braces are fmt's way to write single ones, so the parameters come out as
        // {"week": "5"}.
        Letter& letter = letters.Send({.sender = "Trivanta",
                                       .subject = fmt::format("Reward of week {}", 24 - ago),
                                       .type = System,
                                       .things = {Money(CurrencyType::ORI, 100 + 10 * ago)},
                                       .text = 2,
                                       .parameters = fmt::format(R"({{"week": "{}"}})", 24 - ago)});
        letter.date = now - ago * 7 * OneDay;
        // The letters of the weeks 22 and 23 stay unread, with their rewards still to be claimed.
        letter.isRead = letter.isClaimed = ago > 2;
    }
    // These are places in the list of people, not ids, and the list must have at least six
    // entries.
    for (const int who : {1, 2, 5}) {
        const Person& friendly = people.at(std::size_t(who));
        letters.Send({.sender = friendly.name,
                      .subject = "Another match tonight?",
                      .body = "We were so close. Same heroes, half past eight?",
                      .type = Friend,
                      .senderId = friendly.id});
    }
    letters.Send({.sender = "Trivanta",
                  .subject = "Happy birthday",
                  .type = System,
                  .things = {{ItemType::Box, 2, 2}, Money(CurrencyType::Citrine, 50)},
                  .text = 3});
    letters.Send({.sender = "Trivanta", .subject = "What is new", .type = Update, .text = 4});
}

void PlayMissions(BackEnd& backEnd) {
    auto& missions = backEnd.Know<Missions>();
    missions.OpenEverything();
    // The first week goes on: its screen would have nothing to show otherwise.
    missions.firstDay -= 2;
    // Goes with the two days taken off above: today is the third day, and each of the three has
    // moved on by one.
    for (std::size_t day = 0; day < 3; ++day) Missions::Advance(missions.firstWeek.at(day).missions, 1);
    for (std::size_t i = 0; i < missions.daily.size(); ++i) {
        // Every second daily mission is finished, beginning with the first, and the others keep
        // their progress.
        if (i % 2 == 0) missions.daily.at(i).progress = missions.daily.at(i).target;
    }
    constexpr int MatchesOfEvents = 3;
    // Comes before the loop, which changes the events that are in the list after renewal.
    backEnd.Know<Events>().Renew();
    backEnd.Know<Events>().firstDay -= 3;  // their second chapter is open
    for (LiveEvent& event : backEnd.Know<Events>().all) {
        // PlayMatches must have run before, or there are no results to count. With fewer than
        // three, take simply ends sooner.
        for (const auto& result : backEnd.Know<Matches>().GetResults() | std::views::take(MatchesOfEvents)) {
            Missions::Advance(event.missions, ReadFeats(backEnd, *result));
        }
        for (const int token : {event.token, event.shopToken}) {
            // A token of 0 means that the event has none.
            if (token != 0) backEnd.Know<Purse>().Give({ItemType::Item, token, 64});
        }
        event.energy = 45;
        for (std::size_t i = 0; i < event.milestones.size(); ++i) {
            Mission& milestone = event.milestones.at(i);
            // The first five are complete, the sixth stands at 1, because the comparison counts as
            // a number, and later ones at 0. Four are claimed, so the fifth waits to be.
            milestone.progress = i < 5 ? milestone.target : i == 5;
            milestone.isClaimed = i < 4;
        }
    }
    const std::int64_t now = Engine::Clock::UtcTicks();
    backEnd.Know<Items>().won = {{"BRIV7Q2M81XK", {Coins(2000)}, false, now - 3 * OneDay},
                                 {"BRIV0B5T44PD", {Coins(800)}, false, now - 8 * OneDay}};
}

/// Members have come over months, and some of them have risen.
void LeadGuild(BackEnd& backEnd) {
    // Needs at least five guilds, and three members in the first one, because the places below are
    // fetched with at.
    auto& hall = backEnd.Know<GuildHall>();
    Guild& guild = hall.guilds.front();
    guild.isPrivate = true;
    hall.Join(guild, People::MyId, Services::MemberRank::GuildMaster);
    guild.members.front().rank = Services::MemberRank::Officer;
    guild.members.back().earned = 4300;
    guild.members.back().checkedIn = Engine::Clock::UtcTicks() - OneDay;
    guild.experience = 1240;
    // What has been logged so far goes, as the story is told anew below with dates in the past.
    guild.log.clear();
    const auto write = [&](GuildNews news, const Guild::Member& who, int hoursAgo) {
        // The rank is read when the entry is written, so the ranks above must be set first.
        hall.Write(guild, news, fmt::format(R"({{"user_id": {}, "after_rank": {}}})", who.userId, int(who.rank)));
        // Relies on Write putting the new entry in front. Multiplying before dividing keeps parts
        // of a day: 3 hours are an eighth of it.
        guild.log.front().date -= hoursAgo * OneDay / 24;
    };
    int daysAgo = 200;
    for (Guild::Member& member : guild.members) {
        // Members came 200, 155, 110, 65 and 20 days ago. The steps suit five members; a sixth
        // would get a day in the future.
        member.since = (Today() - daysAgo) * OneDay;
        write(Joined, member, daysAgo * 24);
        daysAgo -= 45;
    }
    // Written from the oldest to the newest, after those who joined, so that the log stays in
    // order with the newest in front.
    write(NewRank, guild.members.front(), 24 * 9);
    write(Donated, guild.members.back(), 24 * 2);
    write(Donated, guild.members.at(2), 3);
    for (const Person* person : backEnd.Know<People>().PickStrangers(3)) hall.Request(person->id);
    hall.Invite(hall.guilds.at(4));
}

}  // namespace

void PlayForAYear(BackEnd& backEnd) {
    auto& me = backEnd.Know<Me>();
    auto& purse = backEnd.Know<Purse>();
    FillPurse(purse);
    FillRunePages(backEnd.Know<Runes>(), purse);
    FindFriends(backEnd.Know<People>());
    // Set before the matches are played, so that whatever they do to the standing starts from
    // here.
    me.ladder.standing = {.rank = 3, .tier = 2, .stars = 1};
    PlayMatches(backEnd);
    CountEarlierMatches(backEnd);
    // This avatar and the frame below are among those that FillPurse gives.
    me.profile.avatar = 8;
    me.profile.frame = 2;
    // Roles and playing times are bits, so two are chosen at once: 1 | 8 is 9.
    me.profile.role = 1 | 8;
    me.profile.playingTime = 1 | 16;
    LeadGuild(backEnd);
    SendLetters(backEnd);
    PlayMissions(backEnd);
    me.badges = {102, 501, 1201};
    // Two changes instead of one, each with its reason; together they ask for 5 less.
    me.ChangeKarma(-8, "Left a match");
    me.ChangeKarma(3, "Played to the end");
}

}  // namespace Peers
