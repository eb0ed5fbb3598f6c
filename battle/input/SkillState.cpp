/*
 * Sets the layers over a skill's picture from the current state of the skill and its owner. The
 * three `Show` methods keep nothing between calls, so they have to be called again whenever time,
 * mana, charges or buffs may have changed. Owners are asked for the interface needed, and one that
 * lacks it counts as having no such limit.
 */
#include "battle/input/SkillState.h"

#include "battle/views/abilities/SkillView.h"
#include "game/mvc/GameApplication.h"

namespace Game {

namespace {

/// Seconds from now to a moment of the battle.
float SecondsUntil(int timestamp) {
    // The battle counts in milliseconds: 1500 left gives 1.5.
    return static_cast<float>(GameApplication::Current()->GetTimeUntil(timestamp)) / 1000;
}

}  // namespace

Engine::Color GetIconColor(const IView* owner) {
    constexpr Engine::Color Dark{0.35f, 0.35f, 0.42f};
    const auto* mortal = Engine::As<const IDeathView>(owner);
    // An owner without `IDeathView` keeps the normal colour.
    return mortal && mortal->IsDead() ? Dark : Engine::Color{};
}

void SkillState::Fields(Engine::FieldList& f) {
    cooldown.Fields(f);
    f("specialBarLayer", specialBarLayer)("rechargeLayer", rechargeLayer)("chargeRemainingText", chargeRemainingText);
    f("manaLayer", manaLayer)("stunLayer", stunLayer)("silenceLayer", silenceLayer);
}

bool SkillState::ShowWaits(const SkillView& skill) const {
    const auto* owner = Engine::As<const ICooldownReductionView>(skill.GetOwner());
    // The reduction is a fraction: a cooldown of 10 with 0.2 off counts as 8, so the layer starts
    // out full.
    const float whole = skill.GetCooldown() * (owner ? 1 - owner->GetTotalCooldownReduction() : 1);
    const bool isCoolingDown = cooldown.Show(SecondsUntil(skill.GetCooldownFinishedTimestamp()), whole);

    const int end = skill.GetSpecialFinishedTimestamp();
    const float grace = SecondsUntil(end), all = float(TimeBetween(skill.GetSpecialStartTimestamp(), end)) / 1000;
    // This bar empties: with 3 of 4 seconds left it stands at 0.75.
    specialBarLayer->SetFillAmount(grace > 0 ? grace / all : 0);

    if (skill.GetRechargeTime() > 0) {
        // Back to milliseconds, the unit of `GetRechargeTime`.
        const float recharge = SecondsUntil(skill.GetRechargeFinishedTimestamp()) * 1000;
        chargeRemainingText->SetText(std::to_string(skill.GetCurrentChargeAmount()));
        // This layer fills up instead: 2000 of 8000 left gives 0.75. Once the time is over it is
        // empty.
        rechargeLayer->SetFillAmount(recharge >= 0 ? 1 - recharge / skill.GetRechargeTime() : 0);
    }
    return isCoolingDown;
}

void SkillState::ShowLacks(const SkillView& skill) const {
    const auto* owner = Engine::As<const IManaView>(skill.GetOwner());
    const float cost = skill.GetManaCost();
    const bool insufficientMana = cost > 0 && owner && owner->GetCurrentMana() < cost;
    // A maximum below 1 means that the skill doesn't use charges, so it can't lack them.
    const bool insufficientCharge = skill.GetMaxCharges() >= 1 && skill.GetCurrentChargeAmount() < 1;
    manaLayer->SetEnabled(insufficientMana || insufficientCharge);
}

void SkillState::ShowOwner(const SkillView& skill) const {
    auto* owner = Engine::As<IBuffableView>(skill.GetOwner());
    if (!owner) return;
    const BuffList& buffs = owner->GetBuffList();
    const StateBypassFlag bypass = skill.GetBypassType();
    const bool isStunned = !HasFlag(bypass, StateBypassFlag::BypassStun) && buffs.Has(BuffType::Stun);
    stunLayer->SetEnabled(isStunned);
    // A stun hides the silence, so at most one of the two layers is seen.
    silenceLayer->SetEnabled(!isStunned && !HasFlag(bypass, StateBypassFlag::BypassSilence) &&
                             buffs.Has(BuffType::Silence));
}

}  // namespace Game
