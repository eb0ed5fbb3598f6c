#include "menu/heroes/preparation/PreparationController.h"

#include "engine/ui/Sheet.h"
#include "menu/heroes/preparation/PreparationCustomizationController.h"
#include "menu/heroes/preparation/PreparationEquipmentController.h"
#include "menu/heroes/preparation/PreparationMantraController.h"
#include "menu/heroes/preparation/PreparationQuickChatController.h"

namespace Menu::Heroes::Preparation {

FOUNDATION_MENU("preparation", PreparationController);
ENGINE_SHEET(PreparationController, "(tabGroup _) / (equipment+mantra+quickchat+customization):1");

void PreparationController::Fields(Engine::FieldList& f) {
    TabbedMenuController::Fields(f);
    f.Child<PreparationEquipmentController>("equipment").Child<PreparationMantraController>("mantra");
    f.Child<PreparationQuickChatController>("quickchat").Child<PreparationCustomizationController>("customization");
}

void PreparationController::CompletePlainly() {
    tabGroup->AddPlainTabs({"equipment", "mantra", "quickchat", "customization"}, "preparation_tab");
}

}  // namespace Menu::Heroes::Preparation
