/*
 * Finds the name of the sound event for a skill that hits someone. The names stand in a fixed
 * table that is searched from the top by the skill's id, and a skill without a row gives an empty
 * name. Nothing is played here and no state is kept, so calls may come in any order.
 */
#include "battle/views/heroes/SkillHitSounds.h"

#include <algorithm>
#include <iterator>

namespace Game {

namespace {

// The names are written out because they can't be built from the ids: SKI01402 ends in _01,
// SKI02402 has an underscore before its number, and SKI02701 ends in OnHit02. Several ids may
// share a sound, as SKI90103, SKI90113 and SKI90123 do, while SKI01601 and SKI01611 have one each.
constexpr struct {
    SkillId skill;
    // Points to a literal, which lives as long as the program, so callers may keep the view they
    // get.
    std::string_view event;
} Sounds[] = {
    {SkillId::SKI00101, "Play_KSA001_Skill01_OnHit"},    {SkillId::SKI00102, "Play_KSA001_Skill02_OnHit"},
    {SkillId::SKI00301, "Play_KSA003_Skill01_OnHit"},    {SkillId::SKI00302, "Play_KSA003_Skill02_OnHit"},
    {SkillId::SKI00303, "Play_KSA003_Skill03_OnHit"},    {SkillId::SKI00401, "Play_KSA004_Skill01_OnHit"},
    {SkillId::SKI00402, "Play_KSA004_Skill02_OnHit"},    {SkillId::SKI00403, "Play_KSA004_Skill03_OnHit"},
    {SkillId::SKI00601, "Play_KSA006_Skill01_OnHit"},    {SkillId::SKI00602, "Play_KSA006_Skill02_OnHit"},
    {SkillId::SKI00603, "Play_KSA006_Skill03_OnHit"},    {SkillId::SKI00701, "Play_KSA007_Skill01_OnHit"},
    {SkillId::SKI00702, "Play_KSA007_Skill02_OnHit"},    {SkillId::SKI00703, "Play_KSA007_Skill03_OnHit"},
    {SkillId::SKI00801, "Play_KSA008_Skill01_OnHit"},    {SkillId::SKI00902, "Play_KSA009_Skill02_OnHit"},
    {SkillId::SKI00903, "Play_KSA009_Skill03_OnHit"},    {SkillId::SKI01001, "Play_KSA010_Skill01_OnHit"},
    {SkillId::SKI01002, "Play_KSA010_Skill02_OnHit"},    {SkillId::SKI01003, "Play_KSA010_Skill03_OnHit"},
    {SkillId::SKI01201, "Play_KSA012_Skill01_OnHit"},    {SkillId::SKI01202, "Play_KSA012_Skill02_OnHit"},
    {SkillId::SKI01401, "Play_KSA014_Skill01_OnHit"},    {SkillId::SKI01402, "Play_KSA014_Skill02_OnHit_01"},
    {SkillId::SKI01501, "Play_KSA015_Skill01_OnHit"},    {SkillId::SKI01503, "Play_KSA015_Skill03_OnHit"},
    {SkillId::SKI01601, "Play_KSA016_Skill01_OnHit_01"}, {SkillId::SKI01602, "Play_KSA016_Skill02_OnHit"},
    {SkillId::SKI01603, "Play_KSA016_Skill03_OnHit"},    {SkillId::SKI01611, "Play_KSA016_Skill01_OnHit_02"},
    {SkillId::SKI01702, "Play_KSA017_Skill02_OnHit"},    {SkillId::SKI01703, "Play_KSA017_Skill03_OnHit"},
    {SkillId::SKI01801, "Play_KSA018_Skill01_OnHit"},    {SkillId::SKI01802, "Play_KSA018_Skill02_OnHit_01"},
    {SkillId::SKI01803, "Play_KSA018_Skill03_OnHit"},    {SkillId::SKI01901, "Play_KSA019_Skill01_OnHit_01"},
    {SkillId::SKI01902, "Play_KSA019_Skill02_OnHit"},    {SkillId::SKI01903, "Play_KSA019_Skill03_OnHit"},
    {SkillId::SKI01911, "Play_KSA019_Skill01_OnHit_02"}, {SkillId::SKI01921, "Play_KSA019_Skill01_OnHit_03"},
    {SkillId::SKI02301, "Play_KSA023_Skill01_OnHit"},    {SkillId::SKI02302, "Play_KSA023_Skill02_OnHit"},
    {SkillId::SKI02313, "Play_KSA023_Skill03_OnHit"},    {SkillId::SKI02402, "Play_KSA024_Skill_02_OnHit"},
    {SkillId::SKI02601, "Play_KSA026_Skill01_OnHit"},    {SkillId::SKI02602, "Play_KSA026_Skill02_1_OnHit"},
    {SkillId::SKI02603, "Play_KSA026_Skill03_OnHit"},    {SkillId::SKI02612, "Play_KSA026_Skill02_2_OnHit"},
    {SkillId::SKI02701, "Play_KSA027_Skill01_OnHit02"},  {SkillId::SKI02703, "Play_KSA027_Skill03_OnHit"},
    {SkillId::SKI02801, "Play_KSA028_Skill01_OnHit"},    {SkillId::SKI02802, "Play_KSA028_Skill02_OnHit"},
    {SkillId::SKI02901, "Play_KSA029_Skill_01_OnHit"},   {SkillId::SKI02902, "Play_KSA029_Skill_02_OnHit"},
    {SkillId::SKI02903, "Play_KSA029_Skill_03_OnHit"},   {SkillId::SKI90101, "Play_KSA901_Skill_01_OnHit"},
    {SkillId::SKI90102, "Play_KSA901_Skill_02_OnHit"},   {SkillId::SKI90103, "Play_KSA901_Skill_03_OnHit"},
    {SkillId::SKI90113, "Play_KSA901_Skill_03_OnHit"},   {SkillId::SKI90123, "Play_KSA901_Skill_03_OnHit"},
};

}  // namespace

std::string_view FindSkillHitSound(SkillId skill) {
    // Stops at the first match, so a second row for the same skill would have no effect.
    const auto* sound = std::ranges::find(Sounds, skill, [](const auto& each) { return each.skill; });
    // SKI00802 has no row: the search ends at std::end, which must not be read, and the answer is
    // empty.
    return sound == std::end(Sounds) ? std::string_view() : sound->event;
}

}  // namespace Game
