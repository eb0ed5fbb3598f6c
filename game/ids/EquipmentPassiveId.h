// What items do by themselves, and when they are used.
#pragma once

#include "engine/core/Enum.h"

namespace Game {

// Both number and name matter. PassiveEquipment.cpp gives a controller to values below 100000
// only: EPAS5204_Blessing, 52042, has one, and EPAS0105_U_ArmorPierce, 100105, has none. The name
// becomes part of the class alias, as in "Game::EPAS0104_PoisonController", so a renamed entry no
// longer answers to templates that use the old one. Numbers follow the digits in the name: 0203
// gives 2031 and 2032, while names with _U_ add 100000, or 110000 for a second one, as 3101 does
// with 103101 and 113101. No entry is 0, the value a new PassiveEquipmentModel starts with.
ENGINE_ENUM(EquipmentPassiveId, std::int32_t, EPAS0102_Backstab = 1021, EPAS0104_Poison = 1041,
            EPAS0201_LifestealBonus = 2011, EPAS0202_AttackSpeed = 2021, EPAS0203_MagicDOT = 2031,
            EPAS0203_HealingReduction = 2032, EPAS0204_CriticalChanceBonus = 2041, EPAS0205_NormalAttackBonus = 2051,
            EPAS0207_Predator = 2071, EPAS0208_Backstab = 2081, EPAS0208_ManaBurn = 2082, EPAS1103_ManaCashback = 11031,
            EPAS1105_LevelUpRegen = 11051, EPAS1107_AmplifySkills = 11071, EPAS1202_ManaCashback = 12021,
            EPAS1204_AmplifyNextSkill = 12041, EPAS1205_KillSpeedBonus = 12052, EPAS1206_LevelUpRegen = 12061,
            EPAS1206_Gift = 12062, EPAS1207_Shield = 12071, EPAS1208_Slow = 12081, EPAS1209_HealingReduction = 12091,
            EPAS2102_ArmorStack = 21021, EPAS2105_Burn = 21051, EPAS2106_Shield = 21061, EPAS2201_Burn = 22011,
            EPAS2202_ArmorStack = 22021, EPAS2203_Shield = 22031, EPAS2204_ExitBattleRegen = 22041,
            EPAS2205_Slow = 22051, EPAS2206_Shield = 22061, EPAS2207_ControlImmunity = 22071,
            EPAS2208_PhysicalReflect = 22081, EPAS2210_HealingReduction = 22101, EPAS3104_ExitBattleSpeed = 31041,
            EPAS3105_UpgradeMantraRecall = 31051, EPAS4000_UpgradeMantraRetribution = 40001,
            EPAS4000_JungleKillStackEnabler = 40002, EPAS4001_JungleKillStack = 40011, EPAS4101_JungleKillStack = 41011,
            EPAS4102_JungleKillStack = 41021, EPAS4103_JungleKillStack = 41031, EPAS4201_JungleKillStack = 42011,
            EPAS4202_JungleKillStack = 42021, EPAS4203_JungleKillStack = 42031, EPAS5000_MidasAura = 50001,
            EPAS5101_Blessing = 51012, EPAS5102_Blessing = 51022, EPAS5201_Blessing = 52012, EPAS5202_Blessing = 52022,
            EPAS5203_Blessing = 52032, EPAS5204_Blessing = 52042, EPAS0105_U_ArmorPierce = 100105,
            EPAS0202_U_CritDamage = 100202, EPAS0205_U_StatusResist = 100205, EPAS0206_U_ArmorPierce = 100206,
            EPAS1104_U_MagicPierce = 101104, EPAS1106_U_SpellVamp = 101106, EPAS1201_U_MagicPower = 101201,
            EPAS1203_U_MagicPierce = 101203, EPAS1205_U_SpellVamp = 101205, EPAS1206_U_MagicPower = 101206,
            EPAS2103_U_StatusResist = 102103, EPAS2201_U_StatusResist = 102201, EPAS2209_U_CritResist = 102209,
            EPAS3001_U_MoveSpeed = 103001, EPAS3101_U_MoveSpeed = 103101, EPAS3101_U_PhysicalReduction = 113101,
            EPAS3102_U_MoveSpeed = 103102, EPAS3102_U_StatusResist = 113102, EPAS3103_U_MoveSpeed = 103103,
            EPAS3103_U_MagicPierce = 113103, EPAS3104_U_MoveSpeed = 103104, EPAS3105_U_MoveSpeed = 103105,
            EPAS3106_U_MoveSpeed = 103106, EPAS3107_U_MoveSpeed = 103107, EPAS4001_U_Jungling = 104001,
            EPAS4101_U_Jungling = 104101, EPAS4102_U_Jungling = 104102, EPAS4103_U_Jungling = 104103,
            EPAS4201_U_Jungling = 104201, EPAS4201_U_ArmorPierce = 114201, EPAS4202_U_Jungling = 104202,
            EPAS4203_U_Jungling = 104203);
using EquipmentPassiveIdUtil = Engine::EnumUtil<EquipmentPassiveId>;

// A numbering of its own, from 0 to 33 without gaps, which must not be cast to or from
// EquipmentPassiveId: Poison is 2 here, but EPAS0104_Poison is 1041 there. It is also coarser in
// places, with a single Burn for what are EPAS2105_Burn and EPAS2201_Burn above. Unlike the
// passives it has a None, which is what a value-initialized one holds.
ENGINE_ENUM(EquipmentPassiveStackType, std::int32_t, None = 0, BackStab = 1, Poison = 2, OpenWound = 3,
            PostCritASPD = 4, PostCritChance = 5, AntiRegen = 6, PostSkillAtkBonus = 7, Predator = 8, ManaBurn = 9,
            ManaCashback = 10, LvlUpRegen = 11, AmplifyNextSkill = 12, AmplifyBoom = 13, PostKillSpeed = 14,
            SkillSlow = 15, Gift = 16, ExplodingShield = 17, Guardian = 18, Burn = 19, ShivaGift = 20,
            ExitBattleRegen = 21, SlowAttacker = 22, Protection = 23, ControlImmunity = 24, PhysicalReflect = 25,
            UpgradeToArrival = 26, UpgradeToSubzero = 27, Jungling = 28, MidasAura = 29, Blessing = 30,
            ExitBattleSpeed = 31, MagicPoison = 32, JungleKillStackEnabler = 33);

// These numbers can't be worked out from the names: EACT5204 is 3, as there is no EACT5203. Zero
// is no entry, so a value-initialized one stands for none of them.
ENGINE_ENUM(EquipmentActiveId, std::int32_t, EACT5201 = 1, EACT5202 = 2, EACT5204 = 3);

}  // namespace Game
