/*
 * Shows an error message with one button and lets other code take a message back while it is on
 * screen. `ShowErrorPopup` logs the text before it opens the popup.
 */
#include "menu/widgets/ErrorPopup.h"

#include "client/session/Errors.h"
#include "engine/core/Log.h"
#include "engine/core/Wait.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Sheet.h"

namespace Menu {

FOUNDATION_POPUP("error", ErrorPopup);
FOUNDATION_EXAMPLE(ErrorPopup, "The connection was lost. Please try again.");
ENGINE_SHEET(ErrorPopup, "messageText / okButton'OK'");

void ErrorPopup::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    f("messageText", messageText)("okButton", okButton);
}

void ErrorPopup::OnShow(const Foundation::ScreenData& data) {
    messageText->SetText(data.Get<std::string>(0));
    okButton->ButtonUp.Add(this, &ErrorPopup::OnOkPressed);
}

void ErrorPopup::OnOkPressed() {
    // Pressing the button starts the count of network troubles afresh; a popup that is withdrawn
    // leaves it alone.
    Client::SessionData::ResetNetworkUnstableCount();
    Finish(1);
}

void ErrorPopup::Withdraw(const std::string& message) {
    for (ErrorPopup* popup : Engine::Scenes::FindAll<ErrorPopup>()) {
        // The shown text is the only mark of which popup is meant, so callers must pass exactly
        // the string they opened it with.
        if (popup->messageText->GetText() == message) Forget(popup->Vanish());
    }
}

/// A finger that is on its way to "OK" doesn't reach what lies below.
Engine::Task<> ErrorPopup::Vanish() {
    constexpr int Reaction = 400;  // milliseconds
    // The popup turns invisible at once but stays open for 400 ms, so it still catches a late
    // touch.
    Get<Engine::CanvasGroup>()->SetAlpha(0);
    co_await Engine::RealTime(Reaction);
    Finish();
}

Engine::Task<int> ShowErrorPopup(std::string message) {
    Engine::Log::Warning("The player reads: {}", message);
    return Foundation::MenuManager::ShowPopup<int>("error", {std::move(message)});
}

}  // namespace Menu
