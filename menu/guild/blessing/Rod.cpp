/*
 * Runs the rod through its states: it swings, shoots at its present angle, pulls back and swings
 * again. StartHooking begins a shot, a hit reported by the hook turns it round, and reaching the
 * mouth calls GetObtained, which reports the catch. Nothing moves unless the owner calls OnUpdate
 * with each step. currentItem holds the catch from the hit until ResetData.
 */
#include "menu/guild/blessing/Rod.h"

#include "client/AudioEvent.h"
#include "engine/core/Clock.h"

namespace Menu::Guilds::Blessing {

using namespace Engine;
using namespace Client::AudioEvent::Menu::GuildBlessing;

ENGINE_COMPONENT(Rod);

namespace {

constexpr float HookPositionY = -24, HookingSpeed = 10;
constexpr float MinRotation = -55, MaxRotation = 55, RotatingSpeed = 50;  // degrees

// Greater sizes come back more slowly. From 40 units out, size 0 takes 5 seconds, size 2 takes 20,
// and an empty hook 4.
float GetRetractSpeed(const IHookable* item) {
    if (!item) return HookingSpeed;
    constexpr float Speeds[] = {8, 4, 2};
    return Speeds[std::clamp(int(item->GetSize()), 0, 2)];
}

}  // namespace

void Rod::Fields(FieldList& f) {
    f("parentTransform", parentTransform)("rodTransform", rodTransform)("cannonMouthTransform", cannonMouthTransform);
    f("hook", hook)("cannonVFX", cannonVFX).Optional("rope", rope);
}

void Rod::OnCreated() {
    hook->OnHitCollider.Add(this, &Rod::OnColliderHit);
    for (const auto& effect : cannonVFX) effect->SetActive(false);
}

void Rod::Initialize() {
    rodTransform->GetObject().SetActive(true);
    rotation = 0;
    rotatingLeft = false;
    parentTransform->SetLocalEuler({0, 0, 0});
    ResetData();
}

void Rod::Deactivate() {
    ResetData();
    ChangeState(RodState::NONE);
    rodTransform->GetObject().SetActive(false);
}

void Rod::StartHooking() {
    if (currentState == RodState::Rotating) ChangeState(RodState::Hooking);
}

void Rod::ChangeState(RodState state) {
    if (state == currentState) return;
    currentState = state;
    // Pulling back belongs to the same shot, so its sound and the cannon's effects go on.
    if (state == RodState::Retracting) return;
    Silence();
    if (state == RodState::Hooking) {
        sfx = Sound::Post(CatchingItem, GetObject());
        currentHookPosY = HookPositionY;
        hook->StartScanning(rotation);
        for (const auto& effect : cannonVFX) {
            effect->GetTransform().SetPosition(cannonMouthTransform->GetPosition());
            effect->SetActive(true);
        }
    } else if (state == RodState::Rotating) {
        sfx = Sound::Post(Rotating, GetObject());
        for (const auto& effect : cannonVFX) effect->SetActive(false);
    }
}

void Rod::OnUpdate() {
    constexpr auto Step = float(Clock::StepLength);
    switch (currentState) {
        case RodState::Rotating:
            parentTransform->SetLocalEuler({0, 0, rotation});
            rotation += Step * RotatingSpeed * (rotatingLeft ? 1.0f : -1.0f);
            // From 0 it first turns to -55 in 1.1 seconds; each full sweep then takes 2.2.
            if (rotatingLeft ? rotation >= MaxRotation : rotation <= MinRotation) rotatingLeft = !rotatingLeft;
            break;
        case RodState::Hooking:
            // There is no limit to the way out: only a hit ends it, so the board needs colliders
            // at its edge.
            ShowAt(currentHookPosY);
            currentHookPosY += Step * HookingSpeed;
            break;
        case RodState::Retracting:
            ShowAt(currentHookPosY);
            currentHookPosY -= Step * retractingSpeed;
            if (currentHookPosY <= HookPositionY) GetObtained();
            break;
        case RodState::NONE:
            break;
    }
}

void Rod::ShowAt(float hookPosY) {
    Vec3 place = rodTransform->GetLocalPosition();
    place.y = hookPosY;
    rodTransform->SetLocalPosition(place);
    // Dividing by the rod's scale gives the height in its own units: 40 units out at a scale of
    // 0.5 make 80.
    if (rope) rope->SetHeight(std::max(hookPosY - HookPositionY, 0.0f) / rodTransform->GetLocalScale().y);
}

void Rod::OnColliderHit(IHookable* hit) {
    currentItem = hit;
    retractingSpeed = GetRetractSpeed(hit);
    ChangeState(RodState::Retracting);
}

void Rod::GetObtained() {
    if (currentItem) {
        // Listeners get the item while it is still shown and held; after this it is hidden and
        // forgotten.
        ObjectObtained.Raise(*currentItem);
        currentItem->GetSceneObject().SetActive(false);
        hook->ActivateGetItemVFX();
        Silence();
        // The id isn't kept in sfx, so the Silence in ChangeState below doesn't cut this sound
        // off.
        Sound::Post(GetItem, GetObject());
    }
    ResetData();
    ChangeState(RodState::Rotating);
}

void Rod::ResetData() {
    currentHookPosY = HookPositionY;
    ShowAt(HookPositionY);
    hook->DeactivateMagicCircleVFX();
    // Needed when Deactivate comes while something is still being pulled in.
    if (currentItem) currentItem->GetSceneObject().SetActive(false);
    currentItem = nullptr;
}

}  // namespace Menu::Guilds::Blessing
