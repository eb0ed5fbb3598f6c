// The texts and pictures that describe a skill, for its button and its panels.
#pragma once

#include <string>

#include "client/ClientResourceManager.h"
#include "game/ids/SkillId.h"

namespace Game {

class KsatriyaView;

using Client::ClientResourceManager::LoadSkillIcon;

/// Fills in the figures of that level, and of that hero if there is one.
std::string DescribeSkill(SkillId skill, int level, const KsatriyaView* hero);
/// Empty when the cooldown is 0.
std::string WriteCooldown(SkillId skill, int level);
std::string WriteManaCost(SkillId skill, int level);

}  // namespace Game
