/*
 * Looks up the handler anew at each call, so callers needn't know the scene. Without one, Handle
 * returns a finished task and Withdraw does nothing.
 */
#include "client/device/ErrorHandler.h"

#include "engine/scene/Scene.h"

namespace Client {

Engine::Task<> ErrorHandler::Handle(const std::string& errorMessage) {
    auto* handler = Engine::Scenes::FindFirst<ErrorHandler>();
    return handler ? handler->OnHandle(errorMessage) : Engine::Task<>::Of();
}

void ErrorHandler::Withdraw(const std::string& errorMessage) {
    if (auto* handler = Engine::Scenes::FindFirst<ErrorHandler>()) handler->OnWithdraw(errorMessage);
}

}  // namespace Client
