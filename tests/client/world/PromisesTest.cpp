// Whatever can be forged, merged, opened, drawn, traded, bought and claimed costs and gives what the player was told just
// before.
#include <regex>
#include <set>

#include "client/session/Fragments.h"
#include "client/texts/LocalizedData.h"
#include "game/tables/YantraData.h"
#include "peers/world/Draws.h"
#include "peers/world/Events.h"
#include "services/clients/AccountService.h"
#include "services/clients/EventService.h"
#include "services/clients/ShopService.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/EventServiceModel.pb.h"
#include "services/schemas/ShopServiceModel.pb.h"
#include "tests/client/world/WorldFixture.h"

namespace Peers {
namespace {

using namespace Services;

/// How many more the player has of a thing, or less.
using Change = std::map<std::string, int>;

// Several entries of one thing come together under one key, such as "Yantra 103", and costs count
// as negative amounts. An entry that adds up to 0 stays in the map, whereas Watch drops such
// entries, so what is told must not cancel itself out if the two are to compare equal.
Change Sum(const std::vector<Thing>& things) {
    Change sum;
    for (const Thing& thing : things) sum[fmt::format("{} {}", NameOf(thing.itemType), thing.itemId)] += thing.qty;
    return sum;
}
// Costs are things with a negative quantity, so that one Sum holds both what is paid and what is
// received. A currency picks this overload, the id of a token the other: Price(10101, 1) is -1 of
// item 10101.
Thing Price(CurrencyType currency, int price) { return Money(currency, -price); }
Thing Price(int token, int price) { return {ItemType::Item, token, -price}; }
/// Amounts below 1 are of things that one has only once.
Thing Read(const auto& item) { return {ItemType(item.item_type()), item.item_id(), std::max(1, int(item.amount()))}; }

// One promise and the way to test it. The test calls tell before take, as taking may change
// prices, tables and what is still for sale, and then looks for the change among the outcomes
// told.
struct Deal {
    std::string name;
    /// All that can come of it; nothing when it is sold out.
    std::function<std::vector<Change>()> tell;
    // Does it for real and returns the difference it made, in the same keys as tell uses;
    // otherwise the maps can't be equal.
    std::function<Change()> take;
    // The most often it is tried. Where chance decides, it has to be high enough for each outcome
    // told to turn up, hence the 40 to 100 of forging, boxes and draws.
    int times = 1;
};

// The constructor fills the purse, the Add methods prepare the back end and collect deals, and the
// test then works through them in order. All deals share one purse and one back end, so whatever
// an earlier one leaves behind is what a later one finds.
struct PromisesTest : WorldTest {
    using enum CurrencyType;
    // Unscoped, so that the ids go into the requests as plain numbers. The draws and shops of an
    // event are asked for by ten times its id: Charms * 10 is 390.
    enum : std::uint8_t { OfHero = 29, Road = 31, Anniversary = 33, Guests = 35, Charms = 39 };

    PromisesTest() {
        // Plenty of everything that is paid with, so that a deal fails because of a wrong promise
        // and not for want of money.
        for (const auto currency : {ORI, Citrine, Lotus}) purse.Give(Money(currency, 10'000'000));
        for (const int ticket : {10101, 90101}) purse.Give({ItemType::Item, ticket, 1000});
        for (const LiveEvent& event : events.all) {
            for (const int token : {event.token, event.shopToken}) purse.Give({ItemType::Item, token, 10'000});
        }
    }

    // What he owns for good, as one map. It is taken before and after a deal, so whatever is left
    // out here is invisible to all deals that use Watch.
    Change TakeStock() const {
        std::vector<Thing> all;
        for (const ItemType type : Engine::ValuesOf<ItemType>()) {
            for (const auto& owned : purse.GetAll(type)) {
                // Skin 800 is left out and 801 is counted: the first comes along with a hero and
                // would show up as a gain that nobody told. Lent skins have an end and are left to
                // AddRents, which measures days.
                const bool comesWithHero = type == ItemType::Skin && owned.id % 100 == 0, isLent = owned.until > 0;
                if (!comesWithHero && !isLent) all.push_back({type, owned.id, owned.amount});
            }
        }
        // Runes are listed one by one under item ids of their own. Counting them by rune id makes
        // two equal ones a 2, whichever items they are.
        for (const auto& [itemId, runeId] : purse.GetRunes()) all.push_back({ItemType::Yantra, runeId, 1});
        return Sum(all);
    }
    // Wraps an action so that it returns what it changed. The result keeps a pointer to the
    // fixture and looks at the purse only when it is called, not when the deal is added.
    std::function<Change()> Watch(std::function<void()> take) const {
        return [this, take] {
            const Change before = TakeStock();
            take();
            Change change = TakeStock();
            // A thing that is gone has no entry after the deal; the access creates one at 0, so 3
            // before and none after gives -3.
            for (const auto& [thing, count] : before) change[thing] -= count;
            // Things that stayed as they were would otherwise stand in the map with 0, and it
            // would never equal what was told.
            std::erase_if(change, [](const auto& each) { return each.second == 0; });
            return change;
        };
    }

    /// What comes is known.
    void Add(std::string name, const std::vector<Thing>& told, std::function<void()> take) {
        // The outcome is fixed when the deal is added, not when it is taken. That suits prices and
        // rewards which earlier deals don't alter; the list told is never empty, so such a deal is
        // always tried.
        deals.push_back({std::move(name), [told = Sum(told)] { return std::vector{told}; }, Watch(std::move(take))});
    }
    // The price is taken by value because the rewards are appended to it: costs and gains end up
    // in one list and are summed together. Anything that can be looped over will do for the
    // things, be it a repeated field or an array of one.
    void Add(std::string name, std::vector<Thing> price, const auto& things, std::function<void()> take) {
        for (const auto& thing : things) price.push_back(Read(thing));
        Add(std::move(name), price, std::move(take));
    }
    /// What an offer costs now.
    int GetPrice(const ShopModel::ShopItemSingle& offer, CurrencyType currency);
    void AddRunes();
    void AddShops();
    void AddRents();
    void AddBoxes();
    void AddDraws();
    void AddEvents();

    AccountService& account = AccountService::Instance();
    ShopService& shop = ShopService::Instance();
    EventService& service = EventService::Instance();
    // The back end's own state, not a copy from an answer: the Add methods write to it to make
    // rewards claimable, while the claims themselves go through the services.
    Events& events = backEnd.Know<Events>();
    // They run in the order in which they were added.
    std::vector<Deal> deals;
};

// First checks that a rune of a higher level beats the one below it in each of its parameters,
// then adds forging and merging with the previews as promises.
void PromisesTest::AddRunes() {
    using Game::YantraData;
    for (const Game::RuneId rune : Engine::ValuesOf<Game::RuneId>()) {
        // The first level has nothing below it. For the others the id less 1 is taken as the same
        // rune one level lower, which relies on the levels of a kind having consecutive ids.
        if (YantraData::GetRuneLevel(int(rune)) < 2) continue;
        const auto weaker = Game::RuneId(int(rune) - 1);
        for (const auto parameter : YantraData::GetParameters(rune)) {
            EXPECT_GT(YantraData::GetFloat(rune, parameter), YantraData::GetFloat(weaker, parameter)) << NameOf(rune);
        }
    }
    // What the merging names the critical rune.
    EXPECT_EQ(YantraData::GetParameters(Game::RuneId::RUN3101).front(), Game::RuneParameter::CriticalChance);

    // Makes the action of a deal from two rune ids and the request to send. The runes are given
    // inside the watched action: they come and are used up between the two looks at the purse, so
    // that only the price and the new rune remain as the change.
    const auto combine = [this](int left, int right, auto send) {
        return Watch([=, this] {
            for (const int rune : {left, right}) purse.Give({ItemType::Yantra, rune, 1});
            // The request wants the items, not the kinds of rune. The two just given are the last
            // in the purse and have consecutive item ids, so the left one is latest - 1.
            const int latest = purse.GetRunes().back().itemId;
            Ask((account.*send)(latest - 1, latest));
        });
    };
    for (const auto& [left, right] : {std::pair(101, 101), {103, 103}, {105, 105}, {108, 102}, {109, 101}}) {
        const auto tell = [=, this] {
            // Forging is previewed by level alone: 108 and 102 are asked for as 8 and 2.
            const auto preview = Ask(account.RuneForgePreview(left % 100, right % 100));
            std::vector<Change> told;
            // Chance decides between the levels, so each one is an outcome of its own at the same
            // price: level 3 is told as one rune 103. The 40 tries must bring them all.
            for (const int level : preview.forged_level()) {
                told.push_back(Sum({Price(ORI, preview.ori_price()), {ItemType::Yantra, 100 + level, 1}}));
            }
            return told;
        };
        deals.push_back({fmt::format("forging {} and {}", left, right), tell,
                         combine(left, right, &AccountService::RuneForge), 40});
    }
    for (const auto& [left, right] : {std::pair(104, 1104), {1204, 2304}, {2104, 2204}, {3104, 304}, {3204, 2104}}) {
        const auto tell = [=, this] {
            const auto preview = Ask(account.RuneMergePreview(left, right));
            // The preview names the kind without its level, which is added from the left rune: 4
            // for 1204. Both runes of a pair have the same level, so it doesn't matter which one
            // it is read from.
            const int rune = preview.merged_rune_id() + left % 100;
            return std::vector{Sum({Price(ORI, preview.ori_price()), {ItemType::Yantra, rune, 1}})};
        };
        deals.push_back(
            {fmt::format("merging {} and {}", left, right), tell, combine(left, right, &AccountService::RuneMerge)});
    }
}

// A sale in the same currency comes before the price in the list. It is asked for at each telling,
// since the price that counts is the one shown just before buying.
int PromisesTest::GetPrice(const ShopModel::ShopItemSingle& offer, CurrencyType currency) {
    for (const auto all = Ask(shop.GetOnSaleV2()); const auto& sale : all.sales()) {
        if (sale.shop_id() == offer.shop_id() && sale.currency_id() == int(currency)) return sale.price();
    }
    return currency == Citrine ? offer.citrine() : offer.coin();
}

void PromisesTest::AddShops() {
    const auto sell = [this](int id, Thing thing, std::function<std::vector<Thing>()> tell, std::function<void()> buy) {
        if (thing.itemType == ItemType::Box) return;  // see below
        // As soon as he has enough of one of the things, the offer counts as sold out and nothing
        // is told. The test then skips it, which is what happens to the second currency of a hero
        // just bought with the first.
        const auto tellRest = [=, this]() -> std::vector<Change> {
            const std::vector<Thing> told = tell();
            const bool isHis = std::ranges::any_of(told, [this](const Thing& each) { return purse.HasEnoughOf(each); });
            if (isHis) return {};
            return {Sum(told)};
        };
        deals.push_back({fmt::format("buying {}", id), tellRest, Watch(std::move(buy))});
    };
    const auto all = Ask(shop.ShopList_v2());
    for (const bool isBundle : {true, false}) {  // their heroes are also sold alone
        for (const auto& offer : all.shoplist()) {
            // The first round lets only bundles through, the second only single offers. The other
            // way round, a hero bought alone would make his bundle count as sold out, and it would
            // never be tried.
            if (offer.bundle().empty() == isBundle) continue;
            const Thing thing{ItemType(offer.shop_item_type()), offer.shop_item_id(), std::max(1, offer.amount())};
            // An offer with two prices becomes two deals. A price of 0 means that it isn't sold
            // for that currency.
            for (const auto& [currency, price] : {std::pair(Citrine, offer.citrine()), {ORI, offer.coin()}}) {
                const auto tell = [=, this] {
                    std::vector<Thing> told{Price(currency, GetPrice(offer, currency))};
                    // The bundle as such never reaches the purse, only what is in it.
                    if (!isBundle) told.push_back(thing);
                    for (const auto& each : offer.bundle()) told.push_back(Read(each));
                    return told;
                };
                const auto buy = [=, this, id = offer.shop_id()] { Ask(shop.Buy(id, currency)); };
                if (price > 0) sell(offer.shop_id(), thing, tell, buy);
            }
        }
    }
    for (const auto lotus = Ask(shop.ShopLotus()); const auto& offer : lotus.shop_list()) {
        const auto tell = [offer] { return std::vector{Price(Lotus, offer.price()), Read(offer)}; };
        const int id = offer.shop_lotus_item_id();
        sell(id, Read(offer), tell, [=, this] { Ask(shop.ShopLotusBuy(id)); });
    }
}

// Lent skins are missing from TakeStock, so these deals count in units of their own, "days" and
// "price", instead of using Watch. All of them borrow the same skin, one after the other, and what
// is measured is therefore the time added.
void PromisesTest::AddRents() {
    const auto rents = Ask(shop.SkinRentShop());
    for (const int skin = rents.skin_rent_list(0).ksatriya_skin_id();
         const auto& rent : rents.skin_rent_list(0).price_list()) {
        const std::vector told{Change{{"days", rent.day()}, {"price", rent.price()}}};
        const auto borrow = [=, this, days = rent.day()] {
            // The extra hour makes up for the moments that pass between renting and looking. 7
            // days less 5 seconds are 604,795 seconds; with 3600 more the division gives 7,
            // without them 6.
            const auto getDays = [&] { return (purse.GetTimeLeft(ItemType::Skin, skin) + 3600) / 86'400; };
            const int daysBefore = getDays(), before = purse.GetBalance(Citrine);
            Ask(shop.RentSkin(skin, days));
            return Change{{"days", getDays() - daysBefore}, {"price", before - purse.GetBalance(Citrine)}};
        };
        deals.push_back({fmt::format("renting for {} days", rent.day()), [told] { return told; }, borrow});
    }
}

// Returns the runs of digits in the order of the text: "Yantra 203" gives 203. A text without
// digits gives an empty list, and the callers take front(), so they need a text with at least one
// number.
std::vector<int> ReadNumbers(const std::string& text) {
    static const std::regex number("[0-9]+");
    std::vector<int> numbers;
    for (std::sregex_iterator at(text.begin(), text.end(), number), end; at != end; ++at) {
        numbers.push_back(std::stoi(at->str()));
    }
    return numbers;
}

/// Their texts tell what is in them: "3 different things", "a rune of level 1 to 3", "11 runes of level 1 to 3".
void PromisesTest::AddBoxes() {
    using namespace Client;
    for (const auto all = Ask(shop.ShopList_v2()); const auto& offer : all.shoplist()) {
        if (ItemType(offer.shop_item_type()) != ItemType::Box) continue;
        // The pack of several shares its item id with the single box but has a text of its own.
        const auto box = offer.amount() > 1 ? BoxItemId::BOX0001_11 : BoxItemId(offer.shop_item_id());
        const auto numbers = ReadNumbers(LocalizedData::GetBoxItemString(box, LocalizedParameter::Description));
        const CurrencyType currency = offer.citrine() > 0 ? Citrine : ORI;  // there may be ORI in it
        // The key under which Sum files the currency, needed to tell the price from the contents.
        // From here on the name hides the fixture's purse.
        const std::string purse = Sum({Price(currency, 1)}).begin()->first;
        // Two numbers are a range of levels for one rune. With one number or three the first is
        // how many things come: "11 runes of level 1 to 3" is read as 11 things.
        const bool isRune = numbers.size() == 2;
        const auto tell = [=, this] {
            std::vector<Change> told;
            // A range gives one outcome for each level, at the same price; otherwise the loop runs
            // once, with the number of things.
            for (int count = numbers.front(); count <= (isRune ? numbers.back() : numbers.front()); ++count) {
                told.push_back({{purse, -GetPrice(offer, currency)}, {isRune ? "level" : "things", count}});
            }
            return told;
        };
        const auto open = Watch([=, this, id = offer.shop_id()] { Ask(shop.Buy(id, currency)); });
        // The text promises no particular things, so the change is reduced to what it does tell:
        // the price, and either the level or how many things there were.
        const auto count = [=] {
            Change change = open();
            Change counted{{purse, change[purse]}};
            change.erase(purse);
            for (const auto& [thing, qty] : change) {
                if (isRune) {
                    // "Yantra 203" is a rune of level 3.
                    counted["level"] = ReadNumbers(thing).front() % 100;
                } else {
                    // Equal runes share an entry and count by quantity, so that 11 runes stay 11
                    // even with doubles. Of anything else a whole stack is one thing: 500 ORI
                    // count as 1.
                    counted["things"] += thing.starts_with("Yantra") ? qty : 1;
                }
            }
            return counted;
        };
        deals.push_back({"box " + TextOf(box), tell, count, 40});
    }
}

void PromisesTest::AddDraws() {
    // With the same chance for all, the rare prizes also come within the 60 tries.
    for (Draws::Prize& prize : backEnd.Know<Draws>().gacha) prize.chance = 1;
    // The table is read anew before each try. Each prize in it is an outcome of its own, always at
    // the price of one ticket.
    const auto tellGacha = [this] {
        std::vector<Change> told;
        const auto table = Ask(shop.GachaTable());
        for (const auto& prize : table.loot_table()) told.push_back(Sum({Price(10101, 1), Read(prize)}));
        return told;
    };
    const auto tellLotto = [this] {
        std::vector<Change> told;
        const auto table = Ask(shop.LottoTable());
        for (const auto& each : table.lotto_loot_table()) {
            told.push_back(Sum({Price(90101, 1), Read(each.value().item())}));
        }
        return told;
    };
    deals.push_back({"the wheel", tellGacha, Watch([this] { Ask(shop.PlayGacha()); }), 60});
    deals.push_back({"the claw", tellLotto, Watch([this] { Ask(shop.DrawLotto()); }), 100});
    for (const int event : {Guests, Charms}) {
        const auto tell = [=, this] {
            std::vector<Change> told;
            const int token = Ask(service.EventGacha(event)).gacha_list(0).token_id();
            const auto table = Ask(service.EventGachaDetail(event, event * 10));
            for (const auto& prize : table.reward_list()) told.push_back(Sum({Price(token, 1), Read(prize.item())}));
            return told;
        };
        const auto draw = [=, this] {
            constexpr int GuestToken = 300'003'502;  // some come with each capsule
            const int before = purse.Count(ItemType::Item, GuestToken);
            Ask(service.EventGachaPlay(event, event * 10));
            // They would show up as a gain that the table doesn't list. Taking back just the
            // difference leaves those he had before, and it has to happen inside the watched
            // action.
            purse.Take({ItemType::Item, GuestToken, purse.Count(ItemType::Item, GuestToken) - before});
        };
        deals.push_back({fmt::format("drawing in event {}", event), tell, Watch(draw), 40});
    }
}

// Brings the events to the point where their rewards can be claimed, then reads from the services
// what each claim promises. The claims run only later, from the list of deals.
void PromisesTest::AddEvents() {
    purse.Give({ItemType::Skin, events.GetBest().skinOfHero, 1});  // before he claims it
    events.Find(OfHero)->energy = 100;
    for (const auto all = Ask(service.EventEnergyReward(OfHero)); const auto& step : all.energy_rewards()) {
        Add("energy", {}, step.value().rewards(),
            [this, id = step.key()] { Ask(service.ClaimEventEnergy(OfHero, id)); });
    }
    // Set directly instead of playing for them, so that each milestone is ready to be claimed.
    for (Mission& milestone : events.Find(Road)->milestones) milestone.progress = milestone.target;
    for (const auto all = Ask(service.GetEventMap(Road)); const auto& chapter : all.map_list()) {
        for (const auto& milestone : chapter.milestone()) {
            Add("milestone", {}, milestone.rewards(),
                [this, id = milestone.user_milestone_id()] { Ask(service.ClaimEventMapMilestone(Road, id)); });
        }
    }
    for (const int event : {Anniversary, Guests, Charms}) {
        // More than enough for the targets of these missions.
        Missions::Advance(events.Find(event)->missions, 100'000);
        for (const auto all = Ask(service.EventMissionReward_v2(event)); const auto& mission : all.rewards()) {
            Add("mission", {}, mission.reward_items(),
                [=, this, id = mission.mission_id()] { Ask(service.ClaimEventMission_v2(event, id)); });
        }
        for (const auto all = Ask(service.EventShop(event)); const auto& offer : all.shop_list()) {
            Add(fmt::format("trading {}", offer.shop_id()), {Price(offer.token_id(), offer.price())},
                std::array{offer.item()}, [=, this, id = offer.shop_id()] { Ask(service.ShopBuy(event, id, 0, 1)); });
        }
    }

    // The four shards have consecutive ids. He gets a stock of each, as the offers of this event's
    // shops are paid with parts.
    constexpr int Shop = Charms * 10, FirstShard = 300'003'905;
    for (int shard = FirstShard; shard < FirstShard + 4; ++shard) purse.Give({ItemType::Item, shard, 100});
    for (const auto all = Ask(service.EventCurrencyShopDetail(Charms, Shop));
         const auto& offer : all.shop_item_list()) {
        Add("thread", {Price(ORI, offer.price())}, std::array{offer.item()},
            [this, id = offer.shop_id()] { Ask(service.CurrencyShopBuy(Shop, id)); });
    }
    for (const auto all = Ask(service.EventCombinationShopReqDetail(Charms, Shop));
         const auto& charm : all.shopitemlist()) {
        const Thing made{ItemType::Item, charm.itemid(), charm.amount()};
        Add("charm", {Price(charm.partid(), charm.price()), made},
            [this, id = charm.shopitemid()] { Ask(service.CombinationReqShopBuy(Shop, id)); });
    }
    // The heroes cost charms, one entry for each kind. The charm deals stand earlier in the list,
    // so what they make is already in the purse when a hero is bought.
    for (const auto all = Ask(service.EventCombinationShopDetail(Charms, Shop));
         const auto& hero : all.shopitemlist()) {
        std::vector<Thing> price;
        for (const auto& charm : hero.requirements()) price.push_back(Price(charm.itemid(), charm.amountneed()));
        Add("hero", price, std::array{hero.item()},
            [this, id = hero.shopitemid()] { Ask(service.CombinationShopBuy(Shop, id, id)); });
    }
    // Missions aren't things in the purse, so the price alone is the whole change.
    Add("new missions", {Price(Citrine, Ask(service.GetBuyMission(Charms)).currentprice())},
        [this] { Ask(service.BuyMission(Charms)); });
}

TEST_F(PromisesTest, AreKept) {
    constexpr int Hero = 8;
    purse.Give({ItemType::KsaFragment, Hero, 200});
    // The number the client shows its player, so this also checks that the back end takes the
    // same.
    const Thing fragments{ItemType::KsaFragment, Hero, -Client::SessionData::FragmentsForExchange};
    Add("fragments", {fragments, {ItemType::Ksatriya, Hero, 1}},
        [this] { Ask(account.ExchangeKsatriyaFragment(Hero)); });
    Add("rune page", {Price(ORI, Ask(account.GetYantraPagePrice()).price())},
        [this] { Ask(account.PurchaseYantraPage()); });
    // The order of these calls is the order of the deals. Rewards of events are told in advance
    // and can't allow for things he gets meanwhile, so they come before the draws, boxes and
    // shops, which look again at each try.
    AddRents();
    AddRunes();
    AddEvents();
    AddDraws();
    AddBoxes();
    AddShops();
    for (const auto& [name, tell, take, times] : deals) {
        SCOPED_TRACE(name);
        std::set<Change> came;
        std::vector<Change> told;
        // What is told is renewed before each try, and the tries end early when nothing is left to
        // buy.
        for (int i = 0; i < times && !(told = tell()).empty(); ++i) {
            // The set keeps different outcomes only; for a repeated one insert returns the entry
            // that is already there.
            const auto& change = *came.insert(take()).first;
            EXPECT_THAT(told, testing::Contains(change));
            // One wrong outcome is enough; the remaining tries would only repeat the failure.
            if (std::ranges::count(told, change) == 0) break;
        }
        // Each outcome was among those told, and the set has no doubles, so reaching their number
        // means that all have come. That requires the outcomes told to differ from one another.
        // For a deal that was sold out from the start this is 0 and 0.
        EXPECT_GE(came.size(), told.size()) << "all that is told also comes";
    }

    // By now he has every hero and every skin.
    events.Renew();
    EXPECT_FALSE(events.Find(Charms));
    for (const LiveEvent& event : events.all) {
        for (const LiveEvent::Offer& offer : event.offers) EXPECT_FALSE(purse.HasEnoughOf(offer.thing)) << event.name;
        for (const Mission& step : event.energyRewards) {
            for (const Thing& thing : step.rewards) EXPECT_FALSE(purse.HasEnoughOf(thing)) << event.name;
        }
    }
}

}  // namespace
}  // namespace Peers
