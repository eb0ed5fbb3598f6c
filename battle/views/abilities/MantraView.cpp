#include "battle/views/abilities/MantraView.h"

#include "battle/views/TemplateFactory.h"
#include "game/TargetingShape.h"
#include "game/mvc/GameApplication.h"
#include "game/tables/SkillData.h"

namespace Game {

ENGINE_COMPONENT(MantraView);

BATTLE_OBJECT(
    Mantra, MantraModel, .controller = "mantra/{id}:{id}_Controller", .view = "mantra/{id}:{id}_View",
    .id = [](const MantraModel& mantra) { return TextOf(mantra.mantraId); });

void MantraView::Draw(Engine::Brush& brush) const {
    CastView::Draw(brush);
    DrawEntities(brush, GetModel().mantraEntities);
}

void MantraView::OnInitialize() {
    GameApplication::Current()->GetGlobalEventSystem().ActivateMantraEvent.Add(this, &MantraView::OnActivated);
}

Reach MantraView::GetReach() const {
    using enum MantraParameter;
    const MantraId id = GetModel().mantraId;
    const auto shape = MantraData::GetEnum<MantraTargetingShape>(id, TargetingShape);
    return {shape == MantraTargetingShape::Circle, shape == MantraTargetingShape::Line, MantraData::GetFloat(id, Range),
            MantraData::GetFloat(id, Radius), MantraData::GetFloat(id, Angle)};
}

}  // namespace Game
