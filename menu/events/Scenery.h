// Where an event takes place: a picture behind its screen, twice as wide as high, which covers screens of any shape.
#pragma once

namespace Engine {
class SceneObject;
}

namespace Menu::Events {

/// In `CompletePlainly`.
void AddScenery(Engine::SceneObject& screen, const char* picture);

}  // namespace Menu::Events
