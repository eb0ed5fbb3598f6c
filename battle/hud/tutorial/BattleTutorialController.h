// `BattleTutorialController`: a few slides over a player's first battle, which explain its screen. Who has read the
// last one plays.
#pragma once

#include "engine/ui/Canvas.h"
#include "engine/ui/PlainLayout.h"
#include "foundation/Slideshow.h"

namespace Game {

class BattleTutorialController : public Engine::Component, public Engine::IPlainWindow {
public:
    /// Rendered by that camera, if there is one.
    void Initialize(const Engine::Ref<Engine::Camera>& camera);
    void Hide();

    void Fields(Engine::FieldList& f) override;

private:
    void OnNextPressed();
    void ShowSlide(int slide);

    Foundation::Slideshow slides;
    /// What ends with the last slide; its own object, if the template names none.
    Engine::Ref<Engine::SceneObject> slideshow;
};

}  // namespace Game
