// `Target`: the battle objects in a circle or a turned box on the map, and the best of them to attack.
//
//     const auto filter = ObjectFilterFlag::Enemy | ObjectFilterFlag::Alive | ObjectFilterFlag::Visible;
//     IDamageable* target = Target::GetWithPriority(GetPosition(), range, GetFaction(), filter, true,
//                                                   AttackButtonType::Ksatriya, targetPriority, true);
//
// Places are in scene units; ranges, widths and lengths in whole centimetres, as the tables have them. T is what the
// objects have to be able to do. The filter is that of `ObjectFilter`.
#pragma once

#include <span>
#include <vector>

#include "engine/physics/Physics.h"
#include "game/IObject.h"
#include "game/targeting/ObjectFilter.h"

namespace Game {

class IDamageable;

namespace Target {

/// The hits of a query: good until the next one.
using Hits = std::span<Engine::Collider* const>;
Hits FindInCircle(Engine::Vec2 center, float range, Engine::Physics::Triggers triggers);
/// `length` runs along the yaw `rotation`, `width` across.
Hits FindInBox(Engine::Vec2 center, float rotation, float width, float length);

/// The units that pass the filter, without the object `sourceId`.
template <class T>
std::vector<T*> Pick(Hits hits, Faction faction, ObjectFilterFlag filter, bool ignoreUntargetable, int sourceId) {
    std::vector<T*> picked;
    for (const Engine::Collider* hit : hits) {
        T* candidate = hit->Get<T>();
        if (!candidate || (sourceId != 0 && candidate->GetObjectId() == sourceId)) continue;
        if (ObjectFilter::FilterObject(filter, candidate, faction, ignoreUntargetable)) picked.push_back(candidate);
    }
    return picked;
}

/// With a `sourceId`, without that object and without trigger areas.
template <class T>
std::vector<T*> GetAll(Engine::Vec2 source, float range, Faction faction, ObjectFilterFlag filter,
                       bool ignoreUntargetable, int sourceId = 0) {
    using Engine::Physics::Triggers;
    const Hits hits = FindInCircle(source, range, sourceId == 0 ? Triggers::Include : Triggers::Ignore);
    return Pick<T>(hits, faction, filter, ignoreUntargetable, sourceId);
}
template <class T>
std::vector<T*> GetAll(Engine::Vec2 source, float rotation, float width, float length, Faction faction,
                       ObjectFilterFlag filter, bool ignoreUntargetable, int sourceId = 0) {
    return Pick<T>(FindInBox(source, rotation, width, length), faction, filter, ignoreUntargetable, sourceId);
}

template <class T>
T* GetNearest(Engine::Vec2 source, float range, Faction faction, ObjectFilterFlag filter, bool ignoreUntargetable) {
    return ObjectFilter::FindSmallest(GetAll<T>(source, range, faction, filter, ignoreUntargetable),
                                      [source](Engine::Vec2 place) { return DistanceSquared(source, place); });
}

/// The best one to attack, as `Priority` chooses.
IDamageable* GetWithPriority(Engine::Vec2 source, float range, Faction faction, ObjectFilterFlag filter,
                             bool prioritizeOnly, AttackButtonType prioritize, int targetPriority, bool checkVision,
                             int sourceId = 0);

}  // namespace Target
}  // namespace Game
