// `CheckWritePermission`: whether the program may write files that the player sees without it. He is asked three times
// at most.
//
//     if (!co_await CheckWritePermission()) co_return nullptr;
#pragma once

#include "engine/core/Task.h"

namespace Client {

Engine::Task<bool> CheckWritePermission();

}  // namespace Client
