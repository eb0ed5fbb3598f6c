/*
 * Joins the general settings and the linked accounts in one page. Settings go through tables of
 * rows that tie a button to a stored value: OnAwake makes them follow the buttons and Fill shows
 * what is stored. Accounts are read from the server at each showing, and LoadBindStatus sets their
 * labels; ChangeBinding connects or disconnects one and then has the status read again. Rows and
 * buttons are paired by index throughout.
 */
#include "menu/shell/settings/GeneralSettingsController.h"

#include <algorithm>

#include "client/session/Matches.h"
#include "client/texts/Translation.h"
#include "engine/core/ScopeGuard.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/ResourceManager.h"

namespace Menu::Shell {

using namespace Client;
using Engine::Task;

FOUNDATION_PAGE("settings/general", GeneralSettingsController);
ENGINE_SHEET(GeneralSettingsController,
             "([_ / ('@setting_graphic':1 graphicRadioButton:480) / _ / "
             "('@setting_camera':1 cameraDistanceRadioButton:480) / _ / "
             "('@settings_language':1 languageRadioButton:480) / _ / "
             "('@setting_outline':1 outlineSwitchToggleButton) / _ / "
             "('@setting_shadow':1 shadowSwitchToggleButton) / _]:1 "
             "[_ / ('@setting_framerate':1 highFrameRateSwitchToggleButton) / _ / "
             "('@setting_damagetext':1 damageTextSwitchToggleButton) / _ / "
             "('@setting_target':1 targetInfoSwitchToggleButton) / _]:1):1 / "
             "['@settings_accounts' _:24 (facebookButton+facebookLoading):300 (googleButton+googleLoading):300 "
             "(appleButton+appleLoading):300 _ logOutButton'@settings_logout']");

static constexpr SettingRow<int> languageRow = SETTING_ROW(languageRadioButton, language, SetLanguage);

// What sets one account apart: its three field names in the template, its type, the name shown
// while it isn't bound, and the function that connects it.
struct GeneralSettingsController::AccountRow {
    const char *button, *label, *loading;
    AccountType type;
    const char* name;
    Task<bool> (*bind)();
};
// The order is that of accounts, and OnAwake wires the buttons by the same numbers. Apple has no
// function to connect with, so index 2 must not be passed to ChangeBinding while it is null; its
// button is hidden and gets no handler.
const GeneralSettingsController::AccountRow GeneralSettingsController::accountRows[3] = {
    {"facebookButton", "facebookLabel", "facebookLoading", AccountType::Facebook, "Facebook",
     &SessionData::LoginFacebook},
    {"googleButton", "googleLabel", "googleLoading", AccountType::Google, "Google", &SessionData::LoginGoogle},
    {"appleButton", "appleLabel", "appleLoading", AccountType::Apple, "Game Center", nullptr},
};

void GeneralSettingsController::Fields(Engine::FieldList& f) {
    SettingsPage::Fields(f);
    for (std::size_t i = 0; i < choices.size(); ++i) f(GeneralChoices[i].field, choices[i]);
    f(languageRow.field, languageRadioButton);
    for (std::size_t i = 0; i < switches.size(); ++i) ListSwitch(f, GeneralSwitches[i], switches[i]);
    // These may be missing from a template and stay null, which is why OnAwake and Fill test each
    // of them.
    for (std::size_t i = 0; i < unheeded.size(); ++i) f.Optional(UnheededSwitches[i].field, unheeded[i]);
    for (std::size_t i = 0; i < accounts.size(); ++i) {
        const AccountRow& row = accountRows[i];
        f(row.button, accounts[i].button).Optional(row.label, accounts[i].label);
        f(row.loading, accounts[i].loading);
    }
    f("logOutButton", logOutButton);
}

void GeneralSettingsController::CompletePlainly() {
    for (std::size_t i = 0; i < switches.size(); ++i) FindSwitch(GeneralSwitches[i], switches[i]);
    // Choices and words are paired by index, so a new choice needs its words at the same place.
    for (std::size_t i = 0; i < choices.size(); ++i) choices[i]->AddPlainChoices(GeneralChoiceWords[i]);
    languageRadioButton->AddPlainChoices({"settings_english", "settings_indonesian"});
}

// ---- What is stored ----

void GeneralSettingsController::OnAwake() {
    for (std::size_t i = 0; i < switches.size(); ++i) GeneralSwitches[i].Follow(*switches[i]);
    for (std::size_t i = 0; i < unheeded.size(); ++i) {
        if (unheeded[i]) UnheededSwitches[i].Follow(*unheeded[i]);
    }
    for (std::size_t i = 0; i < choices.size(); ++i) GeneralChoices[i].Follow(*choices[i]);
    languageRow.Follow(*languageRadioButton);
    for (Account& account : accounts) {
        // Templates need not name the label; the text below the button then serves. This must come
        // before SetBusy, which uses the label.
        if (!account.label) account.label = account.button->FindBelow<Engine::Text>(true);
        account.SetBusy(false);
    }
    Foundation::ActionSlot::Bind(*this, accounts[0].button, &GeneralSettingsController::OnFacebookPressed);
    Foundation::ActionSlot::Bind(*this, accounts[1].button, &GeneralSettingsController::OnGooglePressed);
    Foundation::ActionSlot::Bind(*this, logOutButton, &GeneralSettingsController::OnLogoutPressed);
    accounts[2].button->Hide();
}

void GeneralSettingsController::Fill() {
    for (std::size_t i = 0; i < switches.size(); ++i) GeneralSwitches[i].Show(*switches[i]);
    for (std::size_t i = 0; i < unheeded.size(); ++i) {
        if (unheeded[i]) UnheededSwitches[i].Show(*unheeded[i]);
    }
    for (std::size_t i = 0; i < choices.size(); ++i) GeneralChoices[i].Show(*choices[i]);
    languageRow.Show(*languageRadioButton);
}

// ---- Accounts ----

void GeneralSettingsController::OnShow(const std::string& path, const Foundation::ScreenData& data) {
    // The base page goes first; the accounts are read on top of what it does for each showing.
    SettingsPage::OnShow(path, data);
    // Bound to this showing, and kept in reading so that ChangeBinding can ask for the same work
    // again.
    reading.Begin(GetShowing(), [this] { return LoadBindStatus(); });
}

// The label and the loading sign take turns in the same place, so exactly one of them is on.
void GeneralSettingsController::Account::SetBusy(bool busy) const {
    loading->SetActive(busy);
    label->SetEnabled(!busy);
}

Task<> GeneralSettingsController::LoadBindStatus() {
    const auto bound = co_await SessionData::GetBindStatus();
    // Ended only when the status came; a failed read leaves it open.
    if (bound) reading.End();
    for (std::size_t i = 0; i < accounts.size(); ++i) {
        const AccountRow& row = accountRows[i];
        // If only Google is bound, its label becomes the translated "Unbind" and Facebook's reads
        // "Facebook". An empty list is a good answer and gives each account its name, whereas a
        // failed read leaves the labels as they were. In both cases the loading sign goes.
        const bool isBound = bound && std::ranges::find(*bound, row.type) != bound->end();
        if (bound) accounts[i].label->SetText(isBound ? Client::Translate("Unbind") : row.name);
        accounts[i].SetBusy(false);
    }
}

/// If the accounts couldn't be read, the button can't know whether to connect or to disconnect. The player has seen the
/// error, and can try again.
Task<> GeneralSettingsController::ChangeBinding(std::size_t index) {
    const AccountRow& row = accountRows[index];
    accounts[index].SetBusy(true);
    // Ends the busy state on every way out, the early return included. It holds a reference and
    // not a bare this, as the page may be destroyed during the awaits.
    const Engine::ScopeGuard ready([page = Engine::Ref<GeneralSettingsController>(this), index] {
        if (page) page->accounts[index].SetBusy(false);
    });
    // Asked afresh rather than taken from the label, which may be out of date if the account was
    // changed elsewhere.
    const auto bound = co_await SessionData::GetBindStatus();
    if (!bound) co_return;
    const bool isBound = std::ranges::find(*bound, row.type) != bound->end();
    // Only the chosen call is made. Its result is not looked at: the reading that follows sets the
    // label from the real status, whether the change went through or not.
    co_await (isBound ? SessionData::UnbindAccount(row.type) : row.bind());
    co_await reading.Again();
}

Task<> GeneralSettingsController::OnLogoutPressed() {
    // If the logout fails, the player stays on this page with the session as it was.
    if (!co_await SessionData::Logout()) co_return;
    // Cleared before the login scene loads, so that the mark doesn't pass to whoever logs in next.
    SessionData::ClearIsBattleDone();
    Forget(Foundation::ResourceManager::LoadScene(Foundation::AssetSource::AssetBundle, "scene/login"));
}

}  // namespace Menu::Shell
