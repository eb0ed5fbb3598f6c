// `CancelSource` and `CancelToken`: ending work that isn't wanted any more, as a screen does when it closes.
//
//     CancelSource polling;                                  // a field
//     co_await RealTime(30000, polling.GetToken());          // throws Canceled once polling.Cancel() is called
//     if (token.IsCanceled()) co_return;
//     polling.Renew();                                       // cancels what runs and begins anew
//
// A source that goes away cancels nothing: its tokens just stay as they are.
#pragma once

#include <memory>

#include "engine/core/Event.h"

namespace Engine {

class CancelToken {
public:
    /// A token that is never canceled.
    CancelToken() = default;

    bool IsCanceled() const { return state && state->canceled; }
    /// Throws `Canceled` when it is canceled: for loops that wait for something else.
    void Check() const;

private:
    friend class CancelSource;
    friend class TimedWait;
    friend class CancelHandler;
    struct State {
        bool canceled = false;
        Detail::Link waits;
        Event<> raised;
    };
    explicit CancelToken(std::shared_ptr<State> state) : state(std::move(state)) {}
    std::shared_ptr<State> state;
};

class CancelSource {
public:
    CancelToken GetToken() const { return CancelToken(state); }
    bool IsCanceled() const { return state->canceled; }
    /// Does anybody hold one of its tokens? If not, there is no work that it could end.
    bool HasTokens() const { return state.use_count() > 1; }
    void Cancel();
    void Renew() {
        Cancel();
        state = std::make_shared<CancelToken::State>();
    }

private:
    std::shared_ptr<CancelToken::State> state = std::make_shared<CancelToken::State>();
};

/// Calls a handler when a token is canceled, for as long as this object stands: for work that isn't a coroutine's wait.
class CancelHandler {
public:
    CancelHandler() = default;
    template <class F>
    CancelHandler(const CancelToken& token, const Owner* subscriber, F function) : state(token.state) {
        if (token.state) id = token.state->raised.Add(subscriber, std::move(function));
    }
    CancelHandler(CancelHandler&& other) noexcept : state(std::move(other.state)), id(other.id) {}
    CancelHandler& operator=(CancelHandler&& other) noexcept {
        std::swap(state, other.state);
        std::swap(id, other.id);
        return *this;
    }
    ~CancelHandler() {
        if (const auto standing = state.lock()) standing->raised.Remove(id);
    }

private:
    std::weak_ptr<CancelToken::State> state;
    HandlerId id = 0;
};

}  // namespace Engine
