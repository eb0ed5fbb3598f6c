// Pictures of menus and popups, with a back end behind them and a year of the player's history.
#pragma once

#include <vector>

#include "foundation/ScreenRegistry.h"

void ShowScreens(const std::vector<Foundation::ScreenEntry>& screens);
