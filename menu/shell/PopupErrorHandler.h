// Shows errors to the player in a popup. The same message isn't opened twice at a time.
#pragma once

#include <list>

#include "client/device/ErrorHandler.h"

namespace Menu::Shell {

/// For the login scene.
class LoginMenuErrorHandler : public Client::ErrorHandler {
protected:
    Engine::Task<> OnHandle(std::string errorMessage) final;
    void OnWithdraw(const std::string& errorMessage) final;
    /// The text that the player sees for an error.
    virtual std::string GetShownText(const std::string& errorMessage) const { return errorMessage; }
    /// Called when the player has closed the message.
    virtual void OnRead(const std::string& errorMessage) {}

private:
    Engine::Task<> Show(std::string errorMessage);

    std::list<std::string> messages;  // the messages that are open
};

/// The menu scene's. When the session has run out, the player signs in again.
class MenuErrorHandler : public LoginMenuErrorHandler {
protected:
    std::string GetShownText(const std::string& errorMessage) const override;
    void OnRead(const std::string& errorMessage) override;
};

}  // namespace Menu::Shell
