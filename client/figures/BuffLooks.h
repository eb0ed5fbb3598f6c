// What a buff looks like on its unit, as its table says what it does.
#pragma once

#include <string_view>

namespace Client {

/// As `Effect` takes it: "stun", "aura 2 fire". Empty for what nobody should see. `id`: "SKI00303_Stun".
std::string_view FindBuffLooks(std::string_view id);

}  // namespace Client
