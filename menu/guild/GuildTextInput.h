// `GuildTextInput`: a field for one of a guild's texts, with the number of letters and an error.
//
//     nameInput->SetKind(GuildText::Name);                      // in OnAwake
//     nameInput->Changed.Add(this, &GuildCreateController::CheckCreateButtonState);
//     nameInput->ShowError("guild_nameexist");                  // until the text changes
#pragma once

#include "engine/ui/InputField.h"
#include "foundation/Button.h"

namespace Menu::Guilds {

enum class GuildText : std::uint8_t { Name, Initial, Description };

class GuildTextInput : public Engine::Component {
public:
    /// The text or its error has changed.
    Engine::Event<> Changed;
    Engine::Event<const std::string&> EditEnded;

    void SetKind(GuildText newKind);
    const std::string& GetText() const { return inputField->GetText(); }
    /// Also shows an error in the text.
    void SetText(const std::string& text) { inputField->SetText(text); }
    void Clear();
    bool HasError() const { return !errorText->GetText().empty(); }
    /// `key`: that of the error's text.
    void ShowError(const char* key);
    void ShowErrorText(const std::string& text);
    /// Lets a button be pressed while nothing is wrong.
    void Allow(Foundation::Button& button) const;

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    void Validate(const std::string& text);
    void ShowLength(const std::string& text);

    GuildText kind = GuildText::Name;
    Engine::Ref<Engine::InputField> inputField;
    Engine::Ref<Engine::Text> labelText, errorText, countText;
};

}  // namespace Menu::Guilds
