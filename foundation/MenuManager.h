// `MenuManager`: navigation. Screens never call each other: they ask it for a menu or a popup by route path.
//
//     MenuManager::Show("profile/overview", {userId});
//     const int choice = co_await MenuManager::ShowPopup<int>("confirmation", {text});   // -1: closed without a choice
//     MenuManager::Close("profile");                        // that menu wherever it stands, and nothing else
//
// A path is segments joined by "/": the first names the menu (template "<segment>Canvas" in bundle "menu/<segment>"),
// further ones parts inside it. The manager keeps the stack of shown menus, the popups over them, and tells the scene's
// widgets which menu is current. There is one in every scene that shows menus.
//
// `Show` and `Close` change the stack at once. The menus that are covered or uncovered by it hear of that before the
// frame is drawn, so that a menu which closes itself and opens another one disturbs none of those below. The widgets
// hear of it then, too, and only when another menu is on top: a popup that comes or goes changes nothing for them.
// Hooks may change menus and popups as they like.
//
// A menu that was covered before it had loaded is shown anew when it is uncovered. See MenuController.h.
//
// A menu may come first for a while, since a clock runs in it. Then no popup lies over it: they wait unseen, also those
// that are opened meanwhile, and other menus come up below it.
//
// A popup without a shade is a notice: it says something for a moment, above everything, and changes nothing else. It
// takes no touch and no Back, hides no other popup, and goes when the next one comes.
#pragma once

#include <map>
#include <memory>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "engine/render/Camera.h"
#include "engine/scene/Component.h"
#include "engine/ui/BackKey.h"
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
    /// Opens a popup for somebody who doesn't wait for the answer.
    static void OpenPopup(const std::string& path, const ScreenData& data = {});

    /// Called by menus when they are shown. False when that path has closed itself before.
    static bool PushMenu(const std::string& path, bool hidePrevious);
    /// Closes the menu or popup of that name, wherever it stands, with its parts, and nothing else. Of several visits
    /// to the same menu it is the last one. False when there is none.
    static bool Close(const std::string& path);
    /// Closes what is on top, whatever it is; false when there is nothing.
    static bool Pop();
    /// Is that path on the stack, and does its menu show what it was opened for?
    static bool IsOpen(const std::string& path);
    /// Closes one popup wherever it stands, and no other; false when it isn't open.
    static bool Remove(IPopupController& popup);
    static void Back();

    /// Tells the widgets again which menu is on top, because something else has changed on which they depend.
    static void UpdateWidget();
    static void AddWidget(IWidget& widget);
    static void RemoveWidget(IWidget& widget);

    /// Keeps the phone's Back key from doing anything, until the answer's scope ends, or by `hold = {}`.
    static Engine::BackKey DisableBackEscape() {
        return {Engine::BackKey::All, [] { return true; }};
    }

    /// Does the menu on top come first?
    static bool HasFirst();
    /// The path of the menu on top, or empty.
    static std::string GetCurrentPath();
    /// Tells the menus what has changed for them. The frame loop calls this.
    static void ArrangeMenus();
    /// Of those that lie over the menus, not of those that wait until a menu comes first no longer.
    static int GetPopupCount() { return Current().popupStack.Count(); }
    Engine::Ref<Engine::Camera> GetUICamera() const { return uiCamera; }

    void OnCreated() override;
    void OnFrame(float dt) override;
    void OnDestroyed() override;

protected:
    virtual void OnAwake() {}
    virtual void OnUpdate() {}
    /// Called when Back found nothing to close.
    virtual void BackOnRoot() {}

    void Fields(Engine::FieldList& f) override { f.Link("uiCamera", uiCamera); }

private:
    friend class TabbedMenuController;

    static MenuManager& Current();
    /// Takes menus and popups that others destroyed off the stacks.
    void DropEnded();
    Engine::Ref<Engine::SceneObject> Make(const std::string& segment, const char* ending);
    using ShowIt = std::function<void(IPopupController& popup, const ScreenData& data)>;
    void OpenPopup(const std::string& path, const ScreenData& data, const ShowIt& show);
    IMenuController& ControllerOf(const std::string& path);

    /// What a menu does to those below it.
    enum class Cover : std::uint8_t { Nothing, Input, Sight };
    enum class Told : std::uint8_t { Shown, Disabled, Hidden };
    /// A place on the stack. The same menu may have several: it holds the content of one of them.
    struct Visit {
        int number;
        std::string path, owner;
        Cover covers;
        /// The data that it was shown with, so that it can be shown so again when it has had other content meanwhile.
        std::string shownPath;
        ScreenData data;
        Told told = Told::Shown;
        bool isBelowPopup = false;
        bool isRevealed = false;  // another part of the same menu was closed above it
    };
    /// Closes the menu on top if it has that name, or is a part of it.
    static bool PopMenu(const std::string& path);
    bool ArrangeNext();
    bool Arrange(Visit& visit, Told wanted);
    bool TellWidgets();
    void Leave(std::vector<Visit>::iterator visit);
    void ShowAgain(int number);
    bool HoldsContent(const Visit& visit) const;
    void SetOrder(const Visit& visit);

    void NoticeOpened(IPopupController& popup);
    void PopupOpened(IPopupController& popup);
    void PopupClosed(IPopupController& popup);
    void SetTopInput(bool on);
    template <class Listener, class Call>
    void Tell(Call call);

    inline static MenuManager* instance = nullptr;

    Engine::Ref<Engine::Camera> uiCamera;
    std::map<std::string, Engine::Ref<IMenuController>> menus;
    std::vector<Engine::Ref<IWidget>> widgets;
    std::vector<Visit> menuStack;                                       // the top last
    std::map<std::string, int> contents;                                // by owner: the visit whose content it holds
    std::map<std::string, std::pair<std::string, ScreenData>> opening;  // by first segment, while it is being shown
    std::set<std::string> givenUp;  // closed themselves before they were on the stack
    int lastVisit = 0;
    int returning = 0;  // the visit that is being shown again
    PopupStack popupStack;
    Engine::Ref<IPopupController> notice;  // not on the stack
    std::optional<std::string> toldPath;   // the menu on top, as the widgets know it
    Engine::BackKey backFromPopup, backFromMenu;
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
