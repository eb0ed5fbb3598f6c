/*
 * Gives sounds to the controls of plain templates and plays a scene's music. The hook set here
 * walks an object's tree and adds a sound component to controls that have none. The music waits
 * until its own scene is the active one, then keeps the id of what it plays, so that the next
 * change can stop it.
 */
#include "client/SceneSounds.h"

#include "client/AudioEvent.h"
#include "engine/core/Hook.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/scene/Scene.h"
#include "foundation/Button.h"
#include "foundation/TabGroup.h"
#include "foundation/Tappable.h"
#include "foundation/ToggleButton.h"

namespace Client {

ENGINE_COMPONENT(BGM);
ENGINE_COMPONENT(ButtonSFX);
ENGINE_COMPONENT(RowSFX);

namespace {

std::string_view GetButtonSound(std::string_view name) {
    // The search minds capitals, hence both spellings. The word may stand anywhere in the name, as
    // in `CloseButton`.
    for (const std::string_view way : {"back", "Back", "close", "Close", "cancel", "Cancel"}) {
        if (name.find(way) != name.npos) return AudioEvent::Common::Back;
    }
    return AudioEvent::Common::Select;
}

template <class Control, class Sound = ButtonSFX>
void GiveSound(Engine::SceneObject& root, std::string_view sound) {
    for (Control* control : root.FindAllBelow<Control>(true)) {
        Engine::SceneObject& object = control->GetObject();
        // A sound that is already there stays, so for an object with several controls the first
        // fitting call in `GiveSounds` decides.
        if (object.Get<ButtonSFX>()) continue;
        object.Add<Sound>().SetSound(sound.empty() ? GetButtonSound(object.GetName()) : sound);
    }
}

void GiveSounds(Engine::SceneObject& root) {
    GiveSound<Foundation::Button>(root, "");
    GiveSound<Foundation::TabButton>(root, AudioEvent::Common::Tab);
    GiveSound<Foundation::ToggleButton>(root, AudioEvent::Common::Select);
    GiveSound<Foundation::RadioToggleButton>(root, AudioEvent::Common::Select);
    GiveSound<Foundation::Tappable, RowSFX>(root, AudioEvent::Common::SelectItem);
}
const Engine::SetHook sounding(Engine::soundPlainly, GiveSounds);

}  // namespace

void ButtonSFX::Silence(const Engine::Component& button) {
    // The component stays with an empty event, so `GiveSound` won't add another.
    if (auto* sound = button.Get<ButtonSFX>()) sound->data.clear();
}

void BGM::OnStarted() {
    Engine::Scenes::ActiveChanged.Add(this, &BGM::OnActiveSceneChanged);
    // The scene may be active already, and then no change would be announced.
    OnActiveSceneChanged(nullptr, &Engine::Scenes::GetActive());
}

void BGM::OnActiveSceneChanged(Engine::Scene*, Engine::Scene* next) {
    if (next != GetObject().GetScene()) return;
    // Unsubscribed after the first time, so a later return to the scene doesn't restart the music.
    Engine::Scenes::ActiveChanged.Remove(this, &BGM::OnActiveSceneChanged);
    ChangeBGM("");
}

void BGM::ChangeBGM(std::string_view eventName) {
    Engine::Sound::Stop(audioEvent);
    audioEvent = Engine::Sound::Post(eventName.empty() ? std::string_view(bgm) : eventName, GetObject());
}

}  // namespace Client
