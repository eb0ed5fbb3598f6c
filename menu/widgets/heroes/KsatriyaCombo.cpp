/*
 * Shows a card that describes a combo for as long as a button is held. A press fills the card and
 * places it beside the button; a release hides it, and so does a finger that slides off.
 */
#include "menu/widgets/heroes/KsatriyaCombo.h"

#include "client/texts/ComboDescriptionDecoder.h"
#include "engine/ui/Sheet.h"

namespace Menu {

ENGINE_COMPONENT(KsatriyaComboDetail);
ENGINE_SHEET(KsatriyaComboDetail, "[#'@ksatriya_combo' / comboDescription]");
ENGINE_COMPONENT(KsatriyaCombo);
ENGINE_SHEET(KsatriyaCombo, "button'@ksatriya_combohold'");

void KsatriyaComboDetail::Fields(Engine::FieldList& f) {
    DetailCard::Fields(f);
    f("comboDescription", comboDescription);
}

void KsatriyaComboDetail::Show(Game::ComboId combo) {
    // The text is set before the card appears, so the previous combo is not seen.
    comboDescription->SetText(Client::ComboDescriptionDecoder::Describe(combo));
    Reveal();
}

void KsatriyaCombo::OnCreated() {
    button->ButtonDown.Add(this, [this] {
        if (int(currentComboId) == 0) return;
        detail->Show(currentComboId);
        detail->StandBeside(button->GetObject());
    });
    button->ButtonUp.Add(this, [this] { detail->Hide(); });
    button->ButtonExit.Add(this, [this] { detail->Hide(); });
}

}  // namespace Menu
