// `HandlerGate`: what the real sockets have in common. Each socket has two ends: the program's, and one that lives on
// the I/O thread. The gate runs the handlers on the thread that they are meant for, until the program's end is
// destroyed.
#pragma once

#include <atomic>
#include <memory>
#include <mutex>
#include <utility>

#include "engine/core/Loop.h"
#include "engine/net/HandlerThread.h"
#include "engine/net/IoThread.h"

namespace Engine {

class HandlerGate : public std::enable_shared_from_this<HandlerGate> {
public:
    /// Called on the I/O thread. The object stays until the call has run.
    template <class F>
    void Run(HandlerThread thread, F call) {
        if (thread == HandlerThread::Io) {
            const std::lock_guard lock(running);
            CallUnlessShut(call);
        } else {
            ++waiting;
            Loop::Post([self = shared_from_this(), call = std::move(call)]() mutable {
                --self->waiting;
                self->CallUnlessShut(call);
            });
        }
    }
    /// Calls that wait for the main thread's next frame.
    int CountWaiting() const { return waiting; }

    /// When this returns no handler runs any more, unless it is the caller.
    void Shut() {
        shut = true;
        if (IoThread::IsCurrent()) return;
        const std::lock_guard lock(running);
    }

private:
    template <class F>
    void CallUnlessShut(F& call) {
        if (shut) return;
        try {
            call();
        } catch (...) {
            Loop::LogError("a socket's handler");
        }
    }

    std::atomic<bool> shut = false;
    std::atomic<int> waiting = 0;
    std::mutex running;
};

/// The program's end of a socket. `End` is its other one: a gate with `open`, `handlers`, `Receive` and `Close`.
template <class Interface, class End>
class RealSocket : public Interface {
public:
    template <class Socket>
    explicit RealSocket(Socket socket) : end(std::make_shared<End>(std::move(socket))) {}
    ~RealSocket() override {
        end->Shut();
        RealSocket::Close();
    }

    void Start(typename Interface::Handlers handlers) override {
        IoThread::Post([end = end, handlers = std::move(handlers)]() mutable {
            end->handlers = std::move(handlers);
            end->Receive();
        });
    }
    void Close() override {
        if (end->open.exchange(false)) IoThread::Post([end = end] { end->Close(); });
    }

protected:
    std::shared_ptr<End> end;
};

/// Keeps an end alive while the system works for it.
template <class End>
std::shared_ptr<End> Hold(End* end) {
    return std::static_pointer_cast<End>(end->shared_from_this());
}

}  // namespace Engine
