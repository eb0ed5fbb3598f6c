/*
 * Asks what is wrong with another player's profile and gives back a pair: the button pressed, then
 * the ticked categories as bits. AskProfileReport opens the popup by its registered name, and
 * OnShow fills in the texts and ties both options to the second half of the pair. Cancelling
 * finishes with 0 in the first half, reporting with 1.
 */
#include "menu/profile/others/ReportProfilePopup.h"

#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "services/clients/ids/PlayerReportType.h"

namespace Menu::Profile {

using Client::LocalizedData::GetLocalizedValue;
using Services::PlayerReportType;

FOUNDATION_POPUP("reportprofile", ReportProfilePopup);
FOUNDATION_EXAMPLE(ReportProfilePopup, "Rina", 3);
ENGINE_SHEET(ReportProfilePopup,
             "900x0 #'@profile_report' / reportPlayerName / ('@profile_badname' _ optInappropriateName) / "
             "('@profile_badpicture' _ optInappropriateProfilePic) / reportLeft / "
             "cancelButton'@common_cancel' reportButton'@profile_report'!");

Engine::Task<std::pair<int, int>> AskProfileReport(std::string playerName, int reportsLeft) {
    // OnShow reads these by position: the name at 0, the reports left at 1.
    return Foundation::MenuManager::ShowPopup<std::pair<int, int>>("reportprofile", {playerName, reportsLeft});
}

void ReportProfilePopup::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    f("reportPlayerName", reportPlayerName)("reportLeft", reportLeft);
    f("optInappropriateName", optInappropriateName)("optInappropriateProfilePic", optInappropriateProfilePic);
    f("cancelButton", cancelButton)("reportButton", reportButton);
}

void ReportProfilePopup::OnShow(const Foundation::ScreenData& data) {
    reportPlayerName->SetText(Engine::Format("{0} <color=#FFCF73>{1}</color>",
                                             GetLocalizedValue("reportplayer_reportplayername"),
                                             data.Get<std::string>(0)));
    reportLeft->SetText(Engine::Format("{0} {1}", GetLocalizedValue("reportplayer_reportleft"), data.Get<int>(1)));
    Follow(optInappropriateName, int(PlayerReportType::IaprName));
    Follow(optInappropriateProfilePic, int(PlayerReportType::IaprProfilePic));
    cancelButton->ButtonUp.Add(this, [this] { End(0); });
    reportButton->ButtonUp.Add(this, [this] { End(1); });
    // Both options start switched off, so there is nothing to report until Follow's handler sees a
    // category.
    reportButton->DisableInput();
}

// Each option sets or clears its own category. Both on give IaprName | IaprProfilePic; switching
// the name off again leaves IaprProfilePic. The reset comes before the handler is added, so it
// doesn't run it.
void ReportProfilePopup::Follow(const Engine::Ref<Foundation::ToggleButton>& option, int category) {
    option->SetValue(false);
    option->ValueChanged.Add(this, [this, category](bool on) {
        answer.second = on ? answer.second | category : answer.second & ~category;
        reportButton->SetTakesInput(answer.second != 0);
    });
}

}  // namespace Menu::Profile
