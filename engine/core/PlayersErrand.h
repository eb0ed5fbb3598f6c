// `PlayersErrand`: what is started in its scope is what the player has asked for just now: by a touch, or by coming back
// to a screen.
//
//     const PlayersErrand errand;
//     menu.Unhide(path);
#pragma once

#include "engine/core/Clock.h"
#include "engine/core/Errand.h"

namespace Engine {

struct PlayersErrand : Errand::Scope {
    PlayersErrand() : Scope(std::make_shared<Errand>(Clock::Real())) {}
};

}  // namespace Engine
