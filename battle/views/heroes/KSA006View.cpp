// While she charges, one hears it.
#include "battle/views/KsatriyaView.h"

namespace Game {

using namespace Engine;

class KSA006View : public KsatriyaView {
public:
    void KsatriyaInterrupted() override {
        if (GetModel().state == ObjectState::Charging) OnChargingStops();
        KsatriyaView::KsatriyaInterrupted();
    }

protected:
    void PlayChargingMoveSfx(int skillSlot) override {
        if (!visible || loopingSFXUid != 0) return;
        const std::string skill = fmt::format("Play_{}_Skill_{:02}", GetName(), skillSlot + 1);
        SetSkillSound(Sound::Post(skill + "_Start", GetObject()), skillSlot);
        loopingSFXUid = Sound::Post(skill + "_Loop", GetObject());
    }
    void OnChargingStops() override { Sound::Stop(std::exchange(loopingSFXUid, 0)); }
    void OnChannellChargeCancelSFX() override {
        KsatriyaView::OnChannellChargeCancelSFX();
        OnChargingStops();
    }

private:
    PlayingId loopingSFXUid = 0;
};
ENGINE_COMPONENT(KSA006View);

}  // namespace Game
