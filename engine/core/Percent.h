// The two ways to write a text into a request: everything but letters, digits and "-_.~" becomes "%" and two digits.
//
//     "api/feature?path=" + PercentEncode(path)      // in paths and queries: a blank is "%20"
//     key + "=" + FormEncode(value)                  // in form bodies: a blank is "+"
#pragma once

#include <string>
#include <string_view>

namespace Engine {

inline std::string PercentEncode(std::string_view text, std::string_view blank = "%20") {
    constexpr std::string_view Kept = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_.~";
    constexpr std::string_view Digits = "0123456789ABCDEF";
    std::string encoded;
    for (const char c : text) {
        if (c == ' ') {
            encoded += blank;
        } else if (Kept.find(c) != Kept.npos) {
            encoded += c;
        } else {
            const auto byte = static_cast<unsigned char>(c);
            encoded += {'%', Digits[byte >> 4], Digits[byte & 15]};
        }
    }
    return encoded;
}

inline std::string FormEncode(std::string_view text) { return PercentEncode(text, "+"); }

}  // namespace Engine
