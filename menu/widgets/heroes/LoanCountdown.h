// `LoanCountdown`: shows how long the player still has something that he rents or tries: "(2d 5h)".
//
//     loan.Start(durationText, skin.duration());                // in seconds; the text is hidden when they have passed
#pragma once

#include <string>

#include "engine/ui/Text.h"
#include "foundation/Countdown.h"

namespace Menu {

class LoanCountdown {
public:
    /// `word`: the key of a word before the time.
    void Start(const Engine::Ref<Engine::Text>& text, int seconds, std::string word = {});
    void Stop() { countdown.Stop(); }

private:
    Foundation::Countdown countdown;
};

}  // namespace Menu
