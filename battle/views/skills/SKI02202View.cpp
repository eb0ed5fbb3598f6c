// The second skill of hero 022 sounds as long as it lasts, in each form with another voice.
#include "battle/views/abilities/SkillView.h"
#include "battle/views/heroes/HeroSound.h"

namespace Game {

// Starts a sound when the skill is activated and keeps its id, so that it can be stopped when the
// duration runs out, the last entity goes, the hero is interrupted or changes form, or the view is
// destroyed. StopSound empties the id each time, so these ends may follow one another in any
// order.
class SKI02202View : public SkillView {
public:
    void Update(int timeStamp, float timeStep) override {
        SkillView::Update(timeStamp, timeStep);
        const bool isSeen = !GetModel().skillEntities.empty();
        // Only the step from some entities to none stops the sound; before the first entity comes,
        // it plays on.
        if (std::exchange(wasSeen, isSeen) && !isSeen) StopSound();
        if (skillEndTime <= 0) return;
        skillEndTime -= timeStep;
        // With 0.03 left and a step of 0.05 the rest is -0.02, so the sound stops once and later
        // updates return above.
        if (skillEndTime <= 0) StopSound();
    }
    void OnDestroyed() override {
        StopSound();
        SkillView::OnDestroyed();
    }

protected:
    /// The skill ends when the hero changes into this form.
    virtual int GetOtherForm() const { return 1; }

    void OnInitialize() override {
        SkillView::OnInitialize();
        if (auto* changing = Engine::As<IChangeableFormView>(GetOwner())) {
            changing->ChangeFormEvent.Add(this, [this](int formId) {
                if (formId == GetOtherForm()) StopSound();
            });
        }
        if (auto* hero = Engine::As<IKsatriyaView>(GetOwner())) {
            hero->KsatriyaInterruptedEvent.Add(this, &SKI02202View::StopSound);
        }
    }
    void OnThisSkillActivated() override {
        // The id of a sound still playing would be overwritten below, and nothing could stop it
        // then.
        StopSound();
        skillEndTime = GetTime(SkillParameter::Duration);
        const auto* hero = Engine::As<IKsatriyaView>(GetOwner());
        const auto* changing = Engine::As<IChangeableFormView>(GetOwner());
        if (!hero || !changing) return;
        const char* form = changing->GetFormId() == 1 ? "Ult" : "Kid";
        lastSkillSFXUid =
            HeroSound::Post(*hero, fmt::format("Play_{}_{}_Skill_02", NameOf(hero->GetKsatriyaId()), form),
                            GetOwner()->GetTransform().GetObject());
    }

private:
    void StopSound() { Engine::Sound::Stop(std::exchange(lastSkillSFXUid, 0)); }

    float skillEndTime = 0;  // in seconds from now
    bool wasSeen = false;    // whether the skill had an entity in the last frame
    Engine::PlayingId lastSkillSFXUid = 0;
};
OWN_ABILITY_VIEW(SKI02202View, Damage("hit"), Entity(0, "cast").OnOwner().AtMost(EffectLifeSpan));

// Ends its sound on the change to form 0 instead of form 1; the sound's name still follows from
// the form at activation.
class SKI02212View : public SKI02202View {
protected:
    int GetOtherForm() const override { return 0; }
};
OWN_ABILITY_VIEW(SKI02212View, Damage("hit"), Entity(0, "cast").OnOwner().AtMost(EffectLifeSpan));

}  // namespace Game
