// Pictures of what players claim: daily missions and their chests, the first steps, daily rewards, news, letters.
#include "engine/render/Sample.h"
#include "peers/stage/Stage.h"
#include "peers/world/Days.h"
#include "peers/world/Missions.h"

namespace {

using namespace Peers;

/// Some missions are done, one is claimed, and the first chests can be opened.
void Play(Missions& missions) {
    // Advance goes first, as the lines below then set single missions to exactly what the pictures
    // need.
    Missions::Advance(missions.daily, 1);
    missions.daily.front().progress = missions.daily.front().target;
    missions.daily.at(2).progress = missions.daily.at(2).target;
    missions.daily.at(3).isClaimed = true;
    // A claimed mission is also given its full progress, so that it doesn't look claimed and
    // unfinished at once.
    missions.daily.at(3).progress = missions.daily.at(3).target;
    // All daily chests get the same progress, so it is their targets that tell which of them can
    // be opened.
    for (Mission& chest : missions.dailyChests) chest.progress = 40;
    for (Mission& chest : missions.weeklyChests) chest.progress = 310;
    missions.dailyChests.front().isClaimed = true;
    int number = 0;
    for (Mission& achievement : missions.achievements) {
        // Spreads the progress in a cycle of seven: the first achievement gets 9, the sixth 54,
        // the seventh 0, the eighth 9 again. None goes beyond its target.
        achievement.progress = std::min(achievement.target, ++number % 7 * 9);
        // number has already been raised, so only the 10th to the 24th can be claimed. Those done
        // outside that range are left for the tap on claimButton in the achievements.
        achievement.isClaimed = achievement.IsDone() && number > 9 && number < 25;
    }
    // The first three steps are claimed; every step has a progress of 10, or its target if that is
    // lower.
    for (std::size_t i = 0; i < missions.beginner.size(); ++i) {
        Mission& step = missions.beginner.at(i);
        step.progress = std::min(step.target, 10);
        step.isClaimed = i < 3;
    }
}

// Goes from one place of rewards to the next in a single visit. Play and the changes to Days come
// before the screens that show them.
void ShowRewards() {
    Stage& stage = Stage::Get();
    stage.PlayForAYear();
    Play(stage.backEnd.Know<Missions>());
    stage.Open("dailymission");
    stage.TakePicture("missions");
    // The finger stays down while the picture is taken, as the chest's contents show only during
    // the press.
    stage.touch.Press(*stage.Find("rewardObject").back());
    stage.Run(0.2);
    stage.TakePicture("missions, what is in a chest");
    stage.touch.Release();
    for (int i = 0; i < 3; ++i) stage.Drag("missionScrollrect", {-800, 0});
    stage.TakePicture("missions, the last of them");
    // Drags back as far as it went before, so that the claim starts from the first missions again.
    for (int i = 0; i < 3; ++i) stage.Drag("missionScrollrect", {800, 0});
    stage.Tap("claimButton");
    stage.TakePicture("missions, a reward");
    stage.Tap("okButton");
    stage.Open("beginnermilestone");
    stage.TakePicture("first steps");

    auto& days = stage.backEnd.Know<Days>();
    // Both are sets of bits: bits 0, 1 and 3 are on here, and nine of the twelve below.
    days.week = 0b1011;
    days.month = 0b101101110111;
    // Today's reward must still be open, or there would be nothing to claim on the next screen.
    days.hasCome = false;
    stage.Open("dailylogin");
    stage.TakePicture("daily rewards");
    stage.touch.Tap(*stage.Find("claimButton").front());
    stage.Run(1.5);
    stage.TakePicture("daily rewards, today's is shown");
    stage.Run(1);
    stage.TakePicture("daily rewards, what it is");
    stage.Tap("okButton");
    stage.Run(2);
    stage.TakePicture("daily rewards, claimed");

    stage.Open("news");
    stage.Run(1);
    stage.TakePicture("news");
    stage.TapText("Eight heroes to try");
    stage.TakePicture("news, one of them");
    stage.Tap("backButton");
    stage.TapText("Events");
    stage.TakePicture("news, of events");

    stage.Open("inbox");
    stage.TakePicture("letters of friends");
    stage.TapText("Game");
    stage.TapText("Reward of week 23");
    stage.TakePicture("letters, a reward");
    stage.Tap("claimButton");
    stage.TakePicture("letters, what was in one");
    stage.Tap("okButton");

    stage.Open("achievement");
    stage.TakePicture("achievements");
    stage.Tap("claimButton");
    stage.Run(2.5);
    stage.TakePicture("an achievement is celebrated");
    stage.Tap("showRewardButton");
    stage.Tap("okButton");
    stage.Run(2);
    stage.Open("achievementdetails");
    stage.TakePicture("the tiers of an achievement");
    stage.Tap("okButton");

    stage.Open("kestprime");
    stage.TakePicture("premium pass");
    stage.TapText("Missions");
    stage.TakePicture("premium pass, missions");
    stage.Clear();
}
ENGINE_PICTURES(54, ShowRewards);

}  // namespace
