// Events of limited time: their missions, shops, gachas, maps and leaderboards; and the news.
#pragma once

#include "services/clients/Service.h"
#include "services/schemas/EventServiceModel.fwd.h"

namespace Services {

namespace EventModel = trivanta::services::event::model;

// The braces in a path are filled in order from the arguments after it, while what is claimed or
// bought mostly travels as named fields of the post. Nearly all arguments are plain ints, so a
// swapped pair compiles and asks for something else; check the order of each operation before
// calling it.
class EventService : public ServiceOf<EventService> {
public:
    // The address is read from the current connections when the object is made.
    EventService() : ServiceOf(ServiceConnections::Current().EventServiceUrl, "{0}, EventService.{1} : {2}") {}

    // ---- What is on ----
    auto Get() { return Get<EventModel::EventResult>("api/event"); }
    // Reads the same message type as the Get without arguments, but from the All path and one page
    // at a time.
    auto Get(int page, int count) {
        return Get<EventModel::EventResult>({"api/event/All?page={}&count={}", page, count});
    }
    auto GetEventById(int eventId) { return Get<EventModel::EventResultById>({"api/event/{}/Detail", eventId}); }
    auto GetHappyHour() { return Get<EventModel::HappyHourResult>("api/event/HappyHour"); }
    auto GetNews(int page, int count) {
        return Get<EventModel::NewsResult>({"api/news?page={}&count={}", page, count}, "News");
    }
    /// The type is a `NewsType`.
    auto GetNewsV2(int page, int count, const std::string& language, int type) {
        // The path takes its values in another order than the parameters: GetNewsV2(2, 10, "en",
        // 1) asks for type=1&lang=en&page=2&count=10. Keep the argument list in step with the path
        // when either changes.
        return Get<EventModel::NewsResult2>(
            {"api/news/v2?type={}&lang={}&page={}&count={}", type, language, page, count}, "NewsV2");
    }
    // Reads the same message type as GetNewsV2, so one reader can serve both lists; this one has
    // no pages.
    auto GetFeaturedNews(const std::string& language) {
        return Get<EventModel::NewsResult2>({"api/news/Featured?lang={}", language}, "FeaturedNews");
    }
    auto GetTournaments() { return Get<EventModel::TournamentResult>("api/tournament", "News"); }

    // ---- Missions: the first versions name no event ----
    auto GetEventMission() { return Get<EventModel::EventMissionResult>("api/event/Mission"); }
    // Passes the first version's name as the operation's name, so both versions go by
    // GetEventMission. The other operations ending in _v2 that replace a mission call do likewise.
    auto GetEventMission_v2(int eventId) {
        return Get<EventModel::EventMissionResult>({"api/event/{}/Mission", eventId}, "GetEventMission");
    }
    auto EventMissionReward() { return Get<EventModel::EventMissionRewardResult>("api/event/Mission/Reward"); }
    // The reply type is that of the first version; only the path, which now holds the event,
    // differs.
    auto EventMissionReward_v2(int eventId) {
        return Get<EventModel::EventMissionRewardResult>({"api/event/{}/Mission/Reward", eventId},
                                                         "EventMissionReward");
    }
    auto ClaimEventMission(int eventMissionId) {
        return Post<EventModel::UpdateEventResult>("api/event/Mission", {{"mission", eventMissionId}});
    }
    // The event goes into the path and the mission into the body, where the first version sends
    // the mission alone.
    auto ClaimEventMission_v2(int eventId, int missionId) {
        return Post<EventModel::UpdateEventResult>({"api/event/{}/Mission", eventId}, {{"mission", missionId}},
                                                   "ClaimEventMission");
    }
    /// Tells that the player has signed in, or shared the event: there are missions for both.
    auto EventMissionLogin(int eventId) {
        // The empty braces are the body: this post has no fields, but the name is the third
        // argument and needs something before it.
        return Post<EventModel::UpdateEventResult>({"api/event/{}/Login", eventId}, {}, "Login");
    }
    auto ShareEvent(int eventId) { return Post<EventModel::UpdateEventResult>({"api/event/{}/Share", eventId}); }
    /// The price for beginning the missions anew.
    auto GetBuyMission(int eventId) { return Get<EventModel::BuyMissionResult>({"api/event/{}/Mission/Buy", eventId}); }
    // Uses the same path as GetBuyMission. The verb alone decides whether the price is read or the
    // purchase made.
    auto BuyMission(int eventId) { return Post<EventModel::UpdateEventResult>({"api/event/{}/Mission/Buy", eventId}); }

    // ---- Energy ----
    auto GetEventEnergy(int eventId) { return Get<EventModel::EventEnergyResult>({"api/event/{}/Energy", eventId}); }
    auto EventEnergyReward(int eventId) {
        return Get<EventModel::EventEnergyRewardResult>({"api/event/{}/Energy/Reward", eventId});
    }
    // Posts to the path that GetEventEnergy reads. The id of the energy entry goes under the key
    // "eei", which has to stay as it is because the back end reads it.
    auto ClaimEventEnergy(int eventId, int eventEnergyId) {
        return Post<EventModel::UpdateEventResult>({"api/event/{}/Energy", eventId}, {{"eei", eventEnergyId}});
    }

    // ---- Shops for the event's tokens ----
    auto EventShop(int eventId) { return Get<EventModel::EventShopResult>({"api/event/{}/Shop", eventId}); }
    // The version stands before the event's id here: event 5 gives api/event/v2/5/Shop. The reply
    // is of another type than that of EventShop, so the two can't be exchanged without changing
    // the caller.
    auto EventShop_v2(int eventId) { return Get<EventModel::EventShopResult_v2>({"api/event/v2/{}/Shop", eventId}); }
    auto EventShopDetail(int eventId, int eventShopId) {
        return Get<EventModel::EventShopDetailResult>({"api/event/{}/Shop/{}", eventId, eventShopId});
    }
    // Only the event is in the path. The three other ids and numbers are told apart by their keys,
    // so their order in the body doesn't matter, but the order of the parameters does: shop,
    // token, then count.
    auto ShopBuy(int eventId, int shopId, int tokenId, int count) {
        return Post<EventModel::EventShopBuyResult>({"api/event/{}/Shop", eventId},
                                                    {{"shop_id", shopId}, {"count", count}, {"token_id", tokenId}},
                                                    "ClaimEventMission");
    }

    // ---- Shops for currencies, for combinations of items, and for what those require. Who buys names the shop where
    // the other operations name the event. ----
    auto EventCurrencyShop(int eventId) {
        // The reply has the type that EventShop_v2 reads too.
        return Get<EventModel::EventShopResult_v2>({"api/event/{}/Shop/Currency", eventId});
    }
    auto EventCurrencyShopDetail(int eventId, int eventShopId) {
        return Get<EventModel::EventShopDetailResult>({"api/event/{}/Shop/Currency/{}", eventId, eventShopId});
    }
    // CurrencyShopBuy(7, 3) posts shop_item_id 3 to api/event/7/Shop/Currency, where 7 is the
    // shop. An event's id passed here would compile as well.
    auto CurrencyShopBuy(int eventShopId, int shopItemId) {
        return Post<EventModel::EventShopBuyResult>({"api/event/{}/Shop/Currency", eventShopId},
                                                    {{"shop_item_id", shopItemId}});
    }
    auto EventCombinationShop(int eventId) {
        return Get<EventModel::EventCombinationShopResult>({"api/event/{}/Shop/Combination", eventId});
    }
    auto EventCombinationShopDetail(int eventId, int eventShopId) {
        return Get<EventModel::EventCombinationShopDetailResult>(
            {"api/event/{}/Shop/Combination/{}", eventId, eventShopId});
    }
    // Needs the combination besides the item, unlike the purchases in the currency and requirement
    // shops.
    auto CombinationShopBuy(int eventShopId, int shopItemId, int combinationId) {
        return Post<EventModel::EventShopBuyResult>({"api/event/{}/Shop/Combination", eventShopId},
                                                    {{"shop_item_id", shopItemId}, {"combination_id", combinationId}});
    }
    // The word Requirement stands where EventCombinationShopDetail puts a shop's id, so the two
    // paths differ in that part alone.
    auto EventCombinationRequirementShop(int eventId) {
        return Get<EventModel::EventCombinationShopReqResult>({"api/event/{}/Shop/Combination/Requirement", eventId});
    }
    auto EventCombinationShopReqDetail(int eventId, int eventShopId) {
        return Get<EventModel::EventCombinationShopReqDetailResult>(
            {"api/event/{}/Shop/Combination/Requirement/{}", eventId, eventShopId});
    }
    // Its body is like that of CurrencyShopBuy; the path decides which kind of shop is meant.
    auto CombinationReqShopBuy(int eventShopId, int shopItemId) {
        return Post<EventModel::EventShopBuyResult>({"api/event/{}/Shop/Combination/Requirement", eventShopId},
                                                    {{"shop_item_id", shopItemId}});
    }

    // ---- Gachas ----
    auto EventGacha(int eventId) { return Get<EventModel::EventGachaResult>({"api/event/{}/Gacha", eventId}); }
    // Only reads the gacha. EventGachaPlay posts to the very same path, so changing Get to Post
    // here would draw.
    auto EventGachaDetail(int eventId, int gachaEventId) {
        return Get<EventModel::EventGachaDetailResult>({"api/event/{}/Gacha/{}", eventId, gachaEventId});
    }
    /// Draws once.
    auto EventGachaPlay(int eventId, int gachaEventId) {
        return Post<EventModel::EventGachaPlayResult>({"api/event/{}/Gacha/{}", eventId, gachaEventId});
    }

    // ---- The map and its milestones ----
    auto GetEventMap(int eventId) { return Get<EventModel::EventMapResult>({"api/event/{}/Map", eventId}); }
    /// The milestone is named by its `user_milestone_id`.
    auto ClaimEventMapMilestone(int eventId, int milestoneId) {
        // The answer has the type of a shop purchase, so code that handles a purchase's reply can
        // take this one.
        return Post<EventModel::EventShopBuyResult>({"api/event/{}/Map", eventId}, {{"milestone", milestoneId}});
    }

    // ---- What happened, and who is best. Pages count from 1. ----
    auto EventLog(int eventId, int page, int count) {
        // Takes the page before the count, while the leaderboards take the count first. The page
        // is sent as given, without the lower bound that the leaderboards apply.
        return Get<EventModel::EventLogResult>({"api/event/{}/Log?count={}&page={}", eventId, count, page});
    }
    auto GetEventLeaderboardDaily(int eventId, int count, int page) {
        // A page below 1 becomes 1: 0 and -3 both ask for page 1, while 4 stays 4.
        return Get<EventModel::EventLeaderboardDailyResult>(
            {"api/event/{}/Leaderboard/Daily?count={}&page={}", eventId, count, std::max(page, 1)}, "LeaderboardDaily");
    }
    auto GetEventLeaderboardWeekly(int eventId, int count, int page) {
        return Get<EventModel::EventLeaderboardWeeklyResult>(
            {"api/event/{}/Leaderboard/Weekly?count={}&page={}", eventId, count, std::max(page, 1)},
            "LeaderboardWeekly");
    }
    /// Tells what there is to win; claims nothing.
    auto GetEventCollab1LeaderboardDailyRewards(int eventId) {
        return Get<EventModel::EventCollab1LeaderboardRewardsResult>(
            {"api/event/{}/Leaderboard/Daily/Rewards/Grab", eventId}, "EventCollab1LeaderboardDailyRewards");
    }
    // Reads the same message type as the daily rewards; only the path and the name tell the two
    // apart.
    auto GetEventCollab1LeaderboardWeeklyRewards(int eventId) {
        return Get<EventModel::EventCollab1LeaderboardRewardsResult>(
            {"api/event/{}/Leaderboard/Weekly/Rewards/Grab", eventId}, "EventCollab1LeaderboardWeeklyRewards");
    }

private:
    // The rows use the base's `Get`, which the operation of that name would hide.
    using Service::Get;
};

}  // namespace Services
