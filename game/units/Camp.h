// Camps: where the monsters of the jungle live and come back to life. The server says when.
#pragma once

#include <vector>

#include "game/CampState.h"
#include "game/ids/UnitIds.h"
#include "game/mvc/Model.h"

namespace Game {

class CampModel : public ObjectModel {
public:
    ObservableValue<CampState> state;
    /// In seconds of server time.
    float nextSpawnTime = 0;
    ObservableValue<int> level;
    ObservableValue<float> experience = 1;

protected:
    void Fields(StateFields& f) override;
};

class CreepCampModel : public CampModel {
public:
    CreepCampId creepCampId{};
    /// The creeps that the last state lists, and those that have come to life since.
    std::vector<int> creepObjectIds;

    ObjectType GetObjectType() const override { return ObjectType::CreepCamp; }

protected:
    void Fields(StateFields& f) override;
};

class RaksasaCampModel : public CampModel {
public:
    RaksasaCampId raksasaCampId{};
    /// The object id of its raksasa, 0 before the first.
    int raksasaId = 0;

    ObjectType GetObjectType() const override { return ObjectType::RaksasaCamp; }

protected:
    void Fields(StateFields& f) override;
};

class YaksaCampModel : public CampModel {
public:
    YaksaCampId yaksaCampId{};
    /// The object id of its yaksa, 0 before the first.
    int yaksaId = 0;

    ObjectType GetObjectType() const override { return ObjectType::YaksaCamp; }

protected:
    void Fields(StateFields& f) override;
};

}  // namespace Game
