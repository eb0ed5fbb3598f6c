// `ActivityRewardObject`: a chest that opens when the player has been active enough.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/core/Enum.h"
#include "foundation/Button.h"
#include "menu/rewards/daily/DailyMissionItemBox.h"
#include "services/schemas/MissionServiceModel.fwd.h"

namespace Menu::Rewards {

ENGINE_ENUM(ActivityRewardObjectState, std::int32_t, Unclaimable = 0, Claimable = 1, Claimed = 2);

class ActivityRewardObject : public Engine::Component, public Engine::IPlainTemplate {
public:
    /// The chest's id, and its contents.
    Engine::Event<int, const std::vector<Client::QuantitativeItem>&> ClaimReward;

    void UpdateRewards(const trivanta::services::mission::model::MissionReward& reward);
    /// `claimedRewards` holds a bit for each chest that has been claimed. With `setScore` it says how far the player
    /// is.
    void UpdateRewardObjectState(int currEnergy, int claimedRewards, bool setScore);

    void OnCreated() override;
    void OnDestroyed() override { ClaimReward.Clear(); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    void SetRewardObjectState(ActivityRewardObjectState state);

    Engine::Ref<Engine::Text> scoreText;
    Engine::Ref<DailyMissionItemBox> rewardObject;
    Engine::Ref<Foundation::Button> rewardObjectButton;
    Engine::Ref<Engine::SceneObject> activityPassedIndicator, activeFrame, claimedButton;
    int energyId = 0, activityScore = 0;
    std::vector<Client::QuantitativeItem> rewardItems;
    Engine::Tween shine;
};

}  // namespace Menu::Rewards
