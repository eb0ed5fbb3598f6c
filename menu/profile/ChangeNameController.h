// `ChangeNameController`: a new name for the player, which costs an item. A name is checked while it is typed, and the
// back end is asked whether it is free when it stands.
#pragma once

#include "engine/core/RequestNumber.h"
#include "engine/ui/InputField.h"
#include "engine/ui/PlainLayout.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"

namespace Menu::Profile {

class ChangeNameController : public Foundation::MenuController, public Engine::IPlainWindow {
public:
    bool HidePreviousMenu() const override { return false; }
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    Engine::Task<void> ShowRequirement();
    void OnValueChange(const std::string& value);
    /// Whether it may be taken, as far as the back end could tell.
    Engine::Task<bool> IsFree(std::string name);
    Engine::Task<void> OnChangeUsername(std::string value);
    Engine::Task<void> OnChangePressed();

    Engine::Ref<Engine::InputField> usernameInputField;
    Engine::Ref<Engine::Text> changingRequirement, errorText;
    Engine::Ref<Engine::Image> requirementIcon;
    Engine::Ref<Foundation::Button> cancelButton, changeButton;
    Engine::RequestNumber checks;
    /// The name that was found free last.
    std::string newUsername;
};

}  // namespace Menu::Profile
