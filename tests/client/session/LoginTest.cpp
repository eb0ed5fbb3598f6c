/*
 * Checks how a session is opened, kept and ended, and how accounts of other makers are tied to it.
 * The tests make the back end or the phone's sign-in fail in set ways, then compare the requests
 * sent, the calls made on the phone and the errors shown. The main rule is the difference between
 * a refusal, which ends a login, and a bad connection, which leaves the result unknown.
 */
#include "client/session/Login.h"

#include <gmock/gmock.h>

#include "services/clients/IAPService.h"
#include "services/schemas/IAPServiceModel.pb.h"
#include "services/schemas/LoginServiceModel.pb.h"
#include "tests/client/session/SessionFixture.h"

namespace Client::SessionData {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

struct LoginTest : SessionTest {
    // Takes the calls made on the phone since the last time, so each check sees only new ones.
    std::string Calls() { return fmt::format("{}", fmt::join(phone.TakeCalls(), ", ")); }
};

TEST_F(LoginTest, OpensASession) {
    Credential::Clear();
    const auto session = Await(Login(AccountType::Guest, "me"));
    ASSERT_TRUE(session);
    EXPECT_EQ(session->user_id(), 7);
    EXPECT_EQ(TakeRequests(), "POST api/login acc=Guest&token=me");
    EXPECT_THAT(log.Lines(), ElementsAre(HasSubstr("login Guest | {\"userId\":7")));
    // The log may name the player but must not contain the key that opens the session.
    EXPECT_THAT(log.Lines()[0], Not(HasSubstr("11"))) << "the session's key";

    Credential::New(session->user_id(), session->session_key());
    // Setting the same credential twice must not ask for the products twice.
    Credential::New(session->user_id(), session->session_key());
    app.Run(0.1);
    EXPECT_EQ(TakeRequests(), "GET api/IAP/GooglePlay") << "what is sold for money, asked for once";
    EXPECT_EQ(IAPService::Instance().Products().size(), 5);

    backEnd.Fail("", {.code = 5});
    EXPECT_FALSE(Await(AutoLogin()));
    // A refused automatic login isn't reported to the phone, while one that the player started is.
    // Both show the error.
    EXPECT_EQ(Calls(), "");
    EXPECT_FALSE(Await(Login(AccountType::Guest, "me")));
    EXPECT_THAT(Calls(), HasSubstr("LoginFailed"));
    EXPECT_EQ(TakeErrors(),
              "Service Error 5\nThis account doesn't exist.\nService Error 5\nThis account doesn't exist.");
}

TEST_F(LoginTest, ABadWayDoesntSignHimOut) {
    // Two bad replies or two lost connections are followed by a good try, and a reply that never
    // seems to come is given up once. The last failure has no limit: every reply takes 11 seconds
    // and must still be accepted.
    const Peers::BackEnd::Failure failures[] = {
        {.status = 502, .times = 2}, {.delay = 1e6, .times = 1}, {.isDropped = true, .times = 2}, {.delay = 11}};
    for (const auto& failure : failures) {
        backEnd.Fail("", failure);
        EXPECT_TRUE(Await(AutoLogin())) << failure.status << " " << failure.delay;
        // The slow replies would otherwise go on after the loop.
        backEnd.Recover();
    }
    backEnd.Fail("", {.status = 503});
    // When no try succeeds the result is unknown rather than refused, and no error is shown.
    EXPECT_TRUE(Await(AutoLogin()).IsUnknown());
    EXPECT_EQ(TakeErrors(), "");
}

TEST_F(LoginTest, CredentialGoesWhenTheBackEndAgrees) {
    backEnd.Fail("POST api/account/Logout", {.message = "not now"});
    EXPECT_FALSE(Await(Logout()));
    EXPECT_TRUE(Credential::Current());
    backEnd.Recover();
    EXPECT_TRUE(Await(Logout()));
    EXPECT_FALSE(Credential::Current());
    EXPECT_EQ(Credential::StoredUserId(), 0);
    // The phone signs out of both makers on each try, even on the one that the back end refuses.
    EXPECT_EQ(Calls(), "SignOutOf 1, SignOutOf 2, SignOutOf 1, SignOutOf 2");
}

TEST_F(LoginTest, AccountsOfOtherMakersAreBound) {
    LoginModel::BindStatus status;
    status.add_bind_accounts(4);
    backEnd.Answer("GET api/login/bind", status);
    EXPECT_THAT(Told(GetBindStatus()), ElementsAre(AccountType::Guest));

    // A sign-in that is canceled on the phone ends there, so no request goes to the back end.
    phone.accounts[Engine::SignInProvider::Facebook] = {.reason = "canceled"};
    phone.accounts[Engine::SignInProvider::Google] = {.succeeded = true, .token = "t"};
    reads = {Asks(GetBindStatus)};
    EXPECT_EQ(After(LoginFacebook), "");
    EXPECT_EQ(TakeErrors(), "Service Error\nLogin facebook failed, canceled");
    EXPECT_EQ(After(LoginGoogle), "POST api/login/bind acc=Google&token=t, GET api/login/bind");
    EXPECT_EQ(After([] { return UnbindAccount(AccountType::Google); }),
              "POST api/login/unbind acc=Google, GET api/login/bind");
    backEnd.Fail("POST api/login/bind", {.code = 8, .message = "no"});
    // Even a refused binding reads the list anew. The text shown belongs to code 8 and is used
    // instead of the back end's "no".
    EXPECT_EQ(After(LoginGoogle), "POST api/login/bind acc=Google&token=t, GET api/login/bind");
    EXPECT_EQ(TakeErrors(), "Service Error 8\nThis account belongs to another player.");
}

TEST_F(LoginTest, TestersAreKnown) {
    EXPECT_FALSE(Await(GetTesterStatus()));
    backEnd.Answer("GET api/account/Tester", Peers::BackEnd::Reply(200));
    // The earlier answer is still kept, so the new one is seen only after ten seconds.
    EXPECT_FALSE(Await(GetTesterStatus()));
    app.Run(10.1);
    EXPECT_TRUE(Await(GetTesterStatus()));
    EXPECT_TRUE(TesterAccount);
    EXPECT_EQ(TakeErrors(), "");
}

}  // namespace
}  // namespace Client::SessionData
