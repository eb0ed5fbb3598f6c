// Somebody plays for ten weeks by the clock, three matches a day, and every two weeks in another place of his team. He
// claims, draws and trades what there is: every event can be played to its end in its time, and nothing is given twice.
#include "engine/core/Clock.h"
#include "game/ids/GameModeId.h"
#include "game/protocol/BattleResult.pb.h"
#include "peers/world/Calendar.h"
#include "peers/world/Events.h"
#include "peers/world/GuildHall.h"
#include "peers/world/Matches.h"
#include "peers/world/PastMatch.h"
#include "peers/world/Released.h"
#include "services/clients/AccountService.h"
#include "services/clients/DailyService.h"
#include "services/clients/EventService.h"
#include "services/clients/GuildService.h"
#include "services/clients/InboxService.h"
#include "services/clients/MissionService.h"
#include "services/clients/RoomService.h"
#include "services/clients/ShopService.h"
#include "services/clients/SocialService.h"
#include "services/clients/ids/MailType.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/DailyServiceModel.pb.h"
#include "services/schemas/EventServiceModel.pb.h"
#include "services/schemas/GuildServiceModel.pb.h"
#include "services/schemas/InboxServiceModel.pb.h"
#include "services/schemas/MissionServiceModel.pb.h"
#include "services/schemas/RoomServiceModel.pb.h"
#include "services/schemas/ShopServiceModel.pb.h"
#include "services/schemas/SocialServiceModel.pb.h"
#include "tests/client/world/WorldFixture.h"

namespace Peers {
namespace {

using namespace Services;

// The ids by which the requests name the events. The enum is unscoped so that they turn into int
// by themselves.
enum Event : std::uint8_t { OfHero = 29, Road = 31, Anniversary = 33, Guests = 35, Charms = 39 };

/// Who plays there in a team.
enum Place : std::uint8_t { Top, Middle, Bottom, Jungle, Support };

/// What five matches against bots brought in each place. On average they are as good as most.
constexpr struct {
    // Looked up by Place first and then by match number modulo 5, so the rows have to keep the
    // order of that enum. The fields keep the order of the names in PlayMatch, where two swapped
    // ints would still compile. The number of places also sets the length of the long test: 5
    // times 14 days are 70.
    int kills, assists, towers, minions, creeps, gold;
} Played[][5] = {{{0, 0, 0, 10, 10, 4465},
                  {0, 0, 2, 38, 4, 6035},
                  {0, 0, 0, 10, 11, 4094},
                  {2, 0, 1, 19, 10, 5605},
                  {2, 1, 2, 33, 11, 5839}},
                 {{5, 0, 1, 12, 0, 6307},
                  {1, 1, 1, 8, 0, 4947},
                  {3, 1, 2, 14, 0, 4501},
                  {1, 0, 1, 5, 0, 3119},
                  {3, 1, 1, 18, 0, 5148}},
                 {{2, 1, 1, 16, 7, 5612},
                  {0, 0, 0, 15, 9, 4237},
                  {5, 1, 2, 44, 14, 9208},
                  {1, 1, 1, 17, 7, 4806},
                  {5, 1, 3, 23, 5, 5671}},
                 {{6, 0, 0, 9, 18, 7346},
                  {1, 2, 0, 14, 7, 5839},
                  {0, 0, 2, 4, 14, 4793},
                  {0, 0, 0, 6, 14, 4375},
                  {0, 1, 0, 4, 9, 3834}},
                 {{3, 3, 2, 16, 4, 5221},
                  {1, 2, 1, 6, 6, 5175},
                  {1, 1, 1, 9, 1, 4070},
                  {0, 1, 0, 14, 7, 5132},
                  {0, 3, 1, 3, 1, 3841}}};

// Acts through the service clients by way of Ask, and looks at purse and backEnd to see what came
// of it. The number of matches grows through a whole test, while place picks the rows of Played
// that count at the moment.
struct MonthTest : WorldTest {
    /// Every third one is ranked, with the hero of an event, and every second one is won.
    void PlayMatch() {
        constexpr int HeroOfEvent = 12;
        const std::vector<int> heroes = GetReleasedHeroes();
        // Counting begins at 1: number 3 is ranked and lost, number 6 ranked and won. Of three
        // matches in a row exactly one is ranked, so three a day bring one ranked match each day.
        const int number = ++matches;
        const bool isRanked = number % 3 == 0;
        trivanta::game::BattleResult result = ImagineMatch(number, number % 2 == 0);
        // One number serves as room and as match, and Like names the match by it further down.
        result.set_room_id(number);
        result.set_match_id(number);
        result.set_start_date(Engine::Clock::UtcTicks());
        result.set_game_mode(
            int(isRanked ? Game::ServerGameMode::RANK_DRAFTING : Game::ServerGameMode::CLASSIC_CUSTOM));
        // Outside ranked matches the released heroes take turns: with 20 of them, number 21 plays
        // the one at index 1.
        result.mutable_players(0)->set_ksatriya_id(isRanked ? HeroOfEvent
                                                            : heroes[std::size_t(number) % heroes.size()]);
        // Puts known people into the first three slots. The long test makes the second a friend
        // and joins the guild of the third before its first match.
        for (const auto& [slot, user] : {std::pair(0, People::MyId), {1, friendly}, {2, guildMate}}) {
            result.mutable_players(slot)->set_user_id(user);
        }
        // Number 7 takes row 2. Five matches in a row use each row once, so the 42 matches of two
        // weeks come close to the average of the five.
        const auto& [kills, assists, towers, minions, creeps, gold] = Played[place][number % 5];
        trivanta::game::PlayerResult& mine = *result.mutable_players(0);
        mine.set_kill(kills);
        mine.set_assist(assists);
        mine.set_tower_destroyed(towers);
        mine.set_minion_kill(minions);
        mine.set_creep_kill(creeps);
        mine.set_gold(gold);
        // Comes after all fields are set, and before the reward and the like, which both refer to
        // a finished match.
        backEnd.Know<Matches>().Settle(result);
        Ask(RoomService::Instance().GetBattleReward());
        Ask(SocialService::Instance().Like(number, friendly));
    }

    void ClaimMissions(int event) {
        // The answer is held in a variable of its own because the loop only refers to the list
        // inside it; a temporary could be gone before the first step. The other loops over answers
        // do the same.
        for (const auto all = Ask(events.GetEventMission_v2(event)); const auto& mission : all.mission_list()) {
            const int id = mission.event_mission_id();
            if (!mission.done() || mission.claim_status()) continue;
            EXPECT_EQ(Ask(events.ClaimEventMission_v2(event, id)).response_code(), Done);
            // The same claim right after the first has to be turned down, with whatever code.
            EXPECT_NE(Ask(events.ClaimEventMission_v2(event, id)).response_code(), Done) << "once";
        }
    }

    // Claims come first, then the draws, then the trade, so that what a claim brings can be spent
    // on the same day. The draws go on until no token or ticket is left, so each of them has to
    // use some up or the loop would not end.
    void PlayEvents() {
        for (const int event : {Anniversary, Guests, Charms}) ClaimMissions(event);
        // Tries each step that is not claimed yet without asking whether it is reached. A refusal
        // is ignored, and the next day tries again.
        for (const auto all = Ask(events.EventEnergyReward(OfHero)); const auto& step : all.energy_rewards()) {
            if (!step.value().claimed()) Ask(events.ClaimEventEnergy(OfHero, step.key()));
        }
        for (const auto all = Ask(events.GetEventMap(Road)); const auto& chapter : all.map_list()) {
            for (const auto& milestone : chapter.milestone()) {
                if (milestone.done() && !milestone.claim()) {
                    Ask(events.ClaimEventMapMilestone(Road, milestone.user_milestone_id()));
                }
            }
        }
        while (purse.Has(ItemType::Item, GuestToken)) Ask(events.EventGachaPlay(Guests, 350));
        while (purse.Has(ItemType::Item, CharmTicket)) Ask(events.EventGachaPlay(Charms, 390));
        Trade();
    }

    // Tries once a day to buy whatever is not bought out. The answers are ignored: what cannot be
    // paid for today is simply tried again tomorrow.
    void Trade() {
        for (const int event : {Anniversary, Guests}) {
            const auto skin = Ask(events.EventShop(event)).shop_list(0);
            if (skin.bought() < skin.max_buy()) Ask(events.ShopBuy(event, skin.shop_id(), skin.token_id(), 1));
        }
        constexpr int Shop = 390, Thread = 3990, Hero = 391;
        for (const auto all = Ask(events.EventCombinationShopReqDetail(Charms, Shop));
             const auto& thing : all.shopitemlist()) {
            if (thing.bought() < thing.maxbuy()) Ask(events.CombinationReqShopBuy(Shop, thing.shopitemid()));
        }
        const auto hero = Ask(events.EventCombinationShopDetail(Charms, Shop)).shopitemlist(0);
        // With the hero bought out, no more is spent on threads.
        if (hero.bought() >= hero.maxbuy()) return;
        // Buys a thread only while there is none, so that days on which the hero is still out of
        // reach do not pile them up.
        if (!purse.Has(ItemType::Item, SilverThread)) Ask(events.CurrencyShopBuy(Shop, Thread));
        Ask(events.CombinationShopBuy(Shop, Hero, Hero));
    }

    /// What there is still to do.
    std::vector<std::string> FindRest() {
        std::vector<std::string> rest;
        const auto add = [&](const char* what, int id) { rest.push_back(fmt::format("{} {}", what, id)); };
        // The missions of Charms are claimed in PlayEvents but not demanded here.
        for (const int event : {Anniversary, Guests}) {
            for (const auto all = Ask(events.GetEventMission_v2(event)); const auto& mission : all.mission_list()) {
                // Looks at the claim alone, so a mission that was never finished is listed as well
                // as one that was only forgotten.
                if (!mission.claim_status())
                    add(event == Guests ? "guests' mission" : "mission", mission.event_mission_id());
            }
            const auto skin = Ask(events.EventShop(event)).shop_list(0);
            // Asks the purse and not the count of purchases: the skin has to have arrived.
            if (!purse.Has(ItemType::Skin, skin.item().item_id())) add("skin", skin.item().item_id());
        }
        for (const auto all = Ask(events.EventEnergyReward(OfHero)); const auto& step : all.energy_rewards()) {
            if (!step.value().claimed()) add("reward", step.key());
        }
        for (const auto all = Ask(events.GetEventMap(Road)); const auto& chapter : all.map_list()) {
            for (const auto& each : chapter.milestone()) {
                // Names the milestone by milestones_id, which is not the user_milestone_id that a
                // claim takes.
                if (!each.claim()) add("milestone", each.milestones_id());
            }
        }
        const int hero = backEnd.Know<Events>().GetBest().heroOfPieces;
        if (!purse.Has(ItemType::Ksatriya, hero)) add("hero", hero);
        return rest;
    }

    static constexpr int GuestToken = 300'003'501, CharmTicket = 300'003'910, SilverThread = 300'003'909;
    EventService& events = EventService::Instance();
    int matches = 0;
    Place place = Top;
    // These two read backEnd while the fixture is being built, so it has to be complete by then,
    // with at least six people and one guild. They stay the same however the lists change later.
    const int friendly = backEnd.Know<People>().GetAll()[5].id;
    const int guildMate = backEnd.Know<GuildHall>().guilds.front().GetLeader();
};

TEST_F(MonthTest, EveryEventEndsAndNothingComesTwice) {
    constexpr int Run = 14;
    backEnd.Know<People>().Befriend(friendly);
    backEnd.Know<GuildHall>().Join(backEnd.Know<GuildHall>().guilds.front(), People::MyId);
    auto& missions = MissionService::Instance();
    auto& account = AccountService::Instance();
    for (int day = 1; day <= int(std::size(Played)) * Run; ++day) {
        // Days 1 to 14 give place 0, day 15 gives 1 and day 70 gives 4.
        place = Place((day - 1) / Run);
        Ask(DailyService::Instance().DailyCheckIn_v2());
        // Asked anew each day, since the next run may promise something else.
        const auto& [skinOfHero, skinOfAnniversary, skinOfGuests, heroOfPieces] = backEnd.Know<Events>().GetBest();
        for (const int skin : {skinOfHero, skinOfAnniversary, skinOfGuests}) {
            // Checked on the first day of a run only, which is day 1, 15, 29, 43 or 57. Later in
            // the run the player may well have won it.
            if (day % Run == 1) EXPECT_FALSE(purse.Has(ItemType::Skin, skin)) << skin << " is promised to who has it";
        }
        if (day % Run == 1) EXPECT_FALSE(purse.Has(ItemType::Ksatriya, heroOfPieces)) << heroOfPieces;
        for (const auto lotus = Ask(ShopService::Instance().ShopLotus()); const auto& offer : lotus.shop_list()) {
            if (!Client::ItemData::IsKsatriyaTrial(offer.item_id())) continue;
            const int hero = Client::ItemData::GetOwner(offer.item_id());
            EXPECT_EQ(std::ranges::count(GetFreeHeroes(), hero), 0) << hero << " can be tried by everybody";
        }
        for (int match = 0; match < 3; ++match) PlayMatch();
        Ask(events.ShareEvent(Charms));
        int roles = 0;
        for (const auto all = Ask(missions.Daily()); const auto& mission : all.mission_list()) {
            // Whole division makes groups of a hundred: ids 1000 to 1599 count as roles, 1600 no
            // longer does. The comparison adds 1 or 0.
            roles += mission.mission_id() / 100 >= 10 && mission.mission_id() / 100 <= 15;  // "Play a tank"
            // Claims without looking whether the mission is done, as a refusal costs nothing here.
            Ask(missions.ClaimDaily(mission.mission_id()));
        }
        EXPECT_LE(roles, 2) << "on day " << day;
        for (int id = 1; id <= 7; ++id) Ask(missions.ClaimNewPlayerMissionReward(id));
        // Boxes are opened before PlayEvents, so their contents are at hand for the draws and the
        // trade of the same day.
        for (const auto all = Ask(account.BoxInventory()); const auto& box : all.box_list()) {
            Ask(account.OpenBox(box.box_id(), box.qty()));
        }
        PlayEvents();
        // Has to come before the clock moves on: this is the last day of the run, and each place
        // must have finished by now.
        if (day % Run == 0) EXPECT_THAT(FindRest(), testing::IsEmpty()) << "on day " << day;
        Engine::Clock::Advance(86'400);
        // Claimed after the step to the next day, so mail that came with the change of day is
        // included.
        Ask(InboxService::Instance().ClaimAll(int(MailType::System)));
    }
    using enum ItemType;
    // Things that are owned or not, with no second piece: an amount of 2 would mean that some
    // reward was given twice.
    for (const ItemType unique : {Ksatriya, Skin, SkinPart, Vahana, Avatar, Frame, MapSkin}) {
        for (const auto& owned : purse.GetAll(unique)) EXPECT_EQ(owned.amount, 1) << NameOf(unique) << ' ' << owned.id;
    }
}

/// All that its matches have to bring. The rest is a matter of a moment: to follow somebody, to forge, to buy and to draw.
TEST_F(MonthTest, AMatchADayIsEnoughForTheFirstWeek) {
    auto& missions = MissionService::Instance();
    // Place stays Top throughout. Of the twelve matches four are ranked, numbers 3, 6, 9 and 12,
    // and six are won.
    for (int day = 1; day <= 12; ++day) {
        PlayMatch();
        Engine::Clock::Advance(86'400);
    }
    std::vector<int> rest;
    for (const auto all = Ask(missions.GetNewPlayerMission()); const auto& day : all.mission()) {
        for (const auto& mission : day.mission_list()) {
            if (!mission.done()) rest.push_back(mission.mission_id());
        }
    }
    // The list is exact in both directions: a mission that matches no longer fulfil breaks it, and
    // so does one that they newly fulfil.
    EXPECT_THAT(rest, testing::ElementsAre(3, 4, 7, 11, 13, 17));
}

/// What is told to end, begin or come back does so on that day, however often somebody looks.
TEST_F(MonthTest, EveryDateComes) {
    auto& shop = ShopService::Instance();
    // Functions and not values, because each date is asked for again on every day of the loop.
    const std::pair<const char*, std::function<std::int64_t()>> dates[] = {
        {"events", [&] { return Ask(events.Get()).events(0).end_date(); }},
        {"chapter", [&] { return Ask(events.GetEventMap(Road)).map_list(3).start_date(); }},
        {"sale", [&] { return Ask(shop.GetOnSaleV2()).sales(0).end_date(); }},
        {"Lotus shop", [&] { return Ask(shop.ShopLotus()).reset_date(); }},
        {"gacha", [&] { return Ask(shop.GachaTable()).end_date(); }},
        {"lotto", [&] { return Ask(shop.LottoTable()).end_date(); }},
        {"season", [&] { return Ask(AccountService::Instance().GetSeasonReward()).end_time(); }},
        {"first week", [&] { return Ask(MissionService::Instance().GetNewPlayerMission()).end_date(); }},
        {"board", [&] { return Ask(events.GetEventLeaderboardWeekly(Guests, 10, 1)).end_date(); }},
        {"guild", [&] { return Ask(GuildService::Instance().GuildMission()).guild_mission().end_date(); }},
        {"invitation", [&] {
             const auto all = Ask(GuildService::Instance().UserInvite(10, 1, UserInviteSort::DateAsc)).invite_list();
             return all.empty() ? 0 : all[0].expire_date();
         }}};
    // Without an invitation its entry would give 0, which fails on the first day. Later a 0 is
    // accepted once the old date has passed.
    backEnd.Know<GuildHall>().Invite(backEnd.Know<GuildHall>().guilds.front());
    std::map<std::string, std::int64_t> told;
    for (int day = 1; day <= 40; ++day) {
        for (const auto& [name, read] : dates) {
            // The map starts each name at 0, so before is 0 on day 1 and the comparison below is
            // skipped then.
            const std::int64_t before = std::exchange(told[name], read());
            if (day == 1) EXPECT_GT(told[name], Engine::Clock::UtcTicks()) << name;
            // A date three days ahead has to read the same on the next two days. Once it is
            // reached, another may take its place.
            if (before > Engine::Clock::UtcTicks()) EXPECT_EQ(told[name], before) << name << " on day " << day;
        }
        Engine::Clock::Advance(86'400);
    }
}

}  // namespace
}  // namespace Peers
