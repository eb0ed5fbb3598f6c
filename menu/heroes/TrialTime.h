// `TrialTime`: a text that tells whether the player owns what is shown, or how long his trial still lasts.
//
//     trial.Show(mountState, mount, secondsLeft);
#pragma once

#include "menu/heroes/CatalogueCard.h"

namespace Menu::Heroes {

class TrialTime {
public:
    void Show(const Engine::Ref<Engine::Text>& text, const CatalogueItem& item, int trialSeconds);
    void Stop() { countdown.Stop(); }

private:
    Foundation::Countdown countdown;
};

}  // namespace Menu::Heroes
