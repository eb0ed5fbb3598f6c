// `Weather`: a screen as players see it on a bad connection. What it shows before anybody knows has to be true.
//
//     const std::vector<std::string> untrue = VisitIn(Weather::Late, "friends", stage);
//     stage.TakePicture("friends");
//     stage.Clear();
//
// `./run --headless friends late` takes such pictures, and tells what was untrue.
#pragma once

#include <span>
#include <string>
#include <vector>

#include "tests/peers/BackEnd.h"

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

/// Opens a screen in that weather, and leaves it open. Answers with what it shows there and won't show any more once all
/// is known: words, pictures, bars.
std::vector<std::string> VisitIn(const Weather& weather, const std::string& route, Stage& stage);

}  // namespace Peers
