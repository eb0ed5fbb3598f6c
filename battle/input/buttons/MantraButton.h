// `MantraButton`: casts the mantra of one slot, much as skill buttons cast skills. Other states keep a hero from
// casting mantras, and holding the button shows no description.
#pragma once

#include <optional>

#include "battle/input/AimStick.h"
#include "engine/ui/Pointer.h"

namespace Game {

class MantraView;

class MantraButton : public Engine::Component {
public:
    static constexpr bool NeedsRect = true;

    // The first argument of each event is the slot. Aims are as the player sees them; the length 1 is the full cast
    // range.
    Engine::Event<int> Pressed, Released, Canceled;
    Engine::Event<int, float, float> AutoTargetActivated, JoystickMoved;
    /// The last argument is true for a tap, and false when the player aimed.
    Engine::Event<int, float, float, bool> Directed;
    Engine::Event<int, int> ObjectSelected;

    void Initialize(int slot);
    void SetMantraView(MantraView* view);
    MantraView* GetMantraView() const { return mantraView.Get(); }

    void ActivateInput() { isActive = true; }
    void DeactivateInput();
    /// Tells whether the finger is over the cancel button. Ignored unless this button is pressed.
    void SetCancelState(bool isCancel);
    void CheckKsatriyaDeadState(bool isDeath);
    /// Tells whether the hero is stunned or silenced.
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
