// `BossView`: the common part of the views of the raksasa and the yaksa, which differ only in a few names and numbers:
//
//     class YaksaView : public BossView<YaksaModel> {
//         const BossHabits& GetHabits() const override { return Habits; }
#pragma once

#include "battle/Slot.h"
#include "battle/views/UnitView.h"
#include "battle/views/jungle/GuardsCamp.h"
#include "engine/audio/Sound.h"
#include "engine/core/Random.h"

namespace Game {

struct BossHabits {
    /// The boss's name in the names of its sounds.
    const char* name;
    /// The speed for which its running is made, and how much faster it strikes than its attack speed says.
    float pace, haste;
    // The order matters: a skill's place gives the number in its hit sound, and the length limits
    // which casting slots are acted out.
    std::vector<SkillId> skills;
};

template <class Model>
class BossView : public UnitView<Model, ComesIntoSight, ActsOut, Follows, Sinks, ShowsHp, HitsTargets, GuardsCamp>,
                 public virtual ISkillHitSFX {
    using Base = UnitView<Model, ComesIntoSight, ActsOut, Follows, Sinks, ShowsHp, HitsTargets, GuardsCamp>;

public:
    // The second skill in the list sounds as Skill02_OnHit, after the prefix that Post adds. A
    // skill that isn't in the list is silent.
    void PlaySkillHitSound(SkillId skillId, Engine::SceneObject& hit) override {
        const auto& skills = GetHabits().skills;
        const auto skill = std::ranges::find(skills, skillId);
        if (skill != skills.end()) Post(fmt::format("Skill{:02}_OnHit", skill - skills.begin() + 1), hit);
    }
    void Fields(Engine::FieldList& f) override {
        Base::Fields(f);
        f.Optional("normalAttackHitEffect1", normalAttackHitEffect1);
        f.Optional("normalAttackHitEffect2", normalAttackHitEffect2);
        f.Optional("normalAttackSwingFX", normalAttackSwingFX);
    }

protected:
    // Handed out by reference and asked for again at each use, so the habits must outlive the
    // call.
    virtual const BossHabits& GetHabits() const = 0;

    const UnitMotion& GetMotion() const override { return BossMotion; }
    float GetUsualPace() const override { return GetHabits().pace; }
    float GetHaste() const override { return GetHabits().haste; }

    std::optional<Engine::NameHash> ChooseAct(ObjectState state) override {
        if (state == ObjectState::Attack) {
            // Kept in a field because OnNewState picks the swing and the sound by it, and they
            // have to match this animation.
            attackIndex = std::size_t(Engine::Random::Whole(0, 1));
            return attackIndex == 0 ? AnimationHashes::Atk01 : AnimationHashes::Atk02;
        }
        // A negative slot becomes a huge std::size_t, so it fails like one past the end.
        const bool hasSkill = std::size_t(this->GetModel().castingSkillSlot.GetValue()) < GetHabits().skills.size();
        return hasSkill ? Base::ChooseAct(state) : std::nullopt;
    }
    void OnNewState(ObjectState state) override {
        Base::OnNewState(state);
        // The state before is needed to tell a respawn, Idle straight after Dead, from a boss that
        // merely stops.
        const ObjectState before = std::exchange(previous, state);
        if (state == ObjectState::Idle && before == ObjectState::Dead) Post("Respawn", this->GetObject());
        // The list may be shorter than the number of strokes, or empty. Like the respawn sound,
        // the swing doesn't depend on whether the boss is visible.
        if (state == ObjectState::Attack && attackIndex < normalAttackSwingFX.size()) {
            ShowSwing(normalAttackSwingFX[attackIndex], this->GetModel());
        }
        if (!this->visible) return;
        // These numbers have no leading zero, unlike those of the skills' hits: index 0 gives
        // Attack_1.
        if (state == ObjectState::Attack) Post(fmt::format("Attack_{}", attackIndex + 1), this->GetObject());
        if (state == ObjectState::Dead) Post("Death", this->GetObject());
        if (state == ObjectState::Skill) {
            Post(fmt::format("Skill_{}", GetCastingSlot(this->GetModel()) + 1), this->GetObject());
        }
    }
    // Each index other than 0 gets the second effect.
    const Engine::Ref<Engine::SceneObject>& GetHitEffect(int comboIndex) const override {
        return comboIndex == 0 ? normalAttackHitEffect1 : normalAttackHitEffect2;
    }
    void PlayOnNormalHitSFX(Engine::SceneObject& target, int) override { Post("Attack_OnHit", target); }

private:
    // Raksasha and Death make Play_Raksasha_Death.
    void Post(std::string_view what, Engine::SceneObject& at) const {
        Engine::Sound::Post(fmt::format("Play_{}_{}", GetHabits().name, what), at);
    }

    Engine::Ref<Engine::SceneObject> normalAttackHitEffect1, normalAttackHitEffect2;
    std::vector<Engine::Ref<Engine::SceneObject>> normalAttackSwingFX;
    std::size_t attackIndex = 0;
    ObjectState previous = ObjectState::Idle;
};

}  // namespace Game
