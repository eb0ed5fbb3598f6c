// `EventComic`: the opening of an event, which fills the screen with a music of its own. Each event's plays by itself
// once on a device.
//
//     if (!EventComic::WasSeen(key)) co_await comic->Play({.key = key, .music = "Play_BGM_Event_Comic", ...});
#pragma once

#include "engine/animation/SkeletonGraphic.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

namespace Menu::Events {

class EventComic : public Engine::Component, public Engine::IPlainTemplate {
public:
    struct Story {
        /// What the device remembers it by.
        std::string key;
        std::string music, sound;
        /// For a comic without pictures of its own.
        Engine::SpriteRef hero;
        std::string words;
    };

    static bool WasSeen(const std::string& key);
    /// Ends with the comic, or when it is stopped.
    Engine::Task<> Play(Story story);
    void Stop();
    bool IsPlaying() const { return isPlaying; }

    void OnCreated() override { SetSeen(false); }
    void OnDestroyed() override { Stop(); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    void SetSeen(bool isSeen);

    Engine::Ref<Engine::SkeletonGraphic> comicSkeletonGraphic;
    Engine::Ref<Engine::Text> caption;
    bool isPlaying = false;
};

}  // namespace Menu::Events
