// `PreparationController`: the screen where players prepare for battles: items to buy, mantras, lines for the quick
// chat, and looks.
//
//     MenuManager::Show("preparation", {hero});            // with the builds of a hero
#include "engine/ui/Sheet.h"
#include "foundation/MenuController.h"
#include "menu/heroes/preparation/PreparationCustomizationController.h"
#include "menu/heroes/preparation/PreparationEquipmentController.h"
#include "menu/heroes/preparation/PreparationMantraController.h"
#include "menu/heroes/preparation/PreparationQuickChatController.h"

namespace Menu::Heroes::Preparation {

class PreparationController : public Foundation::TabbedMenuController {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    std::string GetDefaultTab() const override { return "equipment"; }
};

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
