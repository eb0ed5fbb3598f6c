// The skills of heroes, bosses and the mega ancient; the mantras.
//
// Ranges are in centimetres. Cooldowns, forced moves and channelling are in seconds, all other times in milliseconds.
#include "content/game/Skills.h"

#include <set>

#include "content/Drawing.h"
#include "content/Emblem.h"
#include "content/Packer.h"
#include "content/game/Heroes.h"
#include "content/game/Notation.h"
#include "engine/core/Format.h"
#include "engine/core/LowerCase.h"
#include "game/BuffType.h"
#include "game/Parameters.h"
#include "game/SkillTrait.h"
#include "game/ids/MantraId.h"
#include "game/ids/VahanaSkinId.h"
#include "game/tables/BuffData.h"

namespace Content {

namespace {

using namespace Game;
using Engine::Json;
using enum SkillTrait;

/// The kinds of skills: how they are aimed, and which units they can hit.
constexpr struct {
    std::string_view name;
    const char* parameters;
    std::array<SkillTrait, 2> traits;
    /// Pictures for the skill: heroes who share a kind get different ones.
    std::array<std::string_view, 3> signs;
} Kinds[] = {
    {"Bolt",
     "TargetingShape Line, TargetFilter EnemyUnit, Range 850, ColliderWidth 100, ProjectileSpeed 14",
     {Damage, AoE},
     {"arrow", "comet", "spear"}},
    {"Area",
     "TargetingShape Circle, TargetFilter EnemyUnit, Range 700, Radius 250, Delay 600",
     {Damage, AoE},
     {"burst", "flame", "bolt"}},
    {"Strike",
     "TargetingShape SingleTargetCone, TargetFilter EnemyKsatriya, Range 500, Angle 60",
     {Damage, Single},
     {"claws", "dagger", "target"}},
    {"Fan",
     "TargetingShape Cone, TargetFilter EnemyUnit, Range 450, Angle 90",
     {Damage, AoE},
     {"fan", "blades", "axe"}},
    {"Nova",
     "TargetingShape None, TargetFilter EnemyUnit, Range 350, Radius 350",
     {Damage, AoE},
     {"nova", "whirl", "quake"}},
    {"Dash",
     "TargetingShape Line, TargetFilter EnemyUnit, Range 500, MaxDistance 500, ForceMoveDuration 0.3",
     {Damage, Blink},
     {"rush", "feather", "speed"}},
    {"Charge",
     "ActivationType Charging, TargetingShape ChargingLine, TargetFilter EnemyUnit, Range 500, MaxDistance 1000, "
     "MaxChargeTime 1500, ProjectileSpeed 16",
     {Damage, CC},
     {"horns", "hammer", "bolt"}},
    {"Rescue",
     "TargetingShape GlobalAlly, TargetFilter AllyKsatriya, Range 13500",
     {Buff, Blink},
     {"gate", "feather", "heart"}},
    {"Verdict",
     "TargetingShape GlobalEnemy, TargetFilter EnemyKsatriya, Range 13500",
     {Damage, Single},
     {"eye", "target", "bolt"}},
    {"Boon",
     "TargetingShape None, TargetFilter AllyKsatriya, Range 200, Duration 4000",
     {Buff, Single},
     {"shield", "crown", "sun"}},
    {"Mend",
     "TargetingShape Circle, TargetFilter AllyKsatriya, Range 600, Radius 300",
     {Heal, AoE},
     {"cross", "lotus", "heart"}},
    // These two work by themselves: with the last of his quick attacks, and when he has few HP left.
    {"Gift", "Passive true, TargetFilter EnemyUnit", {Passive, Buff}, {"eye", "gem", "moon"}},
    {"Guard",
     "Passive true, TargetFilter EnemyUnit, HPThreshold 0.3, Cooldown 60..40",
     {Buff, Passive},
     {"eye", "gem", "moon"}},
};

/// The costs and the damage of the places on the skill bar. The third one is the ultimate skill.
constexpr struct {
    int levels;
    const char* cost;
    const char* damage;
} Places[] = {
    {6, "Cooldown 9..6, ManaCost 50..75", "Damage 80..260"},
    {6, "Cooldown 14..10, ManaCost 60..90", "Damage 70..240"},
    {3, "Cooldown 80..60, ManaCost 100..140", "Damage 250..550"},
    {3, "", "Damage 30..90"},
};

/// Values of the skills of the heroes that have more than their kind's. What their buffs do stands in Buffs.cpp.
constexpr struct {
    SkillId id;
    const char* parameters;
} Details[] = {
    // A wall of a tank: shouts, shields his friends, runs enemies down.
    {SkillId::SKI00701, "Radius 350, Range 350, Damage 60..210, Cooldown 10..8"},
    {SkillId::SKI00702, "Radius 300"},
    {SkillId::SKI00703, "Range 700, MaxDistance 700, ForceMoveDuration 0.45, Damage 200..400"},
    // A tank who winds up: the longer, the harder.
    {SkillId::SKI01801, "Range 350, Angle 135, Damage 70..230"},
    {SkillId::SKI01802, "BypassType BypassStun"},
    {SkillId::SKI01803,
     "MaxDistance 1100, MaxChargeTime 2000, ForceMoveDuration 0.6, Damage 220..420, MaxChargeDamage 330..630"},
    // An archer with traps, and an arrow that crosses the map.
    {SkillId::SKI00301, "Range 750, Radius 200, Delay 800, Duration 20000, Damage 60..220, MaxCount 3"},
    {SkillId::SKI00302, "Range 900, ProjectileSpeed 16, Damage 70..250, ADPercentage 0.8"},
    {SkillId::SKI00303,
     "Range 5600, ProjectileSpeed 18, ColliderWidth 150, ShowInMinimap true, Damage 250..550, ADPercentage 1"},
    {SkillId::SKI00304, "Damage 25..75"},
    // A marksman who marks one enemy and brings him down.
    {SkillId::SKI02001, "Range 650, ProjectileSpeed 18, Damage 50..200, Cooldown 7..5"},
    {SkillId::SKI02002, "Range 1000, ProjectileSpeed 20, Damage 80..260, ADPercentage 0.9"},
    {SkillId::SKI02003, "Cooldown 70..50"},
    // Lightning: a bolt that stuns, one that grows, a chain.
    {SkillId::SKI00601, "Range 800, ProjectileSpeed 15, Damage 90..300"},
    {SkillId::SKI00602, "MaxDistance 1000, MaxChargeTime 1500, Damage 80..280, MaxChargeDamage 130..430"},
    {SkillId::SKI00603, "Range 650, MaxChainTarget 4..6, ChainDelay 200, ChainSearchRange 500"},
    {SkillId::SKI00604, "Damage 40..120"},
    // Poison and decay, over wide areas.
    {SkillId::SKI01101, "Range 500, Angle 60, Damage 50..190"},
    {SkillId::SKI01102, "Range 750, Radius 200, Delay 900, Damage 90..310"},
    {SkillId::SKI01103,
     "Range 700, Radius 400, Duration 3000, DamagePerTick 80..160, TickInterval 500, Damage 150..300"},
    // A friend to all: chains one enemy, heals around, sends a shadow ahead.
    {SkillId::SKI00401, "Range 600, Damage 60..200, Cooldown 13..10"},
    {SkillId::SKI00402, "Heal 70..240, Radius 300, APPercentage 0.5"},
    {SkillId::SKI00403, "Range 1000, ProjectileSpeed 10, ColliderWidth 250, Damage 200..400"},
    // A guardian who binds himself to one friend, and makes a place where nobody is hurt.
    {SkillId::SKI00801, "Range 650, Radius 250, Damage 70..240"},
    {SkillId::SKI00802,
     "TargetingShape SingleTargetCone, Angle 60, Range 700, MaxDistance 900, Duration 5000, Heal 20..60"},
    {SkillId::SKI00803, "Range 500, Radius 400, Duration 2500, Heal 150..350"},
    // A dancer with blades, who dashes in, strikes around herself and dashes out.
    {SkillId::SKI01001,
     "Range 450, MaxDistance 450, ForceMoveDuration 0.25, Damage 70..230, Cooldown 8..5, ManaCost 25"},
    {SkillId::SKI01002, "Radius 250, Range 250, Damage 60..210, Cooldown 7..5, ManaCost 30"},
    {SkillId::SKI01003, "Range 550, Damage 240..500, ADPercentage 1.2, ManaCost 50"},
    // A hunter whose blade bounces off walls, and who kills enemies that are almost dead.
    {SkillId::SKI02701,
     "Range 900, ProjectileSpeed 18, MaxCharges 2, RechargeTime 9000..6000, Cooldown 1, Damage 70..220"},
    {SkillId::SKI02703, "Range 450, Damage 200..420, LostHPPercentage 0.15..0.25"},
    {SkillId::SKI02704, "Damage 30..90, Cooldown 8..6"},
    // A snake who darts three times.
    {SkillId::SKI01901, "Damage 40..130, ADPercentage 0.3"},
    // The raksatriya has no mana.
    {SkillId::SKI99901, "ManaCost 0, Range 600, Damage 250"},
    {SkillId::SKI99902, "ManaCost 0, Range 500, Radius 500, Damage 300"},
    {SkillId::SKI99903, "ManaCost 0, Cooldown 12, Range 700, Damage 600"},
    // Traps, and nectar that blooms after a while.
    {SkillId::SKI02302, "Range 700, Radius 180, Delay 500, Duration 20000, MaxCount 3"},
    {SkillId::SKI02401, "Range 500, Radius 180, Delay 300, Duration 12000, MaxCount 4"},
    // Skills that go on around their hero for a while.
    {SkillId::SKI02202, "Duration 2000"},
    {SkillId::SKI02402, "Range 150, Radius 150, Duration 4000, DamagePerTick 15..45, TickInterval 400"},
    // The hero's grown-up form jumps, and becomes a child again; the child only grows up.
    {SkillId::SKI02213,
     "TargetingShape Line, TargetFilter EnemyUnit, Range 500, ForceMoveDuration 0.3, Damage 150..350"},
    // A rush that ends in a sweep.
    {SkillId::SKI01611, "TargetingShape Cone, Range 450, Angle 90, MaxDistance 0, ForceMoveDuration 0"},
    // The shots of the hero whose eagle flies ahead.
    {SkillId::SKI02313,
     "TargetingShape Line, TargetFilter EnemyUnit, Range 1200, ColliderWidth 100, ProjectileSpeed 20, Duration 0, "
     "Damage 80..180"},
    // A wall across the way.
    {SkillId::SKI01402, "TargetingShape Wall, Range 500, Width 500, Duration 3000"},
    // Three blades, with an explosion between them.
    {SkillId::SKI90103, "Delay 800"},
    // Other skills with charges.
    {SkillId::SKI02101, "MaxCharges 3, RechargeTime 8000..5000, Cooldown 1"},
    {SkillId::SKI02503, "Duration 2500, MaxCharges 2, RechargeTime 60000..45000, Cooldown 2"},
};

/// The parameters whose values the player can read for each level. The others are told by the skill's text.
Json ShownOf(const Json& skill) {
    constexpr std::string_view Told[] = {"Traits", "Cooldown", "ManaCost", "RechargeTime", "LostHPPercentage"};
    Json shown = Json::Parse("[]");
    for (const auto& [name, value] : skill.Members()) {
        if (value.IsList() && std::ranges::count(Told, name) == 0) shown.Add(name);
    }
    return shown;
}

const auto& KindNamed(std::string_view name) {
    const auto kind = std::ranges::find(Kinds, name, [](const auto& each) { return each.name; });
    if (kind == std::end(Kinds)) throw std::logic_error("No skill is like a " + std::string(name));
    return *kind;
}

void PackSkills(Packer& out) {
    const std::string bundle = "data/ksatriya/skill";
    out.AddJson(bundle, "NONE", Json::Parse("{}"));
    for (SkillId id : Engine::ValuesOf<SkillId>()) {
        const auto [kind, place, isMagical] = PlanOf(id);
        if (kind.empty()) continue;
        out.AddJson(bundle, std::string(NameOf(id)), MakeSkill(id));
        const int number = static_cast<int>(id);
        if (number < 100) continue;
        const std::string_view sign = KindNamed(kind).signs[(static_cast<std::size_t>(number) / 100 + place) % 3];
        const Engine::Picture picture =
            DrawEmblem({sign, ColorOf(number), Plate::Disc, place == 2 ? Edge::Gold : Edge::Plain});
        // Skills look for it by their hero's name, and buffs by his number: the raksatriya's differ.
        const int hero = number / 100;
        for (const std::string& folder :
             std::set{Engine::LowerCase(NameOf(KsatriyaId(hero))), Engine::Format("ksa{0:D3}", hero)}) {
            out.AddPicture("common/skillicon/" + folder, std::string(NameOf(id)), picture);
        }
    }
}
CONTENT(PackSkills);

void PackMantras(Packer& out) {
    constexpr struct {
        MantraId id;
        std::string_view sign;
        const char* parameters;
    } Mantras[] = {
        {MantraId::NONE, "", ""},
        // Journey to an ally; hunter's strike; rage; cleansing; shield; petrifying; leap; silence; hunter's eye; ward.
        {MantraId::MAN001, "gate",
         "TargetingShape GlobalUnit, TargetFilter Ally|Minion|Building, Range 13500, Cooldown 180, ChannellingTime 4"},
        {MantraId::MAN002, "claws",
         "TargetingShape SingleTargetCone, TargetFilter Enemy|Creep|Rakshasa|Yaksha, Cooldown 45, "
         "Range 500, Angle 60, Damage 600, PercentageHPGain 0.1"},
        {MantraId::MAN003, "flame", "Cooldown 90, Duration 5000"},
        {MantraId::MAN004, "cross", "TargetFilter AllyKsatriya, Cooldown 110, Radius 500, PercentageHPGain 0.15"},
        {MantraId::MAN005, "shield",
         "TargetFilter AllyKsatriya, Cooldown 90, Radius 500, BaseShield 150, ShieldIncrement 25, "
         "Duration 3000"},
        {MantraId::MAN006, "stone",
         "TargetFilter EnemyKsatriya, Cooldown 100, Range 350, Radius 350, Damage 100, Duration 1000"},
        {MantraId::MAN007, "rush", "TargetingShape Line, Cooldown 120, Range 450"},
        {MantraId::MAN008, "hush",
         "TargetingShape SingleTargetCone, TargetFilter EnemyKsatriya, Cooldown 100, Range 500, "
         "Angle 60, Duration 1500"},
        {MantraId::MAN009, "eye",
         "TargetingShape Circle, TargetFilter EnemyKsatriya, Cooldown 60, Range 1500, Radius 600, "
         "Duration 5000"},
        {MantraId::MAN010, "torch", "TargetingShape Circle, Cooldown 60, Range 500, Radius 700, Duration 90000"},
        // The mount and the rest that every hero has, and the stronger versions that two mantras get from an item.
        {MantraId::MAN101, "horse", "Cooldown 20, ChannellingTime 1, Duration 60000"},
        {MantraId::MAN102, "heart", "Cooldown 5, ChannellingTime 6, PercentageHPGain 0.05, PercentageManaGain 0.05"},
        {MantraId::MAN201, "gate",
         "TargetingShape GlobalUnit, TargetFilter Ally|Minion|Building, Range 13500, Cooldown 150, ChannellingTime 3"},
        {MantraId::MAN202, "snow",
         "TargetingShape SingleTargetCone, TargetFilter Enemy|Ksatriya|Creep|Rakshasa|Yaksha, "
         "Cooldown 40, Range 500, Angle 60, Damage 900, PercentageHPGain 0.1, Duration 2000"},
    };
    for (const auto& [id, sign, parameters] : Mantras) {
        // A value that is missing would leave a line in the log when a screen asks for it, so all mantras have all
        // values.
        Json mantra = Document<MantraParameter>(
            "TargetFilter None, TargetingShape None, Cooldown 0, CastPoint 0.1, Range 0, Angle 0, Radius 0");
        Extend(mantra, Engine::InfoOf<MantraParameter>(), parameters);
        out.AddJson("data/mantra", std::string(NameOf(id)), mantra.Set("Id", static_cast<int>(id)));
        if (sign.empty()) continue;
        const Edge edge = static_cast<int>(id) > 200 ? Edge::Gold : Edge::Plain;
        out.AddPicture("common/mantraicon", std::string(NameOf(id)),
                       DrawEmblem({sign, ColorOf(static_cast<int>(id)), Plate::Disc, edge}));
    }
    for (VahanaSkinId id : Engine::ValuesOf<VahanaSkinId>()) {
        out.AddJson("clientdata/vahanaskin", std::string(NameOf(id)), Json().Set("EventType", 0));
    }
}
CONTENT(PackMantras);

}  // namespace

SkillPlan PlanOf(SkillId skill) {
    constexpr std::pair<SkillId, SkillPlan> Monsters[] = {
        {SkillId::RAK001, {"Fan", 0}},   {SkillId::RAK002, {"Nova", 1}},  {SkillId::YAK001, {"Area", 0, true}},
        {SkillId::MEGA001, {"Bolt", 0}}, {SkillId::MEGA002, {"Nova", 1}}, {SkillId::MEGA003, {"Area", 2}}};
    const auto monster = std::ranges::find(Monsters, skill, &std::pair<SkillId, SkillPlan>::first);
    if (monster != std::end(Monsters)) return monster->second;
    const int number = static_cast<int>(skill);
    // One hero has another body, with skills 11 to 13.
    const auto owner = number / 10 == 51 ? KsatriyaId::KSA005Alter : KsatriyaId(number / 100);
    const auto hero = std::ranges::find(Heroes(), owner, &Hero::id);
    if (number == 0 || hero == Heroes().end()) return {};
    const auto place = static_cast<std::size_t>(number % 10 - 1);
    return {place == 3 ? hero->passive : hero->skills[place], place, hero->IsMagical()};
}

Json MakeSkill(SkillId id) {
    const auto [kindName, place, isMagical] = PlanOf(id);
    const auto& kind = KindNamed(kindName);
    const auto& [levels, cost, damage] = Places[place];
    const Engine::EnumInfo& keys = Engine::InfoOf<SkillParameter>();

    Json skill = Document<SkillParameter>(kind.parameters, levels);
    skill.Set("MaxLevel", levels).Set("Ultimate", place == 2);
    Extend(skill, keys, cost, levels);
    if (kind.traits[0] == Damage || kind.traits[0] == Passive) Extend(skill, keys, damage, levels);
    Extend(skill, keys, isMagical ? "DamageType 1, APPercentage 0.6" : "DamageType 0, ADPercentage 0.6");
    // Other forms of a skill start with the values of its first one.
    const auto first = SkillId(static_cast<int>(id) / 100 * 100 + static_cast<int>(id) % 10);
    for (const auto& [detailed, parameters] : Details) {
        if (detailed == first || detailed == id) Extend(skill, keys, parameters, levels);
    }
    for (const BuffId buff : BuffData::ListOf(NameOf(id))) {
        const Json document = MakeBuff(buff);
        if (document["Type"].ToText() == NameOf(BuffType::Shield)) skill.Set("ShieldAmount", document["Value"]);
    }
    Json traits;
    for (SkillTrait trait : kind.traits) traits.Add(static_cast<int>(trait));
    if (skill["Damage"].Exists()) traits.Add(static_cast<int>(isMagical ? Magical : Physical));
    skill.Set("Traits", traits);
    return skill.Set("ShownInDescription", ShownOf(skill));
}

}  // namespace Content
