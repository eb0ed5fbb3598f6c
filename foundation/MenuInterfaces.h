// The interfaces of menus, of popups and of the widgets that stay around them, as the menu manager uses them.
#pragma once

#include <string>

#include "engine/core/Task.h"
#include "foundation/ScreenData.h"

namespace Foundation {

/// A menu. `path` is always the full route path concerned, which for a tabbed menu may be one of its pages.
class IMenuController {
public:
    virtual ~IMenuController() = default;
    virtual std::string GetPath() const = 0;
    /// Are the menus below hidden while this one is on top, or do they only take no input?
    virtual bool HidePreviousMenu() const = 0;
    /// Has it something before the player that can't wait? See MenuManager.h.
    virtual bool ComesFirst() const { return false; }
    virtual void Show(const std::string& path, const ScreenData& data) = 0;
    virtual void Disable(const std::string& path) = 0;
    virtual void Enable(const std::string& path) = 0;
    virtual void Hide(const std::string& path) = 0;
    virtual void Unhide(const std::string& path) = 0;
    virtual void Close(const std::string& path) = 0;
    /// Does each page keep its content while another one is shown? If not, a page that comes back is shown anew.
    virtual bool KeepsPages() const { return false; }
    /// Was it covered before it had loaded its content? Then it is shown anew in place of being uncovered.
    virtual bool HasMissed(const std::string& path) const { return false; }
};

/// A page inside a tabbed menu, told beforehand that its host is about to hide or close it.
class ISubMenuController : public virtual IMenuController {
public:
    virtual void Hiding(const std::string& path) = 0;
    virtual void Closing(const std::string& path) = 0;
};

/// A persistent element (header, menu bar, background) that is told which menu is current.
class IWidget {
public:
    virtual ~IWidget() = default;
    virtual void OnMenuChanged(const std::string& path) = 0;
};

/// A widget that also wants to know which menu was closed.
class IMenuListener {
public:
    virtual ~IMenuListener() = default;
    virtual void OnMenuClosed(const std::string& path) = 0;
};

/// A widget that also wants to know which popup was closed.
class IPopupListener {
public:
    virtual ~IPopupListener() = default;
    virtual void OnPopupClosed(const std::string& path) = 0;
};

/// A menu or popup that handles Back itself. A popup is given an empty path.
class IBackOverride {
public:
    virtual ~IBackOverride() = default;
    virtual void Back(const std::string& path) = 0;
};

/// A widget that hosts sub-menus of its own.
class IWidgetSubMenu {
public:
    virtual ~IWidgetSubMenu() = default;
    virtual std::string GetPath() const = 0;
    virtual void Show(const std::string& path, const ScreenData& data) = 0;
    virtual void Close(const std::string& path) = 0;
    virtual void MenuChanged(const std::string& path) = 0;
};

/// A menu whose caller can wait for it to finish.
class IAwaitable {
public:
    virtual ~IAwaitable() = default;
    virtual Engine::Task<void> GetTask() = 0;
};

/// A small modal window over the menus. The more important one of two is seen; screens use priority 0, notices and
/// errors 30 and 50, the tutorial 100.
class IPopupController {
public:
    virtual ~IPopupController() = default;
    virtual std::string GetPath() const = 0;
    virtual int GetPriority() const = 0;
    /// Shows it to somebody who doesn't wait for its answer.
    virtual void Open(const ScreenData& data) = 0;
    virtual void Hide() = 0;
    virtual void Unhide() = 0;
    /// Gives its present answer to the code that awaits it, and leaves the scene.
    virtual void Close() = 0;
};

/// A popup that answers with a T.
template <class T>
class ITypedPopupController : public virtual IPopupController {
public:
    virtual Engine::Task<T> Show(const ScreenData& data) = 0;
    void Open(const ScreenData& data) override { Engine::Forget(Show(data)); }
};

}  // namespace Foundation
