// The marks in plain templates for the local player among others, and for their leader.
#pragma once

#include "engine/ui/Image.h"

namespace Menu {

/// `self` becomes a frame around its parent, and `leader` a star.
void DressMarks(Engine::Image& self, Engine::Image& leader);

}  // namespace Menu
