// `SkillDescriptionDecoder`: what a skill does, as players read it. Descriptions name values instead of stating them;
// here they become coloured numbers for one level and, in battle, for one hero.
//
//     label->SetText(SkillDescriptionDecoder::Describe(skill, level, &hero));          // in battle
//     label->SetText(SkillDescriptionDecoder::Describe(skill));     // in menus: shares as percentages
//
// A description is a row of pieces between "|". Each is one of these, or plain text:
//
//     Damage                  a value of this skill
//     Damage^S^102            the same of another skill
//     Duration^B^1            a value of this skill's buff 1, "^BS^102^1" of another skill's
//     10/20/30                a number for each level
//     AD/0.5/0.6/0.7          the same as shares of a figure of the hero
#pragma once

#include <string>
#include <string_view>

#include "game/Parameters.h"
#include "game/ids/SkillId.h"

namespace Game {
class KsatriyaModel;
}

namespace Client::SkillDescriptionDecoder {

/// The skill's whole description. Level 0 means that none is known, and shows the first one.
std::string Describe(Game::SkillId skill, int level = 0, Game::KsatriyaModel* hero = nullptr);
/// Expands any text as if it were a skill's.
std::string GetSkillDescription(std::string_view text, Game::SkillId skill, int level = 0,
                                Game::KsatriyaModel* hero = nullptr);

// For lists of a skill's values.
std::string GetParameterName(Game::SkillParameter parameter);
std::string GetParameterValueString(Game::SkillParameter parameter, float value);

}  // namespace Client::SkillDescriptionDecoder
