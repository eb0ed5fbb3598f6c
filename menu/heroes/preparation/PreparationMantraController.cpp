/*
 * Describes the mantras: a list of buttons, and a panel with the details of one of them. The
 * buttons are made once, in `OnAwake`, with the mantra as their key. Both a tap and the opening of
 * the page go through `ShowMantraDetails`, which fills the panel and moves the mark.
 */
#include "menu/heroes/preparation/PreparationMantraController.h"

#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"

namespace Menu::Heroes::Preparation {

using namespace Engine;
using Client::LocalizedParameter, Client::LocalizedData::GetMantraString;
using Game::MantraId;

ENGINE_COMPONENT(MantraButton);
ENGINE_SHEET(MantraButton, "250x220 mantraIcon / mantraNameText");
ENGINE_COMPONENT(PreparationMantraDetailPanel);
ENGINE_SHEET(PreparationMantraDetailPanel, "mantraIcon:200 / #mantraNameText / mantraDescText / _");
FOUNDATION_PAGE("preparation/mantra", PreparationMantraController);
ENGINE_SHEET(PreparationMantraController, "scrollRect:1 [mantraDetailPanel:1]:560");

namespace {

// The sprite's name is the text of the id, so a new mantra needs a sprite of that name in
// `common/mantraicon`.
SpriteRef LoadIcon(MantraId mantra) {
    return Client::ClientResourceManager::LoadSprite("common/mantraicon", TextOf(mantra));
}

}  // namespace

void MantraButton::Fields(FieldList& f) {
    Tappable::Fields(f);
    f("mantraIcon", mantraIcon)("mantraNameText", mantraNameText)("selectedFrame", selectedFrame);
}

void MantraButton::UpdateMantraData(MantraId mantra) {
    mantraIcon->SetSprite(LoadIcon(mantra));
    mantraNameText->SetText(GetMantraString(mantra, LocalizedParameter::Name));
}

void PreparationMantraDetailPanel::Fields(FieldList& f) {
    f("mantraIcon", mantraIcon)("mantraNameText", mantraNameText)("mantraDescText", mantraDescText);
}

void PreparationMantraDetailPanel::UpdateMantraData(MantraId mantra) {
    mantraIcon->SetSprite(LoadIcon(mantra));
    mantraNameText->SetText(GetMantraString(mantra, LocalizedParameter::Name));
    mantraDescText->SetText(GetMantraString(mantra, LocalizedParameter::Description));
}

void PreparationMantraController::Fields(FieldList& f) {
    SubMenuController::Fields(f);
    f("scrollRect", scrollRect)("mantraDetailPanel", mantraDetailPanel);
    f.Template("mantraButtonPrefab", mantraButtonPrefab);
}

void PreparationMantraController::OnAwake() {
    buttons.SetUp(mantraButtonPrefab, &scrollRect->GetContent()->GetObject());
    constexpr int LastForMatches = 100;
    int count = 0;
    for (const MantraId mantra : ValuesOf<MantraId>()) {
        // Number 100 still gets a button, 101 doesn't.
        if (mantra == MantraId::NONE || static_cast<int>(mantra) > LastForMatches) continue;
        // `count` grows only for mantras that are shown, so those left out make no gaps: the first
        // button has position 0 even when `NONE` came before it.
        const auto button = buttons.Place(mantra, count++);
        button->UpdateMantraData(mantra);
        // The mantra is captured by value, as the loop's variable is gone by the time of a tap.
        button->Tapped.Add(this, [this, mantra] { ShowMantraDetails(mantra); });
    }
}

void PreparationMantraController::OnShow(const std::string&, const Foundation::ScreenData&) {
    scrollRect->SetVerticalPosition(1);
    // The page opens with MAN001 each time, whatever was described before.
    ShowMantraDetails(MantraId::MAN001);
}

void PreparationMantraController::ShowMantraDetails(MantraId mantra) {
    mantraDetailPanel->UpdateMantraData(mantra);
    // Goes through all buttons, so the one marked before is cleared in the same pass.
    for (const MantraId each : buttons.GetKeys()) buttons.Find(each)->SetButtonState(each == mantra);
}

}  // namespace Menu::Heroes::Preparation
