// Each of his strokes has another sound when it hits. Charging has a sound, and so has a charge that fails.
#include "battle/views/KsatriyaView.h"
#include "battle/views/heroes/HeroSound.h"

namespace Game {

// Tracks an open charge in isCharging: the charging move sets it, an activated skill or death
// clears it, and an interruption or a cancel turns it into the sound of failure. Sounds of normal
// hits don't depend on it.
class KSA018View : public KsatriyaView {
public:
    void KsatriyaInterrupted() override {
        KsatriyaView::KsatriyaInterrupted();
        OnChargingCancel();
    }

protected:
    void OnInitialize() override {
        KsatriyaView::OnInitialize();
        GetModel().state.Changed.Add(this, [this](ObjectState state) {
            // Clears the flag without a sound, so a cancel that comes after death stays silent.
            if (state == ObjectState::Dead) isCharging = false;
        });
    }
    void PlayOnNormalHitSFX(Engine::SceneObject& target, int comboIndex) override {
        HeroSound::SetRelation(*this);
        const std::string hit = fmt::format("Play_{}_BasicAttack_OnHit", GetName());
        const std::string ofSkin = fmt::format("{}_Skin_{}", hit, HeroSound::GetSkinCode(GetKsatriyaSkinId()));
        // A skin has one sound for all strokes. If it can't be played, the numbered one follows:
        // comboIndex 0 gives "_01".
        if (int(GetKsatriyaSkinId()) > 0 && Engine::Sound::Post(ofSkin, target) != 0) return;
        Engine::Sound::Post(fmt::format("{}_{:02}", hit, comboIndex + 1), target);
    }
    void PlayChargingMoveSfx(int) override {
        if (!visible) return;
        isCharging = true;
        if (!IsLooping()) PlayLoop("Play_KSA018_Skill_03_Start_Loop");
    }
    void OnSkillActivated(int casterObjectId, int) override {
        if (casterObjectId == GetObjectId()) isCharging = false;  // it has succeeded
    }
    void OnChannellChargeCancelSFX() override {
        KsatriyaView::OnChannellChargeCancelSFX();
        OnChargingCancel();
    }

private:
    void OnChargingCancel() {
        // Both an interruption and a cancel lead here; the exchange lets only the first of them
        // sound.
        if (std::exchange(isCharging, false)) Engine::Sound::Post("Play_KSA018_Skill_03_Failed", GetObject());
    }

    bool isCharging = false;
};
ENGINE_COMPONENT(KSA018View);

}  // namespace Game
