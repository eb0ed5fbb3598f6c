// The bases of all full screens: `MenuController` for a screen, `SubMenuController` for a page inside a tabbed screen,
// `TabbedMenuController` for a screen whose content is such pages.
//
// A screen fills in its content in the hooks: `OnShow` before it appears, `OnShown` when it takes input, `OnHidden` and
// `OnUnhidden` when others cover it, `OnClosed` at the end. It is made once in a scene and shown again and again. What
// leads to another screen at once does so in `OnShown`: before that the screen is still on its way up.
//
// What is asked while it is shown ends when it is hidden or closed, though the screen itself lives on:
//
//     const auto showing = GetShowing();
//     const auto friends = co_await SessionData::GetFriends();
//     if (showing.IsCanceled()) co_return;                      // or in a wait: co_await RealTime(5000, showing)
#pragma once

#include <map>

#include "engine/core/Cancel.h"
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
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override { f.Beside<Engine::Canvas>().Beside<Engine::CanvasGroup>(); }

    /// Canceled when the screen begins to go. Each time that it is shown has a token of its own.
    Engine::CancelToken GetShowing() const { return showing.GetToken(); }

protected:
    /// Once, when the screen is made: here it binds its buttons.
    virtual void OnAwake() {}
    virtual void OnShow(const std::string& path, const ScreenData& data) {}
    virtual void OnDisabled(const std::string& path) {}
    virtual void OnEnabled(const std::string& path) {}
    virtual void OnHiding(const std::string& path) {}
    virtual void OnHidden(const std::string& path) {}
    virtual void OnUnhidden(const std::string& path) {}
    virtual void OnClosing(const std::string& path) {}
    virtual void OnClosed(const std::string& path) {}

    void SetInput(bool on) { canvasGroup->SetBlocksTouches(on); }
    /// Has something come above it since it began to appear?
    bool isCovered = false;
    Engine::CancelSource showing;

    Engine::Ref<Engine::Canvas> canvas;
    Engine::Ref<Engine::CanvasGroup> canvasGroup;
};

class MenuController : public MenuBase {
public:
    void Show(const std::string& path, const ScreenData& data) override;
    void Hide(const std::string& path) override;
    void Unhide(const std::string& path) override;
    void Close(const std::string& path) override;

    void OnCreated() override;

protected:
    /// Does `Show` put the screen's path on the menu stack?
    virtual bool ReportPathOnShow() const { return true; }
    virtual void OnShown(const std::string& path, const ScreenData& data) {}

    Engine::Ref<TransitionState> transitionState;

private:
    Engine::Task<void> RunShow(std::string path, ScreenData data);
    Engine::Task<void> RunHide(std::string path);
    Engine::Task<void> RunUnhide(std::string path);
    Engine::Task<void> RunClose(std::string path);
};

class SubMenuController : public MenuBase, public virtual ISubMenuController {
public:
    void Show(const std::string& path, const ScreenData& data) override;
    void Hide(const std::string& path) override;
    void Unhide(const std::string& path) override;
    void Close(const std::string& path) override;
    void OnCreated() override;
    void Hiding(const std::string& path) override { OnHiding(path); }
    void Closing(const std::string& path) override { OnClosing(path); }
};

class TabbedMenuController : public MenuController, public Engine::IPlainTemplate {
public:
    /// A tab for each page.
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    /// The tab that is shown when the screen itself is asked for.
    virtual std::string GetDefaultTab() const = 0;

    bool ReportPathOnShow() const override { return false; }
    void OnAwake() override;
    void OnShow(const std::string& path, const ScreenData& data) override;
    void OnDisabled(const std::string& path) override;
    void OnEnabled(const std::string& path) override;
    void OnHiding(const std::string& path) override;
    void OnHidden(const std::string& path) override;
    void OnUnhidden(const std::string& path) override;
    void OnClosing(const std::string& path) override;
    void OnClosed(const std::string& path) override;
    void TabSet(const std::string& tab);

    Engine::Ref<TabGroup> tabGroup;
    std::map<std::string, Engine::Ref<ISubMenuController>> subMenus;

private:
    /// The page of that route; none for the screen's own path. A page that doesn't exist is an error.
    ISubMenuController* PageOf(const std::string& path);
};

}  // namespace Foundation
