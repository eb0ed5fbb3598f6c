// `ProjectileView`: shows a missile, which its controller flies. `PooledProjectileView` shows another one when that has
// ended: see ProjectileFactory.h.
#pragma once

#include "battle/views/ViewCapabilities.h"
#include "game/mvc/View.h"
#include "game/units/Projectile.h"

namespace Game {

class ProjectileView : public View<ProjectileModel>, public IUpdate {
public:
    void Update(int timeStamp, float timeStep) override;

protected:
    void OnModelSet(ProjectileModel& model) override;

private:
    Engine::Ref<Engine::Transform> controllerTransform;
};

class PooledProjectileView : public ProjectileView, public IPooled {
public:
    bool IsActive() const override { return active; }
    void Destroy() override;

protected:
    void OnModelSet(ProjectileModel& model) override;

private:
    bool active = false;
};

}  // namespace Game
