// The battle preparation, as players use it between matches.
#include <gmock/gmock.h>

#include "client/settings/PersistentLocalData.h"
#include "client/tables/EquipmentBuildData.h"
#include "engine/scene/Scene.h"
#include "menu/heroes/preparation/EquipmentTreeController.h"
#include "peers/stage/Stage.h"
#include "peers/world/Purse.h"

namespace Menu::Heroes::Preparation {
namespace {

using Game::EquipmentId, Game::KsatriyaId, Game::QuickChatId;
using testing::ElementsAre;
namespace Stored = Client::PersistentLocalData;
using enum EquipmentId;

// Stores a first build of three items and three empty places before the page opens, so the page
// finds it there. The tests compare the stored build, not only what the page shows.
struct BuildsPage : testing::Test {
    explicit BuildsPage(KsatriyaId hero = KsatriyaId::KSA004) : hero(hero) {
        Stored::SetEquipmentBuild(hero, {EQU0001, EQU0002, EQU0003, NONE, NONE, NONE}, 0);
        stage.Open("preparation", {hero});
    }
    std::vector<EquipmentId> GetBuild(int index = 0) const { return Stored::GetEquipmentBuild(hero, index).build; }
    const std::string& GetName(int index = 0) const { return Stored::GetEquipmentBuild(hero, index).name; }

    Peers::Stage stage;
    const KsatriyaId hero;
};

TEST_F(BuildsPage, AreChangedPieceByPiece) {
    stage.Tap("equipmentList", 0);
    // One button for each of the six places except the chosen one.
    EXPECT_EQ(stage.Find("swapButton").size(), 5u);
    // The chosen place 0 has no button, so button 4 belongs to place 5. The two places trade
    // contents, and the empty one ends up in front.
    stage.Tap("swapButton", 4);  // the last place
    EXPECT_THAT(GetBuild(), ElementsAre(NONE, EQU0002, EQU0003, NONE, NONE, EQU0001));
    stage.Tap("equipmentList", 1);
    stage.Tap("removeButton");
    EXPECT_THAT(GetBuild(), ElementsAre(NONE, NONE, EQU0003, NONE, NONE, EQU0001));

    stage.TapText("Leech Fang");
    // Places 0, 1, 3 and 4 are empty by now, and each offers to take the item.
    EXPECT_EQ(stage.Find("addButton").size(), 4u);
    stage.Tap("addButton", 0);
    stage.TapText("Leech Fang");
    // The item goes to place 2 and pushes EQU0003 out, while the one in place 0 stays. A build may
    // therefore hold the same item twice.
    stage.Tap("swapButton", 1);  // of the two others
    EXPECT_THAT(GetBuild(), ElementsAre(EQU0004, NONE, EQU0004, NONE, NONE, EQU0001)) << "what stood there is gone";
    EXPECT_TRUE(stage.Find("swapButton").empty());
}

TEST_F(BuildsPage, AreReadWithoutBeingChanged) {
    const std::vector<EquipmentId> before = GetBuild();
    // Goes over the same place twice and back to the first one, since neither may count as a swap.
    for (const int slot : {0, 1, 1, 2, 0}) stage.Tap("equipmentList", slot);
    stage.TapText("Leech Fang");
    // An item from the list is still marked here. The tap must show what stands in place 1, not
    // put the marked item there.
    stage.Tap("equipmentList", 1);
    EXPECT_THAT(stage.Read("detailPanel"), testing::HasSubstr("Hunting Bow"));
    EXPECT_EQ(GetBuild(), before);
}

TEST_F(BuildsPage, HaveNamesOfThreeToSixteenLetters) {
    const struct {
        const char* typed;
        bool isKept;
    } cases[] = {{"ab", false}, {"abc", true}, {"0123456789abcdef", true}, {"0123456789abcdefg", false}};
    // The lengths are 2, 3, 16 and 17, so both limits are tried from either side. The rows build
    // on each other: after the 17 letters, the name of 16 from the row before must still be there.
    for (const auto& [typed, isKept] : cases) {
        // This has to be a copy, because GetName returns a reference to a name that the typing may
        // change.
        const std::string before = GetName();
        stage.Type("equipmentPageName", typed);
        stage.TapText("Build 1");
        EXPECT_EQ(GetName(), isKept ? typed : before) << typed;
    }
}

TEST_F(BuildsPage, CanBeHadFromTheGame) {
    using Client::EquipmentBuildData, Client::EquipmentBuildParameter;
    // Turns the numbers of the table into item ids, so that they can be compared with a stored
    // build.
    const auto suggested = [this](int index) {
        std::vector<EquipmentId> items;
        for (const int item : EquipmentBuildData::GetIntArray(hero, EquipmentBuildParameter::Equipments, index)) {
            items.push_back(EquipmentId(item));
        }
        return items;
    };
    stage.Tap("suggestionButton");
    // Any suggestion can go into the open build: number 2 lands in build 0, together with its
    // name.
    stage.Tap("useButton", 2);
    EXPECT_EQ(GetBuild(), suggested(2));
    EXPECT_EQ(GetName(), EquipmentBuildData::GetName(hero, 2));
    stage.TapText("Build 2");
    stage.Tap("equipmentList", 0);
    stage.Tap("removeButton");
    // Makes sure that the build differs from its suggestion, or the reset below would prove
    // nothing.
    EXPECT_NE(GetBuild(1), suggested(1));
    stage.Tap("resetBuildButton");
    stage.Tap("confirmButton");
    // The reset takes the suggestion with the build's own index, and only after it is confirmed.
    EXPECT_EQ(GetBuild(1), suggested(1));
    EXPECT_EQ(GetBuild(0), suggested(2)) << "the others stay";
}

TEST_F(BuildsPage, ShowWhatAnItemIsMadeFrom) {
    stage.TapText("War Axe");
    EXPECT_THAT(stage.Read("statusValue"), testing::StartsWith("+"));
    stage.Tap("itemTreeButton");
    stage.Run(0.5);
    std::vector<EquipmentId> nodes;
    for (const auto* node : Engine::Scenes::FindAll<EquipmentTreeButton>()) {
        // The search can also return buttons that are switched off, and those aren't part of the
        // tree on show.
        if (node->GetObject().IsActive()) nodes.push_back(node->GetEquipmentId());
    }
    // The item itself and the two equal ones it is made from. The order is free, but the duplicate
    // has to be there twice.
    EXPECT_THAT(nodes, testing::UnorderedElementsAre(EQU0101, EQU0001, EQU0001));
    stage.Tap("closeButton");
}

TEST(QuickChatPage, KeepsTheLineThatIsMarkedLast) {
    Peers::Stage stage;
    stage.Open("preparation/quickchat");
    // A copy, to be compared with the live list that is read again at the end.
    const std::vector<QuickChatId> before = Stored::QuickChat().listQCAttack;
    stage.Tap("attackList", 0);
    stage.TapText("I'll take the top lane.");
    stage.TapText("I'll take the bottom lane.");
    // Cancelling ends the choice but takes nothing back, as the line marked last stays.
    stage.Tap("cancelButton");
    EXPECT_EQ(stage.Read("attackList", 0), "I'll take the bottom lane.");
    const std::vector<QuickChatId>& after = Stored::QuickChat().listQCAttack;
    EXPECT_NE(after.front(), before.front());
    // Only the first line may change. This form of std::equal needs the new list to be at least as
    // long as the old one.
    EXPECT_TRUE(std::equal(before.begin() + 1, before.end(), after.begin() + 1));
}

TEST(LooksPage, ShowsWhatThePlayerRidesNow) {
    using enum Game::VahanaSkinId;
    Peers::Stage stage;
    stage.backEnd.Know<Peers::Purse>().Give({Peers::ItemType::Vahana, 1, 1});
    // He was given Vahana 1 only, so opening the page must replace this choice, in the stored
    // settings as well as on the screen.
    Stored::SetLastUsedVahana(VHN002);
    stage.Open("preparation/customization");
    EXPECT_EQ(Stored::GetLastUsedVahana(), VHN000) << "the other one isn't his";
    EXPECT_EQ(stage.Read("itemName", 0), "Pony");
    stage.Tap("changeButton", 0);
    stage.Run(1);
    stage.TapText("River Ox");
    stage.Tap("equipButton");
    stage.Back();
    stage.Run(1);
    EXPECT_EQ(stage.Read("itemName", 0), "River Ox");
    stage.Tap("resetButton", 0);
    EXPECT_EQ(Stored::GetLastUsedVahana(), VHN000);
}

}  // namespace
}  // namespace Menu::Heroes::Preparation
