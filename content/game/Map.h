// The places of the map, for the rules and for whatever is seen of it.
#pragma once

#include "engine/core/Json.h"

namespace Content {

/// Under the keys by which game modes know them.
void AddMap(Engine::Json& mode);

}  // namespace Content
