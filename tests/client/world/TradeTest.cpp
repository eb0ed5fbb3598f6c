// Whatever is bought or won goes through the purse of the loopback back end, and nothing can be had twice.
#include <set>

#include "engine/core/Clock.h"
#include "peers/world/Draws.h"
#include "peers/world/Letters.h"
#include "peers/world/Missions.h"
#include "peers/world/Shop.h"
#include "services/clients/AccountService.h"
#include "services/clients/EventService.h"
#include "services/clients/InboxService.h"
#include "services/clients/ShopService.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/EventServiceModel.pb.h"
#include "services/schemas/InboxServiceModel.pb.h"
#include "services/schemas/ShopServiceModel.pb.h"
#include "tests/client/world/WorldFixture.h"

namespace Peers {
namespace {

using namespace Services;

// Each test gets its own app, back end and purse from the fixture, while the services are shared
// singletons that are merely referred to here. The base is built first, so `backEnd` and `purse`
// are ready for every helper.
struct TradeTest : WorldTest {
    // Goes through the client's service rather than the purse, so it checks what the client would
    // be told.
    int GetOri() { return Ask(account.GetCurrencyInfo()).coin(); }
    int GetBestHero() { return backEnd.Know<Draws>().lotto.at(1).thing.itemId; }

    AccountService& account = AccountService::Instance();
    ShopService& shop = ShopService::Instance();
};

TEST_F(TradeTest, WhatIsBoughtLeavesThePurseAndIsOwned) {
    const Shop::Offer& hero = *backEnd.Know<Shop>().Find(ItemType::Ksatriya, 12);
    const int price = hero.price.at(CurrencyType::ORI);
    const auto buy = [&] { return Ask(shop.Buy(hero.id, CurrencyType::ORI)).response_code(); };
    EXPECT_EQ(buy(), 501) << "too dear";
    purse.Give(Money(CurrencyType::ORI, price));
    // Read after the gift, so that the difference below is the price alone.
    const int before = GetOri();
    EXPECT_EQ(buy(), Done);
    EXPECT_EQ(GetOri(), before - price);
    // `Ask` returns a temporary, so the pages have to be copied; a reference into it would dangle.
    const auto heroes = Ask(account.GetInventoryKsatriya()).pages();
    EXPECT_EQ(heroes.rbegin()->ksatriya_id(), 12);
    // He is back to the sum that was too small for the first try, so 101 instead of 501 shows that
    // ownership is checked before the price.
    EXPECT_EQ(buy(), 101) << "his already";
}

TEST_F(TradeTest, LettersGiveTheirThingsOnce) {
    auto& inbox = InboxService::Instance();
    // The back end must start with a letter, and this id must be the highest so far, or older
    // letters would come along with the new one below.
    const int known = Ask(inbox.GetNewMail(0)).headers(0).mail_id();
    backEnd.Know<Letters>().Send({.subject = "Well done", .things = {{ItemType::Currency, 1, 70}}});
    const auto news = Ask(inbox.GetNewMail(known));
    // An assertion, because `headers(0)` below must not be read from an empty list.
    ASSERT_EQ(news.headers_size(), 1);
    // The balance is taken once the letter has arrived, so the 70 must come from claiming it and
    // not from sending it.
    const int id = news.headers(0).mail_id(), before = GetOri();
    EXPECT_EQ(Ask(inbox.ClaimMail(id)).attachment_size(), 1);
    EXPECT_EQ(Ask(inbox.ClaimMail(id)).response_code(), 1104);
    EXPECT_EQ(GetOri(), before + 70);
}

TEST_F(TradeTest, PrizesOfTheLottoRunOut) {
    EXPECT_NE(Ask(shop.DrawLotto()).message(), "") << "no ticket";
    // One ticket more than there are prizes: a hundred draws empty the lotto, the next is refused
    // and keeps its ticket, and that last ticket pays for the draw after the reset.
    purse.Give({ItemType::Item, 90101, 101});
    for (int i = 0; i < 100; ++i) ASSERT_EQ(Ask(shop.DrawLotto()).message(), "");
    EXPECT_NE(Ask(shop.DrawLotto()).message(), "");
    EXPECT_EQ(purse.Count(ItemType::Item, 90101), 1) << "nobody pays for nothing";
    // With the lotto emptied, the best hero must have come up, whatever the order of the draws.
    EXPECT_TRUE(purse.Has(ItemType::Ksatriya, GetBestHero()));
    Ask(shop.ResetLotto());
    EXPECT_EQ(Ask(shop.DrawLotto()).message(), "");
}

TEST_F(TradeTest, BoxesAndCardsAreUsedUp) {
    // This makes 102501, the card used below: hero 25 sits in the middle digits, and there are two
    // cards.
    purse.Give({ItemType::Item, 100'000 + 25 * 100 + 1, 2});
    purse.Give({ItemType::Box, 2, 33});
    const auto found = Ask(account.OpenBox(2, 33)).items();
    std::set<std::pair<int, int>> kinds;
    for (const auto& item : found) kinds.emplace(item.item_type(), item.item_id());
    EXPECT_GT(kinds.size(), 2u);
    // The set drops duplicates, so equal sizes mean that no type and id came twice, although 33
    // boxes were opened at once.
    EXPECT_EQ(kinds.size(), std::size_t(found.size())) << "each thing once, with the sum";
    // All 33 went in one request, so even a single further box is refused.
    EXPECT_EQ(Ask(account.OpenBox(2, 1)).response_code(), 951);
    EXPECT_EQ(Ask(account.InventoryItemUse(102'501)).items(0).item_id(), 25);
    EXPECT_GT(Ask(account.GetInventoryKsatriya()).pages().rbegin()->trial(), 0);
    EXPECT_EQ(Ask(account.InventoryItemUse(102'501)).items(0).item_id(), 25) << "for longer";
    // The first step is a second more than a day, and he must still be there; the second makes
    // 172,802 seconds, two more than two days, and he must be gone. The second card therefore has
    // to prolong the loan, not restart or waste it.
    for (const bool isThere : {true, false}) {
        Engine::Clock::Advance(86'401);
        EXPECT_EQ(purse.Has(ItemType::Ksatriya, 25), isThere);
    }
    EXPECT_FALSE(purse.Has(ItemType::Skin, 2500)) << "its skin goes with it";
}

TEST_F(TradeTest, ATicketMakesHeroesCheaperUntilItExpires) {
    constexpr int Ticket = 90201;
    auto& world = backEnd.Know<Shop>();
    const int hero = world.Find(ItemType::Ksatriya, 12)->id, cheapHero = world.Find(ItemType::Ksatriya, 13)->id;
    // Asks afresh on each call, since the ticket, the clock and `world.sales` change between
    // calls.
    const auto isCheaper = [&] {
        const auto sales = Ask(shop.GetOnSaleV2()).sales();
        return std::ranges::count(sales, hero, &ShopModel::ShopSaleItem::shop_id) > 0;
    };
    purse.Give({ItemType::Item, Ticket, 1});
    Ask(account.InventoryItemUse(Ticket));
    EXPECT_TRUE(isCheaper());
    // Replaces the whole list with a sale of hero 13 alone. If hero 12 is still on sale
    // afterwards, that comes from the ticket, which a purchase already reduced must not use up.
    world.sales = {{cheapHero, 90, CurrencyType::ORI}};
    purse.Give(Money(CurrencyType::ORI, 10'000));
    EXPECT_EQ(Ask(shop.Buy(cheapHero, CurrencyType::ORI)).response_code(), Done);
    EXPECT_TRUE(isCheaper()) << "he had no need of it";
    Engine::Clock::Advance(8 * 86'400);
    EXPECT_FALSE(isCheaper());
}

TEST_F(TradeTest, BoxesCountWhereverTheyAreOpened) {
    for (const auto currency : {CurrencyType::ORI, CurrencyType::Lotus}) purse.Give(Money(currency, 10'000));
    purse.Give({ItemType::Box, 1, 2});
    const auto& achievements = backEnd.Know<Missions>().achievements;
    // A reference into the back end's own list, so each check below sees the current progress; a
    // copy would stay at its first value.
    const Mission& opening = *std::ranges::find(achievements, Feat::OpenBox, &Mission::feat);
    // Two boxes in one request count as two, not as one opening.
    Ask(account.OpenBox(1, 2));
    EXPECT_EQ(opening.progress, 2);
    // A bought box counts without a call to `OpenBox`. The answer isn't checked, but a refused
    // purchase would leave the progress at 2.
    Ask(shop.Buy(backEnd.Know<Shop>().Find(ItemType::Box, 1)->id, CurrencyType::ORI));
    EXPECT_EQ(opening.progress, 3);
    const auto& lotus = backEnd.Know<Shop>().lotusOffers;
    Ask(shop.ShopLotusBuy(std::ranges::find(lotus, ItemType::Box, &Shop::Offer::type)->id));
    EXPECT_EQ(opening.progress, 4);
}

TEST_F(TradeTest, NothingThatHeHasIsSoldOrGivenAgain) {
    constexpr int Bundle = 122, Anniversary = 33, Charms = 39, Skin = 101, Hero = 10;
    purse.Give(Money(CurrencyType::Citrine, 5000));
    purse.Give({ItemType::Item, 2033, 500});
    const auto buy = [&] { return Ask(shop.Buy(Bundle, CurrencyType::Citrine)).response_code(); };
    auto& events = EventService::Instance();
    const auto skinInEvent = [&] {
        return Ask(events.EventShopDetail(Anniversary, Anniversary * 10)).shop_item_list(0).item().item_id();
    };
    const auto heroInEvent = [&] {
        return Ask(events.EventCombinationShopDetail(Charms, Charms * 10)).shopitemlist(0).item().item_id();
    };
    EXPECT_EQ(skinInEvent(), Skin);
    // Must be asked before the gifts, because owning this hero is what changes the answer.
    const int called = heroInEvent();
    for (const int hero : {Hero, called}) purse.Give({ItemType::Ksatriya, hero, 1});
    purse.Give({ItemType::Skin, Skin, 1});
    EXPECT_EQ(buy(), 101);
    EXPECT_NE(skinInEvent(), Skin) << "another one takes its place";
    EXPECT_NE(heroInEvent(), called);
    // The event names its hero in two answers, and both have to agree on the replacement.
    EXPECT_THAT(Ask(events.GetEventById(Charms)).event().parameter(),
                testing::HasSubstr(fmt::format("\"{}\"", heroInEvent())));
    // An exact balance, so a refused bundle that was charged for all the same would show.
    EXPECT_EQ(purse.GetBalance(CurrencyType::Citrine), 5050);

    purse.Give({ItemType::Item, 90101, 100});
    purse.Give({ItemType::Ksatriya, GetBestHero(), 1});
    // Taken after the gifts and before the draws, so any gain comes from the lotto.
    const int lotus = purse.GetBalance(CurrencyType::Lotus);
    for (int i = 0; i < 100; ++i) {
        const auto drawn = Ask(shop.DrawLotto());
        // The order of the draws isn't relied on: entry 18 is checked whenever it turns up.
        if (drawn.lotto_item_id() == 18) EXPECT_EQ(drawn.item().item_type(), int(ItemType::Currency));
    }
    EXPECT_GT(purse.GetBalance(CurrencyType::Lotus), lotus);
}

TEST_F(TradeTest, RunesAreForged) {
    for (const int rune : {1201, 1201, 1301}) purse.Give({ItemType::Yantra, rune, 1});
    // The three runes just given are the last three of the list and have consecutive ids: `left`
    // and `left + 1` are of kind 1201, `left + 2` is the 1301.
    const int left = purse.GetRunes().at(purse.GetRunes().size() - 3).itemId;
    // Unequal kinds are refused, and both runes must survive that, as `left` is forged next.
    EXPECT_EQ(Ask(account.RuneForge(left, left + 2)).response_code(), 305);
    EXPECT_EQ(Ask(account.RuneForge(left, left + 1)).result_rune_id().item_id(), 1202);
    // Both were used up by the forging, so the same pair can't be found again.
    EXPECT_EQ(Ask(account.RuneForge(left, left + 1)).response_code(), 301);
}

}  // namespace
}  // namespace Peers
