// `MantraInput`: turns what the player does with the mantra buttons into events for the server and for the ranges on
// the ground. Aims are on the map; the length 1 is the full cast range.
#pragma once

#include "battle/input/AimInput.h"

namespace Game {

class MantraButtonManager;

class MantraInput : public AimInput {
public:
    MantraInput() : AimInput(MantraTargetChanged) {}

    // The first argument of each event is the slot.
    Engine::Event<int> Pressed, Canceled;
    Engine::Event<int, float, float> AutoTargetActivated, JoystickMoved;
    // The ways to cast: without an aim, in a direction, in a direction at a unit, at a unit.
    Engine::Event<int> Released;
    Engine::Event<int, float, float> Directed;
    Engine::Event<int, float, float, int> DirectedTarget;
    Engine::Event<int, int> Selected;

    Engine::Event<> CancelEnter, CancelExit;
    /// The object id of the unit that the aim would hit; 0 for none.
    Engine::Event<int> MantraTargetChanged;

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<MantraButtonManager> mantraButtonManager;
};

}  // namespace Game
