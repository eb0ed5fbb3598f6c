// The one thread on which all sockets and HTTP transfers live. Only the transports need it.
//
// It starts with its first use and ends with the program's `App`. Work that still waits then is never answered.
#pragma once

#include <asio/io_context.hpp>
#include <asio/post.hpp>

#include <utility>

namespace Engine::IoThread {

/// The context with which sockets and timers are made.
asio::io_context& Context();

/// Runs a call there, after all that was posted before.
template <class F>
void Post(F&& call) {
    asio::post(Context(), std::forward<F>(call));
}

bool IsCurrent();

}  // namespace Engine::IoThread
