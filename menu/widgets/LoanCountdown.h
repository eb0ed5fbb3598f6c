// `LoanCountdown`: writes for how long something that was lent to the player stays his: "(2d 5h)".
//
//     loan.Start(durationText, skin.duration());                // seconds; the text goes when they have passed
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Countdown.h"

namespace Menu {

class LoanCountdown {
public:
    void Start(const Engine::Ref<Engine::Text>& text, int seconds);
    void Stop() { countdown.Stop(); }

private:
    Foundation::Countdown countdown;
};

}  // namespace Menu
