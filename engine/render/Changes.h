// Where a frame looks otherwise than the one before.
#pragma once

#include <SDL2/SDL.h>

#include <optional>
#include <span>
#include <vector>

namespace Engine {

/// What tells a drawn piece from others, and the pixels that it may touch.
struct PieceMark {
    std::size_t sum;
    SDL_Rect box;
};

/// A few rectangles; outside of them, the same pieces are drawn in the same order. None when they would take half the
/// screen: then it is drawn faster as a whole.
std::optional<std::vector<SDL_Rect>> FindChanges(std::span<const PieceMark> before, std::span<const PieceMark> after,
                                                 const SDL_Rect& screen);

}  // namespace Engine
