/*
 * Shows one skill with its level, waits and obstacles. SetSkill binds the skill and sets what
 * stays the same for it, the icon and whether it has charges; Refresh then brings the changing
 * parts up to date through the SkillState. OnFrame repeats Refresh only for a skill that has been
 * learned.
 */
#include "battle/hud/spectate/SkillInfo.h"

#include "battle/hud/spectate/StateLayers.h"
#include "battle/views/abilities/SkillView.h"
#include "client/ClientResourceManager.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"

namespace Game::Spectate {

using namespace Engine;

ENGINE_COMPONENT(SkillInfo);
ENGINE_SHEET(SkillInfo, "skillIcon+manaLayer+stunLayer+silenceLayer+cooldownLayer+cooldownText");

void SkillInfo::Fields(FieldList& f) {
    f("skillIcon", skillIcon)("levelBar", levelBar);
    state.Fields(f);
}

void SkillInfo::CompletePlainly() {
    DressStateLayer(*state.manaLayer, Palette::FromHex(0x2B7FE0, 0.45f));
    DressStateLayer(*state.stunLayer, Palette::FromHex(0xF45F5F, 0.5f));
    DressStateLayer(*state.silenceLayer, Palette::FromHex(0x7A7C93, 0.7f));
    // Heights count from the middle. The level bar at -48 and the recharge bar at -37 are 11
    // apart, which leaves 2 between bars that are 9 thick.
    DressThinBar(*levelBar, -48, Palette::Accent);
    DressThinBar(*state.rechargeLayer, -37, Palette::Good);
    DressThinBar(*state.specialBarLayer, 44, Palette::Text);
    constexpr Vec2 ChargeSize{36, 32};
    Text& charges = *state.chargeRemainingText;
    RectTransform& rect = *charges.GetObject().GetRect();
    // Anchor and pivot both lie in the upper right corner, so the text box grows from there to the
    // left and down.
    rect.SetAnchors({1, 1}, {1, 1});
    rect.SetPivot({1, 1});
    rect.SetSizeDelta(ChargeSize);
    charges.SetFontSize(27);
    charges.SetBold(true);
    charges.SetColor(Palette::Text);
    charges.SetOutlineColor(Palette::Ground);
    charges.SetAlignment(Alignment::UpperRight);
}

void SkillInfo::SetSkill(SkillView* view, KsatriyaSkinId skin) {
    skillView = view;
    GetObject().SetActive(view);
    if (!view) return;
    skillIcon->SetSprite(Client::ClientResourceManager::LoadSkillIcon(view->GetSkillId(), skin));
    // Only a skill with a recharge time has charges; for others both the bar and the number are
    // hidden.
    const bool hasCharges = view->GetRechargeTime() > 0;
    state.rechargeLayer->GetObject().SetActive(hasCharges);
    state.chargeRemainingText->GetObject().SetActive(hasCharges);
    // Needed here because OnFrame passes over skills of level 0, which would otherwise keep the
    // look of the last skill.
    Refresh();
}

void SkillInfo::OnFrame(float) {
    if (skillView && skillView->GetCurrentLevel() > 0) Refresh();
}

void SkillInfo::Refresh() {
    state.ShowWaits(*skillView);
    state.ShowLacks(*skillView);
    state.ShowOwner(*skillView);
    // The track of this bar would be seen even with nothing filled, so an empty bar is turned off
    // whole.
    state.specialBarLayer->SetEnabled(state.specialBarLayer->GetFillAmount() > 0);
    const int most = skillView->GetMaxLevel();
    // Level 2 of 4 gives 0.5. The casts keep the division from being one of integers, which would
    // give 0 below the top level.
    levelBar->SetFillAmount(most > 0 ? float(skillView->GetCurrentLevel()) / float(most) : 0);
    skillIcon->SetColor(skillView->GetCurrentLevel() > 0 ? GetIconColor(skillView->GetOwner()) : Palette::Off);
}

}  // namespace Game::Spectate
