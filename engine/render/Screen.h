// `Screen`: what the player sees, as a picture. Works without a window and without a display.
//
//     Screen::SavePicture("build/pictures/04 item shop.png");
//     const PictureRef shot = Screen::Capture();       // for sharing, and for tests that look at a pixel
//
// A picture shows the objects as they stand at the call.
#pragma once

#include <string>

#include "engine/assets/Picture.h"

namespace Engine::Screen {

/// As large as the screen, without transparency.
PictureRef Capture();

/// As a PNG file. Makes missing folders; throws when it can't write.
void SavePicture(const std::string& path);

}  // namespace Engine::Screen
