// Where a screen takes place: a picture behind it, which covers screens of any shape.
#pragma once

#include <string>

namespace Engine {
class SceneObject;
}

namespace Menu {

/// To be called in `CompletePlainly`.
void AddScenery(Engine::SceneObject& screen, const std::string& bundle, const char* picture);

}  // namespace Menu
