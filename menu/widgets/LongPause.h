// `LongPause`: ends the session of a player who was away for five minutes. He is told so, and signs in again.
//
//     void OnPaused(bool paused) override { longPause.OnPaused(paused); }      // of a scene's root
#pragma once

#include "engine/core/DateTime.h"
#include "engine/core/Task.h"

namespace Menu {

class LongPause {
public:
    void OnPaused(bool paused);

private:
    Engine::DateTime startPauseTime;
    bool isPausing = false;
};

}  // namespace Menu
