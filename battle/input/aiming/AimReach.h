// `AimReach`: what an ability reaches while it is aimed, as its table has it: the ground that it would hit, and how far
// it can be aimed.
//
//     if (const auto reach = FindReach(skillId, level)) reach->Draw(sketch, hero, aim, seconds, isCancelled);
#pragma once

#include <optional>

#include "client/figures/Zone.h"
#include "game/ids/MantraId.h"
#include "game/ids/SkillId.h"

namespace Game {

struct AimReach {
    enum class Kind : std::uint8_t {
        Around,     // the caster
        Place,      // within reach
        Direction,  // from the caster outwards
        Wall,       // across the direction, at its end
    };
    Kind kind = Kind::Around;
    /// In units of the world, as is the zone.
    float range = 0;
    Client::Zone zone;

    /// How far a skill that charges reaches in the end, and after how many seconds. 0 for others.
    float maxRange = 0, chargeTime = 0;

    /// The reach after charging for so long.
    AimReach GetCharged(float seconds) const;
    /// `aim`: on the map, and 1 long at the end of the range.
    void Draw(Client::Sketch& sketch, Engine::Vec2 caster, Engine::Vec2 aim, float seconds, bool isCancelled) const;
};

/// None for what isn't aimed on the ground.
std::optional<AimReach> FindReach(SkillId skill, int level);
std::optional<AimReach> FindReach(MantraId mantra);

}  // namespace Game
