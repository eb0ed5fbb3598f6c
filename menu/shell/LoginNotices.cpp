/*
 * Asks the questions of the login scene and shows the terms. Each popup derives from LoginNotice,
 * whose Ends ties a button to a result number, and is registered under a name. The functions at
 * the end open a popup by that name, and the three questions turn its number into yes or no. A
 * popup that is closed without a choice gives -1, which means no for the terms and the guest
 * login, but another try when the account can't be reached.
 */
#include "menu/shell/LoginNotices.h"

#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"

namespace Menu::Shell {

using Client::LocalizedData::GetLocalizedValue;
using Engine::FieldList;
using Engine::Ref;
using Engine::Text;
using Foundation::Button;
using Foundation::MenuManager;
using Foundation::ScreenData;

namespace {

// Both have to differ from -1, the result of a popup that was just closed.
constexpr int Accepted = 1, SignsInAnew = 2;

class LoginNotice : public Foundation::Popup<int> {
protected:
    LoginNotice() : Popup(-1, 50) {}
    void Ends(const Ref<Button>& button, int result) {
        // The result is copied into the handler, so each button of a popup can carry its own
        // number.
        button->ButtonUp.Add(this, [this, result] { Finish(result); });
    }
};

class TermsAndConditionsNoticePopup : public LoginNotice {
public:
    void Fields(FieldList& f) override {
        LoginNotice::Fields(f);
        f("messageText", messageText)("termsAndConditionButton", termsAndConditionButton);
        f("closeButton", closeButton)("enterButton", enterButton);
        // The sheet below has no such button, so OnShow skips it when it is null.
        f.Optional("termsAndConditionText", termsAndConditionText);
    }

protected:
    void OnShow(const ScreenData&) override {
        messageText->SetText(GetLocalizedValue("tncpopup_messageinfo"));
        for (const auto& button : {termsAndConditionButton, termsAndConditionText}) {
            // Opens the terms without ending this popup, so the player can still answer
            // afterwards.
            if (button) button->ButtonUp.Add(this, [] { ShowTermsAndConditions(); });
        }
        Ends(closeButton, -1);
        Ends(enterButton, Accepted);
    }

private:
    Ref<Text> messageText;
    Ref<Button> termsAndConditionButton, termsAndConditionText, closeButton, enterButton;
};
// The name has to match the one that AskToAcceptTerms passes to Ask.
FOUNDATION_POPUP("termsandconditionsnotice", TermsAndConditionsNoticePopup);
ENGINE_SHEET(
    TermsAndConditionsNoticePopup,
    "#'@login_tnc' _ closeButton / messageText / termsAndConditionButton'@login_tnc' enterButton'@login_accept'!");

class TermsAndConditionsPopup : public LoginNotice {
public:
    void Fields(FieldList& f) override {
        LoginNotice::Fields(f);
        f("closeButton", closeButton)("terms", terms);
    }

protected:
    void OnShow(const ScreenData&) override {
        terms->SetAlignment(Engine::Alignment::MiddleLeft);  // it is a list
        Ends(closeButton, -1);
    }

private:
    Ref<Text> terms;
    Ref<Button> closeButton;
};
FOUNDATION_POPUP("termsandconditions", TermsAndConditionsPopup);
ENGINE_SHEET(TermsAndConditionsPopup, "1300x0 #'@login_tnc' _ closeButton / terms'@tncpopup_terms'");

class GuestLoginNoticePopup : public LoginNotice {
public:
    void Fields(FieldList& f) override {
        LoginNotice::Fields(f);
        f("messageText", messageText)("closeButton", closeButton);
        f("cancelButton", cancelButton)("enterButton", enterButton);
    }

protected:
    void OnShow(const ScreenData&) override {
        messageText->SetText(GetLocalizedValue("guestloginpopup_messageinfo"));
        Ends(closeButton, -1);
        // Closing and cancelling mean the same; only enterButton lets the guest login go on.
        Ends(cancelButton, -1);
        Ends(enterButton, Accepted);
    }

private:
    Ref<Text> messageText;
    Ref<Button> closeButton, cancelButton, enterButton;
};
FOUNDATION_POPUP("guestloginnotice", GuestLoginNoticePopup);
ENGINE_SHEET(GuestLoginNoticePopup,
             "#'@login_guest' _ closeButton / messageText / cancelButton'@login_cancel' enterButton'@login_play'!");

/// Who goes back tries again, too: he has an account.
class AccountOutOfReachPopup : public LoginNotice {
public:
    void Fields(FieldList& f) override {
        LoginNotice::Fields(f);
        f("messageText", messageText)("logoutButton", logoutButton)("retryButton", retryButton);
    }

protected:
    void OnShow(const ScreenData&) override {
        messageText->SetText(GetLocalizedValue("login_outofreach"));
        // The one result for which AskToTryAgain yields false.
        Ends(logoutButton, SignsInAnew);
        Ends(retryButton, Accepted);
    }

private:
    Ref<Text> messageText;
    Ref<Button> logoutButton, retryButton;
};
FOUNDATION_POPUP("accountoutofreach", AccountOutOfReachPopup);
ENGINE_SHEET(AccountOutOfReachPopup, "messageText / logoutButton'@login_logout' retryButton'@login_retry'!");

// The name is taken by value: the coroutine keeps its own copy while the popup is open, whereas a
// reference to the caller's temporary would dangle. Results other than Accepted, such as -1, give
// false.
Engine::Task<bool> Ask(std::string popup) { co_return co_await MenuManager::ShowPopup<int>(popup) == Accepted; }

}  // namespace

Engine::Task<bool> AskToAcceptTerms() { return Ask("termsandconditionsnotice"); }
Engine::Task<bool> AskToPlayAsGuest() { return Ask("guestloginnotice"); }
Engine::Task<bool> AskToTryAgain() {
    // Tests the opposite of what Ask does: retryButton gives 1 and going back gives -1, and both
    // mean another try.
    co_return co_await MenuManager::ShowPopup<int>("accountoutofreach") != SignsInAnew;
}
// The terms ask nothing, so the caller neither waits for the popup nor gets its result.
void ShowTermsAndConditions() { Forget(MenuManager::ShowPopup<int>("termsandconditions")); }

}  // namespace Menu::Shell
