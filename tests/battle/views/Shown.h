// What stands in the battle's scene now, by the names of the templates that it was made from.
#pragma once

#include <string_view>
#include <vector>

#include "engine/scene/Scene.h"

namespace Game {

/// All active objects whose names end so: an effect by its asset, "VFX_COM_Coin".
inline std::vector<Engine::SceneObject*> FindShown(std::string_view nameEnding) {
    std::vector<Engine::SceneObject*> found;
    const auto search = [&](auto& self, Engine::SceneObject& object) -> void {
        if (!object.IsAlive() || !object.IsActive()) return;
        if (object.GetName().ends_with(nameEnding)) found.push_back(&object);
        for (auto* child : object.GetChildren()) self(self, *child);
    };
    for (const auto* scene : Engine::Scenes::GetOpen()) {
        for (auto* root : scene->GetRoots()) search(search, *root);
    }
    return found;
}

}  // namespace Game
