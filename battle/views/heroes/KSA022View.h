// `KSA022View`: a child that grows up for a while, and speaks with another voice then.
#pragma once

#include "battle/views/heroes/FormView.h"

namespace Game {

class KSA022View : public FormView {
public:
    void PlayFirstBloodSFX() override { Speak("FirstBlood", IsGrownUp()); }

protected:
    Engine::NameHash GetChange() const override {
        return GetFormId() == 0 ? AnimationHashes::Idle : AnimationHashes::Skill13;
    }

    void PlayAttackAnimation(int index) override;
    void PlaySkillAnimation(int skillSlot) override;
    void PlayOnNormalHitSFX(Engine::SceneObject& target, int comboIndex) override;

    void PlaySpawnSpeechSFX() override { Speak("Spawn", MeetsItsOpponent()); }
    void PlayRespawnSpeechSFX() override { Speak("Respawn", MeetsItsOpponent()); }
    void PlayInBetweenSFX() override { Speak("InBetween", IsGrownUp()); }
    void PlayUltimateSkillVK() override {
        if (!IsGrownUp()) Speak("UltimateSkill", false);
    }

private:
    bool IsGrownUp() const { return GetFormId() == 1; }
    const char* GetForm() const { return IsGrownUp() ? "Ult" : "Kid"; }
    /// Does hero 004 play on the other side?
    bool MeetsItsOpponent() const;
    void Speak(const char* line, bool isOtherLine);
};

}  // namespace Game
