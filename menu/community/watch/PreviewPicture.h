// Pictures of matches and videos of which there is none: a hero stands for each, always the same one.
#pragma once

#include <string_view>

#include "engine/assets/Picture.h"

namespace Menu::Community {

Engine::SpriteRef PickPreview(std::string_view title);

}  // namespace Menu::Community
