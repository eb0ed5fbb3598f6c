#include "foundation/MenuController.h"

#include "foundation/MenuManager.h"

namespace Foundation {

using Engine::Task;

namespace {
std::string LastSegment(const std::string& path) { return path.substr(path.find_last_of('/') + 1); }
}  // namespace

void MenuBase::OnCreated() {
    canvas = Get<Engine::Canvas>();
    canvas->SetEnabled(false);
    canvasGroup = Get<Engine::CanvasGroup>();
    SetInput(false);
}

void MenuBase::Disable(const std::string& path) {
    isCovered = true;
    SetInput(false);
    OnDisabled(path);
}

void MenuBase::Enable(const std::string& path) {
    isCovered = false;
    SetInput(true);
    OnEnabled(path);
}

// ---- Screens ----

void MenuController::OnCreated() {
    MenuBase::OnCreated();
    transitionState = &GetObject().Add<TransitionState>();
    OnAwake();
}

void MenuController::Show(const std::string& path, const ScreenData& data) { Forget(RunShow(path, data)); }
void MenuController::Hide(const std::string& path) { Forget(RunHide(path)); }
void MenuController::Unhide(const std::string& path) { Forget(RunUnhide(path)); }
void MenuController::Close(const std::string& path) { Forget(RunClose(path)); }

// Each of these ends in the state that was asked for last when another request came while it animated.

Task<void> MenuController::RunShow(std::string path, ScreenData data) {
    isCovered = false;
    showing.Renew();
    OnShow(path, data);
    if (ReportPathOnShow()) MenuManager::PushMenu(GetPath(), HidePreviousMenu());
    GetObject().SetActive(true);
    canvas->SetEnabled(true);
    if (!co_await transitionState->In()) {
        GetObject().SetActive(transitionState->ShouldActive());
        canvas->SetEnabled(transitionState->ShouldActive());
    }
    SetInput(!isCovered);
    OnShown(path, data);
}

Task<void> MenuController::RunHide(std::string path) {
    showing.Cancel();
    OnHiding(path);
    SetInput(false);
    const bool done = co_await transitionState->Out();
    canvas->SetEnabled(!done && transitionState->ShouldActive());
    OnHidden(path);
}

Task<void> MenuController::RunUnhide(std::string path) {
    isCovered = false;
    showing.Renew();
    canvas->SetEnabled(true);
    const bool done = co_await transitionState->In();
    const bool active = done || transitionState->ShouldActive();
    SetInput(active && !isCovered);
    GetObject().SetActive(active);
    OnUnhidden(path);
}

Task<void> MenuController::RunClose(std::string path) {
    showing.Cancel();
    OnClosing(path);
    SetInput(false);
    const bool done = co_await transitionState->Out();
    const bool active = !done && transitionState->ShouldActive();
    canvas->SetEnabled(active);
    GetObject().SetActive(active);
    OnClosed(path);
}

// ---- Pages ----

void SubMenuController::OnCreated() {
    MenuBase::OnCreated();
    OnAwake();
}

void SubMenuController::Show(const std::string& path, const ScreenData& data) {
    if (path == GetPath()) MenuManager::PushMenu(path, true);
    showing.Renew();
    OnShow(path, data);
    GetObject().SetActive(true);
    canvas->SetEnabled(true);
    SetInput(true);
}

void SubMenuController::Hide(const std::string& path) {
    showing.Cancel();
    SetInput(false);
    canvas->SetEnabled(false);
    OnHidden(path);
}

void SubMenuController::Unhide(const std::string& path) {
    showing.Renew();
    SetInput(true);
    canvas->SetEnabled(true);
    OnUnhidden(path);
}

void SubMenuController::Close(const std::string& path) {
    showing.Cancel();
    SetInput(false);
    canvas->SetEnabled(false);
    GetObject().SetActive(false);
    OnClosed(path);
}

// ---- Tabbed screens ----

void TabbedMenuController::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    f("tabGroup", tabGroup);
}

void TabbedMenuController::CompletePlainly() {
    if (!tabGroup) return;
    std::vector<std::string> tabs;
    for (const Engine::SceneObject* child : GetObject().GetChildren()) {
        if (const auto* page = child->Get<ISubMenuController>()) tabs.push_back(LastSegment(page->GetPath()));
    }
    tabGroup->AddPlainTabs(tabs);
}

void TabbedMenuController::OnAwake() {
    for (Engine::SceneObject* child : GetObject().GetChildren()) {
        if (auto* page = child->Get<ISubMenuController>()) subMenus[page->GetPath()] = page;
    }
    tabGroup->TabSelected.Add(this, &TabbedMenuController::TabSet);
}

ISubMenuController* TabbedMenuController::PageOf(const std::string& path) {
    if (path == GetPath()) return nullptr;
    const auto page = subMenus.find(path);
    if (page == subMenus.end()) throw std::logic_error("Screen \"" + GetPath() + "\" has no page \"" + path + "\"");
    return page->second.Get();
}

void TabbedMenuController::OnShow(const std::string& path, const ScreenData& data) {
    if (path == GetPath()) {
        tabGroup->SetSelected(GetDefaultTab());
        MenuManager::Pop(path, false);  // a page of this screen may have been left on top
        MenuManager::Show(path + "/" + GetDefaultTab(), data);
        return;
    }
    const std::string rest = path.substr(std::min(path.size(), GetPath().size() + 1));
    tabGroup->SetSelected(rest.substr(0, rest.find('/')));
    PageOf(path)->Show(path, data);
}

void TabbedMenuController::TabSet(const std::string& tab) {
    MenuManager::Pop(GetPath(), false);
    MenuManager::Show(GetPath() + "/" + tab);
}

void TabbedMenuController::OnDisabled(const std::string& path) {
    if (auto* page = PageOf(path)) page->Disable(path);
}
void TabbedMenuController::OnEnabled(const std::string& path) {
    if (auto* page = PageOf(path)) page->Enable(path);
}
void TabbedMenuController::OnHiding(const std::string& path) {
    if (auto* page = PageOf(path)) page->Hiding(path);
}
void TabbedMenuController::OnHidden(const std::string& path) {
    if (auto* page = PageOf(path)) page->Hide(path);
}
void TabbedMenuController::OnUnhidden(const std::string& path) {
    if (auto* page = PageOf(path)) page->Unhide(path);
}
void TabbedMenuController::OnClosing(const std::string& path) {
    if (auto* page = PageOf(path)) page->Closing(path);
}
void TabbedMenuController::OnClosed(const std::string& path) {
    if (auto* page = PageOf(path)) page->Close(path);
}

}  // namespace Foundation
