/*
 * Shows one milestone as a lantern, whose picture, touch input and red dot follow from the
 * milestone's data and two flags, whether it is open and whether its detail is shown. SetData only
 * stores the milestone; SwitchMissionState then works out whether it is open, and reads the data
 * without a check, so it has to come second. Every change of a flag ends in ShowState, which draws
 * everything anew. A touch also raises MissionPressed, while ResetState changes the look without
 * telling the listeners.
 */
#include "menu/events/map/EventType4MissionListItem.h"

#include "client/ClientResourceManager.h"
#include "engine/scene/RectTransform.h"
#include "menu/widgets/RedDotNotification.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using namespace Engine;

ENGINE_COMPONENT(EventType4MissionListItem);

void EventType4MissionListItem::Fields(FieldList& f) {
    f("missionImage", missionImage)("detailButton", detailButton);
    f.Optional("activeSprite", activeSprite).Optional("normalSprite", normalSprite);
    f.Optional("activeDoneSprite", activeDoneSprite).Optional("normalDoneSprite", normalDoneSprite);
    f.Optional("passiveSprite", passiveSprite).Optional("rewardDot", rewardDot);
}

/// A lantern, which is lit once its reward was claimed.
void EventType4MissionListItem::CompletePlainly() {
    const auto load = [](const char* name) {
        return Client::ClientResourceManager::LoadSprite("menu/eventscenery", name);
    };
    activeSprite = load("MilestoneActive");
    normalSprite = load("MilestoneNormal");
    activeDoneSprite = load("MilestoneActiveDone");
    normalDoneSprite = load("MilestoneNormalDone");
    passiveSprite = load("MilestonePassive");
    missionImage->GetObject().GetRect()->Stretch();
    missionImage->SetSprite(passiveSprite);
    // The picture and the button cover the same area, so the picture leaves the touches to the
    // button.
    missionImage->SetTakesTouches(false);
    detailButton->GetObject().GetRect()->Stretch();
    detailButton->GetInputArea()->SetAlpha(0);
}

void EventType4MissionListItem::OnCreated() {
    detailButton->ButtonUp.Add(this, &EventType4MissionListItem::OnDetailPressed);
    // A template may bring its own dot; one is added only where none was bound.
    if (!rewardDot) {
        rewardDot = &AddRedDot(GetObject());
        rewardDot->GetRect()->SetAnchoredPosition({-24, -24});  // on the edge of the round lantern
    }
    ShowState();  // the milestone's data may have come already
}

void EventType4MissionListItem::SetData(int mapId, const EventMapMilestone& milestone) {
    currentMapId = mapId;
    // A new object each time instead of a change in place, since OnDetailPressed may still hold
    // the old one while its listeners run.
    currentData = std::make_shared<const EventMapMilestone>(milestone);
}

void EventType4MissionListItem::SwitchMissionState(bool prevMilestoneDone) {
    const bool isClaimed = currentData->done() && currentData->claim();
    // A claimed milestone stays open whatever the one before it says, but a user_milestone_id of 0
    // keeps it closed in any case. With id 7, not done and the previous one done, it opens; with
    // the previous one not done either, it stays passive.
    isOpen = currentData->user_milestone_id() != 0 && (isClaimed || prevMilestoneDone);
    ShowState();
}

void EventType4MissionListItem::ResetState() {
    isShowingDetail = false;
    ShowState();
}

void EventType4MissionListItem::ShowState() {
    // isOpen comes first in the condition: it is false until SwitchMissionState has run, so
    // currentData isn't touched while it is still null, as it can be when OnCreated calls this.
    const bool isDone = isOpen && currentData->done(), isClaimed = isDone && currentData->claim();
    detailButton->SetTakesInput(isOpen);
    if (rewardDot) rewardDot->SetActive(isDone && !isClaimed);
    missionImage->SetSprite(!isOpen           ? passiveSprite
                            : isShowingDetail ? (isClaimed ? activeDoneSprite : activeSprite)
                                              : (isClaimed ? normalDoneSprite : normalSprite));
}

void EventType4MissionListItem::OnDetailPressed() {
    // Flipped before the event is raised, so that listeners who ask IsOpened get the new state.
    isShowingDetail = !isShowingDetail;
    ShowState();
    const auto data = currentData;  // a listener may load the map again
    MissionPressed.Raise(isShowingDetail, currentMapId, *data, *GetObject().GetRect());
}

}  // namespace Menu::Events
