/*
 * Asks for a guild's initials in a popup and hands the text to whoever awaits AskInitial. The
 * present initials are set as the answer at the start, so that cancelling gives them back
 * unchanged, while the change button finishes with what is in the input.
 */
#include "menu/guild/ChangeGuildInitialController.h"

#include "engine/ui/Sheet.h"

namespace Menu::Guilds {

FOUNDATION_POPUP("changeguildinitial", ChangeGuildInitialController);
FOUNDATION_EXAMPLE(ChangeGuildInitialController, std::string("RMB"));
ENGINE_SHEET(ChangeGuildInitialController,
             "#'@guild_changeinitial' / initialInput / (cancelButton'@common_cancel' changeButton'@guild_change'!)");

Engine::Task<std::string> AskInitial(std::string current) {
    return Foundation::MenuManager::ShowPopup<std::string>("changeguildinitial", {current});
}

void ChangeGuildInitialController::OnShow(const Foundation::ScreenData& data) {
    answer = data.Get<std::string>(0);
    initialInput->SetKind(GuildText::Initial);
    // The kind and this listener are set before the text, so that the present initials are already
    // held to the rules for initials, and a change raised by SetText reaches the button too.
    initialInput->Changed.Add(this, [this] { initialInput->Allow(*changeButton); });
    initialInput->SetText(answer);
    cancelButton->ButtonUp.Add(this, [this] { Finish(); });
    changeButton->ButtonUp.Add(this, [this] { Finish(initialInput->GetText()); });
}

void ChangeGuildInitialController::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    f("initialInput", initialInput)("cancelButton", cancelButton)("changeButton", changeButton);
}

}  // namespace Menu::Guilds
