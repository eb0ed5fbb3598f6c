// `SkillView`: shows a skill, and answers what controls and panels ask about it.
//
//     if (skill.CanCast(false) != SkillUsageState::NoAbnormalities) ...
//     skill.SkillLevelChanged.Add(this, &SkillButton::SetLevel);
//
// Most skills are a few rows of effects: see EffectRow.h. battle/views/skills has a file for the skills of each hero.
#pragma once

#include "battle/views/abilities/AbilityView.h"
#include "game/SkillTrait.h"
#include "game/TargetingShape.h"
#include "game/abilities/Skill.h"
#include "game/tables/SkillData.h"

namespace Game {

ENGINE_ENUM(SkillUsageState, std::int32_t, NoAbnormalities = 0, Level0 = 1, ResourceInsufficient = 2, CoolingDown = 3,
            OwnerDisabled = 4, OwnerDead = 5);

class SkillView : public AbilityView<SkillModel> {
public:
    /// Raised for each level that the server sends, even if it hasn't changed.
    Engine::Event<int> SkillLevelChanged;

    SkillId GetSkillId() const { return GetModel().skillId; }
    int GetCurrentLevel() const { return GetModel().level; }
    int GetMaxLevel() const { return SkillData::GetInt(GetSkillId(), SkillParameter::MaxLevel); }
    bool IsSkillUltimate() const { return SkillData::GetBool(GetSkillId(), SkillParameter::Ultimate); }
    bool ShowsInMinimap() const { return SkillData::GetBool(GetSkillId(), SkillParameter::ShowInMinimap); }
    int GetCurrentLimitIndex() const { return GetModel().currentLimitIndex; }
    SkillActivationType GetActivationType() const;
    SkillTargetingShape GetTargetingShape() const;
    IObject* GetTargetUnit() const override { return AbilityView::GetTargetUnit(); }

    // In milliseconds of server time.
    int GetCooldownFinishedTimestamp() const { return GetModel().cooldownFinishedTimestamp; }
    int GetSpecialStartTimestamp() const { return GetModel().specialStartTimestamp; }
    int GetSpecialFinishedTimestamp() const { return GetModel().specialFinishedTimestamp; }
    int GetRechargeFinishedTimestamp() const { return GetModel().rechargeFinishedTimestamp; }
    int GetCurrentChargeAmount() const { return GetModel().currentChargeAmount; }

    // Figures at the skill's present level.
    float GetCooldown() const { return GetFloat(SkillParameter::Cooldown); }
    float GetManaCost() const { return GetFloat(SkillParameter::ManaCost); }
    float GetRechargeTime() const { return GetFloat(SkillParameter::RechargeTime); }
    int GetMaxCharges() const { return SkillData::GetInt(GetSkillId(), SkillParameter::MaxCharges, GetCurrentLevel()); }
    StateBypassFlag GetBypassType() const;
    /// In centimetres, as far as controls aim.
    virtual int GetCastRange() const;

    /// `buttonUp`: the player releases the button. The mana of a skill that charges is paid by then.
    SkillUsageState CanCast(bool buttonUp) const;
    /// Where a tap on the button aims, as the player sees it; the length 1 is the full cast range. None without a
    /// target.
    virtual std::optional<Engine::Vec2> GetTargetScaledRange() const;

protected:
    void OnModelSet(SkillModel& model) override;
    float GetSpeed(const AbilityEntity&) const override { return GetFloat(SkillParameter::ProjectileSpeed); }
    float GetTime(SkillParameter parameter) const override;
    float GetFloat(SkillParameter parameter) const {
        return SkillData::GetFloat(GetSkillId(), parameter, GetCurrentLevel());
    }

    // ---- What happens ----
    virtual void CreateCastingEffect(const Engine::Vec3& position, const Engine::Quat& rotation);
    virtual void CreateActivationEffect(const Engine::Vec3& position, const Engine::Quat& rotation);
    /// The owner has got a buff. Called twice for buffs that expire on a hero.
    virtual void BuffApplied(const Buff& buff) {}
    virtual void BuffRemoved(const Buff& buff) {}
    virtual void CancelSkillEffects() {}
    virtual void OnThisSkillActivated() {}
    void OnDamage(IObject& unit, int comboIndex) override;

private:
    void OnCasting(bool isCasting);
    void OnAnySkillActivated(int casterObjectId, int skillObjectId);
};

}  // namespace Game
