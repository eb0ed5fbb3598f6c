// Checks what a player typed before it is sent: each answers the first thing that is wrong with the text.
#pragma once

#include <string_view>

#include "services/clients/ids/NameInvalidState.h"

namespace Services::Validator {

/// The most letters that a player's or a guild's name has.
inline constexpr int LongestName = 16;
/// A player's or a guild's name.
NameInvalidState ValidateName(std::string_view name);
NameInvalidState ValidateRedemCode(std::string_view code);
/// A guild's description.
NameInvalidState ValidateDescription(std::string_view description);
NameInvalidState ValidateGuildInitial(std::string_view initial);
NameInvalidState ValidateCommonAlphaNumeric(std::string_view note);

// ---- Personal data for tournaments ----
NameInvalidState ValidateResidenceID(std::string_view id);
NameInvalidState ValidateDriverLicense(std::string_view id);
NameInvalidState ValidateStudentID(std::string_view id);
NameInvalidState ValidatePassport(std::string_view id);
NameInvalidState ValidatePhoneNumber(std::string_view number);
NameInvalidState ValidateEsportName(std::string_view name);

}  // namespace Services::Validator
