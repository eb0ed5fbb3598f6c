// The kit that all areas are made of: what is kept and for how long, which answers are good, what a failure costs.
#include "client/session/Cell.h"

#include <gmock/gmock.h>

#include "engine/core/Clock.h"
#include "engine/core/PlayersErrand.h"
#include "services/clients/AccountService.h"
#include "services/clients/LobbyService.h"
#include "services/clients/SocialService.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/LobbyServiceModel.pb.h"
#include "services/schemas/SocialServiceModel.pb.h"
#include "tests/client/session/SessionFixture.h"

namespace Client::SessionData {
namespace {

using testing::ElementsAre;

// What the player reads when a read or a poll fails for lack of a usable answer.
constexpr const char* unstable = "Your connection is unstable. Check your internet and try again.";
// Used instead where a change may have reached the back end although its reply was lost or broken,
// so that the player doesn't blindly repeat it.
constexpr const char* unheard =
    "Your connection is unstable, and no answer came. It may have worked: look before you try again.";

// Three numbers tell in these tests where a value came from: 5 is the back end's answer, -1 the
// cell's failure value, and 3 something that a test has set by hand.
struct CellTest : SessionTest {
    CellTest() {
        AccountModel::CurrencyInfo info;
        info.set_coin(5);
        backEnd.Answer("GET api/account/Currency", info);
    }

    // An answer stays fresh for ten seconds. The failure value is what callers get when there is
    // nothing else to tell.
    Cell<int> coins{10, {.failure = -1}};
    // The key says whose answer is wanted; a value that was read under one key isn't given out
    // under another.
    Task<int> Get(int key = 0) {
        return coins.Get(key, &AccountService::GetCurrencyInfo, &AccountModel::CurrencyInfo::coin);
    }
    /// What follows is what the player asks for with a touch.
    void Touch() {
        app.RunFrames(1);
        wish.reset();
        wish.emplace();
    }
    // A member, so that the errand outlasts Touch() and still covers the asks that follow, up to
    // the next touch.
    std::optional<Engine::PlayersErrand> wish;
    /// Since the last call: those for what the cell holds.
    auto CountRequests() {
        // Takes the whole list of requests away, also those for other paths, so a later look at
        // the requests starts from nothing.
        return std::ranges::count(std::exchange(backEnd.requests, {}), "GET api/account/Currency",
                                  &Peers::BackEnd::Request::line);
    }
};

TEST_F(CellTest, AsksOnceForAllAndKeepsTheAnswer) {
    // Both are begun before any answer is there, so the second joins the first one's request.
    const auto first = Get(), second = Get();
    EXPECT_EQ(Await(first), 5);
    EXPECT_EQ(Await(second), 5);
    app.Run(9.9);
    EXPECT_TRUE(Get().IsDone());
    EXPECT_EQ(CountRequests(), 1);
    // 9.9 + 0.2 = 10.1 seconds, just past the cell's ten, so the next Get() has to ask again.
    app.Run(0.2);
    const auto old = Get();
    EXPECT_FALSE(old.IsDone());
    // Comes while a request is still on its way. The next Get() may not join that one, whose
    // answer could be older than the change, and sends its own: hence two requests for the two
    // tasks.
    coins.Invalidate();
    EXPECT_EQ(Await(Get()) + Await(old), 10) << "who waited gets an answer all the same";
    EXPECT_EQ(CountRequests(), 2);
}

TEST_F(CellTest, WhatIsKnownOfOneIsNeverToldOfAnother) {
    const auto mine = Get(7), theirs = Get(8);
    Await(mine);
    Await(theirs);
    EXPECT_EQ(CountRequests(), 2);
    backEnd.Fail("", {.status = 500});
    // The cell has room for one key and was last filled for 8, so on failure there is nothing to
    // tell about 7, although 7 was answered before.
    EXPECT_EQ(Await(Get(7)), -1);
    Credential::Clear();
    // Without a signed-in player the task is done at once, so its result is taken without waiting,
    // and the 5 of earlier isn't in it.
    EXPECT_EQ(coins.Get(UserId(), &AccountService::GetCurrencyInfo, &AccountModel::CurrencyInfo::coin).Get(), -1);
}

TEST_F(CellTest, AnotherPlayerFindsNothingOfTheLastOne) {
    EXPECT_EQ(Await(Get()), 5);
    Credential::New(7, 12);
    EXPECT_EQ(coins.Known(), 5) << "the same player has signed in again";
    backEnd.Fail("", {.status = 500});
    // Another player id empties the cell at once, before anybody asks, while the new session of
    // player 7 above left it full.
    Credential::New(8, 13);
    EXPECT_EQ(coins.Known(), -1);
    EXPECT_EQ(Await(Get()), -1);
}

TEST_F(CellTest, AFailureLeavesTheLastGoodAnswer) {
    backEnd.Fail("", {.status = 500});
    // The two failures add up to -2, but cost one request: a failure is kept for about three
    // seconds too. After 3.1 seconds the cell asks again.
    EXPECT_EQ(Await(Get()) + Await(Get()), -2);
    EXPECT_EQ(CountRequests(), 1) << "a list asks for each of its rows";
    backEnd.Recover();
    app.Run(3.1);
    EXPECT_EQ(Await(Get()), 5);

    backEnd.Fail("", {.status = 500});
    TakeErrors();
    // Makes the 5 too old, so that the next read really goes out and fails.
    app.Run(10.1);
    Touch();
    KeepErrorsOpen();
    const auto failed = Get();
    // Await() on a failed read lasts until the error is closed, and then gives the last good 5
    // rather than -1.
    app.Run(60);
    EXPECT_FALSE(failed.IsDone()) << "the player hasn't read it yet";
    Dismiss();
    EXPECT_EQ(Await(failed), 5);
    EXPECT_EQ(TakeErrors(), unstable);
    CountRequests();
    // The pause after a failure counts from here, when the error was closed, and not from the
    // request a minute earlier: 2.9 seconds later nothing is asked, at 3.1 it is.
    app.Run(2.9);
    EXPECT_EQ(Await(Get()), 5);
    EXPECT_EQ(CountRequests(), 0);
    app.Run(0.2);
    EXPECT_EQ(Await(Get()), 5);
    EXPECT_EQ(CountRequests(), 1);
    // Age alone leaves the old value as a fallback. Invalidate() takes it away, so a failure now
    // gives -1.
    coins.Invalidate();
    EXPECT_EQ(Await(Get()), -1) << "known to be out of date";
}

TEST_F(CellTest, WhoeverHasReadItHearsThatItMayBeOld) {
    struct Page : Engine::Errand {
        void OnMissed() override { ++missed; }
        int missed = 0;
    };
    // A cell made from another cell: it would keep its value for 100 seconds, ten times as long as
    // the coins it is computed from.
    Cell<int> doubled(100);
    const auto read = [&](const std::shared_ptr<Page>& page) {
        // Makes the page the current errand during the read, which is how the cells learn whom to
        // tell through OnMissed().
        const Engine::Errand::Scope errand(page);
        return Await(
            doubled.Get([&] { return [](Task<int> half) -> Task<int> { co_return 2 * co_await half; }(Get()); }));
    };
    const auto first = std::make_shared<Page>(), second = std::make_shared<Page>();
    // The second page is served from what the first has read, 10 + 10, but must be registered as a
    // reader all the same.
    EXPECT_EQ(read(first) + read(second), 20);
    EXPECT_EQ(first->missed, 0);
    app.Run(11);
    backEnd.Fail("", {.status = 500});
    Await(Get());  // for somebody else
    EXPECT_EQ(first->missed, 1);
    EXPECT_EQ(second->missed, 1);
    app.Run(4);
    EXPECT_EQ(read(first), 10) << "of what was known";
    EXPECT_GT(first->missed, 1);
    backEnd.Recover();
    app.Run(4);
    EXPECT_EQ(read(second), 10);
    // One call from the failure that both pages heard of, and one more since. The counter is set
    // back to zero so that the last check sees new calls alone.
    EXPECT_EQ(std::exchange(second->missed, 0), 2);
    app.Run(20);
    EXPECT_EQ(read(second), 10);
    EXPECT_EQ(second->missed, 0);
}

TEST_F(CellTest, AnAnswerThatCannotBeReadIsNotKept) {
    Await(Get());
    coins.Invalidate();
    // An exception from the function that reads an answer doesn't reach the caller: it counts as a
    // failure, gives -1, and leaves nothing behind that would stop the next Get() from asking.
    const auto fail = [](const AccountModel::CurrencyInfo&) -> int { throw std::runtime_error("no number"); };
    EXPECT_EQ(Await(coins.Get(&AccountService::GetCurrencyInfo, fail)), -1);
    EXPECT_EQ(Await(Get()), 5);
}

TEST_F(CellTest, ReadsDontRepeatWhatThePlayerHasJustClosed) {
    backEnd.Fail("", {.status = 500});
    const auto errorsOf = [this](auto ask) {
        Await(ask());
        const std::string errors = TakeErrors();
        // Counts error messages: both connection texts contain exactly one capital Y.
        return std::ranges::count(errors, 'Y');
    };
    const auto read = [] { return Ask(AccountService::Instance().GetKarmaChangelog()); };
    const auto change = [] { return Ask(AccountService::Instance().UpdateRole(1)); };
    EXPECT_EQ(errorsOf(read), 1);
    EXPECT_EQ(errorsOf(read), 0);
    EXPECT_EQ(errorsOf([this] { return Get(); }), 0);
    EXPECT_EQ(errorsOf(change), 1) << "what the player does is always answered";
    app.Run(6);
    const auto other = [] { return Ask(AccountService::Instance().GetYantraPagePrice()); };
    EXPECT_EQ(errorsOf(other), 0) << "he has asked for nothing since";
    app.Run(6);
    EXPECT_EQ(errorsOf(read), 0) << "it goes on failing";
    // Without a touch the same trouble is told again after a minute or so; the 6 seconds before
    // weren't enough.
    app.Run(60);
    EXPECT_EQ(errorsOf(read), 1);
    app.Run(6);
    backEnd.Recover();
    EXPECT_EQ(errorsOf(read), 0);
    backEnd.Fail("", {.status = 500});
    Touch();
    EXPECT_EQ(errorsOf(read), 1) << "it has worked in between";
}

TEST_F(CellTest, WhoeverPressesAButtonIsAnswered) {
    // Exactly two failures for two presses. If the second Get() of a press sent a request as well,
    // both would be used up by the first press, and the second press would show no error.
    backEnd.Fail("", {.status = 500, .times = 2});
    for (int press = 0; press < 2; ++press) {
        Touch();
        EXPECT_EQ(Await(Get()), -1);
        EXPECT_NE(TakeErrors(), "");
        EXPECT_EQ(Await(Get()), -1) << "the list below it";
        EXPECT_EQ(TakeErrors(), "");
    }
    Touch();
    EXPECT_EQ(Await(Get()), 5);
}

TEST_F(CellTest, AReadThatNobodyAnsweredIsForgottenWhenAnotherWorks) {
    // With a lifetime of zero every read goes to the back end, so nothing is hidden by a fresh
    // value.
    Cell<int> urgent(0, {.failure = -1, .isUrgent = true});
    const auto read = [&] {
        app.Run(6);
        return Await(urgent.Get(&AccountService::GetCurrencyInfo, &AccountModel::CurrencyInfo::coin));
    };
    for (int outage = 0; outage < 2; ++outage) {
        backEnd.Fail("", {.delay = 1e6, .times = 1});
        // The first outage finds the cell empty and gives -1; the second falls back on the 5 that
        // was read in between. That good read is also why the same error is shown a second time.
        EXPECT_EQ(read(), outage == 0 ? -1 : 5);
        EXPECT_EQ(TakeErrors(), unstable);
        EXPECT_EQ(read(), 5);
    }
}

TEST_F(CellTest, APollsFailureIsToldAgainOnceThePollHasWorkedForAMinute) {
    const auto poll = [this] {
        app.Run(6);
        Await(Ask(LobbyService::Instance().Current(), {.isPolled = true}));
        return TakeErrors();
    };
    backEnd.Fail("", {.status = 404});
    for (int round = 0; round < 2; ++round) {
        EXPECT_EQ(poll(), "Network Error 404 : NotFound");
        EXPECT_EQ(poll(), "");
        backEnd.Recover();
        EXPECT_EQ(poll(), "");
        // With the 6 seconds that the next poll waits, this makes 60 since the last good one,
        // enough for the same failure to be told again.
        app.Run(54);
        backEnd.Fail("", {.status = 404});
    }
    backEnd.Fail("", {.message = "Invalid Credential"});
    EXPECT_EQ(poll(), "Service Error\nInvalid Credential") << "another failure is news";
}

TEST_F(CellTest, WhoHasReadOfAnOutageReadsOfNoOtherFromItsPolls) {
    // One poll a second, so the argument is also the length of the phase in seconds.
    const auto poll = [this](int times) {
        for (; times > 0; --times) {
            app.Run(1);
            Await(Ask(LobbyService::Instance().Current(), {.isPolled = true}));
        }
        return TakeErrors();
    };
    for (const int seconds : {100, 25}) {
        backEnd.Fail("", {.status = 500});
        EXPECT_EQ(Await(Get()), -1);
        EXPECT_EQ(TakeErrors(), unstable);
        EXPECT_EQ(poll(seconds), "");
        backEnd.Recover();
        EXPECT_EQ(poll(10), "");
    }
    // The second round follows a pause of just 3 good polls, and its outage is still told as a new
    // one.
    for (const int pause : {3, 10}) {
        backEnd.Fail("", {.status = 500});
        EXPECT_EQ(poll(60), unstable) << "that is another one";
        EXPECT_EQ(poll(90), "");
        backEnd.Recover();
        EXPECT_EQ(poll(pause), "");
    }
    backEnd.Fail("", {.status = 500});
    KeepErrorsOpen();
    // Not awaited, since that would last until the open error is closed. The 60 failing polls must
    // then add no message of their own to it.
    Engine::Forget(Ask(AccountService::Instance().UpdateRole(1)));
    EXPECT_EQ(poll(60), unheard) << "nothing lies over what he reads of his change";
}

TEST_F(CellTest, WhatGoesOnFailingIsToldOnceThoughOthersWork) {
    backEnd.Fail("GET api/account/Currency", {.status = 500});
    for (int seconds = 0; seconds < 90; ++seconds) {
        app.Run(1);
        Await(Ask(LobbyService::Instance().Current(), {.isPolled = true}));
        // Eighteen failing reads among ninety good polls: success elsewhere doesn't count as the
        // recovery of this read, or the error would be shown over and over.
        if (seconds % 5 == 0) Await(Get());
    }
    EXPECT_EQ(TakeErrors(), unstable);
}

TEST_F(CellTest, PollsGoOnWhateverHappensToOne) {
    const auto poll = [] { return Ask(LobbyService::Instance().Current(), {.isPolled = true}); };
    backEnd.Fail("", {.status = 404, .times = 1});
    KeepErrorsOpen();
    // Unlike a read, a poll doesn't wait for the player to close its error, or polling would stand
    // still behind it.
    EXPECT_FALSE(Await(poll()));
    EXPECT_EQ(TakeErrors(), "Network Error 404 : NotFound");
    EXPECT_TRUE(Await(poll())) << "while the player still reads";

    backEnd.Fail("", {.delay = 7, .times = 3});
    const auto silent = poll();
    // A poll is given up after about five seconds. When its answer turns up late, at 7, the polls
    // that follow are given more time, and so get theirs although they are just as slow.
    app.Run(5.1);
    EXPECT_TRUE(silent.IsDone());
    EXPECT_FALSE(Await(silent));
    app.Run(2);
    EXPECT_TRUE(Await(poll())) << "on a slow connection everything takes that long";
    EXPECT_TRUE(Await(poll()));
}

TEST_F(CellTest, WhatALostChangeMayHaveDoneIsAskedAnew) {
    EXPECT_EQ(Await(Get()), 5);
    Cell<int> other(10, {.failure = -1});
    other.Set(3, 5);
    backEnd.Fail("", {.isDropped = true});
    // Cells named with a change lose their value even if the reply is lost, since the change may
    // have been made. The other cell wasn't named: it still knows its 3, but no longer holds it as
    // fresh.
    EXPECT_FALSE(Await(Ask(AccountService::Instance().UpdateRole(1), Accepted, coins)));
    EXPECT_EQ(coins.Known(), -1);
    EXPECT_EQ(other.Known(), 3);
    EXPECT_FALSE(other.Held());
}

/// Whatever the back end sends, it costs an error and the answer, never the program.
TEST_F(CellTest, DamagedAnswersAreFailures) {
    const auto ask = [&] {
        // A new cell for each call, so no earlier list can stand in for a damaged one.
        Cell<FoundList<AccountModel::ItemSingle>> items(0);
        return Await(items.Get(&AccountService::InventoryItem, &AccountModel::InventoryItemResult::itemlist));
    };
    const auto whole = ask();
    ASSERT_TRUE(whole);
    EXPECT_EQ(whole->size(), 1);
    for (const char* damaged : {"\x12\x05\x08", "<html>"}) {
        backEnd.Answer("GET api/account/Inventory/Item", Peers::BackEnd::Reply(damaged));
        // More than a minute, so that the second damaged answer shows its error again.
        app.Run(61);
        EXPECT_FALSE(ask());
        EXPECT_EQ(TakeErrors(), unstable);
    }
}

TEST_F(CellTest, WhoeverHearsOfAnAnswerMayReadItsCell) {
    int heard = 0;
    Cell<Found<AccountModel::CurrencyInfo>> cell(10);
    // A std::function, because the listener has to call the very read that it is part of.
    const std::function<Task<Found<AccountModel::CurrencyInfo>>()> read = [&] {
        return cell.Get(&AccountService::GetCurrencyInfo, [&](const AccountModel::CurrencyInfo& info) {
            heard += info.coin();
            // The nested read joins the one in progress instead of sending a second request. The
            // listener returns nothing, so its exception, unlike that of a function that computes
            // the value, doesn't spoil the answer.
            EXPECT_FALSE(read().IsDone());
            throw std::runtime_error("a listener's fault");
        });
    };
    EXPECT_EQ(Told(read()).coin(), 5);
    EXPECT_EQ(heard, 5);
    EXPECT_EQ(CountRequests(), 1);
}

TEST_F(CellTest, HeldAnswersCanBeSetAndSeen) {
    EXPECT_FALSE(coins.Held());
    coins.Set(3, 5);
    EXPECT_EQ(coins.Held().Get(), 3);
    EXPECT_EQ(Await(Get()), 3);
    // The second argument of Set() is a lifetime in seconds, here shorter than the cell's own ten.
    app.Run(5.1);
    EXPECT_EQ(Await(Get()), 5);

    Cells<std::pair<int, int>, int> many(10);
    many[{1, 2}].Set(12, 5);
    // A key that was never set gives an empty cell. The extra parentheses keep the macro from
    // splitting its argument at the comma within the braces.
    EXPECT_FALSE((many[{1, 3}].Held()));
    EXPECT_EQ((many[{1, 2}].Held().Get()), 12);
}

TEST_F(CellTest, RulesTellGoodAnswersFromBadOnes) {
    using Reply = Services::Reply<SocialModel::SocialUpdateResult>;
    // A null in shown stands for a good answer, which must also leave no error behind.
    struct Case {
        Rule rule;
        int status, code;
        const char* message;
        const char* shown;
    };
    const std::string invalid = "Service Error 5\nThis account doesn't exist.";
    // Without codes, a status of 200 and an empty message are enough. With codes, an unlisted code
    // shows its own text, unless messageFirst is set and there is a message; a listed code still
    // fails if a message comes with it. Silent codes pass despite their message, hidden ones only
    // if the message names that same code. UpTo(1) lets -1 pass and stops 2.
    const Case cases[] = {
        {{}, 200, 0, "", nullptr},
        {{}, 200, 5, "no", "Service Error\nno"},
        {{}, 201, 1, "", "Network Error 201 : Created"},
        {{}, 499, 1, "", "Network Error 499 : 499"},
        {{}, 502, 0, "", unheard},
        {{.codes = {1}}, 200, 1, "", nullptr},
        {{.codes = {1}}, 200, 0, "", "Service Error 0\n"},
        {{.codes = {1}}, 200, 5, "no", invalid.c_str()},
        {{.codes = {1}}, 200, 1, "no", "Service Error\nno"},
        {{.codes = {1}, .messageFirst = true}, 200, 5, "no", "Service Error\nno"},
        {{.codes = {1}, .messageFirst = true}, 200, 5, "", invalid.c_str()},
        {{.codes = {0, 1}}, 200, -1, "", "Service Error -1\n"},
        {{.codes = UpTo(1)}, 200, -1, "", nullptr},
        {{.codes = UpTo(1)}, 200, 2, "", "Service Error 2\n"},
        {{.codes = {1}, .silent = {104}}, 200, 104, "wait", nullptr},
        {{.codes = {0, 1, 215}, .hidden = {215}}, 200, 215, "Error code: 215", nullptr},
        {{.codes = {0, 1, 215}, .hidden = {215}}, 200, 215, "Error code: 1", "Service Error\nError code: 1"},
        {{.codes = {1}}, 200, 753, "", "This can't be done now."},
    };
    for (const Case& each : cases) {
        Reply reply{.status = each.status};
        reply.message.set_response_code(each.code);
        reply.message.set_message(each.message);
        const bool isGood = Await(Succeeded(reply, each.rule));
        EXPECT_EQ(isGood, !each.shown);
        EXPECT_EQ(TakeErrors(), each.shown ? each.shown : "") << each.status << " " << each.code;
    }
}

TEST_F(CellTest, CodesMayNameWhomTheyAreAbout) {
    Content::Packer content;
    content.AddTexts("responsemessage", "Code753", {{"Description", "{0} waits for {1}", ""}});
    folder.Ship(content);
    // The names fill {0} and {1} in the order given.
    Await(ShowError(753, {"Ana", "Budi"}));
    EXPECT_EQ(TakeErrors(), "Service Error 753\nAna waits for Budi");
}

TEST_F(CellTest, LostConnectionsOfPollsAreBorneForAWhile) {
    const auto lose = [this](bool isPolled) {
        Await(ShowError(410, isPolled));
        return TakeErrors();
    };
    EXPECT_EQ(lose(false), unstable);
    // Ten losses in a row are borne silently, the eleventh and those after it are told. A reset
    // starts the count anew; a loss outside a poll, as above, is told at once.
    for (int i = 0; i < 10; ++i) EXPECT_EQ(lose(true), "");
    EXPECT_EQ(lose(true), unstable);
    EXPECT_EQ(lose(true), unstable);
    ResetNetworkUnstableCount();
    EXPECT_EQ(lose(true), "");

    ResetNetworkUnstableCount();
    backEnd.Fail("", {.status = 502});  // it restarts
    const auto poll = [this] { Await(Ask(LobbyService::Instance().Current(), {.isPolled = true})); };
    for (int i = 0; i < 10; ++i) poll();
    EXPECT_EQ(TakeErrors(), "");

    for (int i = 0; i < 100; ++i) {
        backEnd.Recover();
        // Every fifth of 100 polls is lost, 20 in all and so twice the limit, but the good ones in
        // between keep the count from adding up.
        if (i % 5 == 0) backEnd.Fail("", {.isDropped = true});
        app.Run(3);
        poll();
    }
    EXPECT_EQ(TakeErrors(), "") << "a poor line isn't a lost one";
}

TEST_F(CellTest, WhatAnOutageHasSwallowedIsAskedAgainWhenItIsOver) {
    Cell<int> urgent(0, {.failure = -1, .isUrgent = true});
    // Leaves the first two requests without an answer: one for an ordinary read, one for an urgent
    // one.
    backEnd.Fail("GET api/account/Currency", {.delay = 1e6, .times = 2});
    const auto swallowed = Get();
    const auto inTime = urgent.Get(&AccountService::GetCurrencyInfo, &AccountModel::CurrencyInfo::coin);
    app.Run(4);
    backEnd.Fail("", {.isDropped = true, .times = 1});
    // The first of these polls is dropped and the second works, which shows that the line is back.
    // Both reads are then asked again and end with 5, and no error is shown.
    for (int i = 0; i < 2; ++i) Await(Ask(LobbyService::Instance().Current(), {.isPolled = true}));
    app.Run(2);
    EXPECT_TRUE(inTime.IsDone());
    EXPECT_EQ(Await(inTime), 5);
    EXPECT_EQ(Await(swallowed), 5);
    EXPECT_EQ(TakeErrors(), "");
}

TEST_F(CellTest, GoodRepliesHaveTheirFollowUps) {
    Engine::Event<> Queued;
    std::vector<std::string> steps;
    Queued.Add(&network, [&] { steps.push_back("raised"); });
    const auto queue = [&](int code) {
        steps.clear();
        coins.Set(3, 5);
        LobbyModel::UpdateLobbyResult result;
        result.set_response_code(code);
        backEnd.Answer("POST api/lobby/Match/Queue", result);
        // What follows the rule is carried out in the order given: the first function still sees
        // the cell full, then the cell is emptied and the event raised, and the last function sees
        // it empty and gets the reply.
        const auto reply = Await(Ask(
            LobbyService::Instance().QueueMatch(1), {.codes = {1}, .silent = {104}},
            [&] { steps.push_back(coins.Held() ? "full" : "empty"); }, coins, Queued,
            [&](const LobbyModel::UpdateLobbyResult& reply) {
                steps.push_back(fmt::format("{} {}", coins.Held() ? "full" : "empty", reply.response_code()));
            }));
        return reply ? reply->response_code() : 0;
    };
    EXPECT_EQ(queue(1), 1);
    EXPECT_THAT(steps, ElementsAre("full", "raised", "empty 1"));
    // A silent code gives the caller the reply but sets off no follow-ups. A bad code gives no
    // reply at all.
    EXPECT_EQ(queue(104), 104);
    EXPECT_THAT(steps, ElementsAre());
    EXPECT_EQ(queue(5), 0);
    EXPECT_THAT(steps, ElementsAre());
    EXPECT_EQ(TakeErrors(), "Service Error 5\nThis account doesn't exist.");
}

TEST_F(CellTest, ListsAreLookedInto) {
    AccountModel::InventoryItemResult result;
    for (const int id : {4, 6}) result.add_itemlist()->set_item_id(id);
    backEnd.Answer("GET api/account/Inventory/Item", result);
    const auto list = [] {
        return PartOf(Ask(AccountService::Instance().InventoryItem()), &AccountModel::InventoryItemResult::itemlist);
    };
    EXPECT_EQ(Await(Any(list(), With(&AccountModel::ItemSingle::item_id, 6))), Answer::Yes);
    EXPECT_EQ(Told(First(list(), With(&AccountModel::ItemSingle::item_id, 6))).item_id(), 6);
    // That no entry has the id 5 is known from a good list, which callers can tell apart from a
    // list that never came.
    EXPECT_FALSE(Await(First(list(), With(&AccountModel::ItemSingle::item_id, 5))).IsUnknown());
    EXPECT_EQ(Await(Any(list(), With(&AccountModel::ItemSingle::item_id, 5))), Answer::No);
    backEnd.Fail("", {.message = "no"});
    // The condition accepts everything, so the Unknown comes from the failed request and not from
    // the search.
    EXPECT_EQ(Await(Any(list(), [](const auto&) { return true; })), Answer::Unknown);
    EXPECT_TRUE(Await(First(list(), [](const auto&) { return true; })).IsUnknown());
}

}  // namespace
}  // namespace Client::SessionData
