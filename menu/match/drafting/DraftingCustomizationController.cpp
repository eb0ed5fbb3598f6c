/*
 * Switches between the pages beside the chosen hero. Tabs and panels are matched by name: a
 * selected tab's path is the key under which its panel is found. The controller keeps the current
 * skin and passes it to a panel whenever that is shown. Hiding switches off the canvas but
 * remembers the panel.
 */
#include "menu/match/drafting/DraftingCustomizationController.h"

#include "engine/ui/Sheet.h"
#include "menu/match/drafting/PreparationController.h"
#include "menu/match/drafting/SkinCustomizationController.h"

namespace Menu::Match {

ENGINE_COMPONENT(DraftingCustomizationController);
ENGINE_SHEET(DraftingCustomizationController, "tabbing / (preparation+customization):1");

void DraftingCustomizationController::Fields(Engine::FieldList& f) {
    f.Beside<Engine::Canvas>()("tabbing", tabbing);
    f.Child<PreparationController>("preparation").Child<SkinCustomizationController>("customization");
}

void DraftingCustomizationController::CompletePlainly() {
    tabbing->AddPlainTabs({"preparation", "customization"}, "battledrafting_");
}

void DraftingCustomizationController::OnCreated() {
    panels = KsatriyaSubPanel::FindAll(GetObject());
    tabbing->TabSelected.Add(this, &DraftingCustomizationController::TabSelected);
    Hide();
}

void DraftingCustomizationController::Show(Game::KsatriyaSkinId skin) {
    // Set before the tab, since TabSelected passes this skin to the panel.
    currentSkin = skin;
    tabbing->SetTab("preparation");
    Get<Engine::Canvas>()->SetEnabled(true);
}

void DraftingCustomizationController::Hide() {
    Get<Engine::Canvas>()->SetEnabled(false);
    if (currentPanel) currentPanel->Hide();
}

void DraftingCustomizationController::TabSelected(const std::string& path) {
    if (currentPanel) currentPanel->Hide();
    // A path without a panel gives an empty reference, and then no page is shown.
    currentPanel = panels[path];
    if (currentPanel) currentPanel->Show(currentSkin);
}

void DraftingCustomizationController::UpdateSkinSelected(Game::KsatriyaSkinId skin) {
    currentSkin = skin;
    // While the canvas is off, the skin is only remembered.
    if (currentPanel && Get<Engine::Canvas>()->IsEnabled()) currentPanel->Show(skin);
}

}  // namespace Menu::Match
