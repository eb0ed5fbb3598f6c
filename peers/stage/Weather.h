// `Weather`: a screen as players see it on a bad connection. What it shows before anybody knows has to be true.
//
//     const std::vector<std::string> untrue = VisitIn(Weather::Late, "inbox", stage, [&] { stage.TakePicture("mail"); });
//
// `./run --headless inbox late` does that, and tells what was untrue.
#pragma once

#include <span>
#include <string>
#include <vector>

#include "peers/BackEnd.h"

namespace Peers {

class Stage;

struct Weather {
    const char* name;
    BackEnd::Failure failure;
    /// How long the player looks, in seconds.
    double looks;

    /// Answers come after five seconds, and he looks before that; the first question of each kind fails, and he looks
    /// when it could have been put again.
    static const Weather Late, Failed;
    /// None when no weather is called so.
    static const Weather* Find(const std::string& name);
};

/// Opens a screen in that weather, as if for the first time, and lets somebody look at it; then again with a good
/// connection. Answers with what was only seen at first (words, pictures, bars), and with words that stood elsewhere.
std::vector<std::string> VisitIn(const Weather& weather, const std::string& route, Stage& stage,
                                 const std::function<void()>& look);

}  // namespace Peers
