// What players read about skills. A text tells what the skill's document and its buffs' say, and leaves their figures to
// them: see client/texts/SkillDescriptionDecoder.h.
#include <algorithm>

#include "content/Packer.h"
#include "content/game/Skills.h"
#include "engine/core/Format.h"
#include "game/BuffType.h"
#include "game/tables/BuffData.h"

namespace Content {

namespace {

using namespace Game;
using Engine::Format;
using Engine::Json;

/// English, Indonesian
using Words = std::array<std::string, 2>;

Words operator+(Words a, const Words& b) { return {a[0] + b[0], a[1] + b[1]}; }

/// A figure for each level, for those that descriptions have no name for.
std::string WriteLevels(const Json& values, double scale) {
    std::string text;
    for (const Json& value : values.Items()) {
        text += (text.empty() ? "|" : "/") + Format("{0}", float(value.ToFloat() * scale));
    }
    return text + "|";
}

// ---- Buffs ----

/// What a buff of that type does. {0} stands for the buff in the names of its figures.
constexpr struct {
    BuffType type;
    const char *english, *indonesian;
} Effects[] = {
    {BuffType::Stun, "stun", "lumpuh"},
    {BuffType::Silence, "silence", "bungkam"},
    {BuffType::Root, "can't walk", "tak dapat berjalan"},
    {BuffType::Disarm, "can't attack", "tak dapat menyerang"},
    {BuffType::Knockup, "thrown up", "terlempar"},
    {BuffType::OrderedMovement, "follow the hero", "mengikuti pahlawan"},
    {BuffType::Leash, "can't go far", "tak dapat pergi jauh"},
    {BuffType::Track, "can't hide", "tak dapat bersembunyi"},
    {BuffType::DamageOverTime, "|Value{0}|damage each |TickInterval{0}|s", "luka |Value{0}|tiap |TickInterval{0}|dtk"},
    {BuffType::HealOverTime, "|Value{0}|HP each |TickInterval{0}|s", "|Value{0}|HP tiap |TickInterval{0}|dtk"},
    {BuffType::MoveSpeedModifierPercentage, "speed {1}|ValuePercentage{0}|", "kecepatan {1}|ValuePercentage{0}|"},
    {BuffType::MoveSpeedModifierPercentageStack, "speed {1}|ValuePercentage{0}|", "kecepatan {1}|ValuePercentage{0}|"},
    {BuffType::AttackSpeedModifierPercentage, "attack speed {1}|ValuePercentage{0}|",
     "kecepatan serang {1}|ValuePercentage{0}|"},
    {BuffType::AttackDamageModifier, "attack damage {1}|Value{0}|", "kekuatan serang {1}|Value{0}|"},
    {BuffType::AttackDamageModifierStack, "attack damage {1}|Value{0}|", "kekuatan serang {1}|Value{0}|"},
    {BuffType::AttackDamageModifierPercentage, "attack damage {1}|ValuePercentage{0}|",
     "kekuatan serang {1}|ValuePercentage{0}|"},
    {BuffType::AttackDamageModifierPercentageStack, "attack damage {1}|ValuePercentage{0}|",
     "kekuatan serang {1}|ValuePercentage{0}|"},
    {BuffType::AbilityPowerModifierStack, "ability power {1}|Value{0}|", "kekuatan sihir {1}|Value{0}|"},
    {BuffType::ArmorModifier, "armor {1}|Value{0}|", "pertahanan fisik {1}|Value{0}|"},
    {BuffType::ArmorModifierStack, "armor {1}|Value{0}|", "pertahanan fisik {1}|Value{0}|"},
    {BuffType::MagicDefenseModifierStack, "magic defense {1}|Value{0}|", "pertahanan sihir {1}|Value{0}|"},
    {BuffType::AllStatusModifier, "all strengths {1}|ValuePercentage{0}|", "semua kekuatan {1}|ValuePercentage{0}|"},
    {BuffType::CriticalChanceModifier, "critical chance {1}|ValuePercentage{0}|",
     "peluang kritis {1}|ValuePercentage{0}|"},
    {BuffType::AttackRangeModifier, "longer reach", "jangkauan lebih jauh"},
    {BuffType::NormalAttackAoEModifier, "attacks hit all around their target", "serangan mengenai sekitar sasaran"},
    {BuffType::Shield, "shield |Value{0}|", "perisai |Value{0}|"},
    {BuffType::AllDamageReductionPercentage, "|ValuePercentage{0}|less damage", "luka berkurang |ValuePercentage{0}|"},
    {BuffType::DamageReductionPercentage, "|ValuePercentage{0}|less damage", "luka berkurang |ValuePercentage{0}|"},
    {BuffType::MaxHpModifierPercentage, "max HP {1}|ValuePercentage{0}|", "HP maksimum {1}|ValuePercentage{0}|"},
    {BuffType::RegenModifierPercentage, "HP recovery {1}|ValuePercentage{0}|", "pemulihan HP {1}|ValuePercentage{0}|"},
    {BuffType::ControlImmunity, "can't be stopped", "tak dapat ditahan"},
    {BuffType::BuffImmunity, "can't be hindered", "tak dapat dihambat"},
    {BuffType::PhysicalImmunity, "physical immunity", "kebal fisik"},
    {BuffType::MagicImmunity, "magic immunity", "kebal sihir"},
    {BuffType::Invulnerable, "can't be hurt", "tak dapat terluka"},
    {BuffType::DeathPrevention, "can't die", "tak dapat mati"},
    {BuffType::Invisible, "can't be seen", "tak terlihat"},
    {BuffType::TrueVision, "sees who hides", "melihat yang bersembunyi"},
    {BuffType::Banish, "out of the fight", "keluar dari pertarungan"},
};

/// All that a skill's good or bad buffs do, and for how long: "speed +20% (2 s), stun (0.8 s)".
Words DescribeBuffs(SkillId skill, BuffDisposition disposition) {
    Words list;
    for (const BuffId id : BuffData::ListOf(NameOf(skill))) {
        const Json buff = MakeBuff(id);
        const auto type = Engine::ParseEnum<BuffType>(buff["Type"].ToText());
        const auto effect = std::ranges::find(Effects, type, [](const auto& row) { return std::optional(row.type); });
        const bool isOwn = NameOf(id).find("_Self") != std::string_view::npos;
        if (buff["Disposition"].ToText() != NameOf(disposition) || effect == std::end(Effects) || isOwn) continue;
        const std::string name = Format("^BS^{0}^{1}", int(id) / 10, int(id) % 10);
        const Json& value = buff["Value"];
        const char* sign = (value.IsList() ? value.Items()[0] : value).ToFloat() > 0 ? "+" : "";
        const std::string time = buff["Duration"].Exists() ? "(|Duration" + name + "|{0})" : "";
        const auto tell = [&](std::string& text, const char* pattern, const char* second) {
            const std::string told = Format(pattern, name, sign);
            const bool needsBlank = !told.ends_with('|') && !time.empty();
            text += (text.empty() ? "" : ", ") + told + (needsBlank ? " " : "") + Format(time, second);
        };
        tell(list[0], effect->english, "s");
        tell(list[1], effect->indonesian, "dtk");
    }
    return list;
}

// ---- Skills ----

/// What a skill does, by its kind. {0} is its damage.
constexpr struct Manner {
    std::string_view kind;
    const char *name, *indonesianName;
    const char *description, *indonesianDescription;
    /// Who gets its good buffs.
    const char *friends = "The hero", *indonesianFriends = "Pahlawan";
} Manners[] = {
    {"Bolt", "Bolt", "Panah", "Flies along a line and deals {0}damage.", "Melesat lurus dan memberi luka {0}poin."},
    {"Area", "Rain", "Hujan", "Falls on an area and deals {0}damage.",
     "Jatuh di suatu tempat dan memberi luka {0}poin."},
    {"Strike", "Strike", "Hantaman", "Hits one enemy for {0}damage.",
     "Menghantam satu lawan dan memberi luka {0}poin."},
    {"Fan", "Sweep", "Sapuan", "Hits all in front for {0}damage.", "Menyapu semua di depan dan memberi luka {0}poin."},
    {"Nova", "Burst", "Ledakan", "Hits all around for {0}damage.",
     "Mengenai semua di sekitar dan memberi luka {0}poin."},
    {"Dash", "Dash", "Terjangan", "Rushes ahead and deals {0}damage.", "Menerjang maju dan memberi luka {0}poin."},
    {"Charge", "Charge", "Serudukan", "Deals {0}damage, and up to |MaxChargeDamage|the longer it is held.",
     "Memberi luka {0}poin, dan makin lama ditahan makin keras, sampai |MaxChargeDamage|."},
    {"Rescue", "Rescue", "Pertolongan", "Takes the hero to a friend, wherever he is.",
     "Membawa pahlawan ke seorang kawan, di mana pun ia berada."},
    {"Verdict", "Verdict", "Vonis", "Hits a hero who is seen, however far away, for {0}damage.",
     "Menghantam pahlawan yang terlihat, sejauh apa pun, dan memberi luka {0}poin."},
    {"Boon", "Blessing", "Restu", "", "", "The hero and friends near", "Pahlawan dan kawan di dekatnya"},
    {"Mend", "Balm", "Penawar", "Heals all friends in an area by {1}HP.",
     "Memulihkan {1}HP semua kawan di suatu tempat.", "The hero and friends there", "Pahlawan dan kawan di sana"},
    {"Gift", "Gift", "Bakat", "The last of four quick attacks deals {0}more damage.",
     "Pukulan terakhir dari empat serangan beruntun menambah luka {0}poin."},
    {"Guard", "Gift", "Bakat", "Works below |HPThreshold| of his HP, then rests.",
     "Bekerja di bawah |HPThreshold| HP, lalu beristirahat."},
};

/// Skills that do something else than their kind's.
constexpr struct {
    SkillId id;
    const char *english, *indonesian;
} Special[] = {
    {SkillId::SKI00802, "Binds the hero to one friend, and heals him by {1}HP.",
     "Mengikat pahlawan dengan satu kawan, dan memulihkan {1}HP-nya."},
    {SkillId::SKI02303, "An eagle flies ahead, and four shots follow, each for |Damage^S^2313||AD^S^2313|damage.",
     "Elang terbang di depan, disusul empat tembakan, masing-masing memberi luka |Damage^S^2313||AD^S^2313|poin."},
};

/// What a skill's document adds to its kind.
Words DescribeMore(const Json& skill) {
    Words more;
    const auto has = [&](const char* key) { return skill[key].ToFloat() != 0 || skill[key].IsList(); };
    if (has("MaxCount")) {
        more = more + Words{" It waits |Duration|s for who steps on it.", " Menunggu |Duration|dtk sampai terinjak."};
    }
    if (has("LostHPPercentage")) {
        const std::string share = WriteLevels(skill["LostHPPercentage"], 100);
        more = more + Words{" " + share + "% of the HP that he has lost is added.",
                            " Ditambah " + share + "% dari HP-nya yang hilang."};
    }
    if (has("MaxChainTarget")) {
        more = more + Words{" It leaps on to |MaxChainTarget|enemies in all.",
                            " Melompat terus sampai |MaxChainTarget|lawan."};
    }
    if (has("DamagePerTick") && has("TickInterval")) {
        more = more + Words{" The ground burns for |Duration|s: |DamagePerTick|damage each |TickInterval|s.",
                            " Tanah terbakar |Duration|dtk: luka |DamagePerTick|tiap |TickInterval|dtk."};
    } else if (has("DamagePerTick")) {
        more = more + Words{" For |Duration|s the hero leaves a trail: |DamagePerTick|damage.",
                            " Selama |Duration|dtk pahlawan meninggalkan jejak: luka |DamagePerTick|poin."};
    }
    if (has("RechargeTime")) {
        const std::string time = WriteLevels(skill["RechargeTime"], 0.001);
        more = more + Words{" |MaxCharges|charges, a new one each " + time + "s.",
                            " |MaxCharges|kali, terisi lagi tiap " + time + "dtk."};
    }
    return more;
}

Words DescribeSkill(SkillId id, const Manner& manner) {
    const Json skill = MakeSkill(id);
    const std::string share = skill["APPercentage"].Exists() ? "|AP|" : "|AD|";
    const auto special = std::ranges::find(Special, id, [](const auto& row) { return row.id; });
    Words text{manner.description, manner.indonesianDescription};
    if (special != std::end(Special)) text = {special->english, special->indonesian};
    for (std::string& each : text) each = Format(each, "|Damage|" + share, "|Heal|" + share);
    text = text + DescribeMore(skill);

    const Words bad = DescribeBuffs(id, BuffDisposition::Negative), good = DescribeBuffs(id, BuffDisposition::Positive);
    if (!bad[0].empty()) text = text + Words{" Enemies: ", " Lawan: "} + bad + Words{".", "."};
    if (!good[0].empty()) {
        text = text +
               Words{std::string(" ") + manner.friends + ": ", std::string(" ") + manner.indonesianFriends + ": "} +
               good + Words{".", "."};
    }
    for (std::string& each : text) each.erase(0, each.find_first_not_of(' '));
    return text;
}

/// A skill's name follows from its kind, and from its place on the skill bar.
void PackSkillTexts(Packer& out) {
    constexpr const char* Places[][2] = {
        {"Quick ", " Cepat"}, {"Deep ", " Dalam"}, {"Final ", " Pamungkas"}, {"Inner ", " Batin"}};
    out.AddTexts("skill", TextOf(SkillId::NONE), {{"Name", "", ""}, {"Description", "", ""}});
    for (const SkillId id : Engine::ValuesOf<SkillId>()) {
        const SkillPlan plan = PlanOf(id);
        if (plan.kind.empty()) continue;
        const Manner& manner = *std::ranges::find(Manners, plan.kind, &Manner::kind);
        const auto& [before, behind] = Places[plan.place];
        const Words description = DescribeSkill(id, manner);
        out.AddTexts("skill", TextOf(id),
                     {{"Name", std::string(before) + manner.name, std::string(manner.indonesianName) + behind},
                      {"Description", description[0], description[1]}});
    }
}
CONTENT(PackSkillTexts);

/// What the tables show level by level of a skill. Their English names are made of the parameters'.
void PackSkillFigures(Packer& out) {
    out.AddLabels({
        {"AD Percentage", "Persen Kekuatan Serang"},
        {"Damage", "Luka"},
        {"DMG per Tick", "Luka Tiap Kali"},
        {"Heal", "Pemulihan"},
        {"Max chain target", "Sasaran Terbanyak"},
        {"Max charge damage", "Luka Tenaga Penuh"},
        {"Shield amount", "Kekuatan Perisai"},
    });
}
CONTENT(PackSkillFigures);

}  // namespace
}  // namespace Content
