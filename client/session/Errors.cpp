#include "client/session/Errors.h"

#include "client/device/ErrorHandler.h"
#include "client/session/Cell.h"
#include "client/session/Currencies.h"
#include "client/session/Doubted.h"
#include "client/session/InTime.h"
#include "client/session/Items.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/App.h"
#include "engine/core/Clock.h"
#include "engine/core/Errand.h"
#include "engine/core/Format.h"
#include "engine/core/Log.h"
#include "engine/core/Wait.h"
#include "engine/net/Outage.h"
#include "foundation/RetryPause.h"
#include "services/clients/LobbyService.h"
#include "services/clients/Reply.h"
#include "services/clients/ids/HttpStatusCode.h"
#include "services/schemas/LobbyServiceModel.pb.h"

namespace Client::SessionData {

namespace {

constexpr int SilentFailures = 10;
using Detail::Settled;
/// A failure that hasn't come up for so long is told anew.
constexpr double Forgotten = 60;

/// The failures of reads of which the player knows, by their text, and when each came up last.
std::map<std::string, double> known;
/// When he last had an error before him, and when a poll worked last.
double readAt = 0, heardAt = 0;
/// `AwaitConnection`, while a lost connection is told.
Task<> awaiting;

void Clear() {
    known.clear();
    readAt = heardAt = 0;
    awaiting = {};
    ResetNetworkUnstableCount();
    Detail::patience = Detail::ShortestPatience;
}
ENGINE_PHASE(Engine::Phase::Teardown, Clear);

/// The scene may end before the player has read it: then the code that waits goes on as well.
Task<> Show(std::string text) {
    co_await Engine::Ended(ErrorHandler::Handle(text));
    readAt = Engine::Clock::Real();
}

bool IsOutage(int status) { return status == Services::noAnswer || status >= 500; }

std::string DescriptionOf(int code) {
    return LocalizedData::GetResponseMessageString(ApplicationResponseCode(code), LocalizedParameter::Description);
}

std::string TextOf(int code) { return Say("Service Error {0}", code) + "\n" + DescriptionOf(code); }
std::string TextOf(int code, const std::vector<std::string>& param) {
    std::string text = TextOf(code);
    for (std::size_t i = 0; i < param.size(); ++i) text = Engine::Fill(text, {{fmt::format("{{{}}}", i), param[i]}});
    return text;
}

std::string AloneTextOf(int code) {
    constexpr int withoutHeading = 753;
    return code == withoutHeading ? DescriptionOf(code) : TextOf(code);
}

std::string TextOfMessage(const std::string& message) { return Translate("Service Error") + "\n" + message; }

const std::string& TextOfLoss() { return LocalizedData::GetLocalizedValue("error_networkunstable"); }
std::string TextOfStatus(int status) {
    if (IsOutage(status)) return TextOfLoss();
    return Say("Network Error {0} : {1}", status, TextOf(Services::HttpStatusCode(status)));
}

std::string TextOf(Verdict verdict, const Said& said, const Rule& rule) {
    if (verdict == Verdict::BadStatus) return TextOfStatus(said.status);
    if (verdict == Verdict::BadMessage) return TextOfMessage(*said.message);
    return rule.parameters.empty() ? AloneTextOf(said.code) : TextOf(said.code, rule.parameters);
}

/// The message that the connection is lost goes when it is back. Losses count anew then, as if he had closed it.
void WithdrawLoss() {
    if (known.empty() || Engine::Outage::GetStart() > 0) return;
    const auto loss = known.find(TextOfLoss());
    if (loss == known.end() || Engine::Clock::Real() < loss->second + Settled) return;
    ErrorHandler::Withdraw(loss->first);
    known.erase(loss);
    ResetNetworkUnstableCount();
}
ENGINE_PHASE(Engine::Phase::Frame, WithdrawLoss);

/// Finds out that the connection is back where nothing is polled: after a match, say. Goes on until `WithdrawLoss` has
/// worked, since the connection may break off again before that. Any answer will do, also a refusal before the login.
Task<> AwaitConnection() {
    while (known.contains(TextOfLoss())) {
        co_await Foundation::RetryPause(Settled);
        if (Engine::Outage::GetStart() > 0) co_await InTime(Services::LobbyService::Instance().Current());
    }
}

Task<> ShowFailedRead(std::string text) {
    readAt = known[text] = Engine::Clock::Real();
    if (!awaiting.IsRunning()) awaiting = AwaitConnection();
    return Show(std::move(text));
}

/// A poor line loses a request now and then: such losses don't add up.
void NotePollWorked() {
    heardAt = Engine::Clock::Real();
    if (Engine::Outage::GetStart() == 0 && heardAt >= Engine::Outage::GetEnd() + Settled) ResetNetworkUnstableCount();
}

bool IsSwallowed(const Said& said) { return said.read && std::string_view(said.read) == Detail::SwallowedRead; }
/// What an outage has swallowed was lost when it was asked, however long it was waited for.
double WhenLost(const Said& said) { return Engine::Clock::Real() - (IsSwallowed(said) ? Detail::patience : 0); }

/// Whether the player needn't read that reads fail so, since he knows it. He reads of it again when he has asked for
/// something since, and when it is another outage.
bool IsKnown(const std::string& text, const Said& said, bool isPolled) {
    const auto failure = known.find(text);
    const double now = Engine::Clock::Real();
    if (failure == known.end() || now >= failure->second + Forgotten) return false;
    failure->second = std::max(failure->second, WhenLost(said));
    const bool isAwaited = !isPolled && Engine::Errand::WhenAsked() > readAt;
    const bool isAnotherOutage = heardAt > readAt && now >= heardAt + Settled;
    return !isAwaited && !isAnotherOutage;
}

/// Tells those who show what the change was about, the purse among them. Whoever made it goes on first, and may empty
/// cells.
Task<> TellDoubt(bool mayHaveCost) {
    co_await Engine::NextFrame();
    if (mayHaveCost) Engine::Forget(GetCurrencyData(false, ""));
    Doubted.Raise();
}

Task<bool> RefuseRead(std::string text) {
    co_await ShowFailedRead(std::move(text));
    co_return false;
}
Task<bool> RefuseChange(std::string text, int status, bool isDraw) {
    if (IsOutage(status)) {
        const bool isDrawn = isDraw && co_await HasSpentItem();
        ErrorHandler::Withdraw(text);  // of a read: this one says more
        readAt = known[text] = Engine::Clock::Real();
        text = LocalizedData::GetLocalizedValue(isDrawn ? "error_drawunheard" : "error_changeunheard");
    }
    co_await Show(std::move(text));
    const bool mayHaveHappened = status != 200;
    if (mayHaveHappened) {
        CellBase::DoubtAll();
        currencyInfo.Invalidate();
    }
    Engine::Forget(TellDoubt(mayHaveHappened));
    co_return false;
}

}  // namespace

Undisturbed::Undisturbed() {
    ++count;
    for (const auto& [text, time] : known) ErrorHandler::Withdraw(text);
}

Task<> ShowError(int httpResult, bool refreshPerSec) {
    Engine::Log::Error("{}", TextOf(Services::HttpStatusCode(httpResult)));
    const bool isLost = httpResult == Services::noAnswer;
    if (isLost && refreshPerSec && ++networkUnstableCount <= SilentFailures) return Task<>::Of();
    return ShowFailedRead(TextOfStatus(httpResult));
}
Task<> ShowError(std::string message) { return Show(TextOfMessage(message)); }
Task<> ShowError(int errorCode) { return Show(AloneTextOf(errorCode)); }
Task<> ShowError(int errorCode, const std::vector<std::string>& param) { return Show(TextOf(errorCode, param)); }

Task<bool> Tell(Verdict verdict, const Said& said, const Rule& rule) {
    const bool isChange = !said.read && !rule.isPolled;
    if (verdict == Verdict::Good || verdict == Verdict::Silent) {
        if (rule.isPolled) NotePollWorked();
        return Task<bool>::Of(true);
    }
    const std::string text = TextOf(verdict, said, rule);
    if (verdict == Verdict::BadStatus) Engine::Log::Error("{}", TextOf(Services::HttpStatusCode(said.status)));
    if (isChange) return RefuseChange(text, said.status, rule.isDraw);
    if (Undisturbed::count > 0) {
        if (verdict != Verdict::BadStatus) Engine::Log::Error("{}", text);
        return Task<bool>::Of(false);
    }
    const bool isKnown = IsKnown(text, said, rule.isPolled);
    const bool isPast = IsSwallowed(said) && Engine::Outage::GetStart() == 0;  // that outage is over
    const bool isBorne = rule.isPolled && IsOutage(said.status) && (isPast || ++networkUnstableCount <= SilentFailures);
    if (isKnown || isBorne) return Task<bool>::Of(false);
    if (!rule.isPolled) return RefuseRead(text);
    Engine::Forget(ShowFailedRead(text));
    return Task<bool>::Of(false);
}

}  // namespace Client::SessionData
