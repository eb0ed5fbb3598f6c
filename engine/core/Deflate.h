// Raw DEFLATE, as files and packets carry it: no header, no checksum.
//
//     const std::string packed = Deflate(bytes);
//     const auto bytes = Inflate(packed, 4 << 20);      // none when broken, or larger than 4 MiB
//
// To inflate often, keep an `Inflater`: it uses its buffers again.
//
//     Inflater inflater;
//     if (const auto bytes = inflater.Inflate(packet, 4 << 20)) ParseMessage(*bytes, state);
#pragma once

#include <cstddef>
#include <memory>
#include <optional>
#include <string>
#include <string_view>

namespace Engine {

/// Packs for the smallest result.
std::string Deflate(std::string_view bytes);

/// None when the bytes are no whole stream, or hold more than `limit`. No bytes give no bytes.
std::optional<std::string> Inflate(std::string_view packed, std::size_t limit);

class Inflater {
public:
    Inflater();
    ~Inflater();

    /// Unpacks into a buffer of its own; the result lasts until the next call.
    std::optional<std::string_view> Inflate(std::string_view packed, std::size_t limit);

private:
    struct Stream;
    std::unique_ptr<Stream> stream;
    std::unique_ptr<char[]> buffer;
    std::size_t capacity = 0;
};

}  // namespace Engine
