// Whether screens hold while they read again, as they do all day: after a lost answer, at midnight, when the player comes
// back.
//
// What a player sees mustn't change then, for nothing has changed for him. Each screen is opened with quick, slow and no
// answers; then all is known, every list stands at its end and something is chosen, while the screen reads anew, is
// covered by another one, is pulled and sorted, and reads in vain. At last each of its buttons changes something, and
// what is read after that fails. All comparisons are between copies of one program at the same moment, one to which
// nothing happens and one to which something does; so countdowns and dice are alike in both.
#pragma once

#include <vector>

#include "foundation/ScreenRegistry.h"

/// Logs a warning for each screen that doesn't hold, and takes pictures of it.
void ReadAgain(const std::vector<Foundation::ScreenEntry>& screens);
