/*
 * Picks the look of a buff from its row in the buff table. The name becomes an id, then the type
 * decides; types that the switch leaves open are judged by aura flag, disposition and duration, in
 * that order.
 */
#include "client/figures/BuffLooks.h"

#include "game/BuffType.h"
#include "game/tables/BuffData.h"

namespace Client {

using namespace Game;

std::string_view FindBuffLooks(std::string_view name) {
    const auto id = Engine::ParseEnum<BuffId>(name);
    // A name that is no `BuffId` gets no look, and the table isn't asked about it.
    if (!id) return {};
    const bool isBad = BuffData::GetEnum<BuffDisposition>(*id, BuffParameter::Disposition) == BuffDisposition::Negative;
    const bool isAura = HasFlag(BuffData::GetEnum<BuffFlag>(*id, BuffParameter::Flag), BuffFlag::Aura);
    switch (BuffData::GetEnum<BuffType>(*id, BuffParameter::Type)) {
        using enum BuffType;
        case Stun:
            return "stun";
        case Silence:
        case Disarm:
            return "silence";
        case Root:
        case Leash:
            return "root";
        // Of the types in this switch only this one minds the aura flag: a shield looks the same
        // with or without it.
        case DamageOverTime:
            return isAura ? "aura 2 fire" : "burn";
        case HealOverTime:
        case HpRegen:
        case HpRegenPercentage:
            return "heal";
        case Shield:
        case Invulnerable:
        case PhysicalImmunity:
        case MagicImmunity:
        case BuffImmunity:
        case ControlImmunity:
        case DeathPrevention:
        case DamageReductionPercentage:
        case AllDamageReductionPercentage:
            return "shield";
        case MoveSpeedModifier:
        case MoveSpeedModifierPercentage:
        case MoveSpeedModifierPercentageStack:
        case MoveSpeedOverride:
            return isBad ? "slow" : "better";
        case Empty:
        case CooldownIndicator:
        case Assist:
        case ChangeForm:
        case Uncontrollable:
        case RotationLock:
        case FrontalMovement:
        case Invisible:
        case Knockup:
        case Banish:
            return {};
        default:
            break;
    }
    // The aura is asked about first, so that a negative one gets its light and not "worse".
    if (isAura) return "aura 1.2 light";
    if (isBad) return "worse";
    // A buff that a hero always has isn't worth a look.
    return BuffData::GetFloat(*id, BuffParameter::Duration) > 0 ? "better" : "";
}

}  // namespace Client
