// `SkillButton`: casts the skill of one slot. A tap casts it at once, at whom it would hit best; a drag aims it; a
// finger that is lifted over the cancel button casts nothing. Held for a second it tells of the skill instead.
//
// Its aims are as the player sees them, 1 long at the end of the cast range. `SkillButtonManager` makes the buttons and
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

    /// Whether it is a skill that charges while its button is held.
    Engine::Event<bool> Pressed, Canceled;
    /// Whom a tap would hit, once for each press.
    Engine::Event<float, float> AutoTargetActivated;
    Engine::Event<float, float> JoystickMoved;
    /// Cast in that direction; by a tap, or by an aim.
    Engine::Event<float, float, bool> Directed;
    Engine::Event<int> ObjectSelected;
    Engine::Event<> Released;
    /// Something has made the cast impossible meanwhile.
    Engine::Event<> ReleasedWithAbnormalities;
    Engine::Event<> LevelUpReleased;

    void Initialize(int newSlotIndex);
    void SetSkillView(SkillView* view);
    SkillView* GetSkillView() const { return skillView.Get(); }
    int GetSlotIndex() const { return slotIndex; }

    void ResetJoystick();
    void CancelInput();
    /// The finger has come over the cancel button, or left it. Only an aiming button cares.
    void SetJoystickSprite(bool isCancel);
    /// The cast has found nobody: the button is free again.
    void TargetIdNull(int skillObjectId);
    void EnableLevelUpButton();
    void DisableLevelUpButton();

    // For the minimap, on which some skills choose their target.
    bool MinimapSelected(Engine::Vec2 position);
    /// Nothing was chosen.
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
    /// The stick, and the portraits.
    void HideAim();
    /// For skills that reach any hero of a side: their portraits. None for others.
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

    // This press
    std::optional<int> finger;
    double pressedTime = 0;
    std::optional<Engine::Vec2> autoTargetLocation;
    Engine::Vec2 onPointerDownDirection;
    bool isPressed = false, isActive = false, isDirected = false;
    bool isInCancelButton = false;

    /// Until the server says what became of the cast.
    bool isSkillCasting = false;
    int skillCooldownSFXCooldownTime = 0;
};

}  // namespace Game
