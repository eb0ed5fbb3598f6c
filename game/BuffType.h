// What buffs do, as their documents say it.
#pragma once

#include "engine/core/Enum.h"

namespace Game {

// The members stand in groups, not in the order of their numbers: Root is 66 but follows Silence,
// 2. Each number is written out, so a member can be moved within the list but must keep its
// number. The numbers 0 to 80 are all taken. These are single values, not bits: a test for
// MoveSpeedModifier, 42, matches neither MoveSpeedModifierPercentage, 43, nor MoveSpeedOverride,
// 44.
ENGINE_ENUM(BuffType, std::int32_t, Empty = 0, Stun = 1, Silence = 2, Root = 66, Disarm = 71, OrderedMovement = 69,
            DamageOverTime = 3, HealOverTime = 4, HpRegen = 5, MpRegen = 6, HpRegenPercentage = 7,
            MpRegenPercentage = 8, HpThresholdPercentage = 9, Track = 10, Reveal = 11, Shield = 12, Marked = 13,
            Assist = 14, ChangeForm = 15, FrontalMovement = 75, DeathPrevention = 77, TrueVision = 80,
            Invulnerable = 16, PhysicalImmunity = 17, MagicImmunity = 18, BuffImmunity = 19, ControlImmunity = 20,
            Invisible = 72, DamageReduction = 21, DamageReductionPercentage = 22, Untargetable = 23,
            Uncontrollable = 24, Leash = 25, RotationLock = 68, AttackChase = 73, Banish = 26, Knockup = 27,
            CooldownIndicator = 28, AttackDamageModifier = 29, AttackDamageModifierPercentage = 30,
            AttackDamageModifierObservering = 67, AttackRangeModifier = 31, AttackSpeedModifier = 32,
            AttackSpeedModifierPercentage = 33, NormalAttackAoEModifier = 76, AbilityPowerModifier = 34,
            AbilityPowerModifierPercentage = 35, ArmorModifier = 36, ArmorModifierPercentage = 37,
            MagicDefenseModifier = 38, MagicDefenseModifierPercentage = 39, AllDamageReductionPercentage = 74,
            MaxHpModifierObservering = 40, MaxHpModifier = 41, MaxHpModifierPercentage = 70, MaxHpOverride = 78,
            MoveSpeedModifier = 42, MoveSpeedModifierPercentage = 43, MoveSpeedOverride = 44, RegenModifier = 45,
            RegenModifierPercentage = 46, HealingModifier = 47, AllStatusModifier = 48, AttackDamageModifierStack = 49,
            AttackDamageModifierPercentageStack = 50, AbilityPowerModifierStack = 51, ArmorModifierStack = 52,
            ArmorModifierPercentageStack = 53, MagicDefenseModifierStack = 54, MaxHpModifierStack = 55,
            MaxManaModifierStack = 56, MoveSpeedModifierPercentageStack = 79, CooldownReductionModifier = 57,
            CriticalChanceModifier = 58, CriticalDamageModifier = 59, LifestealModifier = 60, SpellVamp = 61,
            RUN9030BuffGiver = 62, BonusGoldFromKsatriya = 63, BonusGoldFromMinion = 64, BonusGoldFromCreep = 65);

// No member has the value 0, so a zeroed BuffGroup equals none of them.
ENGINE_ENUM(BuffGroup, std::int32_t, Fountain = 1, SKI00101 = 101, SKI00103 = 103);

// The sign carries the meaning, so the underlying type must stay signed; a zeroed value is None.
ENGINE_ENUM(BuffDisposition, std::int32_t, Negative = -1, None = 0, Positive = 1);

// Each member but None is one bit, so they combine: Hidden with Stack is 2 + 8 = 10. A further
// flag needs a free bit, the next being 2048. None has no bit to test for and can only be compared
// with.
ENGINE_ENUM(BuffFlag, std::int32_t, None = 0, Aura = 1, Hidden = 2, Unpurgeable = 4, Stack = 8, PreserveDuration = 16,
            PersistOnDeath = 32, RemoveOnRespawn = 64, RemoveOnHit = 128, NoVisualFX = 256, WhiteRune = 512,
            AffectBuilding = 1024);
ENGINE_ENUM_FLAGS(BuffFlag);

/// Where on the unit a buff shows.
ENGINE_ENUM(BuffViewFlag, std::int32_t, None = 0, Overhead = 1, Ground = 2);
// Overhead and Ground are separate bits as well; a buff with both has the value 3, which has no
// name here.
ENGINE_ENUM_FLAGS(BuffViewFlag);

}  // namespace Game
