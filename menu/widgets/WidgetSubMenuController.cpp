/*
 * Shows and closes a page by switching its canvas, its touches and its object together. From its
 * creation the page is invisible and takes no touches until Show.
 */
#include "menu/widgets/WidgetSubMenuController.h"

namespace Menu {

void WidgetSubMenuController::OnCreated() {
    canvas = Get<Engine::Canvas>();
    canvasGroup = Get<Engine::CanvasGroup>();
    canvas->SetEnabled(false);
    canvasGroup->SetBlocksTouches(false);
    OnAwake();
}

void WidgetSubMenuController::Show(const std::string& path, const Foundation::ScreenData& data) {
    // Runs first, so that a closed page is filled before it becomes visible.
    OnShow(path, data);
    GetObject().SetActive(true);
    canvas->SetEnabled(true);
    canvasGroup->SetBlocksTouches(true);
}

void WidgetSubMenuController::Close(const std::string& path) {
    canvasGroup->SetBlocksTouches(false);
    canvas->SetEnabled(false);
    GetObject().SetActive(false);
    OnClosed(path);
}

}  // namespace Menu
