// MD5 digests as 32 lower-case hexadecimal digits. Any thread may ask for them.
#pragma once

#include <cstdint>
#include <span>
#include <string>
#include <string_view>

namespace Engine {

std::string Md5(std::string_view bytes);
std::string Md5(std::span<const std::uint8_t> bytes);
/// Reads the file piece by piece, whatever its size. Throws when it can't be read.
std::string Md5OfFile(const std::string& path);

}  // namespace Engine
