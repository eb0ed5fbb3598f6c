// The hero's shadow, which strikes along with her.
#include "battle/views/ShowEffect.h"
#include "battle/views/abilities/SkillView.h"
#include "engine/animation/Animator.h"

namespace Game {

using namespace Engine;

// One shadow object, held as a field, is switched on while the skill has an entity and is moved to
// the first entity's place in each update. Its animation is driven separately by the global
// activation event: when the same owner activates one of two other skills, the shadow turns as the
// owner does and plays the matching clip.
class SKI01701View : public SkillView {
public:
    void Update(int timeStamp, float timeStep) override {
        SkillView::Update(timeStamp, timeStep);
        const auto& entities = GetModel().skillEntities;
        // This must be read before SetActive; afterwards a shadow that has just come on looks like
        // one that was on already.
        const bool isNew = !entities.empty() && !shadowEffect->IsActive();
        shadowEffect->SetActive(!entities.empty());
        if (!entities.empty()) shadowEffect->GetTransform().SetPosition(FromGround(entities.front().position));
        if (isNew) SetEffectFaction(*shadowEffect, GetFaction());
    }
    void Fields(FieldList& f) override {
        SkillView::Fields(f);
        f("shadowEffect", shadowEffect);
    }

protected:
    void OnInitialize() override {
        SkillView::OnInitialize();
        shadowEffect->SetActive(false);
        GameApplication::Current()->GetGlobalEventSystem().ActivateSkillEvent.Add(this,
                                                                                  &SKI01701View::OnOtherSkillActivated);
    }

private:
    void OnOtherSkillActivated(int casterObjectId, int skillObjectId) {
        const auto* skill = As<const SkillModel>(Application::Current()->GetModel(skillObjectId));
        // The event is global and also brings the skills of other casters, so the owner's id has
        // to match.
        if (!skill || casterObjectId != GetModel().ownerId || !GetOwner()) return;
        const char* act = skill->skillId == SkillId::SKI01702   ? "Skill02"
                          : skill->skillId == SkillId::SKI01703 ? "Skill03"
                                                                : nullptr;
        auto* shadowAnimator = shadowEffect->FindBelow<Animator>(true);
        // A skill without a clip here returns before the rotation is set, so the shadow keeps its
        // pose.
        if (!act || !shadowAnimator) return;
        shadowEffect->GetTransform().SetRotation(GetOwner()->GetTransform().GetRotation());
        shadowAnimator->Play(act);
    }

    Ref<SceneObject> shadowEffect;
};
OWN_ABILITY_VIEW(SKI01701View, Damage("hit"));

}  // namespace Game
