// Texts are UTF-8; this walks through one character by character.
//
//     for (std::string_view rest = name; !rest.empty();) letters.push_back(NextCharacter(rest));
#pragma once

#include <algorithm>
#include <bit>
#include <string>
#include <string_view>

namespace Engine {

/// Takes the first character off a text that isn't empty. A byte that is no UTF-8 counts as U+FFFD.
inline char32_t NextCharacter(std::string_view& rest) {
    const auto byte = [&rest](std::size_t i) { return static_cast<unsigned char>(rest[i]); };
    const std::size_t length = std::max<std::size_t>(1, static_cast<std::size_t>(std::countl_one(byte(0))));
    char32_t character = length == 1 ? byte(0) : byte(0) & (0x7Fu >> length);
    bool isWhole = length <= 4 && length <= rest.size() && !(length == 1 && byte(0) >= 0x80);
    for (std::size_t i = 1; isWhole && i < length; ++i) {
        isWhole = (byte(i) & 0xC0) == 0x80;
        character = character << 6 | (byte(i) & 0x3Fu);
    }
    rest.remove_prefix(isWhole ? length : 1);
    return isWhole ? character : U'\uFFFD';
}

inline int CountCharacters(std::string_view text) {
    int count = 0;
    for (; !text.empty(); ++count) NextCharacter(text);
    return count;
}
/// As the back end counts, in 16-bit units: what lies beyond the common characters counts twice.
inline int CountUnits(std::string_view text) {
    int count = 0;
    while (!text.empty()) count += NextCharacter(text) > 0xFFFF ? 2 : 1;
    return count;
}

inline void AppendCharacter(std::string& text, char32_t character) {
    if (character < 0x80) {
        text += static_cast<char>(character);
        return;
    }
    const int more = character < 0x800 ? 1 : character < 0x10000 ? 2 : 3;
    text += static_cast<char>((0xFF00u >> (more + 1) & 0xFFu) | character >> 6 * more);
    for (int i = more - 1; i >= 0; --i) text += static_cast<char>(0x80u | (character >> 6 * i & 0x3Fu));
}

}  // namespace Engine
