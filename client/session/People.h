// Other players, as far as the back end tells of them.
#pragma once

#include <string>

#include "client/session/Found.h"

namespace Client::SessionData {

/// Letters, digits, blanks and square brackets: nothing that a text would take for markup.
Task<Found<std::string>> GetUsernameById(int userId);

}  // namespace Client::SessionData
