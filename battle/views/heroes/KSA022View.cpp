// `KSA022View`: a child that grows up for a while, and speaks with another voice then.
#include <algorithm>

#include "battle/views/heroes/FormView.h"
#include "battle/views/heroes/HeroSound.h"
#include "game/mode/BaseGameMode.h"
#include "game/units/KsatriyaController.h"

namespace Game {

// Chooses the hero's sounds by form: attacks, skills and hits carry "Kid" or "Ult" in their names.
// Spoken lines go through Speak instead, where a flag picks the other wording. That flag stands
// for being grown up in some lines and for facing a certain opponent in others.
class KSA022View : public FormView {
public:
    void PlayFirstBloodSFX() override { Speak("FirstBlood", IsGrownUp()); }

protected:
    Engine::NameHash GetChange() const override {
        // FormView asks after it has stored the new form, so this tells of the form being entered:
        // growing up plays Skill13, turning back plays Idle.
        return GetFormId() == 0 ? AnimationHashes::Idle : AnimationHashes::Skill13;
    }

    void PlayAttackAnimation(int index) override;
    void PlaySkillAnimation(int skillSlot) override;
    void PlayOnNormalHitSFX(Engine::SceneObject& target, int comboIndex) override;

    void PlaySpawnSpeechSFX() override { Speak("Spawn", MeetsItsOpponent()); }
    void PlayRespawnSpeechSFX() override { Speak("Respawn", MeetsItsOpponent()); }
    void PlayInBetweenSFX() override { Speak("InBetween", IsGrownUp()); }
    void PlayUltimateSkillVK() override {
        // The grown-up form has no line here.
        if (!IsGrownUp()) Speak("UltimateSkill", false);
    }

private:
    bool IsGrownUp() const { return GetFormId() == 1; }
    const char* GetForm() const { return IsGrownUp() ? "Ult" : "Kid"; }
    /// Does hero 004 play on the other side?
    bool MeetsItsOpponent() const;
    void Speak(const char* line, bool isOtherLine);
};

ENGINE_COMPONENT(KSA022View);

// Looks through the players anew at each call. Entries without a player or a hero are skipped, and
// a KSA004 on the hero's own side doesn't count.
bool KSA022View::MeetsItsOpponent() const {
    return std::ranges::any_of(GameApplication::Current()->GetGameMode()->GetPlayers(), [this](const auto& player) {
        const auto* hero = player ? player->GetKsatriya() : nullptr;
        return hero && hero->GetFaction() != GetFaction() && hero->GetKsatriyaId() == KsatriyaId::KSA004;
    });
}

void KSA022View::Speak(const char* line, bool isOtherLine) {
    // "Spawn" with the flag set ends in "_Spawn_Alt", without it in "_Spawn".
    Engine::Sound::Post(fmt::format("Play_VK_{}_{}{}", GetName(), line, isOtherLine ? "_Alt" : ""), GetObject());
}

void KSA022View::PlayAttackAnimation(int index) {
    if (IsRaksatriya()) return KsatriyaView::PlayAttackAnimation(index);
    CrossFade(fmt::format("Atk{:02}", index + 1));
    if (!visible) return;
    HeroSound::SetRelation(*this);
    Engine::Sound::Post(fmt::format("Play_{}_{}_Attack_{:02}", GetName(), GetForm(), index + 1), GetObject());
}

void KSA022View::PlaySkillAnimation(int skillSlot) {
    constexpr int HeardFromItsSkill = 1;
    CrossFade(fmt::format("Skill{:02}", skillSlot + 1));
    // Slot 1 is still animated, but nothing is posted for it here.
    if (!visible || skillSlot == HeardFromItsSkill) return;
    HeroSound::SetRelation(*this);
    SetSkillSound(Post(fmt::format("Play_{}_{}_Skill_{:02}", GetName(), GetForm(), skillSlot + 1)), skillSlot);
}

// The combo index is ignored, so the strokes of one form share a sound.
void KSA022View::PlayOnNormalHitSFX(Engine::SceneObject& target, int) {
    HeroSound::SetRelation(*this);
    Engine::Sound::Post(fmt::format("Play_{}_{}_BasicAttack_OnHit", GetName(), GetForm()), target);
}

}  // namespace Game
