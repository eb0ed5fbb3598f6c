// The words and pictures of the settings, except for those that a battle's settings share.
#include <algorithm>

#include "content/Emblem.h"
#include "content/Packer.h"
#include "content/Painting.h"

namespace Content {

namespace {

// Supplies the texts of the settings in both languages, the two backgrounds of a switch and the
// pictures of two tutorials. Three functions each fill the Packer on their own and share no state,
// so their order doesn't matter. The switches are painted pixel by pixel, the tutorials drawn as
// emblems.
void PackSettingsWords(Packer& out) {
    out.AddWords({
        {"settings_accounts", "Sign in with", "Masuk dengan"},
        {"settings_connection", "Your connection", "Koneksimu"},
        {"settings_english", "English", "English"},
        {"settings_indonesian", "Bahasa Indonesia", "Bahasa Indonesia"},
        {"settings_language", "Language (after a restart)", "Bahasa (setelah mulai ulang)"},
        {"settings_logout", "Log out", "Keluar"},
        {"settings_networktest", "Check again", "Periksa lagi"},
        {"settings_off", "Off", "Mati"},
        {"settings_on", "On", "Nyala"},
        {"settings_starttest", "Start", "Mulai"},
        {"settings_stoptest", "Stop", "Berhenti"},
        {"settings_tabcontrol", "Controls", "Kendali"},
        {"settings_tabgeneral", "General", "Umum"},
        {"settings_tabnetwork", "Network", "Jaringan"},
        {"settings_tabsound", "Sound", "Suara"},
        {"settings_testmic", "Hear your own microphone", "Dengarkan mikrofonmu"},
    });
}
CONTENT(PackSettingsWords);

/// The background of a switch: round at both ends, and darker at the bottom.
Engine::Picture DrawSwitch(const Engine::Color& color) {
    constexpr int Width = 200, Height = 72;
    constexpr float Half = Height / 2.0f;
    return Engine::PaintPicture(Width, Height, [&](Engine::Vec2 at) {
        // The nearest point on the line between the centres of the two round ends, (36, 36) and
        // (164, 36). At (10, 36) the distance to it is 26, so the depth is 10.
        const Engine::Vec2 core{std::clamp(at.x, Half, Width - Half), Half};
        const float light = 1.1f - 0.3f * at.y / Height, depth = Half - Engine::Distance(at, core);
        // The depth in pixels serves as alpha, so the edge softens over one pixel; the alpha of
        // `color` plays no part.
        return Engine::Color{color.r * light, color.g * light, color.b * light, depth};
    });
}

/// The switches' backgrounds, in the colours of "On" and "Off".
void PackSwitches(Packer& out) {
    out.AddPicture("asset/ui/settings", "setting.switch.on_bg", DrawSwitch({0.13f, 0.42f, 0.3f, 1}));
    out.AddPicture("asset/ui/settings", "setting.switch.off_bg", DrawSwitch({0.38f, 0.18f, 0.26f, 1}));
}
CONTENT(PackSwitches);

void PackTutorialPictures(Packer& out) {
    // Keeps bundle, plate and edge the same, so that the tutorials differ only in sign and colour.
    const auto add = [&out](const char* name, const char* sign, const Engine::Color& color) {
        out.AddPicture("asset/ui/settings", name, DrawEmblem({sign, color, Plate::Disc, Edge::Gold}));
    };
    add("tutorial.Basic", "sword", {0.25f, 0.5f, 0.75f, 1});
    add("tutorial.Yantra", "gem", {0.5f, 0.3f, 0.75f, 1});
}
CONTENT(PackTutorialPictures);

}  // namespace
}  // namespace Content
