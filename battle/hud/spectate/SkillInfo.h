// `SkillInfo`: a skill of the hero that is watched, with its level, its cooldown, and what keeps it from being cast.
#pragma once

#include "battle/input/SkillState.h"
#include "engine/scene/PlainTemplate.h"
#include "game/ids/KsatriyaSkinId.h"

namespace Game::Spectate {

class SkillInfo : public Engine::Component, public Engine::IPlainTemplate {
public:
    /// None hides it.
    void SetSkill(SkillView* view, KsatriyaSkinId skin);

    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;
    void CompletePlainly() override;

private:
    void Refresh();

    Engine::Ref<Engine::Image> skillIcon, levelBar;
    SkillState state;
    Engine::Ref<SkillView> skillView;
};

}  // namespace Game::Spectate
