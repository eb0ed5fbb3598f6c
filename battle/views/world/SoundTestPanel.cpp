// `SoundTestPanel`: lets developers hear some of the battle's sounds at once, with the keys of the number pad.
#include "engine/audio/Sound.h"
#include "engine/core/Log.h"
#include "engine/scene/Component.h"
#include "engine/ui/Input.h"

namespace Game {

using Engine::Key;

// Posts the sounds on the panel's own object, so they are heard without any fight, and writes a
// log line for each key pressed.
class SoundTestPanel : public Engine::Component {
public:
    void OnFrame(float) override {
        constexpr struct {
            Key key;
            const char* event;
            // Rows that leave this out get false, and their log line has no playing id.
            bool tellsId = false;
        } Rows[] = {
            {Key::Keypad1, "Play_KSA901_Skill_01_OnHit", true},
            {Key::Keypad2, "Play_KSA901_Skill_02_OnHit", true},
            {Key::Keypad3, "Play_KSA901_Skill_03_OnHit", true},
            {Key::Keypad4, "Play_VK_KSA005_UltimateSkill"},
            {Key::Keypad5, "Play_VK_KSA005_FirstBlood"},
            {Key::Keypad6, "Play_Mantra_MAN006"},
            {Key::Keypad7, "Play_VA_Incoming_Enemy"},
            {Key::Keypad8, "Play_VA_Missing_Bottom"},
            {Key::Keypad9, "Play_VA_Missing_Mid"},
            {Key::Keypad0, "Play_VA_Missing_Top"},
        };
        for (const auto& [key, event, tellsId] : Rows) {
            // Keys are tested independently, so several pressed in the same frame each post their
            // sound.
            if (!Engine::Input::WentDown(key)) continue;
            const auto id = Engine::Sound::Post(event, GetObject());
            // For Keypad1 the line ends with a space and the id that Post returned; for Keypad4 it
            // ends after "Pressed".
            Engine::Log::Info("Test {} Pressed{}", NameOf(key), tellsId ? fmt::format(" {}", id) : "");
        }
    }
};
ENGINE_COMPONENT(SoundTestPanel);

}  // namespace Game
