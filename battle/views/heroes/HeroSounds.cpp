/*
 * Holds the sound names of single heroes in constant tables and looks them up by id. Hits, buffs
 * and both kinds of events share one search, which gives an empty name for an id without a row.
 * Casts are searched separately and give a pointer or null. One stacking buff bypasses its table,
 * since its sound depends on the count. The tables are constants, so the names and pointers handed
 * out stay valid while the program runs.
 */
#include "battle/views/heroes/HeroSounds.h"

#include <algorithm>
#include <array>
#include <iterator>

namespace Game {

namespace {

// One row of a table. With the id's type as a parameter, a buff's id can't be looked up among
// skills by mistake.
template <class Id>
struct SoundOf {
    Id id;
    std::string_view event;
};

// Takes the table by reference, so its size is deduced and std::end works. The search runs from
// the top and compares ids only: of two rows with the same id, the second is never reached. The
// end pointer must not be read, hence the empty name for an id that isn't found.
template <class Id, std::size_t Size>
std::string_view Find(const SoundOf<Id> (&sounds)[Size], Id id) {
    const auto* sound = std::ranges::find(sounds, id, &SoundOf<Id>::id);
    return sound == std::end(sounds) ? std::string_view() : sound->event;
}

using enum SkillId;

// The names can't be computed from the ids: SKI01611 uses "Skill01_OnHit_02", and SKI90113 and
// SKI90123 share the sound of SKI90103. A skill without a row, such as SKI00803, gets an empty
// name and not one built by a pattern.
constexpr SoundOf<SkillId> Hits[] = {
    {SKI00101, "Play_KSA001_Skill01_OnHit"},          {SKI00102, "Play_KSA001_Skill02_OnHit"},
    {SKI00301, "Play_KSA003_Skill01_OnHit"},          {SKI00302, "Play_KSA003_Skill02_OnHit"},
    {SKI00303, "Play_KSA003_Skill03_OnHit"},          {SKI00401, "Play_KSA004_Skill01_OnHit"},
    {SKI00402, "Play_KSA004_Skill02_OnHit"},          {SKI00403, "Play_KSA004_Skill03_OnHit"},
    {SKI00502, "Play_KSA005_Skill_02_Mermaid_OnHit"}, {SKI00511, "Play_KSA005_Skill_01_Levi_OnHit"},
    {SKI00512, "Play_KSA005_Skill_02_Levi_OnHit"},    {SKI00601, "Play_KSA006_Skill01_OnHit"},
    {SKI00602, "Play_KSA006_Skill02_OnHit"},          {SKI00603, "Play_KSA006_Skill03_OnHit"},
    {SKI00701, "Play_KSA007_Skill01_OnHit"},          {SKI00702, "Play_KSA007_Skill02_OnHit"},
    {SKI00703, "Play_KSA007_Skill03_OnHit"},          {SKI00801, "Play_KSA008_Skill01_OnHit"},
    {SKI00902, "Play_KSA009_Skill02_OnHit"},          {SKI00903, "Play_KSA009_Skill03_OnHit"},
    {SKI01001, "Play_KSA010_Skill01_OnHit"},          {SKI01002, "Play_KSA010_Skill02_OnHit"},
    {SKI01003, "Play_KSA010_Skill03_OnHit"},          {SKI01103, "Play_KSA011_Skill03_OnHit"},
    {SKI01104, "Play_KSA011_Passive_OnHit"},          {SKI01201, "Play_KSA012_Skill01_OnHit"},
    {SKI01202, "Play_KSA012_Skill02_OnHit"},          {SKI01301, "Play_KSA013_Skill01_OnHit"},
    {SKI01302, "Play_KSA013_Skill02_OnHit"},          {SKI01303, "Play_KSA013_Skill03_OnHit"},
    {SKI01401, "Play_KSA014_Skill01_OnHit"},          {SKI01402, "Play_KSA014_Skill02_OnHit_01"},
    {SKI01501, "Play_KSA015_Skill01_OnHit"},          {SKI01503, "Play_KSA015_Skill03_OnHit"},
    {SKI01601, "Play_KSA016_Skill01_OnHit_01"},       {SKI01602, "Play_KSA016_Skill02_OnHit"},
    {SKI01603, "Play_KSA016_Skill03_OnHit"},          {SKI01611, "Play_KSA016_Skill01_OnHit_02"},
    {SKI01702, "Play_KSA017_Skill02_OnHit"},          {SKI01703, "Play_KSA017_Skill03_OnHit"},
    {SKI01801, "Play_KSA018_Skill01_OnHit"},          {SKI01802, "Play_KSA018_Skill02_OnHit_01"},
    {SKI01803, "Play_KSA018_Skill03_OnHit"},          {SKI01901, "Play_KSA019_Skill01_OnHit_01"},
    {SKI01902, "Play_KSA019_Skill02_OnHit"},          {SKI01903, "Play_KSA019_Skill03_OnHit"},
    {SKI01911, "Play_KSA019_Skill01_OnHit_02"},       {SKI01921, "Play_KSA019_Skill01_OnHit_03"},
    {SKI02201, "Play_KSA022_Kid_Skill01_OnHit"},      {SKI02202, "Play_KSA022_Kid_Skill02_OnHit"},
    {SKI02211, "Play_KSA022_Ult_Skill01_OnHit"},      {SKI02212, "Play_KSA022_Ult_Skill02_OnHit"},
    {SKI02213, "Play_KSA022_Ult_Skill03_OnHit"},      {SKI02301, "Play_KSA023_Skill01_OnHit"},
    {SKI02302, "Play_KSA023_Skill02_OnHit"},          {SKI02313, "Play_KSA023_Skill03_OnHit"},
    {SKI02402, "Play_KSA024_Skill_02_OnHit"},         {SKI02601, "Play_KSA026_Skill01_OnHit"},
    {SKI02602, "Play_KSA026_Skill02_1_OnHit"},        {SKI02603, "Play_KSA026_Skill03_OnHit"},
    {SKI02612, "Play_KSA026_Skill02_2_OnHit"},        {SKI02701, "Play_KSA027_Skill01_OnHit02"},
    {SKI02703, "Play_KSA027_Skill03_OnHit"},          {SKI02801, "Play_KSA028_Skill01_OnHit"},
    {SKI02802, "Play_KSA028_Skill02_OnHit"},          {SKI02901, "Play_KSA029_Skill_01_OnHit"},
    {SKI02902, "Play_KSA029_Skill_02_OnHit"},         {SKI02903, "Play_KSA029_Skill_03_OnHit"},
    {SKI90101, "Play_KSA901_Skill_01_OnHit"},         {SKI90102, "Play_KSA901_Skill_02_OnHit"},
    {SKI90103, "Play_KSA901_Skill_03_OnHit"},         {SKI90113, "Play_KSA901_Skill_03_OnHit"},
    {SKI90123, "Play_KSA901_Skill_03_OnHit"},
};

// SKI02904_Stack has no row because OfBuff answers it before it searches here. The healing buff of
// SKI01402 takes "_OnHit_02", while the hit of that skill takes "_OnHit_01".
constexpr SoundOf<BuffId> Buffs[] = {
    {BuffId::SKI00901_AttackDamagePercentage, "Play_KSA009_Skill_01"},
    {BuffId::SKI01402_HealOverTime, "Play_KSA014_Skill02_OnHit_02"},
    {BuffId::SKI02904_Freeze, "Play_KSA029_Passive_Freezing"},
    {BuffId::SKI90104_TrueVision, "Play_KSA901_Passive"},
};

// One skill may have several rows, one for each event: SKI01502 sounds different for its feather
// and its dash.
constexpr SoundOf<SpecialSkillEventId> SkillEvents[] = {
    {SpecialSkillEventId::SKI01203_Burn, "Play_KSA012_Skill03_OnHit"},
    {SpecialSkillEventId::SKI01502_Feather, "Play_KSA015_Skill02_OnHit_01"},
    {SpecialSkillEventId::SKI01502_Dash, "Play_KSA015_Skill02_OnHit_02"},
    {SpecialSkillEventId::SKI02701_Heal, "Play_KSA027_Skill01_OnHit01"},
    {SpecialSkillEventId::SKI90103_Triangle_Damage, "Play_KSA901_Skill_03_HitGround"},
};

// A separate table, because these ids are of another enum; the type of the argument to OfEvent
// decides which table is searched.
constexpr SoundOf<SpeciallBuffEventId> BuffEvents[] = {
    {SpeciallBuffEventId::SKI01101_Poison, "Play_KSA011_Skill01_OnHit"},
    {SpeciallBuffEventId::SKI01802_Shield, "Play_KSA018_Skill02_OnHit_02"},
};

// Names for the table below.
constexpr bool CutShort = true, HeardUnseen = true;

// Rows that stop after the sound get false for both flags from the defaults in Cast. The flags go
// by position, so a row that sets the second must give the first too. SKI01711 has a row with two
// null names: FindCast returns that row and not null, so a caller has to check the names as well
// as the pointer.
constexpr HeroSounds::Cast Casts[] = {
    {SKI00602, "Skill02", "Play_KSA006_Skill_02_End"},
    {SKI00603, "Skill03", "Play_KSA006_Skill_03_A"},
    {SKI00803, "Skill03", "Play_KSA008_Skill_03_Start"},
    {SKI01003, "Skill03", "Play_KSA010_Skill_03_Start"},
    {SKI01203, "Skill03", "Play_KSA012_Skill_03_A"},
    {SKI01601, "Skill01", "Play_KSA016_Skill_01_A"},
    {SKI01611, "Skill11", "Play_KSA016_Skill_01_B"},
    {SKI01603, "Skill03", "Play_KSA016_Skill_03_A"},
    {SKI01701, "Skill01", "Play_KSA017_Skill_01_A"},
    {SKI01711, nullptr, nullptr},
    {SKI01901, "Skill01", "Play_KSA019_Skill_01_C"},
    {SKI01911, "Skill11", "Play_KSA019_Skill_01_A"},
    {SKI01921, "Skill21", "Play_KSA019_Skill_01_B"},
    {SKI02301, "Skill01", "Play_KSA023_Skill_01", CutShort},
    {SKI02302, "Skill02", "Play_KSA023_Skill_02", CutShort},
    {SKI02303, "Skill03", "Play_KSA023_Skill_03_Eagle", CutShort},
    {SKI02313, "Skill13", "Play_KSA023_Skill_03_Shot", CutShort},
    {SKI02602, "Skill02", "Play_KSA026_Skill_02_1", CutShort, HeardUnseen},
    {SKI02612, "Skill12", "Play_KSA026_Skill_02_2", CutShort, HeardUnseen},
    {SKI90103, "Skill03", "Play_KSA901_Skill_03", CutShort, HeardUnseen},
    {SKI90113, "Skill13", "Play_KSA901_Skill_03", CutShort, HeardUnseen},
    {SKI90123, "Skill23", "Play_KSA901_Skill_03", CutShort, HeardUnseen},
};

}  // namespace

std::string_view HeroSounds::OfHit(SkillId skill) { return Find(Hits, skill); }

// The stacking buff takes its name from the count: 1 gives "Slow01", 3 gives "Slow03", and 4 gives
// an empty name because there are three sounds. For other buffs the count is ignored.
std::string_view HeroSounds::OfBuff(BuffId buff, int stackCount) {
    constexpr std::array<std::string_view, 3> Slows{"Play_KSA029_Passive_Slow01", "Play_KSA029_Passive_Slow02",
                                                    "Play_KSA029_Passive_Slow03"};
    if (buff != BuffId::SKI02904_Stack) return Find(Buffs, buff);
    // The subtraction is unsigned, so a count of 0 wraps round to the largest value, and the one
    // comparison below rejects counts that are too low as well as too high.
    const auto index = std::size_t(stackCount) - 1;
    return index < Slows.size() ? Slows[index] : std::string_view();
}

std::string_view HeroSounds::OfEvent(SpecialSkillEventId event) { return Find(SkillEvents, event); }
std::string_view HeroSounds::OfEvent(SpeciallBuffEventId event) { return Find(BuffEvents, event); }

// Returns a pointer into the constant table, which the caller must not free. The end of the table
// is turned into null, so callers can test the result without knowing the table.
const HeroSounds::Cast* HeroSounds::FindCast(SkillId skill) {
    const auto* cast = std::ranges::find(Casts, skill, &Cast::skill);
    return cast == std::end(Casts) ? nullptr : cast;
}

}  // namespace Game
