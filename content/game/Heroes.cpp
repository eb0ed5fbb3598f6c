// The heroes' statistics, their combos and skins.
//
// Ranges are in centimetres, speeds in centimetres a second. An attack takes `BaseAttackTime` seconds, less the more
// the attack speed: with 100 it takes half of that.
#include "content/game/Heroes.h"

#include "content/Packer.h"
#include "content/game/Notation.h"
#include "engine/core/NumberColor.h"
#include "game/Parameters.h"
#include "game/SkillTrait.h"
#include "game/ids/ComboId.h"
#include "game/ids/KsatriyaSkinId.h"

namespace Content {

namespace {

using namespace Game;
using Engine::Json;

// The last argument of both calls of Extend in PackHeroes, where statistics are written as ranges
// over the levels, such as MaxHp 610..1900. The defaults and the combos hold no ranges and go
// through Document without it.
constexpr int HighestLevel = 15;

// RoleOf dereferences what it finds here without a test, so a role has to have its row before a
// hero in All may use it.
constexpr struct {
    Role role;
    const char* statuses;
    /// Attack, effects, defence, and how hard the hero is to play.
    std::array<int, 4> ratings;
    // Shared by all heroes of the role, as a Hero has no field for a combo of its own. A change
    // here reaches each of their combo documents.
    const char* combo;
} Roles[] = {
    {Role::Fighter,
     "MaxHp 610..1900, MaxMana 300..720, AttackDamage 60..118, Armor 28..73, MagicDefense 24..46, AttackSpeed 60..90, "
     "AttackRange 180, MovementSpeed 325, HpRegen 8..22, ManaRegen 5..12",
     {7, 4, 6, 4},
     "BaseDamage 60, DamageType 0, ADPercentage 0.5, Radius 200, Angle 135"},
    {Role::Tank,
     "MaxHp 680..2150, MaxMana 320..740, AttackDamage 54..96, Armor 34..87, MagicDefense 28..56, AttackSpeed 50..70, "
     "AttackRange 175, MovementSpeed 320, HpRegen 9..26, ManaRegen 5..12",
     {3, 6, 9, 3},
     "BaseDamage 40, DamageType 0, MaxHPPercentage 0.03, ShieldAmount 60, Radius 250"},
    {Role::Mage,
     "MaxHp 520..1610, MaxMana 430..1100, AttackDamage 48..84, Armor 18..52, MagicDefense 22..39, AttackSpeed 50..65, "
     "AttackRange 500, MovementSpeed 315, HpRegen 6..15, ManaRegen 8..20",
     {8, 8, 2, 6},
     "BaseDamage 50, DamageType 1, APPercentage 0.3, ProjectileSpeed 12, Radius 150"},
    {Role::Marksman,
     "MaxHp 510..1630, MaxMana 300..690, AttackDamage 58..120, Armor 18..53, MagicDefense 20..37, AttackSpeed 70..110, "
     "AttackRange 580, MovementSpeed 315, HpRegen 6..15, ManaRegen 5..12",
     {10, 3, 2, 5},
     "BaseDamage 30, DamageType 0, ADPercentage 0.6, ProjectileSpeed 16"},
    {Role::Assassin,
     "MaxHp 560..1760, MaxMana 320..770, AttackDamage 62..121, Armor 24..63, MagicDefense 22..42, AttackSpeed 65..100, "
     "AttackRange 175, MovementSpeed 340, HpRegen 7..18, ManaRegen 6..14",
     {9, 4, 4, 8},
     "BaseDamage 50, DamageType 0, ADPercentage 0.7, ForceMoveRange 1.5, ForceMoveDuration 0.15"},
    {Role::Support,
     "MaxHp 540..1720, MaxMana 400..1020, AttackDamage 48..87, Armor 22..58, MagicDefense 24..44, AttackSpeed 50..70, "
     "AttackRange 480, MovementSpeed 320, HpRegen 7..18, ManaRegen 8..20",
     {3, 9, 4, 5},
     "BaseDamage 30, DamageType 1, APPercentage 0.2, BaseHealing 40, Radius 300"},
};

// The first ten have values of their own, two heroes for each style of play; the others follow their role.
constexpr Hero All[] = {
    {KsatriyaId::KSA007, Role::Tank, {"Nova", "Boon", "Dash"}, "MaxHp 700..2250, MovementSpeed 325", "Guard"},
    {KsatriyaId::KSA018,
     Role::Tank,
     {"Fan", "Boon", "Charge"},
     "Armor 38..92, HpRegen 10..30, MovementSpeed 315",
     "Guard"},
    {KsatriyaId::KSA003, Role::Marksman, {"Area", "Bolt", "Bolt"}, "AttackRange 600, AttackDamage 55..114"},
    {KsatriyaId::KSA020, Role::Marksman, {"Strike", "Bolt", "Boon"}, "AttackSpeed 80..125, AttackRange 550"},
    {KsatriyaId::KSA006, Role::Mage, {"Bolt", "Charge", "Strike"}, "MaxMana 460..1180"},
    {KsatriyaId::KSA011, Role::Mage, {"Fan", "Area", "Area"}, "MaxHp 550..1690, AttackRange 470"},
    {KsatriyaId::KSA004, Role::Support, {"Strike", "Mend", "Bolt"}, "HpRegen 8..21"},
    {KsatriyaId::KSA008, Role::Support, {"Area", "Boon", "Mend"}, "MaxHp 570..1790, AttackRange 450"},
    {KsatriyaId::KSA010, Role::Assassin, {"Dash", "Nova", "Strike"}, "SkillResource 2, MaxMana 100, ManaRegen 25"},
    {KsatriyaId::KSA027, Role::Assassin, {"Bolt", "Boon", "Strike"}, "AttackDamage 65..126, MaxHp 545..1710"},

    {KsatriyaId::KSA001, Role::Fighter, {"Dash", "Bolt", "Boon"}},
    {KsatriyaId::KSA005, Role::Mage, {"Area", "Fan", "Area"}, "AttackRange 450"},
    {KsatriyaId::KSA005Alter, Role::Mage, {"Boon", "Area", "Dash"}, "AttackRange 200, MaxHp 580..1790"},
    {KsatriyaId::KSA009, Role::Fighter, {"Boon", "Bolt", "Area"}, "MaxHp 640..1980"},
    {KsatriyaId::KSA012, Role::Mage, {"Area", "Strike", "Boon"}},
    {KsatriyaId::KSA013, Role::Fighter, {"Bolt", "Dash", "Nova"}},
    {KsatriyaId::KSA014, Role::Tank, {"Strike", "Area", "Rescue"}},
    {KsatriyaId::KSA015, Role::Marksman, {"Bolt", "Dash", "Area"}},
    {KsatriyaId::KSA016, Role::Tank, {"Dash", "Area", "Area"}},
    {KsatriyaId::KSA017, Role::Assassin, {"Bolt", "Nova", "Strike"}},
    {KsatriyaId::KSA019, Role::Assassin, {"Dash", "Dash", "Bolt"}},
    {KsatriyaId::KSA021, Role::Mage, {"Area", "Area", "Verdict"}},
    {KsatriyaId::KSA022, Role::Assassin, {"Dash", "Nova", "Boon"}},
    {KsatriyaId::KSA023, Role::Marksman, {"Bolt", "Area", "Boon"}, "AttackRange 620"},
    {KsatriyaId::KSA024, Role::Fighter, {"Area", "Nova", "Nova"}},
    {KsatriyaId::KSA025, Role::Fighter, {"Dash", "Dash", "Nova"}, "", "Guard"},
    {KsatriyaId::KSA026, Role::Tank, {"Fan", "Dash", "Boon"}},
    {KsatriyaId::KSA028, Role::Marksman, {"Bolt", "Dash", "Boon"}},
    {KsatriyaId::KSA029, Role::Support, {"Area", "Strike", "Nova"}},
    {KsatriyaId::KSA030, Role::Marksman, {"Boon", "Bolt", "Dash"}},
    {KsatriyaId::KSA901, Role::Mage, {"Bolt", "Nova", "Dash"}},
    {KsatriyaId::KSA991, Role::Fighter, {"Strike", "Fan", "Nova"}},
    {KsatriyaId::RAKSATRIYA,
     Role::Fighter,
     {"Fan", "Nova", "Strike"},
     "MaxHp 3000..6000, MaxMana 0, AttackDamage 160..320, Armor 80..140, MagicDefense 80..140, AttackRange 250, "
     "MovementSpeed 380, HpRegen 30..60, ManaRegen 0, NormalAttackSplashAoe 250, SkillResource 0"},
};

const auto& RoleOf(const Hero& hero) {
    // The projection compares only the role of each row. The result refers to the static table
    // itself, so callers can hold it without a copy.
    return *std::ranges::find(Roles, hero.role, [](const auto& row) { return row.role; });
}

/// The skills that a hero has, the first form of each.
Json SkillsOf(const Hero& hero) {
    const int number = static_cast<int>(hero.id);
    // These numbers can't come from the rule below, which gives four in a row from one hero's
    // number. The first three are this form's own, while 504 is what the rule gives as the fourth
    // skill of a hero numbered 5.
    if (hero.id == KsatriyaId::KSA005Alter) return Json::Parse("[511, 512, 513, 504]");
    Json skills;
    // A skill's number is the hero's times 100 plus its place, counted from 1: hero 7 has 701 to
    // 704. RAKSATRIYA stops after the third.
    for (int i = 1; i <= (hero.id == KsatriyaId::RAKSATRIYA ? 3 : 4); ++i) skills.Add(number * 100 + i);
    return skills;
}

void PackHeroes(Packer& out) {
    const std::string bundle = "data/ksatriya/status";
    out.AddJson(bundle, "NONE", Json::Parse("{}"));
    for (const Hero& hero : Heroes()) {
        const auto& role = RoleOf(hero);
        const int number = static_cast<int>(hero.id);
        // The defaults of every hero, for whatever neither the role nor the hero states.
        // AttackPoint lists four values, as many as ComboCount.
        Json document = Document<Status>(
            "AbilityPower 0, CriticalDamage 200, NormalAttackSplashAoe 0, BaseAttackTime 2, AttackPoint [0.6 0.6 0.6 "
            "0.8], "
            "ComboCount 4, ComboAttackTimeMultiplier 1.2, SkillResource 1, SkillSlotCount 3, VisionRange 1100, "
            "ChaseRange 900, VahanaScale 1");
        Extend(document, Engine::InfoOf<Status>(), role.statuses, HighestLevel);
        // This has to follow the role's statistics, because the hero's own replace them. For
        // KSA007 the role Tank sets MaxHp 680..2150 first, then the hero's row makes it 700..2250,
        // while Armor stays at the role's 28 to 87 range of values.
        Extend(document, Engine::InfoOf<Status>(), hero.statuses, HighestLevel);
        document.Set("Skill", SkillsOf(hero));

        // Sex, Loka and the measures below are computed from the hero's number instead of being
        // listed, so they stay the same each time the content is packed. The number 7 gives Sex 1
        // and Loka 1.
        document.Set("Role", NameOf(hero.role))
            .Set("Sex", NameOf(Sex(number % 2)))
            .Set("Loka", NameOf(Loka(number % 6)));
        // The remainder is taken before the sum, so ages run from 19 to 58 and heights from 160 to
        // 204 cm. For the number 27, 189 % 40 is 29 and the age 48; 297 % 45 is 27 and the height
        // 187 cm.
        document.Set("Age", fmt::format("{}", 19 + number * 7 % 40))
            .Set("Height", fmt::format("{} cm", 160 + number * 11 % 45));
        // Between 52 and 111 kg by the same scheme: the number 27 gives 351 % 60, which is 51, and
        // so 103 kg.
        document.Set("Weight", fmt::format("{} kg", 52 + number * 13 % 60));
        // In the order of the ratings in Roles, since the loop pairs the two lists by index. A
        // fifth rating would need a fifth key.
        const char* const keys[] = {"Offense", "AbilityEffect", "Durability", "Difficulties"};
        for (std::size_t i = 0; i < role.ratings.size(); ++i) document.Set(keys[i], role.ratings[i]);
        out.AddJson(bundle, std::string(NameOf(hero.id)), document);
    }
}
CONTENT(PackHeroes);

void PackCombos(Packer& out) {
    const std::string bundle = "data/ksatriya/combo";
    out.AddJson(bundle, "NONE", Json::Parse("{}"));
    for (const Hero& hero : Heroes()) {
        const auto combo = ComboId(static_cast<int>(hero.id));
        // The cast only reuses the hero's number, which need not exist as a ComboId. Such heroes
        // get no combo document.
        if (!IsDeclared(combo)) continue;
        Json document = Document<ComboParameter>(RoleOf(hero).combo);
        out.AddJson(bundle, std::string(NameOf(combo)), document.Set("TargetFilter", "EnemyUnit"));
    }
}
CONTENT(PackCombos);

void PackSkins(Packer& out) {
    constexpr const char* Parts[] = {"Head", "Body", "Weapon"};
    for (KsatriyaSkinId id : Engine::ValuesOf<KsatriyaSkinId>()) {
        // A skin's number is the hero's times 100 plus the skin's: 703 is skin 3 of hero 7.
        const int hero = static_cast<int>(id) / 100, skin = static_cast<int>(id) % 100;
        // Starts as an explicit empty list because the loop adds nothing for NONE, whose document
        // still has its Parts.
        Json parts = Json::Parse("[]");
        for (int part = 0; part < 3 && id != KsatriyaSkinId::NONE; ++part) {
            Json textures;
            for (int i = 0; i < 3; ++i) {
                // Six digits with leading zeros, so that a colour with little red keeps its full
                // length.
                textures.Add(
                    Json().Set("Id", i).Set("Color", fmt::format("{:06X}", GetSkinColor(hero, skin, part, i))));
            }
            parts.Add(Json().Set("Part", part).Set("Name", Parts[part]).Set("Textures", textures));
        }
        out.AddJson("data/ksatriya/skin", std::string(NameOf(id)),
                    Json().Set("Type", static_cast<int>(KsatriyaSkinType(skin))).Set("Parts", parts));
    }
}
CONTENT(PackSkins);

}  // namespace

// The span refers to a static table, so it stays valid as long as the program runs.
std::span<const Hero> Heroes() { return All; }

std::uint32_t GetSkinColor(int hero, int skin, int part, int variant) {
    // One row for each part and one column for each of the variants 1 and 2. They depend on
    // neither hero nor skin. The part has to be from 0 to 2 and the variant at most 2, as both are
    // used as indices.
    constexpr std::uint32_t Others[][2] = {{0x2E5E8C, 0xB0413E}, {0x8C8C96, 0x5A3C78}, {0x40404C, 0xC87832}};
    constexpr std::uint32_t Metals[] = {0xFAC75C, 0xCCD6EB}, Steel = 0xD3DBE6;
    if (variant > 0) return Others[part][variant - 1];
    // Only the body's colour depends on the skin. The head takes one of two metals, which
    // alternate for every two heroes: 4 and 5 get the first, 6 and 7 the second. The weapon is
    // steel for all.
    if (part != 1) return part == 0 ? Metals[hero / 2 % 2] : Steel;
    // Each skin moves the hero five places on in the colours. Hero 7 with skin 2 asks for colour
    // 17, as does hero 12 with skin 1.
    const auto [r, g, b, a] = Engine::ColorOf(hero + 5 * skin).ToBytes();
    return std::uint32_t(r << 16 | g << 8 | b);
}

}  // namespace Content
