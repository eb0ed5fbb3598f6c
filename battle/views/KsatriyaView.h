// `KsatriyaView`: shows a hero. The controls, the camera and the rest of the screen also read the hero's state from it.
//
//     view.GetModel().Get(Statistic::TotalArmor).Changed.Add(this, &StatusPanel::SetArmor);      // all its figures
//     view.LevelGained.Add(this, &SkillButtons::OnLevelGained);
//
// Each hero has a class of its own for templates, "Game::KSA003View". Most sound by the names of their events alone;
// those that do more override hooks: see battle/views/heroes.
#pragma once

#include "battle/views/EffectPool.h"
#include "battle/views/UnitView.h"
#include "engine/audio/Sound.h"
#include "game/SkillTrait.h"
#include "game/ids/MantraId.h"
#include "game/units/KsatriyaModel.h"

namespace Game {

class KsatriyaView
    : public UnitView<KsatriyaModel, ComesIntoSight, FadesInBushes, LooksAround, ShowsHp, ShowsBuffs, FliesUp>,
      public virtual IDeathSummarizableView,
      public virtual ISkillHolderView,
      public virtual IRespawnView,
      public virtual IKsatriyaView,
      public virtual IRaksatriyaView,
      public virtual IHitEffect,
      public virtual ISkillHitSFX {
public:
    /// Raised with the new state, after the view shows it.
    Engine::Event<ObjectState> ObjectStateChanged;
    Engine::Event<> KsatriyaRespawnedEvent;
    /// The hero has reached a level for the first time. Nobody listens yet.
    Engine::Event<int> LevelGained;

    /// The slot of the skill that the player aims now; -1 for none. Set by the skill's button; nobody reads it
    /// yet.
    int draggedSkillSlot = -1;
    /// Where the player steers to, as a yaw. The joystick sets it while it isn't centred.
    float extrapolateMoveInput = 0;

    KsatriyaId GetKsatriyaId() const override { return GetModel().ksatriyaId; }
    KsatriyaId GetOriginalId() const override { return GetModel().originalId; }
    KsatriyaSkinId GetKsatriyaSkinId() const override { return GetModel().ksatriyaSkinId; }

    bool IsDead() const override { return GetModel().state == ObjectState::Dead; }
    int GetRemainingRespawnTime() const override;
    float GetCurrentMana() const override { return GetModel().currentMana; }
    float GetTotalCooldownReduction() const override { return GetModel().Get(Statistic::TotalCooldownReduction); }
    float GetOverheadBuffHeight() const override { return 3.25f; }

    // ---- What its table says ----
    SkillResource GetResource() const;
    /// How many strokes a combo has.
    int GetComboCount() const;

    // Not used yet.
    int GetSkillSlotCount() const;
    int GetMaxSkillResource() const;
    float GetComboAttackTimeMultiplier() const;
    /// In centimetres.
    int GetAttackChaseRange() const;
    /// How long an attack takes, and how long until it hits, in seconds.
    float GetAttackTime() const;
    float GetAttackPoint() const;

    // ---- Skills and mantras ----
    bool CanCastSkill(StateBypassFlag stateBypassFlag) const override;
    /// The skill in that slot, or `NONE`.
    SkillId GetSkillId(int slotIndex) const;
    MantraId GetMantraId(int slotIndex) const;
    /// The level of each slot's skill; 0 when it hasn't been learned yet.
    std::vector<int> GetSkillLevel() const;

    // ---- Reports of the server ----
    void ClientPlaySpawnSFX() override;
    /// Something has stopped what the hero was doing.
    virtual void KsatriyaInterrupted();
    /// The hero has drawn the first blood.
    virtual void PlayFirstBloodSFX() { PlayVoice("FirstBlood"); }
    void ClientRaksatriyaTransform(int raksatriyaLevel) override;
    void ClientRaksatriyaRevert() override;
    bool IsRaksatriya() const override { return isRaksatriya; }
    void InstantiateNormalHitFX(IObject& target, int comboIndex, Engine::Vec2 sourcePosition) override;
    void PlaySkillHitSound(SkillId skillId, Engine::SceneObject& hit) override { PlayOnSkillHitSFX(skillId, hit); }

    void Update(int timeStamp, float timeStep) override;
    void OnFrame(float dt) override;
    void Destroy() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnInitialize() override;
    void ShowBody(bool isSeen) override;
    bool IsHalfSeen() const override;
    float GetRestHeight() const override { return IsMounted() ? 1.0f : 0.0f; }

    // ---- Hooks of single heroes ----
    void OnBuffApplied(const std::shared_ptr<Buff>& buff, IBuffable& unit, int timeStamp) override;
    void OnBuffRemoved(const std::shared_ptr<Buff>& buff, IBuffable& unit, int timeStamp, bool isReplacing) override;

    virtual void PlayAttackVFX(int index);
    virtual void PlayAttackAnimation(int index);
    virtual void PlaySkillAnimation(int skillSlot);
    virtual void PlayChargingMoveSfx(int skillSlot) {}
    virtual void OnChargingStops() {}
    /// A skill that the hero was channelling or charging has been cancelled.
    virtual void OnChannellChargeCancelSFX() {
        StopSkillSound();
        StopLoop();
    }
    /// Any hero has activated a skill.
    virtual void OnSkillActivated(int casterObjectId, int skillObjectId) {}

    // Lines that the hero speaks. They are called when it is time for the line, after `HeroSound::SetRelation`.
    virtual void PlayUltimateSkillVK() { PlayVoice("UltimateSkill"); }
    virtual void PlaySpawnSpeechSFX() { PlayVoice("Spawn"); }
    virtual void PlayInBetweenSFX() { PlayVoice("InBetween"); }
    virtual void PlayRespawnSpeechSFX() { PlayVoice("Respawn"); }

    virtual void PlayOnNormalHitSFX(Engine::SceneObject& target, int comboIndex);
    virtual void PlayOnSkillHitSFX(SkillId skillId, Engine::SceneObject& hit);
    /// An event that only one of this hero's skills has. `unitId` may be of no unit.
    virtual void OnSpecialSkillEvent(int unitId, SpecialSkillEventId event);

    // ---- For those hooks ----
    bool IsPlayersHero() const;
    bool IsMounted() const { return GetModel().buffList.Has(BuffId::MAN101_Mount); }
    std::string_view GetName() const { return NameOf(GetKsatriyaId()); }
    /// The body that is shown now.
    Engine::Animator* GetAnimator() const { return currentAnimator.Get(); }
    /// The hero's own body, which it has unless it is the raksatriya.
    virtual const Engine::Ref<Engine::Animator>& GetOwnBody() const { return animator; }
    void CrossFade(Engine::NameHash state, float blend = 0.1f) const;
    /// Shows another body, which goes on with what the hero is doing.
    void SetBody(const Engine::Ref<Engine::Animator>& body);

    /// Plays a sound at the hero, in the version of its skin.
    Engine::PlayingId Post(const std::string& event);
    /// Plays a line that the hero speaks: "Play_VK_KSA003_Spawn".
    void PlayVoice(std::string_view line);
    /// Plays a sound at another unit. Does nothing when that has no view, or the event is empty.
    void PostOn(int objectId, std::string_view event) const;
    /// Remembers a skill's sound, to stop it when the skill is cut short. Only some skills' sounds can be stopped.
    void SetSkillSound(Engine::PlayingId id, int skillSlot) {
        lastSkillSFXUid = SfxCanBeCancelled(GetKsatriyaId(), skillSlot) ? id : 0;
    }
    void StopSkillSound() { Engine::Sound::Stop(std::exchange(lastSkillSFXUid, 0)); }
    /// Plays a sound until the hero does something else, for example stops charging.
    void PlayLoop(const std::string& event);
    void StopLoop() { Engine::Sound::Stop(std::exchange(loopingSFXUid, 0)); }
    bool IsLooping() const { return loopingSFXUid != 0; }
    static bool SfxCanBeCancelled(KsatriyaId id, int skillSlot);

    using Effects = std::vector<Engine::Ref<Engine::SceneObject>>;
    /// Creates a hidden effect for each stroke of a combo.
    Effects PrepareAttackEffects(const Effects& templates);
    /// Does nothing for a stroke that has no effect.
    void PlayAttackEffect(const Effects& effects, int index, float speed);

    Engine::PlayingId lastSkillSFXUid = 0;

private:
    Engine::PlayingId loopingSFXUid = 0;

    void OnStateChanged(ObjectState state);
    /// Updates everything from the model: no events tell what has changed while the server was silent.
    void OnSynchronized();
    void CompareForm();
    /// Does the hero go on its own feet?
    bool IsWalking() const;
    /// Plays the animation of the hero's present state. Doesn't touch strokes and casts, which end by themselves.
    void ShowState() const;
    void Walk(ObjectState state);
    void Respawn();
    void Act(ObjectState state);
    void PlayRaksatriyaSkill(int skillSlot);
    void Speak(float dt);
    /// Sets how fast the running and striking animations play.
    void SetPace() const;
    void Turn(float timeStep);
    bool IsSteeredHere() const;
    void OnBlinked(int objectId, float positionX, float positionY);
    void OnLevelGained(int level);
    void OnAnyBuff(const std::shared_ptr<Buff>& buff, IBuffable& unit, int timeStamp);
    void OnSpecialBuffEvent(int objectId, int unitId, SpeciallBuffEventId event);
    void OnAnyDeath(IDeath& unit, IObject* source, int timeStamp);
    void HideLeftBody();
    static void StopEffect(const Engine::SceneObject& effect);

    // Set by the template
    Engine::Ref<Engine::Transform> VFXPoolingParent;
    Engine::Ref<Engine::Animator> animator;
    Effects normalAttackComboFX, normalAttackHitEffect, raksatriyaAttackVFX;
    Engine::Ref<Engine::SceneObject> raksatriyaAttackHitEffect;

    Engine::Ref<Engine::Animator> currentAnimator;
    std::vector<Engine::Ref<Engine::Renderer>> currentRenderers;
    Effects pooledNormalAttackVFX;
    Engine::Ref<Engine::SceneObject> currentAttackVFX, respawnEffect;
    EffectPool raksatriyaHitEffectPool;
    ObjectState prevState = ObjectState::Idle;
    int prevLevelUp = 0;
    bool spawnSpeech = false;
    float nextSpawn = 0;     // in seconds
    int nextSpeechTime = 0;  // in milliseconds of game time

    bool isRaksatriya = false;
    Engine::Ref<Engine::Animator> raksatriyaBody;  // only while it is shown
    /// The raksatriya's body falls where it stood, and is hidden some time later.
    std::vector<Engine::Ref<Engine::Renderer>> rakshasaRenderers;
    int rakshasaClearTimestamp = 0;  // when to hide it; 0 for never
};

/// For a hero that moves and sounds as all do.
#define HERO_VIEW(name, Class)                         \
    [[maybe_unused]] static const bool isNamed##name = \
        (::Engine::AddClassAlias("Game::" #name, ::Engine::GetClass<Class>()), true)

}  // namespace Game
