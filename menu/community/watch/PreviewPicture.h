// Pictures for matches and videos that have none: a hero, always the same one for each.
#pragma once

#include <string_view>

#include "engine/assets/Picture.h"

namespace Menu::Community {

Engine::SpriteRef PickPreview(std::string_view title);

}  // namespace Menu::Community
