// The bases of all full screens: `MenuController` for a screen, `SubMenuController` for a page inside a tabbed screen,
// `TabbedMenuController` for a screen whose content is such pages.
//
// A screen fills in its content in the hooks: `OnShow` before it appears, `OnShown` when it takes input, `OnHidden` and
// `OnUnhidden` when others cover it, `OnClosed` at the end. It is made once in a scene and shown again and again. A
// screen that leads to another one at once does so in `OnShown`: before that it is still appearing.
//
// A hook always comes before the next one of its order, however fast the player is: `OnClosed` before the next
// `OnShow`. A screen that was left while it was still appearing hears neither `OnShown` nor `OnUnhidden`.
//
// What is asked while it is shown ends when it is hidden or closed, though the screen itself lives on:
//
//     const auto showing = GetShowing();
//     const auto friends = co_await SessionData::GetFriends();
//     if (showing.IsCanceled()) co_return;                      // or in a wait: co_await RealTime(5000, showing)
//
// When another screen covers this one before such work of a hook has ended, the work begins again when the screen is
// uncovered: it hears `OnShow` with the same data as before, in place of `OnUnhidden`. So nobody needs to remember
// whether a screen had loaded. An endless wait that a hook begins (an idle animation) needs another token.
#pragma once

#include <map>
#include <string_view>

#include "engine/core/Cancel.h"
#include "engine/core/RequestNumber.h"
#include "engine/scene/Component.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "foundation/MenuInterfaces.h"
#include "foundation/ScreenRegistry.h"
#include "foundation/TabGroup.h"
#include "foundation/Transition.h"

namespace Foundation {

/// What screens and pages have in common: a canvas, and a switch for their input.
class MenuBase : public Engine::Component, public virtual IMenuController {
public:
    /// The route that the class is registered with. A page's is the host's path, "/", the tab's name.
    std::string GetPath() const override { return ScreenRegistry::RouteOf(GetClassInfo()); }
    bool HidePreviousMenu() const override { return true; }
    void Disable(const std::string& path) override;
    void Enable(const std::string& path) override;
    bool HasMissed(const std::string& path) const override { return hasMissed; }
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override { f.Beside<Engine::Canvas>().Beside<Engine::CanvasGroup>(); }

    /// Canceled when the screen begins to go. Each time that it is shown has a token of its own.
    Engine::CancelToken GetShowing() const { return (isInHook ? loading : showing).GetToken(); }

protected:
    /// Called once, when the screen is made: here it binds its buttons.
    virtual void OnAwake() {}
    virtual void OnShow(const std::string& path, const ScreenData& data) {}
    virtual void OnDisabled(const std::string& path) {}
    virtual void OnEnabled(const std::string& path) {}
    virtual void OnHiding(const std::string& path) {}
    virtual void OnHidden(const std::string& path) {}
    virtual void OnUnhidden(const std::string& path) {}
    virtual void OnClosing(const std::string& path) {}
    virtual void OnClosed(const std::string& path) {}

    /// A base class whose own hooks have to run answers true for them, and calls `ReachBase()` in each: an override
    /// that forgets to call its base is logged then.
    virtual bool NeedsBase(std::string_view hook) const { return false; }
    void ReachBase() { reachedBase = true; }

    /// Calls a hook. Its error is logged with the screen's name and ends only the hook; false then.
    template <class F>
    bool Tell(std::string_view hook, F&& call) {
        const bool outer = std::exchange(reachedBase, false);
        const bool wasInHook = std::exchange(isInHook, true);
        const bool succeeded = TryTell(hook, std::forward<F>(call));
        const bool reached = std::exchange(reachedBase, outer);
        isInHook = wasInHook;
        if (succeeded && !reached && NeedsBase(hook)) LogForgotten(hook);
        return succeeded;
    }

    void SetInput(bool on) { canvasGroup->SetBlocksTouches(on); }
    void BeginShowing();
    void RenewShowing();
    void EndShowing();
    virtual bool MayTakeInput() const { return true; }

    /// Was it last asked to appear, and not to go?
    bool isWanted = false;
    /// Has another screen come above it since it began to appear?
    bool isCovered = false;

    Engine::Ref<Engine::Canvas> canvas;
    Engine::Ref<Engine::CanvasGroup> canvasGroup;

private:
    template <class F>
    bool TryTell(std::string_view hook, F&& call) {
        try {
            call();
            return true;
        } catch (...) {
            LogFailed(hook);
            return false;
        }
    }
    void LogFailed(std::string_view hook) const;
    void LogForgotten(std::string_view hook) const;

    Engine::CancelSource showing, loading;  // end together; hooks are given the second
    bool isInHook = false, hasMissed = false;
    bool reachedBase = false;
};

class MenuController : public MenuBase {
public:
    void OnCreated() final;  // screens have OnAwake
    void Show(const std::string& path, const ScreenData& data) override { Forget(RunShow(path, data)); }
    void Hide(const std::string& path) override;
    void Unhide(const std::string& path) override;
    void Close(const std::string& path) override;

protected:
    /// Does `Show` put the screen's path on the menu stack? If not, the screen puts the path of one of its pages there
    /// in `OnShow`, and appears when that is done.
    virtual bool ReportPathOnShow() const { return true; }
    virtual void OnShown(const std::string& path, const ScreenData& data) {}

    /// Calls at once the hooks that are due when the screen has gone.
    void TellLeft();

    Engine::Ref<TransitionState> transitionState;

private:
    enum class Moment : std::uint8_t { Shown, Hidden, Unhidden, Closed };
    /// A hook that comes when the animation has ended.
    struct Due {
        Moment moment;
        std::string path;
        ScreenData data;
    };

    bool MayTakeInput() const override { return isWanted && transitionState->HasArrived(); }
    Engine::Task<void> RunShow(std::string path, ScreenData data);
    /// Ends the showing of a menu that has closed itself before it was on the stack.
    void GiveUp(const std::string& path);
    Engine::Task<void> Come();
    Engine::Task<void> Go();
    /// After every animation: brings the screen into the state that was last asked for, and calls the hooks that are
    /// due.
    void Settle();
    void TellDue(std::size_t index);

    Engine::RequestNumber requests;  // a hook may ask for something else than what is being done
    std::vector<Due> due;
    bool isOpen = false;  // not closed, though perhaps hidden
};

class SubMenuController : public MenuBase, public virtual ISubMenuController {
public:
    void OnCreated() final;
    void Show(const std::string& path, const ScreenData& data) override;
    void Hide(const std::string& path) override;
    void Unhide(const std::string& path) override;
    void Close(const std::string& path) override;
    void Hiding(const std::string& path) override;
    void Closing(const std::string& path) override;

private:
    void SetSeen(bool seen);
};

class TabbedMenuController : public MenuController, public Engine::IPlainTemplate, public IBackOverride {
public:
    /// Passes Back on to a page that handles it itself.
    void Back(const std::string& path) override;
    bool HasMissed(const std::string& path) const override;
    void Hide(const std::string& path) override;
    void Unhide(const std::string& path) override;
    void Close(const std::string& path) override;
    bool KeepsPages() const override { return true; }
    /// Adds a tab for each page.
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    /// The tab that is shown when the screen itself is asked for.
    virtual std::string GetDefaultTab() const = 0;

    // An override of one of these has to call it, too.
    bool ReportPathOnShow() const override { return false; }
    void OnAwake() override;
    void OnShow(const std::string& path, const ScreenData& data) override;
    void OnDisabled(const std::string& path) override;
    void OnEnabled(const std::string& path) override;
    void OnHiding(const std::string& path) override;
    void OnHidden(const std::string& path) override;
    void OnClosing(const std::string& path) override;
    void OnClosed(const std::string& path) override;
    bool NeedsBase(std::string_view hook) const override { return hook != "OnShown" && hook != "OnUnhidden"; }
    void TabSet(const std::string& tab);

    Engine::Ref<TabGroup> tabGroup;
    std::map<std::string, Engine::Ref<ISubMenuController>> subMenus;

private:
    /// The page of that route; none for the screen's own path. A page that doesn't exist is an error.
    ISubMenuController* PageOf(const std::string& path);
    void SelectTabOf(const std::string& path);

    std::string page;  // the route of the page that is shown
};

}  // namespace Foundation
