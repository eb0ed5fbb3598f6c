// The battle's shop through a player's fingers: open, beside a server that plays by its rules; closed, with what it
// suggests.
#include <gmock/gmock.h>

#include "battle/hud/shop/EquipmentTreePanel.h"
#include "battle/hud/shop/ShopManager.h"
#include "battle/hud/shop/ShopQuickbuyPanel.h"
#include "battle/views/KsatriyaView.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/net/SimulatedNetwork.h"
#include "peers/battle/BattleServer.h"
#include "peers/stage/LookCheck.h"
#include "peers/stage/Player.h"
#include "tests/battle/input/Hands.h"
#include "tests/client/DataFolder.h"

namespace Game {
namespace {

using enum EquipmentId;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;
using testing::SizeIs;

// Free places are held as NONE among the items, so they are dropped here. This works on a copy,
// and what remains keeps its order.
std::vector<EquipmentId> ItemsOf(const Peers::Hero& hero) {
    std::vector<EquipmentId> items = hero.GetModel().equipmentList.GetItems();
    std::erase(items, NONE);
    return items;
}

// Runs the client against a battle server in one process. Gold goes down by 300 for the sword and
// 650 for the axe, which together are the axe's full 950.
TEST(ShopTest, WhatIsBoughtIsBuiltUpAndSold) {
    Engine::App app({.frameLength = 0.02});
    Engine::SimulatedNetwork network;
    Peers::BattleServer server({"10.0.0.1", 7000});
    server.waitsForPlayers = true;
    using namespace Foundation;
    app.Await(ResourceManager::LoadScene(AssetSource::AssetBundle, "scene/game"));
    const auto battle = ClientGameManager::Current();
    battle->SetServer("10.0.0.1", 7000, 0, GameModeId::MOD001, UserRole::Player);
    battle->SetCredential(1, 1);
    // This is the server's hero, so the checks below show what the server really granted, not what
    // the client's screen believes.
    Peers::Hero& own = *server.match->GetHeroes()[0];
    own.EarnGold(2000);
    // Connecting and loading take a number of frames. The shop has nobody to buy for until the
    // player's hero exists on the client.
    app.RunUntil([&] { return bool(battle->GetPlayerKsatriya()); });

    Peers::Player player;
    player.Tap("shopButton");
    player.TapText("Attack");
    player.TapText("War Axe");
    EXPECT_THAT(player.Read("detailPanel"), HasSubstr("War Axe\n950"));
    EXPECT_THAT(Peers::FindLookFaults(), Not(Contains(HasSubstr("statusBox"))));
    player.TapText("Short Sword");
    player.Tap("buyButton");
    EXPECT_THAT(ItemsOf(own), ElementsAre(EQU0001));
    // The price shown takes off the parts already owned: 950 - 300 = 650. Buying the axe then uses
    // up the sword, so one item is left and not two.
    player.TapText("War Axe");
    EXPECT_THAT(player.Read("detailPanel"), HasSubstr("War Axe\n650")) << "one sword is there already";
    player.Tap("buyButton");
    EXPECT_THAT(ItemsOf(own), ElementsAre(EQU0101));

    // Tapping an owned item offers it for sale at half its price: 950 / 2 = 475.
    player.Tap("equipmentBoxes0");
    EXPECT_THAT(player.Read("detailPanel"), HasSubstr("War Axe\n475"));
    player.Tap("sellButton");
    EXPECT_THAT(ItemsOf(own), IsEmpty());
    EXPECT_THAT(Peers::Player::Find("buyButton"), IsEmpty());
    player.Tap("closeButton");
    EXPECT_THAT(Peers::Player::Find("typeTabbing"), IsEmpty());
}

// Tapping a part changes the description beside the tree, but the tree must not be rebuilt or
// shifted, or the next tap would hit something else.
TEST(ShopTest, ARecipesPartsStayUnderTheFinger) {
    Hands hands;
    Peers::Player player;
    hands.Get<ShopManager>().Show();
    player.TapText("Movement");
    player.TapText("Marching Boots");
    std::vector<const EquipmentTreeIcon*> parts;
    // Icons may be kept inactive for larger recipes. Only those in use can be tapped.
    for (const auto* part : Engine::Scenes::FindAll<EquipmentTreeIcon>()) {
        if (part->GetObject().IsActive()) parts.push_back(part);
    }
    const auto place = parts.front()->GetTransform().GetPosition();
    for (const auto* part : parts) {
        player.touch.Tap(*part);
        // Gives the layout time to move, so that a late shift is noticed as well.
        player.Run(0.1);
        EXPECT_NEAR(parts.front()->GetTransform().GetPosition().y, place.y, 0.001);
    }
    EXPECT_THAT(player.Read("detailPanel"), Not(HasSubstr("Marching"))) << "another one is described";
}

/// A hero whose gold and items the test tells, and what his player asks for.
struct Shopper : Hands {
    // No server answers here: purchases are only written down as "buys ...", and gold and items
    // change through Have() alone. Build 0 with two items is followed, build 1 waits for the test
    // that changes builds.
    Shopper() {
        Hear(Get<ShopManager>().EquipmentBuy, "buys");
        const auto hero = manager->GetPlayerKsatriya();
        using namespace Client::PersistentLocalData;
        SetEquipmentBuild(hero->GetOriginalId(), {EQU0101, EQU2101}, 0);
        SetEquipmentBuild(hero->GetOriginalId(), {EQU3001}, 1);
        SetEquipmentBuildSelectedIndex(hero->GetOriginalId(), 0);
        assistant.SetTarget(*hero);
    }
    // Each event carries the whole bag and replaces the former one: Have(2000, {EQU0101}) sends
    // goldCount 2000 and the single equipment_id 101.
    void Have(int gold, const std::vector<EquipmentId>& items) {
        std::string event = fmt::format("equipment_changed {{ object_id: 1 goldCount: {}", gold);
        for (const EquipmentId item : items) event += fmt::format(" equipment_id: {}", int(item));
        Tell(event + " }");
    }
    std::vector<EquipmentId> GetOffers() const {
        std::vector<EquipmentId> offers;
        for (const auto* box : Get<ShopQuickbuyPanel>().FindAllBelow<QuickbuyBox>()) {
            offers.push_back(box->GetEquipmentId());
        }
        return offers;
    }

    // Members are built before the constructor's body runs, so the folder is in place when the
    // builds are stored.
    Client::DataFolder folder;
    ClientShopAssistant& assistant = Get<ShopManager>().GetShopAssistant();
    Peers::Player player;
};

// The plan is the chosen build, item by item: what is owned is skipped, what is too expensive is
// replaced by an affordable part, and what has no room is left out.
TEST(QuickBuyTest, OffersWhatComesNextInThePlan) {
    Shopper shopper;
    // With 930 gold the axe at 950 is out of reach, so its sword at 300 is offered. Six items fill
    // the bag, and then nothing fits, unless the new item uses up one of them: with a sword among
    // the six, the axe costs 650 and takes the sword's place.
    const struct {
        const char* what;
        int gold;
        std::vector<EquipmentId> items, offers;
    } cases[] = {
        {"all of the build", 2000, {}, {EQU0101, EQU2101}},
        {"what is there needn't be bought", 2000, {NONE, EQU0101}, {EQU2101}},
        {"parts of what is too expensive", 930, {}, {EQU0001, EQU2101}},
        {"nothing that costs too much", 299, {}, {}},
        {"nothing without a place for it", 2000, {EQU1002, EQU1002, EQU1002, EQU1002, EQU1002, EQU1002}, {}},
        {"what takes the place of its part", 700, {EQU0001, EQU1002, EQU1002, EQU1002, EQU1002, EQU1002}, {EQU0101}},
    };
    for (const auto& [what, gold, items, offers] : cases) {
        shopper.Have(gold, items);
        EXPECT_EQ(shopper.GetOffers(), offers) << what;
    }
    // With 400 gold the preferred item itself is too expensive, so its parts are offered, and
    // nothing of the build beside them.
    shopper.Have(400, {});
    shopper.assistant.SetPriority(EQU3101);
    EXPECT_THAT(shopper.GetOffers(), ElementsAre(EQU3001, EQU2002)) << "one item goes before the build";
    // The priority ends with the request to buy, not with the server's answer. The offers then
    // return to the build's parts that 400 gold can pay.
    shopper.assistant.SetPriority(EQU3001);
    shopper.player.Tap("quickbuyBoxes0");
    EXPECT_EQ(shopper.Heard(), "buys EQU3001");
    EXPECT_THAT(shopper.GetOffers(), ElementsAre(EQU0001, EQU2001)) << "and is forgotten when it was asked for";
}

// The gold arrives with the regular state of the players and not with a change of equipment, so
// the offers must follow that way as well. One more coin reaches the sword's price of 300.
TEST(QuickBuyTest, OffersMoreAsSoonAsTheGoldIsThere) {
    Shopper shopper;
    shopper.Have(299, {});
    shopper.TellFrame("synchronized_data { players { ksatriya_object_id: 1 faction: 1 gold: 300 } }");
    shopper.app.RunFrames(1);
    EXPECT_THAT(shopper.GetOffers(), ElementsAre(EQU0001, EQU2001));
}

// The bag is full, so a part that needs a place of its own can't be bought. The axe can, as it
// replaces the sword, and the blocked part must not hold it up.
TEST(QuickBuyTest, BuysByItselfAlthoughAFullBagBlocksAnotherPart) {
    Shopper shopper;
    Client::PersistentLocalData::Settings().autoBuyEquipment = true;
    shopper.assistant.SetPriority(EQU0201);
    shopper.Have(700, {EQU0001, EQU1002, EQU1002, EQU1002, EQU1002, EQU1002});
    EXPECT_THAT(shopper.GetOffers(), ElementsAre(EQU0101));
    // The purchase comes after about two seconds: not yet at 1.8, but by 2.2.
    shopper.app.Run(1.8);
    EXPECT_EQ(shopper.Heard(), "");
    shopper.app.Run(0.4);
    EXPECT_EQ(shopper.Heard(), "buys EQU0101");
    // Gold and items haven't changed yet, so without waiting for the answer the same axe would be
    // ordered over and over.
    shopper.app.Run(5);
    EXPECT_EQ(shopper.Heard(), "") << "until the server has answered";
    EXPECT_FALSE(shopper.player.Sees("War Axe")) << "what it is called is told for a while only";
}

// Names are shown for a few seconds only. When they go, the icons must keep exactly their places,
// since a player may be about to tap one.
TEST(QuickBuyTest, OffersStayUnderTheFingerWhenTheirNamesGo) {
    Shopper shopper;
    shopper.Have(2000, {});
    const auto find = [&] {
        std::vector<Engine::Vec3> places;
        for (const auto* icon : shopper.player.Find("equipmentIcon")) {
            places.push_back(Engine::As<Engine::Component>(icon)->GetTransform().GetPosition());
        }
        return places;
    };
    shopper.app.Run(1);
    ASSERT_TRUE(shopper.player.Sees("War Axe"));
    const auto before = find();
    shopper.app.Run(5);
    EXPECT_FALSE(shopper.player.Sees("War Axe"));
    EXPECT_EQ(find(), before);
    // The index counts from 0, so this is the second offer.
    shopper.player.Tap("equipmentIcon", 1);
    EXPECT_EQ(shopper.Heard(), "buys EQU2101");
}

// The time for names doesn't run while a page covers them. Six seconds would otherwise be enough
// for them to go, as the test above shows.
TEST(QuickBuyTest, NamesStayUntilTheyHaveBeenSeen) {
    Shopper shopper;
    shopper.player.Tap("settingsButton");
    shopper.Have(2000, {});
    shopper.app.Run(6);
    shopper.player.Tap("closeButton");
    EXPECT_TRUE(shopper.player.Sees("War Axe"));
}

// An automatic purchase is already on its way when the last item turns up. It has to be dropped:
// 2.5 seconds is longer than the delay before buying.
TEST(QuickBuyTest, BuysNothingByItselfOnceAllIsThere) {
    Shopper shopper;
    Client::PersistentLocalData::Settings().autoBuyEquipment = true;
    shopper.Have(2000, {EQU0101});
    EXPECT_THAT(shopper.GetOffers(), ElementsAre(EQU2101));
    shopper.Have(2000, {EQU0101, EQU2101});
    shopper.app.Run(2.5);
    EXPECT_EQ(shopper.Heard(), "");
}

// The sword in place 0 is chosen when the axe takes that place. If the choice stayed, the next tap
// would sell the axe instead of what the player saw.
TEST(ShopTest, OnlyWhatIsShownIsSold) {
    Shopper shopper;
    shopper.Have(2000, {EQU0001});
    shopper.player.Tap("shopButton");
    shopper.player.Tap("equipmentBoxes0");
    EXPECT_THAT(Peers::Player::Find("sellButton"), SizeIs(1));
    shopper.Have(1350, {EQU0101});  // a purchase that was still on its way
    EXPECT_THAT(Peers::Player::Find("sellButton"), IsEmpty());
}

TEST(ShopTest, AnotherBuildCanBeFollowed) {
    Shopper shopper;
    shopper.Have(2000, {});
    shopper.player.Tap("shopButton");
    shopper.player.Tap("equipBuildButton");
    // Index 1 is the second build, which has the single item EQU3001. Choosing it must change the
    // offers without any new message about gold or items.
    shopper.player.Tap("applyButton", 1);
    shopper.player.Tap("equipBuildButton");
    shopper.player.Tap("closeButton");
    EXPECT_THAT(shopper.GetOffers(), ElementsAre(EQU3001));
}

}  // namespace
}  // namespace Game
