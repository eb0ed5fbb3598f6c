#include "client/session/Errors.h"

#include "client/device/ErrorHandler.h"
#include "client/session/Rule.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/App.h"
#include "engine/core/Clock.h"
#include "engine/core/Format.h"
#include "engine/core/Log.h"
#include "services/clients/Reply.h"
#include "services/clients/ids/HttpStatusCode.h"

namespace Client::SessionData {

namespace {

constexpr int SilentFailures = 10;
/// For so many seconds after the player has closed an error, reads don't show the same one again.
constexpr double FreshInMind = 5;

/// When the player closed which text.
std::map<std::string, double> closed;
/// Polls that fail, as the player knows. One without a name stands for a lost connection, which all polls share.
std::set<std::string> knownToFail;

void Forget() {
    closed.clear();
    knownToFail.clear();
    ResetNetworkUnstableCount();
}
ENGINE_PHASE(Engine::Phase::Teardown, Forget);

/// The scene may end before the player has read it: then whoever waits goes on as well.
Task<> Show(std::string text) {
    co_await Engine::Ended(ErrorHandler::Handle(text));
    std::erase_if(closed, [](const auto& each) { return each.second + FreshInMind < Engine::Clock::Real(); });
    closed[text] = Engine::Clock::Real();
}

bool WasJustClosed(const std::string& text) {
    const auto found = closed.find(text);
    return found != closed.end() && Engine::Clock::Real() < found->second + FreshInMind;
}

std::string PollOf(const Said& said) { return said.status == Services::noAnswer || !said.read ? "" : said.read; }

/// Whether the player knows that this poll fails. If not, he is about to.
bool IsKnownToFail(const Said& said) {
    if (said.status == Services::noAnswer && networkUnstableCount < SilentFailures) return false;
    return !knownToFail.insert(PollOf(said)).second;
}

std::string DescriptionOf(int code) {
    return LocalizedData::GetResponseMessageString(ApplicationResponseCode(code), LocalizedParameter::Description);
}

std::string TextOf(int code) { return fmt::format("Service Error {}\n{}", code, DescriptionOf(code)); }
std::string TextOf(int code, const std::vector<std::string>& param) {
    std::string text = TextOf(code);
    for (std::size_t i = 0; i < param.size(); ++i) text = Engine::Fill(text, {{fmt::format("{{{}}}", i), param[i]}});
    return text;
}

std::string AloneTextOf(int code) {
    constexpr int withoutHeading = 753;
    return code == withoutHeading ? DescriptionOf(code) : TextOf(code);
}

std::string TextOfMessage(const std::string& message) { return "Service Error\n" + message; }

std::string TextOfStatus(int status) {
    if (status == Services::noAnswer) return LocalizedData::GetLocalizedValue("error_networkunstable");
    return Say("Network Error {0} : {1}", status, TextOf(Services::HttpStatusCode(status)));
}

std::string TextOf(Verdict verdict, const Said& said, const Rule& rule) {
    if (verdict == Verdict::BadStatus) return TextOfStatus(said.status);
    if (verdict == Verdict::BadMessage) return TextOfMessage(*said.message);
    return rule.parameters.empty() ? AloneTextOf(said.code) : TextOf(said.code, rule.parameters);
}

}  // namespace

Task<> ShowError(int httpResult, bool refreshPerSec) {
    Engine::Log::Error("{}", TextOf(Services::HttpStatusCode(httpResult)));
    const bool isLost = httpResult == Services::noAnswer;
    if (isLost && refreshPerSec && ++networkUnstableCount <= SilentFailures) return Task<>::Of();
    return Show(TextOfStatus(httpResult));
}
Task<> ShowError(std::string message) { return Show(TextOfMessage(message)); }
Task<> ShowError(int errorCode) { return Show(AloneTextOf(errorCode)); }
Task<> ShowError(int errorCode, const std::vector<std::string>& param) { return Show(TextOf(errorCode, param)); }

Task<> ShowVerdict(Verdict verdict, const Said& said, const Rule& rule) {
    const std::string text = TextOf(verdict, said, rule);
    const bool isKnown = rule.isPolled && IsKnownToFail(said);
    const bool isRead = said.read && !rule.isChange;
    if (isKnown || (isRead && WasJustClosed(text))) return Task<>::Of();
    return verdict == Verdict::BadStatus ? ShowError(said.status, rule.isPolled) : Show(text);
}

void PollWorked(const Said& said) {
    knownToFail.erase(PollOf(said));
    knownToFail.erase("");
}

}  // namespace Client::SessionData
