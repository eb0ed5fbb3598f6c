// What the game's currencies look like.
#pragma once

#include "engine/assets/Picture.h"

namespace Content {

Engine::Picture DrawCitrineStone(int side);

}  // namespace Content
