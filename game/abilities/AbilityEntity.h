// `AbilityEntity`: one of the things that abilities and temples put into the world, such as traps and healing pools.
#pragma once

#include <algorithm>
#include <cmath>
#include <vector>

#include "engine/core/Log.h"
#include "engine/core/Maths.h"
#include "game/protocol/ProtoTool.h"

namespace Game {

template <class State>
concept EntityState = requires(State state) { state.set_spawn_time_stamp(0); };

struct AbilityEntity {
    /// Its kind, among the things of its ability.
    int entityType;
    int entityID;
    int spawnTimeStamp;
    Engine::Vec2 position;
    float rotation;
    /// The object ids of the units that it has hit. The server doesn't tell them for mantras and temples.
    std::vector<int> alreadyHitList;

    template <EntityState State>
    explicit AbilityEntity(const State& state)
        : entityType(state.type()), entityID(state.id()), spawnTimeStamp(state.spawn_time_stamp()) {
        SetEntityState(state);
    }

    /// Takes over whatever may change in an entity's state.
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

/// Whether its place is made of real numbers.
template <EntityState State>
bool IsSound(const State& state) {
    float sum = state.position().x() + state.position().y() + state.rotation();
    if constexpr (requires { state.vector0(); }) {
        sum += state.vector0().x() + state.vector0().y() + state.vector1().x() + state.vector1().y();
    }
    return std::isfinite(sum);
}

/// Applies a state of an entity that has come, has changed, or has ended: then it has no spawn time.
template <class Entity, EntityState State>
void UpdateEntity(std::vector<Entity>& entities, const State* state, int objectId) {
    if (!state || !IsSound(*state)) {
        Engine::Log::Error("An entity of object {} is left out: it is nowhere", objectId);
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

}  // namespace Game
