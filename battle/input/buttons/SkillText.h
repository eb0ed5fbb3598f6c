// What players read and see of a skill, for its button and the panels that describe it.
#pragma once

#include <string>

#include "client/ClientResourceManager.h"
#include "game/ids/SkillId.h"

namespace Game {

class KsatriyaView;

using Client::ClientResourceManager::LoadSkillIcon;

/// With the figures of that level, and of that hero where there is one.
std::string DescribeSkill(SkillId skill, int level, const KsatriyaView* hero);
/// Empty for a figure of 0.
std::string WriteCooldown(SkillId skill, int level);
std::string WriteManaCost(SkillId skill, int level);

}  // namespace Game
