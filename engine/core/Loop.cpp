/*
 * Queues work for the main thread and resumes the coroutines that were woken. `Post` stores calls
 * under a lock, and `Deliver` runs them through `Call`. Woken waiters line up in `ready` until the
 * outermost `Call` lets `ResumeWaiting` empty it.
 */
#include "engine/core/Loop.h"

#include <mutex>
#include <vector>

#include "engine/core/Coroutine.h"
#include "engine/core/Log.h"

namespace Engine {

// A running coroutine's frame can't be destroyed, so it is only marked.
void Coroutine::OnOwnerEnded() {
    Unlink();
    if (running) {
        orphaned = true;
    } else {
        handle.destroy();
    }
}

void Waiter::WakeUp() { Loop::Detail::Enqueue(*this); }

namespace Loop {

namespace {

std::mutex postedMutex;
std::vector<UniqueFunction<void()>> posted;

}  // namespace

void Post(UniqueFunction<void()> call) {
    const std::lock_guard lock(postedMutex);
    posted.push_back(std::move(call));
}

void Deliver() {
    std::vector<UniqueFunction<void()>> calls;
    {
        const std::lock_guard lock(postedMutex);
        // Swapping frees the lock before the calls run; what they post waits for the next
        // `Deliver`.
        calls.swap(posted);
    }
    for (auto& call : calls) Call("a posted call", call);
}

void LogError(std::string_view what) {
    try {
        // Works only inside a `catch` block.
        throw;
    } catch (const Canceled&) {
    } catch (const std::exception& error) {
        Log::Error("{}: {}", what, error.what());
    } catch (...) {
        Log::Error("{}: unknown error", what);
    }
}

namespace Detail {

namespace {
Engine::Detail::Link ready;
}

bool AnyReady() { return ready.IsLinked(); }

void Enqueue(Waiter& waiter) { waiter.LinkBefore(ready); }

void ResumeWaiting() {
    // Keeps a nested `Call` from starting this loop again.
    ++depth;
    while (ready.IsLinked()) {
        auto* waiter = static_cast<Waiter*>(ready.next);
        waiter->Unlink();
        if (ending) {
            waiter->Drop();
        } else {
            waiter->Resume();  // a coroutine keeps its errors: nothing is thrown here
        }
    }
    --depth;
}

}  // namespace Detail
}  // namespace Loop
}  // namespace Engine
