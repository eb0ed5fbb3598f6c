/*
 * Turns touches on one skill button into aims and casts, which it reports as events. OnPointerDown
 * checks that the skill can be cast and starts the aim, OnDragged moves it, and OnPointerUp checks
 * again and then casts or cancels. The targeting shape decides the way: the stick gives a
 * direction, a fan of portraits gives a hero, and the minimap gives a unit. isActive marks a press
 * that is aiming, while isPressed also covers a press whose cast was refused. isSkillCasting spans
 * the time from a cast to its answer.
 */
#include "battle/input/buttons/SkillButton.h"

#include "battle/ClientGameManager.h"
#include "battle/input/IMinimapSkillControl.h"
#include "battle/input/aiming/HeroFan.h"
#include "battle/input/buttons/SkillInfo.h"
#include "battle/views/KsatriyaView.h"
#include "battle/views/abilities/SkillView.h"
#include "client/AudioEvent.h"
#include "client/SceneSounds.h"
#include "engine/audio/Sound.h"
#include "engine/core/Clock.h"
#include "engine/scene/Scene.h"
#include "foundation/Button.h"
#include "game/targeting/Target.h"

namespace Game {

using Engine::Vec2;

ENGINE_COMPONENT(SkillButton);

void SkillButton::Fields(Engine::FieldList& f) {
    f.Beside<Engine::Image>();
    stick.Fields(f);
    f("levelUpButton", levelUpButton)("skillInfo", skillInfo);
    f.Optional("allyFan", allyFan).Optional("enemyFan", enemyFan);
}

void SkillButton::Initialize(int newSlotIndex) {
    slotIndex = newSlotIndex;
    Client::ButtonSFX::Silence(*levelUpButton);
    levelUpButton->ButtonUp.Add(this, [this] { LevelUpReleased.Raise(); });
    // These events concern the skills of all casters, so both handlers filter them with IsOwn.
    auto& battle = GameApplication::Current()->GetGlobalEventSystem();
    battle.ActivateSkillEvent.Add(this, &SkillButton::OnSkillActivated);
    battle.CancelSkillEvent.Add(this, &SkillButton::OnSkillCanceled);
}

// ---- The skill ----

void SkillButton::SetSkillView(SkillView* view) {
    isSkillCasting = false;
    if (isActive && view && view == skillView.Get()) return;  // the player goes on aiming
    ownersLife.Clear();
    skillView = view;
    owner = view ? Engine::As<KsatriyaView>(view->GetOwner()) : nullptr;
    if (isActive) Canceled.Raise(IsCharging());
    if (owner) owner->Death.Add(&ownersLife, [this](int) { isSkillCasting = false; });
    if (view) {
        buttonDefaultSkillId = view->GetObjectId();
        skillInfo->SetPlayerData(view->GetSkillId(), view->GetCurrentLevel(), owner.Get());
    }
    // Must come before ResetJoystick, which clears isActive; after that SetJoystickSprite would
    // ignore the call and the stick would stay red.
    SetJoystickSprite(false);
    ResetJoystick();
}

// Null for other shapes, and also when the scene has no such fan, so callers check the result.
HeroFan* SkillButton::GetFan() const {
    const auto shape = skillView ? skillView->GetTargetingShape() : SkillTargetingShape::None;
    return shape == SkillTargetingShape::GlobalAlly    ? allyFan.Get()
           : shape == SkillTargetingShape::GlobalEnemy ? enemyFan.Get()
                                                       : nullptr;
}

bool SkillButton::IsCharging() const {
    return skillView && skillView->GetActivationType() == SkillActivationType::Charging;
}

// Accepts the id noted when the skill was set as well as the one the view has now, so an answer
// that names either one ends the cast.
bool SkillButton::IsOwn(int casterObjectId, int skillObjectId) const {
    return skillView && casterObjectId == skillView->GetModel().ownerId &&
           (skillObjectId == buttonDefaultSkillId || skillObjectId == skillView->GetObjectId());
}

void SkillButton::OnSkillActivated(int casterObjectId, int skillObjectId) {
    if (IsOwn(casterObjectId, skillObjectId)) isSkillCasting = false;
}

void SkillButton::OnSkillCanceled(int casterObjectId, int skillObjectId) {
    if (!IsOwn(casterObjectId, skillObjectId)) return;
    isSkillCasting = false;
    if (isActive) CancelInput();  // else another button may be aiming
}

void SkillButton::TargetIdNull(int skillObjectId) {
    if (skillView && skillView->GetObjectId() == skillObjectId) isSkillCasting = false;
}

void SkillButton::EnableLevelUpButton() {
    const SkillId id = skillView ? skillView->GetSkillId() : SkillId{};
    // These three skills are never offered a level-up here.
    const bool isFixed = id == SkillId::SKI99901 || id == SkillId::SKI99902 || id == SkillId::SKI99903;
    if (!isFixed) levelUpButton->Show();
}

void SkillButton::DisableLevelUpButton() { levelUpButton->Hide(); }

// ---- A press ----

void SkillButton::OnPointerDown(const Engine::PointerEvent& event) {
    // One finger owns the button until it is lifted; a second one is ignored.
    if (!skillView || finger) return;
    finger = event.finger;
    isPressed = true;
    pressedTime = Engine::Clock::Real();
    const SkillUsageState state = skillView->CanCast(false);
    // A refused press keeps isPressed and its finger, so holding it still brings up the skill's
    // description.
    if (state != SkillUsageState::NoAbnormalities) {
        stick.Hide();
        if (state == SkillUsageState::CoolingDown) PlayCooldownSound();
        return;
    }
    isActive = true;
    isDirected = false;        // a refused cast may have left it aimed
    SetJoystickSprite(false);  // and red
    if (owner) owner->draggedSkillSlot = slotIndex;
    const bool isOnMinimap = skillView->GetTargetingShape() == SkillTargetingShape::GlobalUnit;
    if (!isOnMinimap) stick.Center();
    // While an earlier cast is unanswered, a new press shows no stick or fan and raises no
    // Pressed.
    if (!isSkillCasting) BeginAiming();
    if (isOnMinimap) return;
    autoTargetLocation = skillView->GetTargetScaledRange();
    if (autoTargetLocation) {
        AutoTargetActivated.Raise(autoTargetLocation->x, autoTargetLocation->y);
    } else {
        // Without a target in range, a tap goes the way the hero looks. BeginAiming stores that
        // direction, so it has to run first.
        autoTargetLocation = onPointerDownDirection;
    }
}

void SkillButton::BeginAiming() {
    if (skillView->GetTargetingShape() != SkillTargetingShape::GlobalUnit) {
        if (HeroFan* fan = GetFan(); fan && owner) {
            fan->SetHeroes(FindHeroes(fan == allyFan, *owner));
            fan->Show();
        }
        stick.Show();
    } else if (auto* minimap = Engine::Scenes::FindFirst<IMinimapSkillControl>()) {
        // The callbacks outlive this call, so they hold a Ref and check it in case the button is
        // gone by then.
        minimap->SelectMinimap(
            [self = Engine::Ref<SkillButton>(this)](Vec2 position) { return self && self->MinimapSelected(position); },
            [self = Engine::Ref<SkillButton>(this)] {
                if (self) self->CancelAim();
            });
    }
    Pressed.Raise(IsCharging());
    // A very short aim, in the direction in which the hero looks.
    constexpr float Little = 0.01f;
    const auto hero = ClientGameManager::Current()->GetPlayerKsatriya();
    // The sign turns the aim round for TeamB, to match what the player sees: a direction of (1, 0)
    // becomes (0.01, 0), or (-0.01, 0) for TeamB.
    const float side = skillView->GetFaction() == Faction::TeamB ? -Little : Little;
    onPointerDownDirection = Engine::DirectionOf(hero ? hero->GetRotation() : 0) * side;
    Aim(onPointerDownDirection);
}

void SkillButton::Aim(Vec2 aim) {
    if (HeroFan* fan = GetFan()) fan->Point(aim);
    JoystickMoved.Raise(aim.x, aim.y);
}

void SkillButton::PlayCooldownSound() {
    constexpr int Pause = 1000;
    const int now = GameApplication::Current()->GetCurrentTimeStamp();
    // Keeps quick taps from stacking the sound: played at 5000, it can sound again from 6001 on.
    if (!owner || skillCooldownSFXCooldownTime >= now) return;
    Engine::Sound::Post(Client::AudioEvent::Game::UI::SkillCoolDown, owner->GetObject());
    skillCooldownSFXCooldownTime = now + Pause;
}

void SkillButton::OnDragBegan(const Engine::PointerEvent& event) {
    // This flag alone tells an aimed cast from a tap, and it also keeps the description from
    // opening during a drag.
    if (isActive && finger == event.finger) isDirected = true;
}

void SkillButton::OnDragged(const Engine::PointerEvent& event) {
    if (!isActive || finger != event.finger) return;
    stick.MoveTo(event.position);
    Aim(stick.GetAim());
}

void SkillButton::OnPointerUp(const Engine::PointerEvent& event) {
    if (finger != event.finger) return;
    // Freed before the early returns below, so the button can be pressed again however this press
    // ends.
    finger.reset();
    isPressed = false;
    skillInfo->Hide();
    // Nothing is left to cast if the press was refused, or if OnFrame already ended it to show the
    // description.
    if (!isActive || !skillView) return;
    // Asked again, because the hero's state may have changed since the press.
    if (skillView->CanCast(true) != SkillUsageState::NoAbnormalities) {
        // It stays active: the finger has yet to leave the cancel button.
        HideAim();
        ReleasedWithAbnormalities.Raise();
    } else if (isInCancelButton || event.cancelled) {
        CancelInput();
    } else {
        Cast();
    }
}

void SkillButton::Cast() {
    switch (skillView->GetTargetingShape()) {
        case SkillTargetingShape::GlobalUnit:  // the minimap casts it
            ResetJoystick();
            return;
        case SkillTargetingShape::GlobalEnemy:
        case SkillTargetingShape::GlobalAlly:
            return CastAtHero();
        default:
            break;
    }
    // Set before the event, so that a listener that ends the cast at once is not overruled
    // afterwards.
    isSkillCasting = true;
    // Read before ResetJoystick, which centres the stick and clears isDirected.
    const Vec2 aim = isDirected ? stick.GetAim() : autoTargetLocation.value_or(Vec2{0, 0});
    Directed.Raise(aim.x, aim.y, !isDirected);
    ResetJoystick();
    if (owner) owner->draggedSkillSlot = -1;
}

void SkillButton::CastAtHero() {
    const HeroFan* fan = GetFan();
    const int target = fan ? fan->GetSelectedObjectId() : 0;
    // With no portrait selected, the release counts as a cancel rather than a cast.
    if (target == 0) return CancelAim();
    isSkillCasting = true;
    ObjectSelected.Raise(target);
    ResetJoystick();
}

void SkillButton::OnFrame(float) {
    constexpr double skillInfoDelay = 1;
    // Charging skills are left out because holding is how they are used. A press at 10.0 seconds
    // opens the description just after 11.0, unless a drag has begun.
    if (!isPressed || !skillView || isDirected || IsCharging() || Engine::Clock::Real() <= pressedTime + skillInfoDelay)
        return;
    skillInfo->SetPlayerData(skillView->GetSkillId(), skillView->GetCurrentLevel(), owner.Get());
    constexpr float ComingBack = 130;  // the room of the button that lets a dead hero come back
    skillInfo->Show(owner && owner->IsDead() ? ComingBack : 0);
    // Clears isPressed, so this happens once for each press. The description stays until the
    // finger is lifted.
    CancelInput();
}

// ---- The end of a press ----

void SkillButton::CancelInput() {
    isSkillCasting = false;
    SetJoystickSprite(false);
    ResetJoystick();
    Canceled.Raise(IsCharging());
}

// Leaves finger set: a finger still on the button must be lifted before a new press counts, and
// its drags are ignored meanwhile.
void SkillButton::ResetJoystick() {
    isDirected = isActive = isPressed = false;
    stick.Center();
    HideAim();
}

void SkillButton::HideAim() {
    stick.Hide();
    for (const auto& fan : {allyFan, enemyFan}) {
        if (fan) fan->Reset();
    }
}

void SkillButton::SetJoystickSprite(bool isCancel) {
    if (!isActive) return;
    // OnPointerUp reads this to choose between casting and cancelling.
    isInCancelButton = isCancel;
    stick.SetRed(isCancel);
}

bool SkillButton::MinimapSelected(Vec2 position) {
    constexpr float Reach = 13500;  // in centimetres
    if (!skillView) return false;
    const auto filter = SkillData::GetEnum<ObjectFilterFlag>(skillView->GetSkillId(), SkillParameter::TargetFilter);
    const auto* unit = Target::GetNearest<IPosition>(position, Reach, skillView->GetFaction(), filter, true);
    // When no suitable unit is within reach, the aim stays as it was and nothing is raised.
    if (!unit) return false;
    ResetJoystick();
    ObjectSelected.Raise(unit->GetObjectId());
    return true;
}

// Unlike CancelInput, this leaves isSkillCasting alone, so an earlier cast that still awaits its
// answer is not forgotten.
void SkillButton::CancelAim() {
    SetJoystickSprite(false);
    ResetJoystick();
    Canceled.Raise(IsCharging());
}

}  // namespace Game
