/*
 * Runs menus through showing, covering, hiding and closing, and tells their hooks at the right
 * moment. A screen changes its state at once but tells the later hooks from the queue `due`, which
 * `Settle` works through when a transition is over. Hooks may call back into the menus, so a
 * screen's steps take a request number and give up when a newer one has come. A tabbed screen
 * passes the hooks on to the page whose path they carry, and its pages have no transition of their
 * own.
 */
#include "foundation/MenuController.h"

#include "engine/core/Log.h"
#include "engine/core/Loop.h"
#include "foundation/MenuManager.h"

namespace Foundation {

using Engine::Task;

namespace {
// Without a slash, `npos + 1` wraps to 0 and the whole path is returned.
std::string LastSegment(const std::string& path) { return path.substr(path.find_last_of('/') + 1); }
}  // namespace

void MenuBase::OnCreated() {
    canvas = Get<Engine::Canvas>();
    canvas->SetEnabled(false);
    canvasGroup = Get<Engine::CanvasGroup>();
    SetInput(false);
}

void MenuBase::BeginShowing() {
    isWanted = true;
    isCovered = false;
    // Work that a tabbed screen began for itself goes on while its pages change.
    if (!KeepsPages() || showing.IsCanceled()) RenewShowing();
}

void MenuBase::RenewShowing() {
    showing.Renew();
    loading.Renew();
    hasMissed = false;
}

void MenuBase::EndShowing() {
    if (showing.IsCanceled()) return;
    // Asked before `Cancel`: tokens still out here stand for loading that is cut short.
    hasMissed = loading.HasTokens();
    showing.Cancel();
    loading.Cancel();
}

void MenuBase::Disable(const std::string& path) {
    isCovered = true;
    SetInput(false);
    Tell("OnDisabled", [&] { OnDisabled(path); });
}

void MenuBase::Enable(const std::string& path) {
    isCovered = false;
    SetInput(MayTakeInput());
    Tell("OnEnabled", [&] { OnEnabled(path); });
}

void MenuBase::LogFailed(std::string_view hook) const {
    Engine::Loop::LogError(fmt::format("{}::{}", GetClassInfo().name, hook));
}

void MenuBase::LogForgotten(std::string_view hook) const {
    Engine::Log::Error("{}::{} doesn't call its base's {}, which has work to do", GetClassInfo().name, hook, hook);
}

// ---- Screens ----

void MenuController::OnCreated() {
    MenuBase::OnCreated();
    transitionState = &GetObject().Add<TransitionState>();
    Tell("OnAwake", [this] { OnAwake(); });
}

Task<void> MenuController::RunShow(std::string path, ScreenData data) {
    const auto show = [&] { return Tell("OnShow", [&] { OnShow(path, data); }); };
    if (!ReportPathOnShow() && path == GetPath()) {  // it shows one of its pages, which brings the screen up
        if (GetShowing().IsCanceled()) RenewShowing();
        if (show() && isWanted && isOpen) due.push_back({Moment::Shown, path, data});
        co_return;
    }
    const auto request = requests.Next();
    // Hidden and closed moments that wait for a transition are told first, so that a screen hears
    // the end of its last showing before the next begins. Such a hook may itself show or close the
    // screen, hence the check that follows.
    TellLeft();
    if (!request.IsLatest()) co_return;
    const bool wasWanted = isWanted;
    BeginShowing();
    const bool succeeded = show();
    if (!request.IsLatest()) co_return;
    // In a screen with pages, the page may be open though the rest has failed.
    const bool stands = !ReportPathOnShow() ? MenuManager::IsOpen(path)
                                            : succeeded && MenuManager::PushMenu(GetPath(), HidePreviousMenu());
    if (!request.IsLatest()) co_return;
    if (!stands) {
        // `BeginShowing` has set this to true; a refused screen goes back to what it was, so one
        // that was wanted before stays so.
        isWanted = wasWanted;
        // Only a screen whose `OnShow` went through but which wasn't put on the stack has to undo
        // it, by way of `OnClosing` and `OnClosed`.
        if (succeeded && ReportPathOnShow()) GiveUp(path);
        co_return;
    }
    due.push_back({Moment::Shown, path, data});
    co_await Come();
}

void MenuController::GiveUp(const std::string& path) {
    EndShowing();
    Tell("OnClosing", [&] { OnClosing(path); });
    Tell("OnClosed", [&] { OnClosed(path); });
}

void MenuController::Hide(const std::string& path) {
    const auto request = requests.Next();
    TellLeft();
    if (!request.IsLatest()) return;
    isWanted = false;
    // A screen with pages may merely be changing them: its next page can make it wanted again
    // before `Settle`, which otherwise ends the showing.
    if (!KeepsPages()) EndShowing();
    // A screen that hasn't heard yet that it was uncovered doesn't hear either that it is covered again.
    const auto isReturn = [&](const Due& each) { return each.moment == Moment::Unhidden && each.path == path; };
    // With pages, the page was already told when the screen was uncovered, without waiting for the
    // queue, so it has to hear the hiding too.
    if (std::erase_if(due, isReturn) == 0 || KeepsPages()) {
        due.push_back({Moment::Hidden, path, {}});
        Tell("OnHiding", [&] { OnHiding(path); });
    }
    // `OnHiding` may have shown the screen again; then it mustn't start to leave.
    if (request.IsLatest()) Forget(Go());
}

void MenuController::Unhide(const std::string& path) {
    const auto request = requests.Next();
    TellLeft();
    if (!request.IsLatest()) return;
    isWanted = true;
    isCovered = false;
    // One that was seen below another goes on with what it has asked; a `RequestNumber` keeps older answers out.
    if (GetShowing().IsCanceled()) RenewShowing();
    due.push_back({Moment::Unhidden, path, {}});
    Forget(Come());
}

void MenuController::Close(const std::string& path) {
    const auto request = requests.Next();
    TellLeft();
    if (!request.IsLatest()) return;
    isWanted = isOpen = false;
    if (!KeepsPages()) EndShowing();
    // `OnShown` and `OnUnhidden` that still wait are dropped: a screen closed while it comes in
    // goes straight to `OnClosing` and `OnClosed`.
    std::erase_if(due, [&](const Due& each) { return each.path == path; });
    due.push_back({Moment::Closed, path, {}});
    Tell("OnClosing", [&] { OnClosing(path); });
    if (request.IsLatest()) Forget(Go());
}

Task<void> MenuController::Come() {
    isOpen = true;
    GetObject().SetActive(true);
    canvas->SetEnabled(true);
    co_await transitionState->In();
    Settle();
}

Task<void> MenuController::Go() {
    SetInput(false);
    co_await transitionState->Out();
    Settle();
}

// Both transitions end here, and what counts is `isWanted` now and not which of them ended. If a
// screen is hidden and shown again before it is gone, the late end of `Go` finds it wanted and
// doesn't switch it off.
void MenuController::Settle() {
    if (isWanted) {
        if (!transitionState->HasArrived()) return;
        // Each hook told next may hide the screen again, so `isWanted` is asked before every one;
        // the rest then waits in the queue.
        SetInput(!isCovered);
        while (!due.empty() && isWanted) TellDue(0);
    } else if (!transitionState->IsLeaving()) {
        EndShowing();
        canvas->SetEnabled(false);
        // A hidden screen stays active with its canvas off; only a closed one is deactivated.
        if (!isOpen) GetObject().SetActive(false);
        TellLeft();
        // Asked again, as a hook of `TellLeft` may have opened the screen anew, with moments in
        // the queue that belong to that showing.
        if (!isOpen && !isWanted) due.clear();
    }
}

// From `Shown a`, `Hidden b`, `Closed c` it tells the second and third and leaves the first. Each
// call of `TellDue` takes one out, so starting over doesn't repeat any.
void MenuController::TellLeft() {
    for (std::size_t i = 0; i < due.size();) {
        if (due[i].moment == Moment::Hidden || due[i].moment == Moment::Closed) {
            TellDue(i);
            i = 0;  // the hook may have changed anything
        } else {
            ++i;
        }
    }
}

void MenuController::TellDue(std::size_t index) {
    // Copied and taken out before the hook runs: the hook may change the queue, and a nested pass
    // mustn't tell the same moment twice.
    const Due told = due[index];
    due.erase(due.begin() + static_cast<std::ptrdiff_t>(index));
    switch (told.moment) {
        case Moment::Shown:
            Tell("OnShown", [&] { OnShown(told.path, told.data); });
            break;
        case Moment::Hidden:
            Tell("OnHidden", [&] { OnHidden(told.path); });
            break;
        case Moment::Unhidden:
            Tell("OnUnhidden", [&] { OnUnhidden(told.path); });
            break;
        case Moment::Closed:
            Tell("OnClosed", [&] { OnClosed(told.path); });
            break;
    }
}

// ---- Pages ----

void SubMenuController::OnCreated() {
    MenuBase::OnCreated();
    Tell("OnAwake", [this] { OnAwake(); });
}

void SubMenuController::SetSeen(bool seen) {
    SetInput(seen);
    canvas->SetEnabled(seen);
}

void SubMenuController::Show(const std::string& path, const ScreenData& data) {
    BeginShowing();
    // Only the page itself goes on the stack here; a deeper path below it doesn't.
    if (path == GetPath()) MenuManager::PushMenu(path, true);
    // A page that fails shows as much as it has: else there would be nothing at all between the tabs.
    if (isWanted) Tell("OnShow", [&] { OnShow(path, data); });
    if (!isWanted) return;  // the page was left meanwhile
    GetObject().SetActive(true);
    SetSeen(true);
}

// First half of leaving: work is canceled while the page stays in sight; `Hide` takes it away once
// the screen tells `OnHidden`.
void SubMenuController::Hiding(const std::string& path) {
    isWanted = false;
    EndShowing();
    Tell("OnHiding", [&] { OnHiding(path); });
}

void SubMenuController::Closing(const std::string& path) {
    isWanted = false;
    EndShowing();
    Tell("OnClosing", [&] { OnClosing(path); });
}

void SubMenuController::Hide(const std::string& path) {
    SetSeen(false);
    Tell("OnHidden", [&] { OnHidden(path); });
}

void SubMenuController::Unhide(const std::string& path) {
    isWanted = true;
    isCovered = false;
    if (GetShowing().IsCanceled()) RenewShowing();
    GetObject().SetActive(true);
    SetSeen(true);
    Tell("OnUnhidden", [&] { OnUnhidden(path); });
}

void SubMenuController::Close(const std::string& path) {
    SetSeen(false);
    GetObject().SetActive(false);
    Tell("OnClosed", [&] { OnClosed(path); });
}

// ---- Tabbed screens ----

void TabbedMenuController::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    f("tabGroup", tabGroup);
}

bool TabbedMenuController::HasMissed(const std::string& path) const {
    const auto concerned = subMenus.find(path);
    return MenuController::HasMissed(path) || (concerned != subMenus.end() && concerned->second->HasMissed(path));
}

void TabbedMenuController::Back(const std::string& path) {
    auto* own = Engine::As<IBackOverride>(PageOf(path));
    own ? own->Back(path) : void(MenuManager::Close(path));
}

void TabbedMenuController::CompletePlainly() {
    if (!tabGroup) return;
    std::vector<std::string> tabs;
    for (const Engine::SceneObject* child : GetObject().GetChildren()) {
        if (const auto* each = child->Get<ISubMenuController>()) tabs.push_back(LastSegment(each->GetPath()));
    }
    tabGroup->AddPlainTabs(tabs);
}

void TabbedMenuController::OnAwake() {
    ReachBase();
    for (Engine::SceneObject* child : GetObject().GetChildren()) {
        if (auto* each = child->Get<ISubMenuController>()) subMenus[each->GetPath()] = each;
    }
    tabGroup->TabSelected.Add(this, &TabbedMenuController::TabSet);
}

ISubMenuController* TabbedMenuController::PageOf(const std::string& path) {
    // Null stands for the screen itself, so the hooks below pass nothing on for its own path.
    if (path == GetPath()) return nullptr;
    const auto found = subMenus.find(path);
    if (found == subMenus.end()) throw std::logic_error("Screen \"" + GetPath() + "\" has no page \"" + path + "\"");
    return found->second.Get();
}

void TabbedMenuController::SelectTabOf(const std::string& path) {
    // For the screen `shop`, `shop/offers/3` is cut to `offers/3` and then to `offers`; for `shop`
    // alone `min` keeps `substr` from throwing and the name is empty.
    const std::string rest = path.substr(std::min(path.size(), GetPath().size() + 1));
    tabGroup->SetSelected(rest.substr(0, rest.find('/')));
}

void TabbedMenuController::TabSet(const std::string& tab) {
    const std::string path = GetPath() + "/" + tab;
    PageOf(path);  // throws before anything is closed for a page that doesn't exist
    MenuManager::PopMenu(GetPath());
    MenuManager::Show(path);
}

void TabbedMenuController::OnShow(const std::string& path, const ScreenData& data) {
    ReachBase();
    // The screen's own path only leads on to its default tab, which comes back here with the path
    // of the page.
    if (path == GetPath()) {
        tabGroup->SetSelected(GetDefaultTab());
        MenuManager::PopMenu(path);  // a page of this screen may have been left on top
        MenuManager::Show(path + "/" + GetDefaultTab(), data);
        return;
    }
    ISubMenuController& shown = *PageOf(path);
    page = path;
    SelectTabOf(path);
    shown.Show(path, data);
}

// While another page stands, only the page that goes or comes is concerned, and not the screen.

void TabbedMenuController::Hide(const std::string& path) {
    if (path == page) return MenuController::Hide(path);
    Tell("OnHiding", [&] { OnHiding(path); });
    // Asked again, since `OnHiding` may have brought this page back as the current one.
    if (path != page) Tell("OnHidden", [&] { OnHidden(path); });
}

void TabbedMenuController::Close(const std::string& path) {
    if (path == page) return MenuController::Close(path);
    Tell("OnClosing", [&] { OnClosing(path); });
    if (path != page) Tell("OnClosed", [&] { OnClosed(path); });
}

void TabbedMenuController::Unhide(const std::string& path) {
    TellLeft();  // of the page that stood in its place
    // The hooks just told may have closed it.
    if (!MenuManager::IsOpen(path)) return;
    page = path;
    SelectTabOf(path);
    MenuController::Unhide(path);
    if (auto* back = PageOf(path); back && page == path) back->Unhide(path);  // now: else the screen comes up empty
}

void TabbedMenuController::OnDisabled(const std::string& path) {
    ReachBase();
    if (auto* concerned = PageOf(path)) concerned->Disable(path);
}
void TabbedMenuController::OnEnabled(const std::string& path) {
    ReachBase();
    if (auto* concerned = PageOf(path)) concerned->Enable(path);
}
void TabbedMenuController::OnHiding(const std::string& path) {
    ReachBase();
    if (auto* concerned = PageOf(path)) concerned->Hiding(path);
}
void TabbedMenuController::OnHidden(const std::string& path) {
    ReachBase();
    if (auto* concerned = PageOf(path)) concerned->Hide(path);
}
void TabbedMenuController::OnClosing(const std::string& path) {
    ReachBase();
    if (auto* concerned = PageOf(path)) concerned->Closing(path);
}
void TabbedMenuController::OnClosed(const std::string& path) {
    ReachBase();
    if (auto* concerned = PageOf(path)) concerned->Close(path);
}

}  // namespace Foundation
