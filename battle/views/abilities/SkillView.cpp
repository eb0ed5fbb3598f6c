#include "battle/views/abilities/SkillView.h"

#include "battle/net/ObjectFactories.h"
#include "battle/views/TemplateFactory.h"
#include "game/TargetingShape.h"
#include "game/mvc/GameApplication.h"
#include "game/tables/SkillData.h"

namespace Game {

ENGINE_COMPONENT(SkillView);

BATTLE_OBJECT(
    Skill, SkillModel, .controller = "skill/{id}:{id}_Controller", .view = "skill/{id}:{id}_View{skin}",
    .id = [](const SkillModel& skill) { return TextOf(skill.skillId); },
    .skin =
        [](const SkillModel& skill) {
            constexpr int LastOfHeroes = 99900;
            if (int(skill.skillId) > LastOfHeroes) return std::string();
            return GetSkinSuffix(Application::Current()->GetModel(skill.ownerId));
        },
    .lack = Lack::Fine);

void SkillView::Draw(Engine::Brush& brush) const {
    CastView::Draw(brush);
    DrawEntities(brush, GetModel().skillEntities);
}

void SkillView::OnInitialize() {
    GameApplication::Current()->GetGlobalEventSystem().ActivateSkillEvent.Add(this, &SkillView::OnActivated);
}

Reach SkillView::GetReach() const {
    using enum SkillParameter;
    const SkillId id = GetModel().skillId;
    const auto shape = SkillData::GetEnum<SkillTargetingShape>(id, TargetingShape);
    const bool isLine = shape == SkillTargetingShape::Line || shape == SkillTargetingShape::ChargingLine;
    return {shape == SkillTargetingShape::Circle, isLine,
            SkillData::GetFloat(id, Range),       SkillData::GetFloat(id, Radius),
            SkillData::GetFloat(id, Angle),       SkillData::GetFloat(id, ColliderWidth)};
}

}  // namespace Game
