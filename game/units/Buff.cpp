/*
 * Holds a buff as the server sent it and answers questions about it from the buff tables. The
 * constructor copies the message and works out the duration; GetAmount then combines table value,
 * server values and stack count, and ToState writes the message back. Id, level and type are fixed
 * for the object's life, while times, stacks and floats may change. Tables give seconds, and the
 * fields here hold milliseconds.
 */
#include "game/units/Buff.h"

#include "engine/core/Round.h"
#include "game/protocol/ObjectNetworkData.pb.h"
#include "game/protocol/ProtoTool.h"
#include "game/tables/BuffData.h"

namespace Game {

using trivanta::game::BuffState;

// Members are initialised in the order of their declaration, so buffId must stay declared before
// buffType, whose lookup reads it.
Buff::Buff(const BuffState& state)
    : buffId(BuffId(state.buff_id())),
      level(state.buff_level()),
      buffType(BuffData::GetEnum<BuffType>(buffId, BuffParameter::Type)),
      sourceId(state.source_id()),
      targetId(state.target_id()),
      startTime(state.start_time()),
      tickTime(state.tick_time()),
      stackCount(state.stack_count()),
      floats(state.floats().begin(), state.floats().end()) {
    if (buffType != BuffType::CooldownIndicator) {
        // A table duration of 1.5 becomes 1500.
        duration = Engine::Truncate(BuffData::GetFloat(buffId, BuffParameter::Duration, level) * 1000);
    } else if (!floats.empty()) {
        // A cooldown differs from case to case, so its length comes with the message, already in
        // milliseconds. If no value was sent, the duration stays 0.
        duration = Engine::Truncate(floats[0]);
    }
}

// The sum is made in double: two large ints could overflow, and a float loses single milliseconds
// above 16,777,216, less than five hours. With a duration of 0 this equals the start time, so
// check the duration before treating the buff as over.
int Buff::GetEndTime() const { return Engine::Truncate(double(startTime) + duration); }

void Buff::SetDuration(int newDuration, bool isCooldownIndicator) {
    duration = newDuration;
    // The message has no duration of its own, so a cooldown's length has to travel among the
    // floats.
    if (isCooldownIndicator) floats.push_back(static_cast<float>(newDuration));
}

BuffGroup Buff::GetBuffGroup() const { return BuffData::GetEnum<BuffGroup>(buffId, BuffParameter::Group); }
BuffDisposition Buff::GetBuffDisposition() const {
    return BuffData::GetEnum<BuffDisposition>(buffId, BuffParameter::Disposition);
}
BuffFlag Buff::GetBuffFlag() const { return BuffData::GetEnum<BuffFlag>(buffId, BuffParameter::Flag); }
BuffViewFlag Buff::GetBuffViewFlag() const {
    return BuffData::GetEnum<BuffViewFlag>(buffId, BuffParameter::BuffViewFlag);
}
int Buff::GetTickInterval() const {
    return Engine::Truncate(BuffData::GetFloat(buffId, BuffParameter::TickInterval, level) * 1000);
}
int Buff::GetMaxStack() const { return BuffData::GetInt(buffId, BuffParameter::MaxStack, level); }

float Buff::GetAmount() const {
    // For these types the server computes the amount, so the table is not consulted. A missing
    // value counts as 0 and leaves a sum unchanged.
    switch (buffType) {
        case BuffType::AttackDamageModifierObservering:
        case BuffType::MaxHpModifierObservering:
        case BuffType::MaxHpOverride:
            return floats.empty() ? 0 : floats[0];
        default:
            break;
    }
    const float value = BuffData::GetFloat(buffId, BuffParameter::Value, level);
    switch (buffType) {
        case BuffType::AttackDamageModifierStack:
        case BuffType::AttackDamageModifierPercentageStack:
        case BuffType::AbilityPowerModifierStack:
        case BuffType::ArmorModifierStack:
        case BuffType::ArmorModifierPercentageStack:
        case BuffType::MagicDefenseModifierStack:
        case BuffType::MaxHpModifierStack:
        case BuffType::MaxManaModifierStack:
        case BuffType::MoveSpeedModifierPercentageStack:
            // The table value is for one stack: 5 with three stacks gives 15, and with none gives
            // 0. Types outside this list ignore the stack count.
            return value * static_cast<float>(stackCount);
        default:
            return value;
    }
}

// The duration is left out. A buff rebuilt from this message takes it from the table or, for a
// cooldown, from the floats, so a length given to another type by SetDuration is not carried over.
BuffState Buff::ToState() const {
    BuffState state;
    state.set_buff_id(int(buffId));
    state.set_buff_level(level);
    state.set_source_id(sourceId);
    state.set_target_id(targetId);
    state.set_start_time(startTime);
    state.set_tick_time(tickTime);
    state.set_stack_count(stackCount);
    ProtoTool::Fill(state.mutable_floats(), floats);
    return state;
}

bool IsCCUtility::IsCC(const Buff& buff) {
    switch (buff.buffType) {
        case BuffType::Stun:
        case BuffType::Silence:
        case BuffType::Leash:
        case BuffType::MoveSpeedModifier:
        case BuffType::MoveSpeedModifierPercentage:
            // The same speed types serve for haste and for slowing, so only the disposition tells
            // them apart. Types not listed here don't count, even when negative.
            return buff.GetBuffDisposition() == BuffDisposition::Negative;
        default:
            return false;
    }
}

}  // namespace Game
