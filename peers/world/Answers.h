// What the back end's answers have in common: codes, numbers of a request, keywords, pages of a list.
#pragma once

#include <algorithm>
#include <cstdlib>
#include <string>
#include <vector>

#include "engine/core/LowerCase.h"
#include "peers/BackEnd.h"

namespace Peers {

/// The back end is content with a change; other numbers say why not.
inline constexpr int Done = 1;

/// A reply that has nothing but a code.
template <class Message>
Message Code(int code) {
    Message message;
    message.set_response_code(code);
    return message;
}

/// Answers a change of which the client reads only the text: `refusal`, when the code isn't `Done`.
template <class Message>
Message Tell(int code, const char* refusal) {
    Message message = Code<Message>(code);
    if (code != Done) message.set_message(refusal);
    return message;
}

inline int ToNumber(const std::string& text) { return std::atoi(text.c_str()); }
/// A field of the query or the form.
inline int Number(const BackEnd::Request& request, std::string_view name) { return ToNumber(request[name]); }
/// The number in the first {} of the path.
inline int Id(const BackEnd::Request& request) { return ToNumber(request.parts.at(0)); }

/// Searches don't mind capitals.
inline bool Contains(const std::string& text, const std::string& keyword) {
    return Engine::LowerCase(text).find(Engine::LowerCase(keyword)) != std::string::npos;
}

/// The part of a list that the request's `page`, from 1, and `count` ask for.
template <class T>
std::vector<T> PageOf(const std::vector<T>& all, int page, int count) {
    const std::size_t size = std::size_t(std::clamp(count, 1, 10'000));
    const std::size_t from = std::min(all.size(), std::size_t(std::clamp(page, 1, 10'000) - 1) * size);
    return {all.begin() + std::ptrdiff_t(from), all.begin() + std::ptrdiff_t(std::min(all.size(), from + size))};
}
template <class T>
std::vector<T> PageOf(const std::vector<T>& all, const BackEnd::Request& request) {
    return PageOf(all, Number(request, "page"), Number(request, "count"));
}

}  // namespace Peers
