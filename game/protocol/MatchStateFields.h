// How match state tells "unchanged" from a value: a field that reads 0 says nothing, the others hold one of three
// forms.
//
//     if (const auto kills = OffsetByOne(info.kill())) player.kills = *kills;
#pragma once

#include <cstdint>
#include <optional>

namespace Game {

/// A count or an id that may be 0: it travels as one more.
constexpr std::optional<std::int32_t> OffsetByOne(std::int32_t sent) {
    if (sent == 0) return std::nullopt;
    return std::int32_t(std::uint32_t(sent) - 1);  // any number may arrive: the lowest one must not overflow
}

/// 1 is true, any other number is false.
constexpr std::optional<bool> TriState(std::int32_t sent) {
    if (sent == 0) return std::nullopt;
    return sent == 1;
}

/// A value that never returns to 0.
constexpr std::optional<std::int32_t> AsIs(std::int32_t sent) {
    if (sent == 0) return std::nullopt;
    return sent;
}

}  // namespace Game
