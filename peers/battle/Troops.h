// The units that fight for a team without a player: minions, towers, ancients, fountains and wards.
#pragma once

#include <set>
#include <vector>

#include "game/units/Building.h"
#include "game/units/Minion.h"
#include "game/units/Ward.h"
#include "peers/battle/Unit.h"

namespace Peers {

/// The other team's name for a lane: it sees the map from the other side.
constexpr Game::LaneType LaneAcross(Game::LaneType lane) {
    using enum Game::LaneType;
    return lane == Top ? Bottom : lane == Bottom ? Top : lane;
}

/// A minion. It walks its lane and fights whom it meets.
class Soldier final : public Unit {
public:
    /// `way` ends at the enemy's ancient.
    static Soldier& Enter(Battlefield& field, Game::MinionId id, Game::LaneType lane, Game::Faction faction, int level,
                          int place);

    Soldier(Battlefield& field, const std::shared_ptr<Game::MinionModel>& minion, std::vector<Engine::Vec2> way)
        : Unit(field, minion), minion(minion), way(std::move(way)) {}

    Game::LaneType GetLane() const { return minion->laneType; }
    Bounty GetBounty() const override;

protected:
    void Act() override;
    void OnDeath() override;

private:
    const std::shared_ptr<Game::MinionModel> minion;
    const std::vector<Engine::Vec2> way;
    std::size_t nextPlace = 0;
    int enemyId = 0, nextLook = 0;
};

/// A tower or an ancient.
class Building final : public Unit {
public:
    using Unit::Unit;

    /// Towers that guard it: nothing can hurt it until one of them has fallen. None: anything can.
    std::vector<const Unit*> guards;
    /// The heroes who have hurt it.
    std::set<const Unit*> besiegers;

    bool IsTarget() const override;
    void Suffer(Hit hit, Unit& source) override;
    Bounty GetBounty() const override;

protected:
    void Act() override;
    void Strike(Unit& target) override;

private:
    int latestTargetId = 0, strikes = 0;
};

/// The place where a team's heroes heal, and where its enemies had better not go.
class Fountain final : public Unit {
public:
    using Unit::Unit;

protected:
    void Act() override;
};

/// A ward that a hero has put up to see an area.
class Ward final : public Unit {
public:
    /// `duration` in milliseconds.
    static void Enter(Battlefield& field, const Unit& owner, Engine::Vec2 place, int duration);

    Ward(Battlefield& field, const std::shared_ptr<Game::WardModel>& ward) : Unit(field, ward), ward(ward) {}

    /// Each blow counts as one hit point.
    void Suffer(Hit hit, Unit& source) override;

protected:
    void Act() override;
    void OnDeath() override { field.Remove(GetId()); }

private:
    const std::shared_ptr<Game::WardModel> ward;
};

}  // namespace Peers
