// Where the parts of an item stand, and the lines between them.
#include "client/tables/RecipeTree.h"

#include "engine/core/Format.h"
#include "tests/game/tables/TablesFixture.h"

namespace Client {
namespace {

using testing::ElementsAre;

struct RecipeTreeTest : Game::TablesTest {};

std::string TextOf(const Engine::Vec2& place) { return Engine::Format("{0} {1}", place.x, place.y); }

TEST_F(RecipeTreeTest, PartsStandBelowWhatTheyMake) {
    // Each piece of equipment first gets an empty row, so that simple parts such as 1 have one
    // too; the rows with parts are packed after these.
    for (const Game::EquipmentId id : Engine::ValuesOf<Game::EquipmentId>()) {
        packer.AddText("data/equipment/status", std::string(NameOf(id)), "{}");
    }
    // The numbers name the parts: 101 is EQU0101, which has two parts itself, so the tree of
    // EQU0201 has 1 + 3 + 2 nodes, listed row by row.
    Pack({{"data/equipment/status", "EQU0101", R"({"Requirement": [1, 1]})"},
          {"data/equipment/status", "EQU0201", R"({"Requirement": [1, 101, 1]})"}});
    const RecipeTree shop(Game::EquipmentId::EQU0201, RecipeTree::InShop(80, 4));
    std::vector<std::string> places;
    for (const auto& node : shop.nodes) places.push_back(TextOf(node.place));
    EXPECT_THAT(places, ElementsAre("0 0", "-218.75 -130", "0 -130", "218.75 -130", "-43.75 -260", "43.75 -260"));
    // A node with parts has a line down from itself, one at each part and a bar across: 1 + 3 + 1
    // for the root, 1 + 2 + 1 for EQU0101.
    ASSERT_EQ(shop.lines.size(), 5 + 4);
    EXPECT_EQ(TextOf(shop.lines[0].place), "0 -50");
    EXPECT_EQ(TextOf(shop.lines[0].size), "4 65");
    EXPECT_EQ(TextOf(shop.lines[1].place), "-218.75 -180");
    // The bar juts out by half its thickness of 4 at both ends: -218.75 - 2 = -220.75, and 437.5 +
    // 4 = 441.5.
    EXPECT_EQ(TextOf(shop.lines[4].place), "-220.75 -115");
    EXPECT_EQ(TextOf(shop.lines[4].size), "441.5 4");

    const RecipeTree menu(Game::EquipmentId::EQU0101, RecipeTree::InMenu(100, 4, 10));
    EXPECT_EQ(TextOf(menu.nodes[0].place), "0 165");
    EXPECT_EQ(TextOf(menu.nodes[1].place), "-171.875 0");
    EXPECT_EQ(TextOf(menu.lines[3].place), "-176.875 79.2");

    const auto whole = RecipeTree::Whole(Game::EquipmentId::EQU0201, RecipeTree::InMenu(100, 4, 10), 10);
    places.clear();
    for (const auto& node : whole.nodes) places.push_back(TextOf(node.place));
    EXPECT_THAT(places, ElementsAre("0 165", "-220 0", "0 0", "220 0", "-57.5 -165", "57.5 -165"));
    // EQU0001 kept its empty row, and without parts there is nothing to join.
    EXPECT_TRUE(RecipeTree(Game::EquipmentId::EQU0001, RecipeTree::InShop(80, 4)).lines.empty());
}

}  // namespace
}  // namespace Client
