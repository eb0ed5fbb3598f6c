// The places of the map, for the rules and for whatever is seen of it.
#pragma once

#include "engine/core/Json.h"

namespace Content {

/// Adds them to the document of a game mode.
void AddMap(Engine::Json& mode);

}  // namespace Content
