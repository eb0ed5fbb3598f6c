// The edges of the screen, which warn the player: dark red ones, and glaring ones.
#include "content/Packer.h"
#include "engine/core/Maths.h"

namespace Content {

namespace {

using namespace Engine;

/// `depth`: how far it reaches inwards, as a part of the way to the middle.
Picture PaintEdges(const Color& color, float depth) {
    constexpr int Width = 160, Height = 90;
    Picture picture{.width = Width, .height = Height};
    for (int y = 0; y < Height; ++y) {
        for (int x = 0; x < Width; ++x) {
            const auto from = [](int at, int size) {
                return std::abs((static_cast<float>(at) + 0.5f) / static_cast<float>(size) * 2 - 1);
            };
            // Round corners: the sum of powers is 1 along an edge that has them.
            const float outwards = std::pow(std::pow(from(x, Width), 5.0f) + std::pow(from(y, Height), 5.0f), 0.2f);
            const float part = std::clamp((outwards - 1 + depth) / depth, 0.0f, 1.0f);
            for (const std::uint8_t value : (color * Color{1, 1, 1, part * part}).ToBytes()) {
                picture.pixels.push_back(value);
            }
        }
    }
    return picture;
}

void PackVignette(Packer& out) {
    constexpr const char* Bundle = "ingameui/vignette";
    out.AddPicture(Bundle, "Normal", PaintEdges({0.62f, 0.06f, 0.08f, 0.65f}, 0.26f));
    out.AddPicture(Bundle, "Intense", PaintEdges({0.90f, 0.10f, 0.08f, 0.8f}, 0.32f));
    out.AddScene("scene/ui", Json::Parse(R"({"roots": [{
        "name": "Vignette",
        "components": [{"class": "Canvas", "fields": {"sortingOrder": -5}},
                       {"class": "Game::Vignette", "fields": {"vignetteImage": "Edges",
                            "normalSprite": "ingameui/vignette:Normal", "intenseSprite": "ingameui/vignette:Intense"}}],
        "children": [{"name": "Edges", "class": "Image",
                      "fields": {"takesTouches": false, "color": "#ffffff00", "sprite": "ingameui/vignette:Normal"},
                      "rect": {"anchorMin": [0, 0], "anchorMax": [1, 1], "size": [0, 0]}}]}]})"));
    out.AddDependency("scene/ui", Bundle);
}
CONTENT(PackVignette);

}  // namespace
}  // namespace Content
