// What one of a hero's slots holds, as a model or as a view:
//
//     if (const auto* skill = FindInSlot<SkillModel>(hero.GetModel().skillSlot, 2)) ...
#pragma once

#include "engine/core/AtOrNone.h"
#include "game/mvc/Application.h"

namespace Game {

/// The slot of an object, or none. `slots` are the object ids of what they hold.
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

}  // namespace Game
