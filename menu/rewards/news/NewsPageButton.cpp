/*
 * A numbered button that reports its number when tapped and looks different while its page is
 * shown. The owner calls `SetIndex` first and `UpdateView` after it, since the second compares
 * against the stored number.
 */
#include "menu/rewards/news/NewsPageButton.h"

#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"

namespace Menu::Rewards {

using namespace Engine;

ENGINE_COMPONENT(NewsPageButton);
ENGINE_SHEET(NewsPageButton, "88x88 _ / buttonText / _");

void NewsPageButton::Fields(FieldList& f) {
    Tappable::Fields(f);
    f("buttonText", buttonText).Optional("buttonImage", buttonImage);
    f.Optional("activeSprite", activeSprite).Optional("normalSprite", normalSprite);
}

void NewsPageButton::CompletePlainly() {
    activeSprite = FindLook("chosen");
    normalSprite = FindLook("tile");
}

void NewsPageButton::OnCreated() {
    // Where the template names no image, the one on the button's own object is used.
    if (!buttonImage) buttonImage = Get<Image>();
    // `index` is read at the tap, so a renumbered button raises its new number.
    Tapped.Add(this, [this] { ButtonUp.Raise(index); });
}

void NewsPageButton::SetIndex(int number) {
    index = number;
    buttonText->SetText(std::to_string(number));
}

void NewsPageButton::UpdateView(int currentIndex) {
    constexpr Color Chosen, Other = Color::FromBytes(136, 132, 148);
    const bool isChosen = currentIndex == index;
    buttonImage->SetSprite(isChosen ? activeSprite : normalSprite);
    buttonText->SetColor(isChosen ? Chosen : Other);
}

}  // namespace Menu::Rewards
