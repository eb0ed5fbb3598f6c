// Sounds that belong to a scene: its music, and what its buttons sound like.
#pragma once

#include <string>
#include <string_view>

#include "engine/audio/Sound.h"
#include "engine/scene/Component.h"

namespace Engine {
class Scene;
}

namespace Client {

/// Plays the scene's music as soon as its scene is the active one.
class BGM : public Engine::Component {
public:
    /// Changes to other music; back to the scene's own when the name is empty.
    void ChangeBGM(std::string_view eventName);

    void OnStarted() override;
    void OnDestroyed() override { Engine::Sound::Stop(audioEvent); }
    void Fields(Engine::FieldList& f) override { f("bgm", bgm); }

private:
    void OnActiveSceneChanged(Engine::Scene* previous, Engine::Scene* next);

    std::string bgm;
    Engine::PlayingId audioEvent = 0;
};

/// Sounds when its object is touched, whether or not that does anything.
class ButtonSFX : public Engine::Component {
public:
    void OnPointerDown(const Engine::PointerEvent& event) override { Engine::Sound::Post(data, GetObject()); }
    void Fields(Engine::FieldList& f) override { f("data", data); }

private:
    std::string data;
};

}  // namespace Client
