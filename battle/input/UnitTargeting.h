// `UnitTargeting`: whom a skill that hits a single unit would hit, while the player aims it: the unit least off the
// aim, a hero before anybody else.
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

    /// Whom the last aim was at when the button was let go, or 0. It is forgotten by this.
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
