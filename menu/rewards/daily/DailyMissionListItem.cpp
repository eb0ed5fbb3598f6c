/*
 * Paints the card of one daily mission and reports a press on its claim button. UpdateMissionData
 * stores the id and the rewards, then sets the texts, the stars, the claim state and the reward
 * boxes from them. The button's handler, added once in OnCreated, raises OnMissionClaim with the
 * stored values, so the card must be updated before a press means anything.
 */
#include "menu/rewards/daily/DailyMissionListItem.h"

#include "client/tables/MissionData.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/ClaimState.h"
#include "menu/widgets/MenuUtility.h"
#include "menu/widgets/items/GenericItemDetail.h"
#include "services/schemas/MissionServiceModel.pb.h"

namespace Menu::Rewards {

using namespace Engine;
using namespace Client;
using trivanta::services::mission::model::MissionItem;

ENGINE_COMPONENT(DailyMissionListItem);
ENGINE_SHEET(DailyMissionListItem,
             "440x584 nameText / tierIconList / descriptionText:68 / progressBar / progressText / _ / missionRewards / "
             "_ / claimButton'@mission_claim'");

void DailyMissionListItem::Fields(FieldList& f) {
    constexpr int Rewards = 3;
    f("nameText", nameText)("descriptionText", descriptionText)("progressText", progressText);
    f("tierIconList", tierIconList)("missionRewards", missionRewards, Rewards)("claimButton", claimButton);
    f("claimedOverlay", claimedOverlay)("progressBar", progressBar);
}

void DailyMissionListItem::CompletePlainly() {
    constexpr float CheckSide = 150;
    DressClaimed(*claimedOverlay, CheckSide);
    claimedOverlay->SetLastSibling();
    for (const auto& reward : missionRewards) GenericItemDetail::AddTo(*reward);
}

void DailyMissionListItem::OnCreated() {
    // The fields are read at the press and not when the handler is added, so a card that is used
    // again reports its present mission. Listeners get a reference to the card's own list, which
    // the next update replaces; one that needs it later must copy it.
    claimButton->ButtonUp.Add(this, [this] { OnMissionClaim.Raise(currMissionId, currRewardItems); });
}

void DailyMissionListItem::UpdateMissionData(const MissionItem& mission, std::vector<QuantitativeItem> rewards) {
    currMissionId = mission.mission_id();
    currRewardItems = std::move(rewards);
    ShowProgress(mission);
    constexpr int Tiers = 100;  // the last two digits of a mission's id are its tier
    // An id of 1203, for instance, gives tier 3.
    tierIconList->Show(currMissionId % Tiers, MissionData::GetTotalTierDailyMission(DailyMissionId(currMissionId)));
    const ClaimState state = StateOf(mission);
    ShowClaimState(*claimButton, state);
    claimedOverlay->SetActive(state == ClaimState::Claimed);
    // Boxes without a reward are hidden. Rewards beyond the last box aren't shown, but they stay
    // in currRewardItems and go out with the claim.
    for (std::size_t i = 0; i < missionRewards.size(); ++i) {
        const bool isThere = i < currRewardItems.size();
        missionRewards[i]->GetObject().SetActive(isThere);
        if (isThere) missionRewards[i]->SetData(currRewardItems[i]);
    }
}

void DailyMissionListItem::ShowProgress(const MissionItem& mission) {
    const auto id = DailyMissionId(mission.mission_id());
    const std::string texts = MissionData::GetBulkId(id);
    const int max = MissionData::GetMaxObjectiveCount(id);
    const bool isBool = MissionData::GetDailyMissionProgressType(id) == MissionProgressType::Bool;
    const std::string description = LocalizedData::GetDailyMissionString(texts, LocalizedMissionParameter::Description);
    nameText->SetText(LocalizedData::GetDailyMissionString(texts, LocalizedMissionParameter::Name));
    // For a mission of the Bool kind the objective count goes into the description, as the
    // progress text counts just 0 or 1 of 1.
    descriptionText->SetText(isBool ? MenuUtility::FillIn(description, std::to_string(max)) : description);

    // With a maximum of 5 and a progress of 3 the card shows "( 3 / 5 )" and a bar of 0.6. A Bool
    // mission with the same maximum shows "( 0 / 1 )" until it is done.
    const int done = isBool ? int(mission.done()) : mission.progress(), needed = isBool ? 1 : max;
    // The colour follows the mission's done flag, not a comparison of the two numbers.
    progressText->SetText(
        Format("( <color={0}>{1}</color> / {2} )", mission.done() ? "#6CDEE3" : "#E96363", done, needed));
    // A needed count of 0 would divide by zero, so the divisor is at least 1.
    progressBar->SetFillAmount(static_cast<float>(done) / static_cast<float>(std::max(needed, 1)));
}

}  // namespace Menu::Rewards
