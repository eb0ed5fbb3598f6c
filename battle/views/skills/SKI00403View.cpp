// A shadow travels to where it lands, and rises there.
#include "battle/views/abilities/SkillView.h"
#include "engine/animation/Animator.h"

namespace Game {

using namespace Engine;

// The first child of the projectile effect carries the animator, which starts one clip when the
// projectile is shown and fades to another when an AnimStart entity is in the model. GetSpeed
// stops the drift on arrival. The flag isPlayingAnim limits the fade to once per cycle, and the
// Area effect clears it for the next.
class SKI00403View : public SkillView {
    enum EntityType : std::uint8_t { Projectile, AnimStart, Area };

public:
    void Update(int timeStamp, float timeStep) override {
        SkillView::Update(timeStamp, timeStep);
        for (const SkillEntity& entity : GetModel().skillEntities) {
            // AnimStart has no effect row, so it is looked for in the model. It is found again in
            // each update while it lasts, and the flag keeps the fade from restarting.
            if (entity.entityType == AnimStart && !std::exchange(isPlayingAnim, true) && shadowAnimator) {
                shadowAnimator->CrossFade("Skill11", 0.05f);
            }
        }
    }

protected:
    void OnEntityShown(int entityType, SceneObject& effect) override {
        if (entityType == Area) isPlayingAnim = false;
        if (entityType != Projectile) return;
        const SceneObject* shadow = effect.GetChild(0);
        shadowAnimator = shadow ? shadow->Get<Animator>() : nullptr;
        if (shadowAnimator) shadowAnimator->Play("Skill13");
    }
    /// A shadow stands still when it has arrived.
    float GetSpeed(const AbilityEntity& entity) const override {
        const std::int64_t now = GameApplication::Current()->GetCurrentTimeStamp();
        // Spawned at 1000 with an int0 of 600, the shadow drifts up to 1599 and has speed 0 from
        // 1600 on.
        const bool hasArrived = now - entity.spawnTimeStamp >= static_cast<const SkillEntity&>(entity).int0;
        return hasArrived ? 0 : SkillView::GetSpeed(entity);
    }

private:
    Ref<Animator> shadowAnimator;
    bool isPlayingAnim = false;
};
OWN_ABILITY_VIEW(SKI00403View, Entity(0, "projectile").Drifts(), Entity(2, "area"));

}  // namespace Game
