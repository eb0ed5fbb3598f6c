/*
 * Shows the guild's progress as a row of stars, with the bonus for all missions below.
 * UpdateMilestone is the way in: it fills the stars, passes on new rewards if there are some, and
 * sets the bonus to locked, claimable or claimed. A press goes the other way: the bonus raises its
 * event with the rewards it stored last, and the panel raises its own event with the same list.
 */
#include "menu/guild/missions/MissionMilestonePanel.h"

#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/ClaimState.h"
#include "menu/widgets/items/GenericItemDetail.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Menu::Guilds {

ENGINE_COMPONENT(AllMissionDoneRewardObject);
ENGINE_SHEET(AllMissionDoneRewardObject, "(_ rewardObject _) / rewardButton'@common_claim'!");
ENGINE_COMPONENT(MissionMilestonePanel);
ENGINE_SHEET(MissionMilestonePanel,
             "#'@guild_allmissions' / (milestoneList0 milestoneList1 milestoneList2 milestoneList3 "
             "milestoneList4 milestoneList5) / _:24 / bonusObject");

// ---- The bonus ----

void AllMissionDoneRewardObject::Fields(Engine::FieldList& f) {
    f("rewardObject", rewardObject)("rewardButton", rewardButton)("claimedLayer", claimedLayer)("lockLayer", lockLayer);
}

/// Both layers lie over the tile, their signs on its picture.
void AllMissionDoneRewardObject::CompletePlainly() {
    constexpr float SignSide = 80, Up = 32;
    GenericItemDetail::AddTo(*rewardObject);
    for (const auto& layer : {claimedLayer, lockLayer}) {
        // The layers become children of the tile, so they follow it. The code below takes the
        // first child of a dressed layer for its sign.
        layer->SetParent(&rewardObject->GetObject(), false);
        DressClaimed(*layer, SignSide);
        layer->GetChild(0)->GetRect()->SetAnchoredPosition({0, Up});
    }
    // Both layers were dressed as claimed in the loop, so the lock gets its own picture and colour
    // afterwards.
    auto* const lock = lockLayer->GetChild(0)->Get<Engine::Image>();
    lock->SetSprite(Engine::FindIcon("lock"));
    lock->SetColor(Engine::Palette::Accent);
}

void AllMissionDoneRewardObject::OnCreated() {
    rewardButton->ButtonUp.Add(this, [this] { ClaimRewardEvent.Raise(bonusRewardItems); });
}

// The whole list is kept for the claim event, though the tile shows one item: of two rewards, the
// second is seen and both are handed on. An empty list leaves the tile's picture as it was.
void AllMissionDoneRewardObject::SetRewards(Rewards rewards) {
    bonusRewardItems = std::move(rewards);
    for (const auto& item : bonusRewardItems) rewardObject->SetData(item);  // there is one tile: the last one stays
}

void AllMissionDoneRewardObject::SetState(const trivanta::services::guild::model::GuildMission* missions) {
    // Null counts as not done, and the claimed id is read only when done, so null is never
    // followed. Not done shows the lock; done with id 0 shows the button; done with an id above 0
    // shows the claimed layer.
    const bool isDone = missions && missions->done(), isClaimed = isDone && missions->claimed_guild_id() > 0;
    lockLayer->SetActive(!isDone);
    claimedLayer->SetActive(isClaimed);
    rewardButton->GetObject().SetActive(isDone && !isClaimed);
}

// ---- The points ----

void MissionMilestonePanel::Fields(Engine::FieldList& f) {
    // Must agree with milestoneList0 to milestoneList5 in the sheet.
    constexpr int Points = 6;
    f("milestoneList", milestoneList, Points)("bonusObject", bonusObject);
    f.Optional("pointEmpty", pointEmpty).Optional("pointFilled", pointFilled);
}

void MissionMilestonePanel::CompletePlainly() {
    pointEmpty = Engine::FindIcon("starempty");
    pointFilled = Engine::FindIcon("star");
    for (const auto& point : milestoneList) {
        // Points start empty and stay so until the first UpdateMilestone.
        point->SetSprite(pointEmpty);
        point->SetColor(Engine::Palette::Accent);
        point->SetKeepsAspect(true);
        point->SetTakesTouches(false);
    }
}

void MissionMilestonePanel::OnCreated() {
    bonusObject->ClaimRewardEvent.Add(this,
                                      [this](const Rewards& rewards) { ClaimMilestoneRewardEvent.Raise(rewards); });
}

void MissionMilestonePanel::UpdateMilestone(int done, std::optional<Rewards> bonus,
                                            const trivanta::services::guild::model::GuildMission* missions) {
    for (int i = 0; i < int(milestoneList.size()); ++i) {
        // With 4 done, points 0 to 3 are filled and 4 and 5 are empty. A count above the number of
        // points fills them all, so it needs no limit.
        milestoneList[std::size_t(i)]->SetSprite(i < done ? pointFilled : pointEmpty);
    }
    if (bonus) bonusObject->SetRewards(std::move(*bonus));
    bonusObject->SetState(missions);
}

}  // namespace Menu::Guilds
