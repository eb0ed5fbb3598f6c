// The tiles and rows of the battle's shop and scoreboard.
#include "content/Packer.h"

namespace Content {

namespace {

using Engine::Json;

// A row's asset and class are separate names and may differ: "MerchandiseBoxSimple" is of the
// class "SimpleMerchandiseBox". The shop's boxes hang from the middle of their parent's upper edge
// with a fixed size, while the scoreboard's rows are anchored from its left to its right edge and
// set only their height, 134.
void PackTiles(Packer& out) {
    constexpr struct {
        const char *bundle, *asset, *type, *rect;
    } Templates[] = {
        {"ingameui/shop", "MerchandiseBoxStandard", "MerchandiseBox",
         R"({"anchorMin": [0.5, 1], "anchorMax": [0.5, 1], "pivot": [0.5, 1], "size": [150, 150]})"},
        {"ingameui/shop", "MerchandiseBoxSimple", "SimpleMerchandiseBox",
         R"({"anchorMin": [0.5, 1], "anchorMax": [0.5, 1], "pivot": [0.5, 1], "size": [284, 150]})"},
        {"ingameui/shop", "UpgradesBox", "UpgradesBox", "{}"},
        {"ingameui/teaminfo", "BlueTeamScoreboard", "PlayerScoreboardInfoObject",
         R"({"anchorMin": [0, 1], "anchorMax": [1, 1], "pivot": [0.5, 1], "size": [0, 134]})"},
        {"ingameui/teaminfo", "RedTeamScoreboard", "PlayerScoreboardInfoObject",
         R"({"anchorMin": [0, 1], "anchorMax": [1, 1], "pivot": [0.5, 1], "size": [0, 134]})"},
    };
    for (const auto& [bundle, asset, type, rect] : Templates) {
        Json tile = Json().Set("class", std::string("Game::") + type).Set("plain", true);
        // The rect is text until here, so a slip in its JSON shows up when packing, not when
        // compiling.
        out.AddTemplate(bundle, asset, tile.Set("rect", Json::Parse(rect)));
    }
}
CONTENT(PackTiles);

}  // namespace
}  // namespace Content
