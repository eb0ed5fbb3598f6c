#include "foundation/MenuManager.h"

#include "engine/core/Log.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Input.h"
#include "foundation/CanvasOrder.h"
#include "foundation/ResourceManager.h"

namespace Foundation {

using Engine::Ref;
using Engine::SceneObject;

ENGINE_COMPONENT(MenuManager);

namespace {

std::string FirstSegment(const std::string& path) { return path.substr(0, path.find('/')); }
bool LiesUnder(const std::string& path, const std::string& above) { return path.starts_with(above + "/"); }

}  // namespace

MenuManager& MenuManager::Current() {
    if (!instance) throw std::logic_error("No scene with menus is open");
    instance->DropEnded();
    return *instance;
}

void MenuManager::DropEnded() {
    const bool popupsEnded = popupStack.DropEnded();
    const std::size_t menusEnded = std::erase_if(menuStack, [this](const std::string& path) {
        const auto menu = menus.find(FirstSegment(path));
        return menu != menus.end() && !menu->second;
    });
    if (menusEnded > 0) UnhideMenus();
    if (popupsEnded) SetTopInput(true);
    if (menusEnded > 0 || popupsEnded) UpdateWidget();
}

// ---- Life ----

void MenuManager::OnCreated() {
    instance = this;
    for (IWidget* widget : Engine::Scenes::FindAll<IWidget>()) widgets.emplace_back(widget);
    OnAwake();
}

void MenuManager::OnStarted() { UpdateWidget(); }

void MenuManager::OnFrame(float) {
    DropEnded();
    if (canBackEscape && Engine::Input::WentDown(Engine::Key::Escape)) Back();
    OnUpdate();
}

void MenuManager::OnDestroyed() {
    if (instance == this) instance = nullptr;
}

// ---- Menus ----

Ref<SceneObject> MenuManager::Make(const std::string& segment, const char* ending) {
    const std::string bundle = "menu/" + segment;
    const auto source = ResourceManager::Load<SceneObject>(AssetSource::AssetBundle, bundle, segment + ending);
    if (!source)
        throw std::runtime_error("There is no screen \"" + segment + ending + "\" in bundle \"" + bundle + "\"");
    const Ref<SceneObject> object = Engine::Instantiate(source);
    if (auto* canvas = object->Get<Engine::Canvas>()) {
        canvas->SetCamera(uiCamera);
        const bool isPopup = ending == std::string_view("Popup");
        if (canvas->GetSortingOrder() == 0) canvas->SetSortingOrder(isPopup ? CanvasOrder::Popups : CanvasOrder::Menu);
    }
    return object;
}

IMenuController& MenuManager::Show(const std::string& path, const ScreenData& data) {
    MenuManager& manager = Current();
    const std::string segment = FirstSegment(path);
    if (segment.empty()) Engine::Log::Error("invalid path {}", path);
    Ref<IMenuController>& menu = manager.menus[segment];
    if (!menu) {
        const Ref<SceneObject> object = manager.Make(segment, "Canvas");
        menu = object->Get<IMenuController>();
        if (!menu) {
            Engine::Destroy(object);
            throw std::logic_error("Screen \"" + segment + "\" has no menu controller");
        }
    }
    const Ref<IMenuController> shown = menu;
    ScreenData own = data;
    own.route = path;
    shown->Show(path, own);
    return *shown;
}

IMenuController& MenuManager::ControllerOf(const std::string& path) {
    const auto found = menus.find(FirstSegment(path));
    if (found == menus.end() || !found->second) throw std::logic_error("Menu \"" + path + "\" was never shown");
    return *found->second;
}

std::vector<std::string> MenuManager::GetVisibleMenus() {
    std::vector<std::string> visible;
    for (auto path = menuStack.rbegin(); path != menuStack.rend(); ++path) {
        visible.push_back(*path);
        if (ControllerOf(*path).HidePreviousMenu()) break;
    }
    return visible;
}

void MenuManager::PushMenu(const std::string& path, bool hidePrevious) {
    MenuManager& manager = Current();
    if (!manager.menuStack.empty()) {
        const std::string top = manager.menuStack.back();
        if (top == path) return;
        if (LiesUnder(path, top)) {
            // A part of the current menu covers nothing.
        } else if (!hidePrevious) {
            manager.ControllerOf(top).Disable(top);
        } else {
            for (const std::string& visible : manager.GetVisibleMenus()) manager.ControllerOf(visible).Hide(visible);
        }
    }
    manager.menuStack.push_back(path);
    if (manager.popupStack.Count() > 0) manager.SetTopInput(false);  // it comes up below them
    UpdateWidget();
}

void MenuManager::UnhideMenus() {
    if (menuStack.empty()) return;
    bool isTop = true;
    for (const std::string& visible : GetVisibleMenus()) {
        ControllerOf(visible).Unhide(visible);
        if (!std::exchange(isTop, false)) ControllerOf(visible).Disable(visible);  // as it was below the one above it
    }
}

bool MenuManager::Pop(const std::string& path, bool updateWidget) {
    MenuManager& manager = Current();
    if (manager.popupStack.Count() > 0) {
        const std::string top = manager.popupStack.Peek().GetPath();
        if (!path.empty() && top != path && LiesUnder(top, path)) return false;
        const Ref<IPopupController> popup = manager.popupStack.Pop();
        manager.PopupClosed(*popup);
    } else {
        if (manager.menuStack.empty()) return false;
        const std::string top = manager.menuStack.back();
        if (!path.empty() && path != top && !LiesUnder(top, path)) return false;
        manager.menuStack.pop_back();
        manager.ControllerOf(top).Close(top);
        manager.Tell<IMenuListener>([&top](IMenuListener& listener) { listener.OnMenuClosed(top); });
        manager.UnhideMenus();
    }
    if (updateWidget) UpdateWidget();
    return true;
}

void MenuManager::Back() {
    MenuManager& manager = Current();
    IBackOverride* own = nullptr;
    std::string path;
    if (manager.popupStack.Count() > 0) {
        own = Engine::As<IBackOverride>(&manager.popupStack.Peek());
    } else if (manager.menuStack.empty()) {
        manager.BackOnRoot();
        return;
    } else {
        path = manager.menuStack.back();
        own = Engine::As<IBackOverride>(&manager.ControllerOf(path));
    }
    if (own) {
        own->Back(path);
    } else {
        Pop("", true);
    }
}

std::string MenuManager::GetCurrentPath() {
    const MenuManager& manager = Current();
    return manager.menuStack.empty() ? "" : manager.menuStack.back();
}

// ---- Popups ----

void MenuManager::SetTopInput(bool on) {
    if (menuStack.empty()) return;
    const std::string top = menuStack.back();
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
    own.route = FirstSegment(path);
    const Ref<SceneObject> object = Make(own.route, "Popup");
    try {
        auto* popup = object->Get<IPopupController>();
        if (!popup) throw std::logic_error("Popup \"" + own.route + "\" has no controller");
        show(*popup, own);
        if (object) PopupOpened(*popup);  // else it has had nothing to ask
    } catch (...) {                       // it can't be shown: nothing of it stays
        Engine::Destroy(object);
        throw;
    }
}

void MenuManager::PopupOpened(IPopupController& popup) {
    SetTopInput(false);
    popupStack.Push(&popup);
    UpdateWidget();
}

void MenuManager::PopupClosed(IPopupController& popup) {
    const std::string path = popup.GetPath();
    popup.Close();
    Tell<IPopupListener>([&path](IPopupListener& listener) { listener.OnPopupClosed(path); });
    SetTopInput(true);
}

bool MenuManager::Remove(IPopupController& popup) {
    MenuManager& manager = Current();
    if (!manager.popupStack.Remove(popup)) return false;
    manager.PopupClosed(popup);
    UpdateWidget();
    return true;
}

// ---- Widgets ----

template <class Listener, class Call>
void MenuManager::Tell(Call call) {
    std::erase_if(widgets, [](const Ref<IWidget>& widget) { return !widget; });
    for (const Ref<IWidget>& widget : std::vector(widgets)) {
        auto* listener = Engine::As<Listener>(widget.Get());
        if (listener) Engine::Loop::Call("a widget around the menus", [&] { call(*listener); });
    }
}

void MenuManager::UpdateWidget() {
    const std::string path = GetCurrentPath();
    Current().Tell<IWidget>([&path](IWidget& widget) { widget.OnMenuChanged(path); });
}

void MenuManager::AddWidget(IWidget& widget) { Current().widgets.emplace_back(&widget); }

void MenuManager::RemoveWidget(IWidget& widget) {
    auto& widgets = Current().widgets;
    const auto found = std::find(widgets.begin(), widgets.end(), &widget);
    if (found != widgets.end()) widgets.erase(found);
}

}  // namespace Foundation
