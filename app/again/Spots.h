// `Spot`: a place on the screen that takes a tap.
#pragma once

#include <string>
#include <vector>

#include "engine/core/Maths.h"

struct Spot {
    Engine::Vec2 pixel;
    /// Where it stands, the same for all rows of a list.
    std::string kind;

    /// "claimButton"
    std::string GetName() const { return kind.substr(kind.rfind('/') + 1); }
};

/// All that a finger can reach now.
std::vector<Spot> FindSpots();
