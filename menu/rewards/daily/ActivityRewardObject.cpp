/*
 * Shows one chest of an activity panel with the score it needs, and lets the player claim it.
 * UpdateRewards has to run first, as it stores the id, the score and the items;
 * UpdateRewardObjectState then compares them with the player's energy and picks one of three
 * states. SetRewardObjectState turns that state into a frame, a check mark, a pulse and a button
 * that is there only while the chest can be claimed.
 */
#include "menu/rewards/daily/ActivityRewardObject.h"

#include "client/session/Missions.h"
#include "engine/animation/WidgetTweens.h"
#include "engine/core/Format.h"
#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/ClaimState.h"
#include "menu/widgets/trade/Rewards.h"
#include "services/schemas/MissionServiceModel.pb.h"

namespace Menu::Rewards {

using namespace Engine;
using State = ActivityRewardObjectState;

ENGINE_COMPONENT(ActivityRewardObject);
ENGINE_SHEET(ActivityRewardObject, "rewardObject / scoreText+_:36");

namespace {
// The score tells the two kinds apart: from 250 on, a reward is shown as a chest with all its
// items, below that as a single item.
constexpr int FirstWeeklyScore = 250;
}

void ActivityRewardObject::Fields(FieldList& f) {
    f("scoreText", scoreText)("rewardObject", rewardObject)("activeFrame", activeFrame)("claimedButton", claimedButton);
    f("rewardObjectButton", rewardObjectButton).Optional("activityPassedIndicator", activityPassedIndicator);
}

/// Adds a frame to a box that can be claimed, and a check mark to an empty one. The button itself is invisible.
void ActivityRewardObject::CompletePlainly() {
    constexpr float CheckSide = 64;
    SceneObject& box = rewardObject->GetObject();
    for (SceneObject* part : {activeFrame.Get(), claimedButton.Get(), &rewardObjectButton->GetObject()}) {
        // The parts move into the box and stretch over it, so that they follow its size and its
        // pulse.
        part->SetParent(&box, false);
        part->GetRect()->Stretch();
    }
    auto& frame = activeFrame->Add<Image>();
    frame.SetSprite(FindLook("chosen"));
    frame.SetTakesTouches(false);
    DressClaimed(*claimedButton, CheckSide);
    rewardObjectButton->Get<Image>()->SetColor({1, 1, 1, 0});
}

void ActivityRewardObject::OnCreated() {
    // Id and items are read at the moment of the touch, so the handler is added once and still
    // sends the latest reward.
    rewardObjectButton->ButtonUp.Add(this, [this] { ClaimReward.Raise(energyId, rewardItems); });
    // Nothing can be claimed until the first data arrives.
    SetRewardObjectState(State::Unclaimable);
}

void ActivityRewardObject::UpdateRewards(const trivanta::services::mission::model::MissionReward& reward) {
    energyId = reward.mission_id();
    // The score isn't taken from the message but looked up by the mission's id.
    activityScore = Client::SessionData::GetActivityScore(energyId);
    rewardItems = ToItems(reward.reward_items());
    if (activityScore >= FirstWeeklyScore) {
        rewardObject->SetChest(energyId, rewardItems);
    } else if (!rewardItems.empty()) {
        // Keeps the first item only, and ClaimReward passes on this shortened list. The check for
        // an empty list matters, because resize would otherwise make up an item.
        rewardItems.resize(1);
        rewardObject->SetData(energyId, rewardItems.front());
    }
    rewardObject->GetObject().SetActive(true);
    scoreText->SetText(std::to_string(activityScore));
}

void ActivityRewardObject::UpdateRewardObjectState(int currEnergy, int claimedRewards, bool setScore) {
    const bool isReached = currEnergy >= activityScore;
    if (setScore) {
        const std::string score = Format(isReached ? "<color=#FFD973>{0}</color>" : "{0}", currEnergy);
        // Replaces the plain score from UpdateRewards with the energy and the goal, such as 120 /
        // 250.
        scoreText->SetText(Format("{0} / {1}", score, activityScore));
    }
    // The claimed rewards are a bit mask and the id is a bit in it. With 5 claimed, ids 1 and 4
    // are taken and id 2 is still open.
    const bool isClaimed = (claimedRewards & energyId) != 0;
    // The score is checked first, so a chest that isn't reached shows as unclaimable whatever the
    // mask says.
    SetRewardObjectState(!isReached ? State::Unclaimable : isClaimed ? State::Claimed : State::Claimable);
}

void ActivityRewardObject::SetRewardObjectState(State state) {
    activeFrame->SetActive(state == State::Claimable);
    claimedButton->SetActive(state == State::Claimed);
    if (activityPassedIndicator) activityPassedIndicator->SetActive(state != State::Unclaimable);
    // The old pulse must end before the scale is reset, or it would go on changing it. This also
    // keeps repeated updates from piling up endless tweens.
    shine.Kill();
    rewardObject->GetTransform().SetLocalScale(1);
    if (state == State::Claimable) {
        constexpr float Swell = 1.06f, Length = 0.6f;
        rewardObjectButton->Show();
        shine = TweenScale(rewardObject, Swell, Length).SetEase(Ease::InOutSine).SetLoops(Tween::Endless, Loops::Yoyo);
    } else {
        rewardObjectButton->Hide();
    }
}

}  // namespace Menu::Rewards
