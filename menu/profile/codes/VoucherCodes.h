// What the two ways to redeem a voucher have in common.
#pragma once

#include <functional>
#include <string>

#include "engine/core/Task.h"

namespace Menu::Profile {

/// Why this can't be a code, in the player's language; empty for one that may be.
std::string FindCodeMistake(const std::string& code);
/// Whether it was taken. Ends when the player has seen what it gave, or why it gave nothing.
Engine::Task<bool> RedeemVoucher(std::string code, std::function<void()> onTaken = {});

}  // namespace Menu::Profile
