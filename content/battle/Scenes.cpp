// The battle's scene, with everything that it has before the server sends its first objects, and the scenes for
// spectators.
#include "content/Packer.h"

namespace Content {

namespace {

using Engine::Json;

// Component fields that point to other objects hold paths of names. They count from the root and
// leave its name out: Battle's "audioListener" and the Camera's own "listener" both say
// "Camera/Ears", although Ears is a direct child of Camera. Whoever renames or moves Camera, Ears
// or Music has to change these paths with it.
void PackBattleScenes(Packer& out) {
    out.AddScene("scene/game", Json::Parse(R"({"roots": [{
        "name": "Battle", "world": true,
        "components": [{"class": "Game::ClientGameManager", "fields": {
            "gameCamera": "Camera", "bgmAdaptive": "Music", "audioListener": "Camera/Ears"}}],
        "children": [
            {"name": "Camera", "components": [{"class": "Camera", "fields": {"fieldOfView": 50, "order": -10}},
                                              {"class": "Game::GameCamera", "fields": {"listener": "Camera/Ears",
                                                                                       "sensitivity": 30}},
                                              {"class": "Client::CameraHeight"}],
             "children": [{"name": "Ears", "class": "SoundListener"}]},
            {"name": "Music", "class": "Game::GameSceneBGM", "fields": {"bgm": "Play_BGM_InGame"}},
            {"name": "Sounds", "class": "Game::SoundTestPanel"},
            {"name": "Sun", "components": [{"class": "Light"}, {"class": "Client::Shadow"}], "place": {"rotation": [55, -40, 0]}}]}]})"));

    // Both scenes get the same single root with a canvas and differ in nothing but their names.
    for (const char* scene : {"scene/uispectate", "scene/uireferee"}) {
        out.AddScene(scene, Json::Parse(R"({"roots": [{"name": "Interface", "class": "Canvas"}]})"));
    }
}
CONTENT(PackBattleScenes);

}  // namespace
}  // namespace Content
