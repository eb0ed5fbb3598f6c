// `Task<T>`: work that goes on by itself, as a coroutine.
//
//     Task<Profile> LoadProfile(int userId) {           // starts at the call, runs to its first real wait
//         const auto reply = co_await service.Get(userId);
//         co_return Profile(reply);
//     }
//     profile = co_await LoadProfile(5);                // a value, an error that is thrown here, or `Canceled`
//     Forget(LoadProfile(5));                           // started without waiting: an error goes to the log
//
// A task can be kept, copied, asked `IsDone()` and awaited by many, again and again. It resumes on the main thread.
// Completing one resumes nobody inside the call: its awaiters go on in order after the current handler.
//
// A coroutine that is a member of an `Owner` ends with it: nothing of it runs after the object's end. Any other takes
// all it needs by value; the compiler checks that. After each `co_await` ask whether this is still what the player
// looks at (see RequestNumber.h).
#pragma once

#include <concepts>
#include <coroutine>
#include <exception>
#include <optional>
#include <span>
#include <string_view>
#include <tuple>
#include <type_traits>
#include <utility>
#include <variant>
#include <vector>

#include "engine/core/Coroutine.h"
#include "engine/core/Loop.h"

namespace Engine {

template <class T = void>
class Task;

namespace Detail {

template <class T>
struct EndAwaiter;

struct Nothing {};
template <class T>
using Stored = std::conditional_t<std::is_void_v<T>, Nothing, T>;

/// The outcome of a task, shared by all who hold the task and by the one who completes it.
class TaskStateBase {
public:
    enum class Outcome : std::uint8_t { None, Value, Error, Canceled };

    bool IsDone() const { return outcome != Outcome::None; }
    void Fail(std::exception_ptr failure) {
        error = std::move(failure);
        Finish(Outcome::Error);
    }
    void Cancel() { Finish(Outcome::Canceled); }
    void ThrowIfFailed() {
        observed = true;
        if (outcome == Outcome::Error) std::rethrow_exception(error);
        if (outcome == Outcome::Canceled) throw Engine::Canceled{};
    }

    Link waiting;
    std::exception_ptr error;
    const std::type_info* failedIn = nullptr;  // the class whose coroutine failed
    std::uint32_t users = 0;
    Outcome outcome = Outcome::None;
    bool observed = false;  // somebody has seen, or will see, how it ended

    virtual ~TaskStateBase() {
        if (outcome == Outcome::Error && !observed) LogUnseen();
    }

protected:
    void Finish(Outcome how) {
        outcome = how;
        while (waiting.IsLinked()) static_cast<Waiter*>(waiting.next)->WakeUp();
    }

private:
    void LogUnseen() const;
};

template <class T>
class TaskState : public TaskStateBase {
public:
    template <class... V>
    void Complete(V&&... result) {
        value.emplace(std::forward<V>(result)...);
        Finish(Outcome::Value);
    }
    std::optional<Stored<T>> value;
};

/// `T` need not be known where tasks are only handed on.
template <class T>
class TaskRef {
public:
    TaskRef() = default;
    explicit TaskRef(TaskState<T>* state) : state(state) { ++state->users; }
    TaskRef(const TaskRef& other) : state(other.state) {
        if (state) ++state->users;
    }
    TaskRef(TaskRef&& other) noexcept : state(std::exchange(other.state, nullptr)) {}
    TaskRef& operator=(TaskRef other) noexcept {
        std::swap(state, other.state);
        return *this;
    }
    ~TaskRef() {
        if (state && --state->users == 0) delete state;
    }
    TaskState<T>* operator->() const { return static_cast<TaskState<T>*>(state); }
    explicit operator bool() const { return state; }

private:
    TaskStateBase* state = nullptr;
};

template <class T>
struct TaskAwaiter {
    bool await_ready() const { return state->IsDone(); }
    template <class P>
    void await_suspend(std::coroutine_handle<P> handle) {
        state->observed = true;
        waiter.LinkBefore(state->waiting);
        waiter.Suspend(handle);
    }
    T await_resume() {
        state->ThrowIfFailed();
        if constexpr (!std::is_void_v<T>) {
            if constexpr (!std::is_copy_constructible_v<T>) {
                return std::move(*state->value);
            } else {
                if (state->users == 1) return std::move(*state->value);
                return *state->value;
            }
        }
    }
    TaskRef<T> state;
    Waiter waiter;
};

/// Around whatever a coroutine awaits: one whose owner ended while it ran ends there, also when there is nothing to wait
/// for.
template <class A>
struct GuardedAwaiter {
    bool await_ready() const { return !coroutine.IsOrphaned() && awaiter.await_ready(); }
    template <class P>
    void await_suspend(std::coroutine_handle<P> handle) {
        awaiter.await_suspend(handle);
    }
    decltype(auto) await_resume() { return awaiter.await_resume(); }
    A awaiter;
    const Coroutine& coroutine;
};

template <class T>
class PromiseBase : public Coroutine {
public:
    PromiseBase() : state(new TaskState<T>) {}
    ~PromiseBase() {
        if (!state->IsDone()) state->Cancel();  // destroyed while it waited
    }
    std::suspend_never initial_suspend() noexcept { return {}; }
    std::suspend_never final_suspend() noexcept { return {}; }
    template <class A>
    auto await_transform(A&& awaited) {
        if constexpr (requires { std::forward<A>(awaited).operator co_await(); }) {
            using Awaiter = decltype(std::forward<A>(awaited).operator co_await());
            return GuardedAwaiter<Awaiter>{std::forward<A>(awaited).operator co_await(), *this};
        } else {
            return GuardedAwaiter<A&&>{std::forward<A>(awaited), *this};
        }
    }
    void unhandled_exception() {
        try {
            throw;
        } catch (const Canceled&) {
            state->Cancel();
        } catch (...) {
            state->failedIn = GetOwnerType();
            state->Fail(std::current_exception());
        }
    }

protected:
    template <class P, class First, class... Rest>
    void Start(P& promise, First& first, Rest&... rest) {
        Start(promise);
        if constexpr (std::is_base_of_v<Owner, First>) {
            BelongTo(first);
        } else if constexpr (sizeof...(Rest) > 0) {
            if constexpr (std::is_empty_v<First>) FromSecond(rest...);
        }
    }
    template <class P>
    void Start(P& promise) {
        handle = std::coroutine_handle<P>::from_promise(promise);
    }

    TaskRef<T> state;

private:
    template <class Second, class... Rest>
    void FromSecond(Second& second, Rest&...) {
        if constexpr (std::is_base_of_v<Owner, Second>) BelongTo(second);
    }
};

template <class T>
class Promise : public PromiseBase<T> {
public:
    Task<T> get_return_object() { return Task<T>(this->state); }
    template <class V = T>
    void return_value(V&& value) {
        this->state->Complete(std::forward<V>(value));
    }
};

template <>
class Promise<void> : public PromiseBase<void> {
public:
    Task<void> get_return_object();
    void return_void() { state->Complete(); }
};

template <class A>
concept LivesByItself = !std::is_reference_v<A> && !std::same_as<A, std::string_view> &&
                        !(std::is_pointer_v<A> && std::is_class_v<std::remove_pointer_t<A>>);

/// Whether the arguments that a coroutine keeps across its waits live as long as it does.
template <class... Args>
struct Arguments {
    static constexpr bool safe = true;
};
template <class First, class... Rest>
struct Arguments<First, Rest...> {
    using Object = std::remove_cvref_t<First>;
    static constexpr bool owner = std::is_reference_v<First> && std::is_base_of_v<Owner, Object>;
    static constexpr bool function = std::is_reference_v<First> && std::is_class_v<Object> && std::is_empty_v<Object>;
    static constexpr bool safe = [] {
        if constexpr (owner) {
            return (LivesByItself<Rest> && ...);
        } else if constexpr (function) {  // a lambda without captures, perhaps with its owner as first argument
            return Arguments<Rest...>::safe;
        } else {
            return LivesByItself<First> && (LivesByItself<Rest> && ...);
        }
    }();
};

/// The promise of a coroutine that was declared with these parameters.
template <class T, class... Declared>
class PromiseOf final : public Promise<T> {
public:
    template <class... Args>
    explicit PromiseOf(Args&... args) {
        // Looked at here, where a lambda's own type is complete.
        static_assert(Arguments<Declared...>::safe,
                      "A coroutine outlives the call that starts it. Make it a member of an Owner, or a function or a "
                      "lambda without captures; let it take its arguments by value (no references, string views or raw "
                      "pointers to objects; Ref<T> for scene objects).");
        this->Start(*this, args...);
    }
};

}  // namespace Detail

template <class T>
class [[nodiscard("await it, keep it, or Forget() it")]] Task {
public:
    using Result = T;

    /// No task at all: not to be awaited. Tests false.
    Task() = default;
    explicit Task(Detail::TaskRef<T> state) : state(std::move(state)) {}

    /// A task that has its answer already.
    template <class... V>
    static Task Of(V&&... value) {
        Task task{Detail::TaskRef<T>(new Detail::TaskState<T>)};
        task.state->Complete(std::forward<V>(value)...);
        return task;
    }

    explicit operator bool() const { return static_cast<bool>(state); }
    /// Has it ended, with a value, an error or canceled?
    bool IsDone() const { return state && state->IsDone(); }
    /// Is there one that hasn't ended yet?
    bool IsRunning() const { return state && !state->IsDone(); }
    bool HasValue() const { return state && state->outcome == Detail::TaskStateBase::Outcome::Value; }
    /// The value of a task that has one; else the error is thrown.
    decltype(auto) Get() const {
        state->ThrowIfFailed();
        if constexpr (!std::is_void_v<T>) return static_cast<const T&>(state->value.value());
    }

    auto operator co_await() const& { return Detail::TaskAwaiter<T>{state, {}}; }
    auto operator co_await() && { return Detail::TaskAwaiter<T>{std::move(state), {}}; }

private:
    template <class U>
    friend class Detail::PromiseBase;
    template <class U>
    friend Detail::EndAwaiter<U> Ended(const Task<U>& task);

    Detail::TaskRef<T> state;
};

inline Task<void> Detail::Promise<void>::get_return_object() { return Task<void>(state); }

/// Starts work without waiting for it: an error is logged, a cancellation isn't one.
template <class T>
void Forget(const Task<T>&) {}

/// The other end of a task that no coroutine computes: the answer to a popup, a callback from outside. The first answer
/// wins. Destroyed unanswered it gives its default answer, or ends as `Canceled`.
template <class T = void>
class TaskSource {
public:
    TaskSource() = default;
    explicit TaskSource(Detail::Stored<T> defaultAnswer) : defaultAnswer(std::move(defaultAnswer)) {}
    TaskSource(TaskSource&&) noexcept = default;
    TaskSource& operator=(TaskSource&& other) noexcept {
        End();
        state = std::move(other.state);
        defaultAnswer = std::move(other.defaultAnswer);
        return *this;
    }
    ~TaskSource() { End(); }

    Task<T> GetTask() const { return Task<T>(state); }
    bool IsDone() const { return state->IsDone(); }
    template <class... V>
    bool TrySet(V&&... value) {
        if (state->IsDone()) return false;
        state->Complete(std::forward<V>(value)...);
        return true;
    }
    bool TryFail(std::exception_ptr error) {
        if (state->IsDone()) return false;
        state->Fail(std::move(error));
        return true;
    }
    bool TryCancel() {
        if (state->IsDone()) return false;
        state->Cancel();
        return true;
    }

private:
    void End() {
        if (!state || state->IsDone()) return;
        if (defaultAnswer) {
            state->Complete(std::move(*defaultAnswer));
        } else {
            state->Cancel();
        }
    }

    Detail::TaskRef<T> state{new Detail::TaskState<T>};
    std::optional<Detail::Stored<T>> defaultAnswer;
};

/// Waits for all of them; the first error in order is thrown once every one has ended.
template <class T>
Task<std::conditional_t<std::is_void_v<T>, void, std::vector<Detail::Stored<T>>>> WhenAll(std::vector<Task<T>> tasks);
template <class... T>
    requires(sizeof...(T) > 1)
Task<std::tuple<Detail::Stored<T>...>> WhenAll(Task<T>... tasks);

namespace Detail {

/// Waits for a task's end, however it ends.
template <class T>
struct EndAwaiter : TaskAwaiter<T> {
    void await_resume() {}
};

template <class T>
Stored<T> Take(const Task<T>& task) {
    if constexpr (std::is_void_v<T>) {
        task.Get();
        return {};
    } else {
        return task.Get();
    }
}

}  // namespace Detail

/// `co_await Ended(task)`: goes on when the task has ended, and throws nothing.
template <class T>
Detail::EndAwaiter<T> Ended(const Task<T>& task) {
    return {{task.state, {}}};
}

}  // namespace Engine

template <class T, class... Args>
struct std::coroutine_traits<Engine::Task<T>, Args...> {
    using promise_type = Engine::Detail::PromiseOf<T, Args...>;
};

namespace Engine {

template <class T>
Task<std::conditional_t<std::is_void_v<T>, void, std::vector<Detail::Stored<T>>>> WhenAll(std::vector<Task<T>> tasks) {
    for (const Task<T>& task : tasks) co_await Ended(task);
    if constexpr (std::is_void_v<T>) {
        for (const Task<T>& task : tasks) task.Get();
    } else {
        std::vector<T> results;
        results.reserve(tasks.size());
        for (const Task<T>& task : tasks) results.push_back(task.Get());
        co_return results;
    }
}

template <class... T>
    requires(sizeof...(T) > 1)
Task<std::tuple<Detail::Stored<T>...>> WhenAll(Task<T>... tasks) {
    (co_await Ended(tasks), ...);
    co_return std::tuple<Detail::Stored<T>...>{Detail::Take(tasks)...};
}

}  // namespace Engine
