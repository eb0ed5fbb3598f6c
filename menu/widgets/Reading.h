// `Reading`: a screen reads what it shows when it comes up, and again every few seconds for as long as that fails.
//
//     Reading reading;                                               // a field
//     reading.Begin(GetShowing(), [this] { return LoadData(); });    // in OnShow
//     reading.End();                                                 // in LoadData, when everything is there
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
