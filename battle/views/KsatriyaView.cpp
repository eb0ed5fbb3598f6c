/*
 * Turns the changes of a hero's model into what is seen and heard: place, rotation, animation,
 * effects, sounds and body. OnInitialize subscribes to the model and to global events. New states
 * then pass through OnStateChanged to Walk, Respawn or Act, while ShowState works out the
 * animation afresh when buffs, the body or a synchronization alter it without a new state. The
 * animator and renderers in use belong to whichever body is worn, the hero's own or the
 * raksatriya's, and SetBody swaps them together.
 */
#include "battle/views/KsatriyaView.h"

#include "battle/ClientGameManager.h"
#include "battle/Slot.h"
#include "battle/views/UnitLook.h"
#include "battle/views/heroes/HeroSound.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/core/AtOrNone.h"
#include "engine/core/Random.h"
#include "foundation/ResourceManager.h"
#include "game/abilities/Mantra.h"
#include "game/abilities/Skill.h"
#include "game/tables/KsatriyaData.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(KsatriyaView);

namespace {

/// How fast a hero turns, by the angle: slowly for small ones, and equally fast from 72 degrees on.
const Curve& GetTurnSpeed() {
    // The angle goes in as a part of 180 degrees: 9 degrees are 0.05 and give 0.15 of the full
    // speed, 72 degrees are 0.4 and give all of it.
    static const Curve curve{{0, 0, 3.479f, 3.479f},
                             {0.05f, 0.15f, 5.1749f, 5.1749f},
                             {0.175f, 0.8f, 2.9754f, 2.9754f},
                             {0.4f, 1, 0, 0},
                             {1, 1, 0, 0}};
    return curve;
}

// SkillCanMove isn't among them: a hero who walks while casting goes through Act and plays the
// skill.
bool IsWalk(ObjectState state) {
    using enum ObjectState;
    return state == Move || state == Chase || state == SkillChase || state == MantraChase || state == ChargingMove;
}

/// A hero who walks while he charges or casts plays the same animation as one who stands.
ObjectState WithoutSteps(ObjectState state) {
    if (state == ObjectState::ChargingMove) return ObjectState::Charging;
    return state == ObjectState::SkillCanMove ? ObjectState::Skill : state;
}

}  // namespace

void KsatriyaView::Fields(FieldList& f) {
    UnitView::Fields(f);
    f.Optional("animator", animator).Optional("VFXPoolingParent", VFXPoolingParent);
    f.Optional("normalAttackComboFX", normalAttackComboFX).Optional("normalAttackHitEffect", normalAttackHitEffect);
    f.Optional("raksatriyaAttackVFX", raksatriyaAttackVFX);
    f.Optional("raksatriyaAttackHitEffect", raksatriyaAttackHitEffect);
}

// ---- What controls and panels ask ----

int KsatriyaView::GetRemainingRespawnTime() const {
    // Whole seconds, rounded towards zero: 2900 gives 2.
    return GameApplication::Current()->GetTimeUntil(GetModel().respawnTime) / 1000;
}

SkillResource KsatriyaView::GetResource() const {
    return SkillResource(KsatriyaData::GetInt(GetKsatriyaId(), Status::SkillResource));
}
int KsatriyaView::GetSkillSlotCount() const { return KsatriyaData::GetInt(GetKsatriyaId(), Status::SkillSlotCount); }
int KsatriyaView::GetMaxSkillResource() const {
    return KsatriyaData::GetInt(GetKsatriyaId(), Status::MaxMana, GetModel().level);
}
int KsatriyaView::GetComboCount() const { return KsatriyaData::GetInt(GetKsatriyaId(), Status::ComboCount); }
float KsatriyaView::GetComboAttackTimeMultiplier() const {
    return KsatriyaData::GetFloat(GetKsatriyaId(), Status::ComboAttackTimeMultiplier);
}
int KsatriyaView::GetAttackChaseRange() const { return KsatriyaData::GetInt(GetKsatriyaId(), Status::ChaseRange); }
float KsatriyaView::GetAttackTime() const {
    // The statistic is a bonus on top of 1. A base time of 1 with a bonus of 0.25 gives 0.8.
    return KsatriyaData::GetFloat(GetKsatriyaId(), Status::BaseAttackTime) /
           (GetModel().Get(Statistic::TotalAttackSpeed) + 1);
}
float KsatriyaView::GetAttackPoint() const {
    const std::vector<float> points = KsatriyaData::GetFloatArray(GetKsatriyaId(), Status::AttackPoint);
    // Each stroke of the combo has its own point. A stroke beyond the table uses the first one,
    // and an empty table gives 0.
    const float* point = AtOrNone(points, GetModel().currentComboCount.GetValue());
    if (!point && points.empty()) return 0;
    return (point ? *point : points.front()) / (GetModel().Get(Statistic::TotalAttackSpeed) + 1);
}

bool KsatriyaView::CanCastSkill(StateBypassFlag stateBypassFlag) const {
    // The rules of casting lie with the controller. Without one that holds skills the answer is
    // no.
    const auto* holder = As<ISkillHolder>(Application::Current()->GetController(GetObjectId()));
    return holder && holder->CanCastSkill(stateBypassFlag);
}

SkillId KsatriyaView::GetSkillId(int slotIndex) const {
    const auto* skill = FindInSlot<SkillModel>(GetModel().skillSlot, slotIndex);
    return skill ? skill->skillId : SkillId::NONE;
}

MantraId KsatriyaView::GetMantraId(int slotIndex) const {
    const auto* mantra = FindInSlot<MantraModel>(GetModel().mantraSlot, slotIndex);
    return mantra ? mantra->mantraId : MantraId::NONE;
}

std::vector<int> KsatriyaView::GetSkillLevel() const {
    std::vector<int> levels;
    for (int i = 0; i < static_cast<int>(GetModel().skillSlot.size()); ++i) {
        const auto* skill = FindInSlot<SkillModel>(GetModel().skillSlot, i);
        // An empty slot counts as level 0, so that the indices of the result stay those of the
        // slots.
        levels.push_back(skill ? skill->level.GetValue() : 0);
    }
    return levels;
}

bool KsatriyaView::IsPlayersHero() const { return ClientGameManager::IsPlayersHero(GetObjectId()); }

// ---- Beginning and end ----

void KsatriyaView::OnInitialize() {
    currentAnimator = animator;
    if (animator) {
        for (Renderer* renderer : animator->FindAllBelow<Renderer>()) currentRenderers.emplace_back(renderer);
    }
    pooledNormalAttackVFX = PrepareAttackEffects(normalAttackComboFX);
    for (const auto& effect : raksatriyaAttackVFX) {
        if (effect) effect->SetActive(false);
    }
    raksatriyaHitEffectPool.Initialize(raksatriyaAttackHitEffect);
    UnitView::OnInitialize();

    KsatriyaModel& model = GetModel();
    // Taken over before subscribing, so that the level a hero already has doesn't count as gained.
    prevLevelUp = model.level;
    model.level.Changed.Add(this, &KsatriyaView::OnLevelGained);
    model.state.Changed.Add(this, &KsatriyaView::OnStateChanged);
    for (const Statistic speed : {Statistic::TotalMovementSpeed, Statistic::TotalAttackSpeed}) {
        // Either speed may change alone. SetPace writes both to the animator, so one handler
        // serves them.
        model.Get(speed).Changed.Add(this, [this](float) { SetPace(); });
    }
    SetPace();

    auto& events = GameApplication::Current()->GetGlobalEventSystem();
    events.BlinkEvent.Add(this, &KsatriyaView::OnBlinked);
    events.DeathEvent.Add(this, &KsatriyaView::OnAnyDeath);
    events.ActivateSkillEvent.Add(this, &KsatriyaView::OnSkillActivated);
    events.ApplyBuffEvent.Add(this, &KsatriyaView::OnAnyBuff);
    events.SpecialBuffEvent.Add(this, &KsatriyaView::OnSpecialBuffEvent);
    // Global events tell of all units, hence the comparison of ids here and in the next two
    // handlers.
    events.SpecialSkillEvent.Add(this, [this](int objectId, int unitId, SpecialSkillEventId event) {
        if (objectId == GetObjectId()) OnSpecialSkillEvent(unitId, event);
    });
    events.CancelChannelChargeSFXEvent.Add(this, [this](int casterObjectId) {
        if (casterObjectId == GetObjectId()) OnChannellChargeCancelSFX();
    });
    events.StopChargingEvent.Add(this, [this](int casterObjectId) {
        if (casterObjectId == GetObjectId()) OnChargingStops();
    });
    // The present state is passed on by hand, so that a hero who is already walking or dead when
    // the view begins is shown that way.
    OnStateChanged(model.state);
    CompareForm();
    model.Synchronized.Add(this, &KsatriyaView::OnSynchronized);
}

void KsatriyaView::OnSynchronized() {
    // The form comes first: a change of body replaces the renderers and the animator that ShowBody
    // and ShowState work on.
    CompareForm();
    SetHeight(GetRestHeight());
    ShowBody(visible);
    ShowState();
}

void KsatriyaView::CompareForm() {
    // The model says what the hero is, the field what is shown. Equal values mean that there is
    // nothing to do.
    if (GetModel().IsRaksatriya() == isRaksatriya) return;
    if (isRaksatriya) {
        ClientRaksatriyaRevert();
        // Reverting doesn't raise the global event itself, whereas ClientRaksatriyaTransform does.
        // So it is raised here only for the way back.
        return GameApplication::Current()->GetGlobalEventSystem().CallClientRaksatriyaRevert(GetObjectId());
    }
    auto* mode = GameApplication::Current()->GetGameMode();
    const bool isNamed = mode && mode->GetRaksatriyaManager().GetRaksatriyaObjectId() == GetObjectId();
    // The manager's level applies if it names this hero as the raksatriya. Otherwise the hero's
    // own level stands in.
    ClientRaksatriyaTransform(isNamed ? mode->GetRaksatriyaManager().GetRaksatriyaLevel()
                                      : GetModel().level.GetValue());
}

void KsatriyaView::Destroy() {
    // The raksatriya's body is one for all heroes.
    if (raksatriyaBody) raksatriyaBody->GetObject().SetParent(nullptr);
    // Update won't run out the rest time of a body left behind, so it is hidden now.
    HideLeftBody();
    if (currentAttackVFX) currentAttackVFX->SetParent(&GetObject());  // it ends with its hero
    UnitView::Destroy();
}

// ---- Where it is ----

void KsatriyaView::Update(int timeStamp, float timeStep) {
    KsatriyaModel& model = GetModel();
    UnitMotion::Speeds speeds{model.Get(Statistic::TotalMovementSpeed)};
    // The model's push speed matters only during a forced move.
    if (model.state == ObjectState::ForceMove) speeds.pushed = model.forceMoveSpeed;
    KsatriyaMotion.Move(GetTransform(), model.position, speeds, timeStep);
    Turn(timeStep);
    UnitView::Update(timeStamp, timeStep);
    // A timestamp of 0 means that no body was left behind.
    if (rakshasaClearTimestamp != 0 && rakshasaClearTimestamp < timeStamp) HideLeftBody();
}

void KsatriyaView::Turn(float timeStep) {
    constexpr float DegreesPerSecond = 720, HalfTurn = 180;
    const float now = GetTransform().GetEuler().y;
    // At 720 degrees per second a step of 0.05 allows 36 degrees. With extrapolation on, the curve
    // reduces this for small angles: 9 degrees off leaves 5.4.
    float aim = GetModel().rotation, step = DegreesPerSecond * timeStep;
    if (Client::PersistentLocalData::Settings().extrapolation) {
        step *= GetTurnSpeed().Evaluate(std::min(std::abs(DeltaAngle(now, aim)) / HalfTurn, 1.0f));
        // The player's own hero turns to the local input instead of the rotation in the model, and
        // so doesn't wait for the server.
        if (IsSteeredHere()) aim = extrapolateMoveInput;
    } else if (const auto slow = GetModel().buffList.Find(BuffId::SKI02903_FrontalMovement)) {
        // The first float of this buff replaces the usual degrees per second. It has no effect
        // while extrapolation is on.
        if (!slow->floats.empty()) step = slow->floats.front() * timeStep;
    }
    GetTransform().SetRotation(FromYaw(MoveTowardsAngle(now, aim, step)));
}

bool KsatriyaView::IsSteeredHere() const {
    const auto battle = ClientGameManager::Current();
    const BuffList& buffs = GetModel().buffList;
    // Input may lead only for a playing user's own hero, while it is shown as moving and the clock
    // permits it. A stun, a rotation lock or lost control hands the rotation back to the model.
    return IsPlayersHero() && prevState == ObjectState::Move && battle->GetUserRole() == UserRole::Player &&
           battle->server.clock.ShouldExtrapolate() && !buffs.Has(BuffType::Stun) &&
           !buffs.Has(BuffType::RotationLock) && !buffs.Has(BuffType::Uncontrollable);
}

void KsatriyaView::OnBlinked(int objectId, float positionX, float positionY) {
    if (objectId == GetObjectId()) {
        // Jumps at once to the new place on the ground and keeps the present height.
        GetTransform().SetPosition(FromGround({positionX, positionY}, GetTransform().GetPosition().y));
    }
}

bool KsatriyaView::IsHalfSeen() const { return GetModel().inBush || GetModel().buffList.Has(BuffType::Invisible); }

void KsatriyaView::ShowBody(bool isSeen) {
    // Banish hides even a hero in sight. Callers here pass `visible`, so the end of a banishment
    // doesn't reveal a hero who is out of sight.
    const bool isShown = isSeen && !GetModel().buffList.Has(BuffType::Banish);
    for (const auto& renderer : currentRenderers) {
        if (renderer) renderer->SetEnabled(isShown);
    }
}

// ---- What it does ----

void KsatriyaView::CrossFade(NameHash state, float blend) const {
    if (currentAnimator) currentAnimator->CrossFade(state, blend);
}

void KsatriyaView::SetPace() const {
    constexpr float Usual = 3.5f, Fastest = 1.5f;  // the speed at which the running animation looks right
    if (!currentAnimator) return;
    const float speed = GetModel().Get(Statistic::TotalMovementSpeed);
    // A speed of 3.5 plays at 1. A speed of 7 would give 2, but is held at 1.5.
    currentAnimator->SetFloat(AnimationHashes::move_speed, std::min(speed / Usual, Fastest));
    currentAnimator->SetFloat(AnimationHashes::attack_speed, GetModel().Get(Statistic::TotalAttackSpeed) + 1);
}

// Narrower than IsWalk: a mounted or rotation-locked hero may change place without the running
// animation.
bool KsatriyaView::IsWalking() const {
    return IsWalk(GetModel().state) && !IsMounted() && !GetModel().buffList.Has(BuffType::RotationLock);
}

void KsatriyaView::ShowState() const {
    namespace Acts = AnimationHashes;
    constexpr float Slowly = 0.15f;
    if (!currentAnimator) return;
    const ObjectState state = GetModel().state;
    const bool isWalking = IsWalking();
    currentAnimator->SetBool(Acts::moving, isWalking);
    const NameHash shown = currentAnimator->GetState();
    const auto show = [&](NameHash act) {
        // An animation that is already shown isn't started again, so ShowState may be called as
        // often as needed.
        if (shown != act) CrossFade(act, Slowly);
    };
    // The order is the priority: death before a stun, a stun before walking, walking before
    // charging in place.
    if (state == ObjectState::Dead) return show(Acts::Death);
    if (GetModel().buffList.Has(BuffType::Stun)) return show(Acts::Disabled);
    if (isWalking) return show(state == ObjectState::ChargingMove ? Acts::ChargingRun : Acts::Run);
    if (state == ObjectState::Charging) return show(Acts::Charging);
    // These animations don't end by themselves.
    if (shown == Acts::Death || shown == Acts::Disabled || shown == Acts::Charging) show(Acts::Idle);
}

void KsatriyaView::OnStateChanged(ObjectState state) {
    // `Attack` is set again for each stroke, and each plays an animation.
    if (state == prevState && state != ObjectState::Attack) return;
    // Going from Charging to ChargingMove keeps the loop, because both count as Charging here.
    // Going on to Skill stops it.
    if (WithoutSteps(state) != WithoutSteps(prevState)) StopLoop();
    if (IsWalk(state)) {
        Walk(state);
    } else {
        if (currentAnimator) currentAnimator->SetBool(AnimationHashes::moving, false);
        // Respawn records the state and raises the events itself, hence the early return.
        if (state == ObjectState::Idle && prevState == ObjectState::Dead) return Respawn();
        Act(state);
    }
    // Set only after Walk or Act, since Act chooses by the state that came before.
    prevState = state;
    ObjectStateChanged.Raise(state);
}

void KsatriyaView::Walk(ObjectState state) {
    // Leaves only the animation alone. OnStateChanged still records the state and tells the
    // listeners.
    if (!IsWalking()) return;
    if (currentAnimator) currentAnimator->SetBool(AnimationHashes::moving, true);
    if (state != ObjectState::ChargingMove) return CrossFade(AnimationHashes::Run);
    CrossFade(AnimationHashes::ChargingRun);
    PlayChargingMoveSfx(GetCastingSlot(GetModel()));
}

void KsatriyaView::Respawn() {
    constexpr int ShortestSilence = 15000, LongestSilence = 25000;
    const auto* mode = GameApplication::Current()->GetGameMode();
    // The next speech comes 15000 to 25000 of game time later, at random.
    if (mode) nextSpeechTime = mode->GetGameTime() + Random::Whole(ShortestSilence, LongestSilence);
    if (currentAnimator) currentAnimator->Play(AnimationHashes::Idle);
    // Loaded at the first respawn and kept for the later ones.
    if (!respawnEffect) {
        using namespace Foundation;
        respawnEffect =
            ResourceManager::Load<SceneObject>(AssetSource::AssetBundle, "ingame/vfx/common", "VFX_KSA_Common_Respawn");
    }
    constexpr float LongestEffect = 10;
    ShowEffect(respawnEffect, GetTransform().GetPosition(), Quat::Identity(), GetFaction(), LongestEffect,
               &GetObject());
    if (IsPlayersHero()) {
        HeroSound::SetRelation(*this);
        Sound::Post("Play_KSA_Respawn", GetObject());
        PlayRespawnSpeechSFX();
    }
    // OnStateChanged returns right after this call, so its last two steps are repeated here.
    // Without them the next death would still be compared with Dead and go unnoticed.
    prevState = ObjectState::Idle;
    ObjectStateChanged.Raise(ObjectState::Idle);
    KsatriyaRespawnedEvent.Raise();
}

void KsatriyaView::Act(ObjectState state) {
    constexpr float Slowly = 0.15f;
    switch (state) {
        case ObjectState::Idle:
            // Blends back to Idle only from a stun or from charging. After other states the
            // animation is left to itself.
            if (GetModel().buffList.Has(BuffType::Stun) || prevState == ObjectState::Charging) {
                CrossFade(AnimationHashes::Idle, Slowly);
            }
            if (prevState == ObjectState::Attack && currentAttackVFX) {
                currentAttackVFX->SetParent(nullptr);  // it plays out where it is
            }
            return;
        case ObjectState::Attack: {
            constexpr int MostStrokes = 8;
            // Keeps the index between 0 and 7: a count of 9 plays stroke 7.
            const int index = std::clamp(GetModel().currentComboCount.GetValue(), 0, MostStrokes - 1);
            if (isRaksatriya) {
                constexpr float Faster = 1.5f;
                // Effects of the raksatriya run half as fast again: a bonus of 0.2 gives 1.2 * 1.5
                // = 1.8.
                PlayAttackEffect(raksatriyaAttackVFX, index,
                                 (GetModel().Get(Statistic::TotalAttackSpeed) + 1) * Faster);
            } else {
                PlayAttackVFX(index);
            }
            return PlayAttackAnimation(index);
        }
        case ObjectState::Dead:
            if (currentAnimator) currentAnimator->Play(AnimationHashes::Death);
            Death.Raise(GetObjectId());
            // A death out of sight makes no sound, though listeners are told of it and the skill's
            // sound stops.
            if (visible) {
                HeroSound::SetRelation(*this);
                Sound::Post(fmt::format("Play_{}_Death", GetName()), GetObject());
            }
            return StopSkillSound();
        case ObjectState::Skill:
        case ObjectState::SkillCanMove: {
            const int slot = GetCastingSlot(GetModel());
            if (isRaksatriya) return PlayRaksatriyaSkill(slot);
            PlaySkillAnimation(slot);
            constexpr int UltimateSlot = 2;
            // Slots count from 0, so this is the third. Only the player's own hero speaks.
            if (!IsPlayersHero() || slot != UltimateSlot) return;
            HeroSound::SetRelation(*this);
            return PlayUltimateSkillVK();
        }
        case ObjectState::Charging:
            CrossFade(AnimationHashes::Charging);
            return PlayChargingMoveSfx(GetCastingSlot(GetModel()));
        default:
            return;
    }
}

void KsatriyaView::OnLevelGained(int level) {
    // Equal or lower levels are ignored. A jump from 3 to 5 is announced once, as 5.
    if (level <= prevLevelUp) return;
    prevLevelUp = level;
    LevelGained.Raise(level);
    if (!IsPlayersHero()) return;
    HeroSound::SetRelation(*this);
    Sound::Post("Play_Ksatriya_Level_Up", GetObject());
}

void KsatriyaView::KsatriyaInterrupted() {
    // Both the sound of the skill and its loop end before listeners hear of the interruption.
    StopSkillSound();
    StopLoop();
    KsatriyaInterruptedEvent.Raise();
}

// ---- Buffs ----

void KsatriyaView::OnBuffApplied(const std::shared_ptr<Buff>& buff, IBuffable& unit, int timeStamp) {
    UnitView::OnBuffApplied(buff, unit, timeStamp);
    // A mount changes the rest height and, through IsMounted, whether the hero counts as walking.
    if (buff->buffId == BuffId::MAN101_Mount) {
        SetHeight(GetRestHeight());
        ShowState();
    } else if (buff->buffType == BuffType::Banish) {
        ShowBody(visible);
    } else if (buff->buffType == BuffType::Stun) {
        // Starts at once, without a blend. A dead hero keeps the animation of death.
        if (currentAnimator && !IsDead()) currentAnimator->Play(AnimationHashes::Disabled);
        if (currentAttackVFX) StopEffect(*currentAttackVFX);
    }
}

void KsatriyaView::OnBuffRemoved(const std::shared_ptr<Buff>& buff, IBuffable& unit, int timeStamp, bool isReplacing) {
    UnitView::OnBuffRemoved(buff, unit, timeStamp, isReplacing);
    const bool isMount = buff->buffId == BuffId::MAN101_Mount;
    if (isMount) SetHeight(GetRestHeight());
    if (buff->buffType == BuffType::Banish) ShowBody(visible);
    // Each of these decides which animation ShowState picks, and the end of a buff brings no new
    // state that would do it.
    if (isMount || buff->buffType == BuffType::Stun || buff->buffType == BuffType::RotationLock) ShowState();
}

// ---- The raksatriya ----

void KsatriyaView::SetBody(const Ref<Animator>& body) {
    // The old body is switched off while its renderers are still listed. After the list is cleared
    // nothing here could reach them.
    for (const auto& renderer : currentRenderers) {
        if (renderer) renderer->SetEnabled(false);
    }
    currentRenderers.clear();
    currentAnimator = body;
    // Without a body the hero has neither an animator nor renderers, which the other methods allow
    // for.
    if (!body) return;
    for (Renderer* renderer : body->FindAllBelow<Renderer>()) currentRenderers.emplace_back(renderer);
    // The raksatriya's body passes between heroes, so it has to take on the side of its present
    // wearer.
    for (auto* shown : body->FindAllBelow<Client::IShowsSide>(true)) shown->SetSide(GetSide(*this));
    ShowBody(visible);
    // The new animator knows nothing of the speeds or the state yet.
    SetPace();
    ShowState();
}

void KsatriyaView::ClientRaksatriyaTransform(int raksatriyaLevel) {
    isRaksatriya = true;
    GetModel().raksatriyaLevel = raksatriyaLevel;
    // The body left behind may be the very one that is put on again. If the old list stayed,
    // Update would hide it on the hero after the rest time.
    rakshasaClearTimestamp = 0;
    rakshasaRenderers.clear();
    auto* mode = GameApplication::Current()->GetGameMode();
    // Without a body the hero keeps its own look, but still counts as transformed, and the events
    // are raised.
    const Ref<Animator> body = mode ? mode->GetRaksatriyaManager().GetRakshasaAnimator() : nullptr;
    if (body) {
        body->GetObject().SetParent(&GetObject());
        // As a child at the origin the body follows the hero's place and rotation by itself.
        body->GetTransform().SetLocalPosition({0, 0, 0});
        body->GetTransform().SetLocalRotation(Quat::Identity());
        raksatriyaBody = body;
        SetBody(body);
        // Comes after SetBody, whose ShowState would otherwise have the last word. Walking and
        // dead heroes keep what it chose.
        if (!IsWalk(GetModel().state) && !IsDead()) body->Play(AnimationHashes::Skill02);
    }
    if (ClientGameManager::GetPlayerKsatriyaObjectId() != 0) {
        HeroSound::SetRelation(*this);
        Sound::Post("Play_Transform_KSA_to_Raksatriya", GetObject());
    }
    RaksatriyaTransformed.Raise(raksatriyaLevel);
    GameApplication::Current()->GetGlobalEventSystem().CallClientRaksatriyaTransform(GetObjectId());
}

void KsatriyaView::ClientRaksatriyaRevert() {
    isRaksatriya = false;
    // Emptied at once, so that Destroy won't detach a body that has already been given back.
    if (const auto left = std::exchange(raksatriyaBody, nullptr)) {
        constexpr int Rest = 5000;
        constexpr float Blend = 0.3f;
        left->GetObject().SetParent(nullptr);
        if (!IsDead()) left->CrossFade(AnimationHashes::Death, Blend);  // a dead hero's body has fallen already
        // Takes the renderers out of the current list before SetBody, which would switch them off.
        // The fallen body thus stays in sight until Update hides it 5000 later.
        rakshasaRenderers = std::exchange(currentRenderers, {});
        rakshasaClearTimestamp = GameApplication::Current()->GetCurrentTimeStamp() + Rest;
    }
    // Its form may have changed meanwhile.
    if (currentAnimator != GetOwnBody()) SetBody(GetOwnBody());
    HeroSound::SetRelation(*this);
    Sound::Post("Play_Transform_Raksatriya_to_KSA", GetObject());
    RaksatriyaReverted.Raise();
}

void KsatriyaView::HideLeftBody() {
    for (const auto& renderer : rakshasaRenderers) {
        if (renderer) renderer->SetEnabled(false);
    }
    rakshasaRenderers.clear();
    // Tells Update that nothing is left to hide. Calling this with an empty list does no harm.
    rakshasaClearTimestamp = 0;
}

}  // namespace Game
