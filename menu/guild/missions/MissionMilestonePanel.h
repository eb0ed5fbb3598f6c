// `MissionMilestonePanel`: a point for each mission that the guild has finished, and the bonus for all of them.
// `AllMissionDoneRewardObject`: that bonus: locked, there to be claimed, or claimed.
#pragma once

#include "menu/guild/missions/GuildMissionListItem.h"

namespace Menu::Guilds {

class AllMissionDoneRewardObject : public Engine::Component, public Engine::IPlainTemplate {
public:
    Engine::Event<const Rewards&> ClaimRewardEvent;

    void SetRewards(Rewards rewards);
    void SetState(const trivanta::services::guild::model::GuildMission* missions);

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<GenericItemBox> rewardObject;
    Engine::Ref<Foundation::Button> rewardButton;
    Engine::Ref<Engine::SceneObject> claimedLayer, lockLayer;
    Rewards bonusRewardItems;
};

class MissionMilestonePanel : public Engine::Component, public Engine::IPlainTemplate {
public:
    Engine::Event<const Rewards&> ClaimMilestoneRewardEvent;

    /// Without `bonus` it keeps the last one. No `missions`, no bonus to claim.
    void UpdateMilestone(int done, std::optional<Rewards> bonus,
                         const trivanta::services::guild::model::GuildMission* missions);

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    std::vector<Engine::Ref<Engine::Image>> milestoneList;
    Engine::SpriteRef pointEmpty, pointFilled;
    Engine::Ref<AllMissionDoneRewardObject> bonusObject;
};

}  // namespace Menu::Guilds
