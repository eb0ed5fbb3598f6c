/*
 * Runs the small helpers of screens against an App whose time the tests move on themselves with
 * Run and RunFrames. Polling, paged loading, countdowns, action slots and late texts are driven by
 * tasks that wait for a given time, fail or are canceled, and the tests count what was asked and
 * what was shown. Stall and Trade are components built from plain templates, so that buttons, tabs
 * and fields can be touched through a TouchDriver. Several tests check what happens when a thing
 * is replaced, hidden or destroyed while something is still under way.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/core/App.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/net/Outage.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/TouchDriver.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Countdown.h"
#include "foundation/KeyedRows.h"
#include "foundation/LateText.h"
#include "foundation/PagedLoader.h"
#include "foundation/PollLoop.h"
#include "foundation/QuantityStepper.h"
#include "foundation/TabGroup.h"
#include "foundation/Tappable.h"

namespace Foundation::KitTest {

using Engine::App;
using Engine::Task;
using testing::ElementsAre;

// Stands for a screen that polls a server. Each Ask notes its time, takes half a second, and fails
// when two calls have been noted by its end. The poll is a member, so it goes when the screen
// goes.
struct Screen : Engine::Owner {
    Task<void> Ask() {
        asked.push_back(Engine::Clock::Real());
        co_await Engine::GameSeconds(0.5);
        if (asked.size() == 2) throw std::runtime_error("no answer");
    }
    std::vector<double> asked;
    PollLoop poll;
};

TEST(PollLoop, RunsAgainAfterAPauseWhateverTheLastRunCameTo) {
    App app;
    const Engine::Log::Capture log;
    auto screen = Engine::Make<Screen>();
    bool isFirst = true;
    screen->poll.Start(1, [self = screen.get(), &isFirst] {
        EXPECT_TRUE(self->poll.IsRunning());
        // The very first run throws before there is a task, while the second Ask throws inside its
        // task. Both ways of failing must be logged and followed by another run.
        if (std::exchange(isFirst, false)) throw std::runtime_error("nobody to ask");
        return self->Ask();
    });
    app.Run(5);
    // The pause counts from the end of a run. The first run fails at 0, the asks begin at 1, 2.5
    // and 4 seconds, and the next would come at 5.5, after the test has stopped. So the first and
    // third ask lie 3 seconds apart.
    ASSERT_EQ(screen->asked.size(), 3u);
    EXPECT_NEAR(screen->asked[2] - screen->asked[0], 3, 0.1);
    EXPECT_THAT(log.Lines(), ElementsAre(testing::HasSubstr("nobody to ask"), testing::HasSubstr("no answer")));
    screen->poll.Stop();
    app.Run(4);
    EXPECT_EQ(screen->asked.size(), 3u);
    screen->poll.Start(1, [self = screen.get()] { return self->Ask(); });
    // Ask reads its screen's list after the wait. If the run went on after this line, it would
    // touch a destroyed Screen in the 2 seconds that follow.
    screen.reset();  // in the middle of a run
    app.Run(2);
}

TEST(PollLoop, AsksAtOnceOnlyWhileItIsWanted) {
    App app;
    auto screen = Engine::Make<Screen>();
    const auto ask = [self = screen.get()] { return self->Ask(); };
    Engine::CancelSource showing;
    // With a pause of 10 seconds no second run comes by itself within this test's first steps, so
    // the further asks are due to AskNow.
    screen->poll.Start(showing.GetToken(), 10, ask);
    app.Run(0.1);
    // The first run still has 0.4 seconds to go. The wish is kept and a new run follows it,
    // instead of being taken as answered by the one under way.
    screen->poll.AskNow();  // the answer on its way may be out of date
    app.Run(1.5);
    EXPECT_EQ(screen->asked.size(), 2u);
    screen->poll.AskNow();
    app.Run(1);
    EXPECT_EQ(screen->asked.size(), 3u);
    showing.Cancel();
    // The token is canceled, so neither a wish nor a new Start with the same token may lead to
    // another ask in the 20 seconds below.
    screen->poll.AskNow();
    screen->poll.Start(showing.GetToken(), 1, ask);
    app.Run(20);
    EXPECT_EQ(screen->asked.size(), 3u);
}

TEST(PollLoop, AsksLessAndLessWhileNothingWorks) {
    App app;
    PollLoop poll;
    int asked = 0;
    // Counts afresh for each stretch of time, so a figure tells the pace in that stretch alone.
    const auto countIn = [&](double seconds) {
        asked = 0;
        app.Run(seconds);
        return asked;
    };
    // The task is done at once, so a run takes no time and a pause of 1 second gives about ten
    // runs in ten seconds.
    poll.Start(1, [&asked] {
        ++asked;
        return Task<void>::Of();
    });
    EXPECT_GE(countIn(10), 9);
    // From here on the outage stretches the pauses. They grow step by step up to about half a
    // minute, which the two runs in 60 seconds show.
    Engine::Outage::Note(false);
    EXPECT_LE(countIn(60), 20);
    countIn(120);
    EXPECT_EQ(countIn(60), 2);
    // A touch anywhere brings the quick pace back, though the outage goes on.
    Engine::TouchDriver().Tap({5, 5});
    EXPECT_GE(countIn(3), 2) << "the player wants something";
    // An urgent poll keeps its pace through the outage. Without the urgency it slows down again,
    // until the outage is noted as over.
    poll.SetUrgent(true);
    countIn(30);
    EXPECT_GE(countIn(10), 9);
    poll.SetUrgent(false);
    countIn(120);
    Engine::Outage::Note(true);
    EXPECT_GE(countIn(10), 9);
}

TEST(PagedLoader, LoadsOnePageAtATimeAndDropsWhatThePlayerLeft) {
    App app;
    PagedLoader loader;
    std::vector<int> asked;
    std::string seen;
    // Writes the loading state as text: a plus for each beginning and a minus for each end, so a
    // missing or doubled notice shows in the result.
    loader.LoadingChanged.Add(&loader, [&seen](bool loading) { seen += loading ? "+" : "-"; });
    PageResult answer = PageResult::More;
    loader.SetUp([&](PageRequest page) {
        asked.push_back(page.number);
        // The answer is handed over as a parameter, which the coroutine keeps in its own frame. A
        // capture would live in the lambda, and that is gone before the wait ends. It also fixes
        // the answer at the time of asking.
        return [](PageResult result) -> Task<PageResult> {
            co_await Engine::GameSeconds(0.1);
            co_return result;
        }(answer);
    });
    loader.LoadMore();
    loader.LoadMore();  // a request is on its way
    app.Run(1);
    answer = PageResult::Failed;
    loader.LoadMore();
    app.Run(1);
    // The failed request for page 2 doesn't count, so the page stays 1 and the next LoadMore asks
    // for 2 once more.
    EXPECT_EQ(loader.GetPage(), 1);
    answer = PageResult::Last;
    loader.LoadMore();
    // Reload drops the request for page 2 and asks for page 1. The loading sign ends for the old
    // request and begins for the new one, which gives the third and fourth pair in the text below.
    loader.Reload();  // the answer to page 2 comes too late
    app.Run(1);
    EXPECT_EQ(loader.GetPage(), 1);
    EXPECT_FALSE(loader.HasMore());
    // The last answer was Last, so this asks for nothing, and the list of pages ends with the 1 of
    // Reload.
    loader.LoadMore();
    EXPECT_THAT(asked, ElementsAre(1, 2, 2, 1));
    EXPECT_EQ(seen, "+-+-+-+-");
    loader.SetUp([](PageRequest) -> Task<PageResult> {
        co_await Engine::NextFrame();
        // A cancellation that comes out of the request itself must end the loading as well, or the
        // loader would take no further requests.
        throw Engine::Canceled();
    });
    loader.Reload();
    app.Run(1);
    EXPECT_FALSE(loader.IsLoading());
}

TEST(PagedLoader, AsksAgainForAPageThatWasCanceled) {
    App app;
    PagedLoader loader;
    int asked = 0;
    loader.SetUp([&asked](PageRequest page) {
        asked += page.number;
        // The source is a temporary that is gone when the lambda returns, so nobody is left to
        // answer its task.
        return Engine::TaskSource<PageResult>().GetTask();
    });
    for (int i = 0; i < 2; ++i) {
        loader.LoadMore();
        app.Run(1);
    }
    // The sum of the page numbers is 1 + 1. Had the loader gone on to page 2 after the canceled
    // request, it would be 3.
    EXPECT_EQ(asked, 2);
}

TEST(PagedLoader, MayBeAskedAgainWhileItOnlyBegins) {
    App app;
    PagedLoader loader;
    int asked = 0;
    Task<bool> again;
    loader.LoadingChanged.Add(&loader, [&](bool isLoading) {
        // Asks from inside the notice that loading has begun. ReadAgain must then wait for the
        // request that is just starting instead of sending its own, so two rounds make two
        // requests.
        if (isLoading) again = loader.ReadAgain();
    });
    loader.SetUp([&asked](PageRequest) {
        ++asked;
        return Task<PageResult>::Of(PageResult::Last);
    });
    for (int i = 0; i < 2; ++i) {
        loader.Reload();
        app.Run(1);
        EXPECT_TRUE(again.IsDone());
    }
    EXPECT_EQ(asked, 2) << "what comes is good enough";
}

TEST(KeyedRows, KeepTheRowsThatStay) {
    App app;
    KeyedRows<int, Tappable> rows;
    Engine::SceneObject& list = Engine::SceneObject::Create("list");
    rows.SetUp(Engine::BuildPlainTemplate<Tappable>(), &list);
    for (int i = 0; i < 3; ++i) rows.Place(i * 10, i);
    const auto kept = rows.Find(20);
    // The keys begin as 0, 10, 20. The row of 20 moves to the front, 30 goes behind it, and
    // Trim(2) drops the rest. After 30 is removed, 40 and 50 follow, while the row of 20 is still
    // the same object.
    rows.Place(20, 0);
    rows.Place(30, 1);
    rows.Trim(2);
    rows.Remove(30);
    rows.Place(40, 1);
    rows.Place(50, 2);
    app.RunFrames(1);
    EXPECT_THAT(rows.GetKeys(), ElementsAre(20, 40, 50));
    EXPECT_EQ(rows.Find(20), kept);
    ASSERT_EQ(list.GetChildCount(), 3);
    for (int i = 0; i < 3; ++i) {
        // The order of the objects in the scene must match the order of the keys, since it decides
        // how a list is laid out.
        EXPECT_EQ(list.GetChild(i), &rows.Find(rows.GetKeys()[static_cast<std::size_t>(i)])->GetObject());
    }
}

TEST(Countdown, BuildsItsTextOnlyWhenItChangesAndEndsOnce) {
    App app;
    Countdown countdown;
    std::vector<std::string> shown;
    int ended = 0;
    countdown.Ended.Add(&countdown, [&ended] { ++ended; });
    const auto start = [&](double seconds) {
        // The text is built when the minutes change, not in each frame, so the list of texts shows
        // how often that happened.
        countdown.Start(Engine::DateTime::UtcNow() + Engine::TimeSpan::FromSeconds(seconds), Countdown::Step::Minute,
                        [&shown](Engine::TimeSpan left) { shown.push_back(left.ToText("h:mm")); });
    };
    start(3725);
    start(125);  // in place of the first
    app.Run(130);
    // 3725 seconds are 1:02 and 125 seconds are 0:02. From there the minutes fall to 0:01 and
    // 0:00, and the end itself builds 0:00 once more. The run of 130 seconds goes past the end,
    // yet Ended comes a single time.
    EXPECT_THAT(shown, ElementsAre("1:02", "0:02", "0:01", "0:00", "0:00")) << "at the very end, too";
    EXPECT_EQ(ended, 1);
}

TEST(ActionSlot, IgnoresWhatComesWhileItIsBusy) {
    App app;
    ActionSlot slot;
    const auto wait = [] { return [](int) -> Task<void> { co_await Engine::GameSeconds(1); }(0); };
    EXPECT_TRUE(slot.Run(wait));
    // The first action still waits, so the second is refused and not kept for later.
    EXPECT_FALSE(slot.Run(wait));
    app.Run(1.1);
    const Engine::Log::Capture log;
    EXPECT_TRUE(slot.Run([]() -> Task<void> {
        co_await Engine::NextFrame();
        throw std::runtime_error("sold out");
    }));
    app.RunFrames(2);
    EXPECT_THAT(log.Lines(), ElementsAre(testing::HasSubstr("sold out")));
    // An action that failed must free the slot too, or its button would be dead from then on.
    EXPECT_TRUE(slot.Run(wait));
}

/// A screen with what most have: a button that starts a request, a loading sign, names that come late, tabs.
class Stall : public Engine::Component, public Engine::IPlainTemplate {
public:
    void Fields(Engine::FieldList& f) override {
        f.Beside<Engine::Canvas>()("buyButton", buyButton)("owner", owner)("tabs", tabs)("loading", loading);
    }
    void CompletePlainly() override { tabs->AddPlainTabs({"cheap", "dear"}); }
    // Ties the button to Buy through a slot, so taps that come while a purchase runs are dropped.
    void OnCreated() override { ActionSlot::Bind(*this, buyButton, &Stall::Buy); }
    Task<void> Buy() {
        ++bought;
        // Holds the loading sign for as long as the coroutine lives, and lets go of it also when
        // the purchase fails below.
        const auto busy = loading->Begin();
        co_await Engine::GameSeconds(waits);
        if (bought == 2) throw std::runtime_error("sold out");
    }
    // It is static and takes the name by value, so the task needs neither the stall nor the
    // caller's string while it waits.
    static Task<std::string> NameAfter(double seconds, std::string name) {
        co_await Engine::GameSeconds(seconds);
        co_return name;
    }

    Engine::Ref<Button> buyButton;
    Engine::Ref<TabGroup> tabs;
    Engine::Ref<Busy> loading;
    LateText owner;
    int bought = 0;
    double waits = 1;
};
ENGINE_COMPONENT(Stall);

// Has just what a slot uses of a button, the event that starts the action and the call that hands
// over the running one. The task kept in resting shows whether this control is at rest.
struct Control : Engine::Owner {
    void ShowUnderWay(Task<void> action) { resting = std::move(action); }
    Engine::Event<> ButtonUp;
    Task<void> resting;
};

TEST(ActionSlot, AllItsButtonsRestMeanwhile) {
    App app;
    const auto stall = Engine::Instantiate(Engine::BuildPlainTemplate<Stall>());
    const auto buy = Engine::Make<Control>(), sell = Engine::Make<Control>();
    ActionSlot trading;
    // Both controls share one slot, so raising the event of one makes the other rest as well.
    trading.Add(*stall, Engine::Ref(buy.get()), &Stall::Buy).Add(*stall, Engine::Ref(sell.get()), &Stall::Buy);
    auto gone = Engine::Make<Control>();
    trading.Join(Engine::Ref(gone.get()));
    // A control that has joined may be destroyed before the slot is used. The slot must pass over
    // it when the action starts.
    gone.reset();
    buy->ButtonUp.Raise();
    EXPECT_TRUE(sell->resting.IsRunning());
    const auto late = Engine::Make<Control>();  // in a row that came meanwhile
    trading.Join(Engine::Ref(late.get()));
    // Joining in the middle of an action makes the newcomer rest for what is left of it.
    EXPECT_TRUE(late->resting.IsRunning());
    app.Run(1.1);
    EXPECT_FALSE(sell->resting.IsRunning());
}

TEST(Busy, IsASignAndNoLock) {
    App app;
    Engine::TouchDriver touch;
    const auto stall = Engine::Instantiate(Engine::BuildPlainTemplate<Stall>());
    const Engine::Log::Capture log;
    touch.Tap(stall->buyButton);
    app.RunFrames(1);
    // The sign is up, but the tabs below it can still be tapped. Tap throws when something else
    // covers its target.
    touch.Tap(*stall->tabs->GetObject().GetChildren().at(1));
    touch.Tap(stall->buyButton);  // the purchase, which mustn't happen twice, has a slot
    EXPECT_EQ(stall->bought, 1);
    app.Run(1.1);
    // The second purchase waits no time and fails. The sign must still stay for a moment and then
    // go, though its request was over at once.
    stall->waits = 0;
    touch.Tap(stall->buyButton);
    app.Run(0.1);
    EXPECT_TRUE(stall->loading->GetObject().IsActive());  // long enough to be seen
    app.Run(0.2);
    EXPECT_FALSE(stall->loading->GetObject().IsActive());
    EXPECT_EQ(stall->bought, 2);
}

TEST(LateText, ShowsTheLatestAnswerAsItStands) {
    App app;
    const auto stall = Engine::Instantiate(Engine::BuildPlainTemplate<Stall>());
    stall->owner.Fill(Stall::NameAfter(2, "Bima"));
    EXPECT_EQ(stall->owner->GetText(), "");
    // This answer comes after 1 second and the older one after 2. The one that was asked for last
    // stands, not the one that arrives last.
    stall->owner.Fill(Stall::NameAfter(1, "<b>Arjuna"));
    app.Run(3);
    // Without a function the answer passes through Plain, so a tag in a player's name is shown as
    // letters. With one, the text is what the function returns.
    EXPECT_EQ(stall->owner->GetText(), Engine::Text::Plain("<b>Arjuna"));
    stall->owner.Fill(Stall::NameAfter(1, "Bima"), [](const std::string& name) { return name + " sells"; });
    app.Run(2);
    EXPECT_EQ(stall->owner->GetText(), "Bima sells");
    stall->owner.Fill(Stall::NameAfter(1, "Bima"));
    // A text set by hand while a name is on its way must not be overwritten when that name
    // arrives.
    stall->owner->SetText("nobody");
    app.Run(2);
    EXPECT_EQ(stall->owner->GetText(), "nobody");
}

TEST(TabGroup, HasTabsOutsideTabbedScreens) {
    App app;
    Engine::TouchDriver touch;
    const auto stall = Engine::Instantiate(Engine::BuildPlainTemplate<Stall>());
    std::string chosen;
    stall->tabs->TabSelected.Add(stall.Get(), [&chosen](const std::string& tab) { chosen = tab; });
    touch.Tap(stall->FindAllBelow<TabButton>().at(1)->GetObject());
    EXPECT_EQ(chosen, "dear");
}

class Trade : public Engine::Component {
public:
    void Fields(Engine::FieldList& f) override {
        f.Beside<Engine::Canvas>()("addButton", addButton)("substractButton", substractButton)("text", text);
    }
    Engine::Ref<RepeaterButton> addButton, substractButton;
    Engine::Ref<Engine::InputField> text;
    QuantityStepper quantity;
};
ENGINE_COMPONENT(Trade);

TEST(Button, IsLeftWhenItGoesUnderTheFinger) {
    App app;
    Engine::TouchDriver touch;
    const auto trade = Engine::Instantiate(Engine::BuildPlainTemplate<Trade>());
    RepeaterButton& button = *trade->addButton;
    int held = 0, left = 0;
    button.ButtonHeld.Add(&button, [&held] { ++held; });
    button.ButtonExit.Add(&button, [&left] { ++left; });
    const auto color = [&button] { return button.Get<Engine::Image>()->GetColor(); };
    const Engine::Color resting = color();
    touch.Press(trade->addButton);
    // Taking the input away under a finger counts as leaving the button: one ButtonExit, and the
    // color of rest.
    button.DisableInput();
    EXPECT_EQ(left, 1);
    app.Run(2);
    button.EnableInput();
    EXPECT_EQ(color(), resting);
    // The finger has been down all along, but the press ended with the disabling. It must not turn
    // into a hold when the input comes back.
    app.Run(2);
    touch.Release();
    touch.Press(trade->addButton);
    left = 0;
    // Hiding has to end a press in the same way as disabling does.
    button.Hide();
    EXPECT_EQ(left, 1);
    app.Run(1);
    button.Show();
    EXPECT_EQ(color(), resting);
    app.Run(2);
    EXPECT_EQ(held, 0);
    touch.Release();
}

TEST(QuantityStepper, StaysWithinItsLimit) {
    App app;
    Engine::TouchDriver touch;
    const auto trade = Engine::Instantiate(Engine::BuildPlainTemplate<Trade>());
    std::vector<int> told;
    trade->quantity.Changed.Add(&trade->quantity, [&told](int quantity) { told.push_back(quantity); });
    trade->quantity.SetUp(trade->addButton, trade->substractButton, trade->text);
    trade->quantity.Start(12);
    touch.Tap(trade->substractButton);  // round to the end
    touch.Tap(trade->addButton);
    touch.Press(trade->addButton);
    // Held for 2.3 seconds, the button steps by ten: from 1 to 11, and then to the limit of 12
    // instead of 21.
    app.Run(2.3);
    touch.Release();  // no tap: it would go round
    EXPECT_EQ(trade->text->GetText(), "12");
    // The start tells 1, the step down from 1 goes round to 12, and the step up from 12 goes round
    // to 1. The hold adds 11 and 12, and the release adds nothing.
    EXPECT_THAT(told, ElementsAre(1, 12, 1, 11, 12));
    // A typed number above the limit is cut down to it.
    touch.TypeInto(trade->text, "99");
    EXPECT_EQ(trade->text->GetText(), "12");
    touch.TypeInto(trade->text, "4");
    // Deletes the single digit, so Return meets an empty field. This is no number, and the last
    // one comes back.
    touch.Press(Engine::Key::Backspace);
    touch.Press(Engine::Key::Return);
    EXPECT_EQ(trade->text->GetText(), "4");  // as it was
}

}  // namespace Foundation::KitTest
