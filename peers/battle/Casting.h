// What skills and mantras do, by their documents and those of their buffs alone: damage, healing, dashes and missiles,
// traps, chains and burning ground. Friends get the good buffs, enemies the bad ones.
//
//     const Ability ability(SkillData::GetData(id), level);
//     Release(field, {ability, skill, hero.GetId(), aim});
#pragma once

#include <memory>

#include "engine/core/Json.h"
#include "game/DamageType.h"
#include "game/ObjectFilterFlag.h"
#include "game/ObjectState.h"
#include "game/TargetingShape.h"
#include "game/abilities/Ability.h"
#include "peers/battle/Battlefield.h"

namespace Peers {

class Unit;

/// The numbers of a skill or mantra at one level. Lengths are in scene units, times in milliseconds.
struct Ability {
    Ability(const Engine::Json& document, int level);
    /// Whether the skill is for friends.
    bool IsHelp() const;
    /// Whether it is for one chosen unit, wherever that is.
    bool IsForOne() const;

    int level;
    Game::SkillTargetingShape shape;
    Game::ObjectFilterFlag filter;
    Game::DamageType damageType;
    float range, radius, angle, width, missileSpeed;
    float damage, fullDamage, attackShare, powerShare;
    float heal, healthShare;
    int cooldown, castPoint, delay, dashTime, channelTime, chargeTime;
    float manaCost;
    /// The range of a charged skill in the end.
    float maxRange;
    /// For abilities that leave burning ground: how long it burns, how often it hurts, and how much each time.
    int duration, tickInterval;
    float tickDamage;
    /// How much of what an enemy has lost already is added to the damage.
    float lostHealthShare;
    /// For traps, which wait on the ground until somebody steps on them: how many at a time. 0 for all others.
    int traps;
    /// For abilities that leap from enemy to enemy.
    int chainLength, chainDelay;
    float chainRange;
    /// What doesn't keep their hero from casting them.
    Game::StateBypassFlag bypass;
};

/// One use of an ability.
struct Cast {
    Ability ability;
    std::shared_ptr<Game::CastModel> model;
    int casterId;
    /// On the map, and the unit that was chosen, if one was. For an ability for one unit: where that was last.
    Engine::Vec2 aim;
    int targetId = 0;
    /// How much of a charge has been gathered: 0 to 1.
    float charge = 0;
};

void Release(Battlefield& field, const Cast& cast);

}  // namespace Peers
