// Texts about runes for the rune screens.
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
/// Leaves the text empty when there is no rune.
void ShowLevel(Engine::Text& text, Game::RuneId rune);
/// The name of a colour in the names of pictures and words: "red" for 0.
std::string ColorWord(int colorCode);
/// "Red rune".
std::string ColorLabel(Game::RuneId rune);

/// The most statistics that a rune can have.
constexpr int MostParameters = 3;
/// Shows a rune's figures. Lines that are left are hidden.
void ShowParameters(const std::vector<Engine::Ref<YantraStatusSlot>>& lines, Game::RuneId rune);

}  // namespace Menu::Runes
