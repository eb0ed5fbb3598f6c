// His third stroke stomps. One skin has a sound for all of them.
#include "battle/views/KsatriyaView.h"
#include "battle/views/heroes/HeroSound.h"

namespace Game {

class KSA013View : public KsatriyaView {
protected:
    void PlayOnNormalHitSFX(Engine::SceneObject& target, int comboIndex) override {
        constexpr int Stomp = 2;
        HeroSound::SetRelation(*this);
        const bool hasOwn = GetKsatriyaSkinId() == KsatriyaSkinId::KSA013_02;
        if (hasOwn && Engine::Sound::Post("Play_KSA013_BasicAttack_OnHit_Skin_02", target) != 0) return;
        const char* what = comboIndex == Stomp ? "AttackStomp_OnHit" : "AttackSword_OnHit";
        Engine::Sound::Post(fmt::format("Play_{}_{}", GetName(), what), target);
    }
};
ENGINE_COMPONENT(KSA013View);

}  // namespace Game
