/*
 * Turns a skill's table values at a given level into texts for the button's panels.
 */
#include "battle/input/buttons/SkillText.h"

#include "battle/views/KsatriyaView.h"
#include "client/texts/SkillDescriptionDecoder.h"
#include "engine/core/Format.h"
#include "game/tables/SkillData.h"

namespace Game {

std::string DescribeSkill(SkillId skill, int level, const KsatriyaView* hero) {
    // Without a hero the decoder gets a null model.
    return Client::SkillDescriptionDecoder::Describe(skill, level, hero ? &hero->GetModel() : nullptr);
}

std::string WriteCooldown(SkillId skill, int level) {
    const float cooldown = SkillData::GetFloat(skill, SkillParameter::Cooldown, level);
    return cooldown == 0 ? "" : Engine::Format("{0}", cooldown);
}

std::string WriteManaCost(SkillId skill, int level) {
    // Unlike a cooldown, a cost of 0 is written out, so callers never get an empty text for it.
    return Engine::Format("{0}", SkillData::GetFloat(skill, SkillParameter::ManaCost, level));
}

}  // namespace Game
