// What skills, mantras, combos and item passives have in common: each is a battle object of its own that belongs to a
// unit, and what it does is the server's. Some put entities into the world, which come and go one by one.
//
//     for (const SkillEntity& trap : skill.skillEntities) Show(trap.entityID, trap.position);
//     const auto* target = Engine::As<IPosition>(skill.GetTargetUnit());
#pragma once

#include <algorithm>
#include <cmath>
#include <vector>

#include "engine/core/Log.h"
#include "game/mvc/Model.h"
#include "game/protocol/ProtoTool.h"

namespace Game {

class IObject;

template <class State>
concept EntityState = requires(State state) { state.set_spawn_time_stamp(0); };

struct AbilityEntity {
    /// What it is, among the things of its ability.
    int entityType;
    int entityID;
    int spawnTimeStamp;
    Engine::Vec2 position;
    float rotation;
    /// The object ids of the units that it has hit. No state tells them of a mantra's.
    std::vector<int> alreadyHitList;

    template <EntityState State>
    explicit AbilityEntity(const State& state)
        : entityType(state.type()), entityID(state.id()), spawnTimeStamp(state.spawn_time_stamp()) {
        SetEntityState(state);
    }

    /// It stays what it is.
    template <EntityState State>
    void SetEntityState(const State& state) {
        position = {state.position().x(), state.position().y()};
        rotation = state.rotation();
        if constexpr (requires { state.already_hit_list(); }) {
            alreadyHitList.assign(state.already_hit_list().begin(), state.already_hit_list().end());
        }
    }

    template <EntityState State>
    explicit operator State() const {
        State state;
        state.set_type(entityType);
        state.set_id(entityID);
        state.set_spawn_time_stamp(spawnTimeStamp);
        ProtoTool::Fill(state.mutable_position(), position);
        state.set_rotation(rotation);
        if constexpr (requires { state.already_hit_list(); }) {
            ProtoTool::Fill(state.mutable_already_hit_list(), alreadyHitList);
        }
        return state;
    }
};

class AbilityModel : public Model {
public:
    /// The unit's object id.
    int ownerId = 0;

protected:
    void Fields(StateFields& f) override;
    const char* FindFault(const trivanta::game::ObjectNetworkData& data) const override;

    template <EntityState State>
    static bool IsSound(const State& state) {
        float sum = state.position().x() + state.position().y() + state.rotation();
        if constexpr (requires { state.vector0(); }) {
            sum += state.vector0().x() + state.vector0().y() + state.vector1().x() + state.vector1().y();
        }
        return std::isfinite(sum);
    }
    /// One of them has come, changed, or ended: then it has no spawn time.
    template <class Entity, EntityState State>
    void UpdateEntity(std::vector<Entity>& entities, const State* state) {
        if (!state || !IsSound(*state)) {
            Engine::Log::Error("An entity of object {} is left out: it is nowhere", GetObjectId());
            return;
        }
        const auto entity = std::ranges::find(entities, state->id(), &Entity::entityID);
        if (state->spawn_time_stamp() == 0) {
            if (entity != entities.end()) entities.erase(entity);
        } else if (entity != entities.end()) {
            entity->SetEntityState(*state);
        } else {
            entities.emplace_back(*state);
        }
    }
};

/// What units cast: skills and mantras.
class CastModel : public AbilityModel {
public:
    ObservableValue<bool> casting;
    // In milliseconds of server time.
    ObservableValue<int> castTimeStamp, cooldownFinishedTimestamp;
    ObservableValue<Engine::Vec2> targetPosition, direction;
    /// 0 for none. Told only when it differs.
    ObservableValue<int> targetUnitId;
    ObservableValue<float> castPointProgress;
    ObservableValue<int> currentLimitIndex;

    /// The controller. None before the unit is there and once it is gone.
    IObject* GetTargetUnit() const;

protected:
    // Two, since a skill tells times of its own between them: whoever hears of the aim finds all times new.
    void TimeFields(StateFields& f);
    void AimFields(StateFields& f);
};

}  // namespace Game
