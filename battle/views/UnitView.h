// The parts from which the views of units are put together, as their controllers are (see game/units/UnitController.h).
// This is a complete view:
//
//     class CreepView : public UnitView<CreepModel, ComesIntoSight, ShowsHp, ActsOut, Follows, Sinks> {
//     protected:
//         const UnitMotion& GetMotion() const override { return CreepMotion; }
//     };
//     ENGINE_COMPONENT(CreepView);
//
// A template gives it a body: an animator below the view, and shapes below that.
#pragma once

#include <algorithm>

#include "battle/views/AnimationHashes.h"
#include "battle/views/KnockUp.h"
#include "battle/views/ShowEffect.h"
#include "battle/views/UnitAnimation.h"
#include "battle/views/UnitMotion.h"
#include "battle/views/ViewCapabilities.h"
#include "engine/core/Round.h"
#include "engine/render/Renderer.h"
#include "game/mvc/View.h"
#include "game/targeting/Trigger.h"
#include "game/units/UnitController.h"

namespace Game {

/// The base of all: stands where the server has its object. For any `ObjectModel`.
template <class Model>
class PlacedView : public View<Model>, public virtual IPositionView {
public:
    using ModelType = Model;

    IObservable<Engine::Vec2>& GetPosition() override { return this->GetModel().position; }
    float GetRotation() const override { return this->GetModel().rotation; }

protected:
    void OnModelSet(Model& model) override {
        View<Model>::OnModelSet(model);
        Engine::Transform& body = this->GetTransform();
        body.SetPosition(Engine::FromGround(model.position, body.GetPosition().y));
        body.SetRotation(Engine::FromYaw(model.rotation));
    }
};

template <class Model, template <class> class... Abilities>
class UnitView : public Detail::With<PlacedView<Model>, Abilities...>::Type {};

// ---- Sight ----

/// Hides the unit from players whose side doesn't see it. Needs a model with `HasVision`.
template <class Base>
class ComesIntoSight : public Base, public virtual IVisionView {
public:
    void SetVision(Faction faction) override {
        auto& seenBy = this->GetModel().seenBy;
        if (vision != Faction::Neutral) seenBy[vision].Changed.Remove(this, &ComesIntoSight::Show);
        vision = faction;
        if (vision != Faction::Neutral) seenBy[vision].Changed.Add(this, &ComesIntoSight::Show);
        Show(vision == Faction::Neutral || seenBy[vision]);
    }

protected:
    virtual void ShowBody(bool isSeen) {
        for (auto* renderer : this->template FindAllBelow<Engine::Renderer>(true)) renderer->SetEnabled(isSeen);
    }

private:
    void Show(bool isSeen) {
        ShowBody(isSeen);
        this->visible = isSeen;
    }

    Faction vision = Faction::Neutral;
};

/// Makes the unit half transparent in bushes, and lets new units fade in. Needs a model with `HasBush`; comes after
/// `ComesIntoSight`.
template <class Base>
class FadesInBushes : public Base, public virtual IBushUserView {
public:
    void SetVision(Faction faction) override {
        Base::SetVision(faction);
        auto& inBush = this->GetModel().inBush;
        inBush.Changed.Remove(this, &FadesInBushes::TellBush);
        inBush.Changed.Add(this, &FadesInBushes::TellBush);
        TellBush(inBush);
    }
    void OnFrame(float dt) override {
        const float aim = IsHalfSeen() ? 0.5f : 1;
        if (fade == aim) return;
        fade = Engine::MoveTowards(fade, aim, dt);
        if (materials.empty()) CollectMaterials();
        for (const auto& material : materials) material->color = {1, 1, 1, fade};
    }

protected:
    virtual bool IsHalfSeen() const { return this->GetModel().inBush; }

private:
    void TellBush(bool isIn) { this->InBushChanged.Raise(this->GetObjectId(), isIn); }
    void CollectMaterials() {
        for (auto* renderer : this->template FindAllBelow<Engine::Renderer>(true)) {
            for (const auto& material : renderer->GetMaterials()) {
                constexpr std::string_view Fading[] = {"Unlit/UnlitFade", "Trivanta/Unlit_ShadowCaster_Fade",
                                                       "Trivanta/Unlit_ShadowCaster_Fade_Part"};
                if (std::ranges::count(Fading, material->shader)) materials.push_back(material);
            }
        }
    }

    float fade = 0;
    std::vector<std::shared_ptr<Engine::Material>> materials;
};

/// Shows enemies' effects within the unit's sight. Needs a model with statistics, and a sphere on the layer "Trigger"
/// in its template.
template <class Base>
class LooksAround : public Base {
public:
    void Fields(Engine::FieldList& f) override {
        Base::Fields(f);
        f.Optional("visionTrigger", visionTrigger);
    }

protected:
    void OnInitialize() override {
        Base::OnInitialize();
        const int range = Engine::Truncate(this->GetModel().Get(Statistic::VisionRange).GetValue());
        if (visionTrigger) visionTrigger->Initialize(ObjectFilterFlag::Enemy, this->GetFaction(), range);
    }

private:
    Engine::Ref<Trigger> visionTrigger;
};

// ---- What it does ----

/// Plays the animations of the unit's states. Needs a model with `HasState`.
template <class Base>
class ActsOut : public Base, public virtual IDeathView {
public:
    bool IsDead() const override { return this->GetModel().state == ObjectState::Dead; }
    void Fields(Engine::FieldList& f) override {
        Base::Fields(f);
        f.Optional("animator", animation.animator);
    }

protected:
    UnitAnimation animation;

    void OnInitialize() override {
        Base::OnInitialize();
        this->GetModel().state.Changed.Add(this, &ActsOut::OnStateChanged);
        animation.StandUp();
        OnStateChanged(this->GetModel().state);
        if constexpr (requires { this->GetModel().Get(Statistic::TotalAttackSpeed); }) {
            auto& speed = this->GetModel().Get(Statistic::TotalAttackSpeed);
            speed.Changed.Add(this, &ActsOut::SetHaste);
            SetHaste(speed);
        }
    }
    virtual bool TellsDeath() const { return true; }
    /// The animation for an attack or a skill. None goes on with the present one.
    virtual std::optional<Engine::NameHash> ChooseAct(ObjectState state) {
        if (state == ObjectState::Attack) return AnimationHashes::Atk01;
        using namespace AnimationHashes;
        constexpr std::array Skills{Skill01, Skill02, Skill03};
        std::size_t slot = 0;
        if constexpr (requires { this->GetModel().castingSkillSlot; }) {
            slot = std::size_t(std::clamp(this->GetModel().castingSkillSlot.GetValue(), 0, int(Skills.size()) - 1));
        }
        return Skills[slot];
    }
    /// How much faster it strikes than its attack speed says.
    virtual float GetHaste() const { return 1; }
    /// The state has changed. Not called when the same state is set again.
    virtual void OnNewState(ObjectState state) {}

private:
    void OnStateChanged(ObjectState state) {
        if (!animation.Enter(state, ChooseAct(state))) return;
        if constexpr (requires { this->GetModel().buffList; }) {  // a stun stops the animation
            if (state == ObjectState::Idle && this->GetModel().buffList.Has(BuffType::Stun)) animation.Rest();
        }
        if (state == ObjectState::Dead && TellsDeath()) this->Death.Raise(this->GetObjectId());
        OnNewState(state);
    }
    void SetHaste(float speed) { animation.SetSpeed(AnimationHashes::attack_speed, (speed + 1) * GetHaste()); }
};

/// The trail of a weapon, as fast as its unit strikes.
template <class Model>
void ShowSwing(const Engine::Ref<Engine::SceneObject>& source, Model& model) {
    constexpr float Duration = 0.75f;
    const auto swing = ShowEffect(source, Engine::FromGround(model.position), Engine::FromYaw(model.rotation),
                                  model.GetFaction(), Duration);
    if (swing) SetEffectSpeed(*swing, model.Get(Statistic::TotalAttackSpeed) + 1);
}

/// Moves the view to where its unit is. Needs a model with statistics; comes after `ActsOut`.
template <class Base>
class Follows : public Base, public virtual IUpdate {
public:
    void Update(int timeStamp, float timeStep) override {
        auto& model = this->GetModel();
        if (model.state == ObjectState::Dead) return;
        UnitMotion::Speeds speeds{model.Get(Statistic::TotalMovementSpeed)};
        if constexpr (requires { model.forceMoveSpeed; }) {
            if (model.state == ObjectState::ForceMove) speeds.pushed = model.forceMoveSpeed;
        }
        GetMotion().Follow(this->GetTransform(), model.position, model.rotation, speeds, timeStep);
    }

protected:
    virtual const UnitMotion& GetMotion() const = 0;
    /// The speed at which the running animation looks right.
    virtual float GetUsualPace() const { return 3.5f; }

    void OnInitialize() override {
        Base::OnInitialize();
        auto& speed = this->GetModel().Get(Statistic::TotalMovementSpeed);
        speed.Changed.Add(this, &Follows::SetPace);
        SetPace(speed);
    }

private:
    void SetPace(float speed) { this->animation.SetSpeed(AnimationHashes::move_speed, speed / GetUsualPace()); }
};

/// Lets the body sink into the ground some time after its death. Comes after `Follows`.
template <class Base>
class Sinks : public Base {
public:
    void Update(int timeStamp, float timeStep) override {
        Base::Update(timeStamp, timeStep);
        if (!this->IsDead()) return;
        this->animation.Sink(TimeBetween(GetDeathTime(), timeStamp), this->GetMotion().grave, timeStep);
    }

protected:
    void OnNewState(ObjectState state) override {
        Base::OnNewState(state);
        if (state == ObjectState::Dead) deathTime = GameApplication::Current()->GetCurrentTimeStamp();
    }

private:
    /// The server's time of death if it sends one, else the time at which the death was seen.
    int GetDeathTime() const {
        if constexpr (requires { this->GetModel().deathTime; }) {
            if (this->GetModel().deathTime != 0) return this->GetModel().deathTime;
        }
        return deathTime;
    }

    int deathTime = 0;
};

/// Lets others read the unit's hit points. Needs a model with `HasHp` and statistics.
template <class Base>
class ShowsHp : public Base, public virtual IHpView {
public:
    IObservable<float>& GetCurrentHp() override { return this->GetModel().currentHp; }
    IObservable<float>& GetMaxHp() override { return this->GetModel().Get(Statistic::TotalMaxHp); }
};

/// Passes on the unit's buffs. Needs a model with statistics.
template <class Base>
class ShowsBuffs : public Base, public virtual IBuffableView {
public:
    BuffList& GetBuffList() override { return this->GetModel().buffList; }

protected:
    /// The unit has got a buff. Also told for each that it has when the view begins.
    virtual void OnBuffApplied(const std::shared_ptr<Buff>& buff, IBuffable& unit, int timeStamp) {
        this->ApplyBuffEvent.Raise(buff, unit, timeStamp);
    }
    /// The unit has lost a buff, or it has expired.
    virtual void OnBuffRemoved(const std::shared_ptr<Buff>& buff, IBuffable& unit, int timeStamp, bool isReplacing) {
        this->RemoveBuffEvent.Raise(buff, unit, timeStamp, isReplacing);
    }
    void OnInitialize() override {
        Base::OnInitialize();
        auto* unit = Engine::As<IBuffable>(Application::Current()->GetController(this->GetObjectId()));
        if (!unit) return;
        const int now = GameApplication::Current()->GetCurrentTimeStamp();
        for (const auto& buff : std::vector(GetBuffList().GetItems())) OnBuffApplied(buff, *unit, now);
        unit->ApplyBuffEvent.Add(this, &ShowsBuffs::OnBuffApplied);
        unit->RemoveBuffEvent.Add(this, &ShowsBuffs::OnBuffRemoved);
        unit->BuffExpired.Add(this, &ShowsBuffs::OnBuffExpired);
    }

private:
    void OnBuffExpired(const std::shared_ptr<Buff>& buff, IBuffable& unit, int timeStamp) {
        this->BuffExpired.Raise(buff, unit, timeStamp);
        OnBuffRemoved(buff, unit, timeStamp, false);
    }
};

/// Lifts the unit when a buff throws it into the air. Comes after `ShowsBuffs` and the part that moves it.
template <class Base>
class FliesUp : public Base, public virtual IUpdate {
public:
    void Update(int timeStamp, float timeStep) override {
        if constexpr (std::derived_from<Base, IUpdate>) Base::Update(timeStamp, timeStep);
        if (!knockUp.IsRunning()) return;
        const float height = knockUp.Advance(timeStep);
        SetHeight(knockUp.IsRunning() ? height : GetRestHeight());
    }

protected:
    virtual float GetRestHeight() const { return 0; }
    void SetHeight(float height) {
        Engine::Transform& body = this->GetTransform();
        body.SetPosition(Engine::FromGround(Engine::ToGround(body.GetPosition()), height));
    }

    void OnBuffApplied(const std::shared_ptr<Buff>& buff, IBuffable& unit, int timeStamp) override {
        Base::OnBuffApplied(buff, unit, timeStamp);
        if (buff->buffType == BuffType::Knockup) knockUp.Begin(*buff, unit.GetTotalStatusResist());
    }
    void OnBuffRemoved(const std::shared_ptr<Buff>& buff, IBuffable& unit, int timeStamp, bool isReplacing) override {
        Base::OnBuffRemoved(buff, unit, timeStamp, isReplacing);
        if (buff->buffType != BuffType::Knockup) return;
        knockUp.End();
        SetHeight(GetRestHeight());
    }

private:
    KnockUp knockUp;
};

/// Shows the effect of normal attacks on their target.
template <class Base>
class HitsTargets : public Base, public virtual IHitEffect {
public:
    void InstantiateNormalHitFX(IObject& target, int comboIndex, Engine::Vec2 sourcePosition) override {
        const auto* aim = Engine::As<IProjectileTarget>(&target);
        IView* hit = Application::Current()->GetView(target.GetObjectId());
        const auto& effect = GetHitEffect(comboIndex);
        if (!aim || !hit || !effect) return;
        Engine::SceneObject& victim = hit->GetTransform().GetObject();
        const Engine::Vec3 place = PlaceHit(aim->GetTargetPosition(), victim.GetTransform());
        ShowEffect(effect, place, TurnHit(place, victim.GetTransform(), sourcePosition), this->GetFaction(),
                   GetHitDuration(), &victim);
        PlayOnNormalHitSFX(victim, comboIndex);
    }

protected:
    /// The hit's effect of that step of a combo, or none.
    virtual const Engine::Ref<Engine::SceneObject>& GetHitEffect(int comboIndex) const = 0;
    /// In seconds.
    virtual float GetHitDuration() const { return 0.75f; }
    virtual Engine::Vec3 PlaceHit(const Engine::Vec3& aim, const Engine::Transform& victim) const { return aim; }
    virtual Engine::Quat TurnHit(const Engine::Vec3& place, const Engine::Transform& victim,
                                 Engine::Vec2 sourcePosition) const {
        return victim.GetRotation();
    }
    virtual void PlayOnNormalHitSFX(Engine::SceneObject& target, int comboIndex) {}
};

/// For units whose hits always have the same effect.
template <class Base>
class ShowsHits : public HitsTargets<Base> {
public:
    void Fields(Engine::FieldList& f) override {
        Base::Fields(f);
        f.Optional("normalAttackHitEffect", normalAttackHitEffect);
    }

protected:
    const Engine::Ref<Engine::SceneObject>& GetHitEffect(int) const override { return normalAttackHitEffect; }

private:
    Engine::Ref<Engine::SceneObject> normalAttackHitEffect;
};

}  // namespace Game
