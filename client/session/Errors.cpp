#include "client/session/Errors.h"

#include "client/device/ErrorHandler.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/App.h"
#include "engine/core/Format.h"
#include "engine/core/Log.h"
#include "services/clients/Reply.h"
#include "services/clients/ids/HttpStatusCode.h"

namespace Client::SessionData {

namespace {

constexpr int SilentFailures = 10;

ENGINE_PHASE(Engine::Phase::Teardown, ResetNetworkUnstableCount);

/// The scene may end before the player has read it: then whoever waits goes on as well.
Task<> Show(std::string text) { co_await Engine::Ended(ErrorHandler::Handle(text)); }

std::string DescriptionOf(int code) {
    return LocalizedData::GetResponseMessageString(ApplicationResponseCode(code), LocalizedParameter::Description);
}

std::string TextOf(int code) { return fmt::format("Service Error {}\n{}", code, DescriptionOf(code)); }

}  // namespace

Task<> ShowError(int httpResult, bool refreshPerSec) {
    const std::string name = TextOf(Services::HttpStatusCode(httpResult));
    Engine::Log::Error("{}", name);
    if (httpResult != Services::noAnswer) return Show(fmt::format("Network Error {} : {}", httpResult, name));
    if (refreshPerSec && ++networkUnstableCount <= SilentFailures) return Task<>::Of();
    return Show(LocalizedData::GetLocalizedValue("error_networkunstable"));
}

Task<> ShowError(std::string message) { return Show("Service Error\n" + message); }

Task<> ShowError(int errorCode) {
    constexpr int withoutHeading = 753;
    return Show(errorCode == withoutHeading ? DescriptionOf(errorCode) : TextOf(errorCode));
}

Task<> ShowError(int errorCode, const std::vector<std::string>& param) {
    std::string text = TextOf(errorCode);
    for (std::size_t i = 0; i < param.size(); ++i) text = Engine::Fill(text, {{fmt::format("{{{}}}", i), param[i]}});
    return Show(text);
}

}  // namespace Client::SessionData
