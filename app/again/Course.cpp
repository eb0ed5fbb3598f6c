/*
 * Turns a `Course` into a flat list of texts and back, so that it can pass between copies of the
 * program. Each entry is three texts: part, name and value.
 */
#include "app/again/Course.h"

Texts Course::Write() const {
    Texts texts;
    const auto write = [&texts](const char* part, const std::string& name, const std::string& value) {
        texts.insert(texts.end(), {part, name, value});
    };
    for (const auto& [place, seen] : then) write("then", place, seen);
    for (const auto& [place, seen] : later) write("later", place, seen);
    for (const auto& [operation, most] : requests) write("request", operation, std::to_string(most));
    // Errors have no value, but the empty text keeps the count at three, on which reading relies.
    for (const std::string& error : errors) write("error", error, "");
    return texts;
}

Course Course::Read(const Texts& texts) {
    Course course;
    // Texts at the end that don't make up three are ignored.
    for (std::size_t i = 0; i + 2 < texts.size(); i += 3) {
        const std::string &part = texts[i], &name = texts[i + 1], &value = texts[i + 2];
        if (part == "then") course.then[name] = value;
        if (part == "later") course.later[name] = value;
        if (part == "request") course.requests[name] = std::stoi(value);
        if (part == "error") course.errors.push_back(name);
    }
    return course;
}
