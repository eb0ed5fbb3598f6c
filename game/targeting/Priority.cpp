/*
 * Chooses an attack target by giving each usable unit a rank and keeping the smallest. IsTarget
 * drops the units that can't be attacked, GetWeight compares the unit's kind with the pressed
 * button, and Measure applies the player's preference. Side is not checked here, so callers must
 * have left out allies already.
 */
#include "game/targeting/Priority.h"

#include <limits>
#include <optional>
#include <tuple>

#include "game/Capabilities.h"
#include "game/targeting/ObjectFilter.h"
#include "game/targeting/ObjectTypeExt.h"

namespace Game {

using Engine::As;

namespace {

constexpr float Worst = std::numeric_limits<float>::infinity();

/// Smaller is better; none when the rule can't judge the unit.
std::optional<float> Measure(IDamageable& unit, int targetPriority, std::optional<float> distance) {
    // Any value other than the two hit point rules falls back to distance. A unit without a place
    // is then skipped, while under the hit point rules it stays in the running.
    if (targetPriority != Priority::LeastShareOfHp && targetPriority != Priority::FewestHp) return distance;
    auto* hp = As<IHp>(&unit);
    if (!hp) return std::nullopt;
    if (targetPriority == Priority::FewestHp) return hp->GetCurrentHp();
    const float maximum = hp->GetTotalMaxHp();
    // With 300 of 1000 the share is 0.3 and beats 200 of 400, which is 0.5; FewestHp would choose
    // the second. A maximum of zero ranks last instead of dividing by zero.
    return maximum > 0 ? hp->GetCurrentHp() / maximum : Worst;
}

bool IsTarget(IDamageable& unit, Faction faction, bool checkVision) {
    const auto* vision = As<IVision>(&unit);
    // Stricter than the Visible flag of the filter: a unit without IVision is refused here.
    if (checkVision && !(vision && vision->SeenBy(faction))) return false;
    return ObjectFilter::FilterObject(ObjectFilterFlag::Alive, &unit, faction, false);
}

}  // namespace

int Priority::GetWeight(AttackButtonType prioritize, AttackButtonType candidate) {
    if (!IsDeclared(prioritize) || !IsDeclared(candidate)) return -1;
    if (prioritize == candidate) return 2;
    // The hero button gives heroes 2, minions and creeps 1, and buildings 0. The other buttons
    // give 0 to every kind but their own.
    return prioritize == AttackButtonType::Ksatriya && candidate == AttackButtonType::MinionCreep ? 1 : 0;
}

IDamageable* Priority::Get(const std::vector<IDamageable*>& candidates, Engine::Vec2 source, Faction faction,
                           bool prioritizeOnly, AttackButtonType prioritize, int targetPriority, bool checkVision) {
    IDamageable* best = nullptr;
    std::tuple<int, float, float> bestRank;
    for (IDamageable* unit : candidates) {
        if (!unit || !IsTarget(*unit, faction, checkVision)) continue;
        const int weight = GetWeight(prioritize, AsAttackButtonType(unit->GetObjectType()));
        if (prioritizeOnly && weight != 2) continue;
        const auto place = ObjectFilter::PositionOf(unit);
        const std::optional<float> distance = place ? std::optional(DistanceSquared(source, *place)) : std::nullopt;
        const std::optional<float> measure = Measure(*unit, targetPriority, distance);
        if (!measure) continue;
        // Tuples compare from left to right, so kind outweighs preference, and distance only
        // breaks ties. The weight is negated because the smallest rank wins.
        const std::tuple rank(-weight, *measure, distance.value_or(Worst));
        // The strict comparison keeps the earlier of two equal units. The rank to beat means
        // nothing until there is a best unit.
        if (best && !(rank < bestRank)) continue;
        best = unit;
        bestRank = rank;
    }
    return best;
}

}  // namespace Game
