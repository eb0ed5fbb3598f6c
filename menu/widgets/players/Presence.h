// Shows whether a player is online, busy or in a battle: a light, and a word in the same colour.
#pragma once

#include <string>

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

namespace Menu {

/// `status`: a `Services::PlayerStatus`; an unknown one changes nothing. `words`: the beginning of the words' keys.
void ShowPresence(int status, const std::string& words, Engine::Image& icon, Engine::Text& text);

}  // namespace Menu
