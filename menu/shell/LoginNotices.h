// Questions and messages for the player before he signs in. All are popups of the login scene.
#pragma once

#include "engine/core/Task.h"

namespace Menu::Shell {

/// Whether the player accepts the terms, which can be read from there.
Engine::Task<bool> AskToAcceptTerms();
/// Asks whether the player wants to play as a guest, whose account is bound to this device.
Engine::Task<bool> AskToPlayAsGuest();
void ShowTermsAndConditions();
/// Tells that the player's account can't be reached. Whether he wants to try again; else he signs in anew.
Engine::Task<bool> AskToTryAgain();

}  // namespace Menu::Shell
