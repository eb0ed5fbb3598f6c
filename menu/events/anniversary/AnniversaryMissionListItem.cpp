/*
 * Fills one row with a mission's task, progress and first reward, and shows one of three states:
 * in progress, claimable or claimed. The row doesn't claim by itself; its button raises
 * ClaimClicked with the id that SetData stored last, and the listener does the rest.
 */
#include "menu/events/anniversary/AnniversaryMissionListItem.h"

#include "client/ids/MissionIds.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using namespace Engine;

ENGINE_COMPONENT(AnniversaryMissionListItem);
ENGINE_SHEET(AnniversaryMissionListItem,
             "896x228 itemBox missionText:1 (claimButton'@common_claim'!+claimedText'@eventmission_claimed'+"
             "onProgressText'@eventmission_onprogress'):240");

void AnniversaryMissionListItem::Fields(FieldList& f) {
    f("itemBox", itemBox)("missionText", missionText)("claimButton", claimButton);
    f("claimedText", claimedText)("onProgressText", onProgressText);
}

void AnniversaryMissionListItem::OnCreated() {
    claimButton->ButtonUp.Add(this, [this] { ClaimClicked.Raise(missionId); });
}

void AnniversaryMissionListItem::SetData(const trivanta::services::event::model::EventMissionItem& missionItem,
                                         const std::vector<Client::QuantitativeItem>& rewards) {
    missionId = missionItem.event_mission_id();
    itemBox->GetObject().SetActive(!rewards.empty());
    // Just the first reward has a place here; the check above keeps front() from being called on
    // an empty list.
    if (!rewards.empty()) itemBox->SetData(rewards.front());
    // Needs the flag and the count: 3 of 5 is still in progress even when done is set.
    const bool isDone = missionItem.done() && missionItem.progress() >= missionItem.target();
    const bool isClaimed = missionItem.claim_status();
    const std::string progress =
        Format(isDone ? "<color=#F6C25E>{0}/{1}</color>" : "<color=#F0829A>{0}</color><color=#B4B7C5>/{1}</color>",
               missionItem.progress(), missionItem.target());
    const std::string task = Client::LocalizedData::GetEventAnniversaryMissionString(
        Client::EventAnniversaryMissionId(missionId), Client::LocalizedMissionParameter::Description);
    missionText->SetText(task + "\n" + progress);
    // Exactly one of these three is active. A mission that isn't done shows as in progress, even
    // if its claim flag is set.
    claimButton->GetObject().SetActive(isDone && !isClaimed);
    claimedText->GetObject().SetActive(isDone && isClaimed);
    onProgressText->GetObject().SetActive(!isDone);
}

}  // namespace Menu::Events
