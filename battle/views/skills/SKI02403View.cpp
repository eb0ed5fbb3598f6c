// An explosion for which the hero has to channel. Its sound tells whether she finished.
#include "battle/views/abilities/SkillView.h"
#include "engine/audio/Sound.h"

namespace Game {

class SKI02403View : public SkillView {
public:
    void Update(int timeStamp, float timeStep) override {
        SkillView::Update(timeStamp, timeStep);
        if (!timeLeft) return;
        *timeLeft -= timeStep;
        if (*timeLeft <= 0) End("Play_KSA024_Skill_03_Explosion_Successful");
    }

protected:
    void OnThisSkillActivated() override { timeLeft = GetTime(SkillParameter::ChannellingTime); }
    void BuffApplied(const Buff& buff) override {
        if (buff.buffId != BuffId::SKI02403_SelfStun || buff.sourceId != GetModel().ownerId) return;
        End("Play_KSA024_Skill_03_Explosion_Failed");
    }

private:
    void End(const char* event) {
        timeLeft.reset();
        if (GetOwner()) Engine::Sound::Post(event, GetOwner()->GetTransform().GetObject());
    }

    std::optional<float> timeLeft;  // in seconds; none while she doesn't hold on
};
OWN_ABILITY_VIEW(SKI02403View, Entity(0, "fire"));

}  // namespace Game
