// How targeting sorts the kinds of battle object: by their bit in a filter, and by the attack button that looks for
// them.
#pragma once

#include "game/ObjectFilterFlag.h"
#include "game/ObjectType.h"

namespace Game {

/// `None` for what isn't a unit.
constexpr ObjectFilterFlag AsTargetFlag(ObjectType type) {
    switch (type) {
        case ObjectType::Ksatriya:
            return ObjectFilterFlag::Ksatriya;
        case ObjectType::Minion:
            return ObjectFilterFlag::Minion;
        case ObjectType::Creep:
            return ObjectFilterFlag::Creep;
        case ObjectType::Raksasa:
            return ObjectFilterFlag::Rakshasa;
        case ObjectType::Yaksa:
            return ObjectFilterFlag::Yaksha;
        case ObjectType::Tower:
        case ObjectType::Ancient:
        case ObjectType::MegaAncient:
        case ObjectType::Ward:
            return ObjectFilterFlag::Building;
        default:
            return ObjectFilterFlag::None;
    }
}

/// An object that isn't a unit counts as a hero.
constexpr AttackButtonType AsAttackButtonType(ObjectType type) {
    switch (AsTargetFlag(type)) {
        case ObjectFilterFlag::Minion:
        case ObjectFilterFlag::Creep:
        case ObjectFilterFlag::Rakshasa:
        case ObjectFilterFlag::Yaksha:
            return AttackButtonType::MinionCreep;
        case ObjectFilterFlag::Building:
            return AttackButtonType::Building;
        default:
            return AttackButtonType::Ksatriya;
    }
}

}  // namespace Game
