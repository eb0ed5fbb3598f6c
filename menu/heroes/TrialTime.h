// `TrialTime`: whether the player owns what he looks at, in a text: that he does, that he doesn't, or how long a trial
// still lasts.
//
//     trial.Show(mountState, isOwned, secondsLeft);
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Countdown.h"

namespace Menu::Heroes {

class TrialTime {
public:
    void Show(const Engine::Ref<Engine::Text>& text, bool isOwned, int trialSeconds);
    void Stop() { countdown.Stop(); }

private:
    Foundation::Countdown countdown;
};

}  // namespace Menu::Heroes
