// The sounds of single heroes that need no code but a name. All other sounds have names by the pattern that all heroes
// share: "Play_KSA003_Skill_01".
#pragma once

#include <string_view>

#include "game/ids/BuffId.h"
#include "game/ids/SkillId.h"
#include "game/ids/SpecialEventId.h"

namespace Game::HeroSounds {

/// The sound at a unit that the skill hits. Empty when there is none.
std::string_view OfHit(SkillId skill);
/// The sound at a unit that gets the buff. `stackCount`: some buffs sound different with each stack.
std::string_view OfBuff(BuffId buff, int stackCount);
/// The sound at the unit that the event is about.
std::string_view OfEvent(SpecialSkillEventId event);
std::string_view OfEvent(SpeciallBuffEventId event);

/// The animation and the sound of a skill that don't follow from its place as the hero's first, second or third one.
struct Cast {
    SkillId skill;
    /// None when another part of the code plays it.
    const char *animation, *sound;
    /// Whether the sound stops when the skill is cut short, whatever the slot.
    bool isCutShort = false;
    bool isHeardUnseen = false;
};
const Cast* FindCast(SkillId skill);

}  // namespace Game::HeroSounds
