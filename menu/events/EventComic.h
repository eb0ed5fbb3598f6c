// `EventComic`: the story that opens an event and fills the screen. It has its own music, or speaks while the menu's
// music is quiet. It starts by itself only once on each device.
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
    /// A picture of the hero who tells the story, in a size that fills the screen.
    static Engine::SpriteRef LoadTeller(Game::KsatriyaId hero);

    struct Story {
        /// The key under which the device remembers that it was seen.
        std::string key;
        /// Without music, the scene's goes on more quietly.
        std::string music, sound;
        /// For a comic without pictures: the name of a landscape in the events' scenery, and the hero who tells the
        /// story.
        std::string land;
        Engine::SpriteRef hero;
        std::string words;
    };

    static bool WasSeen(const std::string& key);
    /// Ends with the comic. Throws `Canceled` when the player leaves, so that nothing else follows.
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
    // Only in plain templates.
    Engine::Ref<Engine::Image> land;
    Engine::Ref<Engine::Text> caption;

    Engine::CancelSource playing;
    Engine::Tween musicFade;
    std::string music;
    bool isPlaying = false;
};

}  // namespace Menu::Events
