// `UnitMotion`: how a kind of unit goes from where it is drawn to where the server has it.
//
//     CreepMotion.Follow(GetTransform(), model.position, model.rotation, {.speed = 3.3f}, timeStep);
#pragma once

#include <optional>

#include "engine/scene/Transform.h"

namespace Game {

struct UnitMotion {
    /// When the unit is farther away than this, it jumps to its new place.
    float jumpDistance;
    /// When the unit is farther behind than this, it speeds up; if it never speeds up, it slows down just before it
    /// arrives.
    float slack;
    bool hurries;
    bool jumpsWhenPushed;
    // In degrees; one of them is 0.
    float turnPerSecond, turnPerFrame;
    /// How deep its body sinks into the ground when it is dead.
    float grave = 3;

    struct Speeds {
        /// The unit's own speed, in scene units a second.
        float speed;
        /// The speed at which the unit is pushed, if it is.
        std::optional<float> pushed = {};
    };
    void Move(Engine::Transform& body, Engine::Vec2 place, Speeds speeds, float timeStep) const;
    /// Moves the unit towards a place, and turns it as the server says.
    void Follow(Engine::Transform& body, Engine::Vec2 place, float rotation, Speeds speeds, float timeStep) const;
};

inline constexpr UnitMotion KsatriyaMotion{3, 0.1f, true, false, 720, 0};
inline constexpr UnitMotion MinionMotion{2, 0.4f, true, true, 0, 14.4f};
inline constexpr UnitMotion CreepMotion{1, 0.4f, false, false, 360, 0};
inline constexpr UnitMotion BossMotion{1, 0.4f, false, true, 0, 7.2f, 5};

}  // namespace Game
