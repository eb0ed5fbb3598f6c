/*
 * Finds the picture and writes the texts for a skill from its id, its level and, for the
 * description, the hero's model.
 */
#include "battle/input/SkillText.h"

#include <algorithm>

#include "battle/views/KsatriyaView.h"
#include "client/ClientResourceManager.h"
#include "client/SkillDescriptionDecoder.h"
#include "engine/core/Format.h"
#include "game/tables/SkillData.h"

namespace Game {

Engine::SpriteRef LoadSkillIcon(SkillId skill, KsatriyaSkinId skin) {
    const auto load = [skill](std::string folder) {
        std::ranges::transform(folder, folder.begin(), [](unsigned char c) { return std::tolower(c); });
        return Client::ClientResourceManager::LoadSprite("common/skillicon/" + folder, TextOf(skill));
    };
    // Skins whose number ends in 00 have no folder of their own to try. Others fall back to the
    // hero's folder if theirs lacks the picture.
    const bool isPlain = int(skin) % 100 == 0;
    if (const auto own = isPlain ? nullptr : load(TextOf(skin))) return own;
    // The hero's id is the skill's without its last two digits: 1203 belongs to 12.
    return load(TextOf(KsatriyaId(int(skill) / 100)));
}

std::string DescribeSkill(SkillId skill, int level, const KsatriyaView* hero) {
    return Client::SkillDescriptionDecoder::Describe(skill, level, hero ? &hero->GetModel() : nullptr);
}

std::string WriteCooldown(SkillId skill, int level) {
    const float cooldown = SkillData::GetFloat(skill, SkillParameter::Cooldown, level);
    // No cooldown gives an empty text, while a mana cost of 0 is written out.
    return cooldown == 0 ? "" : Engine::Format("{0}", cooldown);
}

std::string WriteManaCost(SkillId skill, int level) {
    return Engine::Format("{0}", SkillData::GetFloat(skill, SkillParameter::ManaCost, level));
}

}  // namespace Game
