// What views of units show, written once for all kinds: abilities that a view is put together from, as controllers are
// (see game/units/UnitController.h). This is a whole one:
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
#include "battle/views/UnitAnimation.h"
#include "battle/views/UnitMotion.h"
#include "battle/views/ViewCapabilities.h"
#include "engine/render/Renderer.h"
#include "game/mvc/View.h"
#include "game/units/UnitController.h"

namespace Game {

/// Appears where the server has its object. On any `ObjectModel`.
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

/// On `HasVision`.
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

private:
    void Show(bool isSeen) {
        for (auto* renderer : this->template FindAllBelow<Engine::Renderer>(true)) renderer->SetEnabled(isSeen);
        this->visible = isSeen;
    }

    Faction vision = Faction::Neutral;
};

/// On `HasBush`, behind `ComesIntoSight`: it is half transparent there, and comes out of nothing when it is new.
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
        const float aim = this->GetModel().inBush ? 0.5f : 1;
        if (fade == aim) return;
        fade = Engine::MoveTowards(fade, aim, dt);
        if (materials.empty()) CollectMaterials();
        for (const auto& material : materials) material->color = {1, 1, 1, fade};
    }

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

// ---- What it does ----

/// On `HasState`.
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
    /// It does something else from now on. The same again isn't told.
    virtual void OnNewState(ObjectState state) {}

private:
    void OnStateChanged(ObjectState state) {
        int skillSlot = 0;
        if constexpr (requires { this->GetModel().castingSkillSlot; }) skillSlot = this->GetModel().castingSkillSlot;
        if (!animation.Enter(state, skillSlot)) return;
        if (state == ObjectState::Dead && TellsDeath()) this->Death.Raise(this->GetObjectId());
        OnNewState(state);
    }
    void SetHaste(float speed) { animation.SetSpeed(AnimationHashes::attack_speed, speed + 1); }
};

/// Behind `ActsOut`: goes after its unit. On statistics.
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

    void OnInitialize() override {
        Base::OnInitialize();
        auto& speed = this->GetModel().Get(Statistic::TotalMovementSpeed);
        speed.Changed.Add(this, &Follows::SetPace);
        SetPace(speed);
    }

private:
    void SetPace(float speed) {
        constexpr float Usual = 3.5f;  // for which the running is made
        this->animation.SetSpeed(AnimationHashes::move_speed, speed / Usual);
    }
};

/// Behind `ActsOut` and whatever moves it: some time after its death its body sinks into the ground.
template <class Base>
class Sinks : public Base, public virtual IUpdate {
public:
    void Update(int timeStamp, float timeStep) override {
        if constexpr (std::derived_from<Base, IUpdate>) Base::Update(timeStamp, timeStep);
        if (this->IsDead()) this->animation.Sink(timeStamp - deathTime, timeStep);
    }

protected:
    void OnNewState(ObjectState state) override {
        Base::OnNewState(state);
        if (state == ObjectState::Dead) deathTime = GameApplication::Current()->GetCurrentTimeStamp();
    }

private:
    int deathTime = 0;
};

/// On `HasHp` and statistics.
template <class Base>
class ShowsHp : public Base, public virtual IHpView {
public:
    IObservable<float>& GetCurrentHp() override { return this->GetModel().currentHp; }
    IObservable<float>& GetMaxHp() override { return this->GetModel().Get(Statistic::TotalMaxHp); }
};

/// On statistics.
template <class Base>
class ShowsBuffs : public Base, public virtual IBuffableView {
public:
    BuffList& GetBuffList() override { return this->GetModel().buffList; }
};

/// Shows what its normal attack does to a target.
template <class Base>
class ShowsHits : public Base, public virtual IHitEffect {
public:
    void InstantiateNormalHitFX(IObject& target, int comboIndex, Engine::Vec2 sourcePosition) override {
        constexpr float Duration = 0.75f;
        const auto* aim = Engine::As<IProjectileTarget>(&target);
        IView* hit = Application::Current()->GetView(target.GetObjectId());
        if (!aim || !hit || !normalAttackHitEffect) return;
        const auto effect = Engine::Instantiate(normalAttackHitEffect, aim->GetTargetPosition(),
                                                hit->GetTransform().GetRotation(), &hit->GetTransform().GetObject());
        Engine::Destroy(effect.Get(), Duration);
    }
    void Fields(Engine::FieldList& f) override {
        Base::Fields(f);
        f.Optional("normalAttackHitEffect", normalAttackHitEffect);
    }

private:
    Engine::Ref<Engine::SceneObject> normalAttackHitEffect;
};

}  // namespace Game
