// His third skill sounds on until it is broken off.
#include "battle/views/KsatriyaView.h"

namespace Game {

class KSA008View : public KsatriyaView {
public:
    void KsatriyaInterrupted() override {
        KsatriyaView::KsatriyaInterrupted();
        StopSFX();
    }

protected:
    void PlaySkillAnimation(int skillSlot) override {
        KsatriyaView::PlaySkillAnimation(skillSlot);
        constexpr int Ultimate = 2;
        if (skillSlot != Ultimate || !visible) return;
        StopSFX();
        loopingSFXUid = Engine::Sound::Post("Play_KSA008_Skill_03_Loop", GetObject());
    }
    void OnChannellChargeCancelSFX() override {
        KsatriyaView::OnChannellChargeCancelSFX();
        StopSFX();
    }

private:
    void StopSFX() { Engine::Sound::Stop(std::exchange(loopingSFXUid, 0)); }

    Engine::PlayingId loopingSFXUid = 0;
};
ENGINE_COMPONENT(KSA008View);

}  // namespace Game
