// `GameApplication`: the registry of a battle with its clock, its game mode and its events. The battle client is one.
//
//     const int now = GameApplication::Current()->GetCurrentTimeStamp();
#pragma once

#include <memory>

#include "engine/core/Task.h"
#include "game/events/GlobalEventSystem.h"
#include "game/mvc/Application.h"

namespace Game {

class BaseGameMode;

class GameApplication : public Application {
public:
    /// The running battle's, or none.
    static Engine::Ref<GameApplication> Current();

    GlobalEventSystem& GetGlobalEventSystem() { return globalEventSystem; }
    /// None until the battle is set up.
    BaseGameMode* GetGameMode() const { return gameMode.get(); }
    void SetGameMode(std::shared_ptr<BaseGameMode> mode) { gameMode = std::move(mode); }

    /// The battle clock, in milliseconds of server time.
    virtual int GetCurrentTimeStamp() const = 0;
    virtual bool IsGameFinished() const = 0;

    void OnStarted() override;
    void OnDestroyed() override;

protected:
    /// Sets the battle up. The events are heard already.
    virtual Engine::Task<void> Initialize() = 0;

private:
    GlobalEventSystem globalEventSystem;
    std::shared_ptr<BaseGameMode> gameMode;
};

}  // namespace Game
