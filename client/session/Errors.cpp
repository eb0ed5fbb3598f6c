#include "client/session/Errors.h"

#include "client/device/ErrorHandler.h"
#include "client/session/Cell.h"
#include "client/session/Currencies.h"
#include "client/session/Doubted.h"
#include "client/session/Items.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/App.h"
#include "engine/core/Clock.h"
#include "engine/core/Errand.h"
#include "engine/core/Format.h"
#include "engine/core/Log.h"
#include "engine/core/Wait.h"
#include "services/clients/Reply.h"
#include "services/clients/ids/HttpStatusCode.h"

namespace Client::SessionData {

namespace {

constexpr int SilentFailures = 10;
/// For so many seconds after the player has closed an error, no read shows the same one again while he asks for nothing.
constexpr double WorthRepeating = 60;
/// So long it is remembered when all that had failed works again.
constexpr double FreshInMind = 5;

/// An error that the player has read, or reads now.
struct Told {
    double closed = 0;
    bool isOpen = false;
    /// The polls that it tells of, if of nothing else. Once they work again, nobody needs to read it.
    std::set<std::string> polls;
    /// The reads that have failed in this way and haven't worked since.
    std::set<std::string> by;
};
/// By the text for reads that fail so. A change has another one in an outage, for which one error is enough.
std::map<std::string, Told> told;
/// What the player reads now.
std::set<std::string> open;
/// When a poll worked last.
double heardAt = 0;

void Clear() {
    told.clear();
    open.clear();
    heardAt = 0;
    ResetNetworkUnstableCount();
    Detail::patience = Detail::ShortestPatience;
}
ENGINE_PHASE(Engine::Phase::Teardown, Clear);

/// The scene may end before the player has read it: then the code that waits goes on as well.
Task<> Show(std::string failure, std::string text, std::set<std::string> polls = {}) {
    const bool isFirst = !std::exchange(told[failure].isOpen, true);
    told[failure].polls = std::move(polls);
    const bool isNew = open.insert(text).second;
    co_await Engine::Ended(ErrorHandler::Handle(text));
    if (isNew) open.erase(text);
    told[failure].closed = Engine::Clock::Real();
    if (isFirst) told[failure].isOpen = false;
}
Task<> Show(const std::string& text) { return Show(text, text); }

constexpr const char* AnyPoll = "any poll";
/// The name under which a failure is remembered. All polls have the same one, since they share one connection.
std::string NameOf(const Said& said, bool isPolled) {
    const bool isLost = isPolled && said.status == Services::noAnswer;
    return isLost || !said.read ? AnyPoll : said.read;
}

bool IsOutage(int status) { return status == Services::noAnswer || status >= 500; }

/// Whether the player knows that this read fails, and hasn't asked for what needs it since. If not, he is about to.
bool IsKnownToFail(const std::string& text, const Said& said, bool isPolled) {
    Told& error = told[text];
    const std::string name = NameOf(said, isPolled);
    const bool isKnown = !error.by.insert(name).second;
    if (isPolled && isKnown) return true;
    if (error.isOpen) {
        if (!isPolled) error.polls.clear();
        if (!error.polls.empty()) error.polls.insert(name);
        return true;
    }
    if (!isPolled && Engine::Errand::WhenAsked() > error.closed) return false;
    const bool isFresh = error.closed > 0 && Engine::Clock::Real() < error.closed + WorthRepeating;
    const bool mayBeAnother = isPolled && heardAt > error.closed;
    if (isFresh && mayBeAnother) error.by.erase(name);  // if that outage lasts, he reads of it
    return isFresh;
}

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

std::string TextOfStatus(int status) {
    if (IsOutage(status)) return LocalizedData::GetLocalizedValue("error_networkunstable");
    return Say("Network Error {0} : {1}", status, TextOf(Services::HttpStatusCode(status)));
}

std::string TextOf(Verdict verdict, const Said& said, const Rule& rule) {
    if (verdict == Verdict::BadStatus) return TextOfStatus(said.status);
    if (verdict == Verdict::BadMessage) return TextOfMessage(*said.message);
    return rule.parameters.empty() ? AloneTextOf(said.code) : TextOf(said.code, rule.parameters);
}

/// Closes the message that the connection is lost if this was the last poll of which it tells, and counts anew, as if the
/// player had read it.
void WithdrawLoss(const Said& said, bool isPolled) {
    const auto loss = told.find(TextOfStatus(Services::noAnswer));
    if (loss == told.end() || !loss->second.isOpen || loss->second.polls.empty()) return;
    std::set<std::string>& polls = loss->second.polls;
    if (isPolled) polls.erase(AnyPoll);
    polls.erase(NameOf(said, isPolled));
    if (!polls.empty()) return;
    ResetNetworkUnstableCount();
    ErrorHandler::Withdraw(loss->first);
}

void Worked(const Said& said, bool isPolled) {
    WithdrawLoss(said, isPolled);
    if (isPolled) heardAt = Engine::Clock::Real();
    for (auto& [text, error] : told) {
        if (said.read) {
            error.by.erase(said.read);
            error.by.erase(Detail::UnansweredRead);
        }
        if (isPolled) error.by.erase(AnyPoll);
    }
    std::erase_if(told, [time = Engine::Clock::Real()](const auto& each) {
        return !each.second.isOpen && each.second.by.empty() && time >= each.second.closed + FreshInMind;
    });
}

/// Tells those who show what the change was about, the purse among them. Whoever made it goes on first, and may empty
/// cells.
Task<> TellDoubt(bool mayHaveCost) {
    co_await Engine::NextFrame();
    if (mayHaveCost) Engine::Forget(GetCurrencyData(false, ""));
    Doubted.Raise();
}

/// Shows the refusal, and answers false when the player has read it.
Task<bool> Refuse(std::string text) {
    co_await Show(std::move(text));
    co_return false;
}
Task<bool> RefuseChange(std::string failure, int status, bool isDraw) {
    std::string text = failure;
    if (IsOutage(status)) {
        const bool isDrawn = isDraw && co_await HasSpentItem();
        text = LocalizedData::GetLocalizedValue(isDrawn ? "error_drawunheard" : "error_changeunheard");
        ErrorHandler::Withdraw(failure);  // of a read: this one says more
    }
    co_await Show(std::move(failure), std::move(text));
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
    for (const std::string& text : open) ErrorHandler::Withdraw(text);
}

Task<> ShowError(int httpResult, bool refreshPerSec) {
    Engine::Log::Error("{}", TextOf(Services::HttpStatusCode(httpResult)));
    const bool isLost = httpResult == Services::noAnswer;
    if (isLost && refreshPerSec && ++networkUnstableCount <= SilentFailures) return Task<>::Of();
    return Show(TextOfStatus(httpResult));
}
Task<> ShowError(std::string message) { return Show(TextOfMessage(message)); }
Task<> ShowError(int errorCode) { return Show(AloneTextOf(errorCode)); }
Task<> ShowError(int errorCode, const std::vector<std::string>& param) { return Show(TextOf(errorCode, param)); }

Task<bool> Tell(Verdict verdict, const Said& said, const Rule& rule) {
    const bool isChange = !said.read && !rule.isPolled;
    if (verdict == Verdict::Good || verdict == Verdict::Silent) {
        if (!isChange) Worked(said, rule.isPolled);
        return Task<bool>::Of(true);
    }
    const std::string text = TextOf(verdict, said, rule);
    if (verdict == Verdict::BadStatus) Engine::Log::Error("{}", TextOf(Services::HttpStatusCode(said.status)));
    if (isChange) return RefuseChange(text, said.status, rule.isDraw);
    if (Undisturbed::count > 0) {
        if (verdict != Verdict::BadStatus) Engine::Log::Error("{}", text);
        return Task<bool>::Of(false);
    }
    const bool isBorne = rule.isPolled && IsOutage(said.status) && ++networkUnstableCount <= SilentFailures;
    if (isBorne || IsKnownToFail(text, said, rule.isPolled)) return Task<bool>::Of(false);
    if (!rule.isPolled) return Refuse(text);
    Engine::Forget(Show(text, text, {NameOf(said, true)}));
    return Task<bool>::Of(false);
}

}  // namespace Client::SessionData
