// His third stroke stomps, and his passive skill is heard once, however many it stuns.
#include "battle/views/KsatriyaView.h"

namespace Game {

class KSA001View : public KsatriyaView {
protected:
    void OnInitialize() override {
        KsatriyaView::OnInitialize();
        GameApplication::Current()->GetGlobalEventSystem().ApplyBuffEvent.Add(this, &KSA001View::OnBuffGiven);
    }
    void PlayOnNormalHitSFX(Engine::SceneObject& target, int comboIndex) override {
        constexpr int Stomp = 2;
        const char* what = comboIndex == Stomp ? "BasicAttack_Stomp_OnHit" : "BasicAttack_OnHit";
        Engine::Sound::Post(fmt::format("Play_{}_{}", GetName(), what), target);
    }

private:
    void OnBuffGiven(const std::shared_ptr<Buff>& buff, IBuffable& unit, int) {
        constexpr int Pause = 200;
        const int now = GameApplication::Current()->GetCurrentTimeStamp();
        const bool isPassive = buff->buffId == BuffId::SKI00104_Stun && buff->sourceId == GetObjectId();
        if (!isPassive || now < passiveSFXHitTime) return;
        PostOn(unit.GetObjectId(), "Play_KSA001_Skill03_OnHit");
        passiveSFXHitTime = now + Pause;
    }

    int passiveSFXHitTime = 0;  // in milliseconds of server time, until which it isn't heard again
};
ENGINE_COMPONENT(KSA001View);

}  // namespace Game
