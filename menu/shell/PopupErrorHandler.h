// How scenes with menus tell the player what went wrong: in the error popup, and no message twice at a time.
#pragma once

#include <vector>

#include "client/device/ErrorHandler.h"

namespace Menu::Shell {

/// The login scene's.
class LoginMenuErrorHandler : public Client::ErrorHandler {
protected:
    Engine::Task<> OnHandle(std::string errorMessage) final;
    /// What the player reads of it.
    virtual std::string GetShownText(const std::string& errorMessage) const { return errorMessage; }
    /// The player has read it.
    virtual void OnRead(const std::string& errorMessage) {}

private:
    Engine::Task<> Show(std::string errorMessage);

    std::vector<std::string> messages;  // those that are up
};

/// The menu scene's. When the session has run out, the player signs in again.
class MenuErrorHandler : public LoginMenuErrorHandler {
protected:
    std::string GetShownText(const std::string& errorMessage) const override;
    void OnRead(const std::string& errorMessage) override;
};

}  // namespace Menu::Shell
