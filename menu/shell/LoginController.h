// `LoginController`: the login scene. It resumes the last session or lets the player sign in, greets by name, and
// leads to the menus.
#pragma once

#include <map>

#include "engine/animation/Animator.h"
#include "engine/device/SignIn.h"
#include "engine/ui/Text.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuManager.h"
#include "foundation/ToggleButton.h"
#include "services/clients/ids/AccountType.h"

namespace Menu::Shell {

/// The attribution service's token for each way to sign in. A setting of the build: see app/BuildSettings.cpp.
inline std::map<Services::AccountType, std::string> attributionTokens;

/// The layout with the ways to sign in.
class LoginCanvas : public Engine::Component, public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;
    /// Disables the buttons to sign in until the end of the scope.
    auto Rest() {
        SetInput(false);
        return Engine::ScopeGuard([self = Engine::Ref(this)] {
            if (self) self->SetInput(true);
        });
    }

    Engine::Ref<Foundation::Button> facebookLoginButton, googleLoginButton, guestLoginButton, appleLoginButton;
    /// Switched on when the player has accepted the terms.
    Engine::Ref<Foundation::ToggleButton> termsAndConditionsToggle;
    Engine::Ref<Foundation::Button> termsAndConditions;
    Engine::Ref<Engine::Text> tncInfoText;

private:
    void SetInput(bool on);
};

/// The part that greets the player after sign-in.
class WelcomeCanvas : public Engine::Component {
public:
    void Fields(Engine::FieldList& f) override;
    void SetInput(bool on);

    Engine::Ref<Engine::Text> welcomingText;
    Engine::Ref<Foundation::Button> startButton, logoutButton;
    Engine::Ref<Engine::Animator> startButtonAnimator;
};

class LoginController : public Foundation::MenuManager, public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void BackOnRoot() override;

private:
    using AccountType = Services::AccountType;

    Engine::Task<> AutoLogin();
    Engine::Task<> LoginFacebook() { return LoginWith(AccountType::Facebook); }
    Engine::Task<> LoginGoogle() { return LoginWith(AccountType::Google); }
    /// Not used: this build has no sign-in with that service.
    Engine::Task<> LoginApple();
    Engine::Task<> LoginGuest();
    Engine::Task<> LoginWith(AccountType account);
    Engine::Task<> Login(AccountType accountType, std::string token);
    Engine::Task<> LoginFailed(AccountType accountType, std::string reason);
    /// Whether the player has accepted the terms, now or earlier.
    Engine::Task<bool> PassTerms();

    /// By name, as soon as it can be read.
    Engine::Task<> Greet();
    Engine::Task<> WelcomeLayout();
    void LoginLayout();
    Engine::Task<> OnStartPressed();
    Engine::Task<> OnLogoutPressed();

    Engine::Ref<LoginCanvas> loginCanvas;
    Engine::Ref<WelcomeCanvas> welcomeCanvas;
    Engine::Ref<Foundation::Busy> loading;
    Foundation::ActionSlot signingIn, leaving;
    int currAccountType = -1;  // the way of the last sign-in; -1 for a resumed session
};

}  // namespace Menu::Shell
