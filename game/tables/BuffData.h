// What each buff does.
#pragma once

#include "game/ids/BuffId.h"
#include "game/tables/Table.h"

namespace Game {

struct BuffData : Table<"data/buff", BuffId, BuffParameter> {
    static constexpr auto LoadBuffData = LoadData;
    static constexpr auto GetBuffData = GetData;
    /// The buffs that a skill, mantra or combo gives: they are called after it, as "SKI00101_Stun" after "SKI00101".
    static const std::vector<BuffId>& ListOf(std::string_view giver);
};

}  // namespace Game
