// The scenes around a battle: loading it, and its result.
#include "content/Packer.h"

namespace Content {

namespace {

using Engine::Json;

// Packs a canvas template for the battle history and two scenes, for loading a battle and for its
// result. The scenes come from one table and get three roots each: a controller, an error handler
// and the music.
void PackBattleFrames(Packer& out) {
    // The part after the colon must match the pictures that PackResultPictures adds under
    // menu/battleresult. The history and the result scene share this object, so a change reaches
    // both.
    const Json banners =
        Json().Set("blueWinSprite", "menu/battleresult:Blue").Set("redWinSprite", "menu/battleresult:Red");
    out.AddTemplate(
        "menu/battlehistory", "battlehistoryCanvas",
        Json().Set("class", "Menu::Match::BattleHistoryController").Set("plain", true).Set("fields", banners));
    const struct {
        const char *name, *manager, *music;
        Json fields;
    } scenes[] = {
        {"scene/battleloading", "Menu::Match::BattleLoadingController", "Play_BGM_InGame_Loading", {}},
        {"scene/battleresult", "Menu::Match::BattleResultController", "Play_BGM_Main_Menu", banners},
    };
    for (const auto& [scene, manager, music, fields] : scenes) {
        Json roots;
        roots.Add(Json().Set("class", manager).Set("plain", true).Set("fields", fields));
        roots.Add(Json().Set("class", "Menu::Shell::MenuErrorHandler"));
        roots.Add(Json()
                      .Set("name", "music")
                      .Set("world", true)
                      .Set("class", "Client::BGM")
                      .Set("fields", Json().Set("bgm", music)));
        out.AddScene(scene, Json().Set("roots", roots));
    }
}
CONTENT(PackBattleFrames);

}  // namespace
}  // namespace Content
