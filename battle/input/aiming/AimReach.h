// `AimReach`: the area that an ability would hit, and how far it can be aimed, as the ability's table says.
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
        Around,     // around the caster
        Place,      // around a place within range
        Direction,  // from the caster outwards
        Wall,       // across the direction, at its end
    };
    Kind kind = Kind::Around;
    /// In units of the world, as is the zone.
    float range = 0;
    Client::Zone zone;

    /// The range of a skill that charges when it is fully charged, and the seconds that this takes. 0 for other skills.
    float maxRange = 0, chargeTime = 0;

    /// The reach after that many seconds of charging.
    AimReach GetCharged(float seconds) const;
    /// `aim`: on the map; the length 1 is the full range.
    void Draw(Client::Sketch& sketch, Engine::Vec2 caster, Engine::Vec2 aim, float seconds, bool isCancelled) const;
};

/// None for what isn't aimed on the ground.
std::optional<AimReach> FindReach(SkillId skill, int level);
std::optional<AimReach> FindReach(MantraId mantra);

}  // namespace Game
