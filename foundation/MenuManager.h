// `MenuManager`: navigation. Screens never call each other: they ask it for a menu or a popup by route path.
//
//     MenuManager::Show("profile/overview", {userId});
//     const int choice = co_await MenuManager::ShowPopup<int>("confirmation", {text});   // -1: closed without a choice
//     MenuManager::Pop("profile", true);
//
// A path is segments joined by "/": the first names the menu (template "<segment>Canvas" in bundle "menu/<segment>"),
// further ones parts inside it. The manager keeps the stack of shown menus, the popups over them, and tells the scene's
// widgets which menu is current. There is one in every scene that shows menus.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/render/Camera.h"
#include "engine/scene/Component.h"
#include "engine/ui/PlainLayout.h"
#include "foundation/MenuInterfaces.h"
#include "foundation/PopupStack.h"

namespace Foundation {

class MenuManager : public Engine::Component, public Engine::IPlainScreen {
public:
    /// The open scene's manager, or none.
    static MenuManager* GetInstance() { return instance; }

    /// Makes the menu on first use and shows it.
    static IMenuController& Show(const std::string& path, const ScreenData& data = {});
    /// Opens a new popup; the task completes with its answer.
    template <class T>
    static Engine::Task<T> ShowPopup(const std::string& path, const ScreenData& data = {});
    /// The same for somebody who doesn't wait for the answer.
    static void OpenPopup(const std::string& path, const ScreenData& data = {});

    /// Menus report themselves by this when they are shown.
    static void PushMenu(const std::string& path, bool hidePrevious);
    /// Closes what is on top, when `path` is empty or fits it. True when something was closed.
    static bool Pop(const std::string& path, bool updateWidget);
    /// Closes one popup wherever it stands, and no other; false when it isn't open.
    static bool Remove(IPopupController& popup);
    static void Back();

    static void UpdateWidget();
    static void AddWidget(IWidget& widget);
    static void RemoveWidget(IWidget& widget);
    static void EnableBackEscape() { Current().canBackEscape = true; }
    static void DisableBackEscape() { Current().canBackEscape = false; }

    /// The path of the menu on top, or empty.
    static std::string GetCurrentPath();
    static int GetPopupCount() { return Current().popupStack.Count(); }
    Engine::Ref<Engine::Camera> GetUICamera() const { return uiCamera; }

    void OnCreated() override;
    void OnStarted() override;
    void OnFrame(float dt) override;
    void OnDestroyed() override;

protected:
    virtual void OnAwake() {}
    virtual void OnUpdate() {}
    /// Back found nothing to close.
    virtual void BackOnRoot() {}

    void Fields(Engine::FieldList& f) override { f.Link("uiCamera", uiCamera); }

private:
    static MenuManager& Current();
    /// What others destroyed leaves the stacks.
    void DropEnded();
    Engine::Ref<Engine::SceneObject> Make(const std::string& segment, const char* ending);
    using ShowIt = std::function<void(IPopupController& popup, const ScreenData& data)>;
    void OpenPopup(const std::string& path, const ScreenData& data, const ShowIt& show);
    IMenuController& ControllerOf(const std::string& path);
    /// The menus that are seen with the one on top: down to the first that hides those below it.
    std::vector<std::string> GetVisibleMenus();
    void UnhideMenus();
    void PopupOpened(IPopupController& popup);
    void PopupClosed(IPopupController& popup);
    void SetTopInput(bool on);
    template <class Listener, class Call>
    void Tell(Call call);

    inline static MenuManager* instance = nullptr;

    Engine::Ref<Engine::Camera> uiCamera;
    std::map<std::string, Engine::Ref<IMenuController>> menus;
    std::vector<Engine::Ref<IWidget>> widgets;
    std::vector<std::string> menuStack;  // the top last
    PopupStack popupStack;
    bool canBackEscape = true;
};

template <class T>
Engine::Task<T> MenuManager::ShowPopup(const std::string& path, const ScreenData& data) {
    Engine::Task<T> answer;
    Current().OpenPopup(path, data, [&answer](IPopupController& popup, const ScreenData& own) {
        auto* typed = Engine::As<ITypedPopupController<T>>(&popup);
        if (!typed) {
            throw std::logic_error("Popup \"" + own.route + "\" doesn't answer with " +
                                   std::string(Engine::TypeName<T>()));
        }
        answer = typed->Show(own);
    });
    return answer;
}

}  // namespace Foundation
