// An explosion that the hero has to hold on for. One hears whether she did.
#include "battle/views/abilities/SkillView.h"
#include "engine/audio/Sound.h"

namespace Game {

class SKI02403View : public SkillView {
public:
    void Update(int timeStamp, float timeStep) override {
        if (timeLeft > 0) {
            timeLeft -= timeStep;
            if (timeLeft <= 0) Post("Play_KSA024_Skill_03_Explosion_Successful");
        }
        SkillView::Update(timeStamp, timeStep);
    }

protected:
    void OnThisSkillActivated() override { timeLeft = GetTime(SkillParameter::ChannellingTime); }
    void BuffApplied(const Buff& buff) override {
        if (buff.buffId != BuffId::SKI02403_SelfStun || buff.sourceId != GetModel().ownerId) return;
        timeLeft = 0;
        Post("Play_KSA024_Skill_03_Explosion_Failed");
    }

private:
    void Post(const char* event) const { Engine::Sound::Post(event, GetOwner()->GetTransform().GetObject()); }

    float timeLeft = 0;  // in seconds
};
OWN_ABILITY_VIEW(SKI02403View, Entity(0, "fire"));

}  // namespace Game
