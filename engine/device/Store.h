// `Store`: what players buy for money, through the device's own shop.
//
// The shop's servers tell the game's back end of each payment. It hands over what was paid for and closes the payment.
// Until then the payment is open, also when an answer got lost or the program ended in between.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Task.h"

namespace Engine {

struct Purchase {
    /// How a purchase ended. `Unanswered`: nobody knows whether the player has paid; see the open payments.
    enum class Outcome : std::uint8_t { Bought, Canceled, Failed, Unanswered };

    Outcome outcome = Outcome::Failed;
    /// Why it failed, as the shop tells it to the player.
    std::string reason;
    /// The currency of the payment: "IDR".
    std::string currency;
};

class Store {
public:
    /// Shows the shop's own pages. It throws nothing.
    virtual Task<Purchase> Buy(std::string productId) {
        return Task<Purchase>::Of(Purchase{.reason = "This device has no shop"});
    }
    /// The products of open payments; nothing when the shop doesn't answer.
    virtual Task<std::optional<std::vector<std::string>>> GetOpenPayments() {
        return Task<std::optional<std::vector<std::string>>>::Of(std::vector<std::string>());
    }

protected:
    ~Store() = default;
};

}  // namespace Engine
