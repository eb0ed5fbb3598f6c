// `BuffEffectName`: where the effect that shows a buff is.
//
//     const auto name = BuffEffectName::Of(BuffId::SKI00303_Stun);      // ingame/object/skill/ski00303:VFX_BUFF_...
#pragma once

#include <optional>
#include <string>

#include "game/ids/BuffId.h"

namespace Game {

struct BuffEffectName {
    std::string bundle, asset;

    /// None for an id without a name. `stackCount` counts for those that look different with each stack, `vahanaSkin`
    /// for the mount.
    static std::optional<BuffEffectName> Of(BuffId id, int stackCount = 1, int vahanaSkin = 0);
    /// Does it look different with each stack?
    static bool ShowsStacks(BuffId id);
    /// Is it something that a hero's skill or combo does? Their skins may have effects of their own.
    static bool HasSkins(BuffId id) { return int(id) > 1000 && int(id) < 1000000; }
};

}  // namespace Game
