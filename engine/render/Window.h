// The player's window. Without one, frames are played but not drawn.
//
// It can be resized, and the screen follows it. The mouse is the first finger, its wheel scrolls, a touch screen's
// fingers are fingers; closing it ends the program.
#pragma once

#include <string>

namespace Engine::Window {

/// False when there is no display, with one line in the log. It closes with the `App`.
bool Open(const std::string& title);
bool IsOpen();
/// Tells the player why no window opens, in a box of the desktop's own, and ends when he has read it. It is logged, too.
void Excuse(const std::string& title, const std::string& text);
/// Whether the player has keys before him. Phones only show some while he types.
bool HasKeyboard();

}  // namespace Engine::Window
