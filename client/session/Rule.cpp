/*
 * Judges an answer by its status, code and message; the order of the checks decides which verdict
 * wins.
 */
#include "client/session/Rule.h"

namespace Client::SessionData {

bool Codes::AreNamedIn(const std::string& text) const {
    return std::ranges::any_of(
        list, [&](int code) { return text.find(fmt::format("Error code: {}", code)) != std::string::npos; });
}

Verdict Judge(const Said& said, const Rule& rule) {
    if (said.status != 200) return Verdict::BadStatus;
    if (rule.silent.Has(said.code)) return Verdict::Silent;
    const bool hasBadCode = !rule.codes.AreNone() && !rule.codes.Has(said.code);
    const bool hasMessage = !said.message->empty() && !rule.hidden.AreNamedIn(*said.message);
    // With codes {1} and `messageFirst`, code 5 with a message gives `BadMessage`, without one
    // `BadCode`.
    if (hasBadCode && !(rule.messageFirst && hasMessage)) return Verdict::BadCode;
    return hasMessage ? Verdict::BadMessage : Verdict::Good;
}

}  // namespace Client::SessionData
