/*
 * Runs the login scene, which shows one of two canvases. OnAwake connects the buttons and resumes
 * the stored session when there is one; otherwise the player picks a way to sign in, which leads
 * through the question about the terms to Login. Both ways store the credential and the user id
 * and end in WelcomeLayout, which waits a while for the player's name. From there OnStartPressed
 * opens the menus, and OnLogoutPressed goes back to LoginLayout.
 */
#include "menu/shell/LoginController.h"

#include "client/AudioEvent.h"
#include "client/ClientResourceManager.h"
#include "client/SceneSounds.h"
#include "client/analytics/DataCollection.h"
#include "client/session/Account.h"
#include "client/session/Login.h"
#include "client/session/Matches.h"
#include "client/session/Tutorial.h"
#include "client/settings/PersistentLocalData.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/audio/Sound.h"
#include "engine/core/Log.h"
#include "engine/device/Analytics.h"
#include "engine/device/Device.h"
#include "engine/device/DeviceInfo.h"
#include "engine/device/StoredValues.h"
#include "engine/ui/Sheet.h"
#include "foundation/CanvasOrder.h"
#include "menu/shell/AskToQuit.h"
#include "menu/shell/LoginNotices.h"
#include "menu/widgets/ErrorPopup.h"
#include "menu/widgets/OpenScene.h"
#include "services/clients/Credential.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/LoginServiceModel.pb.h"

namespace Menu::Shell {

using namespace Client;
using Engine::Task;
using LocalizedData::GetLocalizedValue;
using Services::AccountType;

ENGINE_COMPONENT(LoginCanvas);
ENGINE_COMPONENT(WelcomeCanvas);
ENGINE_COMPONENT(LoginController);
ENGINE_SHEET(LoginCanvas,
             "_ / _ #'<size=110>Trivanta' _ / _ / "
             "_ [guestLoginButton'@login_guest'! / googleLoginButton'Google' / facebookLoginButton'Facebook']:560 _ / "
             "_ / _ termsAndConditionsToggle (tncInfoText+termsAndConditions''):600 _");
ENGINE_SHEET(
    WelcomeCanvas,
    "_ / _ #'<size=110>Trivanta' _ / _ welcomingText _ / _ / _ [startButton'@login_start'! / logoutButton'@login_logout']:560 _ / _");
ENGINE_SHEET(LoginController, "loginCanvas+welcomeCanvas");

namespace {

constexpr const char* LastUserId = "last_user_id";
constexpr const char* Highlight = "<color=#78C8C8>";

void StoreLastUser(int userId) {
    Engine::StoredSettings().SetInt(LastUserId, userId);
    Engine::StoredSettings().Save();
}

}  // namespace

void LoginCanvas::Fields(Engine::FieldList& f) {
    f("facebookLoginButton", facebookLoginButton)("googleLoginButton", googleLoginButton);
    f("guestLoginButton", guestLoginButton)("appleLoginButton", appleLoginButton);
    f("termsAndConditionsToggle", termsAndConditionsToggle)("termsAndConditions", termsAndConditions);
    f("tncInfoText", tncInfoText);
}

/// The terms are opened by touching the words that name them.
void LoginCanvas::CompletePlainly() {
    // The text overlaps the button, so touches have to pass through it. The button's own image is
    // made fully transparent, and only the words are seen.
    tncInfoText->SetTakesTouches(false);
    termsAndConditions->Get<Engine::Image>()->SetColor({0, 0, 0, 0});
}

void LoginCanvas::SetInput(bool on) {
    for (const auto& button : {facebookLoginButton, googleLoginButton, guestLoginButton, appleLoginButton}) {
        button->SetTakesInput(on);
    }
}

void WelcomeCanvas::Fields(Engine::FieldList& f) {
    f("welcomingText", welcomingText)("startButton", startButton)("logoutButton", logoutButton);
    // Optional, since the sheet above has no animator; OnStartPressed checks for it.
    f.Optional("startButtonAnimator", startButtonAnimator);
}

void WelcomeCanvas::SetInput(bool on) {
    for (const auto& button : {startButton, logoutButton}) button->SetTakesInput(on);
}

/// The land that lies behind the home screen is seen here first.
void LoginController::CompletePlainly() {
    Engine::SceneObject& ground = Engine::SceneObject::Create("ground", &GetObject());
    // A canvas with a sorting order of its own puts the picture into the background, wherever it
    // stands among the children.
    ground.Add<Engine::Canvas>().SetOverridesSorting(true);
    ground.Get<Engine::Canvas>()->SetSortingOrder(Foundation::CanvasOrder::Background);
    auto& image = ground.Add<Engine::Image>();
    image.SetSprite(Client::ClientResourceManager::LoadSprite("background/bghome", "BGHome"));
    image.SetCovers(true);
    // The picture covers the whole screen and would otherwise catch touches.
    image.SetTakesTouches(false);
    ground.GetRect()->Stretch();
}

void LoginController::Fields(Engine::FieldList& f) {
    MenuManager::Fields(f);
    f("loginCanvas", loginCanvas)("welcomeCanvas", welcomeCanvas)("loading", loading);
}

void LoginController::OnAwake() {
    signingIn.Add(*this, loginCanvas->facebookLoginButton, &LoginController::LoginFacebook)
        .Add(*this, loginCanvas->googleLoginButton, &LoginController::LoginGoogle)
        .Add(*this, loginCanvas->guestLoginButton, &LoginController::LoginGuest)
        .Add(*this, loginCanvas->appleLoginButton, &LoginController::LoginApple);
    loginCanvas->termsAndConditions->ButtonUp.Add(this, [] { ShowTermsAndConditions(); });
    leaving.Add(*this, welcomeCanvas->logoutButton, &LoginController::OnLogoutPressed);
    // OnStartPressed plays a sound of its own. It is tied to ButtonDown, so it begins at the touch
    // and not at the release.
    Client::ButtonSFX::Silence(*welcomeCanvas->startButton);
    welcomeCanvas->startButton->ButtonDown.Add(this, [this] { leaving.Run([this] { return OnStartPressed(); }); });
    loginCanvas->googleLoginButton->Show();
    loginCanvas->appleLoginButton->Hide();
    welcomeCanvas->GetObject().SetActive(false);
    // Without a stored credential nothing runs here, and the login canvas stays as it is.
    if (Services::Credential::Load()) signingIn.Run([this] { return AutoLogin(); });
    SessionData::ClearIsBattleDone();
    loginCanvas->tncInfoText->SetText(GetLocalizedValue("login_tncinfo") + " " + Highlight + "<u>" +
                                      GetLocalizedValue("login_tnc"));
}

void LoginController::BackOnRoot() { Forget(AskToQuit()); }

// ---- Signing in ----

Task<> LoginController::AutoLogin() {
    loginCanvas->GetObject().SetActive(false);  // it is for those who have no account yet
    SessionData::Found<SessionData::LoginModel::SessionInfo> session;
    do {
        // The guard belongs to one round of the loop, so the indicator ends before AskToTryAgain
        // in the condition opens its popup. The loop repeats only when the answer is unknown and
        // the player wants another try; a refused session ends it.
        const auto busy = loading->Begin();
        session = co_await SessionData::AutoLogin();
    } while (session.IsUnknown() && co_await AskToTryAgain());
    if (!session) co_return LoginLayout();  // he has read why, or wants to sign in anew
    const auto busy = loading->Begin();
    Services::Credential::New(session->user_id(), session->session_key());
    Forget(Services::LoginService::Instance().Device());
    StoreLastUser(session->user_id());
    co_await WelcomeLayout();
}

Task<bool> LoginController::PassTerms() {
    Foundation::ToggleButton& accepted = *loginCanvas->termsAndConditionsToggle;
    // The popup appears only when the toggle is off. Acceptance is kept in the toggle, so a second
    // attempt doesn't ask again until LoginLayout clears it.
    if (!accepted.GetValue() && !co_await AskToAcceptTerms()) co_return false;
    loginCanvas->termsAndConditionsToggle->SetValue(true);
    co_return true;
}

Task<> LoginController::LoginWith(AccountType account) {
    if (!co_await PassTerms()) co_return;
    const auto result = co_await Engine::Device::Current().signIn.SignInWith(Engine::SignInProvider(account));
    Engine::Log::Info("Login{} Authenticate callback success {}", TextOf(account), result.succeeded);
    if (result.succeeded) {
        co_await Login(account, result.token);
    } else {
        co_await LoginFailed(account, result.reason);
    }
}

Task<> LoginController::LoginApple() { co_await PassTerms(); }

Task<> LoginController::LoginGuest() {
    if (!co_await PassTerms() || !co_await AskToPlayAsGuest()) co_return;
    // The device's own id serves as the token, so no sign-in provider is asked.
    co_await Login(AccountType::Guest, Engine::ThisDevice().uniqueId);
}

Task<> LoginController::Login(AccountType accountType, std::string token) {
    // Both guards last until this task ends, including the wait in WelcomeLayout. An early return
    // gives the buttons back as well.
    const auto busy = loading->Begin();
    const auto resting = loginCanvas->Rest();
    const auto session = co_await SessionData::Login(accountType, std::move(token));
    if (!session) co_return;
    Services::Credential::New(session->user_id(), session->session_key());
    Forget(Services::LoginService::Instance().Device());
    // Looking it up with find adds no entry for an account type without a token; such a sign-in
    // just isn't tracked.
    const auto attribution = attributionTokens.find(accountType);
    if (attribution != attributionTokens.end()) Engine::Device::Current().analytics.Track(attribution->second);
    // Has to come before StoreLastUser, which overwrites the value compared here. If 7 is stored
    // and 9 signs in, the local data is cleared; if 7 signs in again, it is kept.
    if (Engine::StoredSettings().GetInt(LastUserId) != session->user_id()) PersistentLocalData::ClearData();
    StoreLastUser(session->user_id());
    currAccountType = static_cast<int>(accountType);
    co_await WelcomeLayout();
}

Task<> LoginController::LoginFailed(AccountType accountType, std::string reason) {
    DataCollection::LoginFailed(accountType);
    co_await ShowErrorPopup(Client::Say("Login {0} failed. {1}", TextOf(accountType), reason));
}

// ---- The two layouts ----

Task<> LoginController::Greet() {
    const auto greet = [this](const std::string& name) {
        // The name stands inside colour markup, so it goes through Plain first.
        welcomeCanvas->welcomingText->SetText(GetLocalizedValue("login_welcomeinfo") + " " + Highlight +
                                              Engine::Text::Plain(name) + "</color>");
    };
    greet("");  // so that nothing below moves when the name comes
    const int player = Services::Credential::Current().UserId();
    constexpr int Tries = 10;  // lost answers don't count
    // Ends after ten answers without a name, or once another user id is current. With 3 lost
    // requests and 10 nameless answers it asks 13 times, pausing a second after each; lost
    // requests alone don't end it.
    for (int answers = 0; answers < Tries && Services::Credential::Current().UserId() == player;) {
        const auto account = co_await SessionData::AskForAccount(player, true);
        if (account && !account->public_info().user_name().empty()) co_return greet(account->public_info().user_name());
        if (!account.IsUnknown()) ++answers;
        co_await Engine::GameSeconds(1);
    }
}

Task<> LoginController::WelcomeLayout() {
    SessionData::ClearMascotData();  // it greets whoever signs in
    loginCanvas->GetObject().SetActive(false);
    const Task<> greeting = Greet();
    constexpr int Longest = 10;  // seconds until he can go on without having been called by name
    int waited = 0;
    // Waits at least one second, then until the name is there, but for ten rounds at most: after
    // the tenth, waited is 10 and the condition fails. A name that comes after 2.5 seconds is
    // noticed at the third look.
    do co_await Engine::GameSeconds(1);
    while (!greeting.IsDone() && ++waited < Longest);
    Forget(SessionData::GetTutorialState(false));  // loaded early for the menus
    welcomeCanvas->GetObject().SetActive(true);
    DataCollection::Join();
    DataCollection::LoginApp(currAccountType);
}

void LoginController::LoginLayout() {
    welcomeCanvas->GetObject().SetActive(false);
    loginCanvas->GetObject().SetActive(true);
    // Whoever signs in next has to accept the terms anew.
    loginCanvas->termsAndConditionsToggle->SetValue(false);
    // OnLogoutPressed switched these buttons off; without this they would be dead at the next
    // welcome.
    welcomeCanvas->SetInput(true);
}

Task<> LoginController::OnStartPressed() {
    Forget(SessionData::GetTesterStatus());  // loaded early for the menus
    if (welcomeCanvas->startButtonAnimator) welcomeCanvas->startButtonAnimator->SetBool("IsStartGame", true);
    // Both buttons are off from here on, so that a logout can't cross the start. They come back
    // only if the scene doesn't open.
    welcomeCanvas->SetInput(false);
    Engine::Sound::Post(AudioEvent::Login::Start, GetObject());
    // Leaves time for the animation and the sound before the scene changes.
    co_await Engine::RealTime(1300);
    welcomeCanvas->logoutButton->Hide();
    welcomeCanvas->startButton->Hide();
    // When the menus are open, nothing is left to do here. Otherwise the buttons return and the
    // player can try again.
    if (co_await OpenScene("scene/menu")) co_return;
    for (const auto& button : {welcomeCanvas->logoutButton, welcomeCanvas->startButton}) button->Show();
    welcomeCanvas->SetInput(true);
}

Task<> LoginController::OnLogoutPressed() {
    // Input stays off during the request; LoginLayout turns it on again.
    welcomeCanvas->SetInput(false);
    const auto busy = loading->Begin();
    co_await SessionData::Logout();
    SessionData::ClearIsBattleDone();
    LoginLayout();
}

}  // namespace Menu::Shell
