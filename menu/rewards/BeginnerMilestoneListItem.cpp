/*
 * Fills one row with a milestone: its texts, progress, icon and claim button.
 * UpdateBeginnerMilestoneData stores the id, looks up texts and maximum by it, and lets StateOf
 * decide the colours, the icon and the button. A press only raises ClaimButtonPressed with the
 * stored id; the row changes nothing itself and must be given new data to show the result.
 */
#include "menu/rewards/BeginnerMilestoneListItem.h"

#include "client/tables/MissionData.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/AtOrNone.h"
#include "engine/core/Format.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/ClaimState.h"
#include "services/schemas/MissionServiceModel.pb.h"

namespace Menu::Rewards {

using namespace Engine;
using Client::BeginnerMilestoneId, Client::LocalizedMissionParameter;

ENGINE_COMPONENT(BeginnerMilestoneListItem);
ENGINE_SHEET(BeginnerMilestoneListItem,
             "missionObjectImage:72 (titleText / descriptionText):5 ('@mission_unlocks' / featureUnlocksText):3 "
             "progressText:150 claimButton'@mission_claim'");

void BeginnerMilestoneListItem::Fields(FieldList& f) {
    f("missionObjectImage", missionObjectImage).Optional("missionObjectSprites", missionObjectSprites);
    f("titleText", titleText)("descriptionText", descriptionText)("featureUnlocksText", featureUnlocksText);
    f("progressText", progressText)("claimButton", claimButton);
}

void BeginnerMilestoneListItem::CompletePlainly() {
    // The order counts: element 0 is shown before the claim, element 1 after it.
    missionObjectSprites = {FindIcon("starempty"), FindIcon("star")};
    missionObjectImage->SetSprite(missionObjectSprites.front());
    missionObjectImage->SetColor(Palette::Accent);
    featureUnlocksText->SetColor(Palette::Accent);
}

void BeginnerMilestoneListItem::OnCreated() {
    // The id is read at the press and not when the handler is added, so a row that got new data
    // raises the new id.
    claimButton->ButtonUp.Add(this, [this] { ClaimButtonPressed.Raise(missionId); });
}

void BeginnerMilestoneListItem::UpdateBeginnerMilestoneData(
    const trivanta::services::mission::model::MissionItem& mission) {
    constexpr Color Title = Color::FromBytes(239, 231, 246), Description = Color::FromBytes(162, 150, 212);
    constexpr Color ClaimedTitle = Color::FromBytes(221, 247, 255),
                    ClaimedDescription = Color::FromBytes(150, 213, 218);
    missionId = mission.mission_id();
    const auto milestone = BeginnerMilestoneId(missionId);
    const auto text = [milestone](LocalizedMissionParameter part) {
        return Client::LocalizedData::GetBeginnerMilestoneString(milestone, part);
    };
    // The maximum comes from the client's own table, while progress and state come with the
    // mission.
    const int max = Client::MissionData::GetMaxObjectiveCount(milestone);
    // Progress 2 with a maximum of 5 reads "( 2 / 5 )" with the 2 in #FF7B7B; from 5 on it turns
    // to #94FEFF. The button doesn't follow this comparison but the mission's done flag.
    progressText->SetText(Format("( <color={0}>{1}</color> / {2} )", mission.progress() < max ? "#FF7B7B" : "#94FEFF",
                                 mission.progress(), max));
    titleText->SetText(text(LocalizedMissionParameter::Name));
    descriptionText->SetText(text(LocalizedMissionParameter::Description));
    featureUnlocksText->SetText(text(LocalizedMissionParameter::FeaturesUnlock));

    const ClaimState state = StateOf(mission);
    // A milestone that can be claimed keeps the colours and icon of one in progress; only its
    // button differs.
    const bool isClaimed = state == ClaimState::Claimed;
    titleText->SetColor(isClaimed ? ClaimedTitle : Title);
    descriptionText->SetColor(isClaimed ? ClaimedDescription : Description);
    // The sprites are optional. Where the list has none for this state, the image stays as it was.
    if (const SpriteRef* sprite = AtOrNone(missionObjectSprites, isClaimed ? 1 : 0)) {
        missionObjectImage->SetSprite(*sprite);
    }
    ShowClaimState(*claimButton, state);
}

}  // namespace Menu::Rewards
