// The hero whose purchase is the example in the tutorial.
#pragma once

#include "client/session/Found.h"

namespace Menu::Tutorial {

/// Whether the hero is on sale, the player doesn't own him, and can afford him. Ask this before the step begins: a step
/// that waits for an answer would block the player.
Engine::Task<Client::SessionData::Answer> CanBuyFirstHero();

}  // namespace Menu::Tutorial
