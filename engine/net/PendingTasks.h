// The main thread's side of work that goes on elsewhere: who waits for which answer.
//
//     auto [id, task] = pending.Add(token, [](std::uint64_t id) { StopTheWork(id); });
//     Loop::Post([id, answer]() mutable { pending.Finish(id, std::move(answer)); });       // from the other thread
//
// An answer that comes after a cancellation, or after the program's end, finds nobody.
#pragma once

#include <cstdint>
#include <exception>
#include <functional>
#include <unordered_map>
#include <utility>

#include "engine/core/Cancel.h"
#include "engine/core/Task.h"
#include "engine/net/NetError.h"

namespace Engine {

inline const NetError canceledError(NetFailure::Canceled, "Canceled");

template <class T>
Task<T> FailedTask(const NetError& error) {
    TaskSource<T> source;
    source.TryFail(std::make_exception_ptr(error));
    return source.GetTask();
}

template <class T>
class PendingTasks {
public:
    /// `stop` is called, with the id, when the token is canceled before the answer is there.
    std::pair<std::uint64_t, Task<T>> Add(const CancelToken& token, std::function<void(std::uint64_t)> stop) {
        const std::uint64_t id = ++lastId;
        Entry& entry = entries[id];
        entry.canceled = CancelHandler(token, &entry, [this, id, stop = std::move(stop)] {
            stop(id);
            Fail(id, canceledError);
        });
        return {id, entry.source.GetTask()};
    }
    bool Has(std::uint64_t id) const { return entries.contains(id); }
    template <class... V>
    void Finish(std::uint64_t id, V&&... answer) {
        if (auto entry = entries.extract(id)) entry.mapped().source.TrySet(std::forward<V>(answer)...);
    }
    void Fail(std::uint64_t id, const NetError& error) {
        if (auto entry = entries.extract(id)) entry.mapped().source.TryFail(std::make_exception_ptr(error));
    }
    void FailAll(const NetError& error) {
        for (auto& [id, entry] : std::exchange(entries, {})) entry.source.TryFail(std::make_exception_ptr(error));
    }
    /// Forgets all; who still waits ends as `Engine::Canceled`.
    void Clear() { std::exchange(entries, {}); }

private:
    struct Entry : Owner {
        TaskSource<T> source;
        CancelHandler canceled;
    };
    std::unordered_map<std::uint64_t, Entry> entries;
    std::uint64_t lastId = 0;
};

}  // namespace Engine
