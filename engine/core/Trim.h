// `Trim`: a text without the blanks at its ends.
#pragma once

#include <algorithm>
#include <string_view>

namespace Engine {

inline std::string_view Trim(std::string_view text) {
    constexpr std::string_view Blanks = " \t\r\n\v\f";
    const std::size_t begin = std::min(text.find_first_not_of(Blanks), text.size());
    return text.substr(begin, text.find_last_not_of(Blanks) + 1 - begin);
}

}  // namespace Engine
