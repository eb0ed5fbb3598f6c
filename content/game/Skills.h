// The skills' documents, for texts that tell what they say.
#pragma once

#include <string_view>

#include "engine/core/Json.h"
#include "game/ids/BuffId.h"
#include "game/ids/SkillId.h"

namespace Content {

/// What a skill's document is made from.
struct SkillPlan {
    /// See Skills.cpp. Empty for a skill that no unit has.
    std::string_view kind;
    /// 0 to 3 on the skill bar.
    std::size_t place = 0;
    bool isMagical = false;
};
SkillPlan PlanOf(Game::SkillId skill);

Engine::Json MakeSkill(Game::SkillId skill);
Engine::Json MakeBuff(Game::BuffId buff);

}  // namespace Content
