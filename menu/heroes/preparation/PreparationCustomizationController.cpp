/*
 * Joins a mount part and a map part into one page, and refreshes the cards below it whenever the
 * page is shown or unhidden.
 */
#include "menu/heroes/preparation/PreparationCustomizationController.h"

#include "engine/ui/Sheet.h"

namespace Menu::Heroes::Preparation {

FOUNDATION_PAGE("preparation/customization", PreparationCustomizationController);
ENGINE_SHEET(PreparationCustomizationController, "mount:1 map:1");

void PreparationCustomizationController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f.Child<VahanaCustomization>("mount").Child<MapCustomization>("map");
}

void PreparationCustomizationController::UpdateData() {
    // No card waits for another, and this may return before they are done.
    for (auto* card : FindAllBelow<ICustomizationListItem>(true)) Forget(card->UpdateData());
}

}  // namespace Menu::Heroes::Preparation
