#include "engine/core/Worker.h"

#include <pthread.h>

#include <algorithm>
#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>
#include <vector>

namespace Engine::Workers {

namespace {

/// The threads. They never do work for which a frame waits: they paint the battle's pictures, check bundles, read word
/// lists.
class Pool {
public:
    Pool() {
        // One core stays free for the main thread.
        const unsigned count = std::clamp(std::thread::hardware_concurrency(), 3u, 9u) - 1;
        for (unsigned i = 0; i < count; ++i) threads.emplace_back([this] { Work(); });
    }
    ~Pool() {
        {
            const std::lock_guard lock(mutex);
            ending = true;
        }
        changed.notify_all();
        for (std::thread& thread : threads) thread.join();
    }
    void Add(UniqueFunction<void()> job, bool isNext) {
        const std::lock_guard lock(mutex);
        jobs.insert(isNext ? jobs.begin() : jobs.end(), std::move(job));
        ++unfinished;
        changed.notify_one();
    }
    void Finish() {
        std::unique_lock lock(mutex);
        done.wait(lock, [this] { return unfinished == 0; });
    }
    void Drop() {
        std::deque<UniqueFunction<void()>> dropped;  // whose ends may add others
        {
            const std::lock_guard lock(mutex);
            std::swap(dropped, jobs);
            unfinished -= static_cast<int>(dropped.size());
        }
        dropped.clear();
        Finish();
    }

private:
    void Work() {
        std::unique_lock lock(mutex);
        while (true) {
            changed.wait(lock, [this] { return ending || !jobs.empty(); });
            if (ending) return;
            UniqueFunction<void()> job = std::move(jobs.front());
            jobs.pop_front();
            lock.unlock();
            job();
            job = {};
            lock.lock();
            if (--unfinished == 0) done.notify_all();
        }
    }

    std::mutex mutex;
    std::condition_variable changed, done;
    std::deque<UniqueFunction<void()>> jobs;
    int unfinished = 0;
    bool ending = false;
    std::vector<std::thread> threads;
};

std::unique_ptr<Pool> pool;

/// A forked copy of the program has none of its threads. So they end before, and both begin new ones.
void EndBeforeFork() {
    Finish();
    pool.reset();
}
const int isEndedBeforeFork = pthread_atfork(&EndBeforeFork, nullptr, nullptr);

}  // namespace

static void Add(UniqueFunction<void()> job, bool isNext) {
    if (!pool) pool = std::make_unique<Pool>();
    pool->Add(std::move(job), isNext);
}

void Run(UniqueFunction<void()> job) { Add(std::move(job), false); }
void RunNext(UniqueFunction<void()> job) { Add(std::move(job), true); }

void Finish() {
    if (pool) pool->Finish();
}
void Drop() {
    if (pool) pool->Drop();
}

}  // namespace Engine::Workers
