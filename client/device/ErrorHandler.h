// `ErrorHandler`: shows players what went wrong, in the manner of the scene that they are in.
//
//     co_await ErrorHandler::Handle(LocalizedData::GetLocalizedValue("error_networkunstable"));
//     // The player has read it.
#pragma once

#include <string>

#include "engine/scene/Component.h"

namespace Client {

class ErrorHandler : public Engine::Component {
public:
    /// Shows the message through the scene's handler. Without one nobody sees it.
    static Engine::Task<> Handle(const std::string& errorMessage);
    /// Closes the message, if it is open: it isn't true any more.
    static void Withdraw(const std::string& errorMessage);

protected:
    /// Ends when the player has dismissed it.
    virtual Engine::Task<> OnHandle(std::string errorMessage) = 0;
    virtual void OnWithdraw(const std::string& errorMessage) {}
};

}  // namespace Client
