/*
 * Flies a missile towards its target on the client and removes it on arrival. Each synchronisation
 * of the model looks up owner and target by id; each Update then steps towards aim and writes the
 * new place back into the model. When the target dies, the missile flies on to where the target
 * last was.
 */
#include "game/units/Projectile.h"

#include <algorithm>
#include <optional>

#include "engine/scene/Transform.h"
#include "game/Capabilities.h"
#include "game/mvc/Controller.h"
#include "game/mvc/StateFields.h"

namespace Game {

using Engine::As;

void ProjectileModel::Fields(StateFields& f) {
    ObjectModel::Fields(f);
    f(GAME_FIELD(owner_id), ownerId);
    f(GAME_FIELD(target_id), targetId);
    f(GAME_FIELD(projectile_speed), projectileSpeed);
    f(GAME_FIELD(combo_index), comboIndex);
}

/// Flies a missile to its target and ends it there.
class ProjectileController : public Controller<ProjectileModel>, public IUpdate {
public:
    void Update(int timeStamp, float timeStep) override {
        ProjectileModel& model = GetModel();
        // A missile whose owner was not found at the last synchronisation, or that never had a
        // target, is removed instead of moved.
        if (!wasFired || !aim) return model.Destroy();
        if (target) aim = target->GetTargetPosition();

        Engine::Transform& transform = GetTransform();
        transform.LookAt(*aim);
        // The division is of integers: 250 gives 2 metres a second, and a negative speed gives 0.
        const auto speed = static_cast<float>(std::max(0, model.projectileSpeed / 100));  // whole metres only
        const Engine::Vec3 place = MoveTowards(transform.GetPosition(), *aim, speed * timeStep);
        transform.SetPosition(place);
        model.position = ToGround(place);
        model.rotation = transform.GetEuler().y;
        model.height = place.y;
        if (DistanceSquared(place, *aim) < hitRange) model.Destroy();
    }

protected:
    void OnModelSynchronized(ProjectileModel& model) override {
        // The model's position lies on the ground, so the height is kept from the transform.
        GetTransform().SetPose(
            {FromGround(model.position, GetTransform().GetPosition().y), Engine::FromYaw(model.rotation)});
        // Kept as a flag, so an owner that vanishes later does not end the flight.
        wasFired = FindOwner() != nullptr;
        Follow(As<IProjectileTarget>(Application::Current()->GetController(model.targetId)));
    }
    void OnInitialize() override {
        const IProjectileOwner* owner = FindOwner();
        if (!owner) return;
        GetTransform().SetPosition(GetTransform().GetPosition() +
                                   Engine::Vec3{0, owner->GetProjectileStartHeight(), 0});
    }

private:
    const IProjectileOwner* FindOwner() const {
        return As<IProjectileOwner>(Application::Current()->GetController(GetModel().ownerId));
    }
    void Follow(IProjectileTarget* newTarget) {
        // The old handler goes first; otherwise a second synchronisation with the same target
        // would register it again.
        if (auto* mortal = As<IDeath>(target.Get())) mortal->Death.Remove(this, &ProjectileController::OnTargetDied);
        target = newTarget;
        // With no new target, aim and hitRange stay as they were, so the missile still has a place
        // to reach.
        if (!newTarget) return;
        aim = newTarget->GetTargetPosition();
        const auto* wide = As<IProjectileWidth>(newTarget);
        // This is compared with a squared distance, so 0.01 means within 0.1 of the aim.
        hitRange = wide ? wide->GetProjectileWidth() : 0.01f;
        if (auto* mortal = As<IDeath>(newTarget)) mortal->Death.Add(this, &ProjectileController::OnTargetDied);
    }
    void OnTargetDied() {
        // The place must be taken before Follow clears target.
        if (target) aim = target->GetTargetPosition();
        Follow(nullptr);
        GetModel().targetId = 0;
    }

    bool wasFired = false;
    Engine::Ref<IProjectileTarget> target;
    /// Where it flies: to the target, or to where that was last. None if it never had one.
    std::optional<Engine::Vec3> aim;
    /// The missile has arrived when the squared distance is below this.
    float hitRange = 0;
};
ENGINE_COMPONENT(ProjectileController);

}  // namespace Game
