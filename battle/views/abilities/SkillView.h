// `SkillView`: shows a skill of a hero.
#pragma once

#include "battle/views/abilities/CastView.h"
#include "game/abilities/Skill.h"

namespace Game {

class SkillView : public CastView<SkillModel> {
public:
    void Draw(Engine::Brush& brush) const override;

protected:
    void OnInitialize() override;
    Reach GetReach() const override;
};

}  // namespace Game
