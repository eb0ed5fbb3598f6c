// The response codes of a service as text, for readers of the log; players see texts of their own.
#pragma once

#include <fmt/format.h>

#include <span>
#include <string>

namespace Services {

struct ErrorCode {
    int code;
    const char* text;
};

inline std::string ErrorText(std::span<const ErrorCode> known, int code) {
    for (const ErrorCode& each : known) {
        if (each.code == code) return each.text;
    }
    return fmt::format("Unknown error {}", code);
}

}  // namespace Services
