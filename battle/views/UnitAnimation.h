// `UnitAnimation`: acts out what a unit does: it runs, strikes, casts, falls and sinks into the ground.
#pragma once

#include <optional>

#include "engine/animation/Animator.h"
#include "game/ObjectState.h"

namespace Game {

struct UnitAnimation {
    /// The animator of the body. The body is an object below the view, so that it can sink while the view stays in
    /// place.
    Engine::Ref<Engine::Animator> animator;

    /// `act`: the animation of an attack or a skill, if there is one. Returns false when the unit is in that state
    /// already.
    bool Enter(ObjectState state, std::optional<Engine::NameHash> act);
    /// Returns to the idle animation.
    void Rest();
    void SetSpeed(Engine::NameHash parameter, float speed);
    /// Called in each frame after the unit's death, until the body has sunk that deep.
    void Sink(int timeAfterDeath, float depth, float timeStep);
    void StandUp();

private:
    ObjectState previous = ObjectState::Idle;
};

}  // namespace Game
