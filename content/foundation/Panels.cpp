// Adds panels to the scenes in which they are seen: all classes whose sheet begins with a region, as "@status".
#include "content/Packer.h"
#include "engine/ui/Sheet.h"

namespace Content {

namespace {

using Engine::Json;

/// By the namespace of the panel's class.
std::vector<const char*> FindScenes(std::string_view type) {
    constexpr const char *Player = "scene/ui", *Spectator = "scene/uispectate", *Referee = "scene/uireferee";
    for (const char* shared : {"Game::HeaderPanel", "Game::NotificationController", "Game::SpecialNotification"}) {
        if (type == shared) return {Player, Spectator, Referee};
    }
    if (type.starts_with("Game::Spectate::")) return {Spectator, Referee};
    if (type.starts_with("Game::")) return {Player};
    if (type.starts_with("Menu::")) return {"scene/menu"};
    return {};
}

void PackPanels(Packer& out) {
    for (const Engine::SheetEntry& sheet : Engine::AllSheets()) {
        const std::string type(sheet.type->name);
        if (sheet.region.empty()) continue;
        Json components = Json().Add(Json().Set("class", type));
        if (sheet.region != "none") components.Add(Json().Set("class", "Canvas"));
        const Json root =
            Json().Set("name", type.substr(type.rfind(':') + 1)).Set("plain", true).Set("components", components);
        for (const char* scene : FindScenes(type)) out.AddScene(scene, Json().Set("roots", Json().Add(root)));
    }
}
CONTENT_LAST(PackPanels);

}  // namespace
}  // namespace Content
