// The server's own models of buildings and missiles.
#pragma once

#include "game/LaneType.h"
#include "game/ids/UnitIds.h"
#include "game/mvc/StateFields.h"
#include "game/tables/UnitData.h"
#include "game/units/UnitModel.h"

namespace Peers {

// What towers and ancients have in common: their state, attack, health, death time and statistics.
// A derived class adds its id to the fields and uses the same id to look up its numbers.
class BuildingModel
    : public Game::UnitModel<Game::HasState, Game::HasAttack, Game::HasHp, Game::HasDeathTime, Game::HasStatistics> {
protected:
    Game::StatisticRules GetStatisticRules() const override { return Game::BuildingRules; }
};

class TowerModel : public BuildingModel {
public:
    // Selects the table entry that ReadTable uses, so it has to be set before any statistic is
    // read.
    Game::TowerId towerId{};
    Game::LaneType laneType{};

    Game::ObjectType GetObjectType() const override { return Game::ObjectType::Tower; }

protected:
    // Each field is named as in the protocol and bound to the member that holds it.
    void OwnFields(Game::StateFields& f) override {
        f(GAME_FIELD(tower_id), towerId);
        f(GAME_FIELD(lanetype), laneType);
    }
    float ReadTable(Game::Status key, int level) const override {
        return Game::TowerData::GetFloat(towerId, key, level);
    }
};

class AncientModel : public BuildingModel {
public:
    Game::AncientId ancientId{};

    Game::ObjectType GetObjectType() const override { return Game::ObjectType::Ancient; }

protected:
    void OwnFields(Game::StateFields& f) override { f(GAME_FIELD(ancient_id), ancientId); }
    float ReadTable(Game::Status key, int level) const override {
        return Game::AncientData::GetFloat(ancientId, key, level);
    }
};

// It has neither health nor a death time, which is why it isn't a BuildingModel. Its table needs
// no id, only the key and level.
class FountainModel : public Game::UnitModel<Game::HasState, Game::HasAttack, Game::HasStatistics> {
public:
    Game::ObjectType GetObjectType() const override { return Game::ObjectType::Fountain; }

protected:
    Game::StatisticRules GetStatisticRules() const override { return Game::BuildingRules; }
    float ReadTable(Game::Status key, int level) const override { return Game::FountainData::GetFloat(key, level); }
};

// A missile is no unit and has no statistics, so it builds on the plain object.
class ProjectileModel : public Game::ObjectModel {
public:
    int ownerId = 0, targetId = 0;
    /// In centimetres a second.
    int projectileSpeed = 0;
    int comboIndex = 0;

    Game::ObjectType GetObjectType() const override { return Game::ObjectType::Projectile; }

protected:
    void Fields(Game::StateFields& f) override {
        // The common fields of all objects come from the base, and would be missing from the state
        // without this call.
        ObjectModel::Fields(f);
        f(GAME_FIELD(owner_id), ownerId);
        f(GAME_FIELD(target_id), targetId);
        f(GAME_FIELD(projectile_speed), projectileSpeed);
        f(GAME_FIELD(combo_index), comboIndex);
    }
};

}  // namespace Peers
