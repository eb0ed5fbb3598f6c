// How skins and the looks of their parts are numbered: hero × 100 + skin; skin × 1000 + slot × 100 + look, with slots
// from 1.
#pragma once

#include "engine/core/NearestInt.h"
#include "game/ids/KsatriyaId.h"
#include "game/ids/KsatriyaSkinId.h"

namespace Game {

constexpr KsatriyaId HeroOf(KsatriyaSkinId skin) { return KsatriyaId(int(skin) / 100); }

constexpr KsatriyaSkinId SkinOf(int part) { return KsatriyaSkinId(part / 1000); }
/// From 0; -1 for none.
constexpr int SlotOf(int part) { return part / 100 % 10 - 1; }
/// The first look of a part, which everybody owns.
constexpr int FirstLookOf(KsatriyaSkinId skin, int slot) {
    return Engine::NearestInt(std::int64_t(skin) * 1000 + (slot + 1) * 100);
}

}  // namespace Game
