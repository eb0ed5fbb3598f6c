// `BattleTutorialController`: a few slides over a player's first battle, which explain its screen. After the last slide
// the player can play.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/PlainLayout.h"
#include "foundation/Slideshow.h"

namespace Game {

class BattleTutorialController : public Engine::Component, public Engine::IPlainTemplate, public Engine::IPlainWindow {
public:
    /// Rendered by that camera, if there is one.
    void Initialize(const Engine::Ref<Engine::Camera>& camera);
    void Hide();

    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    void OnNextPressed();
    /// For players who took another mantra into the battle than the journey that the slides speak of.
    void OfferMount();
    void ShowSlide(int slide);

    Foundation::Slideshow slides;
    /// The object to hide after the last slide; this one, if the template doesn't set another.
    Engine::Ref<Engine::SceneObject> slideshow;
};

}  // namespace Game
