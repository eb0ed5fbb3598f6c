/*
 * Checks which parts of an item a hero still needs, what they cost, and whether a player can buy
 * the item. The fixture packs a small table of prices and requirements, and the expected sums
 * follow from it. Buying also needs a registered hero, whose object id ties it to the player and
 * whose equipment list fills the slots.
 */
#include "game/abilities/ShopAssistant.h"

#include "game/mode/Player.h"
#include "game/protocol/SynchronizedData.pb.h"
#include "game/tables/EquipmentData.h"
#include "tests/game/TestBattle.h"
#include "tests/game/tables/TablesFixture.h"

namespace Game::ShopAssistantTest {

using enum EquipmentId;
using testing::ElementsAre;
using testing::IsEmpty;

// The shop only reads the list, which tests replace directly, so updates from outside do nothing.
class Hero : public TestUnit<IEquipable> {
public:
    ObservableList<EquipmentId> items;
    ObservableList<EquipmentId>& GetEquipmentList() override { return items; }
    void UpdateEquipmentList(std::vector<EquipmentId>) override {}
};

/// EQU0201 is made from EQU0101 and EQU0002; EQU0101 twice from EQU0001.
class ShopAssistantTest : public TablesTest {
protected:
    ShopAssistantTest() {
        // Each id gets an empty record first, so that items without a price here, such as EQU0003,
        // have one as well.
        for (EquipmentId id : Engine::ValuesOf<EquipmentId>()) {
            packer.AddText("data/equipment/status", std::string(NameOf(id)), "{}");
        }
        Pack({{"data/equipment/status", "EQU0001", R"({"Price": 100})"},
              {"data/equipment/status", "EQU0002", R"({"Price": 200})"},
              {"data/equipment/status", "EQU0101", R"({"Price": 300, "Requirement": [1, 1]})"},
              {"data/equipment/status", "EQU0201", R"({"Price": 500, "Requirement": [101, 2]})"},
              {"data/equipment/status", "EQU0202", R"({"Price": 50, "Requirement": [201]})"}});
    }
    TestBattle& battle = TestBattle::Make();
};

// With nothing held the price is 500 + 300 + 200 + 100 + 100 = 1200. Holding EQU0101 also covers
// the two EQU0001 below it, which leaves 500 + 200 = 700. A held EQU0201 doesn't count towards
// another one, so the last case still costs 500.
TEST_F(ShopAssistantTest, HeldPartsArePaidAlready) {
    const struct {
        std::vector<EquipmentId> held, missing;
        int price;
    } cases[] = {{{}, {EQU0201, EQU0101, EQU0002, EQU0001, EQU0001}, 1200},
                 {{EQU0101}, {EQU0201, EQU0002}, 700},
                 {{EQU0001, NONE}, {EQU0201, EQU0101, EQU0002, EQU0001}, 1100},
                 {{EQU0101, EQU0001, EQU0002, EQU0201}, {EQU0201}, 500}};
    for (const auto& [held, missing, price] : cases) {
        EXPECT_EQ(ShopAssistant::GetEquipmentRemainingRequirement(held, EQU0201), missing);
        EXPECT_EQ(ShopAssistant::CalculateRemainingPrice(held, EQU0201), price);
    }
    // Owned parts come in the order of the recipe, direct parts before deeper ones, not in the
    // order held.
    EXPECT_THAT(ShopAssistant::GetEquipmentOwnedRequirement({EQU0001, EQU0002, EQU0201}, EQU0201),
                ElementsAre(EQU0002, EQU0001));
}

// EQU0202 needs EQU0201, which needs EQU0101 and EQU0002: 50 + 500 + 300 + 200 = 1050. The EQU0001
// pair lies a level deeper and is left out.
TEST_F(ShopAssistantTest, TheTotalCountsTwoLevelsOfParts) {
    EXPECT_THAT(ShopAssistant::GetEquipmentTotalRequirement(EQU0202), ElementsAre(EQU0202, EQU0201, EQU0101, EQU0002));
    EXPECT_EQ(ShopAssistant::CalculateTotalPrice(EQU0202), 1050);
    EXPECT_THAT(ShopAssistant::GetEquipmentTotalRequirement(NONE), IsEmpty());
}

TEST_F(ShopAssistantTest, BuyingTakesGoldAndASlot) {
    trivanta::game::PlayerInfo info;
    info.set_ksatriya_object_id(7);
    const auto player = Engine::Make<Player>(info);
    player->goldCount = 9000;
    EXPECT_FALSE(ShopAssistant::IsEquipmentBuyable(*player, EQU0201));  // for whom?

    Hero& hero = MakeUnit<Hero>(MakeTestModel(7));
    const auto isBuyable = [&](int gold, std::vector<EquipmentId> items) {
        player->goldCount = gold;
        hero.items.Replace(std::move(items));
        return ShopAssistant::IsEquipmentBuyable(*player, EQU0201);
    };
    constexpr auto Other = EQU0003;
    EXPECT_TRUE(isBuyable(1200, {}));
    EXPECT_FALSE(isBuyable(1199, {}));
    // There are six slots. Five strangers leave one free, six leave none, and NONE counts as free.
    // In the last case all six are taken, but EQU0001 is a part that the purchase uses up, so its
    // slot becomes free.
    EXPECT_TRUE(isBuyable(1200, {Other, Other, Other, Other, Other}));
    EXPECT_FALSE(isBuyable(1200, {Other, Other, Other, Other, Other, Other}));
    EXPECT_TRUE(isBuyable(1200, {Other, Other, NONE, Other, Other, Other}));
    EXPECT_TRUE(isBuyable(1200, {Other, Other, Other, Other, Other, EQU0001}));
}

}  // namespace Game::ShopAssistantTest
