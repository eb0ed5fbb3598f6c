// `UnitAnimation`: acts out what a unit does: it runs, strikes, casts, falls and sinks into the ground.
#pragma once

#include <optional>

#include "engine/animation/Animator.h"
#include "game/ObjectState.h"

namespace Game {

struct UnitAnimation {
    /// The body's animator. Its object stands below the view's, so that a body can sink while its unit stays.
    Engine::Ref<Engine::Animator> animator;

    /// `act`: what it plays for an attack or a skill, if anything. False when it does so already.
    bool Enter(ObjectState state, std::optional<Engine::NameHash> act);
    /// Lets go of what it is doing.
    void Rest();
    void SetSpeed(Engine::NameHash parameter, float speed);
    /// For each frame after its death, until it is so deep.
    void Sink(int timeAfterDeath, float depth, float timeStep);
    void StandUp();

private:
    ObjectState previous = ObjectState::Idle;
};

}  // namespace Game
