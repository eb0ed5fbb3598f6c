// `CastView`: what the views of skills and mantras have in common. They light up the ground that the ability reaches.
#pragma once

#include "battle/views/abilities/AbilityView.h"
#include "engine/core/Clock.h"
#include "engine/scene/Transform.h"

namespace Game {

/// What a table tells of an ability's reach, in centimetres.
struct Reach {
    bool isCircle, isLine;
    float range, radius, angle, width = 0;
};

// OnActivated works out the lit shape once from the model and the reach, and Draw then only fades
// it, so the light stays where it was cast when the caster moves on.
template <class Model>
class CastView : public AbilityView<Model> {
public:
    void Draw(Engine::Brush& brush) const override {
        constexpr double Duration = 0.7;
        const double age = Engine::Clock::Game() - activatedAt;
        if (age < Duration) light.Draw(brush, this->GetColor(0.7f * static_cast<float>(1 - age / Duration)));
    }

protected:
    virtual Reach GetReach() const = 0;

    void OnActivated(int casterObjectId, int abilityObjectId) {
        const IView* caster = abilityObjectId == this->GetObjectId() ? FindSeen(casterObjectId) : nullptr;
        if (!caster) return;
        const Model& model = this->GetModel();
        const Engine::Vec2 aim = model.direction, from = Engine::ToGround(caster->GetTransform().GetPosition());
        const Reach reach = GetReach();
        activatedAt = Engine::Clock::Game();
        // A zero direction has no angle, so the caster's own heading stands in. Assigning a whole
        // new value also drops the width or angle of an earlier cast.
        light = {.center = from,
                 .rotation = aim == Engine::Vec2{0, 0} ? caster->GetTransform().GetEuler().y : Engine::YawOf(aim)};
        // Centimetres become metres, and a radius goes before a range: radius 250 with range 600
        // gives 2.5.
        light.length = (reach.radius > 0 ? reach.radius : reach.range) / 100;
        if (light.length <= 0) light.length = this->PlainRadius;
        if (reach.isCircle) {
            light.center = model.targetPosition;
        } else if (reach.isLine) {
            light.length = reach.range / 100;
            // A table width of 50 would give 0.5, and is raised to 0.8.
            light.width = std::max(reach.width / 100, 0.8f);
        } else if (reach.angle > 0) {
            light.length = reach.range / 100;
            light.angle = reach.angle;
        }
    }

private:
    // For any clock time from 0 on, the age is then at least 1, beyond Draw's 0.7 seconds, so
    // nothing is lit before the first activation.
    double activatedAt = -1;
    GroundLight light{};
};

}  // namespace Game
