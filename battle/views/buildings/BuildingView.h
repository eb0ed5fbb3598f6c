// `BuildingView`: the common part of the views of towers and ancients: they shoot, and leave a ruin when they fall.
#pragma once

#include "battle/views/buildings/TargetingDisplay.h"
#include "engine/animation/Animator.h"
#include "engine/audio/Sound.h"
#include "engine/scene/Scene.h"

namespace Game {

template <class Model, template <class> class... Abilities>
class BuildingView : public UnitView<Model, LooksAround, ShowsHp, ShowsHits, ShowsTarget, Abilities...>,
                     public virtual IDeathView {
    using Base = UnitView<Model, LooksAround, ShowsHp, ShowsHits, ShowsTarget, Abilities...>;

public:
    bool IsDead() const override { return this->GetModel().state == ObjectState::Dead; }
    void Fields(Engine::FieldList& f) override {
        Base::Fields(f);
        f("animator", animator)("destroyedVersion", destroyedVersion);
    }

protected:
    /// Replaces the building with its ruin.
    void Break() {
        animator->GetObject().SetActive(false);
        destroyedVersion->SetActive(true);
    }
    /// Switches off the glow of the floor below the building.
    static void DimPlate(const std::string& name) {
        const Engine::SceneObject* plate = Engine::Scenes::Find(name);
        if (!plate) return;
        for (auto* renderer : plate->GetAll<Engine::Renderer>()) {
            for (const auto& material : renderer->GetMaterials()) {
                if (material->shader == "Trivanta/Unlit_Emissive_Breath") material->numbers["_Intensity"] = 0;
            }
        }
    }
    Engine::Vec3 GetPlace(float height = 0) const {
        return this->GetTransform().GetPosition() + Engine::Vec3{0, height, 0};
    }

    /// The effect looks away from the building, where the missile came from.
    Engine::Quat TurnHit(const Engine::Vec3& place, const Engine::Transform&,
                         Engine::Vec2 sourcePosition) const override {
        return Engine::LookRotation(place - Engine::FromGround(sourcePosition));
    }
    float GetHitDuration() const override { return 2; }
    void PlayOnNormalHitSFX(Engine::SceneObject& target, int) override {
        Engine::Sound::Post("Play_Tower_Projectile_OnHit", target);
    }

    /// The building before it falls.
    Engine::Ref<Engine::Animator> animator;
    Engine::Ref<Engine::SceneObject> destroyedVersion;
};

}  // namespace Game
