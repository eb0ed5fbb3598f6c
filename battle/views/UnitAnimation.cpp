/*
 * Turns the states of a unit into calls on its animator. `Enter` remembers the last state and
 * reports whether there is something new, so that its caller can skip repeats. After a death,
 * repeated calls of `Sink` lower the body bit by bit, and `StandUp` undoes that before the body is
 * used again. Without an animator the state is still tracked, but nothing is played or moved.
 */
#include "battle/views/UnitAnimation.h"

#include "battle/views/AnimationHashes.h"
#include "engine/scene/Transform.h"

namespace Game {

using namespace Engine;

bool UnitAnimation::Enter(ObjectState state, std::optional<NameHash> act) {
    const ObjectState before = std::exchange(previous, state);
    // `Attack` is set again for each stroke, and each plays an animation.
    if (state == before && state != ObjectState::Attack) return false;
    // Still true without a body: `ActsOut` announces deaths and new states only after a true
    // result.
    if (!animator) return true;
    constexpr float Blend = 0.1f;
    const auto run = [&](NameHash how) {
        animator->CrossFade(how, Blend);
        animator->SetBool(AnimationHashes::moving, true);
    };
    // Cleared for every state first; only those that go through `run` set it again.
    animator->SetBool(AnimationHashes::moving, false);
    switch (state) {
        case ObjectState::Move:
        case ObjectState::Chase:
        case ObjectState::SkillChase:
        case ObjectState::MantraChase:
            run(AnimationHashes::Run);
            break;
        case ObjectState::ChargingMove:
            run(AnimationHashes::ChargingRun);
            break;
        case ObjectState::Charging:
            animator->CrossFade(AnimationHashes::Charging, Blend);
            break;
        case ObjectState::Attack:
        case ObjectState::Skill:
        case ObjectState::SkillCanMove:
            if (act) animator->CrossFade(*act, Blend);
            break;
        case ObjectState::Channeling:
            animator->CrossFade(AnimationHashes::Spawn, Blend);
            break;
        case ObjectState::Dead:
            animator->Play(AnimationHashes::Death);
            break;
        case ObjectState::Idle:
            if (before != ObjectState::Dead) break;  // strokes and casts end by themselves
            animator->CrossFade(AnimationHashes::Idle, Blend);
            StandUp();
            break;
        default:
            break;
    }
    return true;
}

void UnitAnimation::Rest() {
    constexpr float Blend = 0.1f;
    if (animator) animator->CrossFade(AnimationHashes::Idle, Blend);
}

void UnitAnimation::SetSpeed(NameHash parameter, float speed) {
    if (animator) animator->SetFloat(parameter, speed);
}

void UnitAnimation::Sink(int timeAfterDeath, float depth, float timeStep) {
    constexpr int Rest = 1500;
    if (!animator || timeAfterDeath < Rest) return;
    Transform& body = animator->GetTransform();
    // Sinks one scene unit a second: from height 0 to a depth of 3 takes about three seconds. The
    // last step may end slightly deeper, as it isn't clamped.
    if (body.GetPosition().y > -depth) body.SetPosition(body.GetPosition() - Vec3{0, timeStep, 0});
}

void UnitAnimation::StandUp() {
    // Sets the local position, so the body returns to its parent's origin however deep it sank.
    if (animator) animator->GetTransform().SetLocalPosition({0, 0, 0});
}

}  // namespace Game
