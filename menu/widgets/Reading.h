// `Reading`: loads a screen's data when it opens, and repeats that every few seconds until it succeeds.
//
//     Reading reading;                                               // a field
//     reading.Begin(GetShowing(), [this] { return LoadData(); });    // in OnShow
//     reading.End();                                                 // in LoadData, when it has succeeded
#pragma once

#include "foundation/PollLoop.h"

namespace Menu {

class Reading {
public:
    void Begin(const Engine::CancelToken& showing, Foundation::PollLoop::Run read) {
        constexpr double Pause = 5;
        poll.Start(showing, Pause, std::move(read));
    }
    void End() { poll.Stop(); }

private:
    Foundation::PollLoop poll;
};

}  // namespace Menu
