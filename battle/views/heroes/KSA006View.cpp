// Plays a sound while she charges.
#include "battle/views/KsatriyaView.h"

namespace Game {

using namespace Engine;

// Plays a start sound and a loop when a charge begins, and ends the loop when charging stops.
class KSA006View : public KsatriyaView {
protected:
    void PlayChargingMoveSfx(int skillSlot) override {
        // While the loop runs, further calls do nothing, so the start sound isn't repeated.
        if (!visible || IsLooping()) return;
        const std::string skill = fmt::format("Play_{}_Skill_{:02}", GetName(), skillSlot + 1);
        SetSkillSound(Sound::Post(skill + "_Start", GetObject()), skillSlot);
        PlayLoop(skill + "_Loop");
    }
    void OnChargingStops() override { StopLoop(); }
};
ENGINE_COMPONENT(KSA006View);

}  // namespace Game
