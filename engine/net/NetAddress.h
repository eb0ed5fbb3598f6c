// `NetAddress`: where a server listens.
#pragma once

#include <compare>
#include <cstdint>
#include <string>

namespace Engine {

struct NetAddress {
    /// A name, or digits: "chat.example", "10.0.0.5", "::1".
    std::string host;
    std::uint16_t port = 0;

    std::string Text() const {
        return (host.find(':') == host.npos ? host : "[" + host + "]") + ":" + std::to_string(port);
    }
    friend auto operator<=>(const NetAddress&, const NetAddress&) = default;
};

}  // namespace Engine
