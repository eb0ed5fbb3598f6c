// Finds what a player couldn't read or hit on the screen as it is now: texts that have no room, letters that are too
// small, buttons that are too small for a finger.
//
//     EXPECT_THAT(Peers::FindLookFaults(), IsEmpty());          // "titleText has no room for \"A long ...\""
#pragma once

#include <string>
#include <vector>

namespace Peers {

std::vector<std::string> FindLookFaults();

}  // namespace Peers
