// `BuffIconClass`: a buff as rows of icons show it: the player's own, and the one of whom a spectator watches.
#pragma once

#include <string>
#include <vector>

#include "engine/assets/Picture.h"
#include "game/units/BuffList.h"

namespace Game {

struct BuffIconClass {
    explicit BuffIconClass(const Buff& buff);

    BuffId buffId;
    /// Without an end; then the times aren't set.
    bool isPermanent;
    // In milliseconds of server time.
    int startTime = 0, endTime = 0;
    int stackCount;

    /// How much of it has passed: 0 to 1.
    float GetElapsed() const;
};

/// The buffs that aren't hidden, one for each id, the oldest first and permanent ones last.
std::vector<BuffIconClass> ListShownBuffs(const BuffList& buffs);

/// None when the content has none.
Engine::SpriteRef LoadBuffIcon(BuffId buff);

}  // namespace Game
