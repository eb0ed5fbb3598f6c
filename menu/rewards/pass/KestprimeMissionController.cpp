/*
 * Lists the pass's missions under a daily and a weekly tab. `OnShow` sets the daily tab, and
 * `OnTabSelected` takes the missions from `MakeKestprimeMissions` and hands each to a row. The
 * rows keep no mission: `SetData` turns one into texts and visible parts straight away.
 */
#include "menu/rewards/pass/KestprimeMissionController.h"

#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/MenuUtility.h"

namespace Menu::Rewards {

using namespace Engine;
using Client::EventMissionType;

ENGINE_COMPONENT(KestprimeMissionListItem);
ENGINE_SHEET(KestprimeMissionListItem,
             "(_:44 / _:44) missionText:4 progressText:1 primeLock:48 "
             "(claimButton'@mission_claim'+claimedText'@mission_claimed'+onProgressText'@kestprime_onprogress'):240");
FOUNDATION_PAGE("kestprime/mission", KestprimeMissionController);
ENGINE_SHEET(KestprimeMissionController, "tabbing _ / scrollRect:1");

void KestprimeMissionListItem::Fields(FieldList& f) {
    f("missionText", missionText)("progressText", progressText)("primeLock", primeLock)("claimButton", claimButton);
    f("claimedText", claimedText)("onProgressText", onProgressText);
}

// `done` and `claim` choose exactly one of three parts: not done shows the progress note, done but
// not claimed the button, done and claimed the closing text. The lock is decided apart from these.
void KestprimeMissionListItem::SetData(const KestprimeMissionItemDummyData& mission, bool isPrime) {
    using namespace Client;
    const std::string text =
        LocalizedData::GetEventMissionTypeString(mission.missionType, LocalizedMissionParameter::Description);
    missionText->SetText(MenuUtility::FillIn(text, std::to_string(mission.target)));
    // A progress of 3 towards a target of 10 reads "(3 / 10)".
    progressText->SetText(Format("({0} / {1})", mission.progress, mission.target));
    claimedText->GetObject().SetActive(mission.done && mission.claim);
    onProgressText->GetObject().SetActive(!mission.done);
    claimButton->GetObject().SetActive(mission.done && !mission.claim);
    primeLock->SetActive(mission.primeMission && !isPrime);
}

void KestprimeMissionController::Fields(FieldList& f) {
    SubMenuController::Fields(f);
    f("tabbing", tabbing)("scrollRect", scrollRect).Template("listItemPrefab", listItemPrefab);
}

// `OnTabSelected` compares with "daily", so a change of that name has to be made there and in
// `OnShow` as well.
void KestprimeMissionController::CompletePlainly() { tabbing->AddPlainTabs({"daily", "weekly"}, "kestprime_"); }

void KestprimeMissionController::OnAwake() {
    listItems.SetUp(listItemPrefab, &scrollRect->GetContent()->GetObject());
    // Must be connected before `OnShow` sets a tab, as the rows are filled from this handler.
    tabbing->TabSelected.Add(this, &KestprimeMissionController::OnTabSelected);
}

void KestprimeMissionController::OnShow(const std::string&, const Foundation::ScreenData&) { tabbing->SetTab("daily"); }

void KestprimeMissionController::OnTabSelected(const std::string& tab) {
    // Fixed for now, so each mission marked `primeMission` shows its lock.
    constexpr bool IsPrime = false;
    int place = 0;
    // Any tab other than "daily" gets the second type.
    const auto type = tab == "daily" ? EventMissionType::EMT004 : EventMissionType::EMT009;
    for (const auto& mission : MakeKestprimeMissions(type)) {
        // The place serves as the key too, so rows go by position and not by mission.
        listItems.Place(place, place)->SetData(mission, IsPrime);
        ++place;
    }
    scrollRect->SetVerticalPosition(1);
}

}  // namespace Menu::Rewards
