// Runs the client against real servers, or runs this program's own servers on real ports.
#pragma once

#include <string>
#include <string_view>

/// Where the game's servers are, as services/clients/ServiceConnections.h reads it. A setting of the build: see
/// BuildSettings.cpp.
extern const std::string_view gameServers;

/// Tells the client where its servers are: those of the build, or those in the file that TRIVANTA_SERVERS names. Throws
/// what is wrong with them, in one line.
void FindServers();

/// Plays all servers until the program is ended, and writes their addresses into a file for TRIVANTA_SERVERS. What the
/// player has there is kept beside it. Whoever signs in is in a match already if `isInMatch`.
void Serve(const std::string& file, bool isInMatch);

/// Packs the game's content into a folder as a content server has it.
void PackForServer(const std::string& folder);
