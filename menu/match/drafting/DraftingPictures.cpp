/*
 * Multiplies a copy of a sprite's picture by a colour, so that others who share the original keep
 * theirs.
 */
#include "menu/match/drafting/DraftingPictures.h"

namespace Menu::Match {

Engine::SpriteRef Tint(const Engine::SpriteRef& sprite, const Engine::Color& color) {
    auto picture = std::make_shared<Engine::Picture>(*sprite->picture);
    const float channels[] = {color.r, color.g, color.b, color.a};
    for (std::size_t i = 0; i < picture->pixels.size(); ++i) {
        // Four bytes make a pixel; 255 at 0.5 gives 127, cut from 127.5.
        picture->pixels[i] = static_cast<std::uint8_t>(static_cast<float>(picture->pixels[i]) * channels[i % 4]);
    }
    auto tinted = std::make_shared<Engine::Sprite>(*sprite);
    tinted->picture = std::move(picture);
    return tinted;
}

}  // namespace Menu::Match
