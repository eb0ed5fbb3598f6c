/*
 * Shows a missile by copying the pose of its controller at each update. The pooled kind is hidden
 * when its missile ends and switched on again when it gets the next model, which lets
 * ProjectileFactory reuse it.
 */
#include "battle/views/ProjectileView.h"

#include "battle/views/ShowEffect.h"
#include "engine/audio/Sound.h"
#include "engine/render/TrailRenderer.h"
#include "engine/scene/Transform.h"
#include "game/mvc/Controller.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(ProjectileView);
ENGINE_COMPONENT(PooledProjectileView);

void ProjectileView::OnModelSet(ProjectileModel& model) {
    View::OnModelSet(model);
    // The controller is found by object id, so it has to be registered before the view gets its
    // model. Without one the missile starts at height 0 and Update leaves it there.
    const auto* controller = As<Controller<ProjectileModel>>(Application::Current()->GetController(GetObjectId()));
    controllerTransform = controller ? &controller->GetTransform() : nullptr;
    GetTransform().SetPose(
        {FromGround(model.position, controller ? controllerTransform->GetPosition().y : 0), FromYaw(model.rotation)});
    SetEffectFaction(GetObject(), model.GetFaction());
}

void ProjectileView::Update(int, float) {
    if (controllerTransform) GetTransform().SetPose(controllerTransform->GetPose());
}

void PooledProjectileView::OnModelSet(ProjectileModel& model) {
    GetObject().SetActive(true);
    active = true;
    ProjectileView::OnModelSet(model);
    // Must come after the pose is set. A reused view jumps from where its last missile ended to
    // the new start, and the trail would draw a streak between them.
    for (TrailRenderer* trail : FindAllBelow<TrailRenderer>(true)) trail->Clear();
}

// Hides the object instead of destroying it, so its place in the factory's pool stays valid.
void PooledProjectileView::Destroy() {
    if (const auto application = Application::Current()) application->Remove(*this);
    GetObject().SetActive(false);
    active = false;
}

// Missiles of buildings have sounds.

class TowerProjectileView : public PooledProjectileView {
protected:
    void OnInitialize() override {
        PooledProjectileView::OnInitialize();
        Sound::Post("Play_Tower_Attack", GetObject());
    }
};
ENGINE_COMPONENT(TowerProjectileView);

class AncientProjectileView : public PooledProjectileView {
protected:
    void OnInitialize() override {
        PooledProjectileView::OnInitialize();
        Sound::Post("Play_Ancient_Static_Shooting", GetObject());
    }
};
ENGINE_COMPONENT(AncientProjectileView);

}  // namespace Game
