// Turns what SDL tells of mouse, fingers and keyboard into the client's input.
#pragma once

#include <SDL2/SDL.h>

namespace Engine {

/// Other events are ignored.
void PostInput(const SDL_Event& event);

}  // namespace Engine
