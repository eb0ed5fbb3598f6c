/*
 * Draws a mission row from the event's mission data and reports a press on its claim button.
 * `UpdateData` stores the mission's number, which the button's handler raises later through
 * `ClaimEvent`. The reward isn't part of this and is set by `ShowReward`.
 */
#include "menu/events/combination/EventType5MissionListItem.h"

#include "client/tables/MissionData.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/MenuUtility.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using namespace Client;

ENGINE_COMPONENT(EventType5MissionListItem);
ENGINE_SHEET(EventType5MissionListItem,
             "(_:44 / _:44) rewardIcon:72 descriptionText:1 "
             "claimButton'@common_claim':180+claimedText'@eventtype5_claimed':180");

void EventType5MissionListItem::OnCreated() {
    // Added once, while `missionId` may change with each `UpdateData`; the handler reads it at the
    // press, so it needs no new binding.
    claimButton->ButtonUp.Add(this, [this] { ClaimEvent.Raise(missionId); });
}

void EventType5MissionListItem::UpdateData(const EventModel::EventMissionItem& mission) {
    missionId = mission.event_mission_id();
    const auto type = EventMissionType(mission.event_mission_type());
    const bool isReached = mission.progress() >= mission.target();
    // Such a mission is either met or not, so it counts to 1 whatever its target: a progress of 10
    // out of 10 shows as 1/1, and 4 out of 10 as 0/1. Other missions show 4/10.
    const bool isOnce = MissionData::GetMissionProgressType(type) == MissionProgressType::Bool;
    const std::string words =
        MenuUtility::FillIn(LocalizedData::GetEventMissionTypeString(type, LocalizedMissionParameter::Description),
                            std::to_string(mission.target()));
    descriptionText->SetText(
        Engine::Format("{0} (<color={1}>{2}</color>/{3})", words, isReached ? "#6CDEE3" : "#E96363",
                       isOnce ? int(isReached) : mission.progress(), isOnce ? 1 : mission.target()));
    const bool isClaimed = mission.done() && mission.claim_status();
    claimButton->GetObject().SetActive(!isClaimed);
    claimedText->SetActive(isClaimed);
    // An unfinished mission keeps its button in sight but can't be claimed.
    claimButton->SetTakesInput(mission.done());
}

void EventType5MissionListItem::Fields(Engine::FieldList& f) {
    f("rewardIcon", rewardIcon)("descriptionText", descriptionText);
    f("claimButton", claimButton)("claimedText", claimedText);
}

}  // namespace Menu::Events
