/*
 * Fills one mission's card with its texts, picture and progress, and shows either the go button or
 * the completed mark. SetData stores the mission's id, and the click handler added once in
 * OnCreated reads it at the time of the click, so a card can be filled again without a new
 * handler. The card doesn't open anything itself: whoever listens to GoClicked gets the id and
 * decides where to lead.
 */
#include "menu/events/NewPlayerMissionListItem.h"

#include "client/ClientResourceManager.h"
#include "client/ids/MissionIds.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "menu/events/DayColor.h"
#include "menu/widgets/MenuUtility.h"
#include "services/schemas/MissionServiceModel.pb.h"

namespace Menu::Events {

using enum Client::LocalizedMissionParameter;
using Client::LocalizedData::GetNewPlayerMissionString;

ENGINE_COMPONENT(NewPlayerMissionListItem);
ENGINE_SHEET(NewPlayerMissionListItem,
             "430x740 _ / missionIcon:180 / _ / missionNameText / missionDescriptionText / _ / missionProgressText / "
             "missionProgressIndicator / _:20 / "
             "(goButton'@eventnewplayermission_go'+completedIndicator'@eventnewplayermission_done'):88");

void NewPlayerMissionListItem::Fields(Engine::FieldList& f) {
    f("missionIcon", missionIcon)("missionNameText", missionNameText);
    f("missionDescriptionText", missionDescriptionText)("missionProgressIndicator", missionProgressIndicator);
    f("missionProgressText", missionProgressText)("goButton", goButton)("completedIndicator", completedIndicator);
}

void NewPlayerMissionListItem::OnCreated() {
    goButton->ButtonUp.Add(this, [this] { GoClicked.Raise(missionId); });
}

void NewPlayerMissionListItem::SetData(const trivanta::services::mission::model::NewPlayerMissionItem& mission, int day,
                                       bool isLocked) {
    constexpr int LongTarget = 1000;
    missionId = mission.mission_id();
    const int progress = isLocked ? 0 : mission.progress(), target = mission.target();
    // Both conditions are needed. On a locked day progress counts as 0, so a mission with target 5
    // stays open here even if the message says 5 and done.
    const bool isCompleted = progress >= target && mission.done();
    completedIndicator->SetActive(isCompleted);
    goButton->GetObject().SetActive(!isCompleted);
    // Targets from 1000 go on a line of their own: 0 of 1500 reads "0/", then "1500" below.
    const std::string targetText = (target >= LongTarget ? "\n" : "") + std::to_string(target);
    missionProgressText->SetText(Engine::Format(
        isCompleted ? "<color=#6BF3FF>{0}/{1}</color>" : "<color=#D9485D>{0}</color>/{1}", progress, targetText));
    // A target of 0 can't be divided by, so the bar is then simply full or empty.
    missionProgressIndicator->SetFillAmount(target > 0 ? float(progress) / float(target) : float(isCompleted));

    const auto id = Client::NewPlayerMissionId(missionId);
    missionNameText->SetText(GetNewPlayerMissionString(id, Name));
    missionDescriptionText->SetText(
        MenuUtility::FillIn(GetNewPlayerMissionString(id, Description), std::to_string(target)));
    missionIcon->SetSprite(Client::ClientResourceManager::LoadSprite("menu/newplayermission", TextOf(id)));
    missionProgressIndicator->SetColor(GetDayColor(day));
}

}  // namespace Menu::Events
