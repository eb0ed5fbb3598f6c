/*
 * Keeps the open payments as text in the stored settings, so that they outlast the run. Every
 * change reads the whole list, alters that copy and writes it back. A payment stays listed from
 * `Make` until `Close` gets its id.
 */
#include "engine/device/Payments.h"

#include <fmt/format.h>

#include "engine/core/Clock.h"
#include "engine/core/Random.h"
#include "engine/device/StoredValues.h"

namespace Engine::Payments {

namespace {

constexpr const char* Key = "OpenPayments";

/// A line for each: its id, a blank, the product.
void Keep(const std::vector<Payment>& open) {
    std::string text;
    for (const auto& [id, product] : open) text += id + " " + product + "\n";
    StoredSettings().SetText(Key, text);
    StoredSettings().Save();
}

}  // namespace

std::vector<Payment> GetOpen() {
    std::vector<Payment> open;
    const std::string text = StoredSettings().GetText(Key);
    for (std::size_t begin = 0, end; (end = text.find('\n', begin)) != text.npos; begin = end + 1) {
        const std::string line = text.substr(begin, end - begin);
        // "5-7 big chest" gives the id "5-7" and the product "big chest": only the first blank
        // divides.
        open.push_back({line.substr(0, line.find(' ')), line.substr(line.find(' ') + 1)});
    }
    return open;
}

std::vector<std::string> GetOpenProducts() {
    std::vector<std::string> products;
    for (const Payment& payment : GetOpen()) products.push_back(payment.product);
    return products;
}

void Make(const std::string& product) {
    // The settings may be lost, and the back end remembers: so the ids don't just count.
    const Payment made{fmt::format("{}-{}", Clock::UtcTicks(), Random::Whole(1, 1'000'000'000)), product};
    std::vector<Payment> open = GetOpen();
    open.push_back(made);
    Keep(open);
    // Raised after saving, so that a handler already finds the payment and can close it.
    Made.Raise(made);
}

void Close(const std::string& id) {
    std::vector<Payment> open = GetOpen();
    // An unknown id changes nothing and saves nothing.
    if (std::erase_if(open, [&](const Payment& each) { return each.id == id; }) > 0) Keep(open);
}

}  // namespace Engine::Payments
