// The list of keys that players at a desktop see on the battle's screen.
#include "content/Packer.h"

namespace Content {

namespace {

void PackInterface(Packer& out) {
    out.AddScene("scene/ui", Engine::Json::Parse(R"({"roots": [{
        "name": "Interface",
        "components": [{"class": "Canvas"}, {"class": "Game::DesktopControls", "fields": {"hint": "Hint/Words"}}],
        "children": [{
            "name": "Hint", "class": "Image",
            "rect": {"anchorMin": [0.5, 0], "anchorMax": [0.5, 0], "anchoredPosition": [0, 400], "size": [900, 190]},
            "fields": {"sprite": "ingameui/controls:Glass", "takesTouches": false},
            "children": [{
                "name": "Words", "class": "Text", "rect": {"size": [880, 180]},
                "fields": {"fontSize": 26, "alignment": "MiddleCenter", "takesTouches": false}
            }]
        }]
    }]})"));
}
CONTENT(PackInterface);

}  // namespace
}  // namespace Content
