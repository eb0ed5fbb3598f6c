/*
 * Binds each part of a unit's model to its fields in the unit's state. Sight comes in two forms,
 * as bits and as a list, and either ends up in `seenBy`.
 */
#include "game/units/UnitModel.h"

#include "engine/core/Log.h"
#include "game/mvc/StateFields.h"

namespace Game {

void HasState::Fields(StateFields& f) { f.IfNew(GAME_FIELD(state), state); }

void HasHp::Fields(StateFields& f) { f(GAME_FIELD(current_hp), currentHp); }

void HasAttack::Fields(StateFields& f) {
    f(GAME_FIELD(attack_point_progress), attackPointProgress);
    f(GAME_FIELD(attack_cooldown), attackCooldown);
    f(GAME_FIELD(attack_target_id), attackTargetId);
}

void HasDeathTime::Fields(StateFields& f) { f(GAME_FIELD(death_timestamp), deathTime); }

void HasSkills::Fields(StateFields& f) { f(GAME_FIELD(casting_skill_slot), castingSkillSlot); }

void HasForceMove::Fields(StateFields& f) { f(GAME_FIELD(force_move_speed), forceMoveSpeed); }

void HasLevelStatistics::Fields(StateFields& f) {
    // With a listed level this field is left alone; the statistics are bound either way.
    if (!HasListedLevel()) f(GAME_FIELD(level), level);
    HasStatistics::Fields(f);
}

void HasSeenBy::Fields(StateFields& f) {
    for (auto& [faction, flag] : seenBy) f.Unsent(flag);
}

void HasVision::Fields(StateFields& f) {
    f.Read([this](const auto& data) {
        // A faction's number picks its bit: 2 has faction 1 seen (2 >> 1 & 1 = 1) and faction 0
        // unseen. At 0, the list below decides.
        if (data.vision() > 0) {
            for (const Faction faction : {Faction::Neutral, Faction::TeamA, Faction::TeamB}) {
                seenBy[faction] = (data.vision() >> int(faction) & 1) != 0;
            }
            return;
        }
        // Factions not listed keep their flags. Unchecked, a key of 257 would wrap to 1 and set
        // another faction's flag.
        for (const auto& flag : data.seen_by()) {
            if (std::in_range<std::uint8_t>(flag.key())) {
                seenBy[Faction(std::uint8_t(flag.key()))] = flag.value();
            } else {
                Engine::Log::Error("Object {} is seen by faction {}, which there isn't", data.object_id(), flag.key());
            }
        }
    });
    // Writes both forms, as reading turns to the list when the bits are 0.
    f.Write([this](auto& data) {
        ProtoTool::FillFlags(data.mutable_seen_by(), seenBy);
        data.set_vision(ProtoTool::CalculateVision(seenBy));
    });
    HasSeenBy::Fields(f);
}

void HasBush::Fields(StateFields& f) { f(GAME_FIELD(in_bush), inBush); }

}  // namespace Game
