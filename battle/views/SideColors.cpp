/*
 * Picks one of three fixed colours by comparing a faction with the side whose vision is current.
 */
#include "battle/views/SideColors.h"

#include "battle/views/VisionSystem.h"

namespace Game {

using namespace Engine;

Color GetSideColor(Faction faction) {
    constexpr Color Own{0.24f, 0.52f, 0.98f, 1}, Other{0.92f, 0.28f, 0.24f, 1}, Nobodys{0.85f, 0.62f, 0.25f, 1};
    if (faction == Faction::Neutral) return Nobodys;
    const auto vision = VisionSystem::Current();
    // Anything but team B, even the lack of a vision system, counts as team A.
    const bool isTeamB = vision && vision->GetCurrentVision() == Faction::TeamB;
    return faction == (isTeamB ? Faction::TeamB : Faction::TeamA) ? Own : Other;
}

}  // namespace Game
