/*
 * Lets a unit without a player use its skills. The constructor makes a SkillModel for each id,
 * Enter puts them on the field, and Cast begins the first skill that is ready and in reach. A cast
 * has two halves: the turn, the cooldown and the announcement come at once, the release 600
 * milliseconds later through the field's After. busyUntil spans the time between.
 */
#include "peers/battle/Repertoire.h"

#include <algorithm>

#include "game/protocol/Event.pb.h"
#include "game/tables/SkillData.h"
#include "peers/battle/Casting.h"
#include "peers/battle/Unit.h"

namespace Peers {

using namespace trivanta::game;

namespace {

/// Milliseconds between two uses of a skill, at least.
constexpr int ShortestPause = 8000;

void Tell(Battlefield& field, Game::SkillModel& skill) {
    field.Tell(&Event::mutable_skill_model_changed) = skill.GenerateObjectNetworkData();
}

}  // namespace

Repertoire::Repertoire(Battlefield& field, const Game::ObjectModel& owner, Game::HasSkills& slots,
                       const std::vector<int>& skillIds)
    : field(field), slots(slots) {
    for (const int id : skillIds) {
        const auto skill = skills.emplace_back(field.Make<Game::SkillModel>(owner.GetFaction()));
        skill->skillId = Game::SkillId(id);
        skill->ownerId = owner.GetObjectId();
        skill->level = 1;
        // The skill is already in the list, so three skills become ready after 4000, 8000 and
        // 12000 milliseconds and don't all come at once.
        skill->cooldownFinishedTimestamp = field.now + ShortestPause / 2 * int(skills.size());
    }
}

void Repertoire::Enter() const {
    for (const auto& skill : skills) field.Add(skill);
}

bool Repertoire::Cast(Unit& caster, const Unit& enemy) {
    constexpr int castPoint = 600;
    // True tells the caller that a cast is still going on, so that it starts nothing else.
    if (field.now < busyUntil) return true;
    // The search starts at slot 0 each time, so of several ready skills the lowest slot wins.
    for (std::size_t i = 0; i < skills.size(); ++i) {
        const auto& skill = skills[i];
        const Ability ability(Game::SkillData::GetData(skill->skillId), skill->level);
        // A skill with neither range nor radius still reaches 1.
        const float reach = std::max({ability.range, ability.radius, 1.0f});
        if (field.now < skill->cooldownFinishedTimestamp || caster.DistanceTo(enemy) > reach) continue;
        if (slots.castingSkillSlot != int(i)) {
            slots.castingSkillSlot = int(i);
            ChangedCastingSkillSlot& changed = field.Tell(&Event::mutable_casting_skillslot_changed);
            changed.set_object_id(caster.GetId());
            changed.set_slot_index(int(i));
        }
        caster.Turn(Engine::YawOf(enemy.GetPlace() - caster.GetPlace()));
        skill->casting = true;
        skill->castTimeStamp = field.now;
        // A cooldown of 5000 becomes 8000, one of 12000 stays.
        skill->cooldownFinishedTimestamp = field.now + std::max(ability.cooldown, ShortestPause);
        skill->targetPosition = enemy.GetPlace();
        skill->direction = Normalize(enemy.GetPlace() - caster.GetPlace());
        Tell(field, *skill);
        caster.SetState(Game::ObjectState::Skill);
        busyUntil = field.now + castPoint;
        // The enemy's place is kept as it is now, not as it will be at the release. The type needs
        // its namespace, as the method's name hides it.
        const Peers::Cast cast{ability, skill, caster.GetId(), enemy.GetPlace(), enemy.GetId()};
        field.After(castPoint, [&field = field, cast, skill] {
            // Looked up by id, as the unit may have left the field meanwhile. A dead caster
            // releases nothing, yet the cooldown stays spent.
            const Unit* caster = field.Find(cast.casterId);
            if (!caster || !caster->IsAlive()) return;
            skill->casting = false;
            Tell(field, *skill);
            SkillActivated& activated = field.Tell(&Event::mutable_skill_activated);
            activated.set_caster_object_id(cast.casterId);
            activated.set_skill_object_id(skill->GetObjectId());
            Release(field, cast);
        });
        return true;
    }
    return false;
}

}  // namespace Peers
