/*
 * Fills a panel with a milestone's texts, missions and rewards, and reports a press on its claim
 * button as an event for the owner to handle. CompletePlainly builds the canvas and the window,
 * and OnCreated connects the button. SetData can be called repeatedly to refill the same widgets;
 * it stores the two ids that a press sends, so the press concerns the milestone shown last.
 * SetParent is a separate step that hangs the panel on a milestone of the map.
 */
#include "menu/events/map/EventType4MilestoneDetail.h"

#include "client/ids/EventIds.h"
#include "client/tables/MissionData.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Look.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "foundation/CanvasOrder.h"
#include "menu/events/RewardTiles.h"
#include "menu/events/map/MilestonePlace.h"
#include "menu/widgets/MenuUtility.h"
#include "menu/widgets/trade/Rewards.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using namespace Engine;
using namespace Client;
using enum LocalizedMissionParameter;
using Client::LocalizedData::GetEventType4MilestoneString, Client::LocalizedData::GetLocalizedValue;

ENGINE_COMPONENT(EventType4MilestoneDetail);
ENGINE_SHEET(EventType4MilestoneDetail,
             "_:76 [#nameText / entryText / storyText / missionDoneIconList0:40 missionTextList0 / "
             "missionDoneIconList1:40 missionTextList1 / missionDoneIconList2:40 missionTextList2 / _ / {rewardList} / "
             "(_ claimButton'@common_claim'!+onProgressText'@eventmission_onprogress'+"
             "completedText'@eventmission_claimed' _)] _:76");

void EventType4MilestoneDetail::Fields(FieldList& f) {
    // These are the panel's capacity and match the three mission rows of the sheet above. A fourth
    // mission in the data would not be shown.
    constexpr int Missions = 3, Rewards = 3;
    f("nameText", nameText)("entryText", entryText)("storyText", storyText);
    f("missionTextList", missionTextList, Missions)("missionDoneIconList", missionDoneIconList, Missions);
    f("rewardList", rewardList, Rewards)("claimButton", claimButton);
    f("completedText", completedText)("onProgressText", onProgressText);
    f.Optional("missionDoneSprite", missionDoneSprite).Optional("missionUndoneSprite", missionUndoneSprite);
}

void EventType4MilestoneDetail::CompletePlainly() {
    constexpr Vec2 Size{836, 620};  // with room at the sides, so that the milestone isn't covered
    auto& canvas = GetObject().Add<Canvas>();
    // The panel becomes a child of a milestone, so without a sorting order of its own, parts of
    // the map that are drawn later could cover it.
    canvas.SetOverridesSorting(true);
    canvas.SetSortingOrder(Foundation::CanvasOrder::InsideMenu);
    GetObject().GetRect()->SetSizeDelta(Size);
    missionDoneSprite = FindIcon("check");
    missionUndoneSprite = FindIcon("minus");
    ArrangePlainly(GetObject(), false);
    // The road isn't seen through it.
    constexpr float Shadow = 10;
    SceneObject& window = SceneObject::Create("Window", GetObject().Find("Ground/Panel"));
    window.GetRect()->Stretch();
    // Stretched and then pushed out by 10 on each side, the window is 20 wider and 20 higher than
    // its parent.
    window.GetRect()->SetOffsets({-Shadow, -Shadow}, {Shadow, Shadow});
    window.Add<Image>().SetSprite(FindLook("window"));
}

void EventType4MilestoneDetail::OnCreated() {
    claimButton->ButtonUp.Add(this, [this] { ClaimRewardPressed.Raise(userMilestoneId, milestoneId); });
}

void EventType4MilestoneDetail::SetData(int mapId, const EventMapMilestone& data) {
    userMilestoneId = data.user_milestone_id();
    milestoneId = data.milestones_id();
    const auto id = EventType4MilestoneId(milestoneId);
    nameText->SetText(GetEventType4MilestoneString(id, Name));
    storyText->SetText(GetEventType4MilestoneString(id, Description));
    entryText->SetText(Format("{0} {1} {2} {3}", GetLocalizedValue("eventtype4_chapter"), mapId,
                              GetLocalizedValue("eventtype4_entry"), GetEntryNumber(milestoneId)));
    ShowMissions(data);
    ShowInTiles(rewardList, ToItems(data.rewards()));
    // Exactly one of the three shows: the progress text while the milestone isn't done, the button
    // when it is done but unclaimed, and the completed text when it is both.
    claimButton->GetObject().SetActive(data.done() && !data.claim());
    completedText->SetActive(data.done() && data.claim());
    onProgressText->SetActive(!data.done());
}

void EventType4MilestoneDetail::ShowMissions(const EventMapMilestone& data) {
    // Texts and icons are used in pairs, so the shorter list sets the limit and the index is valid
    // in both.
    const auto count = std::min(missionTextList.size(), missionDoneIconList.size());
    for (std::size_t i = 0; i < count; ++i) {
        // Rows beyond the data are hidden, not just skipped, because the panel is reused and they
        // may hold a mission of the milestone shown before.
        const bool isThere = int(i) < data.mission_list_size();
        missionTextList[i]->GetObject().SetActive(isThere);
        missionDoneIconList[i]->GetObject().SetActive(isThere);
        if (!isThere) continue;
        const auto& mission = data.mission_list(int(i));
        const auto type = EventMissionType(mission.mission_type());
        const bool isDone = mission.progress() >= mission.target();
        const bool isOnce = MissionData::GetMissionProgressType(type) == MissionProgressType::Bool;
        const std::string words = MenuUtility::FillIn(LocalizedData::GetEventMissionTypeString(type, Description),
                                                      Format("<color=#FFD76C>{0}</color>", mission.target()));
        // A Bool mission reads as 0 or 1 of 1, whatever its numbers: progress 3 of 5 gives "0 /
        // 1", and 5 of 5 gives "1 / 1". Others show the raw values without a cap, so 7 of 5 reads
        // "7 / 5". The words before the bracket carry the real target in both cases.
        missionTextList[i]->SetText(Format("{0} ( <color={1}>{2}</color> / {3} )", words,
                                           isDone ? "#6CDEE3" : "#E96363", isOnce ? int(isDone) : mission.progress(),
                                           isOnce ? 1 : mission.target()));
        missionDoneIconList[i]->SetSprite(isDone ? missionDoneSprite : missionUndoneSprite);
    }
}

void EventType4MilestoneDetail::SetParent(RectTransform& milestone) {
    constexpr Vec2 Middle{0.5f, 0.5f};
    GetObject().SetParent(&milestone.GetObject(), false);
    RectTransform& rect = *GetObject().GetRect();
    // The pivot is the corner that touches the milestone. At x of 0 or more it is the right edge,
    // so the panel reaches to the left; at an anchored y above 0 it is the top, so the panel hangs
    // below. A milestone at height 135 has its panel underneath, one at -245 above. On the plain
    // road the anchored x is positive for all milestones and couldn't tell the sides apart, so x
    // comes from GetPosition.
    rect.SetPivot({milestone.GetPosition().x >= 0 ? 1.0f : 0.0f, milestone.GetAnchoredPosition().y > 0 ? 1.0f : 0.0f});
    rect.SetAnchors(Middle, Middle);
    // With the anchors in the middle and no offset, the chosen corner lies on the milestone's
    // centre.
    rect.SetAnchoredPosition({0, 0});
}

}  // namespace Menu::Events
