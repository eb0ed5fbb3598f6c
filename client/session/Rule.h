// `Succeeded`: whether an answer of the back end is a good one. If not, it shows the player why, and goes on when the
// player has read it.
//
//     const auto reply = co_await ShopService::Instance().Buy(shopId, currency);
//     if (!co_await Succeeded(reply, Accepted)) co_return {};
//
// A `Rule` says what good means. Without one, a status of 200 and no message will do; that is how reads are judged.
//
//     Accepted                                      the response code has to be 1 as well: the usual change
//     {.codes = {0, 1}}  {.codes = UpTo(1)}         others are good too
//     {.codes = {1}, .silent = {104, 133}}          104 and 133 are refusals of which the caller tells the player
//     {.codes = {0, 1, 215}, .hidden = {215}}       a message that only tells "Error code: 215" isn't shown
//     {.codes = {1}, .messageFirst = true}          with both, a bad code and a message, the message is shown
//     {.isPolled = true}                            asked every second or so: ten lost connections are borne silently
//     {.codes = {1}, .isChange = true}              changes something, though the verb is that of a read
//
// The player reads of a change's refusal each time, and of a read's once: the same text isn't shown again within some
// seconds after it was closed, and a poll's failure only when that poll has worked in between.
#pragma once

#include <limits>
#include <optional>
#include <string>
#include <vector>

#include "client/session/Found.h"
#include "services/clients/Reply.h"

namespace Client::SessionData {

/// A set of response codes.
class Codes {
public:
    Codes() = default;
    Codes(std::initializer_list<int> list) : list(list) {}
    /// All up to this one, negative ones too.
    friend Codes UpTo(int highest) {
        Codes codes;
        codes.highest = highest;
        return codes;
    }

    bool AreNone() const { return list.empty() && !highest; }
    bool Has(int code) const { return (highest && code <= *highest) || std::ranges::count(list, code) > 0; }
    /// As the back end does it: "Error code: 215".
    bool AreNamedIn(const std::string& text) const;

private:
    std::vector<int> list;
    std::optional<int> highest;
};
Codes UpTo(int highest);

struct Rule {
    /// The good ones. Without any the response code isn't looked at.
    Codes codes = {};
    /// Neither good nor worth a word: the reply goes to the caller, and nothing else happens.
    Codes silent = {};
    bool messageFirst = false;
    /// A message that names one of these counts as none.
    Codes hidden = {};
    bool isPolled = false;
    /// Each refusal is told, as for everything that doesn't only read.
    bool isChange = false;
    /// What goes into the places of a bad code's text.
    std::vector<std::string> parameters = {};
};

inline const Rule Accepted{.codes = {1}};

/// What an answer says about itself, beside its content.
struct Said {
    int status = 0;
    const std::string* message = nullptr;
    int code = 0;
    /// Which operation it answers if that only reads something.
    const char* read = nullptr;
};
template <class M>
Said Hear(const Services::Reply<M>& reply) {
    Said said{reply.status, &reply.message.message(), 0, reply.read};
    if constexpr (requires { reply.message.response_code(); }) said.code = reply.message.response_code();
    return said;
}
template <class T>
Said Hear(const Services::DataReply<T>& reply) {
    return {reply.status, &reply.text, 0, ""};
}

enum class Verdict : std::uint8_t { Good, Silent, BadStatus, BadCode, BadMessage };
Verdict Judge(const Said& said, const Rule& rule);
/// Shows why an answer is a bad one, unless the player knows.
Task<> ShowVerdict(Verdict verdict, const Said& said, const Rule& rule);
void PollWorked(const Said& said);

template <class R>
Task<bool> Succeeded(const R& reply, const Rule& rule = {}) {
    const Said said = Hear(reply);
    const Verdict verdict = Judge(said, rule);
    if (verdict == Verdict::Good || verdict == Verdict::Silent) {
        if (rule.isPolled) PollWorked(said);
        return Task<bool>::Of(true);
    }
    return [](Task<> shown) -> Task<bool> {
        co_await shown;
        co_return false;
    }(ShowVerdict(verdict, said, rule));
}

}  // namespace Client::SessionData
