#include "menu/runes/YantraController.h"

#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "menu/runes/RuneInventoryController.h"
#include "menu/runes/WhiteRuneListController.h"
#include "menu/runes/YantraForgeController.h"
#include "menu/runes/YantraMergeController.h"
#include "menu/runes/YantraOverviewController.h"
#include "menu/runes/YantraRecommendationController.h"

namespace Menu::Runes {

FOUNDATION_MENU("yantra", YantraController);
ENGINE_SHEET(YantraController, "(tabGroup _) / (overview+whiterune+forge+merge+recommendation+runeinventory):1");

void YantraController::Fields(Engine::FieldList& f) {
    TabbedMenuController::Fields(f);
    f.Child<YantraOverviewController>("overview").Child<WhiteRuneListController>("whiterune");
    f.Child<YantraForgeController>("forge").Child<YantraMergeController>("merge");
    f.Child<YantraRecommendationController>("recommendation").Child<RuneInventoryController>("runeinventory");
}

void YantraController::CompletePlainly() {
    tabGroup->AddPlainTabs({"overview", "whiterune", "forge", "merge", "recommendation", "runeinventory"},
                           "yantra_tab");
}

void YantraController::Back(const std::string& path) {
    const auto page = subMenus.find(path);
    auto* own = page == subMenus.end() ? nullptr : Engine::As<Foundation::IBackOverride>(page->second.Get());
    own ? own->Back(path) : void(Foundation::MenuManager::Pop(path, true));
}

}  // namespace Menu::Runes
