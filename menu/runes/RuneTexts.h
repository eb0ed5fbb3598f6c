// What the rune screens write about a rune.
//
//     ShowLevel(*levelText, rune);                              // "Lvl. 7", in the colour of that level
#pragma once

#include <string>
#include <vector>

#include "engine/ui/Text.h"
#include "game/ids/RuneId.h"
#include "menu/widgets/items/YantraStatusSlot.h"

namespace Menu::Runes {

std::string NameOfRune(Game::RuneId rune);
/// Empty for no rune.
void ShowLevel(Engine::Text& text, Game::RuneId rune);
/// "red" for the colour 0, as pictures and words are called.
std::string ColorWord(int colorCode);
/// "Red rune".
std::string ColorLabel(Game::RuneId rune);

/// Lines for all that a rune adds to a hero.
constexpr int MostParameters = 3;
/// Shows a rune's figures. Lines that are left are hidden.
void ShowParameters(const std::vector<Engine::Ref<YantraStatusSlot>>& lines, Game::RuneId rune);

}  // namespace Menu::Runes
