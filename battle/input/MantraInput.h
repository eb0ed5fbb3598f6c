// `MantraInput`: what the player does with mantras, as the server and the ranges on the ground want to hear it. Aims
// are on the map, and 1 long at the end of the cast range.
#pragma once

#include "engine/scene/Component.h"
#include "game/Faction.h"

namespace Game {

class MantraButtonManager;
class UnitTargeting;

class MantraInput : public Engine::Component {
public:
    // With the slot first.
    Engine::Event<int> Pressed, Canceled;
    Engine::Event<int, float, float> AutoTargetActivated, JoystickMoved;
    // Cast: as it is, in a direction, in a direction at a target, at a target.
    Engine::Event<int> Released;
    Engine::Event<int, float, float> Directed;
    Engine::Event<int, float, float, int> DirectedTarget;
    Engine::Event<int, int> Selected;

    Engine::Event<> CancelEnter, CancelExit;
    /// Whom the aim would hit, by its object id; 0 for nobody.
    Engine::Event<int> MantraTargetChanged;

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    /// From what the player sees to the map.
    Engine::Vec2 ToMap(float x, float y) const;
    void OnDirectedTarget(int slot, float x, float y, bool isAutoTarget);

    Engine::Ref<MantraButtonManager> mantraButtonManager;
    Engine::Ref<UnitTargeting> unitTargeting;
    Faction playerFaction = Faction::Neutral;
};

}  // namespace Game
