/*
 * Turns a `MasteryMission` into a row: level, description, count and one sign for its state.
 * `SetData` also remembers the mission's id, which the claim button passes on through
 * `ClaimPressed`; the reward itself isn't handled here.
 */
#include "menu/heroes/MasteryMissionListItem.h"

#include "client/tables/MissionData.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/MenuUtility.h"

namespace Menu::Heroes {

using namespace Engine;
using Client::MissionStatus;

ENGINE_COMPONENT(MasteryMissionListItem);
ENGINE_SHEET(MasteryMissionListItem,
             "(_:44 / _:44) lockImage:56 missionLevel:140 missionContent:3 missionProgress:1 "
             "claimButton'@common_claim'+onProgress'@mastery_onprogress'+claimed'@mastery_claimed'");

void MasteryMissionListItem::Fields(FieldList& f) {
    f("missionLevel", missionLevel)("missionContent", missionContent)("missionProgress", missionProgress);
    f("onProgress", onProgress)("claimed", claimed)("claimButton", claimButton)("lockImage", lockImage);
}

void MasteryMissionListItem::OnCreated() {
    // Reads `missionId` at the press, so it is the one from the latest `SetData`.
    claimButton->ButtonUp.Add(this, [this] { ClaimPressed.Raise(missionId); });
}

void MasteryMissionListItem::SetData(const MasteryMission& mission) {
    missionId = mission.id;
    missionLevel->SetText(Client::Say("Level {0}", mission.level));
    // The description is looked up by the bulk id and has a gap for the count, which `FillIn`
    // closes with the mission's goal, such as 10.
    const std::string text = Client::LocalizedData::GetKsatriyaMasteryMissionString(
        Client::MissionData::GetBulkId(missionId), Client::LocalizedMissionParameter::Description);
    missionContent->SetText(MenuUtility::FillIn(text, std::to_string(mission.maxClearedCount)));
    missionProgress->SetText(Format("{0}/{1}", mission.currentClearedCount, mission.maxClearedCount));
    // Each state switches on one of the four objects and switches off the rest, so a row that is
    // used again keeps no old sign.
    claimButton->GetObject().SetActive(mission.status == MissionStatus::CanClaim);
    onProgress->GetObject().SetActive(mission.status == MissionStatus::OnProgress);
    claimed->GetObject().SetActive(mission.status == MissionStatus::Claimed);
    lockImage->GetObject().SetActive(mission.status == MissionStatus::Locked);
}

}  // namespace Menu::Heroes
