// Signs of the rune screens: arrows for what gets better or worse, and boxes to tick.
#include "content/Drawing.h"
#include "content/Packer.h"

namespace Content {

namespace {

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
        {"checkbox.active_icon", {Shape::Box, Same, "✓", Better}},
        {"checkbox.normal_icon", {Shape::Box, Same}},
    };
    const std::string bundle = "asset/ui/yantra";
    for (const auto& [name, layer] : rows) out.AddPicture(bundle, name, Draw({layer}));
}
CONTENT(PackRuneScreenPictures);

}  // namespace
}  // namespace Content
