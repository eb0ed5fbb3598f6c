// `Payments`: keeps the payments of players on devices that have no shop. They last from one start of the program to
// the next.
//
//     Payments::Make("trivanta.citrine.60");                    // the player has paid
//     Payments::Made.Add(this, [](const std::string& product) { ...; Payments::Close(product); });  // the back end
#pragma once

#include <string>
#include <vector>

#include "engine/core/Event.h"

namespace Engine::Payments {

inline Event<const std::string&> Made;

void Make(const std::string& product);
std::vector<std::string> GetOpen();
void Close(const std::string& product);

}  // namespace Engine::Payments
