/*
 * Checks a guild text each time it changes, by the rules of its kind, and shows its length and the
 * first fitting error. The error label itself is the state: HasError and Allow only ask whether it
 * is empty. An error set from outside therefore blocks a button just like one found by Validate.
 * Changed is raised after the label is written, so listeners can ask HasError at once.
 */
#include "menu/guild/GuildTextInput.h"

#include <array>

#include "client/texts/LocalizedData.h"
#include "engine/core/AtOrNone.h"
#include "engine/core/Utf8.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "services/clients/Validator.h"

namespace Menu::Guilds {

using Client::LocalizedData::GetLocalizedValue;
using Engine::Color;
using Services::NameInvalidState;

ENGINE_COMPONENT(GuildTextInput);
ENGINE_SHEET(GuildTextInput, "(labelText _ countText) / inputField'' / errorText:72");

namespace {

struct Rules {
    const char* title;
    int longest;
    NameInvalidState (*validate)(std::string_view text);
    /// By `NameInvalidState`, from `NameEmpty` on.
    std::array<const char*, 6> errors;
};
constexpr std::array<Rules, 3> KindRules{{
    {"guild_name",
     Services::Validator::LongestName,
     &Services::Validator::ValidateName,
     {"guild_errornameempty", "guild_errornamelength", "guild_errornamelength", "guild_errornamespace",
      "guild_errornamechar", "guild_errornamechar"}},
    {"guild_initial",
     4,
     &Services::Validator::ValidateGuildInitial,
     {"guild_errorinitialempty", "guild_errorinitiallength", nullptr, nullptr, "guild_errorinitialchar",
      "guild_errorinitialchar"}},
    {"guild_description",
     512,
     &Services::Validator::ValidateDescription,
     {nullptr, "guild_errordescriptionlength", nullptr, nullptr, "guild_errordescriptionchar",
      "guild_errordescriptionchar"}},
}};

}  // namespace

void GuildTextInput::OnCreated() {
    inputField->ValueChanged.Add(this, &GuildTextInput::Validate);
    inputField->EditEnded.Add(this, [this](const std::string& text) { EditEnded.Raise(text); });
    errorText->SetColor(Engine::Palette::Bad);
    errorText->SetText("");
    // Writes the title and the count for the present kind, so the field is complete even if nobody
    // sets another.
    SetKind(kind);
}

void GuildTextInput::SetKind(GuildText newKind) {
    kind = newKind;
    labelText->SetText(GetLocalizedValue(KindRules.at(std::size_t(kind)).title));
    // Only the count is renewed; text already entered isn't checked by the new rules until it
    // changes.
    ShowLength(GetText());
}

void GuildTextInput::Clear() {
    inputField->SetText("");
    // Emptying the field can run Validate, which reports an empty name or initial as an error. It
    // is wiped afterwards, so a cleared field starts without one.
    errorText->SetText("");
    ShowLength("");
    Changed.Raise();
}

void GuildTextInput::ShowError(const char* key) { ShowErrorText(GetLocalizedValue(key)); }
void GuildTextInput::ShowErrorText(const std::string& text) {
    // Stays until Validate, Clear or another error overwrites it.
    errorText->SetText(text);
    Changed.Raise();
}

void GuildTextInput::Allow(Foundation::Button& button) const { button.SetTakesInput(!HasError()); }

void GuildTextInput::Validate(const std::string& text) {
    const Rules& rules = KindRules.at(std::size_t(kind));
    // NameEmpty is 1 and finds the first key. A valid text gives -1, which is outside the array
    // and yields no error.
    const auto* error = Engine::AtOrNone(rules.errors, int(rules.validate(text)) - 1);
    // A null key means that this kind has no text for that state, so an empty description shows no
    // error.
    errorText->SetText(error && *error ? GetLocalizedValue(*error) : "");
    ShowLength(text);
    Changed.Raise();
}

void GuildTextInput::ShowLength(const std::string& text) {
    const int length = Engine::CountUnits(text), longest = KindRules.at(std::size_t(kind)).longest;
    countText->SetText(fmt::format("{}/{}", length, longest));
    // The limit itself is still allowed: an initial at 4/4 keeps the usual colour, and 5/4 turns
    // red.
    countText->SetColor(length > longest ? Color::FromBytes(244, 95, 95) : Color::FromBytes(226, 212, 238));
}

void GuildTextInput::Fields(Engine::FieldList& f) {
    f("inputField", inputField)("labelText", labelText)("errorText", errorText)("countText", countText);
}

}  // namespace Menu::Guilds
