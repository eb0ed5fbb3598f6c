/*
 * Ties the fields of the server's object message to the members of the ability models, and checks
 * the message's numbers. FindFault gives null for a sound message, or else the rule that it
 * breaks.
 */
#include "game/abilities/Ability.h"

#include "game/mvc/Application.h"
#include "game/mvc/StateFields.h"

namespace Game {

const char* AbilityModel::FindFault(const trivanta::game::ObjectNetworkData& data) const {
    const auto& aim = data.target_position();
    const auto& direction = data.direction();
    const auto isSound = [](const auto& entity) { return IsSound(entity); };
    // One sum tests five numbers: NaN or infinity in any of them survives the addition, and
    // opposite infinities make NaN.
    const bool isFinite =
        std::isfinite(aim.x() + aim.y() + direction.x() + direction.y() + data.cast_point_progress()) &&
        std::ranges::all_of(data.skill_entities(), isSound) && std::ranges::all_of(data.mantra_entities(), isSound) &&
        std::ranges::all_of(data.combo_entities(), isSound);
    return isFinite ? nullptr : "an ability's places are finite";
}

void AbilityModel::Fields(StateFields& f) { f(GAME_FIELD(owner_id), ownerId); }

// Looked up by id at each call, so no pointer to a unit is kept that could outlive it.
IObject* CastModel::GetTargetUnit() const { return Application::Current()->GetController(targetUnitId); }

void CastModel::TimeFields(StateFields& f) {
    f(GAME_FIELD(cast_time_stamp), castTimeStamp);
    f(GAME_FIELD(cooldown_timestamp), cooldownFinishedTimestamp);
}

void CastModel::AimFields(StateFields& f) {
    f(GAME_FIELD(target_position), targetPosition);
    f(GAME_FIELD(direction), direction);
    f(GAME_FIELD(cast_point_progress), castPointProgress);
    f(GAME_FIELD(current_limit_index), currentLimitIndex);
    f.IfNew(GAME_FIELD(target_id), targetUnitId);
}

}  // namespace Game
