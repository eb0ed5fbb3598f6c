/*
 * Shows a picture or, failing that, a localized word, and switches the strip on, which undoes
 * Hide.
 */
#include "menu/heroes/StatusBanner.h"

#include "client/texts/LocalizedData.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"

namespace Menu::Heroes {

using namespace Engine;

ENGINE_COMPONENT(StatusBanner);
ENGINE_SHEET(StatusBanner, "words");

void StatusBanner::Show(const SpriteRef& picture, const std::string& word) {
    // Without a picture the image keeps the sprite it has, such as the bar from CompletePlainly,
    // as the ground for the word.
    if (picture) Get<Image>()->SetSprite(picture);
    // The text is emptied under a picture, so that no earlier word shows over it.
    words->SetText(picture ? "" : Client::LocalizedData::GetLocalizedValue(word));
    GetObject().SetActive(true);
}

void StatusBanner::CompletePlainly() {
    Get<Image>()->SetSprite(FindLook("bar"));
    Get<Image>()->SetColor(Palette::Accent);
    words->GetObject().GetRect()->Stretch();
    words->SetAlignment(Alignment::MiddleCenter);
    words->SetWraps(false);
    words->SetFontSize(27);
    words->SetBold(true);
    words->SetColor(Palette::OnAccent);
}

}  // namespace Menu::Heroes
