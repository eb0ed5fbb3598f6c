// What single heroes sound like, as far as a name is all that there is to say. Everything else follows the pattern that
// all heroes have: "Play_KSA003_Skill_01".
#pragma once

#include <string_view>

#include "game/ids/BuffId.h"
#include "game/ids/SkillId.h"
#include "game/ids/SpecialEventId.h"

namespace Game::HeroSounds {

/// On whom a skill hits. Empty for a skill that isn't heard there.
std::string_view OfHit(SkillId skill);
/// On the unit that a buff comes to, from the hero or by itself. `stackCount`: some sound different with each.
std::string_view OfBuff(BuffId buff, int stackCount);
/// On the unit that an event concerns.
std::string_view OfEvent(SpecialSkillEventId event);
std::string_view OfEvent(SpeciallBuffEventId event);

/// How a hero casts a skill that isn't simply the first, second or third of its hero.
struct Cast {
    SkillId skill;
    /// None: another one shows it.
    const char *animation, *sound;
    /// Whether the sound ends with the skill, whatever the slot.
    bool isCutShort = false;
    bool isHeardUnseen = false;
};
const Cast* FindCast(SkillId skill);

}  // namespace Game::HeroSounds
