// The part that both ways to redeem a voucher share.
#pragma once

#include <functional>
#include <string>

#include "engine/core/Task.h"

namespace Menu::Profile {

/// Why the text can't be a code, in the player's language. Empty when it can be one.
std::string FindCodeMistake(const std::string& code);
/// `onTaken` is called when the voucher was accepted. Ends when the player has seen the result.
Engine::Task<> RedeemVoucher(std::string code, std::function<void()> onTaken = {});

}  // namespace Menu::Profile
