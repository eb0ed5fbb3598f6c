// `ISynchronized`: what follows a part of the match's own state, which the server addresses by an id.
#pragma once

#include "engine/core/Event.h"

namespace trivanta::game {
class SynchronizedData;
}

namespace Game {

class ISynchronized {
public:
    /// Raised when a message has been applied.
    Engine::Event<const trivanta::game::SynchronizedData&> DataChanged;

    virtual ~ISynchronized() = default;
    virtual int GetSynchronizationId() const = 0;
    virtual void SetSynchronizationData(const trivanta::game::SynchronizedData& data) = 0;
};

}  // namespace Game
