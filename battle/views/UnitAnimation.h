// `UnitAnimation`: acts out what a unit does: it runs, strikes, casts, falls and sinks into the ground.
#pragma once

#include "engine/animation/Animator.h"
#include "game/ObjectState.h"

namespace Game {

struct UnitAnimation {
    /// Its object stands below the view's, so that a body can sink while its unit stays.
    Engine::Ref<Engine::Animator> animator;

    /// `skillSlot`: of the skill that it casts, if it does. False when it does so already.
    bool Enter(ObjectState state, int skillSlot);
    /// Lets go of what it is doing.
    void Rest();
    void SetSpeed(Engine::NameHash parameter, float speed);
    /// For each frame after its death.
    void Sink(int timeAfterDeath, float timeStep);
    void StandUp();

private:
    ObjectState previous = ObjectState::Idle;
};

}  // namespace Game
