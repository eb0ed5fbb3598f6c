// Sounds that belong to a scene: its music, and what its buttons sound like. In plain templates every button, tab, switch
// and row has a `ButtonSFX`, by its name. Code that posts a sound of its own for a button leaves that one out:
//
//     ButtonSFX::Silence(*startButton);
#pragma once

#include <string>
#include <string_view>

#include "engine/audio/Sound.h"
#include "engine/scene/Component.h"
#include "engine/ui/Pointer.h"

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
    static void Silence(const Engine::Component& button);

    void SetSound(std::string_view event) { data = event; }
    void OnPointerDown(const Engine::PointerEvent&) override { Play(); }
    void Fields(Engine::FieldList& f) override { f("data", data); }

protected:
    void Play() {
        if (!data.empty()) Engine::Sound::Post(data, GetObject());
    }

private:
    std::string data;
};

/// Sounds when a row is chosen, not when a finger begins to move its list.
class RowSFX : public ButtonSFX {
public:
    void OnPointerDown(const Engine::PointerEvent&) override {}
    void OnPointerUp(const Engine::PointerEvent& event) override {
        if (!event.dragging) Play();
    }
};

}  // namespace Client
