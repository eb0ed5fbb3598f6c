// `EsportController`: all about the game's competitions. Each of its tabs is a page of its own.
#include "engine/ui/Sheet.h"
#include "foundation/MenuController.h"
#include "menu/community/esport/EsportMyDataController.h"
#include "menu/community/esport/EsportPages.h"
#include "menu/community/esport/EsportSimpleNewsController.h"

namespace Menu::Community {

// The page itself holds only the row of tabs and the six pages as children; what each tab shows
// and does is up to its own controller.
class EsportController : public Foundation::TabbedMenuController {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    std::string GetDefaultTab() const override { return "simplenews"; }
};

FOUNDATION_MENU("esport", EsportController);
ENGINE_SHEET(EsportController, "(tabGroup _) / (simplenews+overview+schedule+news+leaderboard+mydata):1");

void EsportController::Fields(Engine::FieldList& f) {
    TabbedMenuController::Fields(f);
    // The names of the children appear again in the sheet and in CompletePlainly, and
    // GetDefaultTab returns one of them. Rename or add a tab in all of these places together.
    f.Child<EsportSimpleNewsController>("simplenews").Child<EsportOverviewController>("overview");
    f.Child<EsportScheduleController>("schedule").Child<EsportNewsController>("news");
    f.Child<EsportLeaderboardController>("leaderboard").Child<EsportMyDataController>("mydata");
}

void EsportController::CompletePlainly() {
    tabGroup->AddPlainTabs({"simplenews", "overview", "schedule", "news", "leaderboard", "mydata"}, "esport_tab");
}

}  // namespace Menu::Community
