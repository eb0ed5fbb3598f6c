// The texts of letters. Many are templates, whose places in braces are filled with the letter's values.
#pragma once

#include <optional>
#include <string>

#include "engine/core/Task.h"
#include "services/schemas/InboxServiceModel.fwd.h"

namespace Menu::Rewards {

using trivanta::services::inbox::model::MailHeader;

struct MailText {
    std::string subject, body;
};
/// The letter's text in full, or that it can't be shown. Unless its header names a template, that is the header's
/// subject and `body`.
Engine::Task<MailText> WriteMail(MailHeader header, std::string body);
/// The subject for the list. Nothing when its template can't be had.
Engine::Task<std::optional<std::string>> WriteSubject(MailHeader header);

/// Puts the values, which are separated by "#", into the text's places in order. Places without a value become "__".
std::string FillMailPlaces(const std::string& text, const std::string& values);

}  // namespace Menu::Rewards
