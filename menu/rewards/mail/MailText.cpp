/*
 * Builds the text of a letter from its header, a localized template where the header names one,
 * and the values in its parameter. `WriteMail` gets its subject from `WriteSubject`, then picks
 * the body and fills it. Values come in two forms: named ones go through `MailTextConverter`,
 * while positional ones are put in by `FillMailPlaces`.
 */
#include "menu/rewards/mail/MailText.h"

#include "client/session/Mail.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Text.h"
#include "services/schemas/InboxServiceModel.pb.h"

namespace Menu::Rewards {

using namespace Client;
using Engine::Task, Engine::Text;

namespace {

constexpr const char* Missing = "__";

// Judges by the first character alone, so an empty parameter counts as having no named values.
bool HasNamedValues(const MailHeader& header) { return header.parameter().starts_with('{'); }

}  // namespace

Task<std::optional<std::string>> WriteSubject(MailHeader header) {
    std::string subject = Text::Plain(header.subject());
    if (header.template_() != 0) {
        const auto title = co_await SessionData::GetMailString(header.template_(), LocalizedParameter::Title);
        if (!title) co_return std::nullopt;
        subject = *title;
    }
    // Only named values reach a subject; positional ones are used for the body alone.
    if (HasNamedValues(header)) subject = co_await SessionData::MailTextConverter(header.parameter(), subject);
    co_return subject;
}

Task<MailText> WriteMail(MailHeader header, std::string body) {
    const std::string& unknown = LocalizedData::GetLocalizedValue("inbox_invalidmail");
    const auto subject = co_await WriteSubject(header);
    MailText text{subject.value_or(unknown), Text::Plain(body)};
    if (header.template_() != 0) {
        const auto content = co_await SessionData::GetMailString(header.template_(), LocalizedParameter::Content);
        text.body = content ? *content : unknown;
    }
    if (HasNamedValues(header)) {
        text.body = co_await SessionData::MailTextConverter(header.parameter(), text.body);
    } else if (header.parameter().empty()) {
        text.body = Engine::Fill(text.body, {{"#", Missing}});
    } else {
        text.body = FillMailPlaces(text.body, Text::Plain(header.parameter()));
    }
    co_return text;
}

// The words inside the braces don't matter, only the order: "{a} got {b}" with "Kim#5" becomes
// "Kim got 5". With "Kim" alone, `value` turns to `npos` after the first place and the second
// becomes "__".
std::string FillMailPlaces(const std::string& text, const std::string& values) {
    std::string filled;
    std::size_t from = 0, value = 0;
    for (;;) {
        const std::size_t begin = text.find('{', from), end = text.find('}', begin);
        // An opening brace without a closing one ends the search, and the rest is copied as it
        // stands.
        if (begin == text.npos || end == text.npos) return filled + text.substr(from);
        filled += text.substr(from, begin - from);
        if (value == values.npos) {
            filled += Missing;
        } else {
            const std::size_t stop = values.find('#', value);
            filled += values.substr(value, stop - value);
            value = stop == values.npos ? stop : stop + 1;
        }
        from = end + 1;
    }
}

}  // namespace Menu::Rewards
