// `RetryPause`: the pause before something is asked again by itself. While nothing works that servers are asked for, it
// grows up to half a minute. It is as short as ever once something works again, or the player touches the screen.
//
//     co_await RetryPause(5);                        // at least so many seconds of real time
//     co_await RetryPause(5, polling.GetToken());    // throws `Canceled` with the token
#pragma once

#include "engine/core/Cancel.h"
#include "engine/core/Task.h"

namespace Foundation {

Engine::Task<> RetryPause(double seconds, Engine::CancelToken token = {});

}  // namespace Foundation
