// The buffs. What a buff does follows from the end of its name; its values grow with the level of its skill.
//
// Times are in seconds. Values are in the unit of what they change: percent, points, centimetres.
#include "content/Packer.h"
#include "content/game/Notation.h"
#include "content/game/Skills.h"
#include "game/BuffType.h"
#include "game/Parameters.h"
#include "game/ids/BuffId.h"
#include "game/tables/BuffData.h"

namespace Content {

namespace {

using namespace Game;
using Engine::Json;

/// The good ones go to friends, the bad ones to enemies, and the last ones to nobody by themselves: some tell a unit's
/// state, others add to a buff of the same skill what that does already.
constexpr const char *Good = "Disposition Positive", *Bad = "Disposition Negative", *Unseen = "Flag Hidden|NoVisualFX";

/// What buffs do, by the last words of their names. A row with a buff's whole name goes before the others.
constexpr struct {
    // Compared for equality and with regard to case, so "Stun" doesn't catch a buff that ends in
    // "SelfStun", and "INVULNERABLE" and "Invulnerable" are two rows, of 3 seconds and of 1.
    // RuleOf cuts names only at underscores, so a row can match only a whole name or what follows
    // one of its underscores.
    std::string_view words;
    // One of Good, Bad and Unseen, written in the same notation as the parameters and applied
    // before them. Unseen sets a Flag and no Disposition. No row with Unseen names a Flag in its
    // parameters as well; before adding one that does, look at how Extend joins two values of the
    // same key.
    const char* disposition;
    // Pairs of a key and a value, parted by commas; flags are joined by "|". Two numbers with dots
    // between them, as in 30..90, are the bounds for a value that grows with the level, and
    // MakeBuff tells Extend how many levels there are. A single number stays the same at all
    // levels.
    const char* parameters;
} Rules[] = {
    // General ones
    {"SKI02001_Mark", Bad, "Type Marked, MaxStack 4, Duration 8, Flag Stack, BuffViewFlag Ground"},
    {"SKI01101_Poison", Bad, "Type DamageOverTime, Value 30..90, TickInterval 1, Duration 4"},
    {"SKI02702_ControlImmunity", Good, "Type ControlImmunity, Duration 2.5"},
    {"UNTARGETABLE", Good, "Type Untargetable, Duration 1"},
    {"ASSIST", Unseen, "Type Assist, Duration 10"},
    {"INVULNERABLE", Good, "Type Invulnerable, Duration 3"},
    {"LINGER", Unseen, "Type Empty, Duration 5"},
    {"CHANGEFORM", Unseen, "Type ChangeForm, Duration 1"},
    {"RAKSATRIYA_TRANSITION", Unseen, "Type Uncontrollable, Duration 1"},
    {"ROTATION_LOCK", Unseen, "Type RotationLock, Duration 1"},
    {"FOUNTAIN_HPRegenPercentage", Good,
     "Type HpRegenPercentage, Group Fountain, Value 10, TickInterval 1, Duration 1.5"},
    {"FOUNTAIN_ManaRegenPercentage", Good,
     "Type MpRegenPercentage, Group Fountain, Value 10, TickInterval 1, Duration 1.5"},
    {"FOUNTAIN_MovespeedPercentage", Good, "Type MoveSpeedModifierPercentage, Group Fountain, Value 50, Duration 3"},
    {"TWR_DamageReduction", Good, "Type DamageReductionPercentage, Value 60, Flag AffectBuilding|Unpurgeable"},
    {"TWR_TrueVision", Good, "Type TrueVision, Flag Aura|AffectBuilding|Unpurgeable"},
    {"MEGA_AttackDamage_Buff", Good, "Type AttackDamageModifier, Value 40, Flag AffectBuilding|Unpurgeable"},
    {"MEGA_Armor_Buff", Good, "Type ArmorModifier, Value 15, Flag AffectBuilding|Unpurgeable"},
    {"MEGA_MaxHP_Buff", Good, "Type MaxHpModifier, Value 1500, Flag AffectBuilding|Unpurgeable"},

    // Buffs that keep a hero from acting
    {"SKI00101_Stun", Bad, "Type Stun, Group SKI00101, Duration 0.8..1.4, BuffViewFlag Overhead"},
    {"Stun", Bad, "Type Stun, Duration 0.8..1.4, BuffViewFlag Overhead"},
    {"StunPlus", Unseen, "Type Stun, Duration 1.6..2.2"},
    {"SelfStun", Bad, "Type Stun, Duration 0.5, BuffViewFlag Overhead"},
    {"Snap", Unseen, "Type Stun, Duration 0.4"},
    {"Freeze", Bad, "Type Stun, Duration 1.0..1.6, BuffViewFlag Ground"},
    {"Petrify", Bad, "Type Stun, Duration 1, BuffViewFlag Ground"},
    {"Paralyze", Bad, "Type Root, Duration 0.6..1.2, BuffViewFlag Ground"},
    {"Knockup", Bad, "Type Knockup, Duration 0.8, KnockUpHeight 2, AirTimePercentage 30"},
    {"Silence", Bad, "Type Silence, Duration 1.2..1.8, BuffViewFlag Overhead"},
    {"SelfSilence", Bad, "Type Silence, Duration 1, Flag Unpurgeable"},
    {"Disarm", Bad, "Type Disarm, Duration 1.2..1.8, BuffViewFlag Overhead"},
    {"SelfDisarm", Bad, "Type Disarm, Duration 1, Flag Unpurgeable"},
    {"Root", Bad, "Type Root, Duration 1.0..1.6, BuffViewFlag Ground"},
    {"SelfRoot", Bad, "Type Root, Duration 1, Flag Unpurgeable"},
    {"Charm", Bad, "Type OrderedMovement, Duration 1.0..1.5, BuffViewFlag Ground"},
    {"Leash", Bad, "Type Leash, Duration 3, BuffViewFlag Ground"},
    {"Coil", Bad, "Type Leash, Duration 3, BuffViewFlag Ground"},
    {"Uncontrollable", Unseen, "Type Uncontrollable, Duration 0.6"},
    {"RotationLock", Unseen, "Type RotationLock, Duration 1"},
    {"FrontalMovement", Unseen, "Type FrontalMovement, Duration 2"},
    {"Teleport", Unseen, "Type Uncontrollable, Duration 1"},

    // Speed
    {"Slow", Bad, "Type MoveSpeedModifierPercentage, Value -20..-40, Duration 2, BuffViewFlag Ground"},
    {"ChargingSlow", Unseen, "Type MoveSpeedModifierPercentage, Value -40, Duration 2"},
    {"MovementSlow", Bad, "Type MoveSpeedModifierPercentage, Value -15, Duration 1.5"},
    {"Frostbite", Bad, "Type MoveSpeedModifierPercentage, Value -60, Duration 2, BuffViewFlag Ground"},
    {"SlowStack", Unseen, "Type MoveSpeedModifierPercentageStack, Value -8, MaxStack 5, Duration 3"},
    {"Speed", Good, "Type MoveSpeedModifierPercentage, Value 20..35, Duration 2.5, BuffViewFlag Ground"},
    {"ExitBattleSpeed", Good, "Type MoveSpeedModifier, Value 40, Duration 5, Flag Unpurgeable"},
    {"Mount", Good, "Type MoveSpeedModifierPercentage, Value 60, Duration 60, Flag RemoveOnHit, BuffViewFlag Ground"},
    {"AttackSpeed", Good, "Type AttackSpeedModifierPercentage, Value 25..50, Duration 5"},
    {"AttackSpeedStack", Good, "Type AttackSpeedModifierPercentage, Value 10..20, MaxStack 5, Duration 4, Flag Stack"},
    {"AttackSpeedReduction", Bad, "Type AttackSpeedModifierPercentage, Value -20..-40, Duration 2.5"},
    {"AttackSpeedSlow", Bad, "Type AttackSpeedModifierPercentage, Value -25, Duration 1.5"},
    {"NegateEquipmentAttackSpeed", Unseen, "Type Empty"},

    // Attack
    {"AttackDamage", Good, "Type AttackDamageModifier, Value 20..60, Duration 5"},
    {"AttackDamagePercentage", Good, "Type AttackDamageModifierPercentage, Value 15..30, Duration 5"},
    {"AttackDamageStack", Good, "Type AttackDamageModifierStack, Value 5..10, MaxStack 10, Duration 5, Flag Stack"},
    {"AttackDamagePercentageStack", Unseen,
     "Type AttackDamageModifierPercentageStack, Value 4..8, MaxStack 5, Duration 5"},
    {"AttackRange", Good, "Type AttackRangeModifier, Value 100..200, Duration 5"},
    {"AttackChase", Unseen, "Type AttackChase, Duration 2"},
    {"NormalAttackSplash", Good, "Type NormalAttackAoEModifier, Value 200, Duration 5"},
    {"NormalAttackBonus", Good, "Type AttackDamageModifier, Value 60, Duration 5"},
    {"CritChance", Good, "Type CriticalChanceModifier, Value 10..25, Duration 5"},
    {"CritChanceBonus", Good, "Type CriticalChanceModifier, Value 15, Duration 4"},
    {"ExtraDamage", Good, "Type AttackDamageModifier, Value 30..80, Duration 4"},
    {"Enhancement", Good, "Type AttackDamageModifierPercentage, Value 20..40, Duration 5"},
    {"EnergizedPower", Good, "Type AbilityPowerModifierStack, Value 10..25, MaxStack 4, Duration 6, Flag Stack"},
    {"EPAS0104_Poison", Bad, "Type DamageOverTime, Value 15, TickInterval 1, Duration 3"},
    {"Predator", Good, "Type AttackDamageModifierStack, Value 4, MaxStack 20, Flag Stack|PersistOnDeath"},
    {"LifestealBonus", Good, "Type LifestealModifier, Value 10, Duration 5"},
    {"MagicAmplify", Good, "Type AbilityPowerModifier, Value 20, Duration 4"},
    {"MagicBurst", Good, "Type AbilityPowerModifier, Value 80, Duration 4"},
    {"GradualAPBonus", Good, "Type AbilityPowerModifierStack, Value 6, MaxStack 10, Flag Stack|PersistOnDeath"},
    // It comes with the bonus above, whose icon counts for both.
    {"GradualManaBonus", Good, "Type MaxManaModifierStack, Value 20, MaxStack 10, Flag Stack|PersistOnDeath|Hidden"},

    // Damage over time
    {"Poison", Bad, "Type DamageOverTime, Value 15..45, TickInterval 1, Duration 4"},
    {"Burn", Bad, "Type DamageOverTime, Value 20..50, TickInterval 1, Duration 3, BuffViewFlag Ground"},
    {"Bleed", Bad, "Type DamageOverTime, Value 15..50, TickInterval 0.5, Duration 2"},
    {"BurningAura", Bad, "Type DamageOverTime, Value 15..40, TickInterval 1, Duration 3, BuffViewFlag Ground"},
    {"MagicDOT", Bad, "Type DamageOverTime, Value 25, TickInterval 1, Duration 3"},
    {"Corruption", Bad, "Type DamageOverTime, Value 20..60, TickInterval 1, Duration 3, BuffViewFlag Ground"},

    // Defence
    {"Shield", Good, "Type Shield, Value 100..320, Duration 4, BuffViewFlag Ground"},
    {"Armor", Good, "Type ArmorModifier, Value 15..40, Duration 5"},
    {"ArmorReductionStack", Bad, "Type ArmorModifierStack, Value -4..-8, MaxStack 5, Duration 4, Flag Stack"},
    {"MagicDefReductionStack", Bad, "Type MagicDefenseModifierStack, Value -4..-8, MaxStack 5, Duration 4, Flag Stack"},
    {"AllDamageReductionPercentage", Good, "Type AllDamageReductionPercentage, Value 15..30, Duration 4"},
    {"AllDamageReductionPercentageProc", Unseen, "Type AllDamageReductionPercentage, Value 25..45, Duration 2"},
    {"StatusUp", Good, "Type AllStatusModifier, Value 10..20, Duration 5"},
    {"StatusResist", Good, "Type ControlImmunity, Duration 2"},
    {"ControlImmunity", Good, "Type ControlImmunity, Duration 1.5"},
    {"Immunity", Good, "Type BuffImmunity, Duration 2"},
    {"ConditionalImmunity", Good, "Type MagicImmunity, Duration 2.5"},
    {"PierceImmunity", Good, "Type PhysicalImmunity, Duration 2.5"},
    {"Invulnerable", Good, "Type Invulnerable, Duration 1"},
    {"Immortality", Good, "Type DeathPrevention, Group SKI00103, Duration 3..5, BuffViewFlag Ground"},
    {"DeathPrevention", Good, "Type DeathPrevention, Duration 3"},
    {"CounterStance", Good, "Type DamageReductionPercentage, Value 50, Duration 1.5"},
    {"MaxHP", Good, "Type MaxHpModifierPercentage, Value 4..10, Duration 8"},
    {"MaxHPOverride", Unseen, "Type MaxHpOverride, Duration 3"},
    {"Vital", Bad, "Type Marked, MaxStack 4, Duration 5, Flag Stack, BuffViewFlag Ground"},
    {"Banish", Good, "Type Banish, Duration 1"},
    {"Invisible", Good, "Type Invisible, Duration 3"},

    // Health and mana
    {"Heal", Good, "Type HealOverTime, Value 20..60, TickInterval 0.5, Duration 2"},
    {"HealOverTime", Good, "Type HealOverTime, Value 20..60, TickInterval 1, Duration 4"},
    {"HPRegenAmplification", Good, "Type RegenModifierPercentage, Value 30..60, Duration 8"},
    {"HPRegenPercentage", Good, "Type HpRegenPercentage, Value 3, TickInterval 1, Duration 6"},
    {"ManaRegenPercentage", Good, "Type MpRegenPercentage, Value 3, TickInterval 1, Duration 6"},
    {"LevelUpHPRegen", Good, "Type HpRegenPercentage, Value 5, TickInterval 1, Duration 4"},
    {"LevelUpManaRegen", Good, "Type MpRegenPercentage, Value 5, TickInterval 1, Duration 4"},
    {"Regen", Good, "Type HpRegenPercentage, Value 2, TickInterval 1, Duration 5, Flag Unpurgeable"},
    {"HealingReduction", Bad, "Type HealingModifier, Value -40, Duration 3"},

    // Sight and marks
    {"TrueVision", Good, "Type TrueVision, Duration 8"},
    {"Track", Bad, "Type Track, Duration 5, BuffViewFlag Ground"},
    {"Mark", Bad, "Type Marked, MaxStack 3, Duration 5, Flag Stack, BuffViewFlag Ground"},
    {"WarningMarker", Bad, "Type Marked, Duration 3, BuffViewFlag Ground"},
    {"Transform", Unseen, "Type ChangeForm, Duration 8"},
    {"Stack", Good, "Type Marked, MaxStack 5, Duration 6, Flag Stack"},
    {"KillStack", Good, "Type AttackDamageModifierStack, Value 3, MaxStack 20, Flag Stack|PersistOnDeath"},
    {"ShotCount", Good, "Type Marked, MaxStack 4, Duration 1.5, Flag Stack"},
    {"Charge", Good, "Type Marked, MaxStack 100, Duration 10, Flag Stack"},
    {"CooldownIndicator", Good, "Type CooldownIndicator, Flag Unpurgeable|PersistOnDeath|NoVisualFX"},

    // Items
    {"JungleStackAD", Good, "Type AttackDamageModifierStack, Value 2, MaxStack 30, Flag Stack|PersistOnDeath"},
    {"JungleStackAP", Good, "Type AbilityPowerModifierStack, Value 3, MaxStack 30, Flag Stack|PersistOnDeath"},
    {"JungleStackHP", Good, "Type MaxHpModifierStack, Value 15, MaxStack 30, Flag Stack|PersistOnDeath"},
    {"JungleStackArmor", Good, "Type ArmorModifierStack, Value 1, MaxStack 30, Flag Stack|PersistOnDeath|Hidden"},
    {"JungleStackMagicDef", Good,
     "Type MagicDefenseModifierStack, Value 1, MaxStack 30, Flag Stack|PersistOnDeath|Hidden"},
    {"MidasAura", Good, "Type BonusGoldFromMinion, Value 20, BonusGold 20, Flag Aura, Duration 6"},
    {"BlessingArmor", Good, "Type ArmorModifier, Value 15, Flag Aura, Duration 6"},
    {"BlessingMagicDef", Good, "Type MagicDefenseModifier, Value 15, Flag Aura, Duration 6"},
    {"BlessingAD", Good, "Type AttackDamageModifier, Value 15, Flag Aura, Duration 6"},
    {"BlessingAP", Good, "Type AbilityPowerModifier, Value 25, Flag Aura, Duration 6"},
    {"BlessingLifesteal", Good, "Type LifestealModifier, Value 8, Flag Aura, Duration 6"},

    // Temples
    {"Capturing", Unseen, "Type Empty"},
    {"Stone", Good, "Type AllStatusModifier, Value 5, Duration 90"},
    {"Fire", Good, "Type AllStatusModifier, Value 5, Duration 90"},
    {"Wind", Good, "Type AllStatusModifier, Value 5, Duration 90"},
    {"Water", Good, "Type AllStatusModifier, Value 5, Duration 90"},
    {"Indicator", Good, "Type CooldownIndicator, Flag NoVisualFX"},
    {"ManaCostReduction", Good, "Type CooldownReductionModifier, Value 10, Duration 90"},
    {"ArtifactVision", Good, "Type TrueVision, Duration 10"},
    {"ArtifactInvulnerable", Good, "Type Invulnerable, Duration 3"},
};

/// The buffs of white runes. Those without a duration last for the whole match.
constexpr struct {
    // Looked up before the rules by name, so a buff with a row here never reaches RuleOf. A rune
    // with several buffs needs a row for each: RUN9030, RUN9031 and RUN9032 stand side by side. A
    // rune's buff that is left out falls through to RuleOf, which throws for a name such as
    // RUN9031, as no rule has it and there is no underscore to cut at.
    BuffId id;
    // Holds no ranges, because MakeBuff passes no number of levels along with it. A row that gives
    // a Flag names WhiteRune again, although MakeBuff has set that one already, so the buff keeps
    // it even where a later Flag takes the place of an earlier one. Do the same in new rows.
    const char* parameters;
} WhiteRunes[] = {
    {BuffId::RUN9000, "Type AllStatusModifier, Value 5, Duration 60"},
    {BuffId::RUN9010, "Type AttackSpeedModifierPercentage, Value 15, Duration 4"},
    {BuffId::RUN9020, "Type Shield, Value 120, Duration 4"},
    {BuffId::RUN9030, "Type RUN9030BuffGiver, Value 5, Duration 20, Flag WhiteRune|Hidden"},
    {BuffId::RUN9031, "Type AttackDamageModifier, Value 15, Duration 20"},
    {BuffId::RUN9032, "Type AbilityPowerModifier, Value 25, Duration 20"},
    {BuffId::RUN9040, "Type MoveSpeedModifierPercentage, Value 10, Duration 3"},
    {BuffId::RUN9050, "Type BonusGoldFromKsatriya, Value 10, Flag WhiteRune|PersistOnDeath"},
    {BuffId::RUN9060, "Type BonusGoldFromMinion, Value 2, Flag WhiteRune|PersistOnDeath"},
    {BuffId::RUN9070, "Type BonusGoldFromCreep, Value 5, Flag WhiteRune|PersistOnDeath"},
    {BuffId::RUN9080, "Type HpRegen, Value 10, TickInterval 1, Duration 5"},
    {BuffId::RUN9090, "Type MpRegen, Value 10, TickInterval 1, Duration 5"},
    {BuffId::RUN9100, "Type CooldownReductionModifier, Value 5, Flag WhiteRune|PersistOnDeath"},
    {BuffId::RUN9110, "Type LifestealModifier, Value 6, Flag WhiteRune|PersistOnDeath"},
    {BuffId::RUN9120, "Type SpellVamp, Value 6, Flag WhiteRune|PersistOnDeath"},
    {BuffId::RUN9130, "Type AllDamageReductionPercentage, Value 10, Duration 3"},
    {BuffId::RUN9140, "Type CriticalDamageModifier, Value 15, Flag WhiteRune|PersistOnDeath"},
    {BuffId::RUN9150, "Type DeathPrevention, Duration 1"},
};

/// The name of the picture: that of the skill, mantra, rune or item, or the buff's own.
std::string IconOf(BuffId id) {
    // Copied into a string because the parts cut from it are joined with + to other text, which a
    // string_view doesn't offer as readily.
    const std::string name(NameOf(id));
    // The part before the first underscore: "SKI00101_Stun" gives "SKI00101". Without an
    // underscore, find returns npos and substr takes the whole name, so "RUN9031" stays as it is.
    // The branch for runes then keeps the first six characters, "RUN903", and adds a 0, which
    // makes "BUFF_RUN9030", the same picture as for RUN9030 and RUN9032.
    const std::string source = name.substr(0, name.find('_'));
    // A passive shares its number with its item: "EPAS0104_Poison" is cut to "EPAS0104", loses its
    // first four letters and becomes "EQU0104". This has to return early, since the last line
    // doesn't know the prefix and would give back the buff's full name.
    if (source.starts_with("EPAS")) return "EQU" + source.substr(4);
    // One white rune gives several buffs, numbered after its own.
    if (source.starts_with("RUN") && id != BuffId::RUN9000) return "BUFF_" + source.substr(0, 6) + "0";
    // Buffs of one skill, combo or mantra share its picture, so the words after the underscore are
    // dropped. Others keep their whole name: "TMPL_Wind_Speed" doesn't shrink to "TMPL", which
    // would give all such buffs one picture. RUN9000 gets here too, because the line above leaves
    // it out, and is returned unchanged, without "BUFF_".
    return source.starts_with("SKI") || source.starts_with("CMB") || source.starts_with("MAN") ? source : name;
}

/// The row for a buff. Removes words from the beginning of its name until a row fits, as for "TMPL_Wind_Speed".
const auto& RuleOf(std::string_view name) {
    // Tries "TMPL_Wind_Speed", then "Wind_Speed", then "Speed", which has a row. The longest
    // ending wins wherever its row stands in the table, so "SKI00101_Stun" finds its own row and
    // not the one for "Stun". Words in the middle don't count: the row "Wind" isn't used here, as
    // "Wind" is never compared alone. The view only moves along the name and copies nothing.
    for (std::string_view words = name;; words.remove_prefix(words.find('_') + 1)) {
        // Searches from the top and stops at the first equal row, so of two rows with the same
        // words the lower one would have no effect.
        const auto rule = std::ranges::find(Rules, words, [](const auto& each) { return each.words; });
        // The reference stays valid after the return because Rules lives as long as the program.
        if (rule != std::end(Rules)) return *rule;
        // The last word had no row either. This check also ends the loop: without an underscore,
        // find returns npos, npos + 1 wraps around to 0, and the step would remove nothing and try
        // the same word forever. Throwing makes a new buff without a rule show up while the
        // content is packed, and not as a buff that does nothing.
        if (words.find('_') == words.npos)
            throw std::logic_error("Nothing says what the buff " + std::string(name) + " does");
    }
}

// Writes one document for each buff that BuffData lists, under the buff's own name. The exception
// from RuleOf isn't caught here, so a single buff without a rule ends the whole pass and the ones
// after it aren't written.
void PackBuffs(Packer& out) {
    for (const BuffId id : BuffData::GetAll()) out.AddJson("data/buff", std::string(NameOf(id)), MakeBuff(id));
}
CONTENT(PackBuffs);

}  // namespace

// Builds the document in layers: a neutral base, then the disposition, then the parameters of the
// row, and the picture at the end. It stands outside the unnamed namespace, so other files can
// link to it, and it throws what RuleOf throws.
Json MakeBuff(BuffId id) {
    // The same enum that the base document is made for, so that the base and what Extend adds to
    // it share one set of keys.
    const Engine::EnumInfo& keys = Engine::InfoOf<BuffParameter>();
    // The beginning of the name decides on the levels and its end on the rule, so renaming a buff
    // can change both.
    const std::string_view name = NameOf(id);
    // Skills 1 and 2 have 6 levels. The third one, the ultimate, has 3, and the fourth grows with it.
    const int levels = name.starts_with("SKI") ? (static_cast<int>(id) / 10 % 10 <= 2 ? 6 : 3) : 1;
    // Gives each buff a Disposition from the start. Rows with Unseen rely on it, since they set
    // flags only and would otherwise have none.
    Json buff = Document<BuffParameter>("Disposition None");
    // Searches by id and not by name, so white runes need no words in Rules.
    const auto white = std::ranges::find(WhiteRunes, id, [](const auto& each) { return each.id; });
    if (white != std::end(WhiteRunes)) {
        // What white runes have in common, set first so that the rows needn't repeat the
        // disposition and a row's own parameters come on top.
        Extend(buff, keys, "Disposition Positive, Flag WhiteRune");
        Extend(buff, keys, white->parameters);
    } else {
        // RuleOf runs twice for one buff, here and below, and finds the same row both times, as it
        // depends on nothing but the name. The disposition holds no ranges and so needs no levels.
        Extend(buff, keys, RuleOf(name).disposition);
        // Only here do the levels matter. For a name that begins with SKI they follow from the
        // tens digit of the id's number: one ending in 23 gives 23 / 10 % 10 = 2 and so 6 levels,
        // one ending in 31 gives 3 and so 3 levels. Names with another beginning have 1 level,
        // even if their row holds a range, as "TMPL_Wind_Speed" does with 20..35.
        Extend(buff, keys, RuleOf(name).parameters, levels);
    }
    // The picture comes from the id alone, so the rows of both tables leave it out, and buffs that
    // share a rule can still have different pictures.
    return buff.Set("IconPath", IconOf(id));
}

}  // namespace Content
