// How the sounds of screens and battles are played: each has notes of its own, which its name gives it.
#include "client/AudioEvent.h"
#include "content/Packer.h"
#include "game/ids/KsatriyaId.h"

namespace Content {

namespace {

using namespace Client;
using Engine::Json;

/// Music goes on, voices and effects end. "Stop_X" ends "Play_X".
Json Describe(const std::string& event) {
    if (event.starts_with("Stop_")) return Json().Set("stops", "Play_" + event.substr(5));
    if (event.starts_with("Play_VA_")) return Json().Set("volume", "VO").Set("seconds", 0.6);
    if (event.ends_with("_Loop")) return Json().Set("loops", true);
    if (!event.starts_with("Play_BGM_")) return Json::Parse("{}");
    return Json().Set("volume", "BGM").Set("seconds", 9).Set("loops", !event.ends_with("_Banner"));
}

void PackSounds(Packer& out) {
    Json events;
    const auto add = [&events](std::string_view event) {
        constexpr std::string_view Hero = "[KSATRIYA]";
        if (!event.ends_with(Hero)) {
            events.Set(event, Describe(std::string(event)));
            return;
        }
        event.remove_suffix(Hero.size());
        for (const Game::KsatriyaId hero : Engine::ValuesOf<Game::KsatriyaId>()) {
            const std::string name = fmt::format("{}{}", event, NameOf(hero));
            events.Set(name, Describe(name));
        }
    };
    for (const std::string_view event : AudioEvent::All) add(event);
    for (const Game::QuickChatId line : Engine::ValuesOf<Game::QuickChatId>()) {
        const std::string_view voice = AudioEvent::Game::QuickChat::Get(line);
        if (!voice.empty()) add(voice);
    }
    out.AddSounds(events);
}
CONTENT(PackSounds);

}  // namespace
}  // namespace Content
