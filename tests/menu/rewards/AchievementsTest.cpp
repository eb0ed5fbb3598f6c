/*
 * Plays the achievement pages and the premium pass as a player would, by tapping and reading
 * widgets by name on a Stage. The achievement tests that claim first set progress in the Missions
 * of the simulated back end and then open the page, which shows what it finds there. The details
 * popup is given its tiers directly and needs no page. Time passes through Run, so celebrations
 * and late answers get the seconds they need before the next check.
 */
#include <gmock/gmock.h>

#include "engine/audio/Sound.h"
#include "foundation/MenuManager.h"
#include "menu/rewards/achievements/AchievementDetailsPopup.h"
#include "peers/stage/Stage.h"
#include "peers/world/Missions.h"

namespace Menu::Rewards {
namespace {

using namespace Peers;
using Foundation::MenuManager;
using testing::Contains;
using testing::HasSubstr;
using testing::SizeIs;

TEST(Achievements, TheFirstUnclaimedTierIsShownAndCelebrated) {
    Stage stage;
    auto& all = stage.backEnd.Know<Missions>().achievements;
    // The first tier is complete and claimed, the second complete and unclaimed, so the page has
    // to pass over the first and show the second, "Veteran II".
    all.at(0).progress = all.at(0).target;
    all.at(0).isClaimed = true;
    all.at(1).progress = all.at(1).target;
    // For i = 3, 4 and 5 the ids become 201, 202 and 203, complete at 200 of 200 and already
    // claimed, so they offer nothing to claim.
    for (int i = 3; i < 6; ++i)
        all.at(std::size_t(i)) = {201 + i - 3, Feat::Win, 200, {{ItemType::Box, 2, 1}}, 200, true};
    stage.Open("achievement");
    EXPECT_EQ(stage.Read("achievementName", 0), "Veteran\u00A0II");
    EXPECT_TRUE(stage.Sees("Completed"));
    EXPECT_TRUE(stage.Sees("</color> / 10 )"));

    // Taken before the claim, so that the last check rests on the gain of 500 and not on what the
    // purse held at the start.
    const int before = stage.backEnd.Know<Purse>().GetBalance(CurrencyType::ORI);
    const Engine::Sound::Capture sounds;
    stage.Tap("claimButton");
    stage.Back();  // there is no way out of a celebration
    EXPECT_EQ(MenuManager::GetCurrentPath(), "achievementclaim");
    stage.Run(3);
    EXPECT_THAT(sounds.Events(), Contains("Play_Animation_Achievement"));
    stage.Tap("showRewardButton");
    EXPECT_EQ(stage.Read("quantity"), "500");
    stage.Tap("okButton");
    stage.Run(2);
    EXPECT_EQ(MenuManager::GetCurrentPath(), "achievement");
    EXPECT_EQ(stage.backEnd.Know<Purse>().GetBalance(CurrencyType::ORI), before + 500);
    EXPECT_EQ(stage.Read("achievementName", 0), "Veteran\u00A0III");
}

TEST(Achievements, ALateClaimCelebratesOverNothingElse) {
    Stage stage;
    auto& first = stage.backEnd.Know<Missions>().achievements.at(0);
    first.progress = first.target;
    stage.Open("achievement");
    // The answer takes 3 seconds while the player moves on to the inventory. The 4 seconds run
    // below outlast it, and the reward must then appear without changing the path.
    stage.backEnd.Fail("POST api/achievement", {.delay = 3});
    stage.Tap("claimButton");
    // The button is gone while the claim is under way, so a second tap can't send it twice.
    EXPECT_TRUE(stage.Find("claimButton").empty());
    stage.Back();
    stage.Open("inventory");
    stage.Run(4);
    EXPECT_EQ(MenuManager::GetCurrentPath(), "inventory");
    stage.Tap("okButton");
}

TEST(Achievements, DetailsShowWhatLiesAroundTheLevel) {
    Stage stage;
    using enum Client::AchievementId;
    const std::vector<AchievementTier> tiers{{ACV0101, {}}, {ACV0102, {}}, {ACV0103, {}}};
    const struct {
        int level;
        std::size_t cards, arrows;
        const char* first;
    } cases[] = {{0, 0, 0, ""}, {2, 2, 1, "Veteran\u00A0I"}, {3, 3, 2, "Veteran\u00A0I"}, {4, 2, 1, "Veteran\u00A0II"}};
    for (const auto& [level, cards, arrows, first] : cases) {
        SCOPED_TRACE(level);
        // The result of the popup isn't waited for; the tap on okButton closes it, so that the
        // next round doesn't count the cards of two.
        Forget(ShowAchievementDetails(tiers, level));
        stage.Run(0.5);
        EXPECT_THAT(stage.Find("descriptionText"), SizeIs(cards));
        EXPECT_THAT(stage.Find("rightArrows"), SizeIs(arrows));
        if (cards > 0) EXPECT_EQ(stage.Read("nameText", 0), first);
        stage.Tap("okButton");
    }
}

TEST(PremiumPass, ShowsTheNextGreatReward) {
    Stage stage;
    stage.Open("kestprime");
    EXPECT_TRUE(stage.Sees("Next Level: 30/200"));
    EXPECT_THAT(stage.Read("rewardMilestone"), HasSubstr("Level 10"));
    // The milestone follows the scrolling: level 10 at first, level 20 after three drags to the
    // left.
    for (int i = 0; i < 3; ++i) stage.Drag("scrollRect", {-900, 0});
    EXPECT_THAT(stage.Read("rewardMilestone"), HasSubstr("Level 20"));
    stage.TapText("Missions");
    EXPECT_TRUE(stage.Sees("(2 / 5)"));
    stage.Tap("closeButton");
    EXPECT_EQ(MenuManager::GetCurrentPath(), "");
}

}  // namespace
}  // namespace Menu::Rewards
