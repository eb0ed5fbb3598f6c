// `Slideshow`: slides of which one is seen, and a dot for each. A part of the component that has the slides.
//
//     void Fields(FieldList& f) override { slides.Fields(f, 3); }              // three in its plain template
//     slides.Show(0);
//     slides.slideNextButton->ButtonDown.Add(this, [this] { slides.Show(slides.GetCurrent() + 1); });
#pragma once

#include <vector>

#include "engine/ui/Image.h"
#include "foundation/Button.h"

namespace Foundation {

class Slideshow {
public:
    void Fields(Engine::FieldList& f, int plainSlides);

    void Show(int slide);
    /// Hides all slides.
    void Hide();
    int GetCurrent() const { return currentSlide; }
    int Count() const { return static_cast<int>(slideshowList.size()); }

    std::vector<Engine::Ref<Engine::SceneObject>> slideshowList;
    std::vector<Engine::Ref<Engine::Image>> slideIndicator;
    Engine::Ref<Button> slidePreviousButton, slideNextButton;

private:
    void SetSeen(int slide, bool isSeen);

    Engine::SpriteRef normalIndicator, activeIndicator;
    int currentSlide = 0;
};

}  // namespace Foundation
