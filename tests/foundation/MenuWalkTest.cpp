// Players who go anywhere at any moment, also while menus change each other: nobody ever stands before an empty screen.
#include <gtest/gtest.h>

#include <random>

#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/scene/Scene.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "foundation/Popup.h"

namespace Foundation::MenuWalkTest {

using Engine::FieldList;
using Engine::Ref;

/// A function that runs inside a hook; nothing in most walks.
std::function<void()> inHook;
// One walk's record: steps and waits, and the hooks they set off. The test clears it before each
// walk and prints it with a failure, so a failing walk can be read from its first step on.
std::string trace;

/// Hears its hooks in their order: shown or not, hidden or not.
template <class Base>
class Walked : public Base {
public:
    // The screen's own idea of its state, drawn from its hooks alone. Hear compares it with the
    // path that the manager calls current.
    bool isOpen = false, isHidden = false;
    // Gathers hooks that come out of order and is never cleared, so a slip in the middle of a walk
    // still counts at its end.
    std::string faults;

protected:
    void Fields(FieldList& f) override {
        Base::Fields(f);
        f("part", part);
    }
    // The flags change before the base class runs and before Act, because Act may start another
    // step or throw. Were they set last, a throwing hook would leave them stale and Hear would
    // report a fault that isn't there.
    void OnShow(const std::string& path, const ScreenData& data) override {
        isOpen = true;
        isHidden = false;
        Base::OnShow(path, data);
        Act("OnShow");
    }
    void OnHiding(const std::string& path) override {
        Base::OnHiding(path);
        Act("OnHiding");
    }
    void OnHidden(const std::string& path) override {
        if (!isOpen) faults += "hidden while closed; ";
        isHidden = true;
        Base::OnHidden(path);
        Act("OnHidden");
    }
    void OnUnhidden(const std::string& path) override {
        if (!isOpen) faults += "unhidden while closed; ";
        isHidden = false;
        Base::OnUnhidden(path);
        Act("OnUnhidden");
    }
    void OnClosing(const std::string& path) override {
        Base::OnClosing(path);
        Act("OnClosing");
    }
    void OnClosed(const std::string& path) override {
        isOpen = false;
        Base::OnClosed(path);
        Act("OnClosed");
    }
    // Writes the hook down before running inHook, so that a hook that throws or starts another
    // step still stands in the trace ahead of its consequences.
    void Act(const char* hook) const {
        trace += fmt::format(" {}:{}", this->GetPath(), hook);
        if (inHook) inHook();
    }
    Ref<TransitionFade> part;
};

class Home : public Walked<MenuController> {};
class Shop : public Walked<MenuController> {};
class Note : public Walked<MenuController> {
public:
    // Leaves the menu below in sight, which is why FindFault accepts other seen menus while
    // walk_note is on top.
    bool HidePreviousMenu() const override { return false; }
};
class Left : public Walked<SubMenuController> {};
class Right : public Walked<SubMenuController> {};
class Book : public TabbedMenuController {
public:
    void Fields(FieldList& f) override {
        TabbedMenuController::Fields(f);
        f.Child<Left>("left").Child<Right>("right");
        f("part", part);
    }

protected:
    std::string GetDefaultTab() const override { return "left"; }
    Ref<TransitionFade> part;
};
class Ask : public Popup<int> {};
FOUNDATION_MENU("walk_home", Home);
FOUNDATION_MENU("walk_shop", Shop);
FOUNDATION_MENU("walk_note", Note);
FOUNDATION_MENU("walk_book", Book);
FOUNDATION_PAGE("walk_book/left", Left);
FOUNDATION_PAGE("walk_book/right", Right);
FOUNDATION_POPUP("walk_ask", Ask);

class Walk {
public:
    // The same seed gives the same draws. Without actsInHooks, inHook stays empty and the hooks
    // merely write to the trace.
    explicit Walk(unsigned seed, bool actsInHooks) : numbers(seed) {
        Engine::SceneObject::Create("menus").Add<MenuManager>();
        if (!actsInHooks) return;
        // Seven of eight calls do nothing. Of the rest, one in six throws, about one hook in 48,
        // and the others take a whole step from inside the hook. While deep is set, the hooks of
        // that inner step return at once, so steps nest one level at most and can't throw from
        // here.
        inHook = [this] {
            if (deep || Below(8) != 0) return;
            if (Below(6) == 0) throw std::runtime_error("a hook that fails");
            deep = true;
            Step();
            deep = false;
        };
    }
    // The function holds this walk's address, so it must not outlive the walk.
    ~Walk() { inHook = nullptr; }

    // Gives 0 to count - 1; count must not be 0.
    int Below(std::size_t count) { return static_cast<int>(numbers() % count); }
    // Of ten kinds, 0 to 3 show a route, 4 to 6 go back, 7 closes a route and 8 opens a popup.
    // Kind 9 switches a tab, as does 8 when two popups are already open. If the book isn't fully
    // seen at that moment, the step does nothing.
    void Step() {
        const char* const routes[] = {"walk_home", "walk_shop",      "walk_note",
                                      "walk_book", "walk_book/left", "walk_book/right"};
        const std::string route = routes[Below(std::size(routes))];
        const int kind = Below(10);
        if (kind < 4) {
            trace += " " + route;
            MenuManager::Show(route);
        } else if (kind < 7) {
            trace += " back";
            MenuManager::Back();
        } else if (kind < 8) {
            trace += " pop:" + route;
            MenuManager::Close(route);
        } else if (kind < 9 && MenuManager::GetPopupCount() < 2) {
            trace += " ask";
            // Nobody waits for the answer, so the walk goes on with the popup open.
            Forget(MenuManager::ShowPopup<int>("walk_ask"));
        } else if (auto* tabs = Engine::Scenes::FindFirst<TabGroup>(); tabs && IsSeen("walk_book")) {
            trace += " tab";
            tabs->SetTab(Below(2) == 0 ? "left" : "right");
        }
    }
    // The waits reach from nothing to 1.2 seconds, so that the next step may fall into a running
    // transition. The trace rounds to tenths: 1/60 reads as 0.0s, just like 0.
    void Wait(Engine::App& app) {
        const double waits[] = {0, 1.0 / 60, 0.1, 0.3, 0.6, 1.2};
        const double wait = waits[Below(std::size(waits))];
        trace += fmt::format(" {:.1f}s", wait);
        app.Run(wait);
    }

    static Engine::Component* Find(const std::string& route) {
        for (auto* menu : Engine::Scenes::FindAll<MenuBase>(true)) {
            if (menu->GetPath() == route) return menu;
        }
        return nullptr;
    }
    // Seen means active, with its canvas enabled and all fades below it above 0.99. A menu halfway
    // through a fade isn't seen, one without fades needs just the first two, and a route that
    // isn't found is unseen.
    static bool IsSeen(const std::string& route) {
        const Engine::Component* menu = Find(route);
        if (!menu || !menu->GetObject().IsActive() || !menu->Get<Engine::Canvas>()->IsEnabled()) return false;
        return std::ranges::all_of(menu->FindAllBelow<TransitionFade>(), [](const TransitionFade* part) {
            return part->Get<Engine::CanvasGroup>()->GetAlpha() > 0.99f;
        });
    }

    /// What is wrong on the screen when everything stands still; empty when all is right.
    std::string FindFault() const {
        // Ask this after the transitions have ended, since a running fade looks like an empty
        // screen. With no current path, any of the three plain menus that is still seen counts as
        // a fault.
        const std::string top = MenuManager::GetCurrentPath();
        std::string fault;
        for (const char* route : {"walk_home", "walk_shop", "walk_note"}) {
            if (route == top && !IsSeen(route)) fault += std::string(route) + " isn't seen; ";
            if (route != top && top != "walk_note" && IsSeen(route)) fault += std::string(route) + " is still seen; ";
        }
        // The current path may name a page: for walk_book/left, both the frame walk_book and the
        // page itself must be seen.
        const bool hasBook = top.starts_with("walk_book");
        if (hasBook && !(IsSeen("walk_book") && IsSeen(top))) fault += top + " is empty; ";
        if (hasBook && IsSeen("walk_book/left") && IsSeen("walk_book/right")) fault += "both pages are seen; ";
        // An open popup may keep touches from the menu below, so they are checked without popups.
        if (!top.empty() && MenuManager::GetPopupCount() == 0) {
            if (!Find(top)->Get<Engine::CanvasGroup>()->BlocksTouches()) fault += top + " can't be touched; ";
            if (hasBook && !Find("walk_book")->Get<Engine::CanvasGroup>()->BlocksTouches()) fault += "no tabs; ";
        }
        Hear<Home>(fault, top);
        Hear<Shop>(fault, top);
        Hear<Left>(fault, top);
        Hear<Right>(fault, top);
        return fault;
    }

private:
    template <class Screen>
    static void Hear(std::string& fault, const std::string& top) {
        // A screen that doesn't exist has nothing to say. For others the recorded faults count
        // wherever they stand, but being closed or hidden is wrong just for the current one.
        auto* screen = Engine::Scenes::FindFirst<Screen>(true);
        if (!screen) return;
        fault += screen->faults;
        if (screen->GetPath() == top && (!screen->isOpen || screen->isHidden))
            fault += top + " takes itself for gone; ";
    }

    std::mt19937 numbers;
    bool deep = false;
};

TEST(MenuWalk, NeverEndsBeforeAnEmptyScreen) {
    constexpr int Walks = 100, Steps = 12;
    int failed = 0;
    // Stops after five walks with a faulty screen. Unexpected log lines fail the test too, but
    // don't count towards the five.
    for (int seed = 1; seed <= Walks && failed < 5; ++seed) {
        // The app is made before the walk, which creates scene objects in its constructor, and
        // goes after it.
        Engine::App app;
        trace.clear();
        const Engine::Log::Capture log;
        // Even seeds also act inside hooks, odd ones between the waits alone.
        Walk walk(static_cast<unsigned>(seed), seed % 2 == 0);
        for (int step = 0; step < Steps; ++step) {
            walk.Step();
            walk.Wait(app);
        }
        // Hooks must stop acting first, or the three quiet seconds could start new transitions and
        // FindFault would look too early.
        inHook = nullptr;
        app.Run(3);
        const std::string fault = walk.FindFault();
        // The walk's own exceptions are expected in the log; any other line is a failure, even if
        // the screen ends up right.
        for (const std::string& line : log.Lines()) {
            if (line.find("a hook that fails") == std::string::npos) ADD_FAILURE() << line << " on the way" << trace;
        }
        if (fault.empty()) continue;
        ++failed;
        ADD_FAILURE() << "walk " << seed << ": " << fault << " after" << trace;
    }
}

}  // namespace Foundation::MenuWalkTest
