// Finds the skill or mantra in one of a hero's slots, as a model or as a view:
//
//     if (const auto* skill = FindInSlot<SkillModel>(hero.GetModel().skillSlot, 2)) ...
#pragma once

#include <algorithm>

#include "engine/core/AtOrNone.h"
#include "game/mvc/Application.h"

namespace Game {

/// The object in that slot, or none. `slots` holds the object ids.
template <class T>
T* FindInSlot(const std::vector<int>& slots, int slot) {
    const int* id = Engine::AtOrNone(slots, slot);
    if (!id) return nullptr;
    if constexpr (std::is_base_of_v<Model, T>) {
        return Engine::As<T>(Application::Current()->GetModel(*id));
    } else {
        return Engine::As<T>(Application::Current()->GetView(*id));
    }
}

/// The slot from which a unit casts; below 0 for none. The server may send any number.
template <class T>
int GetCastingSlot(const T& unit) {
    constexpr int Most = 9;
    return std::clamp(unit.castingSkillSlot.GetValue(), -1, Most);
}

}  // namespace Game
