/*
 * Reads a skill's figures from its table, decides whether it can be cast and where a tap aims, and
 * turns events into effects. OnModelSet makes the subscriptions: to the model's level and casting,
 * to the owner for whichever interfaces it has, and to the global activation event. Casting and
 * activation pass through virtual methods that by default show the effect rows of their cue, so a
 * derived view can replace either one without touching the subscriptions.
 */
#include "battle/views/abilities/SkillView.h"

#include <algorithm>

#include "battle/ObjectFactories.h"
#include "battle/views/TemplateFactory.h"
#include "client/settings/PersistentLocalData.h"
#include "game/targeting/Target.h"

namespace Game {

using namespace Engine;
using enum SkillParameter;

ENGINE_COMPONENT(SkillView);

BATTLE_OBJECT(
    Skill, SkillModel, .controller = "skill/{id}:{id}_Controller", .view = "skill/{id}:{id}_View{skin}",
    .id = [](const SkillModel& skill) { return TextOf(skill.skillId); },
    .skin =
        [](const SkillModel& skill) {
            constexpr int LastOfHeroes = 99900;
            // Skills with ids above this get no skin suffix, whatever their owner wears.
            if (int(skill.skillId) > LastOfHeroes) return std::string();
            return GetSkinSuffix(Application::Current()->GetModel(skill.ownerId));
        },
    .lack = Lack::Fine);

// ---- What it is ----

SkillActivationType SkillView::GetActivationType() const {
    return SkillData::GetEnum<SkillActivationType>(GetSkillId(), ActivationType);
}
SkillTargetingShape SkillView::GetTargetingShape() const {
    return SkillData::GetEnum<SkillTargetingShape>(GetSkillId(), TargetingShape);
}
StateBypassFlag SkillView::GetBypassType() const {
    return SkillData::GetEnum<StateBypassFlag>(GetSkillId(), BypassType, GetCurrentLevel());
}
int SkillView::GetCastRange() const {
    constexpr int Farthest = 800;
    // A table range of 1200 becomes 800, which is also the length that GetTargetScaledRange
    // divides by. Shorter ranges stay as they are.
    return std::min(SkillData::GetInt(GetSkillId(), Range, GetCurrentLevel()), Farthest);
}
float SkillView::GetTime(SkillParameter parameter) const {
    constexpr float PerSecond = 1000;
    // Only Duration is in milliseconds in the table: 2500 gives 2.5 seconds. Other parameters are
    // passed on unchanged.
    return parameter == Duration ? GetFloat(parameter) / PerSecond : GetFloat(parameter);
}

// The first obstacle found is the one reported, so the order matters: an unlearned skill is Level0
// even if its owner is dead, and a cooldown hides a lack of mana. Each check that needs an
// interface is skipped when the owner doesn't have it.
SkillUsageState SkillView::CanCast(bool buttonUp) const {
    using enum SkillUsageState;
    IView* owner = GetOwner();
    if (GetCurrentLevel() == 0) return Level0;
    if (GetCooldownFinishedTimestamp() > GameApplication::Current()->GetCurrentTimeStamp()) return CoolingDown;
    if (const auto* mortal = As<const IDeathView>(owner); mortal && mortal->IsDead()) return OwnerDead;
    const auto* caster = As<const IManaView>(owner);
    const bool isPaid = buttonUp && GetActivationType() == SkillActivationType::Charging;
    if (caster && !isPaid && GetManaCost() > 0 && GetManaCost() > caster->GetCurrentMana()) return ResourceInsufficient;
    const auto* holder = As<const ISkillHolderView>(owner);
    if (holder && !holder->CanCastSkill(GetBypassType())) return OwnerDisabled;
    // Skills whose table gives no charges skip this check. An empty stock of charges is reported
    // just like missing mana.
    if (GetMaxCharges() >= 1 && GetCurrentChargeAmount() < 1) return ResourceInsufficient;
    return NoAbnormalities;
}

std::optional<Vec2> SkillView::GetTargetScaledRange() const {
    using enum SkillTargetingShape;
    const SkillTargetingShape shape = GetTargetingShape();
    const int range = GetCastRange();
    if (shape == None || !GetOwner()) return std::nullopt;
    const Transform& owner = GetOwner()->GetTransform();
    const Vec2 source = ToGround(owner.GetPosition());
    const auto filter = SkillData::GetEnum<ObjectFilterFlag>(GetSkillId(), TargetFilter);
    IDamageable* target = Target::GetWithPriority(source, static_cast<float>(range), GetFaction(), filter, false,
                                                  AttackButtonType::Ksatriya,
                                                  Client::PersistentLocalData::Settings().targetPriority, true);
    if (!target) return std::nullopt;

    const auto isOneOf = [shape](std::initializer_list<SkillTargetingShape> shapes) {
        return std::ranges::count(shapes, shape) > 0;
    };
    const bool isOwner = target->GetObjectId() == GetModel().ownerId;
    Vec2 aim;
    // A directed shape can't point from the owner to itself, so it follows the way the owner
    // faces.
    if (isOwner && isOneOf({Line, Box, Cone, SingleTargetCone, ChargingLine, ChargingCone})) {
        aim = DirectionOf(owner.GetEuler().y);
    } else if (range > 0 && !(isOwner && isOneOf({Circle, LineWithCircle, GlobalAlly, GlobalEnemy, ChargingNone}))) {
        constexpr float Centimetre = 0.01f;
        // With a range of 800, a target 4 metres away gives 4 / 8 = 0.5. A target without a
        // position counts as standing at the source, which gives a zero aim.
        aim = (ObjectFilter::PositionOf(target).value_or(source) - source) / (static_cast<float>(range) * Centimetre);
    }
    // Everyone but TeamA gets the aim reversed: (0, 0.5) becomes (0, -0.5). Overrides must return
    // it in the same player's view.
    return GetFaction() == Faction::TeamA ? aim : -aim;
}

// ---- What happens ----

void SkillView::OnModelSet(SkillModel& model) {
    // The base class sets itself up first, before the handlers below can be called.
    AbilityView::OnModelSet(model);
    model.level.Changed.Add(this, [this](int level) { SkillLevelChanged.Raise(level); });
    model.casting.Changed.Add(this, &SkillView::OnCasting);

    if (auto* unit = As<IBuffableView>(GetOwner())) {
        unit->ApplyBuffEvent.Add(this, [this](auto& buff, IBuffable&, int) { BuffApplied(*buff); });
        unit->RemoveBuffEvent.Add(this, [this](auto& buff, IBuffable&, int, bool isReplacing) {
            // A buff that is merely replaced by another doesn't count as removed. Expiry arrives
            // by its own event below and ends in the same BuffRemoved.
            if (!isReplacing) BuffRemoved(*buff);
        });
        unit->BuffExpired.Add(this, [this](auto& buff, IBuffable&, int) { BuffRemoved(*buff); });
    }
    if (auto* holder = As<ISkillHolderView>(GetOwner())) {
        holder->SkillEffectCancelled.Add(this, [this](SkillId id) {
            // The owner reports this for whichever of its skills is cancelled, so the id has to
            // match.
            if (id == GetSkillId()) CancelSkillEffects();
        });
    }
    if (auto* hero = As<IKsatriyaView>(GetOwner())) {
        // The flag tells an interruption from an activation, which passes false. Rows made with
        // OnOwnerUntilActivated choose whether to stay behind in this case too.
        hero->KsatriyaInterruptedEvent.Add(this, [this] { effects.LeaveBehind(true); });
    }
    GameApplication::Current()->GetGlobalEventSystem().ActivateSkillEvent.Add(this, &SkillView::OnAnySkillActivated);
}

void SkillView::OnCasting(bool isCasting) {
    // The end of casting shows nothing, and neither does a start while the owner has no place.
    if (const auto place = isCasting ? GetOwnerPlace() : std::nullopt) {
        CreateCastingEffect(place->position, place->rotation);
    }
}

void SkillView::OnAnySkillActivated(int, int skillObjectId) {
    if (skillObjectId != GetObjectId()) return;
    if (const auto place = GetOwnerPlace()) CreateActivationEffect(place->position, place->rotation);
    // Comes after the activation effect has been created and before the hook of derived views. It
    // also runs when the owner has no place and no effect was shown.
    effects.LeaveBehind(false);
    OnThisSkillActivated();
}

void SkillView::CreateCastingEffect(const Vec3& position, const Quat& rotation) {
    effects.Show(EffectRow::Cue::Casting, position, rotation);
}
void SkillView::CreateActivationEffect(const Vec3& position, const Quat& rotation) {
    effects.Show(EffectRow::Cue::Activation, position, rotation);
}

void SkillView::OnDamage(IObject& unit, int comboIndex) {
    auto* sounds = As<ISkillHitSFX>(GetOwner());
    const IView* hit = Application::Current()->GetView(unit.GetObjectId());
    // The sound comes from the unit that was hit, so a unit without a view makes none.
    if (sounds && hit) sounds->PlaySkillHitSound(GetSkillId(), hit->GetTransform().GetObject());
}

}  // namespace Game
