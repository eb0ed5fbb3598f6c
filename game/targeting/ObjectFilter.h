// `ObjectFilter`: whether a battle object is one that an ability concerns, and which of several lies best to an aim.
//
//     const auto filter = ObjectFilterFlag::Enemy | ObjectFilterFlag::Ksatriya | ObjectFilterFlag::Alive;
//     if (ObjectFilter::FilterObject(filter, unit, GetFaction(), false)) ...
//     IDamageable* aimedAt = ObjectFilter::FindClosestAngle(units, GetPosition(), aim, 30);
#pragma once

#include <cmath>
#include <limits>
#include <optional>
#include <vector>

#include "engine/core/Maths.h"
#include "game/Faction.h"
#include "game/ObjectFilterFlag.h"

namespace Game {

class IObject;

namespace ObjectFilter {

/// Whether an object passes the filter, seen from the side of `faction`. Opposite flags (ally and enemy, alive and
/// dead) ask nothing when both are set, and neither do the kinds when all are set. What can't die counts as alive; what
/// has no sight or no buffs isn't asked about them.
bool FilterObject(ObjectFilterFlag filter, IObject* candidate, Faction faction, bool ignoreUntargetable);

/// Where a battle object stands, if it stands anywhere.
std::optional<Engine::Vec2> PositionOf(IObject* object);

double FindDistanceToSegment(Engine::Vec2 point, Engine::Vec2 from, Engine::Vec2 to);

/// The object for whose place `measure` is smallest, up to a limit; of equal ones the first, and none when none has a
/// place.
template <class T, class Measure>
T* FindSmallest(const std::vector<T*>& candidates, Measure measure,
                double limit = std::numeric_limits<double>::infinity()) {
    T* best = nullptr;
    for (T* candidate : candidates) {
        const auto place = PositionOf(candidate);
        if (!place) continue;
        const double size = measure(*place);
        if (!(best ? size < limit : size <= limit)) continue;
        best = candidate;
        limit = size;
    }
    return best;
}

/// The object that lies least off the way from `start` to `end`, by at most `maxAngle` degrees.
template <class T>
T* FindClosestAngle(const std::vector<T*>& candidates, Engine::Vec2 start, Engine::Vec2 end, float maxAngle) {
    const auto measure = [&](Engine::Vec2 place) { return std::abs(SignedAngle(end - start, place - start)); };
    return FindSmallest(candidates, measure, maxAngle);
}

/// The object nearest to the line from `start` to `end`.
template <class T>
T* FindCenter(const std::vector<T*>& candidates, Engine::Vec2 start, Engine::Vec2 end) {
    return FindSmallest(candidates, [&](Engine::Vec2 place) { return FindDistanceToSegment(place, start, end); });
}

}  // namespace ObjectFilter
}  // namespace Game
