/*
 * Decides whether one battle object passes a set of filter flags, and supplies the geometry by
 * which the header's templates pick the best of several. FilterObject is a chain of early
 * refusals: side, kind, life, sight, then untargetable buffs. Each capability is looked up by a
 * cast, and an object that lacks it skips that question or gets a default answer. PositionOf feeds
 * FindSmallest, which passes over objects without a place.
 */
#include "game/targeting/ObjectFilter.h"

#include <cmath>

#include "game/Capabilities.h"
#include "game/targeting/ObjectTypeExt.h"

namespace Game {

using Engine::As;

bool ObjectFilter::FilterObject(ObjectFilterFlag filter, IObject* candidate, Faction faction, bool ignoreUntargetable) {
    if (!candidate || candidate->IsDestroyed()) return false;
    // A group of flags narrows the choice only when some but not all of it is set. Ally alone asks
    // for a side; Ally with Enemy, or neither, lets both through.
    const auto asks = [filter](ObjectFilterFlag of) {
        return (filter & of) != ObjectFilterFlag::None && (filter & of) != of;
    };

    const bool isAlly = candidate->GetFaction() == faction;
    if (asks(ObjectFilterFlag::FactionFilter) && isAlly != HasFlag(filter, ObjectFilterFlag::Ally)) return false;

    const ObjectFilterFlag type = AsTargetFlag(candidate->GetObjectType());
    // A non-unit has type None, which shares no bit with the filter, so it fails whenever kinds
    // are asked for.
    if (asks(ObjectFilterFlag::TypeFilter) && (filter & type) == ObjectFilterFlag::None) return false;

    const auto* mortal = As<IDeath>(candidate);
    const bool isDead = mortal && mortal->IsDead();
    if (asks(ObjectFilterFlag::DoAFilter) && isDead != HasFlag(filter, ObjectFilterFlag::Dead)) return false;

    const auto* visible = HasFlag(filter, ObjectFilterFlag::Visible) ? As<IVision>(candidate) : nullptr;
    if (visible && !visible->SeenBy(faction)) return false;

    const auto* buffable = ignoreUntargetable ? nullptr : As<IBuffable>(candidate);
    return !buffable || !buffable->HasBuff(BuffType::Untargetable);
}

std::optional<Engine::Vec2> ObjectFilter::PositionOf(IObject* object) {
    const auto* placed = As<IPosition>(object);
    return placed ? std::optional(placed->GetPosition()) : std::nullopt;
}

double ObjectFilter::FindDistanceToSegment(Engine::Vec2 point, Engine::Vec2 from, Engine::Vec2 to) {
    const Engine::Vec2 way = to - from;
    const float length = LengthSquared(way);
    // Clamping keeps the nearest point on the segment. From (0,0) to (10,0), the point (13,4)
    // gives 130/100, cut to 1, so the distance is 5 from the end. A segment of no length would
    // divide by zero, so its start is used.
    const float t = length > 0 ? std::clamp(Dot(point - from, way) / length, 0.0f, 1.0f) : 0;
    return std::sqrt(double(DistanceSquared(point, from + way * t)));
}

}  // namespace Game
