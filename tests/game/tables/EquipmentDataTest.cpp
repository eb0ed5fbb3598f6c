/*
 * Checks what is worked out from the item documents: recipes in both directions, the parameters
 * and passives an item adds, and the items of a type and tier. Each test packs small documents of
 * its own and then asks EquipmentData. Bad references are dropped and logged, while a missing item
 * stops Initialize with an exception.
 */
#include "game/tables/EquipmentData.h"

#include "tests/game/tables/TablesFixture.h"

namespace Game {
namespace {

using enum EquipmentId;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

TEST_F(TablesTest, ItemsKnowTheirRecipes) {
    // Every id gets an empty document first, so that the log holds only what the three recipes
    // below cause.
    for (EquipmentId id : Engine::ValuesOf<EquipmentId>()) {
        packer.AddText("data/equipment/status", std::string(NameOf(id)), "{}");
    }
    // EQU0101 and EQU0001 name each other. The link from EQU0101 is cut, which leaves its two
    // EQU0002, and EQU0001 keeps its recipe. Without the cut, following a recipe down would never
    // end.
    Pack({{"data/equipment/status", "EQU0101", R"({"Requirement": [2, 2, 1]})"},
          {"data/equipment/status", "EQU0001", R"({"Requirement": [101]})"},  // made from an item of which it is a part
          {"data/equipment/status", "EQU0201", R"({"Requirement": [7777, 1, 101]})"}});
    Engine::Log::Capture log;
    EXPECT_THAT(EquipmentData::GetRequirement(EQU0001), ElementsAre(EQU0101));
    EXPECT_THAT(EquipmentData::GetRequirement(EQU0101), ElementsAre(EQU0002, EQU0002));
    EXPECT_THAT(EquipmentData::GetRequirement(EQU0201), ElementsAre(EQU0001, EQU0101));
    // Listed once for each piece needed, so an item that takes two appears twice.
    EXPECT_THAT(EquipmentData::GetRequiredBy(EQU0002), ElementsAre(EQU0101, EQU0101));
    EXPECT_THAT(EquipmentData::GetRequiredBy(EQU0101), ElementsAre(EQU0001, EQU0201));
    EXPECT_THAT(EquipmentData::GetRequirement(EquipmentId(7777)), IsEmpty());
    EXPECT_THAT(log.Lines(), ElementsAre(HasSubstr("EQU0101 can't be made from EQU0001"), HasSubstr("7777")));
}

TEST_F(TablesTest, ABattleNeedsAllItems) {
    Pack({{"data/equipment/status", "NONE", "{}"}});
    // The document for NONE is not enough; the error names an item that lacks one.
    EXPECT_THAT([] { EquipmentData::Initialize(); }, testing::ThrowsMessage<std::runtime_error>(HasSubstr("EQU0001")));
}

TEST_F(TablesTest, ItemsListWhatTheyAdd) {
    using enum EquipmentParameter;
    Pack(
        {{"data/equipment/status", "EQU1101",
          R"({"Type": 1, "Price": 300, "AbilityPower": 40, "Mana": 0, "hp": 9, "Unique_MagicPower1": 5, "Hp": 100, "Passives": 12061})"},
         {"data/equipment/status", "EQU1102", R"({"Passives": [12061, 12062]})"}});
    // Mana is left out because it is 0, and "hp" because the case of a key counts. Type, Price and
    // the Unique_ key are not listed as parameters either.
    EXPECT_THAT(EquipmentData::GetParameters(EQU1101), ElementsAre(AbilityPower, Hp));
    // A single number reads as a list of one.
    EXPECT_THAT(EquipmentData::GetPassives(EQU1101), ElementsAre(EquipmentPassiveId::EPAS1206_LevelUpRegen));
    EXPECT_THAT(EquipmentData::GetPassives(EQU1102), testing::SizeIs(2));

    // These four are found although none of them has a document in this pack.
    EXPECT_THAT(EquipmentData::GetEquipmentsOfTypeBasedOnTier(0, 0), ElementsAre(EQU0001, EQU0002, EQU0003, EQU0004));
    EXPECT_THAT(EquipmentData::GetEquipmentsOfTypeBasedOnTier(-1, 0), IsEmpty());
}

}  // namespace
}  // namespace Game
