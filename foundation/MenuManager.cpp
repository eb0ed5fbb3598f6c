/*
 * Keeps a stack of visits to menus, with popups over it, and brings menus into the state that
 * their place asks for. `Show` calls a screen, which puts itself on the stack through `PushMenu`.
 * `ArrangeMenus` later compares what a visit was told with what the visits above it allow, one
 * hook at a time, and tells the widgets when the menus have settled. One controller can serve
 * several visits: `contents` says which of them has it now, and the others are shown again from
 * the path and data they kept. Hooks can change the stack, so no iterator into it may be used
 * after one.
 */
#include "foundation/MenuManager.h"

#include <ranges>
#include <span>

#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/core/PlayersErrand.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/PlainLayout.h"
#include "foundation/CanvasOrder.h"
#include "foundation/ResourceManager.h"

namespace Foundation {

using Engine::Ref;
using Engine::SceneObject;

ENGINE_COMPONENT(MenuManager);

namespace {

// "shop/gems" gives "shop". Without a slash `find` gives npos, and the whole path comes back.
std::string FirstSegment(const std::string& path) { return path.substr(0, path.find('/')); }
// The added slash keeps "shop2" from lying under "shop". A path doesn't lie under itself.
bool LiesUnder(const std::string& path, const std::string& above) { return path.starts_with(above + "/"); }

// A plain window without a shade is a notice; a popup of another kind never is.
bool IsNotice(const IPopupController& popup) {
    const auto* window = Engine::As<const Engine::IPlainWindow>(&popup);
    return window && !window->HasShade();
}

}  // namespace

// The public functions come through here, so they start from a stack without menus that have been
// destroyed.
MenuManager& MenuManager::Current() {
    if (!instance) throw std::logic_error("No scene with menus is open");
    instance->DropEnded();
    return *instance;
}

// A visit goes when its controller was made but its reference is empty now. No hook is called for
// it, since there is nothing left to call. If popups ended with it and none remains, the top menu
// gets its input back.
void MenuManager::DropEnded() {
    const bool popupsEnded = popupStack.DropEnded();
    std::erase_if(menuStack, [this](const Visit& visit) {
        const auto menu = menus.find(FirstSegment(visit.path));
        return menu != menus.end() && !menu->second;
    });
    if (popupsEnded) SetTopInput(popupStack.Count() == 0);
}

// ---- Life ----

void MenuManager::OnCreated() {
    instance = this;
    for (IWidget* widget : Engine::Scenes::FindAll<IWidget>()) widgets.emplace_back(widget);
    using Engine::BackKey;
    const auto goBack = [this] {
        // A manager that has been replaced answers false and leaves Back alone.
        const bool isCurrent = instance == this;
        if (isCurrent) Back();
        return isCurrent;
    };
    backFromPopup = BackKey(BackKey::Popups, [this, goBack] {
        DropEnded();
        return popupStack.Count() > 0 && goBack();
    });
    backFromMenu = BackKey(BackKey::Screens, goBack);
    OnAwake();
}

void MenuManager::OnFrame(float) {
    DropEnded();
    OnUpdate();
}

void MenuManager::OnDestroyed() {
    // A newer manager may have taken the place already, and must keep it when the older one is
    // destroyed.
    if (instance == this) instance = nullptr;
}

// ---- Menus ----

Ref<SceneObject> MenuManager::Make(const std::string& segment, const char* ending) {
    // The segment "shop" with the ending "Canvas" loads "shopCanvas" from the bundle "menu/shop".
    const std::string bundle = "menu/" + segment;
    const auto source = ResourceManager::Load<SceneObject>(AssetSource::AssetBundle, bundle, segment + ending);
    if (!source)
        throw std::runtime_error("There is no screen \"" + segment + ending + "\" in bundle \"" + bundle + "\"");
    const Ref<SceneObject> object = Engine::Instantiate(source);
    if (auto* canvas = object->Get<Engine::Canvas>()) {
        canvas->SetCamera(uiCamera);
        // Compares the text; two `const char*` would compare addresses.
        const bool isPopup = ending == std::string_view("Popup");
        // Only an order of 0 is replaced. A screen that brings an order of its own keeps it.
        if (canvas->GetSortingOrder() == 0) canvas->SetSortingOrder(isPopup ? CanvasOrder::Popups : CanvasOrder::Menu);
    }
    return object;
}

IMenuController& MenuManager::Show(const std::string& path, const ScreenData& data) {
    MenuManager& manager = Current();
    const std::string segment = FirstSegment(path);
    if (segment.empty()) Engine::Log::Error("invalid path {}", path);
    // Creates an empty entry for a new segment. An entry whose screen was destroyed is empty too,
    // so the screen is made again in both cases.
    Ref<IMenuController>& menu = manager.menus[segment];
    if (!menu) {
        const Ref<SceneObject> object = manager.Make(segment, "Canvas");
        menu = object->Get<IMenuController>();
        if (!menu) {
            Engine::Destroy(object);
            throw std::logic_error("Screen \"" + segment + "\" has no menu controller");
        }
    }
    // A copy, because the hooks in `Show` may end this manager and its map with it.
    const Ref<IMenuController> shown = menu;
    ScreenData own = data;
    own.route = path;
    // A wish to close that was left from an earlier showing must not stop this one.
    manager.givenUp.erase(path);
    const auto outer = manager.opening.find(segment);
    // A hook may show the same segment again from within its own showing. The inner call replaces
    // the entry, and only the outermost one removes it.
    const bool isNested = outer != manager.opening.end();
    manager.opening[segment] = {path, own};
    shown->Show(path, own);
    // If the showing has led to another manager, this one may be gone and its members must not be
    // touched.
    if (instance == &manager && !isNested) manager.opening.erase(segment);
    return *shown;
}

IMenuController& MenuManager::ControllerOf(const std::string& path) {
    const auto found = menus.find(FirstSegment(path));
    if (found == menus.end() || !found->second) throw std::logic_error("Menu \"" + path + "\" was never shown");
    return *found->second;
}

// Of the visits with the same owner, only the one that was pushed or shown again last matches.
// With "hero/1" as visit 1 and "hero/2" as visit 2, both owned by "hero", `contents` holds 2, and
// visit 1 has to be shown again before it can be seen.
bool MenuManager::HoldsContent(const Visit& visit) const {
    const auto held = contents.find(visit.owner);
    return held != contents.end() && held->second == visit.number;
}

// Needs the exact path. A visit whose content was taken over by a later one doesn't count as open.
bool MenuManager::IsOpen(const std::string& path) {
    const MenuManager& manager = Current();
    return std::ranges::any_of(manager.menuStack,
                               [&](const Visit& visit) { return visit.path == path && manager.HoldsContent(visit); });
}

// Puts the path on the stack, or finds the visit that already stands for it. False when the menu
// has closed itself in the meantime; then it gets no visit.
bool MenuManager::PushMenu(const std::string& path, bool hidePrevious) {
    MenuManager& manager = Current();
    auto& stack = manager.menuStack;
    if (manager.givenUp.erase(path) > 0) {
        manager.contents.erase(path);  // the content that it held for an earlier visit is lost
        return false;
    }
    // `ShowAgain` is at work: the visit keeps its place and only takes the content back.
    const auto returned = std::ranges::find(stack, manager.returning, &Visit::number);
    if (returned != stack.end() && returned->path == path) {
        // Used up here, so that another push during the same showing is treated as an ordinary
        // one.
        manager.returning = 0;
        manager.contents[returned->owner] = returned->number;
        if (manager.popupStack.Count() > 0) manager.SetTopInput(false);
        return true;
    }
    const std::string segment = FirstSegment(path);
    const auto shown = manager.opening.find(segment);
    // What was asked for may differ from what is pushed: `Show("shop")` may push "shop/gems". The
    // visit keeps both, so that `ShowAgain` can repeat the request. A push outside of `Show` has
    // only its path and empty data.
    const auto [shownPath, data] = shown == manager.opening.end() ? std::pair(path, ScreenData()) : shown->second;
    // Below a menu that comes first, unless it is that one, or a part of it.
    const bool isSecond = HasFirst() && segment != FirstSegment(stack.back().path);
    // A second menu goes directly under the one that comes first, which stays on top.
    const auto place = stack.end() - (isSecond ? 1 : 0);
    const auto below = place == stack.begin() ? stack.end() : std::prev(place);
    if (below != stack.end() && below->path == path) {  // shown anew where it is
        below->shownPath = shownPath;
        below->data = data;
        below->told = Told::Shown;
        manager.contents[below->owner] = below->number;
        if (manager.popupStack.Count() > 0) manager.SetTopInput(false);
        return true;
    }
    // "shop/gems" pushed on "shop" is a part of it: it covers nothing, so "shop" stays shown below
    // it.
    const bool isPart = below != stack.end() && LiesUnder(path, below->path);
    const bool hasOwnContent = isPart || manager.ControllerOf(path).KeepsPages();
    // Parts, and pages of a menu that keeps its pages, own their content by full path. Other menus
    // own it by segment, so a second visit to the same segment takes the content from the first.
    const auto visit = stack.insert(place, {.number = ++manager.lastVisit,
                                            .path = path,
                                            .owner = hasOwnContent ? path : segment,
                                            .covers = isPart         ? Cover::Nothing
                                                      : hidePrevious ? Cover::Sight
                                                                     : Cover::Input,
                                            .shownPath = shownPath,
                                            .data = data});
    manager.contents[visit->owner] = visit->number;
    // The visits above the new one count one more below them now, so their order is set anew as
    // well.
    for (const Visit& moved : std::span(visit, stack.end())) manager.SetOrder(moved);
    if (manager.popupStack.Count() > 0) manager.SetTopInput(false);  // it comes up below them
    return true;
}

// The visit has to be an element of `menuStack`, since its address marks the end of those below
// it. A menu that only blocks input gets `First` plus the number of such menus below it: with two
// below, `First + 2`. `Last` is the limit, so it stays under the popups. Canvases with an order
// outside of this range are left alone.
void MenuManager::SetOrder(const Visit& visit) {
    const auto* controller = Engine::As<const Engine::Component>(&ControllerOf(visit.path));
    auto* canvas = controller->Get<Engine::Canvas>();
    constexpr int First = CanvasOrder::MenuOverOthers, Last = CanvasOrder::Popups - 1;
    const int before = canvas ? canvas->GetSortingOrder() : -1;
    if (visit.covers == Cover::Nothing || (before != CanvasOrder::Menu && (before < First || before > Last))) return;
    const auto others = std::ranges::count(std::span(menuStack.data(), &visit), Cover::Input, &Visit::covers);
    canvas->SetSortingOrder(visit.covers == Cover::Input ? std::min(First + static_cast<int>(others), Last)
                                                         : CanvasOrder::Menu);
}

// ---- What the menus hear of it ----

void MenuManager::ArrangeMenus() {
    // The limit keeps menus that open and close each other from holding up the frame for ever.
    constexpr int Enough = 200;
    for (int i = 0; i < Enough; ++i) {
        // Asked anew each time, because a hook may have ended the scene.
        if (!instance || (!instance->ArrangeNext() && !instance->TellWidgets())) return;
    }
    Engine::Log::Error("Menus go on changing each other, with \"{}\" on top", GetCurrentPath());
}

namespace {

/// After the last hook of a frame, and before animations begin.
void TellMenus() { MenuManager::ArrangeMenus(); }
ENGINE_PHASE(Engine::Phase::Layout, TellMenus, -1);

}  // namespace

/// One step at a time: a hook may change the whole stack. False when there is nothing left to tell.
bool MenuManager::ArrangeNext() {
    DropEnded();
    if (popupStack.SetWaiting(HasFirst()) && popupStack.Count() > 0) SetTopInput(false);
    // Goes from the top down. With A at the bottom, B covering sight and C covering input, C is to
    // be shown, B disabled and A hidden. Once hidden is wanted, it stays so for all below.
    Told wanted = Told::Shown;
    for (auto visit = menuStack.rbegin(); visit != menuStack.rend(); ++visit) {
        const Cover covers = visit->covers;
        // Stops after a step, since the hook may have made the iterator invalid.
        if (Arrange(*visit, wanted)) return true;
        if (covers == Cover::Sight) wanted = Told::Hidden;
        if (covers == Cover::Input && wanted == Told::Shown) wanted = Told::Disabled;
    }
    return false;
}

// Takes at most one step towards the wanted state, and answers true if it took one.
bool MenuManager::Arrange(Visit& visit, Told wanted) {
    // The controller now serves another visit, so `Hide` is not called: it would hit that one. The
    // visit is only marked, and shown again when it is to be seen.
    if (!HoldsContent(visit)) {
        visit.told = Told::Hidden;
        if (wanted != Told::Hidden) ShowAgain(visit.number);
        return wanted != Told::Hidden;
    }
    // While the visit is to stay hidden, the mark is kept for later.
    const bool isRevealed = wanted != Told::Hidden && std::exchange(visit.isRevealed, false);
    if (visit.told == wanted && !isRevealed) {
        // A popup may have ended while another menu stood above this one.
        if (wanted != Told::Shown || !visit.isBelowPopup || popupStack.Count() > 0) return false;
        SetTopInput(true);
        return true;
    }
    // Copied, and `told` is set before each hook, because the visit may no longer exist after it.
    const std::string path = visit.path;
    IMenuController& menu = ControllerOf(path);
    if (wanted == Told::Hidden) {
        visit.told = Told::Hidden;
        menu.Hide(path);
    } else if (wanted == Told::Disabled && visit.told == Told::Shown && !isRevealed) {
        visit.told = Told::Disabled;
        menu.Disable(path);
    } else if (visit.told == Told::Hidden && menu.HasMissed(path)) {
        ShowAgain(visit.number);
    } else {
        visit.told = Told::Shown;
        visit.isBelowPopup = false;
        const Engine::PlayersErrand errand;
        menu.Unhide(path);
        // `Unhide` is for a menu without popups, so an open one takes the input away again.
        if (wanted == Told::Shown && popupStack.Count() > 0) SetTopInput(false);
    }
    return true;
}

// The number has to be on the stack. The visit is copied and then looked up by number each time,
// since `Show` may move or remove it.
void MenuManager::ShowAgain(int number) {
    const auto find = [this, number] { return std::ranges::find(menuStack, number, &Visit::number); };
    const Visit visit = *find();
    find()->told = Told::Shown;
    const Engine::PlayersErrand errand;
    returning = number;
    Show(visit.shownPath, visit.data);
    returning = 0;
    const auto shown = find();
    // Either a hook has removed the visit, or it has its content and all is well.
    if (shown == menuStack.end() || HoldsContent(*shown)) return;
    menuStack.erase(shown);  // this menu can't be shown any more: the one below it comes instead
}

// ---- Back ----

void MenuManager::Leave(std::vector<Visit>::iterator visit) {
    const Visit left = *visit;
    for (auto below = menuStack.begin(); below != visit; ++below) {
        // Visits below with the same controller have to hear `Unhide` even if they count as shown.
        // When "shop/gems" leaves "shop", the latter was never hidden, and without the mark
        // `Arrange` would see nothing to do.
        below->isRevealed |= FirstSegment(below->path) == FirstSegment(left.path);
    }
    menuStack.erase(visit);
    // Only the visit that has the content may close the controller. Its entry goes first, so that
    // a lower visit with the same owner is shown again.
    if (HoldsContent(left)) {
        contents.erase(left.owner);
        ControllerOf(left.path).Close(left.path);
    }
    Tell<IMenuListener>([&left](IMenuListener& listener) { listener.OnMenuClosed(left.path); });
}

// Looks only at the top: "shop" also takes off "shop/gems" there, but a menu further down stays,
// and the answer is false.
bool MenuManager::PopMenu(const std::string& path) {
    MenuManager& manager = Current();
    auto& stack = manager.menuStack;
    if (stack.empty() || (path != stack.back().path && !LiesUnder(stack.back().path, path))) return false;
    manager.Leave(std::prev(stack.end()));
    return true;
}

bool MenuManager::Close(const std::string& path) {
    MenuManager& manager = Current();
    auto& stack = manager.menuStack;
    const auto fits = [&path](const Visit& visit) { return visit.path == path || LiesUnder(visit.path, path); };
    if (manager.opening.contains(path) && (stack.empty() || !fits(stack.back()))) {
        manager.givenUp.insert(path);  // the menu closes itself in its own `OnShow`, before it is on the stack
        return true;
    }
    bool isPart = true, hasClosed = false;
    while (isPart) {  // the parts that lie on a menu go with it
        const auto last = std::ranges::find_if(std::views::reverse(stack), fits);
        if (last == stack.rend()) break;
        // Read before `Leave` makes the iterator invalid. With "shop" and its part "shop/gems" on
        // it, closing "shop" removes the part, goes on, removes "shop" and ends. An earlier visit
        // to "shop" further down stays.
        isPart = last->covers == Cover::Nothing && last->path != path;
        hasClosed = true;
        // `base()` points one past the element that was found.
        manager.Leave(std::prev(last.base()));
    }
    if (hasClosed) return true;
    // No menu fits, so the path may be that of a popup.
    const Ref<IPopupController> popup = manager.popupStack.Find(path);
    return popup && Remove(*popup);
}

// Closes one thing, a popup before any menu, without asking whether it handles Back itself. False
// when nothing is open.
bool MenuManager::Pop() {
    MenuManager& manager = Current();
    if (manager.popupStack.Count() > 0) {
        manager.PopupClosed(*manager.popupStack.Pop());
    } else if (!manager.menuStack.empty()) {
        manager.Leave(std::prev(manager.menuStack.end()));
    } else {
        return false;
    }
    return true;
}

void MenuManager::Back() {
    MenuManager& manager = Current();
    IBackOverride* own = nullptr;
    std::string path;
    if (manager.popupStack.Count() > 0) {
        // With a popup open, the menu below isn't asked, even if the popup has no handling of its
        // own. The path stays empty.
        own = Engine::As<IBackOverride>(&manager.popupStack.Peek());
    } else if (manager.menuStack.empty()) {
        manager.BackOnRoot();
        return;
    } else {
        path = manager.menuStack.back().path;
        own = Engine::As<IBackOverride>(&manager.ControllerOf(path));
    }
    if (own) {
        own->Back(path);
    } else {
        Pop();
    }
}

bool MenuManager::HasFirst() {
    MenuManager& manager = Current();
    return !manager.menuStack.empty() && manager.ControllerOf(manager.menuStack.back().path).ComesFirst();
}

std::string MenuManager::GetCurrentPath() {
    const MenuManager& manager = Current();
    return manager.menuStack.empty() ? "" : manager.menuStack.back().path;
}

// ---- Popups ----

void MenuManager::SetTopInput(bool on) {
    // A top menu that isn't shown yet is skipped; `Arrange` sees to its input when it unhides it.
    if (menuStack.empty() || menuStack.back().told != Told::Shown || !HoldsContent(menuStack.back())) return;
    const std::string top = menuStack.back().path;
    // Noted before the hook, so that `PopupClosed` and `Arrange` know whom to give the input back
    // to.
    menuStack.back().isBelowPopup = !on;
    if (on) {
        ControllerOf(top).Enable(top);
    } else {
        ControllerOf(top).Disable(top);
    }
}

void MenuManager::OpenPopup(const std::string& path, const ScreenData& data) {
    Current().OpenPopup(path, data, &IPopupController::Open);
}

void MenuManager::OpenPopup(const std::string& path, const ScreenData& data, const ShowIt& show) {
    ScreenData own = data;
    // The popup hears its route without anything after the first slash.
    own.route = FirstSegment(path);
    const Ref<SceneObject> object = Make(own.route, "Popup");
    try {
        auto* popup = object->Get<IPopupController>();
        if (!popup) throw std::logic_error("Popup \"" + own.route + "\" has no controller");
        show(*popup, own);
        if (!object) return;  // it has closed itself in its own `OnShow`
        IsNotice(*popup) ? NoticeOpened(*popup) : PopupOpened(*popup);
    } catch (...) {  // the popup can't be shown: nothing of it stays
        Engine::Destroy(object);
        throw;
    }
}

// There is one notice at a time: a new one closes the last. Notices never enter `popupStack`, so
// they take no input from the menu, and Back passes them by.
void MenuManager::NoticeOpened(IPopupController& popup) {
    if (notice) notice->Close();
    notice = &popup;
    if (auto* canvas = Engine::As<Engine::Component>(&popup)->Get<Engine::Canvas>()) {
        canvas->SetSortingOrder(CanvasOrder::Notices);
        canvas->SetTakesTouches(false);
    }
}

void MenuManager::PopupOpened(IPopupController& popup) {
    popupStack.Push(&popup);
    if (popupStack.Count() > 0) SetTopInput(false);
}

// The popup has to be off the stack already, or the count below would still include it.
void MenuManager::PopupClosed(IPopupController& popup) {
    // Taken before `Close`, after which the popup may be gone.
    const std::string path = popup.GetPath();
    popup.Close();
    Tell<IPopupListener>([&path](IPopupListener& listener) { listener.OnPopupClosed(path); });
    if (popupStack.Count() == 0 && !menuStack.empty() && menuStack.back().isBelowPopup) SetTopInput(true);
}

bool MenuManager::Remove(IPopupController& popup) {
    MenuManager& manager = Current();
    // False for a popup that was closed before, so its listeners hear of it once.
    if (!manager.popupStack.Remove(popup)) return false;
    manager.PopupClosed(popup);
    return true;
}

// ---- Widgets ----

template <class Listener, class Call>
void MenuManager::Tell(Call call) {
    std::erase_if(widgets, [](const Ref<IWidget>& widget) { return !widget; });
    // Goes through a copy, because a widget may add or remove widgets while it is told.
    for (const Ref<IWidget>& widget : std::vector(widgets)) {
        auto* listener = Engine::As<Listener>(widget.Get());
        if (listener) Engine::Loop::Call("a widget around the menus", [&] { call(*listener); });
    }
}

// Forgets what was told, so that the widgets hear the current path at the next arranging, even if
// it is the same.
void MenuManager::UpdateWidget() { Current().toldPath.reset(); }

/// False when they know it already.
bool MenuManager::TellWidgets() {
    const std::string path = GetCurrentPath();
    if (toldPath == path) return false;
    // Set before the widgets hear it, so that a call to `UpdateWidget` from one of them isn't
    // overwritten.
    toldPath = path;
    Tell<IWidget>([&path](IWidget& widget) { widget.OnMenuChanged(path); });
    return true;
}

void MenuManager::AddWidget(IWidget& widget) { Current().widgets.emplace_back(&widget); }

void MenuManager::RemoveWidget(IWidget& widget) {
    auto& widgets = Current().widgets;
    const auto found = std::find(widgets.begin(), widgets.end(), &widget);
    if (found != widgets.end()) widgets.erase(found);
}

}  // namespace Foundation
