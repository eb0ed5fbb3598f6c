// What each buff does.
#pragma once

#include "game/ids/BuffId.h"
#include "game/tables/Table.h"

namespace Game {

struct BuffData : Table<"data/buff", BuffId, BuffParameter> {
    static constexpr auto LoadBuffData = LoadData;
    static constexpr auto GetBuffData = GetData;
};

}  // namespace Game
