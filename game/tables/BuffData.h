// What each buff does.
#pragma once

#include "game/ids/BuffId.h"
#include "game/tables/Table.h"

namespace Game {

struct BuffData : Table<"data/buff", BuffId, BuffParameter> {
    static constexpr auto LoadBuffData = LoadData;
    static constexpr auto GetBuffData = GetData;
    /// Those that have documents: the others only mark where a kind's numbers begin and end.
    static const std::vector<BuffId>& GetAll();
    /// Some skills burden their own hero: for a moment he can't walk or attack.
    static bool IsBurden(BuffId buff) { return NameOf(buff).find("_Self") != std::string_view::npos; }
    /// The buffs that a skill, mantra, combo or item gives: they are called after it, as "SKI00101_Stun" after "SKI00101".
    static const std::vector<BuffId>& ListOf(std::string_view giver);
};

}  // namespace Game
