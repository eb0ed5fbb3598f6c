/*
 * Asks the physics engine for colliders on the "Object" layer and turns centimetres into scene
 * units on the way. Find owns the buffers and hands out views into them; Pick in the header copies
 * what passes the filter into a vector, which later queries can't disturb. GetWithPriority joins
 * such a search with the choice made by Priority.
 */
#include "game/targeting/Target.h"

#include "engine/core/Log.h"
#include "game/Capabilities.h"
#include "game/targeting/Priority.h"

namespace Game {

namespace {

/// Runs a query into the one buffer, which grows until all hits find a place.
template <class Query>
Target::Hits Find(Query query) {
    static std::vector<Engine::Collider*> temp(64);
    std::size_t count;
    // A full buffer may hide further hits, so even exactly 64 hits in 64 places double it and
    // repeat the query. The result therefore always has fewer hits than the buffer has places.
    while ((count = std::size_t(query(std::span(temp)))) == temp.size()) {
        Engine::Log::Info("CapacityMiss {0}", temp.size());
        temp.resize(2 * temp.size());
    }
    return std::span(temp).first(count);
}

Engine::LayerMask ObjectLayerMask() {
    // The layer name is looked up once, on the first query.
    static const Engine::LayerMask mask = Engine::MaskOf("Object");
    return mask;
}

}  // namespace

Target::Hits Target::FindInCircle(Engine::Vec2 center, float range, Engine::Physics::Triggers triggers) {
    return Find([&](std::span<Engine::Collider*> hits) {
        return Engine::Physics::OverlapSphere(FromGround(center), range * 0.01f, hits, ObjectLayerMask(), triggers);
    });
}

Target::Hits Target::FindInBox(Engine::Vec2 center, float rotation, float width, float length) {
    return Find([&](std::span<Engine::Collider*> hits) {
        // Dividing by 200 converts to scene units and halves at once, since the box is given by
        // half its size: a width of 400 becomes 2 to either side.
        return Engine::Physics::OverlapBox(FromGround(center), {width / 200, 3, length / 200}, rotation, hits,
                                           ObjectLayerMask(), Engine::Physics::Triggers::Ignore);
    });
}

IDamageable* Target::GetWithPriority(Engine::Vec2 source, float range, Faction faction, ObjectFilterFlag filter,
                                     bool prioritizeOnly, AttackButtonType prioritize, int targetPriority,
                                     bool checkVision, int sourceId) {
    // A sourceId of 0 excludes nobody and lets trigger areas count as hits.
    const auto candidates = GetAll<IDamageable>(source, range, faction, filter, false, sourceId);
    return Priority::Get(candidates, source, faction, prioritizeOnly, prioritize, targetPriority, checkVision);
}

}  // namespace Game
