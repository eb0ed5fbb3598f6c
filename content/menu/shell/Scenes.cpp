// The scenes before the menus: start-up and login.
#include "content/Packer.h"

namespace Content {

namespace {

using Engine::Json;

Json Roots(std::initializer_list<const char*> classes, const char* music) {
    Json roots;
    for (const char* type : classes) roots.Add(Json().Set("class", type).Set("plain", true));
    roots.Add(Json()
                  .Set("name", "music")
                  .Set("world", true)
                  .Set("class", "Client::BGM")
                  .Set("fields", Json().Set("bgm", music)));
    return Json().Set("roots", roots);
}

void PackStartScenes(Packer& out) {
    out.AddScene("scene/splash", Roots({"Menu::Shell::SplashScreenController", "Menu::Shell::SplashPopup",
                                        "Menu::Shell::SplashNoticePopup", "Menu::Shell::MaintenancePopup"},
                                       "Play_BGM_Splash_Screen"));
    out.AddScene("scene/login",
                 Roots({"Menu::Shell::LoginController", "Menu::Shell::LoginMenuErrorHandler"}, "Play_BGM_Main_Theme"));
}
CONTENT(PackStartScenes);

}  // namespace
}  // namespace Content
