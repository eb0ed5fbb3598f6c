/*
 * Shows one of two match lists at a time. Both are gathered once, in OnAwake, through their common
 * base class. Pressing a tab closes them all, then shows the one whose GetPath() equals the tab's
 * name, so these names must agree.
 */
#include "menu/community/watch/WatchSpectateController.h"

#include "engine/ui/Sheet.h"

namespace Menu::Community {

FOUNDATION_PAGE("watch/spectate", WatchSpectateController);
ENGINE_SHEET(WatchSpectateController, "(subTab _) / (popular+ksatriya):1");

void WatchSpectateController::OnAwake() {
    for (auto* list : FindAllBelow<WatchSpectatePopularController>(true)) lists.emplace_back(list);
    subTab->TabSelected.Add(this, &WatchSpectateController::OnTabPressed);
}

void WatchSpectateController::OnTabPressed(const std::string& menu) {
    // Closes the chosen list too, so pressing the open tab again builds its tiles anew.
    CloseAll();
    subTab->SetSelected(menu);
    for (const auto& list : lists) {
        if (list->GetPath() == menu) list->Show();
    }
}

void WatchSpectateController::CloseAll() {
    for (const auto& list : lists) list->Close();
}

void WatchSpectateController::CompletePlainly() { subTab->AddPlainTabs({"popular", "ksatriya"}, "watch_tab"); }

void WatchSpectateController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f("subTab", subTab).Child<WatchSpectatePopularController>("popular");
    f.Child<WatchSpectateKsatriyaController>("ksatriya");
}

}  // namespace Menu::Community
