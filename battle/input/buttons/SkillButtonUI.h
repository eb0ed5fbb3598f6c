// `SkillButtonUI`: what a skill button looks like: the skill's picture and level, its cooldown, and what keeps it from
// being cast.
#pragma once

#include "battle/input/SkillState.h"
#include "engine/animation/ParticleEffect.h"
#include "engine/core/Subscriptions.h"
#include "game/SkillTrait.h"
#include "game/ids/KsatriyaSkinId.h"

namespace Game {

class SkillButton;
class SkillLevelBox;
class SkillView;

class SkillButtonUI : public Engine::Component {
public:
    void SetSkill(SkillView* view, KsatriyaSkinId skinId);
    void SetCurrentLevel(int level);
    /// Shows the skill's kind beside the button that learns it.
    void ShowSkillTrait() { traitObject->SetActive(true); }
    void HideSkillTrait() { traitObject->SetActive(false); }

    void OnCreated() override;
    void OnFrame(float dt) override { Update(); }
    void Fields(Engine::FieldList& f) override;

private:
    void Update();
    void SetLevelIndicator(int maxLevel);

    // Scene values
    Engine::Ref<SkillButton> skillButton;
    Engine::Ref<Engine::RectTransform> skillIconRect;
    Engine::Ref<Engine::Image> skillIcon, notLearnedLayer, traitColor;
    Engine::Ref<Engine::Text> traitLabel;
    Engine::Ref<Engine::SceneObject> traitObject;
    Engine::Ref<Engine::ParticleEffect> press_VFX, finishCD_VFX, levelUpPressed_VFX, levelUpTrail_VFX;
    SkillState state;

    Engine::Ref<SkillView> skillView;
    Engine::Subscriptions skillsEvents;
    Engine::Ref<SkillLevelBox> levelBox;
    bool coolingDown = false;
};

}  // namespace Game
