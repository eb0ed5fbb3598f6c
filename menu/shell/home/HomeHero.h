// `HomeHero`: shows on the home screen the hero that the player played last.
#pragma once

#include "menu/widgets/heroes/KsatriyaDisplay.h"

namespace Menu::Shell {

class HomeHero : public KsatriyaDisplay {
public:
    /// Each time that the home screen comes up: he may have played another one, or changed its skin.
    void OnEnabled() override { Forget(ChooseHero()); }

private:
    Engine::Task<> ChooseHero();
};

}  // namespace Menu::Shell
