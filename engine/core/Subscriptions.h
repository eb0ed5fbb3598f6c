// `Subscriptions`: handlers that end together. For whoever follows one thing after another, as a panel follows "the
// player's hero".
//
//     Subscriptions hero;                                       // a field
//     hero.Clear();                                             // lets go of the last hero, in one step
//     view.Death.Add(&hero, [this] { OnDeath(); });
#pragma once

#include "engine/core/Owner.h"

namespace Engine {

class Subscriptions final : public Owner {
public:
    ~Subscriptions() override { EndTasks(); }
    /// Ends every handler that was added for it, also in the middle of a raise. New ones may follow.
    void Clear() { BeginAnew(); }
};

}  // namespace Engine
