// `ActionSlot`: one action at a time. What is asked for while the last one runs is ignored.
//
//     buyButton->ButtonUp.Add(this, [this] { buying.Run([this] { return Buy(); }); });
#pragma once

#include "engine/core/Task.h"

namespace Foundation {

class ActionSlot {
public:
    bool IsBusy() const { return running && !running.IsDone(); }
    /// Starts the action unless one runs; false when it was ignored.
    template <class F>
    bool Run(F&& action) {
        if (IsBusy()) return false;
        running = action();
        return true;
    }

private:
    Engine::Task<void> running;
};

}  // namespace Foundation
