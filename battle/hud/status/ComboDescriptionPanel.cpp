/*
 * Writes the text for the hero's combo into one label, both when the player's hero changes and
 * when a caller asks for it through `UpdateComboPanel`.
 */
#include "battle/hud/status/ComboDescriptionPanel.h"

#include "battle/ClientGameManager.h"
#include "battle/views/KsatriyaView.h"
#include "client/texts/ComboDescriptionDecoder.h"
#include "game/abilities/Combo.h"

namespace Game {

ENGINE_COMPONENT(ComboDescriptionPanel);

void ComboDescriptionPanel::OnCreated() {
    ClientGameManager::Current()->PlayerKsatriyaChanged.Add(this, &ComboDescriptionPanel::UpdateComboPanel);
}

void ComboDescriptionPanel::UpdateComboPanel(KsatriyaView* view) {
    const auto* combo =
        view ? Engine::As<ComboModel>(Application::Current()->GetModel(view->GetModel().comboId)) : nullptr;
    // Without a hero or a combo model the label keeps its former text.
    if (combo) descriptionLabel->SetText(Client::ComboDescriptionDecoder::Describe(combo->comboId, &view->GetModel()));
}

}  // namespace Game
