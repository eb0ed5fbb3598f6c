#include "battle/input/UnitTargeting.h"

#include "battle/input/SkillInput.h"
#include "battle/net/ClientGameManager.h"
#include "battle/views/KsatriyaView.h"
#include "engine/core/AtOrNone.h"
#include "engine/scene/Scene.h"
#include "game/TargetingShape.h"
#include "game/abilities/Skill.h"
#include "game/tables/SkillData.h"
#include "game/targeting/Target.h"

namespace Game {

ENGINE_COMPONENT(UnitTargeting);

void UnitTargeting::OnCreated() {
    if (auto* skills = Engine::Scenes::FindFirst<SkillInput>(true)) {
        const auto turn = [this](int, float x, float y) { Turn(x, y); };
        const auto end = [this](auto...) { End(); };
        skills->SkillInputPressed.Add(this, [this](int slot, bool) { BeginSkill(slot); });
        skills->SkillAutoTargetActivated.Add(this, turn);
        skills->SkillInputJoystickMoved.Add(this, turn);
        skills->SkillInputDirected.Add(this, end);
        skills->SkillInputDirectedTarget.Add(this, end);
        skills->SkillInputReleased.Add(this, end);
        skills->SkillInputReleasedWithAbnormalities.Add(this, end);
        skills->SkillInputCanceled.Add(this, end);
    }
}

void UnitTargeting::BeginSkill(int slot) {
    const auto hero = ClientGameManager::Current()->GetPlayerKsatriya();
    const int* id = hero ? Engine::AtOrNone(hero->GetModel().skillSlot, slot) : nullptr;
    const auto* skill = id ? Engine::As<SkillModel>(Application::Current()->GetModel(*id)) : nullptr;
    if (!skill) return;
    using enum SkillParameter;
    const auto shape = SkillData::GetEnum<SkillTargetingShape>(skill->skillId, TargetingShape);
    if (shape != SkillTargetingShape::SingleTargetCone) return;
    aim = {SkillData::GetFloat(skill->skillId, Range),
           SkillData::GetEnum<ObjectFilterFlag>(skill->skillId, TargetFilter)};
}

void UnitTargeting::Turn(float x, float y) {
    if (!aim) return;
    aim->direction = {x, y};
    Pick();  // a tap may be over before the next frame
}

void UnitTargeting::Pick() {
    const auto hero = ClientGameManager::Current()->GetPlayerKsatriya();
    if (!aim || !hero) return;
    constexpr float MaxAngle = 45;
    const Engine::Vec2 from = Engine::ToGround(hero->GetTransform().GetPosition());
    const auto filter = aim->filter | ObjectFilterFlag::Visible | ObjectFilterFlag::Alive;
    auto units = Target::GetAll<IDamageable>(from, aim->range, hero->GetFaction(), filter, false, hero->GetObjectId());
    const auto isHero = [](const IDamageable* unit) { return unit->GetObjectType() == ObjectType::Ksatriya; };
    if (std::ranges::any_of(units, isHero)) std::erase_if(units, std::not_fn(isHero));
    const IDamageable* best = ObjectFilter::FindClosestAngle(units, from, from + aim->direction, MaxAngle);
    const int found = best ? best->GetObjectId() : 0;
    if (std::exchange(target, found) != found) SkillTargetChanged.Raise(found);
}

}  // namespace Game
