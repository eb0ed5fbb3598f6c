// The scenes for start-up and login, and the parts of the menus' scene that aren't menus.
#include "content/Packer.h"

namespace Content {

namespace {

using Engine::Json;

// Describes scenes as JSON, each with a list of "roots" that name a class to set up. Roots builds
// that list for splash and login: the given classes in their order, marked "plain", and then one
// root for the music. PackReminders writes the same form by hand for the menu scene, and adds the
// texts of the reminders.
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

void PackReminders(Packer& out) {
    // These roots carry a name and "world" but no "plain", like the music root that Roots makes,
    // so Roots, which marks its classes "plain", wouldn't fit the first one.
    out.AddScene("scene/menu", Json::Parse(R"({"roots": [
        {"name": "Reminders", "world": true, "class": "Client::AndroidPushNotificationController"},
        {"name": "music", "world": true, "class": "Client::BGM", "fields": {"bgm": "Play_BGM_Main_Menu"}}]})"));
    // Each reminder needs two rows, a title and a message, whose keys end alike.
    out.AddWords({
        {"pushnotification_message_happyhour", "Most players are here now. Join in!", "Pemain sedang ramai. Ayo main!"},
        {"pushnotification_message_morningnotification", "Your daily reward is waiting. Come and claim it!",
         "Hadiah harianmu sudah menunggu. Ayo ambil!"},
        {"pushnotification_title_happyhour", "Happy hour has started!", "Jam bahagia sudah dimulai!"},
        {"pushnotification_title_morningnotification", "Good morning, hero!", "Selamat pagi, pahlawan!"},
    });
}
CONTENT(PackReminders);

}  // namespace
}  // namespace Content
