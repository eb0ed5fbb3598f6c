/*
 * Shows error messages in popups and keeps a list of the open ones, so that a repeated report ends
 * at once. OnHandle passes a new message to Show, which waits for the popup to close and then
 * calls OnRead. The menu's handler changes two steps of this path: for an expired session it shows
 * another text, and after reading it clears the credential and opens the login scene.
 */
#include "menu/shell/PopupErrorHandler.h"

#include "client/ids/ApplicationResponseCode.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/ScopeGuard.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/ErrorPopup.h"
#include "menu/widgets/OpenScene.h"
#include "services/clients/Credential.h"

namespace Menu::Shell {

ENGINE_COMPONENT(LoginMenuErrorHandler);
ENGINE_COMPONENT(MenuErrorHandler);
ENGINE_SHEET(MenuErrorHandler, "@none");

namespace {

/// Recognizes an expired session by a part of the back end's message.
bool TellsExpiredSession(const std::string& message) { return message.find("Invalid Credential") != message.npos; }

}  // namespace

Engine::Task<> LoginMenuErrorHandler::OnHandle(std::string errorMessage) {
    if (std::ranges::count(messages, errorMessage) > 0) return Engine::Task<>::Of();
    return Show(std::move(errorMessage));
}

void LoginMenuErrorHandler::OnWithdraw(const std::string& errorMessage) {
    const auto open = std::ranges::find(messages, errorMessage);
    if (open == messages.end()) return;
    ErrorPopup::Withdraw(GetShownText(errorMessage));
    // The entry is emptied and not erased, because Show still holds an iterator to it and erases
    // it when its popup ends.
    open->clear();  // while it goes, the same message can be opened anew
}

Engine::Task<> LoginMenuErrorHandler::Show(std::string errorMessage) {
    {
        const auto own = messages.insert(messages.end(), errorMessage);
        // Runs when the block is left, also by an exception, and before OnRead.
        const Engine::ScopeGuard read([&] { messages.erase(own); });
        co_await ShowErrorPopup(GetShownText(errorMessage));
    }
    OnRead(errorMessage);
}

std::string MenuErrorHandler::GetShownText(const std::string& errorMessage) const {
    using namespace Client;
    if (!TellsExpiredSession(errorMessage)) return errorMessage;
    return LocalizedData::GetResponseMessageString(ApplicationResponseCode::Code3, LocalizedParameter::Description);
}

void MenuErrorHandler::OnRead(const std::string& errorMessage) {
    if (!TellsExpiredSession(errorMessage)) return;
    Services::Credential::Clear();
    Forget(OpenScene("scene/login"));
}

}  // namespace Menu::Shell
