// `Reading`: reads what is shown, and again every few seconds until it is known.
//
//     Reading reading;                                               // a field
//     reading.Begin(GetShowing(), [this] { return LoadData(); });    // in OnShow
//     reading.End();                                                 // in LoadData, once all is known
//
// A question that returns whether it was answered ends the reading by itself. The home screen asks each time that it
// comes up:
//
//     IsHome(path) ? asking.Begin([this] { return ShowRank(); }) : asking.End();       // Task<bool> ShowRank();
#pragma once

#include "foundation/PollLoop.h"

namespace Menu {

class Reading final : public Engine::Owner {
public:
    using Read = Foundation::PollLoop::Run;
    using Question = std::function<Engine::Task<bool>()>;

    ~Reading() override { EndTasks(); }

    void Begin(const Engine::CancelToken& showing, Read read) { poll.Start(showing, Pause, std::move(read)); }
    void Begin(Read read) { poll.Start(Pause, std::move(read)); }
    void Begin(Question ask) {
        poll.Start(Pause, [this, ask = std::move(ask)] { return Ask(ask); });
    }
    void End() { poll.Stop(); }

private:
    static constexpr double Pause = 5;  // seconds

    Engine::Task<> Ask(Question ask) {
        const Engine::CancelToken token = poll.GetToken();
        if (co_await ask() && !token.IsCanceled()) End();
    }

    Foundation::PollLoop poll;
};

}  // namespace Menu
