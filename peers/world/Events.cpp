/*
 * Runs the live events: builds them from fixed tables, lets matches and other feats advance them,
 * and answers the requests about their missions, energy, map, shops, draws and boards. The shared
 * state is `all`: Renew chooses the heroes and skins that can be won, and MakeEvents builds the
 * list from them, in an order that other code relies on. Requests then claim, buy and draw through
 * Purse. On a new day Begin pays out the boards, and when a period is over it sends unclaimed
 * rewards by letter before Renew replaces the list.
 */
#include "peers/world/Events.h"

#include "client/session/EventBoards.h"
#include "engine/core/Clock.h"
#include "game/protocol/BattleResult.pb.h"
#include "peers/world/Answers.h"
#include "peers/world/Items.h"
#include "peers/world/Keeper.h"
#include "peers/world/Letters.h"
#include "peers/world/Luck.h"
#include "peers/world/Matches.h"
#include "peers/world/Released.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Peers {

namespace EventModel = trivanta::services::event::model;
using Client::ItemId;
using Engine::Clock;
using Request = BackEnd::Request;

namespace {

// The last step of the hero's road asks for 100 energy, so ten ranked matches with this hero reach
// them all.
constexpr int HeroOfEvents = 12, EnergyOfMatch = 10;
enum EventsRefusal : std::uint16_t { SoldOut = 500, NoToken = 951, NotClaimable = 802 };
constexpr const char *CantClaim = "This can't be claimed now", *TooFewTokens = "You have too few tokens for this";

Thing ItemOf(ItemId item, int count = 1) { return {ItemType::Item, int(item), count}; }

// ---- Their missions ----

struct Task {
    Feat feat;
    int target;
};
using Tasks = std::initializer_list<Task>;

/// What the types of missions ask for, in their order.
constexpr Feat OfTypes[] = {Feat::Win,       Feat::Match,           Feat::Kill,   Feat::Assist,       Feat::Tower,
                            Feat::RankedWin, Feat::MatchWithFriend, Feat::Minion, Feat::ClassicMatch, Feat::Gold,
                            Feat::Share};
// Types count from 1: Win is 1, Match is 2, Share is 11. A feat that the list lacks, such as
// RankedMatch, comes out as 12, one past the last.
int TypeOf(Feat feat) { return int(std::ranges::find(OfTypes, feat) - OfTypes) + 1; }

// Ids count from 1 in the order of the tasks, and claims find a mission by its id, so a task put
// in the middle moves the ids of those after it. Each mission gets its own copy of the same
// reward.
std::vector<Mission> MakeMissions(const Thing& reward, Tasks tasks) {
    std::vector<Mission> missions;
    for (const auto& [feat, target] : tasks) missions.push_back({int(missions.size()) + 1, feat, target, {reward}});
    return missions;
}

/// The guests' missions are the types from the second on.
constexpr Tasks OfGuests{{Feat::Match, 14},  {Feat::Kill, 6},         {Feat::Assist, 2},
                         {Feat::Tower, 3},   {Feat::RankedWin, 3},    {Feat::MatchWithFriend, 3},
                         {Feat::Minion, 80}, {Feat::ClassicMatch, 8}, {Feat::Gold, 60'000}};
// Come has to stay the last one: MakeEvents gives the last mission a first point for the day on
// which the event begins.
constexpr Tasks OfAnniversary{{Feat::Match, 14},
                              {Feat::Win, 8},
                              {Feat::Kill, 6},
                              {Feat::Assist, 2},
                              {Feat::Tower, 3},
                              {Feat::Gold, 60'000},
                              {Feat::Minion, 80},
                              {Feat::RankedMatch, 3},
                              {Feat::MatchWithFriend, 3},
                              {Feat::MatchWithGuild, 1},
                              {Feat::MatchAsTank, 1},
                              {Feat::MatchAsMage, 1},
                              {Feat::MatchAsMarksman, 1},
                              {Feat::MatchAsAssassin, 1},
                              {Feat::MatchAsFighter, 1},
                              {Feat::MatchAsSupport, 1},
                              {Feat::Like, 5},
                              {Feat::OpenBox, 5},
                              {Feat::Come, 7}};
constexpr Tasks OfCharms{{Feat::Win, 1},   {Feat::Match, 10},  {Feat::Kill, 6},      {Feat::Assist, 1},
                         {Feat::Tower, 3}, {Feat::Minion, 50}, {Feat::Gold, 40'000}, {Feat::Share, 1}};
// Milestones are done one after another in this order, which is why a feat can come back. Each
// four make a chapter, and MakeEvents needs a chest for each full chapter.
constexpr Tasks OfRoad{{Feat::Match, 1},     {Feat::Minion, 5},    {Feat::Kill, 1},         {Feat::Gold, 5'000},
                       {Feat::Match, 2},     {Feat::Tower, 1},     {Feat::Minion, 10},      {Feat::Win, 1},
                       {Feat::Gold, 10'000}, {Feat::Kill, 1},      {Feat::ClassicMatch, 2}, {Feat::Minion, 15},
                       {Feat::Tower, 1},     {Feat::Gold, 15'000}, {Feat::Kill, 1},         {Feat::Win, 1}};
// Milestones in a chapter, and the days from one chapter's opening to the next. The road's 16
// milestones make four chapters, which open on days 0, 2, 4 and 6 of the event.
constexpr int Chapter = 4, DaysOfChapter = 2;

// Ids are the event's id with a digit added, so event 33 sells 331 to 334 and Events::Find can
// lead them back. The skin goes in front because Replace takes the first offer for it; when there
// is none to promise, `skin` is 0 and the offer is left out.
std::vector<LiveEvent::Offer> MakeOffers(int eventId, int skin) {
    std::vector<LiveEvent::Offer> offers{{eventId * 10 + 2, {ItemType::Box, 302, 1}, 25, 5},
                                         {eventId * 10 + 3, {ItemType::Item, 10101, 1}, 12, 10},
                                         {eventId * 10 + 4, Coins(300), 6, 30}};
    if (skin != 0) offers.insert(offers.begin(), {eventId * 10 + 1, {ItemType::Skin, skin, 1}, 120, 1});
    return offers;
}

// Doubled braces come out as single ones, and the pair between them takes the id. As the text
// holds the hero's id, Replace has to make it anew when the hero changes.
std::string CallHero(int hero) { return fmt::format(R"({{"type": "combinationgacha", "ksatriya_id": "{}"}})", hero); }

// The order of the list matters: the code below reaches the events by position, OnMatchEnded takes
// the first for the hero's road, and the event of the pieces has to be last so that it can be
// dropped at the end.
std::vector<LiveEvent> MakeEvents(const Events::Best& best) {
    std::vector<LiveEvent> all = {
        {.id = 29,
         .name = "The Long Road",
         .parameters =
             fmt::format(R"({{"type": "ksatriyamission", "energy": "1", "ksatriya_id": "{}"}})", HeroOfEvents)},
        {.id = 31, .name = "The Night Road", .parameters = R"({"type": "map"})"},
        {.id = 33,
         .name = "Anniversary",
         .parameters = R"({"type": "anniversary"})",
         .token = int(ItemId::CONS020_33),
         .missions = MakeMissions(ItemOf(ItemId::CONS020_33, 8), OfAnniversary),
         .offers = MakeOffers(33, best.skinOfAnniversary)},
        {.id = 35,
         .name = "Guests from Afar",
         .parameters = R"({"type": "collaboration1"})",
         .token = int(ItemId::EVT35_01),
         .shopToken = int(ItemId::EVT35_02),
         .missions = MakeMissions(ItemOf(ItemId::EVT35_01, 6), OfGuests),
         .offers = MakeOffers(35, best.skinOfGuests)},
        {.id = 39,
         .name = "Five Pieces",
         .parameters = CallHero(best.heroOfPieces),
         .token = int(ItemId::EVT39_10),
         .missions = MakeMissions(ItemOf(ItemId::EVT39_10, 5), OfCharms)}};
    LiveEvent& road = all.front();
    // Steps at 20, 40, 60, 80 and 100 energy give 100 to 500 coins and a box each. No counted feat
    // moves them; their progress is copied from the event's energy when a claim or the end of the
    // period needs it.
    for (int i = 1; i <= 5; ++i) {
        road.energyRewards.push_back({i, Feat::None, i * 20, {Coins(i * 100), {ItemType::Box, 1 + i % 3, 1}}});
    }
    // It goes to the back of the last step's rewards, which is where Replace looks for it.
    if (best.skinOfHero != 0) road.energyRewards.back().rewards.push_back({ItemType::Skin, best.skinOfHero, 1});
    constexpr int Chests[] = {1, 2, 302, 3};  // at the chapters' ends
    for (const auto& [feat, target] : OfRoad) {
        auto& milestones = all.at(1).milestones;
        const int id = int(milestones.size()) + 1;
        milestones.push_back({id, feat, target, {Coins(id * 30)}});
        // Milestones 4, 8, 12 and 16 give a chest as well: for 8, 8 / 4 - 1 = 1 picks the second
        // entry, box 2.
        if (id % Chapter == 0) milestones.back().rewards.push_back({ItemType::Box, Chests[id / Chapter - 1], 1});
    }
    all.at(2).missions.back().progress = 1;  // he is here today

    // Four things are made of parts, which are drawn; the fifth is sold.
    constexpr int Things = 4, PartsOfThing = 5;
    // The loop below counts up from these, so the four things need ids in a row, and so do the
    // four parts.
    const int thing = int(ItemId::EVT39_01), part = int(ItemId::EVT39_05), soldThing = int(ItemId::EVT39_09);
    LiveEvent& pieces = all.back();
    // The hero has no price. He costs one of each of the five things, which are added below.
    LiveEvent::Offer hero{391, {ItemType::Ksatriya, best.heroOfPieces, 1}, 0, 1};
    const Thing trades[Things] = {
        Coins(300), {ItemType::Box, 302, 1}, {ItemType::Item, 10101, 1}, {ItemType::Box, 2, 1}};
    for (int i = 0; i < Things; ++i) {
        // Thing i can be made once, from five of part i.
        pieces.wholes.push_back(
            {3910 + i, {ItemType::Item, thing + i, 1}, 0, 1, 0, {{ItemType::Item, part + i, PartsOfThing}}});
        hero.parts.push_back({ItemType::Item, thing + i, 1});
        // Four parts at 22 and the coins at 12 make 100 percent.
        pieces.prizes.push_back({i + 1, {ItemType::Item, part + i, 1}, 22});
        // Parts can be traded away too, up to ten times per offer: two of the first kind bring 300
        // coins, five of the fourth a box.
        pieces.offers.push_back({3950 + i, trades[i], 0, 10, 0, {{ItemType::Item, part + i, 2 + i}}});
    }
    pieces.prizes.push_back({Things + 1, Coins(100), 12});
    hero.parts.push_back({ItemType::Item, soldThing, 1});
    pieces.combinations = {hero};
    pieces.sold = {{3990, {ItemType::Item, soldThing, 1}, 300, 1}};
    const Thing gifts[] = {
        Coins(100), {ItemType::Item, 10101, 1}, {ItemType::Box, 2, 1}, Coins(700), {ItemType::Avatar, 9, 1}};
    // The chances are 30, 25, 20, 15 and 10, which make 100.
    for (int i = 0; i < 5; ++i) all.at(3).prizes.push_back({i + 1, gifts[i], float(30 - 5 * i)});
    // This has to come after the last use of `pieces`, which refers to the element that goes.
    if (best.heroOfPieces == 0) all.pop_back();  // there is nobody left to call
    return all;
}

}  // namespace

// The list is built before the handlers are added, so they find events in it. Begin counts the
// periods from firstDay.
Events::Events(BackEnd& backEnd) : firstDay(Today()), backEnd(backEnd), purse(backEnd.Know<Purse>()) {
    Renew();
    backEnd.Know<Matches>().Ended.Add(this, &Events::OnMatchEnded);
    // A count advances all missions of every event, but of its milestones just the next one. That
    // one is looked up once per count, so what is left over doesn't flow into the milestone after
    // it.
    backEnd.Know<Missions>().Counted.Add(this, [this](const Feats& feats) {
        for (LiveEvent& event : all) {
            Missions::Advance(event.missions, feats);
            Missions::Advance(GetNextMilestone(event), feats);
        }
    });
    backEnd.Know<Calendar>().DayBegan.Add(this, &Events::Begin);
}

// Puts hero 21 first and lets the others follow in a circle. If 21 isn't released, rotate is given
// the end and leaves the order as it is. A result of 0 means that there is nobody to call, and
// MakeEvents then drops the event of the pieces.
int Events::FindHero() const {
    constexpr int LatestEarlyHero = 7, FirstCalled = 21;
    std::vector<int> heroes = GetReleasedHeroes();
    std::erase_if(heroes, [](int hero) { return hero <= LatestEarlyHero; });
    std::ranges::rotate(heroes, std::ranges::find(heroes, FirstCalled));
    return purse.FindNew(ItemType::Ksatriya, heroes, GetTime().number);
}

// Leaves out what `best` already promises, so the three skins differ as long as each choice is
// stored before the next is made. With isOfHero it looks among the skins of HeroOfEvents,
// otherwise among those of all others: 1203 / 100 is 12 and belongs to him, 305 / 100 is 3 and
// doesn't. Ids that end in 00 are dropped either way.
int Events::FindSkin(bool isOfHero) const {
    std::vector<int> skins = GetReleasedSkins();
    std::erase_if(skins, [&](int skin) {
        const bool isTaken = skin == best.skinOfHero || skin == best.skinOfAnniversary || skin == best.skinOfGuests;
        return skin % 100 == 0 || isTaken || (skin / 100 == HeroOfEvents) != isOfHero;
    });
    return purse.FindNew(ItemType::Skin, skins, GetTime().number * (isOfHero ? 1 : 2));
}

// `best` is emptied first, or the old choices would be shut out as taken. The loop fills what is
// still 0 and has the hero's skin last, so if none of his own is left, he gets another hero's
// after the two events have theirs. Fill discards progress, claims and purchases, so Begin
// collects what is owed before it calls this.
void Events::Renew() {
    best = {};
    best.skinOfHero = FindSkin(true);
    for (int* skin : {&best.skinOfAnniversary, &best.skinOfGuests, &best.skinOfHero}) {
        if (*skin == 0) *skin = FindSkin();
    }
    best.heroOfPieces = FindHero();
    Fill();
}

// Swaps promised prizes that the player has meanwhile got in another way, and leaves all progress
// and purchases as they are.
void Events::Replace() {
    enum : std::uint8_t { OfHero = 29, Anniversary = 33, Guests = 35, Pieces = 39 };
    const auto replace = [this](int& chosen, Thing& promised, bool isGiven, auto find) {
        // Nothing changes if nothing was promised, if the prize was given out here, or while the
        // player lacks it. The test for 0 comes first because the thing handed in is then a
        // different one, such as the box at the back of the last step.
        if (chosen == 0 || isGiven || !purse.HasEnoughOf(promised)) return;
        // The choice and the thing change together, since FindSkin and Fill go by `best`. If no
        // other is found, the old prize stays.
        if (const int other = find()) chosen = promised.itemId = other;
    };
    const auto findSkin = [this] { return FindSkin(); };
    Mission& last = Find(OfHero)->energyRewards.back();
    // The new skin comes from FindSkin without isOfHero, so it belongs to some other hero than
    // HeroOfEvents.
    replace(best.skinOfHero, last.rewards.back(), last.isClaimed, findSkin);
    for (const auto& [event, skin] : {std::pair(Anniversary, &best.skinOfAnniversary), {Guests, &best.skinOfGuests}}) {
        LiveEvent::Offer& offer = Find(event)->offers.front();
        replace(*skin, offer.thing, offer.bought > 0, findSkin);
    }
    LiveEvent* const pieces = Find(Pieces);
    // This event is missing when there was no hero to call. The others are in every list that
    // MakeEvents builds, so they aren't tested.
    if (!pieces) return;
    LiveEvent::Offer& hero = pieces->combinations.front();
    replace(best.heroOfPieces, hero.thing, hero.bought > 0, [this] { return FindHero(); });
    pieces->parameters = CallHero(best.heroOfPieces);
}

// Builds the whole list again from the choices already made. Pointers and references into `all`
// don't outlive this.
void Events::Fill() { all = MakeEvents(best); }

// Takes an event's id, or one with a digit more as its shops, gachas and offers have: 35, 350 and
// 351 all lead to event 35. The pointer holds until the list is built again.
LiveEvent* Events::Find(int id) {
    const auto event =
        std::ranges::find_if(all, [=](const LiveEvent& each) { return each.id == id || each.id == id / 10; });
    return event == all.end() ? nullptr : &*event;
}

// A win gives 20 points and any other end 10, for the day and the week alike. Energy goes to the
// first event, the hero's road, for a ranked match with HeroOfEvents, won or lost. The player has
// to be among the result's players.
void Events::OnMatchEnded(const trivanta::game::BattleResult& result) {
    using trivanta::game::PlayerResult;
    constexpr int Win = 1, Points = 10;
    const auto mine = std::ranges::find(result.players(), People::MyId, &PlayerResult::user_id);
    if (IsRanked(result) && mine->ksatriya_id() == HeroOfEvents) all.front().energy += EnergyOfMatch;
    for (int* points : {&pointsOfDay, &pointsOfWeek}) *points += mine->win() == Win ? 2 * Points : Points;
}

// Gives a span of one milestone, or an empty one when all are done or the next one's chapter isn't
// open yet. On day 5 of the event, 5 / 2 + 1 = 3 chapters are open, so the milestones at positions
// 0 to 11 can be worked on.
std::span<Mission> Events::GetNextMilestone(LiveEvent& event) const {
    const auto next = std::ranges::find(event.milestones, false, &Mission::IsDone);
    const auto openChapters = (Today() - GetTime().begin / OneDay) / DaysOfChapter + 1;
    const bool isOpen = next != event.milestones.end() && next - event.milestones.begin() < openChapters * Chapter;
    return {next, isOpen ? std::size_t(1) : 0};
}

// ---- New days ----

namespace {

// A reward's id less one is the index, so the third weekly reward is 1500. ServeEventBoards tells
// the player these same lists, so a change here reaches both the payout and what is announced.
constexpr int DailyPrizes[] = {2000, 1500, 1000, 500}, WeeklyPrizes[] = {2500, 2000, 1500, 1000, 500};

/// 0 for who isn't on it.
int FindPlace(const std::vector<Events::Place>& board, int user) {
    const auto place = std::ranges::find(board, user, [](const Events::Place& each) { return each.person->id; });
    return place == board.end() ? 0 : int(place - board.begin()) + 1;
}

/// Most of the others play little on most days.
int GuessPoints(const Person& person, std::int64_t day) {
    // Seeded by day and person, so a day gives the same points whenever it is asked for. That is
    // how Begin can rank a past day although no board is stored.
    const unsigned chance = std::mt19937(unsigned(day * 1000 + person.id))() % 100;
    // Squaring pulls the points down: anything below 32 comes to 0, 50 gives 2500 / 1000 = 2 and
    // so 20 points, and 99 gives 90, the most there is.
    return int(chance * chance / 1000) * 10;
}

/// A place among the first is worth a voucher.
void Reward(BackEnd& backEnd, std::span<const int> prizes, int prize) {
    if (prize == 0) return;
    auto& luck = backEnd.Know<Luck>();
    // Numbers from 0x1000 to 0xFFFF have four hex digits, so every code gets eight after its
    // letters.
    const auto draw = [&luck] { return luck.Throw(0x1000, 0xFFFF); };
    auto& won = backEnd.Know<Items>().won;
    won.insert(won.begin(), {fmt::format("BRIV{:X}{:X}", draw(), draw()),
                             {Coins(prizes[std::size_t(prize) - 1])},
                             false,
                             Clock::UtcTicks()});
}

}  // namespace

void Events::Begin(const NewDay& day) {
    using namespace Client::SessionData;
    // The boards that have ended are ranked before the player's points go back to 0, because Rank
    // is given those very points.
    Reward(backEnd, DailyPrizes,
           GetLeaderboardDailyRewardIdBasedOnPlayerRank(FindPlace(RankDay(day.before), People::MyId)));
    pointsOfDay = 0;
    if (day.Begins(7)) {
        // Dividing and multiplying by 7 gives the first day of the week in which `before` lies,
        // and 6 more gives its last: both 15 and 20 lead to 20.
        Reward(
            backEnd, WeeklyPrizes,
            GetLeaderboardWeeklyRewardIdBasedOnPlayerRank(FindPlace(RankWeek(day.before / 7 * 7 + 6), People::MyId)));
        pointsOfWeek = 0;
    }
    if (!day.Begins(Length, firstDay)) return;
    // Done before the rewards are gathered, so that a letter brings a prize the player still
    // lacks, if there is one.
    Replace();
    std::vector<Thing> rest;
    for (LiveEvent& event : all) {
        // Energy is counted on the event and not on its steps, so their progress has to be set
        // before TakeRest looks at them.
        for (Mission& step : event.energyRewards) step.progress = event.energy;
        for (auto* missions : {&event.missions, &event.energyRewards, &event.milestones}) {
            std::ranges::copy(Missions::TakeRest(*missions), std::back_inserter(rest));
        }
    }
    // The rewards have to be on their way before Renew, which builds the list anew and forgets the
    // old missions.
    backEnd.Know<Letters>().SendRest(std::move(rest));
    Renew();
}

// The player's points are handed in, while the others' are guessed for each day from the first to
// the last, both included. Whoever has none is left out, so the player may have no place. On equal
// points the order of People stays. Rows point to its persons and don't copy them.
std::vector<Events::Place> Events::Rank(int mine, std::int64_t from, std::int64_t to) const {
    std::vector<Place> board;
    for (const Person& person : backEnd.Know<People>().GetAll()) {
        int points = person.id == People::MyId ? mine : 0;
        for (std::int64_t day = from; day <= to && person.id != People::MyId; ++day) points += GuessPoints(person, day);
        if (points > 0) board.push_back({&person, points});
    }
    std::ranges::stable_sort(board, std::ranges::greater(), &Place::points);
    return board;
}

namespace {

// All events share one period, so the time is handed in, and its end is the expiry date too.
EventModel::EventDetail DescribeEvent(const LiveEvent& event, const Period& time) {
    EventModel::EventDetail detail;
    detail.set_event_id(event.id);
    detail.set_event_name(event.name);
    detail.set_parameter(event.parameters);
    detail.set_start_date(time.begin);
    detail.set_end_date(time.end);
    detail.set_expire_date(time.end);
    return detail;
}

EventModel::EventMissionResult ListMissions(const LiveEvent& event, const Request&, const Period& time) {
    EventModel::EventMissionResult result;
    result.set_end_date(time.end);
    // Where they can begin anew, the claimed ones go.
    const bool areRepeated = !event.combinations.empty();
    for (const Mission& mission : event.missions) {
        // A claimed mission stays hidden until new missions are bought, which clears isClaimed.
        if (areRepeated && mission.isClaimed) continue;
        EventModel::EventMissionItem& item = *result.add_mission_list();
        item.set_event_mission_id(mission.id);
        item.set_event_mission_type(TypeOf(mission.feat));
        item.set_progress(mission.progress);
        item.set_target(mission.target);
        item.set_done(mission.IsDone());
        item.set_claim_status(mission.isClaimed);
    }
    return result;
}

/// What a mission gives, or has given.
void DescribeRewards(const Mission& mission, const Purse& purse, auto add) {
    // A claimed mission tells its rewards as they stand, while those of an open one go through
    // Promise. `add` makes a fresh entry for each thing.
    for (const Thing& thing : mission.rewards) Describe(mission.isClaimed ? thing : purse.Promise(thing), *add());
}

// Unlike ListMissions, this lists the claimed missions in every event.
EventModel::EventMissionRewardResult ListRewards(const LiveEvent& event, const Purse& purse) {
    EventModel::EventMissionRewardResult result;
    for (const Mission& mission : event.missions) {
        EventModel::EventMissionReward& reward = *result.add_rewards();
        reward.set_mission_id(mission.id);
        DescribeRewards(mission, purse, [&] { return reward.add_reward_items(); });
    }
    return result;
}

EventModel::UpdateEventResult Claim(LiveEvent& event, const Request& request, Purse& purse) {
    Mission* const mission = Missions::Find(event.missions, Number(request, "mission"));
    // The tests run from left to right, so the flag is set just for a mission that exists and is
    // done. exchange returns the old flag, which is what refuses a second claim.
    const bool isOpen = mission && mission->IsDone() && !std::exchange(mission->isClaimed, true);
    if (!isOpen) return Tell<EventModel::UpdateEventResult>(NotClaimable, CantClaim);
    for (const Thing& thing : mission->rewards) purse.Give(thing);
    return Code<EventModel::UpdateEventResult>(Done);
}

/// How often it has been bought. What the player has already isn't sold.
int CountBought(const Purse& purse, const LiveEvent::Offer& offer) {
    // A skin that is sold once and was won elsewhere counts as bought once, which leaves 1 - 1 = 0
    // to buy.
    return purse.HasEnoughOf(offer.thing) ? offer.mostOften : offer.bought;
}

/// Pays for an offer, and gives what it sells, `count` times.
EventModel::EventShopBuyResult Buy(Purse& purse, LiveEvent::Offer* offer, const Thing& price, int count) {
    // Tests first, then takes the payment, then gives the thing. Price and parts are meant for one
    // piece: two of an offer that asks for three parts take six.
    EventModel::EventShopBuyResult result;
    // An offer that wasn't found, a count of 0 or less and a count beyond what is left are all
    // refused as sold out. As count can't pass mostOften, the products below stay small.
    const bool isOpen = offer && count > 0 && count <= offer->mostOften - CountBought(purse, *offer);
    const bool hasParts = isOpen && std::ranges::all_of(offer->parts, [&](const Thing& part) {
                              return purse.Count(part.itemType, part.itemId) >= part.qty * count;
                          });
    // The price is taken inside this test, and after hasParts, so a purchase that fails for
    // missing parts costs nothing. Without a price, Take isn't called.
    result.set_response_code(
        !isOpen                                                                                          ? int(SoldOut)
        : !hasParts || (price.qty > 0 && !purse.Take({price.itemType, price.itemId, price.qty * count})) ? int(NoToken)
                                                                                                         : Done);
    if (result.response_code() != Done) {
        result.set_message(isOpen ? TooFewTokens : "This is sold out");
        return result;
    }
    // The parts were counted above, so the results of taking them aren't looked at.
    for (const Thing& part : offer->parts) purse.Take({part.itemType, part.itemId, part.qty * count});
    offer->bought += count;
    // A copy, so that the offer itself keeps the quantity of one piece.
    Thing bought = offer->thing;
    bought.qty *= count;
    Describe(purse.Give(bought), *result.add_item_list());
    return result;
}

// Null for an unknown id, which Buy refuses as sold out. The pointer leads into the event's own
// list, so that Buy can raise `bought` there.
LiveEvent::Offer* FindOffer(std::vector<LiveEvent::Offer>& offers, int id) {
    const auto offer = std::ranges::find(offers, id, &LiveEvent::Offer::id);
    return offer == offers.end() ? nullptr : &*offer;
}

/// Answers about one event each, for whom it matters with the time in which it runs. An event that isn't on gets an empty
/// answer.
struct EventAnswers {
    BackEnd& backEnd;
    Events& events = backEnd.Know<Events>();

    template <class F>
    void operator()(const std::string& operation, F make) const {
        const auto answer = [make](LiveEvent& event, const Request& request, const Period& time) {
            // `make` may take the time or do without it. Which one it is gets settled at compile
            // time, by whether it can be called with all three arguments.
            if constexpr (std::is_invocable_v<const F&, LiveEvent&, const Request&, const Period&>) {
                return make(event, request, time);
            } else {
                return make(event, request);
            }
        };
        using Reply = std::invoke_result_t<decltype(answer)&, LiveEvent&, const Request&, const Period&>;
        // The answer outlives this object, so it holds its own copy of `make` and a reference to
        // the Events, not to EventAnswers.
        backEnd.Answer(operation,
                       [&all = events, answer, isRead = operation.starts_with("GET")](const Request& request) {
                           // Prizes are swapped on reading alone. A POST works on the list as it
                           // was last told, so the player doesn't pay for one skin and get
                           // another.
                           if (isRead) all.Replace();
                           LiveEvent* const event = all.Find(Id(request));
                           return event ? answer(*event, request, all.GetTime()) : Reply();
                       });
    }
};

void ServeEvents(BackEnd& backEnd) {
    const EventAnswers answer{backEnd};
    auto& events = answer.events;
    for (const char* operation : {"GET api/event", "GET api/event/All"}) {
        backEnd.Answer(operation, [&](const Request& request) {
            // These two answers don't pass through EventAnswers, so they have to swap prizes
            // themselves.
            events.Replace();
            EventModel::EventResult result;
            const bool isWhole = request["count"].empty();
            for (const LiveEvent& event : isWhole ? events.all : PageOf(events.all, request)) {
                *result.add_events() = DescribeEvent(event, events.GetTime());
            }
            return result;
        });
    }
    answer("GET api/event/{}/Detail", [](const LiveEvent& event, const Request&, const Period& time) {
        EventModel::EventResultById result;
        *result.mutable_event() = DescribeEvent(event, time);
        return result;
    });
}
PEERS_SERVE(ServeEvents);
PEERS_KEEP("events", Events);

/// For new missions. It rises each time.
int GetResetPrice(const LiveEvent& event) { return 30 * (event.resets + 1); }

void ServeEventMissions(BackEnd& backEnd) {
    const EventAnswers answer{backEnd};
    auto& purse = backEnd.Know<Purse>();
    answer("GET api/event/{}/Mission", ListMissions);
    answer("GET api/event/{}/Mission/Reward",
           [&purse](const LiveEvent& event, const Request&) { return ListRewards(event, purse); });
    answer("POST api/event/{}/Mission",
           [&purse](LiveEvent& event, const Request& request) { return Claim(event, request, purse); });
    answer("POST api/event/{}/Share", [](LiveEvent& event, const Request&) {
        // Advances this one event and doesn't go through Missions::Count, so sharing here leaves
        // the tasks of other events as they are.
        Missions::Advance(event.missions, Feats{{Feat::Share, 1}});
        return Code<EventModel::UpdateEventResult>(Done);
    });
    answer("GET api/event/{}/Mission/Buy", [](const LiveEvent& event, const Request&) {
        EventModel::BuyMissionResult result;
        result.set_buycount(event.resets);
        result.set_currentprice(GetResetPrice(event));
        result.set_currencytype(int(CurrencyType::Citrine));
        return result;
    });
    answer("POST api/event/{}/Mission/Buy", [&purse](LiveEvent& event, const Request&) {
        // The price is worked out before `resets` rises: 30 the first time, then 60, then 90. If
        // paying fails, nothing changes. Otherwise all missions of the event start again from 0,
        // whether they were claimed or not.
        const int code = purse.Pay(CurrencyType::Citrine, GetResetPrice(event));
        if (code == Done) {
            ++event.resets;
            for (Mission& mission : event.missions) mission.progress = 0, mission.isClaimed = false;
        }
        return Code<EventModel::UpdateEventResult>(code);
    });
}
PEERS_SERVE(ServeEventMissions);

void ServeEventEnergy(BackEnd& backEnd) {
    const EventAnswers answer{backEnd};
    answer("GET api/event/{}/Energy", [](const LiveEvent& event, const Request&) {
        EventModel::EventEnergyResult result;
        result.set_energy(event.energy);
        // The last step asks for the most, so its target is the full bar: 100 on the hero's road,
        // and 0 for an event without steps.
        result.set_max_energy(event.energyRewards.empty() ? 0 : event.energyRewards.back().target);
        return result;
    });
    answer("GET api/event/{}/Energy/Reward", [&purse = backEnd.Know<Purse>()](const LiveEvent& event, const Request&) {
        EventModel::EventEnergyRewardResult result;
        for (const Mission& step : event.energyRewards) {
            auto& entry = *result.add_energy_rewards();
            entry.set_key(step.id);
            entry.mutable_value()->set_target_energy(step.target);
            entry.mutable_value()->set_claimed(step.isClaimed);
            DescribeRewards(step, purse, [&] { return entry.mutable_value()->add_rewards(); });
        }
        return result;
    });
    answer("POST api/event/{}/Energy", [&backEnd](LiveEvent& event, const Request& request) {
        std::vector<Thing> given;
        Mission* const step = Missions::Find(event.energyRewards, Number(request, "eei"));
        // Feats don't raise a step's progress, so the energy is copied in right before the claim.
        // With 50 energy, the step at 40 is reached and the one at 60 isn't.
        if (step) step->progress = event.energy;
        return Tell<EventModel::UpdateEventResult>(backEnd.Know<Missions>().Claim(step, given), CantClaim);
    });
}
PEERS_SERVE(ServeEventEnergy);

void ServeEventMap(BackEnd& backEnd) {
    const EventAnswers answer{backEnd};
    answer("GET api/event/{}/Map",
           [&purse = backEnd.Know<Purse>()](const LiveEvent& event, const Request&, const Period& time) {
               EventModel::EventMapResult result;
               result.set_end_date(time.end);
               // Tells whether the milestone at hand gets a user's id: the first one does, and a
               // later one does if the one before it is done. With two done, the first three have
               // it.
               bool isOpen = true;
               for (std::size_t i = 0; i < event.milestones.size(); ++i) {
                   const Mission& step = event.milestones.at(i);
                   // Milestones 1, 5, 9 and 13 open a chapter. As the very first one does so,
                   // there is a last chapter for rbegin to find on every round.
                   if (i % Chapter == 0) {
                       EventModel::EventMapItem& chapter = *result.add_map_list();
                       const auto before = std::int64_t(i) / Chapter;
                       chapter.set_map_id(int(before) + 1);
                       // These are the days on which GetNextMilestone opens the chapters: the
                       // third begins four days in, when 4 / 2 + 1 = 3 are open.
                       chapter.set_start_date(time.begin + before * DaysOfChapter * OneDay);
                   }
                   EventModel::EventMapItem& chapter = *result.mutable_map_list()->rbegin();
                   // Targets are added up whatever their feats, which sets the milestones along
                   // one bar. The first chapter asks for 1, 5, 1 and 5000, so its milestones stand
                   // at 1, 6, 7 and 5007.
                   chapter.set_max_energy(chapter.max_energy() + step.target);
                   chapter.set_progress(chapter.progress() + step.progress);
                   EventModel::EventMapMilestone& milestone = *chapter.add_milestone();
                   milestone.set_milestones_id(step.id);
                   milestone.set_target_energy(chapter.max_energy());
                   if (isOpen) milestone.set_user_milestone_id(step.id);
                   isOpen = step.IsDone();
                   milestone.set_done(step.IsDone());
                   milestone.set_claim(step.isClaimed);
                   EventModel::EventMapMission& mission = *milestone.add_mission_list();
                   mission.set_mission_type(TypeOf(step.feat));
                   mission.set_progress(step.progress);
                   mission.set_target(step.target);
                   DescribeRewards(step, purse, [&] { return milestone.add_rewards(); });
               }
               return result;
           });
    answer("POST api/event/{}/Map", [&backEnd](LiveEvent& event, const Request& request) {
        std::vector<Thing> given;
        Mission* const step = Missions::Find(event.milestones, Number(request, "milestone"));
        auto result = Tell<EventModel::EventShopBuyResult>(backEnd.Know<Missions>().Claim(step, given), CantClaim);
        for (const Thing& thing : given) Describe(thing, *result.add_item_list());
        return result;
    });
}
PEERS_SERVE(ServeEventMap);

// ---- Shops and draws ----

int TokenOfShop(const LiveEvent& event) { return event.shopToken != 0 ? event.shopToken : event.token; }

// The shop's id is the event's with a 0 added, such as 330, which Find leads back to 33. The token
// is handed in because the currency shop puts a currency's number in its place.
EventModel::EventShopResult_v2 DescribeShop(const LiveEvent& event, int token, const Period& time) {
    EventModel::EventShopResult_v2 result;
    if (event.offers.empty()) return result;
    EventModel::EventShopItem_v2& shop = *result.add_shop_list();
    shop.set_event_shop_id(event.id * 10);
    shop.set_start_date(time.begin);
    shop.set_end_date(time.end);
    shop.set_token_id(token);
    return result;
}

EventModel::EventShopDetailResult DescribeOffers(const Purse& purse, const std::vector<LiveEvent::Offer>& offers) {
    EventModel::EventShopDetailResult result;
    for (const LiveEvent::Offer& offer : offers) {
        EventModel::EventShopDetailItem& item = *result.add_shop_item_list();
        item.set_shop_id(offer.id);
        Describe(offer.thing, *item.mutable_item());
        item.set_price(offer.price);
        item.set_bought(CountBought(purse, offer));
        item.set_max_buy(offer.mostOften);
    }
    return result;
}

// A template, because two types of answer have the same fields. An event without wholes gets an
// empty list.
template <class Result>
Result DescribeCombinationShop(const LiveEvent& event, const Request&, const Period& time) {
    Result result;
    if (event.wholes.empty()) return result;
    auto& shop = *result.add_shoplist();
    shop.set_shopid(event.id * 10);
    shop.set_startdate(time.begin);
    shop.set_enddate(time.end);
    return result;
}

void ServeEventShops(BackEnd& backEnd) {
    const EventAnswers answer{backEnd};
    auto& purse = backEnd.Know<Purse>();
    answer("GET api/event/{}/Shop", [&purse](const LiveEvent& event, const Request&) {
        EventModel::EventShopResult result;
        for (const LiveEvent::Offer& offer : event.offers) {
            EventModel::EventShopItem& item = *result.add_shop_list();
            item.set_shop_id(offer.id);
            Describe(offer.thing, *item.mutable_item());
            // An entry has room for one token and one price, so an offer that is traded for parts
            // shows its first part there: offer 3952 costs four of the third part.
            item.set_token_id(offer.parts.empty() ? TokenOfShop(event) : offer.parts.front().itemId);
            item.set_price(offer.parts.empty() ? offer.price : offer.parts.front().qty);
            item.set_bought(CountBought(purse, offer));
            item.set_max_buy(offer.mostOften);
        }
        return result;
    });
    answer("GET api/event/v2/{}/Shop", [](const LiveEvent& event, const Request&, const Period& time) {
        return DescribeShop(event, TokenOfShop(event), time);
    });
    answer("GET api/event/{}/Shop/{}",
           [&purse](const LiveEvent& event, const Request&) { return DescribeOffers(purse, event.offers); });
    answer("POST api/event/{}/Shop", [&purse](LiveEvent& event, const Request& request) {
        LiveEvent::Offer* const offer = FindOffer(event.offers, Number(request, "shop_id"));
        // For an offer that wasn't found, the 0 is just a filler, as Buy refuses it. Offers traded
        // for parts have a price of 0 as well, and Buy takes their parts instead.
        return Buy(purse, offer, {ItemType::Item, TokenOfShop(event), offer ? offer->price : 0},
                   Number(request, "count"));
    });

    constexpr int Ori = int(CurrencyType::ORI);
    answer("GET api/event/{}/Shop/Currency",
           [](const LiveEvent& event, const Request&, const Period& time) { return DescribeShop(event, Ori, time); });
    answer("GET api/event/{}/Shop/Currency/{}",
           [&purse](const LiveEvent& event, const Request&) { return DescribeOffers(purse, event.sold); });
    answer("POST api/event/{}/Shop/Currency", [&purse](LiveEvent& event, const Request& request) {
        LiveEvent::Offer* const offer = FindOffer(event.sold, Number(request, "shop_item_id"));
        return Buy(purse, offer, Coins(offer ? offer->price : 0), 1);
    });
}
PEERS_SERVE(ServeEventShops);

/// Parts, whole things, and the hero that they make.
void ServeCombinations(BackEnd& backEnd) {
    const EventAnswers answer{backEnd};
    auto& purse = backEnd.Know<Purse>();
    answer("GET api/event/{}/Shop/Combination", DescribeCombinationShop<EventModel::EventCombinationShopResult>);
    answer("GET api/event/{}/Shop/Combination/{}", [&purse](const LiveEvent& event, const Request&) {
        EventModel::EventCombinationShopDetailResult result;
        for (const LiveEvent::Offer& offer : event.combinations) {
            EventModel::EventCombinationShopDetailItem& item = *result.add_shopitemlist();
            item.set_shopitemid(offer.id);
            item.set_combinationid(offer.id);
            Describe(offer.thing, *item.mutable_item());
            item.set_bought(CountBought(purse, offer));
            item.set_maxbuy(offer.mostOften);
            for (const Thing& part : offer.parts) {
                EventModel::EventCombinationShopReqItem& requirement = *item.add_requirements();
                requirement.set_itemid(part.itemId);
                requirement.set_amountneed(part.qty);
            }
        }
        return result;
    });
    answer("GET api/event/{}/Shop/Combination/Requirement",
           DescribeCombinationShop<EventModel::EventCombinationShopReqResult>);
    answer("GET api/event/{}/Shop/Combination/Requirement/{}", [](const LiveEvent& event, const Request&) {
        EventModel::EventCombinationShopReqDetailResult result;
        for (const LiveEvent::Offer& offer : event.wholes) {
            EventModel::EventCombinationShopReqDetailItem& item = *result.add_shopitemlist();
            item.set_shopitemid(offer.id);
            item.set_itemid(offer.thing.itemId);
            item.set_amount(offer.thing.qty);
            // A whole thing is made from one kind of part, so the first entry tells all that it
            // needs.
            item.set_partid(offer.parts.front().itemId);
            item.set_price(offer.parts.front().qty);
            item.set_bought(offer.bought);
            item.set_maxbuy(offer.mostOften);
        }
        return result;
    });
    answer("POST api/event/{}/Shop/Combination", [&purse](LiveEvent& event, const Request& request) {
        // No price is named here: what the hero costs are his parts, the four things that were
        // made and the one that was bought.
        return Buy(purse, FindOffer(event.combinations, Number(request, "shop_item_id")), {}, 1);
    });
    answer("POST api/event/{}/Shop/Combination/Requirement", [&purse](LiveEvent& event, const Request& request) {
        return Buy(purse, FindOffer(event.wholes, Number(request, "shop_item_id")), {}, 1);
    });
}
PEERS_SERVE(ServeCombinations);

/// While parts are missing, nobody draws those of which he has enough.
bool IsEnough(const LiveEvent& event, const Thing& part, const Purse& purse) {
    // A thing lacks parts while it hasn't been made and the player holds fewer than five of its
    // kind.
    const auto isMissing = [&](const LiveEvent::Offer& whole) {
        const Thing& wanted = whole.parts.front();
        return whole.bought == 0 && purse.Count(wanted.itemType, wanted.itemId) < wanted.qty;
    };
    const auto made = std::ranges::find(event.wholes, part.itemId,
                                        [](const LiveEvent::Offer& whole) { return whole.parts.front().itemId; });
    // Shuts out a part only while another thing still lacks some. Coins belong to no thing, so
    // they stay in the draw, and once no thing lacks parts, all of them come back.
    return made != event.wholes.end() && !isMissing(*made) && std::ranges::any_of(event.wholes, isMissing);
}

/// What can be drawn now.
std::vector<Draws::Prize> ListPrizes(const LiveEvent& event, const Purse& purse) {
    // A copy, so the event keeps its own chances and things.
    std::vector<Draws::Prize> prizes = event.prizes;
    std::erase_if(prizes, [&](const Draws::Prize& each) { return IsEnough(event, each.thing, purse); });
    float sum = 0;
    for (const Draws::Prize& prize : prizes) sum += prize.chance;
    for (Draws::Prize& prize : prizes) {
        // Brings the remaining chances back to 100 percent. With two parts shut out, 22 + 22 + 12
        // = 56 remain, so a part gets about 39.3 and the coins 21.4. A thing that lacks parts
        // keeps its part in the list, so shutting out others can't empty it.
        prize.chance *= 100 / sum;
        prize.thing = purse.Promise(prize.thing);
    }
    return prizes;
}

void ServeEventDraws(BackEnd& backEnd) {
    const EventAnswers answer{backEnd};
    auto& purse = backEnd.Know<Purse>();
    answer("GET api/event/{}/Gacha", [](const LiveEvent& event, const Request&, const Period& time) {
        EventModel::EventGachaResult result;
        if (event.prizes.empty()) return result;
        // Gives ids such as 350 and 351. Find leads both to event 35, and the answers below don't
        // look at which of the two was asked for.
        for (const int number : {0, 1}) {
            EventModel::EventGachaItem& gacha = *result.add_gacha_list();
            gacha.set_gacha_shop_id(event.id * 10 + number);
            gacha.set_start_date(time.begin);
            gacha.set_end_date(time.end);
            gacha.set_token_id(event.token);
            gacha.set_parameter(event.parameters);
        }
        return result;
    });
    answer("GET api/event/{}/Gacha/{}", [&purse](const LiveEvent& event, const Request&) {
        EventModel::EventGachaDetailResult result;
        for (const Draws::Prize& prize : ListPrizes(event, purse)) {
            EventModel::EventGachaDetailItem& item = *result.add_reward_list();
            item.set_gacha_item_id(prize.id);
            // Percent times 10000, so 22 is told as 220000; the conversion cuts off any fraction.
            item.set_chance(int(prize.chance * 10000));
            Describe(prize.thing, *item.mutable_item());
        }
        return result;
    });
    answer("POST api/event/{}/Gacha/{}", [&backEnd, &purse](LiveEvent& event, const Request&) {
        // The prizes are tested first, so an event without draws takes no token.
        const bool isPaid = !event.prizes.empty() && purse.Take({ItemType::Item, event.token, 1});
        auto result = Tell<EventModel::EventGachaPlayResult>(isPaid ? Done : int(NoToken), TooFewTokens);
        if (!isPaid) return result;
        // Kept in a variable because the drawn prize refers into it. It is worked out afresh, so
        // parts won since the list was last read already count.
        std::vector<Draws::Prize> prizes = ListPrizes(event, purse);
        const Draws::Prize& prize = backEnd.Know<Luck>().Draw(prizes, &Draws::Prize::chance);
        const Thing won = purse.Give(prize.thing);
        result.set_gacha_item_id(prize.id);
        Describe(won, *result.add_item());
        // Every paid draw adds five tokens for the shop, whatever was won, so a skin at 120 takes
        // 24 draws.
        if (event.shopToken != 0) {
            const Thing bonus{ItemType::Item, event.shopToken, 5};
            purse.Give(bonus);
            Describe(bonus, *result.add_item());
        }
        // Put in front, so the log runs from the newest draw to the oldest. It holds what Give
        // returned, which is also what the player was told.
        event.log.insert(event.log.begin(), {won, Engine::Clock::UtcTicks()});
        return result;
    });
    answer("GET api/event/{}/Log", [](const LiveEvent& event, const Request& request) {
        constexpr int Draw = 1;  // the log's sentence about it
        EventModel::EventLogResult result;
        for (const LiveEvent::Drawn& drawn : PageOf(event.log, request)) {
            EventModel::EventLogItem& entry = *result.add_evenlog();
            entry.set_log(Draw);
            entry.set_timestamp(drawn.date);
            entry.set_paremeter(fmt::format(R"({{"amount": {}, "item_id": {}, "item_type": {}}})", drawn.thing.qty,
                                            drawn.thing.itemId, int(drawn.thing.itemType)));
        }
        return result;
    });
}
PEERS_SERVE(ServeEventDraws);

// ---- Boards of events, and happy hours ----

template <class Item, class Result>
void List(const std::vector<Events::Place>& board, const Request& request, Result& result, Item* (Result::*add)(),
          Item* (Result::*addOwn)()) {
    // The place is looked up on the whole board, so rows on a later page keep their true rank.
    // Both functions that add rows are handed in, as the daily and the weekly answer name their
    // fields differently.
    const auto describe = [&](const Events::Place& place, Item& row) {
        Introduce(*place.person, row);
        row.set_point(place.points);
        row.set_rank(FindPlace(board, place.person->id));
    };
    for (const Events::Place& place : PageOf(board, request)) describe(place, *(result.*add)());
    // The player's row is told apart from the page, wherever he stands. Without points he has no
    // place, and the row is left out.
    if (const int mine = FindPlace(board, People::MyId); mine != 0) {
        describe(board[std::size_t(mine) - 1], *(result.*addOwn)());
    }
}

// The id in these paths isn't read, so every event shows the same two boards.
void ServeEventBoards(BackEnd& backEnd) {
    auto& events = backEnd.Know<Events>();
    backEnd.Answer("GET api/event/{}/Leaderboard/Daily", [&](const Request& request) {
        using Board = EventModel::EventLeaderboardDailyResult;
        Board board;
        board.set_end_date(Period::Now(1).end);
        List(events.RankDay(Today()), request, board, &Board::add_leaderboard_daily_list,
             &Board::mutable_user_leaderboard_daily);
        return board;
    });
    backEnd.Answer("GET api/event/{}/Leaderboard/Weekly", [&](const Request& request) {
        using Board = EventModel::EventLeaderboardWeeklyResult;
        Board board;
        board.set_end_date(Period::Now(7).end);
        List(events.RankWeek(Today()), request, board, &Board::add_leaderboard_weekly_list,
             &Board::mutable_user_leaderboard_weekly);
        return board;
    });
    const auto tellPrizes = [&](const char* period, std::span<const int> prizes) {
        // The doubled braces leave a {} in the path after formatting. The answer can hold the
        // span, because it points to one of the constant lists, which last as long as the program.
        backEnd.Answer(fmt::format("GET api/event/{{}}/Leaderboard/{}/Rewards/Grab", period), [prizes](const Request&) {
            EventModel::EventCollab1LeaderboardRewardsResult result;
            for (const int amount : prizes) {
                EventModel::EventCollab1LeaderboardRewardItem& reward = *result.add_reward_list();
                // The entry is already added, so the size is its rank, and the first gets 1.
                reward.set_rank(result.reward_list_size());
                reward.set_currency("ORI");
                reward.set_amount(amount);
            }
            return result;
        });
    };
    tellPrizes("Daily", DailyPrizes);
    tellPrizes("Weekly", WeeklyPrizes);
}
PEERS_SERVE(ServeEventBoards);

void ServeHappyHours(BackEnd& backEnd) {
    backEnd.Answer("GET api/event/HappyHour", [](const Request&) {
        constexpr int Sunday = 0, Saturday = 6;
        constexpr std::array Weekend{"10:00", "14:00", "19:00", "22:00"}, Workday{"12:00", "13:00", "19:00", "21:00"};
        EventModel::HappyHourResult result;
        int id = 0;
        for (int weekday = Sunday; weekday <= Saturday; ++weekday) {
            const auto& hours = weekday == Sunday || weekday == Saturday ? Weekend : Workday;
            EventModel::HappyHourItem& day = *result.add_happy_hour_list();
            day.set_weekday(weekday);
            // The hours stand in pairs of start and end, hence the steps of two. Ids run on
            // through the whole week: Sunday has 1 and 2, Saturday 13 and 14.
            for (std::size_t i = 0; i < hours.size(); i += 2) {
                EventModel::HappyHourDetail& hour = *day.add_happy_hour();
                hour.set_happy_hour_id(++id);
                hour.set_start_time(hours.at(i));
                hour.set_end_time(hours.at(i + 1));
            }
        }
        return result;
    });
}
PEERS_SERVE(ServeHappyHours);

}  // namespace
}  // namespace Peers
