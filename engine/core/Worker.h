// `co_await OnWorker(function)`: heavy work on another thread, its result on the main one.
//
// The function takes all it needs by value and touches no scene object, event or task. On the stepped clock of tests a
// frame waits until the work is done, so that played time never outruns it.
#pragma once

#include <type_traits>

#include "engine/core/Loop.h"
#include "engine/core/Task.h"

namespace Engine {

namespace Workers {
void Run(UniqueFunction<void()> job);
/// Runs the job before all that wait.
void RunNext(UniqueFunction<void()> job);
/// Waits until every job has ended.
void Finish();
/// Drops the jobs that haven't begun, and waits for the others.
void Drop();
}  // namespace Workers

template <class F>
auto OnWorker(F function) -> Task<std::invoke_result_t<F&>> {
    using T = std::invoke_result_t<F&>;
    TaskSource<T> source;
    Task<T> task = source.GetTask();
    Workers::Run([source = std::move(source), function = std::move(function)]() mutable {
        std::exception_ptr error;
        std::optional<Detail::Stored<T>> result;
        try {
            if constexpr (std::is_void_v<T>) {
                function();
                result.emplace();
            } else {
                result.emplace(function());
            }
        } catch (...) {
            error = std::current_exception();
        }
        Loop::Post([source = std::move(source), result = std::move(result), error]() mutable {
            static_cast<void>(result);  // unused when the function returns nothing
            if (error) {
                source.TryFail(error);
            } else if constexpr (std::is_void_v<T>) {
                source.TrySet();
            } else {
                source.TrySet(std::move(*result));
            }
        });
    });
    return task;
}

}  // namespace Engine
