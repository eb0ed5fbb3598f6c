/*
 * Drives a warning image for the player's hero from two causes: a flash on a hit and a pulse while
 * life is low. Events of the hero set the state and the starting alpha, and OnFrame moves the
 * alpha from there. The flash goes first: a fall in life during it is noted in `CriticalType` and
 * taken up when the flash has faded.
 */
#include "battle/hud/Vignette.h"

#include "battle/ClientGameManager.h"
#include "battle/views/KsatriyaView.h"
#include "game/targeting/OwnerFinder.h"

namespace Game {

ENGINE_COMPONENT(Vignette);

void Vignette::Fields(Engine::FieldList& f) {
    f.Optional("vignetteImage", vignetteImage).Optional("normalSprite", normalSprite);
    f.Optional("intenseSprite", intenseSprite).Optional("hitTowerFadeOutSpeed", hitTowerFadeOutSpeed);
    f.Optional("criticalFadeOutSpeed", criticalFadeOutSpeed).Optional("criticalFadeInSpeed", criticalFadeInSpeed);
    f.Optional("thirtyThreshold", thirtyThreshold).Optional("fiftyThreshold", fiftyThreshold);
}

void Vignette::OnCreated() {
    const auto battle = ClientGameManager::Current();
    battle->PlayerKsatriyaChanged.Add(this, &Vignette::SetOwner);
    battle->GameFinished.Add(this, [this] { GetObject().SetActive(false); });
}

void Vignette::OnStarted() {
    if (!vignetteImage) return GetObject().SetActive(false);
    SetAlpha(0);
}

// ---- Whom it warns ----

void Vignette::SetOwner(KsatriyaView* view) {
    // The subscriptions below are made under `hero`. Clearing it before the early return means
    // that a null view also ends those of the hero before.
    hero.Clear();
    owner = view;
    if (!view || !vignetteImage) return;
    view->GetCurrentHp().Changed.Add(&hero, [this](float) { SetCriticalVignette(); });
    view->RaksatriyaTransformed.Add(&hero, [this](int) { vignetteImage->SetEnabled(false); });
    view->RaksatriyaReverted.Add(&hero, [this] { vignetteImage->SetEnabled(true); });
    if (auto* unit = Engine::As<IDamageable>(Application::Current()->GetController(view->GetObjectId()))) {
        unit->Damaged.Add(&hero,
                          [this](IObject&, IObject* source, float damage, auto...) { OnDamaged(source, damage); });
    }
    view->Death.Add(&hero, [this](int) { Reset(); });
    vignetteImage->SetEnabled(!view->IsRaksatriya());
    // Takes up the present life at once, as Changed tells only of later changes.
    SetCriticalVignette();
}

void Vignette::OnDamaged(IObject* source, float damage) {
    constexpr float Heavy = 0.3f;  // of all its life
    if (owner->IsRaksatriya()) return;
    const IObject* attacker = OwnerFinder::Find(source);
    const ObjectType type = attacker ? attacker->GetObjectType() : ObjectType{};
    const bool isBuilding = type == ObjectType::Tower || type == ObjectType::Ancient || type == ObjectType::Fountain;
    // A building's hit counts whatever its size. From others, with 1000 hit points at most, 350
    // flashes and 250 doesn't.
    if (!isBuilding && damage <= owner->GetMaxHp() * Heavy) return;
    hitTowerState = true;
    vignetteImage->SetSprite(intenseSprite);
    SetAlpha(1);
}

void Vignette::Reset() {
    hitTowerState = criticalState = false;
    SetAlpha(0);
}

void Vignette::SetCriticalVignette() {
    if (!owner || owner->IsRaksatriya() || owner->IsDead()) return;
    const float rest = owner->GetCurrentHp() / owner->GetMaxHp();
    if (rest < 0.3f) return SetCriticalState(CriticalEnum::thirty);
    if (rest < 0.5f) return SetCriticalState(CriticalEnum::fifty);
    // Only the first step back to half or more starts the fade; later changes up there return
    // here.
    if (std::exchange(CriticalType, CriticalEnum::recoverFull) == CriticalEnum::recoverFull) return;
    ShowLevel();
    criticalState = true;  // until it has faded
}

void Vignette::ShowLevel() {
    vignetteImage->SetSprite(CriticalType == CriticalEnum::thirty ? intenseSprite : normalSprite);
}

void Vignette::SetCriticalState(CriticalEnum type) {
    if (CriticalType == type && criticalState) return;
    CriticalType = type;
    // The level is stored already, so OnFrame can show it after the flash.
    if (hitTowerState) return;
    ShowLevel();
    // A pulse that is running goes on through a change of level with the new sprite; only a new
    // warning starts from full alpha.
    if (std::exchange(criticalState, true)) return;
    fadeIn = false;
    SetAlpha(1);
}

// ---- How it moves ----

void Vignette::SetAlpha(float newAlpha) {
    alpha = newAlpha;
    vignetteImage->SetColor({1, 1, 1, std::clamp(alpha, 0.0f, 1.0f)});
}

void Vignette::OnFrame(float dt) {
    if (hitTowerState) {
        // Under a low-life warning the flash fades just to `fiftyThreshold`, so the pulse goes on
        // from there instead of from nothing.
        if (alpha > (criticalState ? fiftyThreshold : 0)) return SetAlpha(alpha - hitTowerFadeOutSpeed * dt);
        hitTowerState = false;
        if (criticalState) ShowLevel();
        // Starts the pulse if life fell during the flash and no warning was running.
        SetCriticalVignette();
    } else if (criticalState && CriticalType == CriticalEnum::recoverFull) {
        if (alpha > 0) return SetAlpha(alpha - criticalFadeOutSpeed * dt);
        criticalState = false;
    } else if (criticalState) {
        // Falls to GetFloor(), then rises to 1, and so on. The frame that finds the end reached
        // only turns the direction.
        if (fadeIn ? alpha < 1 : alpha > GetFloor()) {
            SetAlpha(alpha + (fadeIn ? criticalFadeInSpeed : -criticalFadeOutSpeed) * dt);
        } else {
            fadeIn = !fadeIn;
        }
    }
}

}  // namespace Game
