// How an exchange with another machine can fail: in classes that the program can act on, never in numbers.
#pragma once

#include <cstdint>
#include <stdexcept>
#include <string>

#include "engine/core/Enum.h"

namespace Engine {

/// `Closed`: the other side ended the connection in good order. `Lost`: there is no way to it, or the connection broke.
/// `Refused`: nobody listens there. `Canceled`: this side gave up. `Other`: an answer over its limit, a false address.
ENGINE_ENUM(NetFailure, std::uint8_t, Closed, Lost, Refused, TimedOut, Canceled, Other);

class NetError : public std::runtime_error {
public:
    NetError(NetFailure failure, const std::string& text) : runtime_error(text), failure(failure) {}

    /// The network is in the way, or the machine behind it; else it was too slow, or something is wrong with the call.
    bool IsUnreachable() const { return failure <= NetFailure::Refused; }

    NetFailure failure;
};

}  // namespace Engine
