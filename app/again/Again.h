// `./run --headless ROUTE again`: whether screens hold while they read again, as they do all day: after a lost answer, at
// midnight, when the player comes back. Nothing has changed for him then, so nothing may change before him.
#pragma once

#include <vector>

#include "foundation/ScreenRegistry.h"

/// In place of a route: the home screen has none.
inline const Foundation::ScreenEntry Home{Foundation::ScreenKind::Menu, "home", nullptr};

/// Logs a warning for each screen that doesn't hold, and takes pictures of it then.
void ReadAgain(const std::vector<Foundation::ScreenEntry>& screens);
