// `GameApplication`: the registry of a battle with its clock, its game mode and its events. The battle client is one.
//
//     const int now = GameApplication::Current()->GetCurrentTimeStamp();
#pragma once

#include <memory>

#include "engine/core/Round.h"
#include "engine/core/Task.h"
#include "game/events/GlobalEventSystem.h"
#include "game/mvc/Application.h"

namespace Game {

class BaseGameMode;

/// Milliseconds from one moment of the battle to another. The server may send any moments.
constexpr int TimeBetween(int from, int to) { return Engine::Truncate(double(to) - from); }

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
    /// Milliseconds from now on; below 0 for what has passed.
    int GetTimeUntil(int timeStamp) const { return TimeBetween(GetCurrentTimeStamp(), timeStamp); }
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
