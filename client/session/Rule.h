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
//     {.isPolled = true}                            asked every second or so: ten lost answers are borne silently
//     {.codes = {1}, .isUrgent = true}              done against time: an answer that takes long counts as lost
//     {.isDraw = true}                              costs an item: he reads that he has drawn if it is gone unheard
//
// Which failures the player reads of, and how long they stay, stands in Errors.h. What is polled goes on meanwhile,
// everything else waits until he has read it.
//
// When a change is lost on its way, nobody knows whether it happened: the player reads just that, and all cells are asked
// anew. After any change without a good answer, pages read anew what they show (see Doubted.h).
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
    /// All codes up to this one, negative ones too.
    friend Codes UpTo(int highest) {
        Codes codes;
        codes.highest = highest;
        return codes;
    }

    bool AreNone() const { return list.empty() && !highest; }
    bool Has(int code) const { return (highest && code <= *highest) || std::ranges::count(list, code) > 0; }
    /// Whether the text names one of these codes, as the back end writes it: "Error code: 215".
    bool AreNamedIn(const std::string& text) const;

private:
    std::vector<int> list;
    std::optional<int> highest;
};
Codes UpTo(int highest);

struct Rule {
    /// The good ones. Without any the response code isn't looked at.
    Codes codes = {};
    /// Codes of refusals that the caller handles: he gets the reply, and the player reads nothing.
    Codes silent = {};
    bool messageFirst = false;
    /// A message that names one of these counts as none.
    Codes hidden = {};
    bool isPolled = false;
    /// For changes that the player makes against time, or that others wait for: see InTime.h.
    bool isUrgent = false;
    bool isDraw = false;
    /// The values for the places in a bad code's text.
    std::vector<std::string> parameters = {};
};

inline const Rule Accepted{.codes = {1}}, AcceptedInTime{.codes = {1}, .isUrgent = true};

/// The parts of an answer by which it is judged, without its content.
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
    return {reply.status, &reply.text, 0, reply.read};
}

enum class Verdict : std::uint8_t { Good, Silent, BadStatus, BadCode, BadMessage };
Verdict Judge(const Said& said, const Rule& rule);
/// Shows the player why an answer isn't a good one, and ends when he has read it. Answers whether it is a good one.
Task<bool> Tell(Verdict verdict, const Said& said, const Rule& rule);

template <class R>
Task<bool> Succeeded(const R& reply, const Rule& rule = {}) {
    const Said said = Hear(reply);
    return Tell(Judge(said, rule), said, rule);
}

}  // namespace Client::SessionData
