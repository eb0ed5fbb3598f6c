// Signs of the rune screens: arrows and grounds for what gets better or worse, boxes to tick, and stones' frames.
#include "content/Drawing.h"
#include "content/Packer.h"

namespace Content {

namespace {

// Draws the signs of the rune screens from a table in which each row pairs a picture's name with
// the single layer it consists of. The loop draws the layer and adds it under asset/ui/yantra.
// Signs that belong together share the named colours, so a change of Better recolours the up
// arrow, the tick and the green ring at once.
void PackRuneScreenPictures(Packer& out) {
    using Engine::Color;
    constexpr Color Better{0.37f, 0.84f, 0.54f, 1}, Worse{0.96f, 0.37f, 0.37f, 1}, Same{0.27f, 0.25f, 0.5f, 1};
    constexpr Color Clear{0, 0, 0, 0};
    const struct {
        const char* name;
        Layer layer;
    } rows[] = {
        {"arrow.up_icon", {Shape::None, Clear, "▲", Better}},
        {"arrow.down_icon", {Shape::None, Clear, "▼", Worse}},
        {"attribute.up_base", {Shape::Box, {0.16f, 0.3f, 0.25f, 1}}},
        {"attribute.down_base", {Shape::Box, {0.34f, 0.16f, 0.22f, 1}}},
        {"attribute.normal_base", {Shape::Box, Same}},
        {"checkbox.active_icon", {Shape::Box, Same, "✓", Better}},
        {"checkbox.normal_icon", {Shape::Box, Same}},
        {"rune._base", {Shape::Ring, {0.8f, 0.8f, 0.85f, 1}}},
        {"rune.red_base", {Shape::Ring, Worse}},
        {"rune.blue_base", {Shape::Ring, {0.31f, 0.65f, 1, 1}}},
        {"rune.green_base", {Shape::Ring, Better}},
        {"rune.yellow_base", {Shape::Ring, {1, 0.8f, 0, 1}}},
    };
    for (const auto& [name, layer] : rows) {
        // A picture that is there already is kept. What gets drawn thus depends on what was packed
        // before, hence CONTENT_LAST below.
        if (!out.Has("asset/ui/yantra", name)) out.AddPicture("asset/ui/yantra", name, Draw({layer}));
    }
}
CONTENT_LAST(PackRuneScreenPictures);

}  // namespace
}  // namespace Content
