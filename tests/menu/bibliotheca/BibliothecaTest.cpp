// Reading in the library: books that are as long as their texts, and what is remembered of them.
#include <gmock/gmock.h>

#include "foundation/MenuManager.h"
#include "menu/bibliotheca/Chapters.h"
#include "peers/stage/Stage.h"

namespace Menu::Bibliotheca {
namespace {

using enum ChapterId;
using Foundation::MenuManager;

struct BibliothecaTest : testing::Test {
    /// All that can be read on the pages from this one to the last, with their numbers.
    std::vector<std::string> ReadOn() {
        std::vector<std::string> pages{ReadPage()};
        while (!stage.Find("nextPageButton").empty()) {
            stage.Tap("nextPageButton");
            pages.push_back(ReadPage());
        }
        return pages;
    }
    std::string ReadPage() { return stage.Read("pageText") + " " + stage.Read("descriptionText"); }
    Peers::Stage stage;
};

TEST_F(BibliothecaTest, LeadsToTheBooks) {
    stage.Open("bibliotheca");
    stage.Run(1);
    stage.Tap("tOCButton");
    stage.Tap("ksatriyaButton");
    EXPECT_EQ(stage.Find("bookName").size(), 6u);
    EXPECT_EQ(stage.Read("bookName"), "Banyan");
    EXPECT_EQ(stage.Read("bookName", 5), "Monsoon");
    EXPECT_EQ(stage.Read("bookEntries", 5), "Chapters: 2") << "the third isn't finished";
}

TEST_F(BibliothecaTest, ABookIsReadFromCoverToCover) {
    stage.Open("bibliothecatocksatriya");
    EXPECT_EQ(stage.Find("newEntryIndicator").size(), 6u);
    stage.TapText("Heron");
    stage.Run(1);
    EXPECT_TRUE(stage.Find("previousPageButton").empty());
    EXPECT_FALSE(IsNew(BKB00301)) << "the first page is open";
    EXPECT_TRUE(IsNew(BKB00302));
    stage.Back();
    EXPECT_EQ(stage.Find("newEntryIndicator").size(), 6u);

    stage.TapText("Heron");
    stage.Run(1);
    const std::vector<std::string> pages = ReadOn();
    EXPECT_GE(pages.size(), 5u);
    EXPECT_FALSE(IsNew(BKB00303));
    stage.Back();
    EXPECT_EQ(stage.Find("newEntryIndicator").size(), 5u);
}

/// Laying out takes a frame for each page.
TEST_F(BibliothecaTest, ABookThatWasCoveredTooSoonIsLaidOutAnew) {
    MenuManager::Show("bibliothecatocksatriyachapter", {3});
    MenuManager::Show("bibliothecatoc");
    stage.Run(2);
    EXPECT_TRUE(IsNew(BKB00301));
    stage.Back();
    stage.Run(1);
    EXPECT_EQ(stage.Read("pageText"), "1/6");
    EXPECT_FALSE(IsNew(BKB00301));
    stage.Back();
    EXPECT_EQ(MenuManager::GetCurrentPath(), "");
}

}  // namespace
}  // namespace Menu::Bibliotheca
