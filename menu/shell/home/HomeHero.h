// `HomeHero`: shows on the home screen the hero that the player played last.
#pragma once

#include "menu/widgets/Reading.h"
#include "menu/widgets/heroes/KsatriyaDisplay.h"

namespace Menu::Shell {

class HomeHero : public KsatriyaDisplay {
public:
    /// High helmets stay below the purse, and low blades above the menu's bar.
    HomeHero() : KsatriyaDisplay({.width = 2.3f, .height = 3.9f, .below = 0.85f}) {}

    /// Each time that the home screen comes up: he may have played another one, or changed its skin.
    void OnEnabled() override {
        asking.Begin([this] { return ChooseHero(); });
    }
    void OnDisabled() override { asking.Stop(); }

private:
    /// False while it isn't known which one that is.
    Engine::Task<bool> ChooseHero();

    Reading asking;
};

}  // namespace Menu::Shell
