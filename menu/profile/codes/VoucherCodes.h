// The part that both ways to redeem a voucher share.
#pragma once

#include <functional>
#include <string>

#include "engine/core/Task.h"

namespace Menu::Profile {

/// Why the text can't be a code, in the player's language. Empty when it can be one.
std::string FindCodeMistake(const std::string& code);
/// Returns whether the voucher was accepted. Ends when the player has seen the result.
Engine::Task<bool> RedeemVoucher(std::string code, std::function<void()> onTaken = {});

}  // namespace Menu::Profile
