// `AbilityView`: the base of the views of skills, mantras and combos. What one shows is a list of rows:
//
//     ABILITY_VIEW(SKI00303View, SkillView, Casting("cast"), Damage("hit"), Entity(0, "projectile").Drifts());
//
// Templates name it "Game::SKI00303View". One that does more has a class, which may have rows as well:
//
//     class SKI00401View : public SkillView { ... };
//     OWN_ABILITY_VIEW(SKI00401View, Damage("hit"));           // in place of ENGINE_COMPONENT
//
// Each event calls a hook, as `CreateCastingEffect`, which shows the event's rows. A class that overrides a hook has to
// call the base's one to show them.
#pragma once

#include <concepts>
#include <vector>

#include "battle/views/ViewCapabilities.h"
#include "battle/views/abilities/AbilityEffects.h"
#include "engine/scene/Transform.h"
#include "game/mvc/GameApplication.h"
#include "game/mvc/View.h"
#include "game/targeting/ObjectFilter.h"

namespace Game {

/// For any `AbilityModel`.
template <class Model>
class AbilityView : public View<Model>, public virtual IUpdate, protected IEffectSource {
public:
    AbilityView() : effects(*this) {}

    /// The view of the unit that has the ability, or none.
    IView* GetOwner() const override { return owner.Get(); }

    void SetRows(const std::vector<EffectRow>& rows) { effects.SetRows(rows, GetFieldEnding()); }
    void Fields(Engine::FieldList& f) override { effects.Fields(f); }
    void Update(int timeStamp, float timeStep) override {
        effects.Follow(GetEntities(), timeStep, [this](const auto& entity) { return GetSpeed(entity); });
    }
    void OnDestroyed() override { effects.Clear(); }

protected:
    AbilityEffects effects;

    // ---- What happens ----
    virtual void CreateDamageEffect(const Engine::Vec3& position, const Engine::Quat& rotation) {
        effects.Show(EffectRow::Cue::Damage, position, rotation);
    }
    /// The ability itself has hurt a unit, not its owner's normal attack.
    virtual void OnDamage(IObject& unit, int comboIndex) {}
    /// An event that only this ability has.
    virtual void OnSpecialEvent(int unitId, SpecialSkillEventId event) { effects.OnSpecialEvent(event, unitId); }
    /// The owner has given a unit a buff.
    virtual void OnBuffGiven(const Buff& buff, IBuffable& unit) {
        effects.OnBuff(EffectRow::Cue::GivenBuff, buff.buffId, unit.GetObjectId());
    }

    void OnModelSet(Model& model) override {
        View<Model>::OnModelSet(model);
        owner = Application::Current()->GetView(model.ownerId);
        auto& events = GameApplication::Current()->GetGlobalEventSystem();
        events.DamageEvent.Add(this, &AbilityView::OnAnyDamage);
        events.ApplyBuffEvent.Add(this, &AbilityView::OnAnyBuff);
        events.SpecialSkillEvent.Add(this, [this](int objectId, int unitId, SpecialSkillEventId event) {
            if (objectId == this->GetObjectId()) OnSpecialEvent(unitId, event);
        });
    }
    void OnInitialize() override {
        View<Model>::OnInitialize();
        effects.Initialize();
    }

    // ---- What the ability is ----
    virtual const char* GetFieldEnding() const { return "Template"; }
    Engine::SceneObject& GetSceneObject() const override { return this->GetObject(); }
    IObject* GetTargetUnit() const override {
        if constexpr (requires { this->GetModel().GetTargetUnit(); }) return this->GetModel().GetTargetUnit();
        return nullptr;
    }
    Faction GetEffectFaction() const override { return this->GetFaction(); }
    float GetTime(SkillParameter parameter) const override { return 0; }
    /// How fast an entity flies, in scene units a second.
    virtual float GetSpeed(const AbilityEntity& entity) const { return 0; }

    /// Where the owner stands and looks, or none.
    std::optional<Engine::Pose> GetOwnerPlace() const {
        if (!owner) return std::nullopt;
        const Engine::Transform& place = owner->GetTransform();
        return Engine::Pose{place.GetPosition(), Engine::FromYaw(place.GetEuler().y)};
    }

private:
    const auto& GetEntities() const {
        const Model& model = this->GetModel();
        if constexpr (requires { model.skillEntities; }) {
            return model.skillEntities;
        } else if constexpr (requires { model.mantraEntities; }) {
            return model.mantraEntities;
        } else {
            return model.comboEntities;
        }
    }
    void OnAnyDamage(IObject& unit, IObject* source, float, DamageType, DamageSourceType, bool, int, int comboIndex) {
        if (!source || source->GetObjectId() != this->GetObjectId()) return;
        const auto place = ObjectFilter::PositionOf(&unit);
        if (!place) return;
        const auto* body = Engine::As<IPosition>(&unit);
        CreateDamageEffect(Engine::FromGround(*place), Engine::FromYaw(body ? body->GetRotation() : 0));
        OnDamage(unit, comboIndex);
    }

    void OnAnyBuff(const std::shared_ptr<Buff>& buff, IBuffable& unit, int) {
        const int ownerId = this->GetModel().ownerId;
        if (unit.GetObjectId() == ownerId) effects.OnBuff(EffectRow::Cue::GotBuff, buff->buffId, ownerId);
        if (buff->sourceId == ownerId) OnBuffGiven(*buff, unit);
    }

    Engine::Ref<IView> owner;
};

namespace Detail {

/// Each view has a class of its own for templates, though most are the same class with other rows.
struct AbilityViewRegistration {
    AbilityViewRegistration(const char* name, Engine::ClassInfo like, Engine::Component* (*create)())
        : info(std::move(like)) {
        info.name = name;
        info.create = create;
        Engine::AddClassAlias(name, info);
    }
    Engine::ClassInfo info;
};

}  // namespace Detail

#define ABILITY_VIEW(name, Class, ...)                                                           \
    static const ::Game::Detail::AbilityViewRegistration classOf##name(                          \
        "Game::" #name, ::Engine::Detail::MakeClassInfo<Class>(), []() -> ::Engine::Component* { \
            using namespace ::Game::EffectWords;                                                 \
            static const std::vector<::Game::EffectRow> rows{__VA_ARGS__};                       \
            auto* view = new Class;                                                              \
            view->SetRows(rows);                                                                 \
            return view;                                                                         \
        })
#define OWN_ABILITY_VIEW(Class, ...) ABILITY_VIEW(Class, Class __VA_OPT__(, ) __VA_ARGS__)

}  // namespace Game
