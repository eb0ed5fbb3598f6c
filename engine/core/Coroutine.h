// The machinery below `Task`: what all coroutines and all waits have in common. Screens never need this header.
#pragma once

#include <coroutine>
#include <exception>
#include <typeinfo>

#include "engine/core/Errand.h"
#include "engine/core/Owner.h"

namespace Engine {

/// Thrown into a coroutine that awaits a wait, a task or an object which ended without an answer. It isn't an error: it
/// ends the coroutines that it passes through without a word, and `catch (const std::exception&)` doesn't see it.
struct Canceled {};

/// A running or waiting coroutine, in the ring of its owner while it has one.
class Coroutine : public Detail::Link {
public:
    void Resume() {
        running = true;
        const Errand::Scope scope(errand);
        handle.resume();
    }
    /// Has its owner ended while it ran?
    bool IsOrphaned() const { return orphaned; }

protected:
    void BelongTo(const Owner& newOwner) {
        owner = &newOwner;
        LinkBefore(const_cast<Owner&>(newOwner).coroutines);
    }
    /// The class of which it is a member, for the log; none for a free function, and after its owner's end.
    const std::type_info* GetOwnerType() const { return owner && !orphaned ? &typeid(*owner) : nullptr; }

    std::coroutine_handle<> handle;

private:
    friend Owner;
    friend class Waiter;
    void OnOwnerEnded();

    const Owner* owner = nullptr;
    const std::shared_ptr<Errand> errand = Errand::Current();
    bool running = true;    // a coroutine starts inside the call that makes it
    bool orphaned = false;  // its owner ended while it ran: it ends where it awaits something next
};

/// The place of a waiting coroutine: in a task's list, in the clock's, or among those that go on next.
class Waiter : public Detail::Link {
public:
    /// Called by an awaiter's `await_suspend`, after it has entered its line. The awaiter may be gone on return.
    template <class Promise>
    void Suspend(std::coroutine_handle<Promise> waiting) {
        coroutine = &waiting.promise();
        coroutine->running = false;
        if (coroutine->orphaned) waiting.destroy();
    }
    /// Lets the coroutine go on, after the handler that is running now.
    void WakeUp();
    void Resume() { coroutine->Resume(); }
    /// Ends the coroutine where it waits.
    void Drop() { coroutine->handle.destroy(); }

private:
    Coroutine* coroutine = nullptr;
};

}  // namespace Engine
