// `MantraButton`: casts the mantra of one slot, as skill buttons cast skills. Mantras differ in what keeps them from
// being cast, and tell nothing of themselves.
#pragma once

#include <optional>

#include "battle/input/AimStick.h"
#include "engine/ui/Pointer.h"

namespace Game {

class MantraView;

class MantraButton : public Engine::Component {
public:
    static constexpr bool NeedsRect = true;

    // With the slot first. Aims are as the player sees them, and 1 long at the end of the cast range.
    Engine::Event<int> Pressed, Released, Canceled;
    Engine::Event<int, float, float> AutoTargetActivated, JoystickMoved;
    /// By a tap, or by an aim.
    Engine::Event<int, float, float, bool> Directed;
    Engine::Event<int, int> ObjectSelected;

    void Initialize(int slot);
    void SetMantraView(MantraView* view);
    MantraView* GetMantraView() const { return mantraView.Get(); }

    void ActivateInput() { isActive = true; }
    void DeactivateInput();
    /// The finger has come over the cancel button, or left it. Only a pressed button cares.
    void SetCancelState(bool isCancel);
    void CheckKsatriyaDeadState(bool isDeath);
    /// Stunned or silenced.
    void CheckKsatriyaDisableMantra(bool isDisable);

    // For the minimap, on which some mantras choose their target.
    bool MinimapSelected(Engine::Vec2 position);
    void MinimapCanceled() { Cancel(); }

    void OnPointerDown(const Engine::PointerEvent& event) override;
    void OnDragged(const Engine::PointerEvent& event) override;
    void OnPointerUp(const Engine::PointerEvent& event) override;
    void Fields(Engine::FieldList& f) override;

private:
    bool IsCoolingDown() const;
    bool IsOnMinimap() const;
    void Cast();
    void Cancel();
    void ResetJoystick();

    AimStick stick;
    Engine::Ref<MantraView> mantraView;
    int slotIndex = 0;

    std::optional<int> finger;
    std::optional<Engine::Vec2> autoTargetLocation;
    bool isActive = true, isPressed = false, isDirected = false, isInCancelButton = false;
    bool isKsatriyaDeath = false, isMantraDisabled = false;
};

}  // namespace Game
