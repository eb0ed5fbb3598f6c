// `ActionSlot`: one action at a time. What is asked for while the last one runs is ignored.
//
//     buyButton->ButtonUp.Add(this, [this] { buying.Run([this] { return Buy(); }); });
#pragma once

#include "engine/core/Loop.h"
#include "engine/core/Task.h"

namespace Foundation {

class ActionSlot {
public:
    bool IsBusy() const { return running && !running.IsDone(); }
    /// Starts the action unless one runs; false when it was ignored.
    template <class F>
    bool Run(F&& action) {
        if (IsBusy()) return false;
        running = Follow(action());
        return true;
    }

private:
    /// An error is logged when it comes, not when the next action takes this one's place.
    static Engine::Task<void> Follow(Engine::Task<void> action) {
        try {
            co_await action;
        } catch (...) {
            Engine::Loop::LogError("an action");
        }
    }

    Engine::Task<void> running;
};

}  // namespace Foundation
