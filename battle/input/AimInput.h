// `AimInput`: what `SkillInput` and `MantraInput` share. They pass on what the buttons tell: aims turned to the map,
// and the end of an aim together with the news that nobody is aimed at any more.
#pragma once

#include "engine/scene/Component.h"
#include "game/Faction.h"

namespace Game {

class UnitTargeting;

class AimInput : public Engine::Component {
public:
    void OnCreated() override;

protected:
    /// `targetChanged`: tells whom the aim would hit, by its object id; 0 for nobody.
    explicit AimInput(Engine::Event<int>& targetChanged) : targetChanged(targetChanged) {}

    template <class... Args>
    void Pass(Engine::Event<Args...>& from, Engine::Event<Args...>& to) {
        from.Add(this, [&to](Args... args) { to.Raise(args...); });
    }
    void PassAim(Engine::Event<int, float, float>& from, Engine::Event<int, float, float>& to);
    template <class... Args>
    void PassEnd(Engine::Event<Args...>& from, Engine::Event<Args...>& to) {
        from.Add(this, [this, &to](Args... args) {
            targetChanged.Raise(0);
            to.Raise(args...);
            TakeTarget();
        });
    }
    /// A cast at one unit. Answers whether there is one.
    bool CastAtTarget(Engine::Event<int, float, float, int>& to, int slot, float x, float y, bool isAutoTarget);

    Engine::Ref<UnitTargeting> unitTargeting;

private:
    /// From what the player sees to the map.
    Engine::Vec2 ToMap(float x, float y) const;
    int TakeTarget();

    Engine::Event<int>& targetChanged;
    Faction playerFaction = Faction::Neutral;
};

}  // namespace Game
