// `SkillButton`: casts the skill of one slot. A tap casts it at once, at whom it would hit best; a drag aims it; a
// finger that is lifted over the cancel button casts nothing. Held for a second it tells of the skill instead.
//
// Its aims are as the player sees them; the length 1 is the full cast range. `SkillButtonManager` makes the buttons and
// passes on what they tell.
#pragma once

#include <optional>

#include "battle/input/AimStick.h"
#include "engine/core/Subscriptions.h"
#include "engine/ui/Pointer.h"

namespace Foundation {
class Button;
}

namespace Game {

class HeroFan;
class KsatriyaView;
class SkillInfo;
class SkillView;

class SkillButton : public Engine::Component {
public:
    static constexpr bool NeedsRect = true;

    /// The argument is true for skills that charge while their button is held.
    Engine::Event<bool> Pressed, Canceled;
    /// The direction in which a tap would cast, once for each press.
    Engine::Event<float, float> AutoTargetActivated;
    Engine::Event<float, float> JoystickMoved;
    /// The direction of the cast. The last argument is true for a tap, and false when the player aimed.
    Engine::Event<float, float, bool> Directed;
    Engine::Event<int> ObjectSelected;
    Engine::Event<> Released;
    /// The button was released, but the skill can't be cast any more.
    Engine::Event<> ReleasedWithAbnormalities;
    Engine::Event<> LevelUpReleased;

    void Initialize(int newSlotIndex);
    void SetSkillView(SkillView* view);
    SkillView* GetSkillView() const { return skillView.Get(); }
    int GetSlotIndex() const { return slotIndex; }

    void ResetJoystick();
    void CancelInput();
    /// Tells whether the finger is over the cancel button. Ignored unless the player aims with this button.
    void SetJoystickSprite(bool isCancel);
    /// The cast found no target: the button can be pressed again.
    void TargetIdNull(int skillObjectId);
    void EnableLevelUpButton();
    void DisableLevelUpButton();

    // For the minimap, on which some skills choose their target.
    bool MinimapSelected(Engine::Vec2 position);
    /// The player closed the minimap without choosing a unit.
    void CancelAim();

    void OnFrame(float dt) override;
    void OnPointerDown(const Engine::PointerEvent& event) override;
    void OnDragBegan(const Engine::PointerEvent& event) override;
    void OnDragged(const Engine::PointerEvent& event) override;
    void OnPointerUp(const Engine::PointerEvent& event) override;
    void Fields(Engine::FieldList& f) override;

private:
    bool IsCharging() const;
    bool IsOwn(int casterObjectId, int skillObjectId) const;
    void BeginAiming();
    void Aim(Engine::Vec2 aim);
    void Cast();
    void CastAtHero();
    /// Hides the stick and the portraits.
    void HideAim();
    /// The portraits for skills that can reach any hero of a side. None for other skills.
    HeroFan* GetFan() const;
    void PlayCooldownSound();
    void OnSkillActivated(int casterObjectId, int skillObjectId);
    void OnSkillCanceled(int casterObjectId, int skillObjectId);

    // Scene values
    AimStick stick;
    Engine::Ref<Foundation::Button> levelUpButton;
    Engine::Ref<SkillInfo> skillInfo;
    Engine::Ref<HeroFan> allyFan, enemyFan;

    int slotIndex = 0;
    Engine::Ref<SkillView> skillView;
    Engine::Ref<KsatriyaView> owner;
    Engine::Subscriptions ownersLife;
    int buttonDefaultSkillId = 0;  // the object id of the skill that was set last

    // The current press
    std::optional<int> finger;
    double pressedTime = 0;
    std::optional<Engine::Vec2> autoTargetLocation;
    Engine::Vec2 onPointerDownDirection;
    bool isPressed = false, isActive = false, isDirected = false;
    bool isInCancelButton = false;

    /// True from the cast until the server confirms or rejects it.
    bool isSkillCasting = false;
    int skillCooldownSFXCooldownTime = 0;
};

}  // namespace Game
