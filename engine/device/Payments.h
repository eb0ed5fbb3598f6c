// `Payments`: keeps the payments of players on devices that have no shop. They last from one start of the program to
// the next.
//
//     Payments::Make("trivanta.citrine.60");                    // the player has paid
//     Payments::Made.Add(this, [](const Payment& payment) { ...; Payments::Close(payment.id); });   // the back end
//
// Each has an id of its own: who hears of the same one twice hands over once.
#pragma once

#include <string>
#include <vector>

#include "engine/core/Event.h"

namespace Engine::Payments {

struct Payment {
    std::string id, product;
};
inline Event<const Payment&> Made;

void Make(const std::string& product);
std::vector<Payment> GetOpen();
std::vector<std::string> GetOpenProducts();
void Close(const std::string& id);

}  // namespace Engine::Payments
