/*
 * Ties the battle's events and game mode to the registry's life, hearing events before setup
 * begins.
 */
#include "game/mvc/GameApplication.h"

#include "game/mode/BaseGameMode.h"

namespace Game {

Engine::Ref<GameApplication> GameApplication::Current() {
    const Engine::Ref<Application> application = Application::Current();
    auto* battle = Engine::As<GameApplication>(application.Get());
    // Having no registry is fine and answers none; only one of another kind throws.
    if (application && !battle) throw std::logic_error("The registry in force is no battle's");
    return battle;
}

void GameApplication::OnStarted() {
    globalEventSystem.Initialize(*this);
    Engine::Forget(Initialize());
}

void GameApplication::OnDestroyed() {
    Application::OnDestroyed();
    globalEventSystem.Clear();
    gameMode = nullptr;
}

}  // namespace Game
