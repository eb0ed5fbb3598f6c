// Shows what the player has got when he can look at it: not over a draft or a battle, where a clock runs, but when he is
// back. What is taken from him by such a scene before he has closed it comes again then.
//
//     co_await ShowUntilSeen("battlereward", {items});
#pragma once

#include <functional>

#include "engine/core/Task.h"
#include "foundation/ScreenData.h"

namespace Menu {

/// The popup's answer. Ends as `Canceled` when another player has signed in meanwhile.
Engine::Task<int> ShowUntilSeen(std::string popup, Foundation::ScreenData data);
Engine::Task<int> ShowUntilSeen(std::function<Engine::Task<int>(Foundation::ScreenData)> show,
                                Foundation::ScreenData data);

}  // namespace Menu
