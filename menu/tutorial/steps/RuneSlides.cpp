/*
 * Runs a slideshow about runes and writes its texts. For a plain template, `CompletePlainly` first
 * fills the slides with pictures and words and moves the merging lines onto the last one. `Begin`
 * then connects the buttons, writes those lines from the `Merged` table and shows slide 0. From
 * there each press of the previous or next button goes through `ShowSlide`, which sets the title
 * and decides which buttons are visible. `onClosed` has to be set before the close button is
 * pressed, because it is called without a check.
 */
#include "menu/tutorial/steps/RuneSlides.h"

#include "client/SlidePicture.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"

namespace Menu::Tutorial {

using namespace Engine;
using Client::SlidePicture;
using Client::LocalizedData::GetLocalizedValue;

namespace {

// `Merging` is the index of the ninth and last slide, and also the first index that gets the third
// title.
constexpr int SlideCount = 9, Merging = 8;
constexpr const char *Red = "red", *Green = "green", *Blue = "blue", *Yellow = "yellow";

/// The order matters: red and green give another result than green and red, and so do blue and yellow.
constexpr struct {
    // Four first colours with three different partners each make 12 rows. Rows with the same first
    // colour stay together, so that each line of the sheet below shows one of them.
    const char *first, *second, *result;
} Merged[] = {{Red, Green, Blue},    {Red, Blue, Yellow},   {Red, Yellow, Green},  {Green, Red, Yellow},
              {Green, Blue, Red},    {Green, Yellow, Blue}, {Blue, Red, Yellow},   {Blue, Green, Red},
              {Blue, Yellow, Green}, {Yellow, Red, Green},  {Yellow, Green, Blue}, {Yellow, Blue, Red}};

std::string NameOfColor(const char* color) { return GetLocalizedValue(std::string("tutorial_yantra") + color); }

// Slides 0 to 5 get the first title, 6 and 7 the second, 8 to 11 the third, and from 12 on the
// title is empty.
std::string TitleOf(int slide) {
    constexpr int FirstForging = 6, WithTitle = 12;  // an artist's template may have more slides
    if (slide >= WithTitle) return {};
    return GetLocalizedValue(slide < FirstForging ? "tutorial_yantra01title"
                             : slide < Merging    ? "tutorial_yantra02title"
                                                  : "tutorial_yantra03title");
}

/// The slide with all that two colours can make: a line for each first one.
class MergedRunes : public SlidePicture {};
ENGINE_COMPONENT(MergedRunes);
ENGINE_SHEET(MergedRunes,
             "_:160 / words / (line0 line1 line2) / (line3 line4 line5) / (line6 line7 line8) / (line9 line10 line11)");

}  // namespace

void RuneSlides::Fields(FieldList& f) {
    f("titleText", titleText);
    slides.Fields(f, SlideCount);
    f("runeColorsText", runeColorsText, static_cast<int>(std::size(Merged)))("closeButton", closeButton);
}

void RuneSlides::CompletePlainly() {
    constexpr SlidePicture::Picture RedRune{"common/runeicon", "RUN0001"}, BlueRune{"common/runeicon", "RUN1001"},
        GreenRune{"common/runeicon", "RUN2001"}, YellowRune{"common/runeicon", "RUN3001"},
        WhiteRune{"common/runeicon", "RUN9000"}, StrongRune{"common/runeicon", "RUN0007"},
        Page{"asset/ui/yantra", "page_base"}, Fire{"asset/ui/yantra", "forge_base"};
    auto& list = slides.slideshowList;
    SlidePicture::Paint(*list[0], {RedRune, BlueRune, GreenRune, YellowRune}, "tutorial_yantra_strength");
    SlidePicture::Paint(*list[1], {Page}, "tutorial_yantra_page");
    SlidePicture::Paint(*list[2], {RedRune, BlueRune, GreenRune, YellowRune}, "tutorial_yantra_places");
    SlidePicture::Paint(*list[3], {WhiteRune}, "tutorial_yantra_white");
    SlidePicture::Paint(*list[4], {Page, Page}, "tutorial_yantra_pages");
    SlidePicture::Paint(*list[5], {{"common/currencyicon", "ORI"}, RedRune}, "tutorial_yantra_more");
    SlidePicture::Paint(*list[6], {RedRune, RedRune}, "tutorial_yantra_forge");
    SlidePicture::Paint(*list[7], {Fire, StrongRune}, "tutorial_yantra_level");
    SceneObject& merging = *list[Merging];
    SlidePicture::AddPictures(merging, {RedRune, GreenRune, BlueRune, YellowRune});
    SlidePicture::AddWords(merging, "tutorial_yantra_merge");
    // The names line0 to line11 are the ones that the sheet of `MergedRunes` arranges, so they
    // have to change together with it.
    for (std::size_t i = 0; i < runeColorsText.size(); ++i) {
        runeColorsText[i]->GetObject().SetParent(&merging, false);
        runeColorsText[i]->GetObject().SetName(fmt::format("line{}", i));
    }
    merging.Add<MergedRunes>();
}

void RuneSlides::Begin(Component& owner) {
    slides.slidePreviousButton->ButtonDown.Add(&owner, [this] { ShowSlide(slides.GetCurrent() - 1); });
    slides.slideNextButton->ButtonDown.Add(&owner, [this] { ShowSlide(slides.GetCurrent() + 1); });
    closeButton->ButtonUp.Add(&owner, [this] { onClosed(); });
    // The smaller count is used, so a template with fewer or more lines than the table is never
    // read past its end.
    for (std::size_t i = 0; i < std::min(runeColorsText.size(), std::size(Merged)); ++i) {
        const auto& [first, second, result] = Merged[i];
        runeColorsText[i]->SetText(NameOfColor(first) + " + " + NameOfColor(second) + " = " + NameOfColor(result));
    }
    ShowSlide(0);
}

/// Only the last one can be closed.
void RuneSlides::ShowSlide(int slide) {
    slides.Show(slide);
    // With nine slides, index 8 is the last: 8 + 1 >= 9. The next button then gives way to the
    // close button.
    const bool isLast = slides.GetCurrent() + 1 >= slides.Count();
    titleText->SetText(TitleOf(slides.GetCurrent()));
    slides.slidePreviousButton->GetObject().SetActive(slides.GetCurrent() > 0);
    slides.slideNextButton->GetObject().SetActive(!isLast);
    closeButton->GetObject().SetActive(isLast);
}

}  // namespace Menu::Tutorial
