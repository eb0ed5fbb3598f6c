// The edges of the screen, which warn the player: dark red ones, and glaring ones.
#include "content/Packer.h"
#include "content/Painting.h"

namespace Content {

namespace {

using namespace Engine;

/// `depth`: how far the colour reaches inwards; 1 is the middle.
Picture PaintEdges(const Color& color, float depth) {
    return Paint(160, 90, [&](const Vec2& p) {
        // A superellipse: its edge, where the sum of the powers is 1, has round corners.
        const auto power = [](float at) { return std::pow(std::abs(2 * at - 1), 5.0f); };
        const float outwards = std::pow(power(p.x) + power(p.y), 0.2f);
        const float part = std::clamp((outwards - 1 + depth) / depth, 0.0f, 1.0f);
        return Faded(color, part * part);
    });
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
