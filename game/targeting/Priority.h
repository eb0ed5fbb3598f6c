// `Priority`: which of several units an attack takes.
#pragma once

#include <vector>

#include "engine/core/Maths.h"
#include "game/Faction.h"
#include "game/ObjectFilterFlag.h"

namespace Game {

class IDamageable;

namespace Priority {

/// What the player's `targetPriority` prefers among units of one kind.
enum Preference : int { LeastShareOfHp = 0, FewestHp = 1, Nearest = 2 };

/// The best one that lives and can be targeted, or none: first by kind, the one that `prioritize` names before others
/// (`prioritizeOnly`: and no others); then by `targetPriority`, a `Preference`; then the nearer one. With `checkVision`
/// only those that `faction` sees.
IDamageable* Get(const std::vector<IDamageable*>& candidates, Engine::Vec2 source, Faction faction, bool prioritizeOnly,
                 AttackButtonType prioritize, int targetPriority, bool checkVision);

/// How much a kind of target is worth to the button of another.
int GetWeight(AttackButtonType prioritize, AttackButtonType candidate);

}  // namespace Priority
}  // namespace Game
