// The places of events.
#pragma once

#include "menu/widgets/Scenery.h"

namespace Menu::Events {

inline void AddScenery(Engine::SceneObject& screen, const char* picture) {
    Menu::AddScenery(screen, "menu/eventscenery", picture);
}

}  // namespace Menu::Events
