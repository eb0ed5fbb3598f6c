// What the battle's screen tells players at a desktop: which keys there are.
#include "content/Packer.h"

namespace Content {

namespace {

void PackInterface(Packer& out) {
    out.AddScene("scene/ui", Engine::Json::Parse(R"({"roots": [{
        "name": "Interface",
        "components": [{"class": "Canvas"}, {"class": "Game::DesktopControls", "fields": {"hint": "Hint"}}],
        "children": [{
            "name": "Hint", "class": "Text",
            "rect": {"anchorMin": [0.5, 0], "anchorMax": [0.5, 0], "anchoredPosition": [0, 365], "size": [800, 170]},
            "fields": {"fontSize": 26, "alignment": "LowerCenter", "outlineColor": "#000000c0", "takesTouches": false}
        }]
    }]})"));
}
CONTENT(PackInterface);

}  // namespace
}  // namespace Content
