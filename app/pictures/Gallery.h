// Pictures of menus and popups, with a back end behind them and a year of the player's history.
#pragma once

#include <vector>

#include "foundation/ScreenRegistry.h"
#include "peers/stage/Weather.h"

void ShowScreens(const std::vector<Foundation::ScreenEntry>& screens);
/// The same on a bad connection. Writes to the log what a screen shows that isn't true.
void ShowScreens(const std::vector<Foundation::ScreenEntry>& screens, const Peers::Weather& weather);
