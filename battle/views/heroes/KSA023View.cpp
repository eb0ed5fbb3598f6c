// He speaks when his eagle rises. All his shots have the same sound.
#include "battle/views/KsatriyaView.h"
#include "battle/views/heroes/HeroSound.h"

namespace Game {

// Uses one sound for all attacks while their animations stay numbered, and ties the ultimate's
// spoken line to one skill id. Sounds of skill hits are left out while he is unseen.
class KSA023View : public KsatriyaView {
protected:
    void PlayAttackAnimation(int index) override {
        if (IsRaksatriya()) return KsatriyaView::PlayAttackAnimation(index);
        CrossFade(fmt::format("Atk{:02}", index + 1));
        if (!visible) return;
        HeroSound::SetRelation(*this);
        Engine::Sound::Post("Play_KSA023_Attack", GetObject());
    }
    void PlaySkillAnimation(int skillSlot) override {
        if (visible && GetSkillId(skillSlot) == SkillId::SKI02303) {
            HeroSound::SetRelation(*this);
            PlayVoice("UltimateSkill");
        }
        KsatriyaView::PlaySkillAnimation(skillSlot);
    }
    // Empty on purpose: PlaySkillAnimation speaks the line, and for SKI02303 only, so the base
    // class mustn't speak it too.
    void PlayUltimateSkillVK() override {}
    void PlayOnSkillHitSFX(SkillId skillId, Engine::SceneObject& hit) override {
        if (visible) KsatriyaView::PlayOnSkillHitSFX(skillId, hit);
    }
};
ENGINE_COMPONENT(KSA023View);

}  // namespace Game
