/*
 * Requests the storage permission until it is granted or three requests are used up, with a second
 * after each for the answer.
 */
#include "client/device/WritePermission.h"

#include "engine/core/Log.h"
#include "engine/core/Wait.h"
#include "engine/device/Device.h"
#include "engine/device/Permissions.h"

namespace Client {

Engine::Task<bool> CheckWritePermission() {
    constexpr const char* Storage = "android.permission.WRITE_EXTERNAL_STORAGE";
    Engine::Permissions& permissions = Engine::Device::Current().permissions;
    for (int i = 0; i < 3 && !permissions.HasPermission(Storage); ++i) {
        permissions.RequestPermission(Storage);
        co_await Engine::GameSeconds(1);
    }
    // Needed after the loop, which ends on its count without looking at the answer to the third
    // request.
    const bool isAllowed = permissions.HasPermission(Storage);
    if (!isAllowed) Engine::Log::Info("Permission to Write is Denied");
    co_return isAllowed;
}

}  // namespace Client
