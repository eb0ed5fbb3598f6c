// `Situation`: what must be so before some screens have anything to show: a party, a match that was found, a camera.
//
//     stage.Visit("lobbyranked");                        // sees to it
#pragma once

#include <functional>
#include <string>

#include "foundation/ScreenData.h"

namespace Peers {

class Stage;

struct Situation {
    /// The data with which the screen is opened; its own example while they are empty.
    Foundation::ScreenData data = {};
    /// How long after that there is most to see, in seconds.
    double moment = 1;
    /// Undoes what was brought about.
    std::function<void()> end = [] {};
};

/// For most screens there is nothing to do.
Situation BringAbout(const std::string& route, Stage& stage);

}  // namespace Peers
