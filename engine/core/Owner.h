// What everything that receives events or waits derives from: an object whose end is known to those that refer to it.
//
// An `Owner` ends three things with itself: the event handlers that belong to it, the coroutines that are its members
// (whoever awaits them sees `Canceled`), and every `Ref` to it. Scene objects and components are owners; a model, pool
// or service derives from `Owner` and is made with `Make<T>()`, which ends its coroutines while all of it still stands.
#pragma once

#include <cstdint>
#include <memory>
#include <utility>

namespace Engine {

class Owner;

/// Tells whether an object still lives. It outlives the object for as long as anybody may ask.
class Life {
public:
    enum class State : std::uint8_t { Alive, Dying, Gone };

    State state = State::Alive;
    std::uint32_t users = 0;
};

/// A share in a `Life`. Main thread only; another thread may carry it, not copy it.
class LifeRef {
public:
    LifeRef() = default;
    explicit LifeRef(Life* life) : life(life) {
        if (life) ++life->users;
    }
    LifeRef(const LifeRef& other) : LifeRef(other.life) {}
    LifeRef(LifeRef&& other) noexcept : life(std::exchange(other.life, nullptr)) {}
    LifeRef& operator=(LifeRef other) noexcept {
        std::swap(life, other.life);
        return *this;
    }
    ~LifeRef() {
        if (life && --life->users == 0) delete life;
    }

    bool IsAlive() const { return life && life->state == Life::State::Alive; }
    bool IsGone() const { return !life || life->state == Life::State::Gone; }
    bool IsSet() const { return life; }
    bool operator==(const LifeRef& other) const { return life == other.life; }

private:
    friend Owner;
    Life* life = nullptr;
};

namespace Detail {

/// A place in a ring, which it leaves when it ends.
class Link {
public:
    Link() = default;
    Link(const Link&) = delete;
    Link& operator=(const Link&) = delete;
    ~Link() { Unlink(); }

    bool IsLinked() const { return next != this; }
    void Unlink() {
        previous->next = next;
        next->previous = previous;
        previous = next = this;
    }
    /// Enters the ring of which `head` is the fixed point, as its last.
    void LinkBefore(Link& head) {
        Unlink();
        previous = head.previous;
        next = &head;
        previous->next = head.previous = this;
    }

    Link* previous = this;
    Link* next = this;
};

}  // namespace Detail

class Owner {
public:
    Owner() = default;
    Owner(const Owner&) = delete;
    Owner& operator=(const Owner&) = delete;
    virtual ~Owner();

    const LifeRef& GetLife() const;
    /// False from the moment in which its end was decided, though its memory may stand until the end of the frame.
    bool IsAlive() const { return !life.IsSet() || life.IsAlive(); }

    /// How many references, handlers and the like know it.
    int CountReferences() const { return life.life ? static_cast<int>(life.life->users) - 1 : 0; }

    /// Destroys the waiting coroutines that are members of this object. `Make` does it before the destructor runs.
    void EndTasks();

protected:
    void SetDying();
    /// Ends its tasks, its handlers and all references to it, as if it were destroyed. It can be used again at once.
    void BeginAnew();

private:
    friend class Coroutine;
    mutable LifeRef life;
    Detail::Link coroutines;
};

namespace Detail {

template <class T>
class Owned final : public T {
public:
    using T::T;
    ~Owned() override { this->EndTasks(); }
};

}  // namespace Detail

/// Makes an owner that isn't a component: its coroutines end before its destructor begins.
template <class T, class... Args>
std::shared_ptr<T> Make(Args&&... args) {
    return std::make_shared<Detail::Owned<T>>(std::forward<Args>(args)...);
}

}  // namespace Engine
