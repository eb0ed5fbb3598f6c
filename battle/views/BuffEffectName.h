// `BuffEffectName`: the name of the template that shows a buff.
//
//     const auto name = BuffEffectName::Of(BuffId::SKI00303_Stun);      // ingame/object/skill/ski00303:VFX_BUFF_...
#pragma once

#include <optional>
#include <string>

#include "game/ids/BuffId.h"

namespace Game {

struct BuffEffectName {
    std::string bundle, asset;

    /// None for an id without a name. Only some buffs use `stackCount`, and only the mount uses `vahanaSkin`.
    static std::optional<BuffEffectName> Of(BuffId id, int stackCount = 1, int vahanaSkin = 0);
    /// Does it look different with each stack?
    static bool ShowsStacks(BuffId id);
    /// Whether the buff comes from a hero's skill or combo, whose skins may have effects of their own.
    static bool HasSkins(BuffId id) { return int(id) > 1000 && int(id) < 1000000; }
};

}  // namespace Game
