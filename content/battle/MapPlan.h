// The plan that the ground of the map and its forest follow from.
#pragma once

#include "client/figures/Terrain.h"

namespace Content {

Client::MapPlan GetMapPlan();

}  // namespace Content
