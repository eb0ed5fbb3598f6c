/*
 * A reply with a session goes through Check and then Open, which hands Ask the rule and a
 * callback; that one sets up a listener which loads the shop's products once the caller has made a
 * credential. Other accounts are added and removed through Bind, which drops the cached list of
 * them. Whether the player is a tester is kept twice: in a cell that asks the back end, and in a
 * flag that can be read without waiting.
 */
#include "client/session/Login.h"

#include "client/analytics/DataCollection.h"
#include "client/session/Insist.h"
#include "client/session/SessionData.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/core/Message.h"
#include "engine/device/Device.h"
#include "engine/device/SignIn.h"
#include "services/clients/AccountService.h"
#include "services/clients/DataService.h"
#include "services/clients/IAPService.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/DataServiceModel.pb.h"
#include "services/schemas/LoginServiceModel.pb.h"

namespace Client::SessionData {

namespace {

using Engine::SignInProvider;
using SessionReply = Reply<LoginModel::SessionInfo>;

const Rule SignInRule{.codes = {0, 1}, .messageFirst = true};

Cell<Found<std::vector<AccountType>>> BindedAccount(10);
Cell<Found<bool>> testerAccount(10);

/// Asks for the products of the shop for real money as soon as the player has signed in.
void LoadProducts(const Credential& credential) {
    // A change to an empty credential leaves the listener waiting; the first real one uses it up,
    // so the products are asked for once.
    if (!credential) return;
    Credential::CredentialChanged.Remove(&LoadProducts);
    Engine::Forget(IAPService::Instance().GetIAPList(Platform::GooglePlay));
}
// Removes before it adds, so that two sign-ins before a credential comes leave one listener, not
// two.
void AwaitCredential() {
    Credential::CredentialChanged.Remove(&LoadProducts);
    Credential::CredentialChanged.Add(&LoadProducts);
}

// A sign-in that never led to a credential would otherwise leave its listener registered.
void EndWaiting() { Credential::CredentialChanged.Remove(&LoadProducts); }
ENGINE_PHASE(Engine::Phase::Teardown, EndWaiting);
// The flag is a plain global without a user's key, unlike the cells, so it needs a reset of its
// own.
const PlayersOwn loginMemory([] { TesterAccount = false; });

/// A session without a user counts as no answer.
SessionReply Check(SessionReply reply) {
    // This has to come first: it can turn a good reply into an unanswered one, which the next line
    // must then see.
    if (Judge(Hear(reply), SignInRule) == Verdict::Good && reply.message.user_id() == 0) reply.status = noAnswer;
    if (!IsAnswered(reply)) reply.read = "Login";  // he has lost nothing, and may just try again
    return reply;
}
Task<Found<LoginModel::SessionInfo>> Open(SessionReply reply) {
    return Ask(std::move(reply), SignInRule, AwaitCredential);
}

/// With a message, it is the code's text that tells what the matter is, and with which account.
Task<bool> Bind(Task<Reply<LoginModel::BindInfo>> answer, std::string name) {
    const auto reply = co_await std::move(answer);
    // Dropped only after the answer, and whatever it says: a list read while the request was under
    // way may be out of date.
    BindedAccount.Invalidate();
    // Status 200 alone isn't success: with a text in `message` the change counts as failed. The
    // player is shown the text for the code, not that message.
    if (reply.status == 200 && !reply.message.message().empty()) {
        co_await ShowError(reply.message.response_code(), {name});
        co_return false;
    }
    co_return co_await Succeeded(reply);
}

}  // namespace

Task<Found<LoginModel::SessionInfo>> Login(AccountType accountType, std::string token) {
    auto reply = Check(co_await LoginService::Instance().Login(accountType, token));
    Engine::Log::Info("login {} | {}", TextOf(accountType), Engine::MessageText(reply.message));
    // Has to stand before Open, which takes the reply over.
    if (Judge(Hear(reply), SignInRule) != Verdict::Good) DataCollection::LoginFailed(accountType);
    co_return co_await Open(std::move(reply));
}

Task<Found<LoginModel::SessionInfo>> Login(GameCenterAuth player) {
    auto reply = Check(co_await LoginService::Instance().Login(player));
    Engine::Log::Info("login apple {}", Engine::MessageText(reply.message));
    co_return co_await Open(std::move(reply));
}

Task<Found<LoginModel::SessionInfo>> AutoLogin() {
    // Check runs within each attempt, so that a session without a user fails `isGood` just as
    // silence does.
    const auto ask = []() -> Task<SessionReply> { co_return Check(co_await LoginService::Instance().AutoLogin()); };
    const auto isGood = [](const SessionReply& reply) { return Judge(Hear(reply), SignInRule) == Verdict::Good; };
    auto reply = co_await Insist(ask, isGood, OneByOne);
    // Leaves before Open, so silence stays unknown; an answered refusal goes through Open and ends
    // as None instead.
    if (!IsAnswered(reply)) co_return {};
    const auto session = co_await Open(std::move(reply));
    co_return session ? session : session.None();
}

Task<bool> Logout() {
    // Both providers are signed out before the back end is asked, so a refusal doesn't undo that.
    Engine::Device::Current().signIn.SignOutOf(SignInProvider::Facebook);
    Engine::Device::Current().signIn.SignOutOf(SignInProvider::Google);
    return Done(Ask(AccountService::Instance().Logout(), {}, &Credential::Clear));
}

Task<Found<std::vector<AccountType>>> GetBindStatus() {
    return BindedAccount.Get(
        UserId(), [] { return LoginService::Instance().BindStatus(); },
        [](const LoginModel::BindStatus& status) {
            std::vector<AccountType> accounts;
            // The numbers are cast as they come: one that AccountType has no name for stays in the
            // list.
            for (const int account : status.bind_accounts()) accounts.push_back(AccountType(account));
            return accounts;
        });
}

// Adds the account to the present player through BindAccount; it opens no session.
Task<bool> LoginFacebook() {
    const auto account = co_await Engine::Device::Current().signIn.SignInWith(SignInProvider::Facebook);
    if (!account.succeeded) {
        co_await ShowError(Say("Login facebook failed, {0}", account.reason));
        co_return false;
    }
    co_return co_await BindAccount(AccountType::Facebook, account.token);
}

Task<bool> LoginGoogle() {
    const auto account = co_await Engine::Device::Current().signIn.SignInWith(SignInProvider::Google);
    if (!account.succeeded) co_await ShowError(Translate("Login google failed"));
    if (account.token.empty()) co_return false;  // signed in as somebody whom the provider doesn't vouch for
    co_return co_await BindAccount(AccountType::Google, account.token);
}

Task<bool> LoginApple() { return Task<bool>::Of(true); }

Task<bool> BindAccount(AccountType account, std::string token) {
    return Bind(LoginService::Instance().BindAccount(account, token), TextOf(account));
}
Task<bool> BindAccount(GameCenterAuth player) {
    return Bind(LoginService::Instance().BindAccount(player), LocalizedData::GetLocalizedValue("settings_apple"));
}
Task<bool> UnbindAccount(AccountType account) {
    return Bind(LoginService::Instance().UnbindAccount(account), TextOf(account));
}

Task<Found<DataModel::FeatureDevResult>> GetFeatureState(std::string path) {
    return Ask(DataService::Instance().Feature(path));
}

namespace {
Task<Found<bool>> AskForTester() {
    const auto reply = co_await InTime(AccountService::Instance().Tester());
    // Without an answer the flag keeps the value it had, while the caller gets unknown.
    if (reply.status == noAnswer) co_return {};
    co_return TesterAccount = *reply.data;
}
}  // namespace

// Unknown counts as no here, even if TesterAccount is still true from an earlier answer.
Task<bool> GetTesterStatus() {
    const auto isTester = co_await testerAccount.Get(UserId(), &AskForTester);
    co_return isTester ? *isTester : false;
}

}  // namespace Client::SessionData
