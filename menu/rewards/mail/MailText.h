// What letters say: templates with places in braces, filled with what came along.
#pragma once

#include <string>

#include "engine/core/Task.h"
#include "services/schemas/InboxServiceModel.fwd.h"

namespace Menu::Rewards {

using trivanta::services::inbox::model::MailHeader;

struct MailText {
    std::string subject, body;
};
/// The header's own subject and this body, unless it names a template.
Engine::Task<MailText> WriteMail(MailHeader header, std::string body);
/// As the list shows it.
Engine::Task<std::string> WriteSubject(MailHeader header);

/// Puts the values, which "#" parts, in the places of the text, one after the other. "__" where there are too few.
std::string FillMailPlaces(const std::string& text, const std::string& values);

}  // namespace Menu::Rewards
