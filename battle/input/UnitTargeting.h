// `UnitTargeting`: finds the unit that a skill for a single target would hit while the player aims: the one closest to
// the direction of the aim, with heroes before all others.
#pragma once

#include "engine/core/Subscriptions.h"
#include "engine/scene/Component.h"
#include "game/IObject.h"
#include "game/ObjectFilterFlag.h"

namespace Game {

class UnitTargeting : public Engine::Component {
public:
    /// With the unit's object id, or 0.
    Engine::Event<int> SkillTargetChanged, MantraTargetChanged;

    /// The unit that was aimed at when the button was released, or 0. Each target is returned only once.
    int TakeTarget() { return std::exchange(target, 0); }

    void OnCreated() override;
    void OnFrame(float dt) override { Pick(); }

private:
    /// An aim in progress.
    struct Aim {
        Aim(float range, ObjectFilterFlag filter, Engine::Event<int>& changed)
            : range(range), filter(filter), changed(changed) {}
        float range;  // in centimetres
        ObjectFilterFlag filter;
        Engine::Event<int>& changed;
        Engine::Vec2 direction{0, 0};
    };

    void BeginSkill(int slot);
    void BeginMantra(int slot);
    void Turn(float x, float y);
    void End();
    void Pick();

    std::optional<Aim> aim;
    int target = 0;
};

}  // namespace Game
