// `Reading`: reads what is shown, and again every few seconds until it is known.
//
//     Reading reading;                                               // a field
//     reading.Begin(GetShowing(), [this] { return LoadData(); });    // in OnShow
//     reading.End();                                                 // in LoadData, once all is known
//     reading.Stop();                                                // when it isn't shown any more, without that token
//
// It also goes on when some of it was only known from before, because the back end didn't answer.
//
// As long as the screen is shown, it reads anew when something that the player changed has no good answer: it may have
// happened. An action that mustn't be done twice ends when all is known, so that its button rests until then:
//
//     if (co_await AskDonation() < 1 || !co_await SessionData::Donate(amount)) co_return co_await reading.Ended();
//     ...
//     co_await reading.Again();                                      // shows what it has changed
//
// It is read while the player looks at what he has got, so that he can go on at once:
//
//     const auto known = reading.Again();
//     co_await ShowRewards(rewards, source);
//     co_await known;
//
// A question that returns whether it was answered ends the reading by itself. The home screen asks each time that it
// comes up:
//
//     IsHome(path) ? asking.Begin([this] { return ShowRank(); }) : asking.Stop();      // Task<bool> ShowRank();
#pragma once

#include "client/session/Doubted.h"
#include "foundation/PollLoop.h"

namespace Menu {

class Reading final : public Engine::Owner {
public:
    using Read = Foundation::PollLoop::Run;
    using Question = std::function<Engine::Task<bool>()>;

    Reading() {
        Client::SessionData::Doubted.Add(this, [this] {
            if (shown) Start(shown);
        });
    }
    ~Reading() override { EndTasks(); }

    void Begin(const Engine::CancelToken& showing, Read read) {
        Stop();
        if (showing.IsCanceled()) return;
        closing = Engine::CancelHandler(showing, this, [this] { Stop(); });
        shown = std::move(read);
        Start(shown);
    }
    void Begin(const Engine::CancelToken& showing, Question ask) { Begin(showing, UntilAnswered(std::move(ask))); }
    void Begin(Read read) {
        Stop();
        Start(std::move(read));
    }
    void Begin(Question ask) { Begin(UntilAnswered(std::move(ask))); }
    void End() {
        if (oldBefore == Client::SessionData::oldAnswers) Rest();
    }
    void Stop() {
        closing = {};
        shown = nullptr;
        Rest();
    }

    /// Reads anew what the screen shows, and ends as `Ended` does.
    Engine::Task<> Again() {
        if (shown) Start(shown);
        return Ended();
    }
    /// Ends when all is known, or when the screen isn't shown any more.
    Engine::Task<> Ended() {
        co_await Engine::NextFrame();  // what a change leaves in doubt is told then
        if (poll.IsRunning()) co_await end.GetTask();
    }

private:
    static constexpr double Pause = 5;  // seconds

    void Start(Read read) {
        if (end.IsDone()) end = {};
        poll.Start(Pause, [this, read = std::move(read)] {
            oldBefore = Client::SessionData::oldAnswers;
            return read();
        });
    }
    void Rest() {
        poll.Stop();
        end.TrySet();
    }
    Read UntilAnswered(Question ask) {
        return [this, ask = std::move(ask)] { return Ask(ask); };
    }
    Engine::Task<> Ask(Question ask) {
        const Engine::CancelToken token = poll.GetToken();
        if (co_await ask() && !token.IsCanceled()) End();
    }

    Foundation::PollLoop poll;
    Engine::CancelHandler closing;
    /// What the screen reads as long as it is shown.
    Read shown;
    Engine::TaskSource<> end;
    /// How many old answers there had been when the last read began.
    int oldBefore = 0;
};

}  // namespace Menu
