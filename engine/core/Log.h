// The program's log: one line per entry, written from any thread.
//
//     Log::Error("Owner not found. ID : {}", id);
//
// A test reads back what was logged while a capture stands, and nothing of it reaches the console:
//
//     Log::Capture log;
//     unit.Heal(5);
//     EXPECT_THAT(log.Lines(), ElementsAre("MegaAncient Cannot be Healed!"));   // or IsEmpty()
#pragma once

#include <fmt/format.h>

#include <cstdint>
#include <exception>
#include <functional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace Engine::Log {

enum class Level : std::uint8_t { Info, Warning, Error, Exception };

struct Entry {
    Level level;
    std::string text;
    friend bool operator==(const Entry&, const Entry&) = default;
};

void Write(Level level, std::string_view text);

template <class... Args>
void Info(fmt::format_string<Args...> format, Args&&... args) {
    Write(Level::Info, fmt::format(format, std::forward<Args>(args)...));
}
template <class... Args>
void Warning(fmt::format_string<Args...> format, Args&&... args) {
    Write(Level::Warning, fmt::format(format, std::forward<Args>(args)...));
}
template <class... Args>
void Error(fmt::format_string<Args...> format, Args&&... args) {
    Write(Level::Error, fmt::format(format, std::forward<Args>(args)...));
}
/// For an error that was caught and ends here.
inline void Exception(const std::exception& error) { Write(Level::Exception, error.what()); }

/// Takes all entries for as long as it lives; the latest one standing has them, and without any the console does.
class Sink {
public:
    /// `take` is called by one thread at a time, and must not log.
    explicit Sink(std::function<void(Level level, std::string_view text)> take);
    Sink(const Sink&) = delete;
    Sink& operator=(const Sink&) = delete;
    ~Sink();

private:
    friend void Write(Level level, std::string_view text);
    std::function<void(Level, std::string_view)> take;
    Sink* previous;
};

/// Keeps the entries for reading back.
class Capture {
public:
    std::vector<Entry> Entries() const;
    std::vector<std::string> Lines() const;
    std::vector<std::string> Lines(Level level) const;
    void Clear();

private:
    std::vector<Entry> entries;
    Sink sink{[this](Level level, std::string_view text) { entries.push_back({level, std::string(text)}); }};
};

}  // namespace Engine::Log
