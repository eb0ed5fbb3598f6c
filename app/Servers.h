// The servers that this program plays itself: inside it, or on real ports for other clients.
#pragma once

#include <string>

#include "engine/core/Task.h"

namespace Peers {
class BackEnd;
}

/// A back end in this program, which stays until the program ends.
Peers::BackEnd& StartBackEnd();

/// The game with such a back end, which keeps what the player has.
Engine::Task<> OpenGame();

/// Plays all servers until the program is ended, and writes their addresses into a file for TRIVANTA_SERVERS. What the
/// player has there is kept beside it. Whoever signs in is in a match already if `isInMatch`.
void Serve(const std::string& file, bool isInMatch);

/// Packs the game's content into a folder: as a content server has it, or as it is shipped with the client.
void Pack(const std::string& folder, bool isShipped);
