// What the player is told and asked before signing in. All three are popups of the login scene.
#pragma once

#include "engine/core/Task.h"

namespace Menu::Shell {

/// Whether the player accepts the terms, which can be read from there.
Engine::Task<bool> AskToAcceptTerms();
/// Whether the player goes on as a guest, whose account is bound to this device.
Engine::Task<bool> AskToPlayAsGuest();
void ShowTermsAndConditions();

}  // namespace Menu::Shell
