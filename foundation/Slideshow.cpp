/*
 * Keeps one slide of a list in view and repaints the dots to match; every change of slide or dot
 * goes through SetSeen.
 */
#include "foundation/Slideshow.h"

#include "engine/core/AtOrNone.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"

namespace Foundation {

using namespace Engine;

void Slideshow::Fields(FieldList& f, int plainSlides) {
    f("slideshowList", slideshowList, plainSlides)("slideIndicator", slideIndicator, plainSlides);
    f("slidePreviousButton", slidePreviousButton)("slideNextButton", slideNextButton);
    f.Optional("normalIndicator", normalIndicator).Optional("activeIndicator", activeIndicator);
}

void Slideshow::Show(int slide) {
    // Without slides the upper bound is max(0, -1) = 0, which keeps the clamp's range valid. With
    // three slides a request for 3 stays on 2, so there is no wrapping round.
    currentSlide = std::clamp(slide, 0, std::max(0, Count() - 1));
    for (int i = 0; i < Count(); ++i) SetSeen(i, i == currentSlide);
}

void Slideshow::Hide() {
    for (int i = 0; i < Count(); ++i) SetSeen(i, false);
}

void Slideshow::SetSeen(int slide, bool isSeen) {
    const auto index = static_cast<std::size_t>(slide);
    slideshowList[index]->SetActive(isSeen);
    // There may be fewer dots than slides; the slide itself has been switched by then.
    const auto* dot = AtOrNone(slideIndicator, index);
    if (!dot) return;
    if (const SpriteRef& sprite = isSeen ? activeIndicator : normalIndicator) {
        (*dot)->SetSprite(sprite);
    } else {
        (*dot)->SetSprite(FindLook("round"));
        (*dot)->SetColor(isSeen ? Palette::Accent : Palette::Off);
    }
}

}  // namespace Foundation
