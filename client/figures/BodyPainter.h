// Draws bodies into pictures: seen from a little above and without perspective, with light from the upper left, lines
// around them and a soft shadow at their feet. Touches nothing else, so that workers can do it.
#pragma once

#include <optional>

#include "client/figures/Finish.h"
#include "client/figures/Movement.h"
#include "engine/render/Cutout.h"

namespace Client {

/// The state of a building. Damaged ones lean and shine no more; of fallen ones the foot is left.
ENGINE_ENUM(Condition, std::uint8_t, Whole, Damaged, Fallen);

/// All that a body looks like, whatever it does.
struct Looks {
    const Body* body = nullptr;
    Paints palette{};
    float size = 1;
    /// The width of the body without its head: see `GetJoints`.
    float width = 1;
    /// The width of the shadow.
    float shadow = 0.55f;
    /// A second line around the body.
    std::optional<Engine::Color> rim;
    /// Plants shine less. Large things get darker towards the ground over more of their height.
    bool isPlant = false, isLarge = false;
    Condition condition = Condition::Whole;
    Finish finish = MenuFinish;
};

/// `yaw`: how the body is turned from where the onlooker looks to, so that 180 shows its face. `unit`: how many pixels
/// a unit of the world takes. `fineness`: how many samples a pixel has in both directions, which makes edges smooth.
Engine::Cutout PaintBody(const Looks& looks, const Joints& joints, float yaw, float unit, int fineness = 2);

}  // namespace Client
