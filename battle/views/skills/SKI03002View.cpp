// A missile that flies out and comes back to the hero, wherever she is by then.
#include "battle/views/abilities/SkillView.h"

namespace Game {

using namespace Engine;

class SKI03002View : public SkillView {
public:
    void Update(int timeStamp, float timeStep) override {
        SkillView::Update(timeStamp, timeStep);
        if (!GetOwner()) return;
        const Vec3 owner = GetOwner()->GetTransform().GetPosition();
        for (const SkillEntity& entity : GetModel().skillEntities) {
            const auto missile = effects.Find("return", entity.entityID);
            if (!missile) continue;
            Transform& place = missile->GetTransform();
            place.SetPosition(MoveTowards(place.GetPosition(), owner, GetSpeed(entity) * timeStep));
            place.LookAt(owner);
        }
    }
};
OWN_ABILITY_VIEW(SKI03002View, Casting("cast"), Damage("hit"), Entity(0, "projectile").Drifts(), Entity(1, "return"));

}  // namespace Game
