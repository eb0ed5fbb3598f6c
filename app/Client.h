// The client alone, with servers of its own nowhere: what `play` and `client` share.
//
//     if (FindServers()) return PlayAlone(&OpenClient);
#pragma once

#include <functional>
#include <string_view>

#include "engine/core/Task.h"

/// Where the game's servers are, as services/clients/ServiceConnections.h reads it. A setting of the build: see
/// BuildSettings.cpp.
extern const std::string_view gameServers;

/// Tells the client where its servers are: those of the build, or those in the file that TRIVANTA_SERVERS names. False
/// if neither names any. Throws what is wrong with them, in one line.
bool FindServers();

/// Opens a window and plays until it is closed. Returns what the program ends with.
int Play(const std::function<Engine::Task<>()>& open);
/// The same with the player's own files, which no two programs may write at once: if another one plays with them, he
/// reads that the game is open already.
int PlayAlone(const std::function<Engine::Task<>()>& open);

/// The game from its first picture on.
Engine::Task<> OpenStart();
/// The same, with servers that are other programs.
Engine::Task<> OpenClient();
