// Finds where a frame looks different from the one before.
#pragma once

#include <SDL2/SDL.h>

#include <optional>
#include <span>
#include <vector>

namespace Engine {

/// A drawn piece, by a sum that tells it from others and by the pixels that it may touch.
struct PieceMark {
    std::size_t sum;
    SDL_Rect box;
};

/// A few rectangles that hold all changes. None when they would take half the screen: then it is faster to draw all of
/// it.
std::optional<std::vector<SDL_Rect>> FindChanges(std::span<const PieceMark> before, std::span<const PieceMark> after,
                                                 const SDL_Rect& screen);

}  // namespace Engine
