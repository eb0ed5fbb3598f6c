// `EventComic`: the opening of an event, which fills the screen. It brings its own music, or speaks while the menu's is
// low. Each event's plays by itself once on a device.
//
//     if (!EventComic::WasSeen(key)) co_await comic->Play({.key = key, .music = "Play_BGM_Event_Comic", ...});
#pragma once

#include "engine/animation/SkeletonGraphic.h"
#include "engine/animation/Tween.h"
#include "engine/core/Cancel.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/ids/KsatriyaId.h"

namespace Menu::Events {

class EventComic : public Engine::Component, public Engine::IPlainTemplate {
public:
    /// The hero in a picture that is large enough for it.
    static Engine::SpriteRef LoadTeller(Game::KsatriyaId hero);

    struct Story {
        /// What the device remembers it by.
        std::string key;
        /// Without music, the scene's goes on more quietly.
        std::string music, sound;
        /// For a comic without pictures of its own: a land among the events' scenery, and who tells it.
        std::string land;
        Engine::SpriteRef hero;
        std::string words;
    };

    static bool WasSeen(const std::string& key);
    /// Ends with the comic. `Canceled` when it is stopped: what was to follow it isn't wanted any more.
    Engine::Task<> Play(Story story);
    void Stop();
    bool IsPlaying() const { return isPlaying; }

    void OnCreated() override { SetSeen(false); }
    void OnDestroyed() override { Stop(); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    void SetSeen(bool isSeen);
    void FadeMusic(float from, float to);

    Engine::Ref<Engine::SkeletonGraphic> comicSkeletonGraphic;
    // Of a plain one.
    Engine::Ref<Engine::Image> land;
    Engine::Ref<Engine::Text> caption;

    Engine::CancelSource playing;
    Engine::Tween musicFade;
    std::string music;
    bool isPlaying = false;
};

}  // namespace Menu::Events
