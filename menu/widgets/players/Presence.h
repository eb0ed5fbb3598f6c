// What a player is doing just now, as rows of players say it: a light, and a word in its colour.
#pragma once

#include <string>

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

namespace Menu {

/// `status` is a `Services::PlayerStatus`; one that this client doesn't know leaves sign and word as they are. `words`
/// begins the keys of the words.
void ShowPresence(int status, const std::string& words, Engine::Image& icon, Engine::Text& text);

}  // namespace Menu
