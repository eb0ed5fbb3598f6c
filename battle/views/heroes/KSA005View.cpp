// A mermaid who turns into a leviathan. Her own side sees and hears it when she wades through water.
#include "battle/ClientGameManager.h"
#include "battle/views/heroes/FormView.h"
#include "battle/views/heroes/HeroSound.h"
#include "engine/animation/ParticleEffect.h"

namespace Game {

using namespace Engine;

// Builds the names of attack, skill and hit sounds from the hero's form, and sets her relation to
// the player before each of these is posted. Apart from that, it follows the state in the model to
// start and stop a walking sound and particles, on clients whose player belongs to her faction.
class KSA005View : public FormView {
public:
    void Fields(FieldList& f) override {
        FormView::Fields(f);
        f.Optional("walkVFX", walkVFX).Optional("walkVFXParticleSystem", walkVFXParticleSystem);
    }

protected:
    void OnInitialize() override {
        FormView::OnInitialize();
        GetModel().state.Changed.Add(this, &KSA005View::OnStateChanged);
    }
    NameHash GetChange() const override { return AnimationHashes::Skill13; }

    void PlayAttackAnimation(int index) override {
        // As a Raksatriya she attacks as the base class does, whatever her form.
        if (IsRaksatriya()) return KsatriyaView::PlayAttackAnimation(index);
        CrossFade(fmt::format("Atk{:02}", index + 1));
        // The animation runs even when she is unseen; only the sound is left out.
        if (!visible) return;
        HeroSound::SetRelation(*this);
        PostOfForm(fmt::format("Play_KSA005_Attack_{:02}_", index + 1), "", GetObject());
    }
    void PlaySkillAnimation(int skillSlot) override {
        CrossFade(fmt::format("Skill{:02}", skillSlot + 1));
        if (!visible) return;
        HeroSound::SetRelation(*this);
        // The slot goes along with the playing id, so the base class knows which skill the sound
        // belongs to.
        SetSkillSound(PostOfForm(fmt::format("Play_KSA005_Skill_{:02}_", skillSlot + 1), "", GetObject()), skillSlot);
    }
    void PlayOnNormalHitSFX(SceneObject& target, int) override {
        HeroSound::SetRelation(*this);
        PostOfForm("Play_KSA005_BasicAttack_", "_OnHit", target);
    }
    void PlayOnSkillHitSFX(SkillId skillId, SceneObject& hit) override {
        KsatriyaView::PlayOnSkillHitSFX(skillId, hit);
        if (skillId == SkillId::SKI00502) Sound::Post("Play_VK_KSA005_Skill02_OnHit", hit);
    }
    void OnBuffApplied(const std::shared_ptr<Buff>& buff, IBuffable& unit, int timeStamp) override {
        FormView::OnBuffApplied(buff, unit, timeStamp);
        if (buff->buffId == BuffId::SKI00513_Invulnerable && GetAnimator()) GetAnimator()->Play("Skill03");
    }

private:
    PlayingId PostOfForm(const std::string& beginning, const char* ending, SceneObject& at) {
        // In form 0, the first attack gives "Play_KSA005_Attack_01_Mermaid"; in another form it
        // ends in "Levi". HeroSound::Post may then add the skin.
        return HeroSound::Post(*this, beginning + (GetFormId() == 0 ? "Mermaid" : "Levi") + ending, at);
    }

    void OnStateChanged(ObjectState state) {
        using enum ObjectState;
        const Player* player = ClientGameManager::CurrentPlayer();
        if (!player || player->GetFaction() != GetFaction()) return;
        // A state that isn't listed here counts as standing still, so a new kind of movement has
        // to be added.
        const bool isWading = state == Move || state == Chase || state == SkillChase || state == MantraChase ||
                              state == ForceMove || state == SkillMove;
        if (!isWading) {
            // The id is cleared as the sound stops; otherwise the next walk would find it set and
            // stay silent.
            Sound::Stop(std::exchange(walkSfxUid, 0));
            if (walkVFXParticleSystem) walkVFXParticleSystem->Stop();
            return;
        }
        // Going from Move to Chase keeps the id, so the sound isn't started twice.
        if (walkSfxUid == 0) walkSfxUid = Sound::Post("Play_KSA005_Walk", GetObject());
        if (!walkVFXParticleSystem) return;
        if (walkVFX) walkVFX->SetActive(true);
        if (!walkVFXParticleSystem->IsPlaying()) walkVFXParticleSystem->Play();
    }

    Ref<SceneObject> walkVFX;
    Ref<ParticleEffect> walkVFXParticleSystem;
    PlayingId walkSfxUid = 0;
};
ENGINE_COMPONENT(KSA005View);

}  // namespace Game
