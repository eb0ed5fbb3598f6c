// `AimInput`: the base of `SkillInput` and `MantraInput`. It passes on the events of the buttons, with aims turned from
// the screen to the map. When an aim ends, it also reports that there is no target any more.
#pragma once

#include "engine/scene/Component.h"
#include "game/Faction.h"

namespace Game {

class UnitTargeting;

class AimInput : public Engine::Component {
public:
    void OnCreated() override;

protected:
    /// `targetChanged`: raised with the object id of the unit that the aim would hit; 0 for none.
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
    /// Casts at the unit that is aimed at. Returns false when there is none.
    bool CastAtTarget(Engine::Event<int, float, float, int>& to, int slot, float x, float y, bool isAutoTarget);

    Engine::Ref<UnitTargeting> unitTargeting;

private:
    /// Turns an aim from the player's view to the map.
    Engine::Vec2 ToMap(float x, float y) const;
    int TakeTarget();

    Engine::Event<int>& targetChanged;
    Faction playerFaction = Faction::Neutral;
};

}  // namespace Game
