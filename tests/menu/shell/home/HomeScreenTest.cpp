// The home screen as a player uses it.
#include <gtest/gtest.h>

#include "engine/core/App.h"
#include "engine/device/ScriptedDevice.h"
#include "engine/scene/Scene.h"
#include "foundation/MenuManager.h"
#include "menu/shell/home/HomeHero.h"
#include "menu/shell/home/ResourceSubHeader.h"
#include "menu/widgets/RedDotNotification.h"
#include "peers/stage/OpenScene.h"
#include "peers/stage/Stage.h"
#include "peers/world/Party.h"
#include "peers/world/People.h"
#include "peers/world/Purse.h"

namespace Menu::Shell {
namespace {

using Foundation::MenuManager;

struct HomeScreen : testing::Test {
    void Open() {
        Peers::OpenScene("scene/menu");
        stage.Run(1);
    }
    Peers::Stage stage;
};

TEST_F(HomeScreen, LeadsToMenusAndBack) {
    Open();
    stage.TapText("Heroes");
    EXPECT_EQ(MenuManager::GetCurrentPath(), "ksatriya");
    EXPECT_FALSE(stage.Sees("Activities"));
    stage.Run(1);
    stage.Tap("backButton");
    stage.Run(1);
    EXPECT_EQ(MenuManager::GetCurrentPath(), "");
    // Opens the list that has Library and Watch in it. Going to a menu from there must close it,
    // as the end of the test shows.
    stage.Tap("expandButton");
    stage.TapText("Watch");
    EXPECT_EQ(MenuManager::GetCurrentPath(), "watch/spectate");
    stage.Run(1);
    stage.Tap("backButton");
    stage.Run(1);
    EXPECT_FALSE(stage.Sees("Library")) << "the list is closed again";
    EXPECT_TRUE(stage.Sees("Activities"));
}

TEST_F(HomeScreen, HasOnePanelOpenOnItsLeft) {
    Open();
    stage.Tap("expandButton");
    stage.Run(1);
    stage.Tap("openButton");
    stage.Run(1);
    EXPECT_FALSE(stage.Sees("Library")) << "it would cover the chat";
    EXPECT_TRUE(stage.Sees("All players"));
    stage.Tap("expandButton");
    stage.Run(1);
    EXPECT_TRUE(stage.Sees("Library"));
    EXPECT_FALSE(stage.Sees("All players"));
}

TEST_F(HomeScreen, AsksUntilItKnowsWhoPlays) {
    // The empty name stands for any request, so the first attempts to learn who plays fail and the
    // home screen has to repeat them.
    stage.backEnd.Fail("", {.status = 500, .times = 1, .isForEach = true});
    Open();
    for (int i = 0; i < 20; ++i) {
        stage.Run(1);
        if (MenuManager::GetPopupCount() > 0) MenuManager::Back();  // he reads what went wrong
    }
    EXPECT_TRUE(stage.Sees(stage.backEnd.Know<Peers::People>().GetMe().name));
    stage.backEnd.Recover();
    stage.Tap("playerProfileButton");
    stage.Run(1);
    EXPECT_EQ(MenuManager::GetCurrentPath(), "profile/overview");
    stage.Tap("backButton");
    stage.Run(1);
    stage.Tap("playerRankButton");
    EXPECT_EQ(MenuManager::GetCurrentPath(), "rankprofile");
}

TEST_F(HomeScreen, ItsHeroStaysAwayFromAMenuThatOpenedBeforeHeWasKnown) {
    // The answers take three seconds and the menu opens after one, so the hero becomes known only
    // while the menu covers the home screen.
    stage.backEnd.Fail("", {.delay = 3});
    Open();
    MenuManager::Show("ksatriya");
    stage.Run(10);
    // True includes objects that aren't active, and the hero is expected to be just that.
    const auto* hero = Engine::Scenes::FindFirst<HomeHero>(true);
    ASSERT_TRUE(hero);
    EXPECT_FALSE(hero->GetObject().IsActive());
    while (!MenuManager::GetCurrentPath().empty()) {
        MenuManager::Back();
        stage.Run(1);
    }
    stage.Run(10);
    // Back at home he has a skin, so he was only hidden and not forgotten.
    EXPECT_NE(hero->GetSkin(), Game::KsatriyaSkinId::NONE);
}

TEST_F(HomeScreen, CallsThePlayerBackWhenHeLeaves) {
    Open();
    Engine::App::Current().Pause(true);
    // Pausing has to schedule the message at once, as no time passes before it is looked for.
    const auto& scheduled = stage.GetPhone().scheduled;
    ASSERT_FALSE(scheduled.empty());
    EXPECT_EQ(scheduled.begin()->second.title, "Good morning, hero!");
}

TEST_F(HomeScreen, EachBalanceStandsBesideItsCurrency) {
    using Peers::CurrencyType;
    auto& purse = stage.backEnd.Know<Peers::Purse>();
    // Gives one currency an amount of its own, so that exchanged tiles would show.
    purse.Give({Peers::ItemType::Currency, int(CurrencyType::Citrine), 17});
    Open();
    const auto tiles = Engine::Scenes::FindFirst<ResourceSubHeader>()->FindAllBelow<BalanceTile>();
    ASSERT_EQ(tiles.size(), 3);
    for (const CurrencyType currency : Engine::ValuesOf<CurrencyType>()) {
        // Currencies count from 1, tiles and shared sprites from 0: currency 3 has tile 2 and
        // sprite 2.
        const BalanceTile& tile = *tiles[std::size_t(currency) - 1];
        EXPECT_EQ(tile.coinIcon->GetSprite(), Engine::Text::findSharedSprite(int(currency) - 1));
        EXPECT_EQ(tile.amountText->GetText(), std::to_string(purse.GetBalance(currency)));
    }
}

TEST_F(HomeScreen, ShowsTheSearchForAMatchUntilItIsCanceled) {
    auto& party = stage.backEnd.Know<Peers::Party>();
    party.Create(1, Peers::Stage::UserId);
    // Far longer than the test runs, so only the button can end the search.
    party.timeToFind = 1000;
    party.Queue();
    Open();
    stage.Run(12);
    EXPECT_TRUE(stage.Sees("Looking for a match"));
    stage.Tap("cancelMatchButton");
    stage.Run(12);
    EXPECT_FALSE(stage.Sees("Looking for a match"));
    EXPECT_EQ(MenuManager::GetCurrentPath(), "lobbyclassic");
}

// Counts how often a refresh is started by the timer and how often it comes to an actual count,
// which here takes one second and asks no back end.
struct CountingBadge : RedDotWidgetNotification {
    using RedDotNotification::OnActionTriggered;
    Engine::Task<> RefreshDataAuto() override {
        ++byItself;
        co_await RedDotNotification::RefreshDataAuto();
    }
    Engine::Task<> RefreshDataAtHome() override {
        ++counts;
        co_await Engine::GameSeconds(1);
    }
    int byItself = 0, counts = 0;
};
ENGINE_COMPONENT(CountingBadge);

TEST_F(HomeScreen, BadgesRefreshThemselves) {
    auto& badge = Engine::SceneObject::Create("badge").Add<CountingBadge>();
    stage.Run(65);
    // In 65 seconds the refresh runs at about 0, 30 and 60 seconds, yet only one of the three
    // leads to a count.
    EXPECT_EQ(badge.byItself, 3) << "every half minute";
    EXPECT_EQ(badge.counts, 1) << "when it is first seen";
    badge.OnActionTriggered();
    badge.OnActionTriggered();
    EXPECT_EQ(badge.counts, 2) << "while one runs, others are dropped";
    // Lets the running count of one second end; otherwise the next one would be dropped like the
    // second trigger above.
    stage.Run(2);
    badge.OnMenuChanged("guild");
    badge.OnMenuChanged("");
    EXPECT_EQ(badge.counts, 3);
}

}  // namespace
}  // namespace Menu::Shell
