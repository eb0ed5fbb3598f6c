/*
 * Lets the player choose a mantra in a popup and gives the choice back. AskForMantra hands the
 * current one to OnShow, which fills the list and selects it; clicks in the list go through
 * SetSelected, which keeps the choice in currentMantra for the confirm button. Closing the popup
 * gives NONE instead, so that result means nothing was taken.
 */
#include "menu/match/drafting/ChangeMantraPopup.h"

#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"

namespace Menu::Match {

using Client::LocalizedParameter;
using Client::LocalizedData::GetMantraString;
using Game::MantraId;

FOUNDATION_POPUP("changemantra", ChangeMantraPopup);
FOUNDATION_EXAMPLE(ChangeMantraPopup, MantraId::MAN003);
ENGINE_SHEET(
    ChangeMantraPopup,
    "1200x0 (#'@battledrafting_mantra' _ closeButton) / (_ mantraParent:1070 _) / #mantraName / mantraDescription / "
    "confirmButton'@battledrafting_take'!");

Engine::Task<MantraId> AskForMantra(MantraId current) {
    return Foundation::MenuManager::ShowPopup<MantraId>("changemantra", {current});
}

void ChangeMantraPopup::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    f("closeButton", closeButton)("confirmButton", confirmButton)("mantraParent", mantraParent);
    f("mantraName", mantraName)("mantraDescription", mantraDescription).Template("mantraPrefab", mantraPrefab);
}

void ChangeMantraPopup::OnShow(const Foundation::ScreenData& data) {
    closeButton->ButtonUp.Add(this, [this] { Finish(MantraId::NONE); });
    confirmButton->ButtonUp.Add(this, [this] { Finish(currentMantra); });
    mantraList.SetUp(mantraPrefab, mantraParent, [this](DraftingMantraListItem& item) {
        item.MantraSelected.Add(this, &ChangeMantraPopup::SetSelected);
    });
    constexpr int LastOffered = 100;  // higher ids belong to mounts and game modes
    int count = 0;
    for (const MantraId mantra : Engine::ValuesOf<MantraId>()) {
        if (mantra == MantraId::NONE || int(mantra) > LastOffered) continue;
        // The count grows only for mantras on offer, so skipped ids leave no gaps in the list.
        mantraList.Place(mantra, count++)->SetData(mantra);
    }
    // Comes after the loop, because the entry to select must already be in the list.
    SetSelected(data.GetOr(0, MantraId::NONE));
}

void ChangeMantraPopup::SetSelected(MantraId mantra) {
    const bool isMantra = mantra != MantraId::NONE;
    // Without a mantra the texts show question marks, but confirming then gives MAN001. The
    // confirm button thus never returns NONE, which is kept for closing.
    currentMantra = isMantra ? mantra : MantraId::MAN001;
    mantraList.Select(mantra);
    mantraName->SetText(isMantra ? GetMantraString(mantra, LocalizedParameter::Name) : "???");
    mantraDescription->SetText(isMantra ? GetMantraString(mantra, LocalizedParameter::Description) : "???");
}

}  // namespace Menu::Match
