/*
 * Sends each log entry to the latest standing sink, or to the console when there is none. Sinks
 * form a chain from `latest` through `previous`. One mutex guards the chain, the delivery and what
 * captures have stored.
 */
#include "engine/core/Log.h"

#include <cstdio>
#include <mutex>

namespace Engine::Log {

namespace {

constinit std::mutex mutex;
constinit Sink* latest = nullptr;

void WriteToConsole(Level level, std::string_view text) {
    constexpr const char* Names[] = {"", "Warning: ", "Error: ", "Exception: "};
    const std::string line = fmt::format("{}{}\n", Names[static_cast<int>(level)], text);
    std::fwrite(line.data(), 1, line.size(), stderr);
}

}  // namespace

void Write(Level level, std::string_view text) {
    // Held during `take` as well, so a sink that logged would lock the mutex twice.
    const std::lock_guard lock(mutex);
    if (latest) {
        latest->take(level, text);
    } else {
        WriteToConsole(level, text);
    }
}

Sink::Sink(std::function<void(Level, std::string_view)> take) : take(std::move(take)) {
    const std::lock_guard lock(mutex);
    previous = latest;
    latest = this;
}

Sink::~Sink() {
    const std::lock_guard lock(mutex);
    // Sinks may end in any order, so this one is unlinked wherever it stands in the chain.
    for (Sink** place = &latest; *place; place = &(*place)->previous) {
        if (*place == this) {
            *place = previous;
            return;
        }
    }
}

std::vector<Entry> Capture::Entries() const {
    const std::lock_guard lock(mutex);
    return entries;
}

std::vector<std::string> Capture::Lines() const {
    std::vector<std::string> lines;
    // `Entries` gives a copy, so moving its texts out leaves the capture whole.
    for (Entry& entry : Entries()) lines.push_back(std::move(entry.text));
    return lines;
}

std::vector<std::string> Capture::Lines(Level level) const {
    std::vector<std::string> lines;
    for (Entry& entry : Entries()) {
        if (entry.level == level) lines.push_back(std::move(entry.text));
    }
    return lines;
}

void Capture::Clear() {
    const std::lock_guard lock(mutex);
    entries.clear();
}

}  // namespace Engine::Log
