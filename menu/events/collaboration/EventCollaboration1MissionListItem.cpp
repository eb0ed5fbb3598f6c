/*
 * Fills one row of a mission list from an event mission and reports claims by the mission's id.
 * SetData stores the id and sets the texts and the state. The click handler is added once in
 * OnCreated and reads the stored id at the moment of the click, so a row can be given another
 * mission without a new handler. The button, the progress sign and the claimed sign share one
 * place in the row, and SetData shows exactly one of them.
 */
#include "menu/events/collaboration/EventCollaboration1MissionListItem.h"

#include "client/ids/MissionIds.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "menu/events/Paper.h"
#include "menu/events/collaboration/Tokens.h"
#include "menu/widgets/MenuUtility.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using Engine::Format;

ENGINE_COMPONENT(EventCollaboration1MissionListItem);
ENGINE_SHEET(
    EventCollaboration1MissionListItem,
    "(_:44 / _:44) rewardText:110 taskText:1 claimButton'@common_claim':190+onProgressIndicator'@eventmission_onprogress':190+"
    "claimedIndicator'@eventmission_claimed':190");

void EventCollaboration1MissionListItem::Fields(Engine::FieldList& f) {
    f("rewardText", rewardText)("taskText", taskText)("claimButton", claimButton);
    f("onProgressIndicator", onProgressIndicator)("claimedIndicator", claimedIndicator);
}

/// Looks like a slip of paper.
void EventCollaboration1MissionListItem::CompletePlainly() {
    auto& paper = GetObject().Add<Engine::Image>();
    paper.SetSprite(Engine::FindLook("bar"));
    paper.SetColor(Paper);
    for (const auto& text : {rewardText, taskText}) text->SetColor(Ink);
    for (const auto& sign : {onProgressIndicator, claimedIndicator}) sign->Add<Engine::Text>().SetColor(Ink);
}

void EventCollaboration1MissionListItem::OnCreated() {
    // The text's only sprite, so it has index 0, which the markup in SetData refers to.
    rewardText->SetSprites({LoadTokenSprite(GachaToken)});
    claimButton->ButtonUp.Add(this, [this] { ClaimClicked.Raise(missionId); });
}

void EventCollaboration1MissionListItem::SetData(const trivanta::services::event::model::EventMissionItem& mission,
                                                 int tokens) {
    missionId = mission.event_mission_id();
    const bool isDone = mission.done(), isClaimed = mission.claim_status();
    const std::string description = MenuUtility::FillIn(
        Client::LocalizedData::GetEventCollaboration1MissionString(Client::EventCollaboration1MissionId(missionId),
                                                                   Client::LocalizedMissionParameter::Description),
        std::to_string(mission.target()));
    rewardText->SetText(Format("<sprite index=0> {0}", tokens));
    // At 3 of 5 only the "3" is red and " / 5" is grey. At 5 of 5 the whole "5 / 5" is gold.
    taskText->SetText(
        Format(isDone ? "<color=#343432>{0}</color>\n<color=#B38A00>{1} / {2}</color>"
                      : "<color=#343432>{0}</color>\n<color=#D74A5F>{1}</color><color=#8F8E8A> / {2}</color>",
               description, mission.progress(), mission.target()));
    // A mission that is claimed but not done would count as not done here: the progress sign
    // shows, the other two stay hidden.
    claimButton->GetObject().SetActive(isDone && !isClaimed);
    onProgressIndicator->SetActive(!isDone);
    claimedIndicator->SetActive(isDone && isClaimed);
}

}  // namespace Menu::Events
