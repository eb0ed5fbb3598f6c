// `RuneSlides`: slides that explain runes, how they are forged, and which colours result when they are merged. They are
// used by the tutorial on the rune pages, and by a popup with which the settings repeat it.
#pragma once

#include <functional>

#include "engine/ui/Text.h"
#include "foundation/Slideshow.h"

namespace Menu::Tutorial {

class RuneSlides {
public:
    void Fields(Engine::FieldList& f);
    void CompletePlainly();
    /// Starts the slides. Their buttons listen until `owner` ends.
    void Begin(Engine::Component& owner);

    /// The player has closed the last slide.
    std::function<void()> onClosed;

    /// The sheet for a window.
    static constexpr char Sheet[] =
        "1100x0 #titleText / "
        "(slideshowList0+slideshowList1+slideshowList2+slideshowList3+slideshowList4+slideshowList5+"
        "slideshowList6+slideshowList7+slideshowList8):390 / "
        "slidePreviousButton _ slideIndicator0:20 slideIndicator1:20 slideIndicator2:20 slideIndicator3:20 "
        "slideIndicator4:20 slideIndicator5:20 slideIndicator6:20 slideIndicator7:20 "
        "slideIndicator8:20 _ slideNextButton'@tutorial_next'! closeButton'@tutorial_ok'!";

private:
    void ShowSlide(int slide);

    Engine::Ref<Engine::Text> titleText;
    Foundation::Slideshow slides;
    /// Lines with two colours, and the colour that they make.
    std::vector<Engine::Ref<Engine::Text>> runeColorsText;
    Engine::Ref<Foundation::Button> closeButton;
};

}  // namespace Menu::Tutorial
