// `SignIn`: accounts of other companies with which players sign in.
#pragma once

#include <cstdint>
#include <string>

#include "engine/core/Task.h"

namespace Engine {

enum class SignInProvider : std::uint8_t { Facebook = 1, Google = 2, Apple = 3 };

struct SignInResult {
    bool succeeded = false;
    /// The token by which the back end asks the provider about the player. It belongs into no log.
    std::string token;
    /// Why it failed, in the provider's words.
    std::string reason;
};

class SignIn {
public:
    /// Shows the provider's own pages. It throws nothing.
    virtual Task<SignInResult> SignInWith(SignInProvider provider) {
        return Task<SignInResult>::Of(SignInResult{.reason = "This device has no such account"});
    }
    virtual void SignOutOf(SignInProvider provider) {}

protected:
    ~SignIn() = default;
};

}  // namespace Engine
