// The back end's response codes.
#pragma once

#include <cstdint>
#include <string>

namespace Client {

/// Any number may come; only those that the client itself asks for stand here.
enum class ApplicationResponseCode : std::int32_t { Code3 = 3, Code104 = 104, Code205 = 205 };

inline std::string NameOf(ApplicationResponseCode code) { return "Code" + std::to_string(std::int32_t(code)); }

}  // namespace Client
