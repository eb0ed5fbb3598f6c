// Portraits of heroes, drawn from a few shapes: each number has a face of its own.
//
//     out.AddPicture("common/highksatriyaicon/ksa003", "KSA003", DrawHero(3, 240, 300));
#pragma once

#include "engine/assets/Picture.h"

namespace Content {

/// The size of the large picture of a hero who tells an event's story.
inline constexpr int TellerSide = 900;

/// The hero's chest stands on the lower edge, and the background is transparent.
Engine::Picture DrawHero(int number, int width = 160, int height = 160, int skin = 0);

}  // namespace Content
