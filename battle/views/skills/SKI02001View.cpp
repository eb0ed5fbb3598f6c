// Five kinds of bullets. Which one is shot next follows from the marks that the others have left on the target.
#include "battle/views/abilities/SkillView.h"
#include "engine/audio/Sound.h"

namespace Game {

using namespace Engine;

// The number of marks on the target, 0 to 4, selects the bullet whose effect and sound are used.
// For a shot the count is the index itself; for a hit it has already moved on, so the index lies
// one behind. OnInitialize builds a pool from each template, so the fields must be filled before
// it runs.
class SKI02001View : public SkillView {
public:
    void Fields(FieldList& f) override {
        SkillView::Fields(f);
        for (Bullet& bullet : bullets) f.Template(bullet.castField, bullet.cast);
        for (Bullet& bullet : bullets) f.Template(bullet.hitField, bullet.hit);
    }

protected:
    void OnInitialize() override {
        SkillView::OnInitialize();
        for (Bullet& bullet : bullets) {
            bullet.casts.Initialize(bullet.cast);
            bullet.hits.Initialize(bullet.hit);
        }
    }
    void CreateActivationEffect(const Vec3& position, const Quat& rotation) override {
        const auto* target = As<const IBuffable>(GetTargetUnit());
        const auto marks = target ? CountMarks(*target) : std::nullopt;
        if (!marks) return;
        // A target with 2 marks is shot with bullets[2], Stun, and one without marks with
        // bullets[0], Flash.
        Bullet& bullet = bullets[std::size_t(*marks)];
        Show(bullet.casts, fmt::format("Play_KSA020_Skill_01_{}Bullet_Shot", bullet.name), position, rotation);
    }
    void CreateDamageEffect(const Vec3& position, const Quat& rotation) override {
        const auto* target = As<const IBuffable>(GetTargetUnit());
        if (!target) return;
        // The bullet has already left its mark on the target, except for the last one, which removes all marks.
        const auto marks = CountMarks(*target);
        // Zero marks can mean that the last bullet has just removed them or that there were none;
        // only the paralysis tells the two apart.
        if (!marks || (*marks == 0 && !target->HasBuff(BuffId::SKI02001_Paralyze))) return;
        // 1 mark gives index 0, Flash; 4 marks give 3, Crit; 0 marks give 4, Paralyze.
        Bullet& bullet = bullets[std::size_t(*marks == 0 ? MostMarks : *marks - 1)];
        Show(bullet.hits, fmt::format("Play_KSA020_Skill01_{}Bullet_OnHit", bullet.name), position, rotation);
    }

private:
    struct Bullet {
        const char *name, *castField, *hitField;
        Ref<SceneObject> cast{}, hit{};
        EffectPool casts{}, hits{};
    };
    static constexpr int MostMarks = 4;

    /// How many marks the target has. None when the number makes no sense.
    static std::optional<int> CountMarks(const IBuffable& target) {
        const auto mark = target.GetBuff(BuffId::SKI02001_Mark);
        if (!mark) return 0;
        // A missing buff counts as 0, but a buff with 0 or 5 stacks gives none; 5 would index past
        // the end of bullets.
        const bool isSound = mark->stackCount >= 1 && mark->stackCount <= MostMarks;
        return isSound ? std::optional(mark->stackCount) : std::nullopt;
    }
    void Show(EffectPool& pool, const std::string& sound, const Vec3& position, const Quat& rotation) {
        // The sound is posted on this view's object, which therefore has to be moved first.
        GetTransform().SetPosition(position);
        Sound::Post(sound, GetObject());
        pool.Spawn(position, rotation, GetFaction(), EffectLifeSpan);
    }

    // The order matters: entry n is shot at a target with n marks. There is one entry more than
    // MostMarks because 0 counts too.
    Bullet bullets[MostMarks + 1]{{"Flash", "castEffectTemplate1", "hitEffectTemplate1"},
                                  {"Blast", "castEffectTemplate2", "hitEffectTemplate2"},
                                  {"Stun", "castEffectTemplate3", "hitEffectTemplate3"},
                                  {"Crit", "castEffectTemplate4", "hitEffectTemplate4"},
                                  {"Paralyze", "castEffectTemplate5", "hitEffectTemplate5"}};
};
OWN_ABILITY_VIEW(SKI02001View);

}  // namespace Game
