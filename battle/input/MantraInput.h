// `MantraInput`: what the player does with mantras, as the server and the ranges on the ground want to hear it. Aims
// are on the map, and 1 long at the end of the cast range.
#pragma once

#include "battle/input/AimInput.h"

namespace Game {

class MantraButtonManager;

class MantraInput : public AimInput {
public:
    MantraInput() : AimInput(MantraTargetChanged) {}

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
    Engine::Ref<MantraButtonManager> mantraButtonManager;
};

}  // namespace Game
