// A trail of fire, which sounds as long as the hero leaves it behind.
#include "battle/views/abilities/SkillView.h"
#include "engine/audio/Sound.h"

namespace Game {

// Keeps one looping sound on the owner from activation until its time runs out, the stop event
// comes or the view is destroyed. trailLoopUid is both handle and state: at 0, Update has nothing
// to count down.
class SKI02402View : public SkillView {
public:
    void Update(int timeStamp, float timeStep) override {
        SkillView::Update(timeStamp, timeStep);
        if (trailLoopUid == 0) return;
        trailTime -= timeStep;
        if (trailTime <= 0) StopTrail();
    }
    void OnDestroyed() override {
        StopTrail();
        SkillView::OnDestroyed();
    }

protected:
    void OnThisSkillActivated() override {
        // Without this, a second activation would overwrite the id of a loop that still plays, and
        // nothing could stop it.
        StopTrail();
        if (!GetOwner()) return;
        trailTime = GetTime(SkillParameter::Duration);
        trailLoopUid = Engine::Sound::Post("Play_KSA024_Skill_02_Trail_Loop", GetOwner()->GetTransform().GetObject());
    }
    void OnSpecialEvent(int, SpecialSkillEventId event) override {
        if (event == SpecialSkillEventId::SKI02402_TrailStop) StopTrail();
    }

private:
    void StopTrail() { Engine::Sound::Stop(std::exchange(trailLoopUid, 0)); }

    float trailTime = 0;  // in seconds from now
    Engine::PlayingId trailLoopUid = 0;
};
OWN_ABILITY_VIEW(SKI02402View, Entity(0, "fireTrail"),
                 GivenBuff(BuffId::SKI02402_Burn, "Play_KSA024_Skill_02_OnHit", Heard::FromUnit));

}  // namespace Game
