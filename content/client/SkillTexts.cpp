// What players read about skills. A text tells what the skill's document and its buffs' say, and leaves their figures to
// them: see client/texts/SkillDescriptionDecoder.h.
#include <algorithm>

#include "content/Packer.h"
#include "content/game/Skills.h"
#include "engine/core/Format.h"
#include "game/BuffType.h"
#include "game/TargetingShape.h"
#include "game/tables/BuffData.h"
#include "peers/battle/Sequels.h"

namespace Content {

namespace {

using namespace Game;
using Engine::Format;
using Engine::Json;

/// English, Indonesian
using Words = std::array<std::string, 2>;

// Builds the names and descriptions of skills in both languages side by side, as pairs that this
// operator joins language by language. PackSkillTexts finds the Manner for a skill's kind and has
// DescribeSkill string sentences together: the kind's own or a special one, what DescribeMore
// finds in the document, sequels, changes of body, and last the buffs. Figures mostly stay names
// between bars, such as |Damage|, to be filled in later; WriteLevels writes numbers itself. Added
// sentences begin with a space, and a leading one is removed at the end.
Words operator+(Words a, const Words& b) { return {a[0] + b[0], a[1] + b[1]}; }

/// A figure for each level, for those that descriptions have no name for.
std::string WriteLevels(const Json& values, double scale) {
    // The first value opens with a bar and later ones with a slash: 0.1 and 0.2 at scale 100 give
    // “|10/20|”. Without values just the closing bar remains, so callers check first that the key
    // exists.
    std::string text;
    for (const Json& value : values.Items()) {
        text += (text.empty() ? "|" : "/") + Format("{0}", float(value.ToFloat() * scale));
    }
    return text + "|";
}

// ---- Buffs ----

/// What a buff of that type does, those that matter most first. {0} stands for the buff in the names of its figures.
constexpr struct {
    // A type stands here once, and its row's place is its rank: moving a row changes which buffs
    // are named when there are too many. A type without a row is never told.
    BuffType type;
    // {1} is a plus sign or nothing. A pattern that ends in a figure must end in its bar, as
    // DescribeBuffs looks for that when it adds the time.
    const char *english, *indonesian;
} Effects[] = {
    {BuffType::Stun, "stun", "lumpuh"},
    {BuffType::Silence, "silence", "bungkam"},
    {BuffType::Root, "can't walk", "terpaku"},
    {BuffType::Disarm, "can't attack", "terlucuti"},
    {BuffType::Knockup, "in the air", "terlempar"},
    {BuffType::OrderedMovement, "follow the hero", "mengikuti pahlawan"},
    {BuffType::Leash, "can't go far", "terikat"},
    {BuffType::Track, "can't hide", "terlihat"},
    {BuffType::Banish, "gone", "lenyap"},
    {BuffType::ControlImmunity, "can't be stopped", "tak dapat ditahan"},
    {BuffType::BuffImmunity, "can't be hindered", "tak dapat dihambat"},
    {BuffType::PhysicalImmunity, "physical immunity", "kebal fisik"},
    {BuffType::MagicImmunity, "magic immunity", "kebal sihir"},
    {BuffType::Invulnerable, "can't be hurt", "tak dapat terluka"},
    {BuffType::DeathPrevention, "can't die", "tak dapat mati"},
    {BuffType::Invisible, "can't be seen", "tak terlihat"},
    {BuffType::DamageOverTime, "|Value{0}|damage each |TickInterval{0}|s", "luka |Value{0}|tiap |TickInterval{0}|dtk"},
    {BuffType::HealOverTime, "|Value{0}|HP each |TickInterval{0}|s", "|Value{0}|HP tiap |TickInterval{0}|dtk"},
    {BuffType::MoveSpeedModifierPercentage, "speed {1}|ValuePercentage{0}|", "kecepatan {1}|ValuePercentage{0}|"},
    {BuffType::AttackSpeedModifierPercentage, "attack speed {1}|ValuePercentage{0}|",
     "kecepatan serang {1}|ValuePercentage{0}|"},
    {BuffType::AttackDamageModifier, "attack damage {1}|Value{0}|", "kekuatan serang {1}|Value{0}|"},
    {BuffType::AttackDamageModifierStack, "attack damage {1}|Value{0}|", "kekuatan serang {1}|Value{0}|"},
    {BuffType::AttackDamageModifierPercentage, "attack damage {1}|ValuePercentage{0}|",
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
    {BuffType::TrueVision, "sees who hides", "melihat yang bersembunyi"},
};

/// What a skill's good or bad buffs do, and for how long: "stun (0.8 s), speed -20% (2 s)". Names the first `most` of
/// them in the order of `Effects`, as there isn't room for more.
Words DescribeBuffs(SkillId skill, BuffDisposition disposition, int most) {
    std::vector<std::pair<BuffId, Json>> buffs;
    // Collects the wanted buffs first, since they come in the order of the skill's list and have
    // to be told in that of Effects.
    for (const BuffId id : BuffData::ListOf(NameOf(skill))) {
        Json buff = MakeBuff(id);
        const bool isWanted = buff["Disposition"].ToText() == NameOf(disposition) && !BuffData::IsBurden(id);
        if (isWanted) buffs.emplace_back(id, std::move(buff));
    }
    Words list;
    // The effects are the outer loop so that rank goes before the list's order. Two buffs of the
    // same type are both told, and each uses up one of `most`.
    for (const auto& effect : Effects) {
        for (const auto& [id, buff] : buffs) {
            if (buff["Type"].ToText() != NameOf(effect.type) || most == 0) continue;
            --most;
            // The last digit of the id is the buff's number and the rest its skill's: 20013
            // becomes ^BS^2001^3, the form in which the special texts below name their figures.
            const std::string name = Format("^BS^{0}^{1}", int(id) / 10, int(id) % 10);
            // Judged by the first level alone. A negative figure brings its own minus, so it gets
            // no sign here.
            const char* sign = AtLevel(buff["Value"], 1).ToFloat() > 0 ? "+" : "";
            // Adds one effect with its time, after a comma if it isn't the first. Buff 8021 with a
            // speed bonus gives “speed +|ValuePercentage^BS^802^1|(|Duration^BS^802^1|s)”. A buff
            // without a Duration is told as lasting for good.
            const auto tell = [&](std::string& text, const char* pattern, const char* second, const char* always) {
                const std::string told = Format(pattern, name, sign);
                const std::string time = buff["Duration"].Exists() ? "|Duration" + name + "|" + second : always;
                text += (text.empty() ? "" : ", ") + told + (told.ends_with('|') ? "(" : " (") + time + ")";
            };
            // Both languages are filled together, so one is empty exactly when the other is;
            // DescribeSkill relies on that and tests the English alone.
            tell(list[0], effect.english, "s", "for good");
            tell(list[1], effect.indonesian, "dtk", "seterusnya");
        }
    }
    return list;
}

// ---- Skills ----

/// What a skill does, by its kind. {0} is its damage.
constexpr struct Manner {
    // The trailing fields may be left out of a row and then take their defaults, so they have to
    // stay last.
    std::string_view kind;
    const char *name, *indonesianName;
    // Besides {0}, a description can use {1} for healing and {2} for the bare share of a strength.
    // An empty one, as Boon has, leaves the telling to the buffs, and DescribeSkill then names up
    // to four of each sort instead of two.
    const char *description, *indonesianDescription;
    /// Who gets its good buffs, and its bad ones.
    const char *friends = "The hero", *indonesianFriends = "Pahlawan";
    // Follows “ ” and precedes a colon in the finished text, so it has to read as a heading:
    // “Enemies: stun (…).”
    const char *enemies = "Enemies", *indonesianEnemies = "Lawan";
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
    {"Charge", "Charge", "Serudukan", "Deals {0}damage, and up to |MaxChargeDamage|{2}the longer it is held.",
     "Memberi luka {0}poin, dan makin lama ditahan makin keras, sampai |MaxChargeDamage|{2}poin."},
    {"Rescue", "Rescue", "Pertolongan", "Takes the hero to a friend, wherever he is.",
     "Membawa pahlawan ke seorang kawan, di mana pun ia berada."},
    {"Verdict", "Verdict", "Vonis", "Hits a hero who is seen, however far away, for {0}damage.",
     "Menghantam pahlawan yang terlihat, sejauh apa pun, dan memberi luka {0}poin."},
    {"Boon", "Blessing", "Restu", "", "", "The hero and friends near", "Pahlawan dan kawan di dekatnya", "Enemies near",
     "Lawan di dekatnya"},
    {"Mend", "Balm", "Penawar", "Heals all friends in an area by {1}HP.",
     "Memulihkan {1}HP semua kawan di suatu tempat.", "The hero and friends there", "Pahlawan dan kawan di sana",
     "Enemies there", "Lawan di sana"},
    {"Gift", "Gift", "Bakat", "The last of four quick attacks deals {0}more damage.",
     "Serangan terakhir dari empat serangan beruntun menambah luka {0}poin."},
    {"Guard", "Gift", "Bakat", "Works below |HPThreshold| of his HP, then rests.",
     "Bekerja di bawah |HPThreshold| HP, lalu beristirahat."},
};

/// Skills that do something else than their kind's. {0} is their damage, {1} what they heal.
constexpr struct {
    // Takes the place of the kind's description only; the name still comes from the kind. Unless
    // isAll is set, the further sentences are added as usual.
    SkillId id;
    // A figure can belong to another skill if its name says so: SKI02303 tells the damage of its
    // shots with |Damage^S^2313|.
    const char *english, *indonesian;
    /// Whether that tells of their buffs, too.
    bool isAll = false;
} Special[] = {
    {SkillId::SKI00802,
     "Binds the hero to one friend, and heals him by {1}HP. Both: speed +|ValuePercentage^BS^802^1|(|Duration^BS^802^1|s).",
     "Mengikat pahlawan dengan satu kawan, dan memulihkan {1}HP-nya. Keduanya: kecepatan +|ValuePercentage^BS^802^1|(|Duration^BS^802^1|dtk).",
     true},
    {SkillId::SKI01402, "A wall rises across the way and deals {0}damage.",
     "Dinding muncul melintangi jalan dan memberi luka {0}poin."},
    {SkillId::SKI02001,
     "Hits one enemy for {0}damage, and marks him. Who has four marks already can't walk for |Duration^BS^2001^3|s.",
     "Menghantam satu lawan, memberi luka {0}poin, dan menandainya. Dengan empat tanda ia tak dapat berjalan "
     "|Duration^BS^2001^3|dtk.",
     true},
    {SkillId::SKI02213, "Leaps ahead and deals {0}damage.", "Melompat maju dan memberi luka {0}poin."},
    {SkillId::SKI02303, "An eagle flies ahead, and four shots follow, each for |Damage^S^2313||AD^S^2313|damage.",
     "Elang terbang di depan, disusul empat tembakan, masing-masing memberi luka |Damage^S^2313||AD^S^2313|poin.",
     true},
    {SkillId::SKI02313, "Flies along a line and deals {0}damage.", "Melesat lurus dan memberi luka {0}poin."},
};

/// The skills that lead to a hero's other body, and back.
constexpr struct {
    // Added after a special text too, unless that is marked isAll: SKI02213 has a row in both
    // tables and gets both sentences.
    SkillId id;
    const char *english, *indonesian;
} Transformations[] = {
    {SkillId::SKI00503, " Then the hero changes body, reach and skills.",
     " Lalu pahlawan berganti tubuh, jangkauan, dan jurus."},
    {SkillId::SKI00513, " Then the hero changes body, reach and skills.",
     " Lalu pahlawan berganti tubuh, jangkauan, dan jurus."},
    {SkillId::SKI02203, " For |Duration^BS^2203^1|s the hero has another body and other skills.",
     " Selama |Duration^BS^2203^1|dtk pahlawan bertubuh dan berjurus lain."},
    {SkillId::SKI02213, " Then the hero has his own body and skills again.",
     " Lalu tubuh dan jurus pahlawan kembali seperti semula."},
};

/// How many further skills follow by themselves.
int CountSequels(SkillId skill) {
    // Follows the chain from skill to skill and adds up the times: one sequel that itself has one
    // gives 2. It ends at a skill without a row, so the rows must not lead back in a circle.
    const auto sequel = std::ranges::find(Peers::Sequels, skill, &Peers::Sequel::first);
    return sequel == std::end(Peers::Sequels) ? 0 : sequel->times + CountSequels(sequel->next);
}

/// What a skill's document adds to its kind.
Words DescribeMore(const Json& skill) {
    // Each key that exists adds a sentence, so the order of the checks is the order of reading.
    // Every sentence begins with a space to fit behind what is there.
    Words more;
    const auto has = [&](const char* key) { return skill[key].Exists(); };
    if (has("MaxCount")) {
        more = more + Words{" It waits |Duration|s for who steps on it.", " Menunggu |Duration|dtk sampai terinjak."};
    }
    if (has("LostHPPercentage")) {
        // The document holds a fraction, so 0.1 is written as 10 percent.
        const std::string share = WriteLevels(skill["LostHPPercentage"], 100);
        more = more + Words{" " + share + "percent of the HP that he has lost are added.",
                            " Ditambah " + share + "persen dari HP-nya yang hilang."};
    }
    if (has("MaxChainTarget")) {
        more = more + Words{" It leaps on to |MaxChainTarget|enemies in all.",
                            " Melompat terus sampai |MaxChainTarget|lawan."};
    }
    if (has("DamagePerTick")) {
        // Without a targeting shape the damage over time is told as the hero's trail, otherwise as
        // burning ground. The second half of the sentence, with the figures, is shared.
        const bool isTrail = skill["TargetingShape"].ToText() == NameOf(SkillTargetingShape::None);
        more = more + (isTrail ? Words{" The hero leaves a trail", " Pahlawan meninggalkan jejak"}
                               : Words{" The ground burns", " Tanah terbakar"});
        more = more + Words{": |DamagePerTick|damage each |TickInterval|s (|Duration|s).",
                            ": luka |DamagePerTick|tiap |TickInterval|dtk (|Duration|dtk)."};
    }
    if (has("Passive") && has("Damage") && has("Cooldown")) {
        more = more + Words{" Then it rests.", " Lalu ia beristirahat."};
    }
    if (has("RechargeTime")) {
        // Scaled from thousandths to whole seconds: 12000 is written as 12.
        const std::string time = WriteLevels(skill["RechargeTime"], 0.001);
        more = more + Words{" |MaxCharges|charges, a new one each " + time + "s.",
                            " |MaxCharges|kali, terisi lagi tiap " + time + "dtk."};
    }
    return more;
}

Words DescribeSkill(SkillId id, const Manner& manner) {
    const Json skill = MakeSkill(id);
    // Names the strength that the damage or healing grows with. A skill whose document has
    // APPercentage counts as |AP|, even if it has the other as well.
    const std::string share = skill["APPercentage"].Exists() ? "|AP|" : "|AD|";
    const auto special = std::ranges::find(Special, id, [](const auto& row) { return row.id; });
    const bool isSpecial = special != std::end(Special);
    Words text{manner.description, manner.indonesianDescription};
    if (isSpecial) text = {special->english, special->indonesian};
    // Done before anything is added, so that just the table's own text is treated as a pattern.
    // For a skill with |AD|, {0} becomes “|Damage||AD|”.
    for (std::string& each : text) each = Format(each, "|Damage|" + share, "|Heal|" + share, share);
    // Such a text is complete: sequels, changes of body and buffs are not added to it.
    if (isSpecial && special->isAll) return text;
    text = text + DescribeMore(skill);
    // There are wordings for one and for two further skills, so a chain in Sequels that adds up to
    // more needs a third.
    if (const int count = CountSequels(id); count > 0) {
        text = text + (count == 1 ? Words{" Then once more.", " Lalu sekali lagi."}
                                  : Words{" Then twice more.", " Lalu dua kali lagi."});
    }
    for (const auto& [cause, english, indonesian] : Transformations) {
        if (cause == id) text = text + Words{english, indonesian};
    }
    const auto add = [&](BuffDisposition disposition, const char* english, const char* indonesian) {
        // The limit holds for good and bad buffs separately, so a skill with a description can
        // name two of each.
        const Words buffs = DescribeBuffs(id, disposition, manner.description[0] ? 2 : 4);
        if (buffs[0].empty()) return;
        text = text + Words{Format(" {0}: {1}.", english, buffs[0]), Format(" {0}: {1}.", indonesian, buffs[1])};
    };
    add(BuffDisposition::Negative, manner.enemies, manner.indonesianEnemies);
    add(BuffDisposition::Positive, manner.friends, manner.indonesianFriends);
    // Reached with an empty text when the kind has no description and nothing else was found to
    // tell.
    if (text[0].empty()) return {"Strengthens the hero.", "Menguatkan pahlawan."};
    // Removes the space that the first sentence brings along when the kind has no description of
    // its own.
    for (std::string& each : text) each.erase(0, each.find_first_not_of(' '));
    return text;
}

/// A skill's name follows from its kind, and from its place on the skill bar.
void PackSkillTexts(Packer& out) {
    // English puts the word before the name and Indonesian behind it, so the spaces sit on
    // opposite sides: a Bolt at place 0 is “Quick Bolt” and “Panah Cepat”. A plan's place must lie
    // between 0 and 3.
    constexpr const char* Places[][2] = {
        {"Quick ", " Cepat"}, {"Deep ", " Dalam"}, {"Final ", " Pamungkas"}, {"Inner ", " Batin"}};
    out.AddTexts("skill", TextOf(SkillId::NONE),
                 {{"Name", "None", "Tidak Ada"}, {"Description", "Nothing.", "Tanpa jurus."}});
    for (const SkillId id : Engine::ValuesOf<SkillId>()) {
        const SkillPlan plan = PlanOf(id);
        // Ids without a kind get no text from this loop; NONE has its own above.
        if (plan.kind.empty()) continue;
        // The result is used without a test, so each kind that PlanOf can give needs a row in
        // Manners.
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
    // Rows have two parts here, not three: the English name is itself what the Indonesian is found
    // by, so it has to match to the letter, capitals included.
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
