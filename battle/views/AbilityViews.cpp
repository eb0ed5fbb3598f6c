// The views of skills, mantras, combos and item passives: they light up the ground that an ability reaches, and
// whatever it leaves in the world.
#include "battle/views/GroundLight.h"
#include "battle/views/SideColors.h"
#include "battle/views/ViewCapabilities.h"
#include "engine/core/Clock.h"
#include "engine/render/Drawable.h"
#include "engine/scene/Transform.h"
#include "game/TargetingShape.h"
#include "game/abilities/Combo.h"
#include "game/abilities/Mantra.h"
#include "game/abilities/PassiveEquipment.h"
#include "game/abilities/Skill.h"
#include "game/mvc/GameApplication.h"
#include "game/mvc/View.h"
#include "game/tables/SkillData.h"

namespace Game {

using namespace Engine;

namespace {

// In metres. It sizes the light under each entity, and that of a cast whose table gives neither a
// radius nor a range.
constexpr float PlainRadius = 1.5f;

/// The unit as it is drawn, or none while it can't be seen.
const IView* FindSeen(int objectId) {
    // A view without `IVisionView` counts as seen, so only a missing view or one with `visible`
    // off gives none.
    const IView* view = Application::Current()->GetView(objectId);
    const auto* seen = As<const IVisionView>(view);
    return seen && !seen->visible ? nullptr : view;
}

/// What a table tells of an ability's reach, in centimetres.
struct Reach {
    // `GetReach` fills these by position, so their order matters. A list that ends before `width`
    // leaves it 0.
    bool isCircle, isLine;
    float range, radius, angle, width = 0;
};

}  // namespace

// Gives the abilities' views their side's colour and a way to light whatever an ability has left
// on the ground.
template <class Model>
class AbilityView : public View<Model>, public virtual IDrawable {
protected:
    void OnModelSet(Model&) override {}

    Color GetColor(float alpha) const {
        const Color color = GetSideColor(this->GetFaction());
        return {color.r, color.g, color.b, alpha};
    }
    template <class Entities>
    void DrawEntities(Brush& brush, const Entities& entities) const {
        // It is the owner's visibility that counts, not the entity's: when the owner is out of
        // sight, its entities aren't lit either, wherever they lie.
        if (entities.empty() || !FindSeen(this->GetModel().ownerId)) return;
        for (const auto& entity : entities) {
            GroundLight{.center = entity.position, .length = PlainRadius}.Draw(brush, GetColor(0.35f));
        }
    }
};

/// What units cast.
template <class Model>
class CastView : public AbilityView<Model> {
public:
    void Draw(Brush& brush) const override {
        // The light fades evenly over this many seconds of game time: after 0.35 its alpha is 0.7
        // * (1 - 0.5) = 0.35.
        constexpr double Duration = 0.7;
        const double age = Clock::Game() - activatedAt;
        if (age < Duration) light.Draw(brush, this->GetColor(0.7f * static_cast<float>(1 - age / Duration)));
    }

protected:
    virtual Reach GetReach() const = 0;

    // The event is global, so each view hears of all casts of its kind and picks its own by the
    // ability's object id. The light is a snapshot: it stays where the cast began, even if the
    // caster walks on. A cast by an unseen unit changes nothing.
    void OnActivated(int casterObjectId, int abilityObjectId) {
        const IView* caster = abilityObjectId == this->GetObjectId() ? FindSeen(casterObjectId) : nullptr;
        if (!caster) return;
        const Model& model = this->GetModel();
        const Vec2 aim = model.direction, from = ToGround(caster->GetTransform().GetPosition());
        const Reach reach = GetReach();
        activatedAt = Clock::Game();
        // Without a direction the light turns the way the caster faces. Assigning the whole light
        // also clears the width and angle of the previous cast.
        light = {.center = from, .rotation = aim == Vec2{0, 0} ? caster->GetTransform().GetEuler().y : YawOf(aim)};
        // From centimetres to metres; a radius goes before a range. A radius of 250 gives 2.5,
        // whatever the range is.
        light.length = (reach.radius > 0 ? reach.radius : reach.range) / 100;
        if (light.length <= 0) light.length = PlainRadius;
        if (reach.isCircle) {
            // A circle lies where the ability was aimed, not around the caster, and keeps the
            // length from above.
            light.center = model.targetPosition;
        } else if (reach.isLine) {
            // A line is as long as its range, even if the table has a radius too. A width of 50 cm
            // would give 0.5 and is raised to 0.8.
            light.length = reach.range / 100;
            light.width = std::max(reach.width / 100, 0.8f);
        } else if (reach.angle > 0) {
            // A sector also reaches as far as the range. Without an angle the light stays as set
            // above, around the caster.
            light.length = reach.range / 100;
            light.angle = reach.angle;
        }
    }

private:
    // Before any cast the age is thus at least 1 second, more than the light lasts, so nothing is
    // drawn.
    double activatedAt = -1;
    GroundLight light{};
};

class SkillView : public CastView<SkillModel> {
public:
    void Draw(Brush& brush) const override {
        CastView::Draw(brush);
        DrawEntities(brush, GetModel().skillEntities);
    }

protected:
    void OnInitialize() override {
        GameApplication::Current()->GetGlobalEventSystem().ActivateSkillEvent.Add(this, &SkillView::OnActivated);
    }
    Reach GetReach() const override {
        using enum SkillParameter;
        const SkillId id = GetModel().skillId;
        const auto shape = SkillData::GetEnum<SkillTargetingShape>(id, TargetingShape);
        // A charge is lit like a plain line.
        const bool isLine = shape == SkillTargetingShape::Line || shape == SkillTargetingShape::ChargingLine;
        return {shape == SkillTargetingShape::Circle, isLine,
                SkillData::GetFloat(id, Range),       SkillData::GetFloat(id, Radius),
                SkillData::GetFloat(id, Angle),       SkillData::GetFloat(id, ColliderWidth)};
    }
};
ENGINE_COMPONENT(SkillView);

class MantraView : public CastView<MantraModel> {
public:
    void Draw(Brush& brush) const override {
        CastView::Draw(brush);
        DrawEntities(brush, GetModel().mantraEntities);
    }

protected:
    void OnInitialize() override {
        GameApplication::Current()->GetGlobalEventSystem().ActivateMantraEvent.Add(this, &MantraView::OnActivated);
    }
    Reach GetReach() const override {
        using enum MantraParameter;
        const MantraId id = GetModel().mantraId;
        const auto shape = MantraData::GetEnum<MantraTargetingShape>(id, TargetingShape);
        // No width is given here, so a mantra's line gets the least width that `OnActivated`
        // allows.
        return {shape == MantraTargetingShape::Circle, shape == MantraTargetingShape::Line,
                MantraData::GetFloat(id, Range), MantraData::GetFloat(id, Radius), MantraData::GetFloat(id, Angle)};
    }
};
ENGINE_COMPONENT(MantraView);

class ComboView : public AbilityView<ComboModel> {
public:
    // A combo has no light for the cast itself, only for its entities.
    void Draw(Brush& brush) const override { DrawEntities(brush, GetModel().comboEntities); }
};
ENGINE_COMPONENT(ComboView);

/// Nothing of it is seen.
class PassiveEquipmentView : public View<PassiveEquipmentModel> {
protected:
    void OnModelSet(PassiveEquipmentModel&) override {}
};
ENGINE_COMPONENT(PassiveEquipmentView);

}  // namespace Game
