/*
 * Computes a thrown unit's height over time. Begin splits the duration into rise, hover and fall,
 * and Advance steps through them and returns to None at the end.
 */
#include "battle/views/KnockUp.h"

#include <algorithm>

#include "game/tables/BuffData.h"
#include "game/units/Buff.h"

namespace Game {

using enum BuffParameter;

void KnockUp::Begin(const Buff& buff, float statusResist) {
    constexpr float Percent = 0.01f;
    const float duration = std::max(BuffData::GetFloat(buff.buffId, Duration) * (1 - statusResist), 0.0f);
    // A duration of 1 at resistance 0.2 lasts 0.8. With 50 percent air time it hovers 0.4, and
    // rises and falls 0.2 each.
    hoverDuration = duration * BuffData::GetFloat(buff.buffId, AirTimePercentage) * Percent;
    oneWayDuration = (duration - hoverDuration) / 2;
    knockUpHeight = BuffData::GetFloat(buff.buffId, KnockUpHeight);
    elapsedTime = 0;
    phase = oneWayDuration > 0 ? Phase::Up : hoverDuration > 0 ? Phase::Hover : Phase::None;
}

float KnockUp::Advance(float timeStep) {
    if (phase == Phase::Hover) {
        hoverDuration -= timeStep;
        if (hoverDuration <= 0) phase = oneWayDuration > 0 ? Phase::Down : Phase::None;
        return phase == Phase::None ? 0 : knockUpHeight;
    }
    if (phase == Phase::None) return 0;
    elapsedTime += timeStep;
    const float part = elapsedTime / oneWayDuration;
    if (phase == Phase::Up && part >= 1) {
        phase = Phase::Hover;
        // Drops any overshoot, so the fall starts at exactly part 1.
        elapsedTime = oneWayDuration;
        return knockUpHeight;
    }
    if (part >= 2) phase = Phase::None;
    return phase == Phase::None ? 0 : GetHeight(part);
}

}  // namespace Game
