// `AttackInput`: the attack buttons, one for each kind of target that is looked for first.
#pragma once

#include "engine/scene/Component.h"
#include "game/ObjectFilterFlag.h"

namespace Game {

class AttackInput : public Engine::Component {
public:
    Engine::Event<AttackButtonType> AttackInputStart, AttackInputEnd;

    /// The own hero stands beside a white rune, which the next attack picks up, or no longer does.
    void UpdateIconPickUpRune(bool isNear) { isNearRune = isNear; }
    bool IsNearRune() const { return isNearRune; }

private:
    bool isNearRune = false;
};

}  // namespace Game
