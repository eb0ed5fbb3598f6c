#include "client/SceneSounds.h"

#include "engine/scene/Scene.h"

namespace Client {

ENGINE_COMPONENT(BGM);
ENGINE_COMPONENT(ButtonSFX);

void BGM::OnStarted() {
    Engine::Scenes::ActiveChanged.Add(this, &BGM::OnActiveSceneChanged);
    OnActiveSceneChanged(nullptr, &Engine::Scenes::GetActive());
}

void BGM::OnActiveSceneChanged(Engine::Scene*, Engine::Scene* next) {
    if (next != GetObject().GetScene()) return;
    Engine::Scenes::ActiveChanged.Remove(this, &BGM::OnActiveSceneChanged);
    ChangeBGM("");
}

void BGM::ChangeBGM(std::string_view eventName) {
    Engine::Sound::Stop(audioEvent);
    audioEvent = Engine::Sound::Post(eventName.empty() ? std::string_view(bgm) : eventName, GetObject());
}

}  // namespace Client
