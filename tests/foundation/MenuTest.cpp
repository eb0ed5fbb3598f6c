/*
 * Drives the MenuManager through its static calls and through touches, with small menus, tabs and
 * popups registered here under their paths. The menus derived from Noting write each hook they
 * hear into one shared list, so a test can check the order of hooks across several screens. The
 * fixture Menus sets up the app and the manager and clears that list for each test. Time is moved
 * on by hand with Run and RunFrames, which lets a test act in the middle of an animation or within
 * a single frame. The popups hand their answers back as tasks, which the tests read with Get when
 * they are done.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/scene/Scene.h"
#include "engine/ui/TouchDriver.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "foundation/PagedGuide.h"
#include "foundation/Popup.h"

namespace Foundation::MenuTest {

using Engine::App;
using Engine::FieldList;
using Engine::Ref;
using testing::ElementsAre;

// Shared by all screens, because the order between them matters. The fixture clears it at its
// start, and some tests again before the part they check.
std::vector<std::string> heard;

// A layer between a screen and its base that notes a hook and then passes it on. The note comes
// first, so the list shows the order of the calls even if the base fails.
template <class Base>
class Noting : public Base {
protected:
    void OnShow(const std::string& path, const ScreenData& data) override {
        Note("show", path);
        Base::OnShow(path, data);
        shownNumber = data.GetOr<int>(0, 0);
        // Thrown after the base has run and the number is stored, so that a number below zero
        // plays a hook that fails halfway. Without data the number is 0 and nothing is thrown.
        if (shownNumber < 0) throw std::runtime_error("a number below zero");
    }
    void OnHidden(const std::string& path) override {
        Note("hidden", path);
        Base::OnHidden(path);
    }
    void OnUnhidden(const std::string& path) override {
        Note("unhidden", path);
        Base::OnUnhidden(path);
    }
    void OnClosed(const std::string& path) override {
        Note("closed", path);
        Base::OnClosed(path);
    }
    void Note(const char* what, const std::string& path) { heard.push_back(what + (" " + path)); }

public:
    int shownNumber = 0;
};

class A : public Noting<MenuController> {
public:
    void Fields(FieldList& f) override {
        MenuController::Fields(f);
        f("button", button)("part", part);
    }
    Ref<Button> button;
    Ref<TransitionFade> part;
};
class B : public Noting<MenuController> {};
class C : public Noting<MenuController> {
public:
    // Leaves the menu below in sight, though that one gets no touches meanwhile.
    bool HidePreviousMenu() const override { return false; }
};
class Urgent : public C {
public:
    // Follows a flag, so a test can take the priority away while the menu is still up.
    bool ComesFirst() const override { return isUrgent; }
    void Fields(FieldList& f) override {
        C::Fields(f);
        f("button", button);
    }
    Ref<Button> button;
    bool isUrgent = true;
};
FOUNDATION_MENU("urgent", Urgent);
FOUNDATION_MENU("a", A);
FOUNDATION_MENU("b", B);
FOUNDATION_MENU("c", C);

class First : public Noting<SubMenuController> {};
class Second : public Noting<SubMenuController> {};
class Tabs : public Noting<TabbedMenuController> {
public:
    void Fields(FieldList& f) override {
        TabbedMenuController::Fields(f);
        // The names of the children are the last parts of the paths "tabs/first" and
        // "tabs/second", by which the pages are registered below.
        f.Child<First>("first").Child<Second>("second")("part", part);
    }
    Ref<TransitionFade> part;

protected:
    std::string GetDefaultTab() const override { return "first"; }
    void OnShown(const std::string& path, const ScreenData&) override { Note("shown", path); }
};
FOUNDATION_MENU("tabs", Tabs);
FOUNDATION_PAGE("tabs/first", First);
FOUNDATION_PAGE("tabs/second", Second);

class Question : public Popup<int> {
public:
    // The -1 is the answer when the popup goes without Finish, for example by Back.
    Question() : Popup(-1) {}
    void Fields(FieldList& f) override {
        Popup::Fields(f);
        f("yes", yes);
    }
    Ref<Button> yes;
    int number = 0;

protected:
    void OnShow(const ScreenData& data) override {
        // Wants exactly an int. Anything else throws here, and the error goes on to the caller of
        // ShowPopup.
        number = data.Get<int>(0);
        yes->ButtonUp.Add(this, [this] { Finish(number); });
    }
};
FOUNDATION_POPUP("question", Question);

class Notice : public Popup<bool> {
public:
    Notice() : Popup(false, 50) {}
    void End() { Finish(true); }

protected:
    void OnShow(const ScreenData& data) override {
        // With data of any kind the notice ends inside its own OnShow, before it could be seen.
        if (!data.IsEmpty()) End();
    }
};
FOUNDATION_POPUP("notice", Notice);

/// A short notice, which has no shade.
class Line : public Popup<int> {
public:
    Line() : Popup(-1, 30) {}
    // Without a shade, touches go through to the menu below, and Back passes this popup over.
    bool HasShade() const override { return false; }
    void End() { Finish(0); }
};
FOUNDATION_POPUP("line", Line);

class Guide : public PagedGuide {
public:
    using PagedGuide::exitButton, PagedGuide::nextButton, PagedGuide::prevButton;
};
FOUNDATION_MENU("guide", Guide);

/// A popup that does at its start and end what a test wants.
class Odd : public Popup<int> {
public:
    using Act = std::function<void(Odd&)>;
    // They are static because the manager creates the popup and OnShow may run before a test can
    // get hold of it. They outlive the popup, so each case has to set both, if only to empty.
    inline static Act shown, closing;

    Odd() : Popup(-1) {}
    void End(int value) { Finish(value); }

protected:
    void OnShow(const ScreenData&) override {
        if (shown) shown(*this);
    }
    void OnClose() override {
        if (closing) closing(*this);
    }
};
FOUNDATION_POPUP("odd", Odd);

/// Reads something when it is shown, as screens do.
class Reading : public Noting<MenuController> {
public:
    inline static double seconds = 1;
    int known = 0;

protected:
    void OnShow(const std::string& path, const ScreenData& data) override {
        Noting::OnShow(path, data);
        // Starts the reading and doesn't wait for it, so the screen is up while its data is still
        // on the way.
        Forget(Read());
    }
    Engine::Task<> Read() {
        // Taken before the wait, so it belongs to the showing that began this reading. Asked for
        // afterwards, it could be the token of a later one.
        const auto showing = GetShowing();
        co_await Engine::RealTime(seconds * 1000);
        // If the screen was covered during the wait, the result is dropped and known stays as it
        // was.
        if (!showing.IsCanceled()) known = shownNumber;
    }
};
FOUNDATION_MENU("reading", Reading);

class TopWidget : public Engine::Component, public IWidget {
public:
    void OnMenuChanged(const std::string& path) override { told.push_back(path); }
    std::vector<std::string> told;
};
ENGINE_COMPONENT(TopWidget);

// Throws at each thing it is told, to show that the manager goes on when one of its listeners
// fails.
class BrokenWidget : public Engine::Component, public IWidget, public IPopupListener {
public:
    void OnMenuChanged(const std::string&) override { throw std::runtime_error("no widget"); }
    void OnPopupClosed(const std::string&) override { throw std::runtime_error("no widget"); }
};
ENGINE_COMPONENT(BrokenWidget);

// The app and the touch driver are members, so they exist before the constructor's body creates
// the manager. The one frame after that lets the manager start before a test calls it.
struct Menus : testing::Test {
    Menus() {
        Engine::SceneObject::Create("menus").Add<MenuManager>();
        heard.clear();
        app.RunFrames(1);
    }
    template <class T>
    T& Get() {
        T* found = Engine::Scenes::FindFirst<T>(true);
        // A screen that isn't there ends the test with an error instead of a null reference.
        if (!found) throw std::runtime_error("it isn't there");
        return *found;
    }
    // A screen can be out of sight because its object is inactive or because its canvas is off, so
    // both have to be asked.
    bool IsSeen(Engine::Component& screen) {
        return screen.GetObject().IsActive() && screen.Get<Engine::Canvas>()->IsEnabled();
    }
    App app;
    Engine::TouchDriver touch;
};

TEST_F(Menus, CoverAndUncoverEachOther) {
    MenuManager::Show("a");
    app.Run(1);
    MenuManager::Show("b");
    app.Run(1);
    MenuManager::Show("c");  // leaves b to be seen
    app.Run(1);
    EXPECT_FALSE(IsSeen(Get<A>()));
    EXPECT_TRUE(IsSeen(Get<B>()));
    // Being seen isn't the same as being on top: b shows beside c but takes no touches.
    EXPECT_FALSE(Get<B>().Get<Engine::CanvasGroup>()->BlocksTouches());
    // A menu shown again comes up on top and covers both b and c.
    MenuManager::Show("a");
    app.Run(1);
    EXPECT_FALSE(IsSeen(Get<B>()) || IsSeen(Get<C>()));
    // Back brings b and c back together, since c doesn't hide what lies below it. The next Back
    // closes c and leaves b in charge.
    MenuManager::Back();
    app.Run(1);
    EXPECT_TRUE(IsSeen(Get<B>()) && IsSeen(Get<C>()));
    MenuManager::Back();
    app.Run(1);
    EXPECT_EQ(MenuManager::GetCurrentPath(), "b");
    EXPECT_TRUE(Get<B>().Get<Engine::CanvasGroup>()->BlocksTouches());
}

TEST_F(Menus, CloseByNameAndTakeNothingElseAlong) {
    auto& widget = Engine::SceneObject::Create("widget").Add<TopWidget>();
    MenuManager::AddWidget(widget);
    MenuManager::Show("a");
    MenuManager::Show("b");
    app.Run(1);
    Forget(MenuManager::ShowPopup<int>("question", {1}));
    // Menu a lies under b and a popup. Closing it by name leaves both alone, and the second call
    // finds nothing to close.
    EXPECT_TRUE(MenuManager::Close("a"));
    EXPECT_FALSE(MenuManager::Close("a"));
    app.Run(1);
    EXPECT_EQ(MenuManager::GetPopupCount(), 1);
    EXPECT_TRUE(IsSeen(Get<B>()));
    EXPECT_TRUE(MenuManager::Close("question"));
    app.Run(1);
    // Both menus were shown within one frame, and the widget hears only of the one that ended up
    // on top.
    EXPECT_THAT(widget.told, ElementsAre("b"));  // no popup changes which menu is on top
    EXPECT_TRUE(MenuManager::Close("b"));
    app.Run(1);
    // When the last menu goes, the widget is told an empty path.
    EXPECT_THAT(widget.told, ElementsAre("b", ""));
}

TEST_F(Menus, LoadAgainWhenTheyWereCoveredMeanwhile) {
    MenuManager::Show("reading", {7});
    app.Run(0.5);
    // Reading takes 1 second and is covered after half of it, so its first result is dropped.
    MenuManager::Show("b");
    app.Run(2);
    MenuManager::Back();
    app.Run(2);
    // Only OnShow starts a reading, so the menu must have been shown anew with its old data, the
    // 7, when it came back.
    EXPECT_EQ(Get<Reading>().known, 7);
    heard.clear();
    MenuManager::Show("b");
    app.Run(1);
    MenuManager::Back();
    app.Run(1);
    // This time the reading was over before the menu was covered. Coming back is then an unhiding
    // and no second showing.
    EXPECT_THAT(heard, ElementsAre("show b", "hidden reading", "closed b", "unhidden reading"));  // reading had loaded
}

TEST_F(Menus, BackRestsUntilTheLastHoldHasEnded) {
    MenuManager::Show("a");
    // Posts the key as the platform would and tells whether that closed the menu. Only a is open,
    // so the path is empty exactly when Back has worked.
    const auto pressBack = [this] {
        Engine::Input::Post({.kind = Engine::InputEvent::Kind::KeyDown, .key = Engine::Key::Escape});
        app.RunFrames(1);
        return MenuManager::GetCurrentPath().empty();
    };
    Engine::BackKey first = MenuManager::DisableBackEscape();
    {
        const auto second = MenuManager::DisableBackEscape();
        // The first hold is let go while the second still stands, so Back must go on resting. It
        // works again when the inner scope ends and drops the second.
        first = {};
        EXPECT_FALSE(pressBack());
    }
    EXPECT_TRUE(pressBack());
}

TEST_F(Menus, RequestsOfOneFrameCancelOut) {
    MenuManager::Show("a");
    app.Run(1);
    heard.clear();
    MenuManager::Show("b");
    // Shown and closed before a frame has passed, b hears both of its hooks, but a is never told
    // that it was covered.
    MenuManager::Close("b");
    app.Run(0.1);
    EXPECT_THAT(heard, ElementsAre("show b", "closed b"));  // screen a has heard nothing
    Get<A>().Hide("a");
    Get<A>().Unhide("a");
    app.Run(0.1);
    EXPECT_THAT(heard, ElementsAre("show b", "closed b", "hidden a", "unhidden a"));
    EXPECT_TRUE(IsSeen(Get<A>()));
    // Hide and Unhide in one frame must leave no animation behind: the part is fully visible after
    // 0.1 seconds.
    EXPECT_EQ(Get<A>().part->Get<Engine::CanvasGroup>()->GetAlpha(), 1);
    EXPECT_FALSE(IsSeen(Get<B>()));
}

TEST_F(Menus, HearTheirHooksInOrderHoweverFastThePlayerIs) {
    MenuManager::Show("a");
    app.Run(1);
    const Engine::CancelToken showing = Get<A>().GetShowing();
    heard.clear();
    MenuManager::Back();
    // The token is canceled at once with Back, not when the closing animation has ended, so work
    // for the old showing stops early.
    EXPECT_TRUE(showing.IsCanceled());
    app.Run(0.1);
    // Comes while the menu may still be fading out. The new showing needs a fresh token, and the
    // old closing must not hide the menu afterwards.
    MenuManager::Show("a");
    EXPECT_FALSE(Get<A>().GetShowing().IsCanceled());
    app.Run(2);
    EXPECT_THAT(heard, ElementsAre("closed a", "show a"));
    EXPECT_TRUE(IsSeen(Get<A>()));
}

TEST_F(Menus, AreNotDisturbedByThoseThatLeaveThemSeen) {
    MenuManager::Show("a");
    app.Run(1);
    const Engine::CancelToken showing = Get<A>().GetShowing();
    MenuManager::Show("c");
    app.Run(1);
    MenuManager::Back();
    app.Run(1);
    // Menu a stays in sight under c, so its showing goes on and its token must not be canceled.
    EXPECT_FALSE(showing.IsCanceled()) << "what it has asked for is still wanted";
}

TEST_F(Menus, ComeBackWithWhatTheyWereShownWith) {
    MenuManager::Show("a", {1});
    MenuManager::Show("b");
    MenuManager::Show("a", {2});
    app.Run(2);
    // The two calls of Back take off the upper a and then b. What is left is the lower a, which
    // has to come back with its own 1 and not with the 2 that the same screen was shown with last.
    MenuManager::Back();
    MenuManager::Back();
    app.Run(2);
    EXPECT_TRUE(IsSeen(Get<A>()));
    EXPECT_EQ(Get<A>().shownNumber, 1);
}

TEST_F(Menus, TabsChangeTheirPageWithoutAnimatingTheScreen) {
    MenuManager::Show("tabs");
    app.Run(1);
    // A path without a page is completed with the default tab.
    EXPECT_EQ(MenuManager::GetCurrentPath(), "tabs/first");
    EXPECT_TRUE(IsSeen(Get<First>()));
    heard.clear();
    touch.Tap(Engine::Scenes::FindAll<TabButton>().at(1)->GetObject());
    // The page has changed after 0.1 seconds already, which leaves no time for an animation of the
    // whole screen.
    app.Run(0.1);
    EXPECT_EQ(MenuManager::GetCurrentPath(), "tabs/second");
    EXPECT_TRUE(IsSeen(Get<Tabs>()) && IsSeen(Get<Second>()));
    EXPECT_FALSE(IsSeen(Get<First>()));
    const Engine::Log::Capture log;
    // An unknown page is logged and not thrown, unlike an unknown popup.
    MenuManager::Show("tabs/third");
    EXPECT_THAT(log.Lines(), ElementsAre(testing::HasSubstr("no page \"tabs/third\"")));
}

TEST_F(Menus, TabsDisturbNobodyElse) {
    MenuManager::Show("a");
    app.Run(1);
    Forget(MenuManager::ShowPopup<int>("question", {1}));
    MenuManager::Show("tabs");  // below the popup
    EXPECT_EQ(MenuManager::GetPopupCount(), 1);
    // Takes the popup away and leaves the tabs, which were put below it though they were shown
    // later.
    MenuManager::Back();
    app.Run(0.3);
    const auto tabs = Engine::Scenes::FindAll<TabButton>();
    // After 0.3 seconds the screen is still appearing and takes no touches. The 0.4 seconds that
    // follow are enough for it to be ready.
    EXPECT_THROW(touch.Tap(tabs.at(1)->GetObject()), Engine::Untouchable);  // the screen hasn't appeared yet
    app.Run(0.4);
    heard.clear();
    touch.Tap(tabs.at(1)->GetObject());
    app.Run(1);
    MenuManager::Back();
    app.Run(0.45);
    // Measured 0.45 seconds after Back. A value between 0 and 1 proves that a began to fade in
    // when the tabs closed, not earlier when the page changed.
    const float alpha = Get<A>().part->Get<Engine::CanvasGroup>()->GetAlpha();
    EXPECT_TRUE(alpha > 0 && alpha < 1) << alpha;  // on its way, and only now
    app.Run(1);
    EXPECT_EQ(heard.back(), "unhidden a");
    EXPECT_THAT(heard, testing::Not(testing::Contains("hidden a")));
}

TEST_F(Menus, FailingHooksNameTheirScreenAndLeaveItUsable) {
    MenuManager::Show("tabs/second");
    app.Run(1);
    const Engine::Log::Capture log;
    // The data goes to the page and to its screen, and both throw for -1. This gives two lines in
    // the log, the page's first, before that of b.
    MenuManager::Show("tabs/first", {-1});
    MenuManager::Show("b", {-1});
    app.Run(1);
    EXPECT_THAT(log.Lines(), ElementsAre("Foundation::MenuTest::First::OnShow: a number below zero",
                                         "Foundation::MenuTest::Tabs::OnShow: a number below zero",
                                         "Foundation::MenuTest::B::OnShow: a number below zero"));
    EXPECT_EQ(MenuManager::GetCurrentPath(), "tabs/first");  // the page keeps what it has; b never came up
    EXPECT_TRUE(IsSeen(Get<Tabs>()) && IsSeen(Get<First>()));
}

// Leaves out the call of its base's OnAwake on purpose, because the test below expects just that
// to be noticed and logged.
class Forgetful : public TabbedMenuController {
protected:
    std::string GetDefaultTab() const override { return "first"; }
    void OnAwake() override {}
};
FOUNDATION_MENU("forgetful", Forgetful);

TEST_F(Menus, AForgottenCallOfABaseIsLogged) {
    const Engine::Log::Capture log;
    MenuManager::Show("forgetful/first");
    EXPECT_THAT(log.Lines()[0], testing::HasSubstr("Forgetful::OnAwake doesn't call its base's"));
}

TEST_F(Menus, PopupsAreAnsweredByPriority) {
    MenuManager::Show("a");
    app.Run(1);
    const Engine::Task<int> first = MenuManager::ShowPopup<int>("question", {7});
    const Engine::Task<bool> notice = MenuManager::ShowPopup<bool>("notice");
    const Engine::Task<int> second = MenuManager::ShowPopup<int>("question", {8});
    app.RunFrames(2);
    // The notice stands above the question that came before it, and the one that comes after
    // doesn't cover it either.
    EXPECT_TRUE(IsSeen(Get<Notice>()));
    EXPECT_THROW(touch.Tap(Get<A>().button), Engine::Untouchable);
    // The notice ends by itself while an error has come above it: it takes nobody else along.
    const Engine::Task<bool> other = MenuManager::ShowPopup<bool>("notice");
    Get<Notice>().End();
    app.RunFrames(2);
    EXPECT_TRUE(notice.Get());
    EXPECT_FALSE(other.IsDone());
    // Closes the second notice without an answer, so its task gives the false that Notice names as
    // its default.
    MenuManager::Back();
    app.RunFrames(2);
    EXPECT_FALSE(other.Get());
    // Two questions exist by now and Get would give whichever is found first. Only the visible one
    // can be answered, and this is the later, with 8.
    for (Question* question : Engine::Scenes::FindAll<Question>()) {
        if (IsSeen(*question)) touch.Tap(question->yes);
    }
    app.RunFrames(2);
    EXPECT_EQ(second.Get(), 8);
    MenuManager::Back();
    app.RunFrames(2);
    EXPECT_EQ(first.Get(), -1);
    touch.Tap(Get<A>().button);
    // A popup that has nothing to ask is gone before it is seen.
    EXPECT_TRUE(MenuManager::ShowPopup<bool>("notice", {0}).Get());
    // Checked without a frame in between: a notice with data has finished and left the count
    // before ShowPopup returns.
    EXPECT_EQ(MenuManager::GetPopupCount(), 0);
    touch.Tap(Get<A>().button);
}

TEST_F(Menus, ANoticeIsSeenAndChangesNothing) {
    MenuManager::Show("a");
    app.Run(1);
    const Engine::Task<int> first = MenuManager::ShowPopup<int>("line");
    app.RunFrames(2);
    touch.Tap(Get<A>().button);  // though the notice lies above it
    const Engine::Task<int> asked = MenuManager::ShowPopup<int>("question", {7});
    const Engine::Task<int> second = MenuManager::ShowPopup<int>("line");
    app.RunFrames(2);
    // A new line takes the place of the old one, which then ends with its default of -1.
    EXPECT_EQ(first.Get(), -1) << "only the newest stands";
    EXPECT_TRUE(IsSeen(Get<Question>()) && IsSeen(Get<Line>()));
    EXPECT_THROW(touch.Tap(Get<A>().button), Engine::Untouchable) << "the question covers it";
    touch.Tap(Get<Question>().yes);
    EXPECT_EQ(asked.Get(), 7);
    MenuManager::Show("b");
    // Back closes b, although a line is still showing, and the line stays open until its own End.
    MenuManager::Back();
    EXPECT_EQ(MenuManager::GetCurrentPath(), "a");
    EXPECT_FALSE(second.IsDone()) << "Back isn't for it";
    Get<Line>().End();
    app.RunFrames(2);
    EXPECT_EQ(second.Get(), 0);
    EXPECT_FALSE(Engine::Scenes::FindFirst<Line>(true));
}

TEST_F(Menus, OneThatComesFirstIsCoveredByNothing) {
    // Both rounds cover the urgent menu in the same way. In one it is closed, in the other it
    // stays and only loses its priority.
    for (const bool isClosed : {true, false}) {
        MenuManager::Show("a");
        const Engine::Task<int> before = MenuManager::ShowPopup<int>("question", {1});
        app.Run(1);
        MenuManager::Show("urgent");
        Get<Urgent>().isUrgent = true;
        app.Run(1);
        const Engine::Task<int> meanwhile = MenuManager::ShowPopup<int>("question", {2});
        const Engine::Task<bool> withdrawn = MenuManager::ShowPopup<bool>("notice");
        // These go below the urgent menu. Showing b twice in a row adds it once, so b, c and a
        // remain from top to bottom.
        for (const char* const route : {"c", "b", "b"}) MenuManager::Show(route);
        app.Run(1);
        touch.Tap(Get<Urgent>().button);
        // A popup may also end while the urgent menu lies above it, and this must not uncover
        // anything.
        Get<Notice>().End();
        app.RunFrames(2);
        EXPECT_TRUE(withdrawn.Get());
        touch.Tap(Get<Urgent>().button);

        // The casts give both branches the type void, as a call that returns bool and an
        // assignment to a bool are used here for their effects alone.
        isClosed ? void(MenuManager::Close("urgent")) : void(Get<Urgent>().isUrgent = false);
        app.Run(1);
        EXPECT_FALSE(Get<B>().Get<Engine::CanvasGroup>()->BlocksTouches());
        // Either the menu is gone, or it lies under the waiting questions like any other menu.
        EXPECT_THROW(touch.Tap(Get<Urgent>().button), Engine::Untouchable);
        MenuManager::Back();
        // Back answers the later question first. The earlier one waits for the next Back.
        EXPECT_TRUE(meanwhile.IsDone() && !before.IsDone());
        MenuManager::Back();
        app.RunFrames(2);
        if (!isClosed) touch.Tap(Get<Urgent>().button);
        MenuManager::Close("urgent");
        // Takes the menus off one by one, which checks their order and leaves nothing open for the
        // second round.
        for (const char* const below : {"b", "c", "a"}) {
            EXPECT_EQ(MenuManager::GetCurrentPath(), below);
            MenuManager::Back();
        }
    }
}

TEST(ScreenData, KeepsExactTypes) {
    const ScreenData data{nullptr, "text", ScreenKind::Popup};
    EXPECT_EQ(data.Count(), 3);
    // The null takes a place and counts, but holds no int, so the fallback of 5 is given. The
    // literal is kept as a std::string, and an enum doesn't pass for its number.
    EXPECT_EQ(data.GetOr<int>(0, 5), 5);
    EXPECT_EQ(data.Get<std::string>(1), "text");
    EXPECT_FALSE(data.Is<int>(2));
    EXPECT_TRUE(data.Is<ScreenKind>(2));
}

TEST_F(Menus, GuidesAreLeafedThroughOverTheirScreen) {
    MenuManager::Show("a");
    MenuManager::Show("guide");
    app.Run(1);
    EXPECT_TRUE(IsSeen(Get<A>()));
    // A guide can't be left before its last page. Here one step forward reaches it, so exit and
    // next change roles.
    EXPECT_THROW(touch.Tap(Get<Guide>().exitButton), Engine::Untouchable);
    touch.Tap(Get<Guide>().nextButton);
    EXPECT_THROW(touch.Tap(Get<Guide>().nextButton), Engine::Untouchable);
    touch.Tap(Get<Guide>().exitButton);
    EXPECT_EQ(MenuManager::GetCurrentPath(), "a");
}

TEST_F(Menus, FailuresReachTheCallerAndLeaveTheMenuUsable) {
    MenuManager::Show("a");
    app.Run(1);
    EXPECT_THROW(Forget(MenuManager::ShowPopup<int>("nothing")), std::runtime_error);
    // The answer's type is checked against the popup's own, an int here, and a mismatch is an
    // error of the program and not of the data.
    EXPECT_THROW(Forget(MenuManager::ShowPopup<bool>("question", {1})), std::logic_error);
    try {
        Engine::Forget(MenuManager::ShowPopup<int>("question", {std::string("7")}));
        FAIL();
    } catch (const WrongScreenData& error) {
        // Looks only for the start of the type's name, because the rest of it differs between
        // standard libraries.
        EXPECT_THAT(error.what(), testing::HasSubstr("\"question\": value 0 is std::"));
    }
    touch.Tap(Get<A>().button);
}

TEST_F(Menus, PopupsMayEndAtAnyMoment) {
    MenuManager::Show("a");
    app.Run(1);
    const auto answer = [](Odd& popup) { popup.End(5); };
    const auto fail = [](Odd&) { throw std::runtime_error("not closed"); };
    // A case can act at three moments: inside OnShow, after the popup is up, and inside OnClose.
    // An empty function means that nothing is done then.
    struct Case {
        const char* what;
        Odd::Act shown, later, closing;
        int answer;
    };
    const Case cases[] = {
        {"answers while it is shown", answer, {}, {}, 5},
        {"answers twice", {}, [](Odd& popup) { popup.End(5), popup.End(6); }, {}, 5},
        {"answers while it closes", {}, [](Odd&) { MenuManager::Back(); }, answer, 5},
        {"fails to close", {}, answer, fail, 5},
        {"is destroyed", {}, [](Odd& popup) { Engine::Destroy(&popup); }, {}, -1},
    };
    for (const Case& each : cases) {
        SCOPED_TRACE(each.what);
        const Engine::Log::Capture log;
        // Lies below the odd popup in each case, to prove that its end, however it comes, closes
        // nothing else.
        Forget(MenuManager::ShowPopup<int>("question", {1}));
        // Set before ShowPopup, since OnShow may read it during that call.
        Odd::shown = each.shown;
        Odd::closing = each.closing;
        const Engine::Task<int> task = MenuManager::ShowPopup<int>("odd");
        if (each.later) each.later(Get<Odd>());
        app.RunFrames(2);
        ASSERT_TRUE(task.IsDone());
        // The first answer wins over a second. One given in OnClose still counts after Back, and a
        // popup destroyed without an answer gives its default of -1.
        EXPECT_EQ(task.Get(), each.answer);
        EXPECT_FALSE(Engine::Scenes::FindFirst<Odd>(true));
        EXPECT_TRUE(IsSeen(Get<Question>()));
        MenuManager::Back();
        app.RunFrames(2);
        touch.Tap(Get<A>().button);
    }
}

TEST_F(Menus, AMenuComesUpWhateverHappensMeanwhile) {
    MenuManager::Show("a");
    app.Run(0.1);
    // Destroys a part while its menu is still appearing. The menu must not wait forever for an
    // animation that can't end.
    Engine::Destroy(Get<A>().part);
    Forget(MenuManager::ShowPopup<int>("question", {1}));
    app.Run(1);
    // By now a has appeared, but the question lies over it. The end of the appearing must not
    // switch the touches on too early.
    EXPECT_FALSE(Get<A>().Get<Engine::CanvasGroup>()->BlocksTouches());
    MenuManager::Back();
    app.RunFrames(2);
    touch.Tap(Get<A>().button);
}

TEST_F(Menus, OutliveBrokenWidgetsAndLostMenus) {
    const Engine::Log::Capture log;
    // This widget throws when the menu changes and when the popup closes. The touch at the end
    // shows that the manager got through both.
    MenuManager::AddWidget(Engine::SceneObject::Create("widget").Add<BrokenWidget>());
    MenuManager::Show("a");
    MenuManager::Show("b");
    app.Run(1);
    // Destroyed behind the manager's back instead of closed. The manager has to drop b and go back
    // to a.
    Engine::Destroy(&Get<B>());
    app.Run(1);
    EXPECT_EQ(MenuManager::GetCurrentPath(), "a");
    Forget(MenuManager::ShowPopup<int>("question", {1}));
    MenuManager::Back();
    app.RunFrames(2);
    touch.Tap(Get<A>().button);
}

}  // namespace Foundation::MenuTest
