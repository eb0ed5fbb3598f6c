// The items of the battle's shop, their passives, and the sets that are recommended to each hero.
//
// A basic item costs a few hundred gold, a set's best pieces 2000 to 3000 with all that they are made from.
#include "content/Emblem.h"
#include "content/Packer.h"
#include "content/game/Heroes.h"
#include "content/game/Notation.h"
#include "engine/core/Format.h"
#include "game/Parameters.h"
#include "game/ids/EquipmentId.h"
#include "game/ids/EquipmentPassiveId.h"

namespace Content {

namespace {

using namespace Game;
using Engine::Json;

/// The price is what the item costs in addition to its parts.
constexpr struct Item {
    // Has to equal the value of an EquipmentId, through which PackItems finds the row. The digits
    // carry meaning: the thousands are the kind of item, and the hundreds are its tier. So 2103 is
    // of kind 2, defence, and tier 1, while 4 is of kind 0, attack, and tier 0. Requirement lists
    // and the builds below refer to items by this number.
    int number;
    // The name of the drawing on the icon. Items may share one, as 1 has the sword alone but 4,
    // 1106 and 4201 all have the fang; colour and edge then tell them apart.
    std::string_view sign;
    const char *name, *indonesianName;
    // Requirement names the parts by number, twice if two of the same are needed. The full cost
    // adds up through them: 201 costs 700 itself, 1100 for 106 (400 and its parts 400 and 300) and
    // 950 for 101 (350 and twice 300), together 2750. FindAmount also searches this text, so each
    // name must be followed by a space and its value.
    const char* parameters;
} Items[] = {
    // Attack
    {1, "sword", "Short Sword", "Pedang Pendek", "Price 300, AttackDamage 10"},
    {2, "bow", "Hunting Bow", "Busur Pemburu", "Price 300, AttackSpeedPercentage 12"},
    {3, "dagger", "Thorn Dagger", "Belati Duri", "Price 350, CriticalChance 6"},
    {4, "fang", "Leech Fang", "Taring Lintah", "Price 400, AttackDamage 6, Lifesteal 5"},
    {101, "axe", "War Axe", "Kapak Perang", "Requirement [1 1], Price 350, AttackDamage 32"},
    {102, "blades", "Twin Blades", "Bilah Kembar",
     "Requirement [1 2], Price 400, AttackDamage 16, AttackSpeedPercentage 18"},
    {103, "arrow", "Falcon Arrow", "Panah Elang",
     "Requirement [2 3], Price 350, AttackSpeedPercentage 20, CriticalChance 10"},
    {104, "whirl", "Whirling Edge", "Bilah Pusaran",
     "Requirement [1 2], Price 450, AttackDamage 20, AttackSpeedPercentage 12"},
    {105, "spear", "Needle Spear", "Tombak Jarum",
     "Requirement [1 1], Price 400, AttackDamage 24, Unique_ArmorPiercePercentage1 15"},
    {106, "moon", "Blood Moon", "Bulan Darah", "Requirement [4 1], Price 400, AttackDamage 22, Lifesteal 10"},
    {107, "claws", "Panther Claws", "Cakar Kumbang", "Requirement [3 3], Price 300, AttackDamage 8, CriticalChance 16"},
    {201, "skull", "Ancestor's Skull", "Tengkorak Leluhur",
     "Requirement [106 101], Price 700, AttackDamage 65, Lifesteal 15"},
    {202, "star", "Star of Ruin", "Bintang Petaka",
     "Requirement [107 101], Price 800, AttackDamage 50, CriticalChance 25, Unique_CriticalDamage 40"},
    {203, "fan", "Fan of Knives", "Kipas Pisau",
     "Requirement [102 104], Price 600, AttackDamage 35, AttackSpeedPercentage 35"},
    {204, "feather", "Swift Feather", "Bulu Kilat",
     "Requirement [103 107], Price 550, AttackSpeedPercentage 35, CriticalChance 25, MovementSpeed 15"},
    {205, "hammer", "Mountain Hammer", "Palu Gunung",
     "Requirement [101 2101], Price 650, AttackDamage 45, Hp 350, Unique_StatusResistance1 15"},
    {206, "target", "Hunter's Mark", "Tanda Pemburu",
     "Requirement [105 101], Price 700, AttackDamage 60, Unique_ArmorPiercePercentage1 35"},
    {207, "horns", "Buffalo Horns", "Tanduk Kerbau",
     "Requirement [105 103], Price 650, AttackDamage 45, AttackSpeedPercentage 25, CriticalChance 10"},
    {208, "bolt", "Storm Bolt", "Halilintar",
     "Requirement [102 103], Price 700, AttackDamage 30, AttackSpeedPercentage 40, CriticalChance 15"},
    // Magic
    {1001, "staff", "Willow Staff", "Tongkat Dedalu", "Price 300, AbilityPower 18"},
    {1002, "flask", "Blue Flask", "Botol Biru", "Price 250, Mana 200"},
    {1003, "drop", "Dew Drop", "Tetes Embun", "Price 250, ManaRegen 4"},
    {1004, "hourglass", "Sand Glass", "Jam Pasir", "Price 400, AbilityPower 8, CooldownReduction 5"},
    {1101, "flame", "Living Flame", "Api Hidup", "Requirement [1001 1001], Price 400, AbilityPower 55"},
    {1102, "gem", "Deep Gem", "Permata Dalam", "Requirement [1001 1002], Price 350, AbilityPower 28, Mana 350"},
    {1103, "lotus", "Night Lotus", "Teratai Malam",
     "Requirement [1003 1002], Price 400, AbilityPower 15, Mana 250, ManaRegen 8"},
    {1104, "eye", "Seer's Eye", "Mata Peramal",
     "Requirement [1001 1001], Price 450, AbilityPower 35, Unique_MagicPierce1 12"},
    {1105, "heart", "Heart of Clay", "Hati Tanah Liat", "Requirement [2001 1002], Price 400, Hp 250, Mana 300"},
    {1106, "fang", "Serpent Fang", "Taring Ular",
     "Requirement [1001 2001], Price 400, AbilityPower 28, Hp 150, Unique_SpellVamp 10"},
    {1107, "sun", "Noon Sun", "Surya Siang",
     "Requirement [1004 1001], Price 400, AbilityPower 32, CooldownReduction 10"},
    {1201, "burst", "World's End", "Akhir Dunia",
     "Requirement [1101 1101], Price 900, AbilityPower 140, Unique_MagicPower1 25"},
    {1202, "moon", "Tide Moon", "Bulan Pasang",
     "Requirement [1103 1107], Price 600, AbilityPower 60, Mana 400, ManaRegen 10, CooldownReduction 15"},
    {1203, "comet", "Falling Comet", "Komet Jatuh",
     "Requirement [1104 1101], Price 700, AbilityPower 80, Unique_MagicPierce1 35"},
    {1204, "nova", "Ring of Light", "Cincin Cahaya",
     "Requirement [1107 1102], Price 700, AbilityPower 80, Mana 300, CooldownReduction 10, MovementSpeed 15"},
    {1205, "skull", "Hungry Skull", "Tengkorak Lapar",
     "Requirement [1106 1107], Price 650, AbilityPower 70, Hp 300, CooldownReduction 10, Unique_SpellVamp 20"},
    {1206, "crown", "Sage's Crown", "Mahkota Resi",
     "Requirement [1105 1101], Price 600, AbilityPower 60, Hp 350, Mana 400, Unique_MagicPower2 10"},
    {1207, "snow", "Winter Seal", "Segel Salju",
     "Requirement [1102 2102], Price 700, AbilityPower 65, Mana 300, Armor 40"},
    {1208, "torch", "Undying Torch", "Obor Abadi", "Requirement [1101 2101], Price 650, AbilityPower 70, Hp 400"},
    {1209, "poison", "Witch's Brew", "Ramuan Sihir", "Requirement [1104 1106], Price 600, AbilityPower 75, Hp 200"},
    // Defence
    {2001, "heart", "Stout Heart", "Hati Teguh", "Price 300, Hp 150"},
    {2002, "shield", "Round Shield", "Perisai Bundar", "Price 300, Armor 15"},
    {2003, "cloak", "Gray Cloak", "Jubah Kelabu", "Price 300, MagicDefense 15"},
    {2004, "cross", "Healing Charm", "Jimat Pemulih", "Price 200, HpRegen 5"},
    {2005, "drop", "Spring Water", "Air Mata Air", "Price 250, Hp 60, HpRegen 2"},
    {2101, "armor", "Bronze Mail", "Zirah Perunggu", "Requirement [2001 2001], Price 300, Hp 420"},
    {2102, "stone", "River Stone", "Batu Sungai", "Requirement [2002 2002], Price 300, Armor 40"},
    {2103, "gem", "Clear Crystal", "Kristal Bening",
     "Requirement [2003 2001], Price 350, Hp 150, MagicDefense 25, Unique_StatusResistance2 10"},
    {2104, "lotus", "White Lotus", "Teratai Putih", "Requirement [2004 2001], Price 350, Hp 250, HpRegen 12"},
    {2105, "horns", "Ox Helm", "Helm Lembu", "Requirement [2001 2002], Price 400, Hp 250, Armor 15"},
    {2106, "moon", "Veil of Dusk", "Kerudung Senja", "Requirement [2003 2003], Price 400, MagicDefense 40"},
    {2201, "crown", "King's Crown", "Mahkota Raja",
     "Requirement [2105 2103], Price 700, Hp 500, Armor 30, MagicDefense 30, Unique_StatusResistance2 20"},
    {2202, "hammer", "Anvil Plate", "Zirah Landasan", "Requirement [2102 2101], Price 650, Hp 400, Armor 70"},
    {2203, "sun", "Dawn Ward", "Pelindung Fajar", "Requirement [2106 2101], Price 650, Hp 400, MagicDefense 60"},
    {2204, "paw", "Bear's Strength", "Tenaga Beruang", "Requirement [2104 2101], Price 700, Hp 900, HpRegen 25"},
    {2205, "quake", "Earthshaker Mail", "Zirah Gempa", "Requirement [2102 2105], Price 600, Hp 300, Armor 75"},
    {2206, "star", "Guardian Star", "Bintang Penjaga", "Requirement [2102 2106], Price 700, Armor 50, MagicDefense 50"},
    {2207, "snow", "Frost Mantle", "Mantel Beku",
     "Requirement [2106 2104], Price 650, Hp 300, MagicDefense 55, HpRegen 10"},
    {2208, "burst", "Thorn Mail", "Zirah Duri", "Requirement [2102 2102], Price 550, Armor 90"},
    {2209, "eye", "Watchful Eye", "Mata Waspada",
     "Requirement [2102 2101], Price 700, Hp 350, Armor 60, Unique_CriticalDamageReduction 20"},
    {2210, "chain", "Iron Bond", "Ikatan Besi", "Requirement [2105 2104], Price 600, Hp 550, Armor 30, HpRegen 12"},
    // Movement
    {3001, "boot", "Old Sandals", "Sandal Tua", "Price 300, Unique_MovementSpeedBoots 25"},
    {3101, "rush", "Marching Boots", "Sepatu Baris",
     "Requirement [3001 2002], Price 350, Armor 20, Unique_MovementSpeedBoots 45, Unique_PhysicalReduction 10"},
    {3102, "speed", "Windrunners", "Pelari Angin",
     "Requirement [3001 2003], Price 350, MagicDefense 20, Unique_MovementSpeedBoots 45, Unique_StatusResistance3 25"},
    {3103, "feather", "Feather Steps", "Langkah Bulu",
     "Requirement [3001 1001], Price 350, AbilityPower 10, Unique_MovementSpeedBoots 45, Unique_MagicPierce2 10"},
    {3104, "horse", "Horseman's Greaves", "Sepatu Penunggang",
     "Requirement [3001 3001], Price 300, Unique_MovementSpeedBoots 60"},
    {3105, "whirl", "River Shoes", "Sepatu Sungai",
     "Requirement [3001 1003], Price 350, ManaRegen 5, Unique_MovementSpeedBoots 45"},
    {3106, "bolt", "Lightning Heels", "Tumit Kilat",
     "Requirement [3001 2], Price 350, AttackSpeedPercentage 20, Unique_MovementSpeedBoots 45"},
    {3107, "hourglass", "Timely Steps", "Langkah Tepat",
     "Requirement [3001 1004], Price 300, CooldownReduction 10, Unique_MovementSpeedBoots 45"},
    // Jungle
    {4001, "paw", "Tracker's Paw", "Tapak Pelacak",
     "Price 350, Unique_JunglingDamageMultiplier 20, Unique_JunglingExpMultiplier 10"},
    {4101, "claws", "Jungle Claws", "Cakar Rimba",
     "Requirement [4001 1], Price 450, AttackDamage 20, Unique_JunglingDamageMultiplier 35, "
     "Unique_JunglingExpMultiplier 20"},
    {4102, "torch", "Camp Torch", "Obor Kemah",
     "Requirement [4001 1001], Price 450, AbilityPower 35, Unique_JunglingDamageMultiplier 35, "
     "Unique_JunglingExpMultiplier 20"},
    {4103, "horns", "Trophy Horns", "Tanduk Piala",
     "Requirement [4001 2001], Price 450, Hp 250, Unique_JunglingDamageMultiplier 35, Unique_JunglingExpMultiplier 20"},
    {4201, "fang", "Alpha Fang", "Taring Pemimpin",
     "Requirement [4101 101], Price 500, AttackDamage 55, Unique_ArmorPiercePercentage2 15, "
     "Unique_JunglingDamageMultiplier 50, Unique_JunglingExpMultiplier 30"},
    {4202, "flame", "Wildfire", "Api Liar",
     "Requirement [4102 1107], Price 500, AbilityPower 85, CooldownReduction 10, "
     "Unique_JunglingDamageMultiplier 50, Unique_JunglingExpMultiplier 30"},
    {4203, "skull", "Beast King's Skull", "Tengkorak Raja Rimba",
     "Requirement [4103 2105], Price 500, Hp 600, Armor 25, "
     "Unique_JunglingDamageMultiplier 50, Unique_JunglingExpMultiplier 30"},
    // Support
    {5001, "lotus", "Small Lotus", "Teratai Kecil", "Price 300, HpRegen 3, ManaRegen 3"},
    {5101, "cross", "Pilgrim's Cross", "Lambang Peziarah", "Requirement [5001 2001], Price 400, Hp 250, HpRegen 6"},
    {5102, "flask", "Shared Flask", "Botol Bersama", "Requirement [5001 1002], Price 400, Mana 300, ManaRegen 6"},
    {5201, "shield", "Wall of Friends", "Dinding Kawan",
     "Requirement [5101 2102], Price 600, Hp 400, Armor 45, CooldownReduction 10"},
    {5202, "chain", "Chain of Trust", "Rantai Percaya",
     "Requirement [5101 2106], Price 600, Hp 400, MagicDefense 45, CooldownReduction 10"},
    {5203, "sun", "Morning Banner", "Panji Pagi",
     "Requirement [5102 106], Price 550, AttackDamage 25, Mana 300, ManaRegen 10, CooldownReduction 10"},
    {5204, "star", "Guiding Star", "Bintang Pemandu",
     "Requirement [5102 1107], Price 550, AbilityPower 55, Mana 300, ManaRegen 10, CooldownReduction 10"},
};

/// What passives do, by the part of the name after the item. In the text {0} is the duration, {1} the cooldown.
constexpr struct {
    // Compared as a whole with the name of an EquipmentPassiveId from its tenth character on.
    // Several items can have a passive with the same id, and all of them then share this row's
    // parameters and texts.
    std::string_view id;
    // PackPassive reads the parameters twice: for the document, and for the duration and cooldown
    // in the texts. A text with {0} needs a Duration in its row and one with {1} a Cooldown. Some
    // texts say a number in words instead, such as "once a minute" for the Cooldown 60 of Shield
    // or "a fifth" for the 0.2 of PhysicalReflect, and have to be changed by hand together with
    // it, in both languages.
    const char *parameters, *name, *indonesianName, *does, *indonesianDoes;
} Passives[] = {
    {"Backstab", "StackType BackStab, Damage 20, DamageType 0, ADPercentage 0.2, Cooldown 6", "Backstab", "Tikaman",
     "A hit deals extra damage, once in {1} seconds.", "Serangan melukai lebih parah, sekali tiap {1} detik."},
    {"Poison", "StackType Poison, Damage 12, DamageType 0, Duration 3, TickInterval 1", "Poison", "Racun",
     "Hits poison for {0} seconds.", "Serangan meracuni selama {0} detik."},
    {"LifestealBonus", "StackType OpenWound, HPThresholdPercentage 0.4, Duration 5, Cooldown 20", "Thirst", "Dahaga",
     "Badly hurt, you heal more by attacking.", "Saat terluka parah, serangan lebih memulihkanmu."},
    {"AttackSpeed", "StackType PostCritASPD, Duration 3", "Frenzy", "Kalap", "A critical hit quickens your attacks.",
     "Serangan kritis mempercepat seranganmu."},
    {"MagicDOT", "StackType MagicPoison, Damage 25, DamageType 1, Duration 3, TickInterval 1", "Venom", "Bisa",
     "Skills poison for {0} seconds.", "Jurus meracuni selama {0} detik."},
    {"HealingReduction", "StackType AntiRegen, Duration 3", "Open Wound", "Luka Terbuka",
     "Enemies you hit heal less for {0} seconds.", "Yang kamu serang lebih sulit pulih selama {0} detik."},
    {"CriticalChanceBonus", "StackType PostCritChance, Duration 4", "Sharp Eye", "Mata Tajam",
     "A critical hit makes the next one likelier.", "Serangan kritis menaikkan peluang yang berikutnya."},
    {"NormalAttackBonus", "StackType PostSkillAtkBonus, ADPercentage 0.6, Duration 5, Cooldown 2", "Follow-up",
     "Susulan", "After a skill that hits, you attack harder.", "Setelah jurus kena, seranganmu lebih keras."},
    {"Predator", "StackType Predator", "Predator", "Pemangsa", "Makes you stronger on the hunt.",
     "Menguatkanmu saat berburu."},
    {"ManaBurn", "StackType ManaBurn, ManaBurnMelee 20, ManaBurnRanged 12", "Prana Burn", "Bakar Prana",
     "Hits burn the target's prana.", "Serangan membakar prana lawan."},
    {"ManaCashback", "StackType ManaCashback, MissingManaPercentage 0.02", "Wellspring", "Mata Air",
     "Gives back part of the prana that you lack.", "Memulihkan sebagian prana yang hilang."},
    {"LevelUpRegen", "StackType LvlUpRegen, Duration 4", "Growth", "Tumbuh", "A new level heals you.",
     "Naik level memulihkanmu."},
    {"AmplifySkills", "StackType AmplifyNextSkill, Duration 4", "Echo", "Gema",
     "A skill that hits strengthens the next ones.", "Jurus yang kena menguatkan jurus berikutnya."},
    {"AmplifyNextSkill", "StackType AmplifyBoom, Damage 80, DamageType 1, APPercentage 0.1, Cooldown 8", "Outburst",
     "Ledakan", "A skill deals extra damage, once in {1} seconds.",
     "Jurus melukai lebih parah, sekali tiap {1} detik."},
    {"KillSpeedBonus", "StackType PostKillSpeed, Duration 3", "Chase", "Kejar",
     "Whoever you defeat makes you run faster.", "Mengalahkan lawan mempercepat larimu."},
    {"Gift", "StackType Gift, Cooldown 60", "Gift", "Hadiah", "A gift every minute.", "Hadiah tiap menit."},
    {"Shield",
     "StackType Guardian, BaseShieldAmount 150, LevelMultiplier 20, HPThresholdPercentage 0.3, Duration 4, Cooldown "
     "60",
     "Guardian", "Pelindung", "Badly hurt, you get a shield, once a minute.",
     "Saat terluka parah, kamu mendapat perisai, sekali semenit."},
    {"Slow", "StackType SkillSlow, Duration 1.5", "Chill", "Dingin", "Skills slow the enemies they hit.",
     "Jurus memperlambat yang terkena."},
    {"ArmorStack", "StackType ShivaGift, Duration 4", "Hardening", "Mengeras",
     "Each hit that you take hardens your armor.", "Setiap serangan yang kamu terima mengeraskan zirahmu."},
    {"Burn",
     "StackType Burn, Damage 15, DamageType 1, KsatriyaMaxHPPercentage 0.01, MinionCreepMaxHPPercentage 0.03, "
     "Radius 300, TickInterval 1",
     "Embers", "Bara", "Burns enemies around you.", "Membakar lawan di sekitarmu."},
    {"ExitBattleRegen", "StackType ExitBattleRegen, Duration 5", "Respite", "Jeda", "Away from the fight you heal.",
     "Di luar pertarungan kamu pulih."},
    {"ControlImmunity", "StackType ControlImmunity, Duration 1, Cooldown 40", "Clear Head", "Kepala Dingin",
     "Badly hurt, you can't be stunned for a moment.", "Saat terluka parah, kamu tak dapat dilumpuhkan sesaat."},
    {"PhysicalReflect", "StackType PhysicalReflect, DamagePercentage 0.2, DamageType 1", "Thorns", "Duri",
     "Gives back a fifth of the damage of attacks.", "Membalas seperlima luka dari serangan."},
    {"ExitBattleSpeed", "StackType ExitBattleSpeed, Duration 5", "Wanderer", "Pengembara",
     "Away from the fight you run faster.", "Di luar pertarungan larimu lebih cepat."},
    {"UpgradeMantraRecall", "StackType UpgradeToArrival", "Swift Journey", "Perjalanan Cepat",
     "Your journey begins sooner.", "Perjalananmu lebih cepat dimulai."},
    {"UpgradeMantraRetribution", "StackType UpgradeToSubzero", "Frozen Strike", "Hantaman Beku",
     "Your hunter's strike hurts heroes, too.", "Hantaman pemburumu juga melukai pahlawan."},
    {"JungleKillStackEnabler", "StackType JungleKillStackEnabler", "Hunter's Luck", "Untung Pemburu",
     "Beasts make your item stronger.", "Monster hutan menguatkan barangmu."},
    {"JungleKillStack", "StackType Jungling", "Trophies", "Piala", "Each beast that you defeat makes you stronger.",
     "Setiap monster hutan yang kamu kalahkan menguatkanmu."},
    {"MidasAura", "StackType MidasAura, Radius 1400", "Golden Touch", "Sentuhan Emas",
     "More gold for friends around you.", "Lebih banyak emas bagi kawan di sekitarmu."},
    {"Blessing", "StackType Blessing, Radius 800", "Blessing", "Berkah", "Strengthens friends around you.",
     "Menguatkan kawan di sekitarmu."},
};

/// Passives that only add to a statistic. If a hero has several items with the same one, only the best counts.
constexpr struct {
    // The parameter is only the beginning of a name in Items, without the ending that varies:
    // Unique_MagicPierce finds both Unique_MagicPierce1 of item 1104 and Unique_MagicPierce2 of
    // item 3103. It must be long enough not to match an earlier parameter of the same item.
    std::string_view id, parameter;
    // The unit is put right behind the amount. It is empty for movement speed, which is a plain
    // number and not a percentage.
    const char *name, *indonesianName, *unit;
} PlainPassives[] = {
    {"U_ArmorPierce", "Unique_ArmorPierce", "Armor penetration", "Penembus fisik", "%"},
    {"U_CritDamage", "Unique_CriticalDamage", "Critical damage", "Luka kritis", "%"},
    {"U_CritResist", "Unique_CriticalDamageReduction", "Critical resistance", "Ketahanan kritis", "%"},
    {"U_Jungling", "Unique_JunglingDamage", "Damage to beasts", "Luka pada monster hutan", "%"},
    {"U_MagicPierce", "Unique_MagicPierce", "Magic penetration", "Penembus sihir", "%"},
    {"U_MagicPower", "Unique_MagicPower", "Ability power", "Kekuatan sihir", "%"},
    {"U_MoveSpeed", "Unique_MovementSpeed", "Movement speed", "Kecepatan gerak", ""},
    {"U_PhysicalReduction", "Unique_PhysicalReduction", "Physical reduction", "Peredam fisik", "%"},
    {"U_SpellVamp", "Unique_SpellVamp", "Spell vamp", "Serap sihir", "%"},
    {"U_StatusResist", "Unique_StatusResistance", "Status resistance", "Ketahanan status", "%"},
};

/// The colour shows the kind of item, and the edge its tier.
Engine::Picture DrawItem(int number, std::string_view sign) {
    // One colour for each thousand, in the order of the sections of Items: attack, magic, defence,
    // movement, jungle, support. A seventh kind, from 6000 on, needs a colour here first, as the
    // index isn't tested.
    constexpr Engine::Color Colors[] = {{0.86f, 0.35f, 0.28f, 1}, {0.55f, 0.4f, 0.95f, 1}, {0.28f, 0.52f, 0.9f, 1},
                                        {0.93f, 0.62f, 0.22f, 1}, {0.3f, 0.68f, 0.36f, 1}, {0.2f, 0.68f, 0.7f, 1}};
    // For 4201 the colour is 4, that of the jungle, and the edge 42 % 10, which is 2. For 3 both
    // are 0, as the divisions round down.
    return DrawEmblem({sign, Colors[number / 1000], Plate::Box, static_cast<Edge>(number / 100 % 10)});
}

/// How much the item of a passive, as "EPAS3101_U_MoveSpeed", adds to that statistic.
int FindAmount(EquipmentPassiveId passive, std::string_view parameter) {
    // The four digits after the prefix of four letters. Small numbers are padded with zeros, and
    // std::stoi reads them as decimal all the same, so "0101" becomes 101. It takes a std::string,
    // hence the copy.
    const std::string item(NameOf(passive).substr(4, 4));
    // The item found is dereferenced without a test, so a plain passive has to belong to an item
    // with a row. It can't belong to a whole kind, as those of 4000 and 5000 do, because Items has
    // no row with such a number.
    const std::string_view parameters = std::ranges::find(Items, std::stoi(item), &Item::number)->parameters;
    // Searches for the parameter first and from there for the next space, behind which the value
    // stands. With Unique_MovementSpeed and item 3101 it skips the spaces in the requirement and
    // stops after Unique_MovementSpeedBoots, in front of 45.
    const std::size_t value = parameters.find(' ', parameters.find(parameter));
    // std::stoi skips the leading space and stops at the comma after the number, so the rest of
    // the text does no harm. If the item lacks the parameter, the position is npos and substr
    // throws std::out_of_range.
    return std::stoi(std::string(parameters.substr(value)));
}

// Looks for the passive's name first among those with an effect, then among the plain ones. The
// first row that fits writes the document and the texts and ends the search, so an id in both
// tables would be taken from Passives.
void PackPassive(Packer& out, EquipmentPassiveId id) {
    // Skips the prefix, the four digits and the underscore, nine characters:
    // "EPAS3101_U_MoveSpeed" leaves "U_MoveSpeed".
    const std::string_view name = NameOf(id).substr(9);
    // Writes the document and the texts under the same full name, item number included, so two
    // items with the same kind of passive get an entry each.
    const auto pack = [&](const char* parameters, const std::vector<Text>& texts) {
        out.AddJson("data/equipment/passive", std::string(NameOf(id)), Document<EquipmentPassiveParameter>(parameters));
        out.AddTexts("equipmentpassive", std::string(NameOf(id)), texts);
    };
    for (const auto& row : Passives) {
        if (row.id != name) continue;
        // Parsed here only to read the numbers for the texts, which therefore follow the
        // parameters in the table. Backstab has the Cooldown 6, and its text gets that 6 in the
        // place of {1}. pack parses the same parameters again for the document.
        const Json passive = Document<EquipmentPassiveParameter>(row.parameters);
        // Both numbers are passed to each text, whether it uses them or not. The order is fixed:
        // the duration is {0} and the cooldown {1}.
        const auto fill = [&](const char* text) {
            return Engine::Format(text, passive["Duration"].ToFloat(), passive["Cooldown"].ToFloat());
        };
        return pack(row.parameters, {{"Name", row.name, row.indonesianName},
                                     {"Description", fill(row.does), fill(row.indonesianDoes)}});
    }
    for (const auto& row : PlainPassives) {
        if (row.id != name) continue;
        // The amount comes from the item's own parameters, so the description can't differ from
        // what the item gives. 45 without a unit becomes "+45", and 10 with a percent sign "+10%".
        const std::string amount = fmt::format("+{}{}", FindAmount(id, row.parameter), row.unit);
        // The document has no effect of its own, because the statistic already stands in the
        // item's document. The description has no words, so one text serves both languages.
        return pack("StackType None", {{"Name", row.name, row.indonesianName}, {"Description", amount, amount}});
    }
    // Reached when an EquipmentPassiveId has a row in neither table. Packing fails here instead of
    // giving players a passive without a name, so a new id has to come with its row.
    throw std::logic_error("Nothing says what a passive does: " + std::string(name));
}

// Goes through the declared ids and not through the table. An id without a row is an error, while
// a row without an id is simply not packed. NONE gets a document as well, but neither parameters,
// name nor icon.
void PackItems(Packer& out) {
    for (EquipmentId id : Engine::ValuesOf<EquipmentId>()) {
        const int number = static_cast<int>(id);
        // The type is the same thousands digit that chooses the icon's colour: 3101 has the type
        // 3.
        Json item = Json().Set("Id", number).Set("Type", number / 1000);
        if (id != EquipmentId::NONE) {
            const auto row = std::ranges::find(Items, number, [](const auto& each) { return each.number; });
            if (row == std::end(Items))
                throw std::logic_error("Nothing says what an item is: " + std::string(NameOf(id)));
            // Adds the row's parameters to the Id and Type set above. They hold no ranges, so no
            // level is passed, unlike for the heroes.
            Extend(item, Engine::InfoOf<EquipmentParameter>(), row->parameters);
            out.AddTexts("equipmentflavor", std::string(NameOf(id)), {{"Name", row->name, row->indonesianName}});
            out.AddPicture("common/equipmenticon", std::string(NameOf(id)), DrawItem(number, row->sign));
        }
        // The digits of the item's name, after a prefix of three letters, in the same four-digit
        // form as in the names of passives. For NONE only "E" is left, which matches no four
        // digits. The minimum keeps substr from throwing if a name has fewer than three letters.
        const std::string_view itself = NameOf(id).substr(std::min<std::size_t>(3, NameOf(id).size()));
        // An explicit empty list, since it may stay empty and is asked for its items below.
        Json passives = Json::Parse("[]");
        // Every item looks through all passives, so they are listed in the order in which the ids
        // are declared.
        for (EquipmentPassiveId passive : Engine::ValuesOf<EquipmentPassiveId>()) {
            // Passives of 4000 belong to all items for the jungle, and those of 5000 to all items for supporters.
            const std::string_view owner = NameOf(passive).substr(4, 4);
            // Item 4101 takes the passives named EPAS4101 and, as 4101 / 1000 is 4, those named
            // EPAS4000. The test for "000" comes before the look at the first digit, so an empty
            // owner is never indexed.
            if (owner == itself || (owner.ends_with("000") && owner[0] - '0' == number / 1000)) {
                passives.Add(static_cast<int>(passive));
            }
        }
        // An item without passives has no such key at all, rather than an empty list.
        if (!passives.Items().empty()) item.Set("Passives", passives);
        out.AddJson("data/equipment/status", std::string(NameOf(id)), item);
    }
    // Separate from the items, because a passive of a whole kind belongs to many of them and is to
    // be written just once.
    for (EquipmentPassiveId id : Engine::ValuesOf<EquipmentPassiveId>()) PackPassive(out, id);
}
CONTENT(PackItems);

// Writes three builds for each hero, chosen by role alone, so all heroes of a role get the same
// ones. Heroes and their roles come from Heroes.cpp.
void PackBuilds(Packer& out) {
    // Every role that a hero has needs a row, as the search below isn't tested. The numbers are
    // those of Items, and each set has six: first a pair of boots, then five pieces of the highest
    // tier.
    constexpr struct {
        Role role;
        const char* sets[3];
    } Sets[] = {
        {Role::Fighter,
         {"[3101 205 202 2201 206 2202]", "[3106 207 205 201 2203 2204]", "[3101 4201 205 206 2202 2203]"}},
        {Role::Tank,
         {"[3101 2201 2202 2203 2204 2206]", "[3102 2203 2205 2207 2204 5202]", "[3101 4203 2208 2209 2203 2210]"}},
        {Role::Mage,
         {"[3103 1201 1203 1204 1205 1207]", "[3107 1202 1206 1201 1203 1208]", "[3103 4202 1201 1203 1209 1204]"}},
        {Role::Marksman, {"[3106 203 202 204 206 201]", "[3106 208 204 202 201 2206]", "[3104 207 202 206 204 205]"}},
        {Role::Assassin, {"[3104 4201 206 202 207 201]", "[3106 206 202 205 201 2206]", "[3104 207 206 208 202 2203]"}},
        {Role::Support,
         {"[3107 5201 5204 1202 2203 2206]", "[3102 5202 5204 1205 2202 2207]", "[3107 5203 1202 1204 1208 2201]"}},
    };
    // In the order of the sets in a row: the first set is the standard one. The names also serve
    // as keys for the labels added next, so a name changed here has to be changed there, too.
    constexpr const char* Names[] = {"Standard", "Versatile", "Daring"};
    out.AddLabels({{"Standard", "Standar"}, {"Versatile", "Serbaguna"}, {"Daring", "Nekat"}});
    for (const Hero& hero : Heroes()) {
        // Only a reference to the three sets of the row; nothing is copied until a set is turned
        // into JSON.
        const auto& sets = std::ranges::find(Sets, hero.role, [](const auto& each) { return each.role; })->sets;
        Json builds;
        for (std::size_t i = 0; i < 3; ++i) {
            // A copy, because the replacement works in place and the table is constant.
            std::string items = sets[i];
            // The sets are written with spaces, like the lists in Items, but JSON wants commas:
            // "[3101 205 202]" becomes "[3101,205,202]". Just one space may stand between two
            // numbers, and none next to the brackets, or a comma would be left without a number.
            std::ranges::replace(items, ' ', ',');
            builds.Add(Json().Set("BuildName", Names[i]).Set("Equipments", Json::Parse(items)));
        }
        // Filed under the name of the hero and not of the role, so a hero's builds can be found
        // without knowing the role.
        out.AddJson("data/equipmentbuild", std::string(NameOf(hero.id)), Json().Set("Builds", builds));
    }
}
CONTENT(PackBuilds);

}  // namespace
}  // namespace Content
