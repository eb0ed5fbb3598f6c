// `GeneralSettingsController`: the settings for graphics, language, and the accounts that the player signs in with. The
// settings in a battle are in battle/hud/settings.
#pragma once

#include <array>

#include "client/session/Login.h"
#include "foundation/Button.h"
#include "menu/shell/settings/SettingsPage.h"
#include "menu/widgets/Reading.h"

namespace Menu::Shell {

class GeneralSettingsController : public SettingsPage {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void Fill() override;

private:
    using AccountType = Client::SessionData::AccountType;
    struct AccountRow;
    /// The button that connects an account with the player's, or disconnects it.
    struct Account {
        Engine::Ref<Foundation::Button> button;
        Engine::Ref<Engine::Text> label;
        Engine::Ref<Engine::SceneObject> loading;
        void SetBusy(bool busy) const;
    };

    Engine::Task<> LoadBindStatus();
    Engine::Task<> ChangeBinding(std::size_t index);
    Engine::Task<> OnFacebookPressed() { return ChangeBinding(0); }
    Engine::Task<> OnGooglePressed() { return ChangeBinding(1); }
    Engine::Task<> OnLogoutPressed();

    static const AccountRow accountRows[3];

    std::array<Switch, std::size(Client::GeneralSwitches)> switches;
    std::array<Switch, std::size(Client::UnheededSwitches)> unheeded;
    std::array<Engine::Ref<Foundation::RadioButton>, std::size(Client::GeneralChoices)> choices;
    Engine::Ref<Foundation::RadioButton> languageRadioButton;
    std::array<Account, 3> accounts;
    Engine::Ref<Foundation::Button> logOutButton;
    Reading reading;
};

}  // namespace Menu::Shell
