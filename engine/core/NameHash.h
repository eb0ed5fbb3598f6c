// A name as a number: for what is asked for by name in every frame. A text becomes one wherever it is passed as one.
//
//     constexpr NameHash Run = "Run";
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace Engine {

struct NameHash {
    constexpr NameHash() = default;
    constexpr NameHash(std::string_view name) {  // NOLINT
        for (const char c : name) value = (value ^ static_cast<unsigned char>(c)) * 16777619u;
    }
    constexpr NameHash(const char* name) : NameHash(std::string_view(name)) {}  // NOLINT
    NameHash(const std::string& name) : NameHash(std::string_view(name)) {}     // NOLINT
    friend constexpr bool operator==(NameHash, NameHash) = default;

    std::uint32_t value = 2166136261u;
};

}  // namespace Engine
