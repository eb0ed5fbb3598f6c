// `BattleTutorialController`: a few slides over a player's first battle, which explain its screen. Who has read the
// last one plays.
#pragma once

#include <vector>

#include "engine/ui/Canvas.h"
#include "engine/ui/PlainLayout.h"
#include "foundation/Button.h"

namespace Game {

class BattleTutorialController : public Engine::Component, public Engine::IPlainWindow {
public:
    /// Rendered by that camera, if there is one.
    void Initialize(const Engine::Ref<Engine::Camera>& camera);
    void Hide();

    void Fields(Engine::FieldList& f) override;

private:
    void OnNextPressed();
    void OnPreviousPressed();
    void ShowSlide(std::size_t slide, bool on);
    void UpdateButtonState();

    std::vector<Engine::Ref<Engine::SceneObject>> slideshowList;
    std::vector<Engine::Ref<Engine::Image>> slideIndicator;
    Engine::SpriteRef normalIndicator, activeIndicator;
    Engine::Ref<Foundation::Button> slidePreviousButton, slideNextButton;
    /// What ends with the last slide; its own object, if the template names none.
    Engine::Ref<Engine::SceneObject> slideshow;
    std::size_t currentSlide = 0;
};

}  // namespace Game
