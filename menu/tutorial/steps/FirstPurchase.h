// The hero that the tutorial teaches to buy.
#pragma once

#include "client/session/Found.h"

namespace Menu::Tutorial {

/// Is he on sale, not the player's yet, and affordable? It is asked before the step begins, as a step that waits for an
/// answer would stand in the player's way.
Engine::Task<Client::SessionData::Answer> CanBuyFirstHero();

}  // namespace Menu::Tutorial
