// The keys of the battle's data documents, spelled as they stand there.
#pragma once

#include "engine/core/Enum.h"

namespace Game {

/// The statistics of heroes and all other units.
ENGINE_ENUM(Status, std::int32_t, MaxHp = 0, MaxMana = 1, AttackDamage = 2, Ranged = 3, CriticalChance = 4,
            CriticalDamage = 5, Armor = 6, MagicDefense = 7, Skill = 8, AttackPoint = 9, AttackSpeed = 10,
            BaseAttackTime = 11, ProjectileSpeed = 12, NormalAttackSplashAoe = 13, ComboId = 14, ComboCount = 15,
            ComboWindowTime = 16, ComboAttackTimeMultiplier = 17, ComboOutgoingDamageMultiplier = 18, HpRegen = 19,
            ManaRegen = 20, AttackRange = 21, ExpBounty = 22, GoldBounty = 23, MovementSpeed = 24, SkillResource = 25,
            SkillSlotCount = 26, ChaseRange = 27, VisionRange = 28, AbilityPower = 29, ColliderRadius = 30,
            MinionDamagePercentage = 31, VahanaScale = 32, ComboAttackSplashAoe = 33);

/// A hero's biography, in the same documents.
ENGINE_ENUM(Flavor, std::int32_t, Sex = 0, Age = 1, Height = 2, Weight = 3, Loka = 4, Role = 5);
using StatusUtil = Engine::EnumUtil<Status>;
using FlavorUtil = Engine::EnumUtil<Flavor>;

// The enumerator's spelling is the key, here as in the lists below, so a rename for style alone
// would no longer match the documents. This is the one list in the file without an EnumUtil alias;
// code that wants one has to name Engine::EnumUtil<SkinParameter> in full.
ENGINE_ENUM(SkinParameter, std::int32_t, Id = 0, Type = 1, Name = 2, Description = 3, Price = 4, BonusCoin = 5);

// Each list numbers its keys for itself, so a number means nothing without its enumeration.
// Cooldown is 17 here, 3 for mantras, 9 for item passives and 2 for temples; casting this 17 to
// EquipmentPassiveParameter would give TickInterval. Spelling isn't uniform either:
// MaxHPPercentage has a capital P where Status has MaxHp, and ChannellingTime has a double l where
// ObjectState has Channeling. Keep such differences, since they are part of the keys.
ENGINE_ENUM(SkillParameter, std::int32_t, Id = 0, Traits = 1, MaxLevel = 2, ActivationType = 3, TargetFilter = 4,
            TargetingShape = 5, BypassType = 6, CastPoint = 7, Ultimate = 8, Passive = 9, LinkedSkill = 10, Width = 11,
            Length = 12, Radius = 13, Angle = 14, MinimumRange = 15, Range = 16, Cooldown = 17, ManaCost = 18,
            Damage = 19, InitialDamage = 20, DamageType = 21, DamagePerTick = 22, Heal = 23, TickInterval = 24,
            ADPercentage = 25, ADPercentagePerTick = 26, APPercentage = 27, APPercentageInitial = 28,
            MaxChargeTime = 29, MaxChargeDamage = 30, ChainInitialDamage = 31, MaxChainTarget = 32, ChainDelay = 33,
            ChainSearchRange = 34, ProjectileSpeed = 35, ColliderWidth = 36, ColliderLength = 37, ColliderRadius = 38,
            CurrentHPPercentage = 39, LostHPPercentage = 40, MaxHPPercentage = 41, MaxHPCostPercentage = 42,
            MaxManaPercentage = 43, ArmorPercentage = 44, MaxStack = 45, SplashAngle = 46, MaxDistance = 47,
            ShieldAmount = 48, MaxCount = 49, MaxCharges = 50, DamageReduction = 51, Duration = 52, Delay = 53,
            HPThreshold = 54, ForceMoveDuration = 55, ForceMoveSpeed = 56, ChannellingTime = 57, GraceTime = 58,
            WidthCoefficient = 59, RechargeTime = 60, VisionRange = 61, TurnRate = 62, ReduceCooldownPercentage = 63,
            ShowInMinimap = 64, MovementSpeedPercentage = 65, Armor = 66, MagicDefense = 67,
            AttackSpeedPercentage = 68);

// Many names recur from SkillParameter under other numbers: TargetFilter is 1 here and 4 there,
// Range 5 and 16, Damage 9 and 19. Code that serves both skills and mantras therefore has to go by
// name or translate each key. The shield keys have names of their own, BaseShield and
// ShieldIncrement, where skills have ShieldAmount.
ENGINE_ENUM(MantraParameter, std::int32_t, Id = 0, TargetFilter = 1, TargetingShape = 2, Cooldown = 3, CastPoint = 4,
            Range = 5, Angle = 6, Radius = 7, ChannellingTime = 8, Damage = 9, BaseShield = 10, ShieldIncrement = 11,
            PercentageHPGain = 12, PercentageManaGain = 13, Duration = 14);

// There is no Id in this list, so 0 is TargetFilter, while in SkillParameter and MantraParameter 0
// is Id. The plain amounts are called BaseDamage and BaseHealing, where skills have Damage and
// Heal, so a lookup by the skills' names finds no counterpart here. ADPercentage, APPercentage and
// ShieldAmount do keep the skills' spelling.
ENGINE_ENUM(ComboParameter, std::int32_t, TargetFilter = 0, Radius = 1, BaseDamage = 2, BaseHealing = 3,
            DamagePercentage = 4, DamageReduction = 5, LevelMultiplier = 6, DamageType = 7, ADPercentage = 8,
            APPercentage = 9, ShieldAmount = 10, MaxCount = 11, Angle = 12, ColliderWidth = 13, ColliderLength = 14,
            ProjectileSpeed = 15, ForceMoveRange = 16, ForceMoveDuration = 17, ProcChance = 18, MaxHPPercentage = 19,
            FlatCooldownReduction = 20);
using SkillParameterUtil = Engine::EnumUtil<SkillParameter>;
using MantraParameterUtil = Engine::EnumUtil<MantraParameter>;
using ComboParameterUtil = Engine::EnumUtil<ComboParameter>;

// The Unique_ keys fill the range from 29 to 45 without a gap, apart from the plain ones before
// them. Prefix, underscore and final digit all belong to the key: Unique_MagicPierce1 and
// Unique_MagicPierce2 are two entries, and neither is the plain MagicPierce. Mind the capitals
// too: Hp stands beside HPPercentage, HpRegen beside HPRegenPercentage, and Lifesteal is written
// LifeSteal in RuneParameter.
ENGINE_ENUM(EquipmentParameter, std::int32_t, Id = 0, Type = 1, Requirement = 2, Price = 3, Hp = 4, HPPercentage = 5,
            Mana = 6, ManaPercentage = 7, HpRegen = 8, HPRegenPercentage = 9, ManaRegen = 10, AttackDamage = 11,
            AbilityPower = 12, Armor = 13, ArmorPierce = 14, ArmorPiercePercentage = 15, MagicDefense = 16,
            MagicPierce = 17, MagicPiercePercentage = 18, StatusResistance = 19, AttackSpeed = 20,
            AttackSpeedPercentage = 21, CooldownReduction = 22, CriticalChance = 23, CriticalDamage = 24,
            MovementSpeed = 25, MovementSpeedPercentage = 26, Lifesteal = 27, SpellVamp = 28,
            Unique_ArmorPiercePercentage1 = 29, Unique_ArmorPiercePercentage2 = 30, Unique_CriticalDamage = 31,
            Unique_CriticalDamageReduction = 32, Unique_SpellVamp = 33, Unique_MagicPower1 = 34,
            Unique_MagicPower2 = 35, Unique_MagicPierce1 = 36, Unique_MagicPierce2 = 37,
            Unique_MagicPiercePercentage = 38, Unique_PhysicalReduction = 39, Unique_StatusResistance1 = 40,
            Unique_StatusResistance2 = 41, Unique_StatusResistance3 = 42, Unique_MovementSpeedBoots = 43,
            Unique_JunglingDamageMultiplier = 44, Unique_JunglingExpMultiplier = 45);

// Like the combos' list this has no Id; 0 is Name. Level and LevelMultiplier are separate keys, 3
// and 10. The shield is BaseShieldAmount here, BaseShield for mantras, ShieldAmount for skills and
// combos and ShieldBaseAmount for temples, so a key can't be carried over from one list to another
// by its sense, only by its exact spelling.
ENGINE_ENUM(EquipmentPassiveParameter, std::int32_t, Name = 0, Description = 1, StackType = 2, Level = 3, Damage = 4,
            DamageType = 5, HPThresholdPercentage = 6, ADPercentage = 7, APPercentage = 8, Cooldown = 9,
            LevelMultiplier = 10, ManaBurnMelee = 11, ManaBurnRanged = 12, MissingManaPercentage = 13,
            DamagePercentage = 14, BaseShieldAmount = 15, Duration = 16, TickInterval = 17, Radius = 18,
            KsatriyaMaxHPPercentage = 19, MinionCreepMaxHPPercentage = 20);
using EquipmentParameterUtil = Engine::EnumUtil<EquipmentParameter>;
using EquipmentPassiveParameterUtil = Engine::EnumUtil<EquipmentPassiveParameter>;

/// Players read the descriptions.
ENGINE_ENUM(RuneParameter, std::int32_t, AttackDamage = 0 ENGINE_DESCRIPTION("Attack Damage"),
            AbilityPower = 1 ENGINE_DESCRIPTION("Ability Power"), ArmorPierce = 2 ENGINE_DESCRIPTION("Armor Pierce"),
            MagicPierce = 3 ENGINE_DESCRIPTION("Magic Pierce"), MaxHp = 4 ENGINE_DESCRIPTION("Max. HP"),
            MaxMana = 5 ENGINE_DESCRIPTION("Max. Mana"), Armor = 6,
            MagicDefense = 7 ENGINE_DESCRIPTION("Magic Defense"), HpRegen = 8 ENGINE_DESCRIPTION("HP Regen."),
            ManaRegen = 9 ENGINE_DESCRIPTION("Mana Regen."), MovementSpeed = 10 ENGINE_DESCRIPTION("Movement Speed"),
            AttackSpeed = 11 ENGINE_DESCRIPTION("Attack Speed"),
            CooldownReduction = 12 ENGINE_DESCRIPTION("Cooldown Reduction"),
            CriticalChance = 13 ENGINE_DESCRIPTION("Critical Chance"),
            CriticalDamage = 14 ENGINE_DESCRIPTION("Critical Damage"), LifeSteal = 15 ENGINE_DESCRIPTION("Life Steal"),
            SpellVamp = 16 ENGINE_DESCRIPTION("Spell Vamp"), Buff = 17);

// HpPercentage has a small p here, unlike HPPercentage in EquipmentParameter, and the two don't
// match as text. Equal numbers are chance: Duration is 14 both here and in MantraParameter, but 52
// in SkillParameter and 16 in EquipmentPassiveParameter. A cast between the lists may thus seem to
// work for one key and go wrong for the next.
ENGINE_ENUM(BuffParameter, std::int32_t, Group = 0, Type = 1, Disposition = 2, Flag = 3, BuffViewFlag = 4, IconPath = 5,
            Value = 6, KnockUpHeight = 7, AirTimePercentage = 8, TickInterval = 9, DispelOnDeath = 10,
            DispelOnRespawn = 11, DispelOnHit = 12, HpPercentage = 13, Duration = 14, DamagePerTick = 15,
            HealPerTick = 16, ManaPerTick = 17, MaxStack = 18, BonusGold = 19, BonusExp = 20);

// Prefixes keep the effects apart within one flat list: the tick interval is 9 for Burn, 13 for
// Healing and 15 for Vision, and there is no plain TickInterval or Duration as other lists have.
// The shares of health are named MaxHPMultiplier here, not MaxHPPercentage as for skills, so don't
// take the two for the same scale without looking at the values.
ENGINE_ENUM(TempleParameter, std::int32_t, CaptureRadius = 0, CaptureDuration = 1, Cooldown = 2, ShieldBaseAmount = 3,
            ShieldMaxHPMultiplier = 4, ShieldReturnTime = 5, BurnBaseDamage = 6, BurnMaxHPMultiplier = 7,
            BurnDamageType = 8, BurnTickInterval = 9, WindAuraRange = 10, HealingBaseAmount = 11,
            HealingMaxHPMultiplier = 12, HealingTickInterval = 13, HealingDuration = 14, VisionTickInterval = 15,
            VisionDuration = 16, VisionArea = 17, TeleportationDelay = 18);
using RuneParameterUtil = Engine::EnumUtil<RuneParameter>;
using BuffParameterUtil = Engine::EnumUtil<BuffParameter>;
using TempleParameterUtil = Engine::EnumUtil<TempleParameter>;

}  // namespace Game
