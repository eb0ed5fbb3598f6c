// `YantraController`: the rune screen. Each of its tabs is a page of its own.
//
//     MenuManager::Show("yantra");                              // the player's rune pages
//     MenuManager::Show("yantra/recommendation");
#include "engine/ui/Sheet.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/runes/RuneInventoryController.h"
#include "menu/runes/WhiteRuneListController.h"
#include "menu/runes/YantraForgeController.h"
#include "menu/runes/YantraMergeController.h"
#include "menu/runes/YantraOverviewController.h"
#include "menu/runes/YantraRecommendationController.h"

namespace Menu::Runes {

// Gathers six rune pages into one tabbed menu, registered under the path "yantra". Fields binds
// each page as a child under its tab name, and CompletePlainly gives the tab group the same six
// names. The sheet lists them once more, so a page that is added or renamed has to change in all
// three places.
class YantraController : public Foundation::TabbedMenuController {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    // Has to be one of the names bound in Fields.
    std::string GetDefaultTab() const override { return "overview"; }
};

FOUNDATION_MENU("yantra", YantraController);
ENGINE_SHEET(YantraController, "(tabGroup _) / (overview+whiterune+forge+merge+recommendation+runeinventory):1");

void YantraController::Fields(Engine::FieldList& f) {
    // The base class binds its own fields first; the pages are added to them.
    TabbedMenuController::Fields(f);
    f.Child<YantraOverviewController>("overview").Child<WhiteRuneListController>("whiterune");
    f.Child<YantraForgeController>("forge").Child<YantraMergeController>("merge");
    f.Child<YantraRecommendationController>("recommendation").Child<RuneInventoryController>("runeinventory");
}

void YantraController::CompletePlainly() {
    tabGroup->AddPlainTabs({"overview", "whiterune", "forge", "merge", "recommendation", "runeinventory"},
                           "yantra_tab");
}

}  // namespace Menu::Runes
