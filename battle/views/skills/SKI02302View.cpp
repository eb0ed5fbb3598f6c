// Traps that the hero throws: they fly from him to where they lie in wait.
#include "battle/views/abilities/SkillView.h"

namespace Game {

using namespace Engine;

// A trap's effect is put at the owner when it is shown, and each update moves it towards its
// entity's place at the speed in float0. Explosions are left where they appear.
class SKI02302View : public SkillView {
    static constexpr int EntityTypeTrap = 0;

public:
    void Update(int timeStamp, float timeStep) override {
        SkillView::Update(timeStamp, timeStep);
        constexpr int Rest = 100;  // so that it surely arrives
        for (const SkillEntity& trap : GetModel().skillEntities) {
            const std::int64_t age = std::int64_t{timeStamp} - trap.spawnTimeStamp;
            // With an int0 of 500 the trap is moved while its age is below 600, then left alone.
            // The sum is made in 64 bits so that it cannot overflow.
            if (trap.entityType != EntityTypeTrap || age >= std::int64_t{trap.int0} + Rest) continue;
            const auto effect = effects.Find("trapEffect", trap.entityID);
            if (!effect) continue;
            Transform& place = effect->GetTransform();
            // A speed of 8 and a step of 0.05 give a way of 0.4; a negative speed counts as 0.
            const float way = std::max(trap.float0, 0.0f) * timeStep;
            place.SetPosition(MoveTowards(place.GetPosition(), FromGround(trap.position), way));
        }
    }

protected:
    void OnEntityShown(int entityType, SceneObject& effect) override {
        if (entityType == EntityTypeTrap && GetOwner()) {
            effect.GetTransform().SetPosition(GetOwner()->GetTransform().GetPosition());
        }
    }
};
OWN_ABILITY_VIEW(SKI02302View, Activation("cast"), Entity(0, "trapEffect").BySide(),
                 Entity(1, "explosion").For(EffectLifeSpan));

}  // namespace Game
