/*
 * Sets up a role's tab from its path and tints it by its state. The path has to be known before
 * `OnCreated`, which derives text and icon from it; later taps pass it on through `ButtonUp`.
 */
#include "menu/heroes/KsatriyaToggleButton.h"

#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"

namespace Menu::Heroes {

using namespace Engine;

ENGINE_COMPONENT(KsatriyaToggleButton);
ENGINE_SHEET(KsatriyaToggleButton, "236x88 (_ roleIcon:52 text _)");

void KsatriyaToggleButton::Fields(FieldList& f) {
    Tappable::Fields(f);
    f("text", text).Optional("image", image).Optional("path", path);
    f("roleIcon", roleIcon);
}

void KsatriyaToggleButton::OnCreated() {
    if (!image) image = Get<Image>();
    // A text that the template brings along is kept. Only an empty one is filled from the path.
    if (text->GetText().empty()) {
        text->SetText(path == All ? Client::LocalizedData::GetLocalizedValue("ksatriya_allroles")
                                  : Client::Translate(path));
    }
    if (roleIcon) {
        roleIcon->SetSprite(Client::ClientResourceManager::LoadSprite("common/roleicon", path));
        // The tab for all roles has no role whose icon it could show.
        roleIcon->GetObject().SetActive(path != All);
    }
    Tapped.Add(this, [this] { ButtonUp.Raise(path); });
}

void KsatriyaToggleButton::SetState(bool on) {
    constexpr Color Grey{0.5f, 0.5f, 0.5f, 1};
    // A default `Color` leaves the picture untinted.
    image->SetColor(on ? Color{} : Grey);
    if (roleIcon) roleIcon->SetColor(on ? Color{} : Grey);
    text->SetColor(on ? Palette::Text : Palette::Off);
}

}  // namespace Menu::Heroes
