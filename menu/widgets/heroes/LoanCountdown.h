// `LoanCountdown`: writes for how long something that was lent to the player stays his: "(2d 5h)".
//
//     loan.Start(durationText, skin.duration());                // seconds; the text goes when they have passed
#pragma once

#include <string>

#include "engine/ui/Text.h"
#include "foundation/Countdown.h"

namespace Menu {

class LoanCountdown {
public:
    /// `word`: the key of what stands before it.
    void Start(const Engine::Ref<Engine::Text>& text, int seconds, std::string word = {});
    void Stop() { countdown.Stop(); }

private:
    Foundation::Countdown countdown;
};

}  // namespace Menu
