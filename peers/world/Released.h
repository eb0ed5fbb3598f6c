// What players can own at all: the heroes, skins, mounts, maps and pictures that have come out, and the heroes that are
// free this week.
#pragma once

#include <vector>

namespace Peers {

std::vector<int> GetReleasedHeroes();
std::vector<int> GetFreeHeroes();
std::vector<int> GetReleasedSkins();

}  // namespace Peers
