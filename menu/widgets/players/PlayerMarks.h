// How plain templates mark the player himself among others, and who leads them.
#pragma once

#include "engine/ui/Image.h"

namespace Menu {

/// A frame around all of its parent, and a star.
void DressMarks(Engine::Image& self, Engine::Image& leader);

}  // namespace Menu
