// `Store`: what players buy for money, through the device's own shop.
#pragma once

#include <cstdint>
#include <string>

#include "engine/core/Task.h"

namespace Engine {

struct Purchase {
    enum class Outcome : std::uint8_t { Bought, Canceled, Failed };

    Outcome outcome = Outcome::Failed;
    /// The shop's proof, for the back end.
    std::string receipt;
    std::string reason;
};

class Store {
public:
    /// Shows the shop's own pages. It throws nothing.
    virtual Task<Purchase> Buy(std::string productId) {
        return Task<Purchase>::Of(Purchase{.reason = "This device has no shop"});
    }

protected:
    ~Store() = default;
};

}  // namespace Engine
