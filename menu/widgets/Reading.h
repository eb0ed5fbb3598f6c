// `Reading`: reads what is shown, and again every few seconds until it is known.
//
//     Reading reading;                                               // a field
//     reading.Begin(GetShowing(), [this] { return LoadData(); });    // in OnShow
//     reading.End();                                                 // in LoadData, once all is known
//     reading.Stop();                                                // when it isn't shown any more, without that token
//
// It goes on when some of it was only known from before, because the back end didn't answer; and it begins again when
// anything that it has read can't be read anew, whoever asked for it. As long as the screen is shown, it also reads anew
// when something that the player changed has no good answer: it may have happened.
//
// So `LoadData` runs at any time, without the player's doing. What he has scrolled, chosen, opened or typed stays then;
// the list begins at its start only when he has asked:
//
//     const bool isAsked = reading.IsAsked();                        // he opens the screen, comes back, or has acted
//     const auto heroes = co_await GetHeroes();
//     ...
//     if (isAsked) scrollRect->SetVerticalPosition(1);
//
// An action that mustn't be done twice ends when all is known, so that its button rests until then. What follows a good
// change is read by `Again`, never by the load function alone, which one lost answer would end:
//
//     if (co_await AskDonation() < 1) co_return;                     // nothing was sent
//     if (!co_await SessionData::Donate(amount)) co_return co_await reading.Ended();
//     ...
//     co_await reading.Again();                                      // shows what it has changed
//
// It is read while the player looks at what he has got, so that he can go on at once:
//
//     const auto known = reading.Again();
//     co_await ShowRewards(rewards, source);
//     co_await known;
//
// A question that returns whether it was answered ends the reading by itself. Lists in pages have one:
//
//     pages.Reset();                                                 // from the first page on: the player has asked
//     reading.Begin(GetShowing(), [this] { return pages.ReadAgain(); });
#pragma once

#include <functional>

#include "client/session/Doubted.h"
#include "engine/core/Cancel.h"
#include "engine/core/Errand.h"
#include "engine/core/Loop.h"
#include "engine/core/Ref.h"
#include "engine/core/RequestNumber.h"
#include "engine/core/Task.h"
#include "engine/core/Wait.h"
#include "foundation/RetryPause.h"

namespace Menu {

class Reading final : public Engine::Owner {
public:
    using Read = std::function<Engine::Task<>()>;
    using Question = std::function<Engine::Task<bool>()>;

    Reading() {
        Client::SessionData::Doubted.Add(this, [this] {
            if (isShown) Start(ByItself);
        });
    }
    ~Reading() override { EndTasks(); }

    void Begin(const Engine::CancelToken& showing, Read what) {
        Stop();
        if (showing.IsCanceled()) return;
        closing = Engine::CancelHandler(showing, this, [this] { Stop(); });
        isShown = true;
        read = std::move(what);
        Start(Asked);
    }
    void Begin(const Engine::CancelToken& showing, Question ask) { Begin(showing, UntilAnswered(std::move(ask))); }
    void Begin(Read what) {
        Stop();
        read = std::move(what);
        Start(Asked);
    }
    void Begin(Question ask) { Begin(UntilAnswered(std::move(ask))); }
    /// What was begun anew meanwhile isn't ended by an older read.
    void End() {
        const auto* caller = dynamic_cast<const Round*>(Engine::Errand::Current().get());
        const bool isLate = caller && caller->reading == this && caller != round.get();
        if (round && !round->hasMissed && !isLate) Rest();
    }
    void Stop() {
        closing = {};
        isShown = false;
        read = nullptr;
        round = nullptr;
        Rest();
    }

    /// Whether the player has asked for the read that begins now: by opening the screen, by coming back, or by an action.
    bool IsAsked() const { return cause == Asked; }
    /// Reads anew what the screen shows, and ends as `Ended` does.
    Engine::Task<> Again() {
        if (isShown) Start(Asked);
        return Ended();
    }
    /// Ends when all is known, or when the screen isn't shown any more.
    Engine::Task<> Ended() {
        co_await Engine::NextFrame();  // what a change leaves in doubt is told then
        if (isReading) co_await end.GetTask();
    }

private:
    static constexpr double Pause = 5;  // seconds

    enum Cause : std::uint8_t { Asked, ByItself };

    /// One read of all that is shown. It stands until the next one, since it knows whose answers are shown.
    struct Round final : Engine::Errand {
        Round(Reading& reading, Cause cause) : Errand(cause == Asked ? WhenAsked() : 0), reading(&reading) {}
        void OnMissed() override {
            if (std::exchange(hasMissed, true) || !reading || reading->round.get() != this) return;
            if (!reading->isReading) reading->Start(ByItself, Pause);
        }
        const Engine::Ref<Reading> reading;
        bool hasMissed = false;
    };

    void Start(Cause why, double pause = 0) {
        if (end.IsDone()) end = {};
        isReading = true;
        Forget(GoOn(loops.Next(), read, why, pause));
    }
    Engine::Task<> GoOn(Engine::RequestNumber::Request loop, Read what, Cause why, double pause) {
        while (true) {
            if (pause > 0) co_await Foundation::RetryPause(pause);
            if (!loop.IsLatest()) co_return;
            try {
                co_await ReadOnce(what, why);
            } catch (...) {  // no reason to stop reading
                Engine::Loop::LogError("what a screen shows");
            }
            why = ByItself;
            pause = Pause;
        }
    }
    Engine::Task<> ReadOnce(const Read& what, Cause why) {
        cause = why;
        round = std::make_shared<Round>(*this, why);
        const Engine::Errand::Scope errand(round);
        return what();
    }
    void Rest() {
        loops.Drop();
        isReading = false;
        end.TrySet();
    }
    Read UntilAnswered(Question ask) {
        return [this, ask = std::move(ask)] { return Ask(ask); };
    }
    Engine::Task<> Ask(Question ask) {
        const auto own = round;
        if (co_await ask() && own == round) End();
    }

    Engine::CancelHandler closing;
    Read read;
    /// Whether it reads for a screen, which tells when it goes.
    bool isShown = false;
    bool isReading = false;
    Cause cause = Asked;
    std::shared_ptr<Round> round;
    Engine::RequestNumber loops;
    Engine::TaskSource<> end;
};

}  // namespace Menu
