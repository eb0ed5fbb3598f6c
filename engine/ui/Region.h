// Regions: parts of the screen in which panels stand, however many there are. A panel's sheet begins with the name of
// its region; the area that a screen belongs to registers them:
//
//     const Region Regions[] = {{"minimap", Alignment::UpperLeft, {300, 300}, {16, 16}}, ...};
//     ENGINE_REGIONS(Regions, true);                    // over a battle, which is to be seen through what stands there
//
// A name belongs to one region of the whole program: a second one ends it at its start.
//
// Panels of one region stand below or beside each other, 12 apart, and close up where one is hidden.
#pragma once

#include <span>
#include <string_view>
#include <vector>

#include "engine/ui/Alignment.h"

namespace Engine {

class SheetLayout;

enum class Stand : std::uint8_t { Below, Beside };

struct Region {
    std::string_view name;
    Alignment keepsTo;
    /// The region's size. Where it is 0 or less, it is added to that of the screen.
    Vec2 size;
    /// The distance from the corner, edge or middle that it keeps to, inwards; from the middle downwards.
    Vec2 from;
    Stand stand = Stand::Below;
    /// Words of the panels' class names, in the order in which they stand. Others come last.
    std::vector<std::string_view> order = {};
};

/// Throws when there is none of that name.
const Region& FindRegion(std::string_view name);
bool IsSeeThrough(const Region& region);

/// Keeps the panels of each region in their order.
namespace RegionPanels {
void Add(SheetLayout& panel);
void Remove(SheetLayout& panel);
/// Where a panel stands on its canvas: along an axis, from the left or upper edge.
struct Place {
    float from, length;
};
Place Find(const SheetLayout& panel, int axis);
/// How far down the panels of a region reach now, from the upper edge; 0 while none is seen.
float FindEnd(std::string_view region);
}  // namespace RegionPanels

/// How much stays free on each side of a screen that is longer than the reference: for round corners and a camera.
float GetFreeSide(float screenWidth);

namespace Detail {
struct RegionRegistration {
    RegionRegistration(std::span<const Region> regions, bool areSeeThrough);
};
}  // namespace Detail

#define ENGINE_REGIONS(regions, areSeeThrough) \
    static const ::Engine::Detail::RegionRegistration registered##regions(regions, areSeeThrough)

}  // namespace Engine
