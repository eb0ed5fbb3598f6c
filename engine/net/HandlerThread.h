// `HandlerThread`: where a socket's handlers run.
#pragma once

#include <cstdint>

namespace Engine {

/// `Io`: at once, on the thread of all sockets, which must not wait for anything. On a simulated network everything
/// runs on the main thread.
enum class HandlerThread : std::uint8_t { Main, Io };

}  // namespace Engine
