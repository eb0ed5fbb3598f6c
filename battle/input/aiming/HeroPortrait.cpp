/*
 * Shows one hero of the fan and judges whether he can be chosen. SetTarget loads what stays the
 * same for a hero, while Refresh, which the fan calls in each frame, updates what changes: size,
 * triangle, colour and hit points.
 */
#include "battle/input/aiming/HeroPortrait.h"

#include "battle/views/KsatriyaView.h"
#include "client/ClientResourceManager.h"

namespace Game {

using Engine::Color;

ENGINE_COMPONENT(HeroPortrait);

void HeroPortrait::Fields(Engine::FieldList& f) {
    f("portrait", portrait)("thisTriangle", thisTriangle).Optional("hpCircle", hpCircle);
    f.Optional("activeTriangleSprite", activeTriangleSprite).Optional("passiveTriangleSprite", passiveTriangleSprite);
}

void HeroPortrait::SetTarget(KsatriyaView* hero) {
    target = hero;
    GetObject().SetActive(hero);
    if (!hero) return;
    portrait->SetSprite(Client::ClientResourceManager::LoadNoBGKsatriyaSprite(hero->GetOriginalId()));
    // Clears what the portrait still shows of an earlier hero, such as the larger size.
    Refresh(false);
}

bool HeroPortrait::CanBeChosen() const { return target && !target->IsDead() && target->visible; }

void HeroPortrait::Refresh(bool isSelected) {
    constexpr float Usual = 1, Selected = 1.2f;
    constexpr Color Grey{0.5f, 0.5f, 0.5f, 1};
    if (!target) return;
    GetTransform().SetLocalScale(isSelected ? Selected : Usual);
    thisTriangle->SetSprite(isSelected ? activeTriangleSprite : passiveTriangleSprite);
    // A hero who can't be chosen stays in the fan but turns grey.
    portrait->SetColor(CanBeChosen() ? Color{} : Grey);
    // The ring is optional in the scene, so portraits without one skip this.
    if (hpCircle) hpCircle->SetFillAmount(target->GetCurrentHp() / target->GetMaxHp());
}

}  // namespace Game
