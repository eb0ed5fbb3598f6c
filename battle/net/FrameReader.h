// `FrameReader`: cuts a stream, or a file, into its frames. Each is a length in four bytes, the lowest first, and so
// many bytes.
//
//     frames.Add(bytes);
//     while (auto frame = frames.Next()) ...
//     if (frames.IsBroken()) ...                    // a length is impossible, so the rest can't be read
#pragma once

#include <bit>
#include <cstdint>
#include <cstring>
#include <optional>
#include <string>
#include <string_view>

namespace Game {

/// Reads a number in the server's format from the beginning of `bytes`, which must be long enough.
template <class Number>
Number ReadNumber(std::string_view bytes) {
    static_assert(std::endian::native == std::endian::little);
    Number number;
    std::memcpy(&number, bytes.data(), sizeof(number));
    return number;
}

class FrameReader {
public:
    static constexpr std::int32_t LargestFrame = 4 << 20;

    void Add(std::string_view bytes) {
        buffer.erase(0, position);
        position = 0;
        if (!isBroken) buffer += bytes;
    }
    /// None until more bytes come.
    std::optional<std::string> Next() {
        constexpr std::size_t LengthSize = sizeof(std::int32_t);
        const std::string_view rest = std::string_view(buffer).substr(position);
        if (rest.size() < LengthSize || isBroken) return {};
        const auto length = ReadNumber<std::int32_t>(rest);
        isBroken = length <= 0 || length > LargestFrame;
        if (isBroken || rest.size() - LengthSize < std::size_t(length)) return {};
        position += LengthSize + std::size_t(length);
        return std::string(rest.substr(LengthSize, std::size_t(length)));
    }
    bool IsBroken() const { return isBroken; }
    /// Whether no incomplete frame is left.
    bool IsEmpty() const { return position == buffer.size(); }

private:
    std::string buffer;
    std::size_t position = 0;
    bool isBroken = false;
};

}  // namespace Game
