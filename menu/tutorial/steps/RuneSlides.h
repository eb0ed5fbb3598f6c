// `RuneSlides`: what runes are, how they are forged, and which colours make which when they are merged. The tutorial
// shows it on the rune pages, and the settings again in a popup: both have one.
#pragma once

#include <functional>

#include "engine/ui/Text.h"
#include "foundation/Slideshow.h"

namespace Menu::Tutorial {

class RuneSlides {
public:
    void Fields(Engine::FieldList& f);
    void CompletePlainly();
    /// Starts the slides. Their buttons end with `owner`.
    void Begin(Engine::Component& owner);

    /// The player has closed the last slide.
    std::function<void()> onClosed;

    /// How it stands in a window.
    static constexpr char Sheet[] =
        "1100x0 #titleText / "
        "(slideshowList0+slideshowList1+slideshowList2+slideshowList3+slideshowList4+slideshowList5+"
        "slideshowList6+slideshowList7+slideshowList8+slideshowList9+slideshowList10+slideshowList11):360 / "
        "slidePreviousButton _ slideIndicator0:20 slideIndicator1:20 slideIndicator2:20 slideIndicator3:20 "
        "slideIndicator4:20 slideIndicator5:20 slideIndicator6:20 slideIndicator7:20 "
        "slideIndicator8:20 slideIndicator9:20 slideIndicator10:20 slideIndicator11:20 _ slideNextButton'@tutorial_next'! closeButton'@tutorial_ok'!";

private:
    void ShowSlide(int slide);

    Engine::Ref<Engine::Text> titleText;
    Foundation::Slideshow slides;
    /// Two colours and what they make.
    std::vector<Engine::Ref<Engine::Text>> runeColorsText;
    Engine::Ref<Foundation::Button> closeButton;
};

}  // namespace Menu::Tutorial
