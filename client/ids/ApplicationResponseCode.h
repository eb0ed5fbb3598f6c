// The back end's response codes.
#pragma once

#include <cstdint>
#include <string>

namespace Client {

/// The back end may send any number; only those that the client itself asks for are listed.
enum class ApplicationResponseCode : std::int32_t { Code3 = 3, Code104 = 104, Code205 = 205 };

inline std::string NameOf(ApplicationResponseCode code) { return "Code" + std::to_string(std::int32_t(code)); }

}  // namespace Client
