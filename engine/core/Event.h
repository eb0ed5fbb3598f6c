// The one event type: handlers run in the order in which they were added, and end with the object they belong to.
//
//     Event<int, const std::string&> Changed;
//     hp.Changed.Add(this, &HpBar::OnHpChanged);             // a method of an Owner
//     hp.Changed.Add(this, [this](int hp, auto&) { ... });   // answers an id for Remove
//     hp.Changed.Remove(this, &HpBar::OnHpChanged);          // its latest addition
//     Changed.Raise(5, "name");
//
// One added twice runs twice. A raise uses the list as it stood when it began, may add, remove and destroy (even this
// event), and is ended by a handler that throws: the error reaches the raiser. A handler may take fewer arguments, and
// may be a coroutine: it starts, and its errors are logged.
#pragma once

#include <array>
#include <cstdint>
#include <cstring>
#include <memory>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/core/Owner.h"

namespace Engine {

using HandlerId = std::uint64_t;

namespace Detail {

inline HandlerId lastHandlerId = 0;

/// Calls `function` with as many of the arguments as it takes.
template <class F, class... Args>
void CallWith(F&& function, Args&&... args) {
    if constexpr (std::is_invocable_v<F, Args...>) {
        static_cast<void>(std::forward<F>(function)(std::forward<Args>(args)...));
    } else {
        static_assert(std::is_invocable_v<F>, "the handler doesn't take what the event gives");
        static_cast<void>(std::forward<F>(function)());
    }
}

}  // namespace Detail

template <class... Args>
class Event {
public:
    Event() = default;
    Event(const Event&) = delete;
    Event& operator=(const Event&) = delete;
    ~Event() { Clear(); }

    template <class C, class D, class R, class... P>
    void Add(C* subscriber, R (D::*method)(P...)) {
        AddMethod(subscriber, static_cast<D*>(subscriber), method);
    }
    template <class C, class D, class R, class... P>
    void Add(C* subscriber, R (D::*method)(P...) const) {
        AddMethod(subscriber, static_cast<D*>(subscriber), method);
    }
    /// For plain functions, which belong to no object.
    void Add(void (*function)(Args...)) {
        Handler handler;
        static_assert(sizeof(function) <= sizeof(handler.method));
        std::memcpy(handler.method.data(), &function, sizeof(function));
        handler.call = [](const Handler& self, Args... args) {
            void (*call)(Args...);
            std::memcpy(&call, self.method.data(), sizeof(call));
            call(std::forward<Args>(args)...);
        };
        Append(std::move(handler));
    }
    template <class F>
        requires(!std::is_member_pointer_v<F>)
    HandlerId Add(const Owner* subscriber, F function) {
        Handler handler;
        handler.owner = subscriber->GetLife();
        handler.closure = std::make_shared<F>(std::move(function));
        handler.id = ++Detail::lastHandlerId;
        handler.call = [](const Handler& self, Args... args) {
            Detail::CallWith(*static_cast<F*>(self.closure.get()), std::forward<Args>(args)...);
        };
        const HandlerId id = handler.id;
        Append(std::move(handler));
        return id;
    }

    template <class C, class D, class R, class... P>
    void Remove(C* subscriber, R (D::*method)(P...)) {
        RemoveMethod(subscriber, method);
    }
    template <class C, class D, class R, class... P>
    void Remove(C* subscriber, R (D::*method)(P...) const) {
        RemoveMethod(subscriber, method);
    }
    void Remove(void (*function)(Args...)) {
        RemoveLast([&](const Handler& h) {
            return !h.owner.IsSet() && std::memcmp(h.method.data(), &function, sizeof(function)) == 0;
        });
    }
    void Remove(HandlerId id) {
        RemoveLast([id](const Handler& h) { return h.id == id; });
    }
    void RemoveAll(const Owner* subscriber) {
        if (!list) return;
        List& own = Writable();
        std::erase_if(own.handlers, [&](const Handler& h) { return h.owner == subscriber->GetLife(); });
    }
    void Clear() { Release(std::exchange(list, nullptr)); }

    bool HasHandlers() const {
        if (!list) return false;
        for (const Handler& h : list->handlers) {
            if (h.IsLive()) return true;
        }
        return false;
    }

    void Raise(Args... args) const {
        if (!list) return;
        const Hold hold(list);
        for (const Handler& handler : hold.list->handlers) {
            if (handler.IsLive()) handler.call(handler, static_cast<Args>(args)...);
        }
    }

private:
    struct Handler {
        bool IsLive() const { return !owner.IsSet() || !owner.IsGone(); }

        void (*call)(const Handler&, Args...) = nullptr;
        void* object = nullptr;
        std::array<std::byte, 2 * sizeof(void*)> method{};  // a pointer to a method, as the compiler lays it out
        LifeRef owner;
        HandlerId id = 0;
        std::shared_ptr<void> closure;
    };
    struct List {
        std::uint32_t users = 1;
        std::vector<Handler> handlers;
    };
    /// Keeps the list of a raise as it is: changes made meanwhile go to a copy.
    struct Hold {
        explicit Hold(List* list) : list(list) { ++list->users; }
        ~Hold() { Release(list); }
        List* list;
    };

    static void Release(List* list) {
        if (list && --list->users == 0) delete list;
    }

    template <class C, class D, class M>
    void AddMethod(C* subscriber, D* object, M method) {
        static_assert(std::is_base_of_v<Owner, C>, "a handler belongs to an Owner");
        Handler handler;
        static_assert(sizeof(method) <= sizeof(handler.method));
        handler.object = object;
        handler.owner = subscriber->GetLife();
        std::memcpy(handler.method.data(), &method, sizeof(method));
        handler.call = [](const Handler& self, Args... args) {
            M call;
            std::memcpy(&call, self.method.data(), sizeof(call));
            auto* target = static_cast<D*>(self.object);
            if constexpr (std::is_invocable_v<M, D*, Args...>) {
                static_cast<void>((target->*call)(static_cast<Args>(args)...));
            } else {
                static_assert(std::is_invocable_v<M, D*>, "the handler doesn't take what the event gives");
                static_cast<void>((target->*call)());
            }
        };
        Append(std::move(handler));
    }
    template <class M>
    void RemoveMethod(const Owner* subscriber, M method) {
        RemoveLast([&](const Handler& h) {
            return h.id == 0 && h.owner == subscriber->GetLife() &&
                   std::memcmp(h.method.data(), &method, sizeof(method)) == 0;
        });
    }
    template <class P>
    void RemoveLast(P matches) {
        if (!list) return;
        for (std::size_t i = list->handlers.size(); i-- > 0;) {
            if (!matches(list->handlers[i])) continue;
            List& own = Writable();
            own.handlers.erase(own.handlers.begin() + static_cast<std::ptrdiff_t>(i));
            return;
        }
    }
    void Append(Handler handler) {
        List& own = Writable();
        if (own.handlers.size() == own.handlers.capacity()) {  // else handlers of destroyed objects would pile up
            std::erase_if(own.handlers, [](const Handler& h) { return !h.IsLive(); });
        }
        own.handlers.push_back(std::move(handler));
    }
    List& Writable() {
        if (!list) {
            list = new List;
        } else if (list->users > 1) {
            auto* copy = new List{1, list->handlers};
            Release(std::exchange(list, copy));
        }
        return *list;
    }

    List* list = nullptr;
};

}  // namespace Engine
