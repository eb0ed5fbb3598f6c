/*
 * Keeps track of the unit that the current aim would hit. Pressing a button stores an `Aim` with
 * the range, the filter and the event to raise; each turn sets its direction, and `Pick` then
 * searches at once and again on each frame, as units move. `End` drops the aim and the target, so
 * `TakeTarget` has to be called before it. Skills and mantras share the one aim.
 */
#include "battle/input/UnitTargeting.h"

#include "battle/ClientGameManager.h"
#include "battle/Slot.h"
#include "battle/input/FollowAim.h"
#include "battle/views/KsatriyaView.h"
#include "engine/scene/Scene.h"
#include "game/TargetingShape.h"
#include "game/abilities/Mantra.h"
#include "game/abilities/Skill.h"
#include "game/tables/SkillData.h"
#include "game/targeting/Target.h"

namespace Game {

ENGINE_COMPONENT(UnitTargeting);

void UnitTargeting::OnCreated() {
    const auto turn = [this](float x, float y) { Turn(x, y); };
    const auto end = [this] { End(); };
    if (auto* skills = Engine::Scenes::FindFirst<SkillInput>(true)) {
        const auto begin = [this](int slot) { BeginSkill(slot); };
        FollowAim(*this, *skills, begin, turn, end);
    }
    if (auto* mantras = Engine::Scenes::FindFirst<MantraInput>(true)) {
        const auto begin = [this](int slot) { BeginMantra(slot); };
        FollowAim(*this, *mantras, begin, turn, end);
    }
}

void UnitTargeting::BeginSkill(int slot) {
    using enum SkillParameter;
    const auto hero = ClientGameManager::Current()->GetPlayerKsatriya();
    const auto* skill = hero ? FindInSlot<SkillModel>(hero->GetModel().skillSlot, slot) : nullptr;
    if (!skill) return;
    const SkillId id = skill->skillId;
    // Other shapes don't seek a unit. Without an aim, `Turn` and `Pick` do nothing.
    if (SkillData::GetEnum<SkillTargetingShape>(id, TargetingShape) != SkillTargetingShape::SingleTargetCone) return;
    // Read without the skill's level; `FindReach` draws its cones from the first level to match.
    // The event is kept by reference, which holds because it belongs to the same component as the
    // aim.
    aim.emplace(SkillData::GetFloat(id, Range), SkillData::GetEnum<ObjectFilterFlag>(id, TargetFilter),
                SkillTargetChanged);
}

void UnitTargeting::BeginMantra(int slot) {
    using enum MantraParameter;
    const auto hero = ClientGameManager::Current()->GetPlayerKsatriya();
    const auto* mantra = hero ? FindInSlot<MantraModel>(hero->GetModel().mantraSlot, slot) : nullptr;
    if (!mantra) return;
    const MantraId id = mantra->mantraId;
    if (MantraData::GetEnum<MantraTargetingShape>(id, TargetingShape) != MantraTargetingShape::SingleTargetCone) return;
    aim.emplace(MantraData::GetFloat(id, Range), MantraData::GetEnum<ObjectFilterFlag>(id, TargetFilter),
                MantraTargetChanged);
}

void UnitTargeting::Turn(float x, float y) {
    if (!aim) return;
    aim->direction = {x, y};
    Pick();  // without waiting for the next frame, by which a tap may be over
}

void UnitTargeting::End() {
    // This doesn't raise the changed event, so listeners have to watch for the end of the aim
    // themselves.
    aim.reset();
    target = 0;  // a cast has taken the target before this
}

void UnitTargeting::Pick() {
    const auto hero = ClientGameManager::Current()->GetPlayerKsatriya();
    // The hero is looked up anew each time, as there may be none any more while the aim goes on.
    if (!aim || !hero) return;
    // To each side of the aim. `MakeTarget` in `AimReach.cpp` draws the same area as 90 degrees in
    // all, so the two have to change together.
    constexpr float MaxAngle = 45;
    const Engine::Vec2 from = Engine::ToGround(hero->GetTransform().GetPosition());
    // Whatever the table allows, the unit must also be seen and alive.
    const auto filter = aim->filter | ObjectFilterFlag::Visible | ObjectFilterFlag::Alive;
    auto units = Target::GetAll<IDamageable>(from, aim->range, hero->GetFaction(), filter, false, hero->GetObjectId());
    const auto isHero = [](const IDamageable* unit) { return unit->GetObjectType() == ObjectType::Ksatriya; };
    // One hero in range is enough to drop all other units, before the direction is looked at.
    if (std::ranges::any_of(units, isHero)) std::erase_if(units, std::not_fn(isHero));
    const IDamageable* best = ObjectFilter::FindClosestAngle(units, from, from + aim->direction, MaxAngle);
    const int found = best ? best->GetObjectId() : 0;
    // Raised only on a change: 7 after 7 is silent, 0 after 7 tells that the unit is lost.
    // `target` is already new when listeners run.
    if (std::exchange(target, found) != found) aim->changed.Raise(found);
}

}  // namespace Game
