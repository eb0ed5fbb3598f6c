// Orders for lists of battle objects: `std::sort(units.begin(), units.end(), SortMinionFirst...{GetPosition()})`.
// Nothing uses this yet.
#pragma once

#include <limits>

#include "game/IObject.h"
#include "game/targeting/ObjectFilter.h"

namespace Game {

/// Sorts units of one type before others, then the nearer ones first.
template <ObjectType First>
struct SortFirstThenDistanceAscending {
    Engine::Vec2 source;

    bool operator()(IObject* a, IObject* b) const { return RankOf(a) < RankOf(b); }

private:
    std::pair<bool, float> RankOf(IObject* object) const {
        const auto place = ObjectFilter::PositionOf(object);
        const float distance = place ? DistanceSquared(source, *place) : std::numeric_limits<float>::infinity();
        return {object->GetObjectType() != First, distance};
    }
};
using SortKsatriyaFirstThenDistanceAscending = SortFirstThenDistanceAscending<ObjectType::Ksatriya>;
using SortMinionFirstThenDistanceAscending = SortFirstThenDistanceAscending<ObjectType::Minion>;

}  // namespace Game
