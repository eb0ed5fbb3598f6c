// Simple pictures for the sample content: coloured shapes with letters and signs on them.
//
//     out.AddPicture("common/roleicon", "Tank", Draw({{.color = ColorOf(2), .text = "♜"}}));
//     out.AddPicture("common/avatarframe", "FRM001", Draw({{Shape::Ring, ColorOf(1)}}, 128, 128));
//     out.AddPicture("asset/ui/shop", "Seller", Draw({{Shape::Box, Night}, {Shape::Bust, ColorOf(7)}}));
//
// The font has many signs: ★ ♥ ♣ ⚔ ⚑ ☀ ☾ ♛ ♞ ♜ ⚡ ❄ ✿ ⚓ ⚒ ⚖ ☘ ✚ ✖ ✔ ⌂ ⚙ ♪ ♂ ♀.
#pragma once

#include <initializer_list>
#include <string>
#include <string_view>

#include "engine/assets/Picture.h"
#include "engine/core/NumberColor.h"

namespace Content {

using Engine::ColorOf;

enum class Shape : std::uint8_t { None, Box, Disc, Diamond, Shield, Ring, Bust };

/// Drawn above those before it.
struct Layer {
    Shape shape = Shape::Box;
    Engine::Color color;
    /// Drawn as large as it fits.
    std::string text;
    Engine::Color textColor;
};

Engine::Picture Draw(std::initializer_list<Layer> layers, int width = 64, int height = 64);
/// One picture above another of the same size.
Engine::Picture Cover(Engine::Picture below, const Engine::Picture& above);
/// Draws a smaller picture with its upper left corner at that pixel.
void Place(Engine::Picture& below, const Engine::Picture& above, int x, int y);

}  // namespace Content
