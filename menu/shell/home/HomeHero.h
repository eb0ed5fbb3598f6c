// `HomeHero`: the hero that the player has played last stands on the home screen.
#pragma once

#include "menu/widgets/KsatriyaDisplay.h"

namespace Menu::Shell {

class HomeHero : public KsatriyaDisplay {
public:
    void OnEnabled() override;

private:
    Engine::Task<> ChooseHero();
};

}  // namespace Menu::Shell
