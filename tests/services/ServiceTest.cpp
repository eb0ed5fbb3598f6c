// Requests to the back end, and what becomes of their answers.
#include <gmock/gmock.h>

#include "engine/device/DeviceInfo.h"
#include "services/clients/AccountService.h"
#include "services/clients/Credential.h"
#include "services/clients/DataService.h"
#include "services/clients/LogService.h"
#include "services/clients/LoginService.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/DataServiceModel.pb.h"
#include "services/schemas/LoginServiceModel.pb.h"
#include "tests/services/ServiceFixture.h"

namespace Services {
namespace {

using Engine::Log::Level;
using testing::IsEmpty;

/// What can happen to any request, told by one.
TEST_F(ServiceTest, EveryOutcomeIsAReply) {
    // The 42 comes back at the start of each refusal text below, as the id of the user.
    Credential::New(42, 5);
    struct Case {
        Peers::BackEnd::Failure failure;
        int status;
        std::string message;
        std::vector<Engine::Log::Entry> logged;
    };
    const std::string refusal = "42, AccountService.GetCurrencyInfo : ";
    // An answer of 200 or 201 passes with its own status; the bytes 0x10 0x05 are field 2 with the
    // value 5, so the message stays empty. A refusal keeps its status and is logged as Info. An
    // unreadable body, a broken connection and a time-out have no usable answer: they become 410
    // and are logged as Exception. The page sent with 202 shows that a good status alone isn't
    // enough.
    const Case cases[] = {
        {{.message = "Invalid Credential"}, 200, "Invalid Credential", {}},
        {{.status = 201, .text = "\x10\x05"}, 201, "", {}},
        {{.status = 500, .text = "boom"}, 500, refusal + "boom", {{Level::Info, refusal + "boom"}}},
        {{.status = 404}, 404, refusal, {{Level::Info, refusal}}},
        {{.status = 202, .text = "<html>"},
         410,
         "The answer of the back end can't be read",
         {{Level::Exception, "The answer of the back end can't be read"}}},
        {{.isDropped = true}, 410, "Network Unavailable", {{Level::Exception, "The connection broke off"}}},
        {{.delay = 21}, 410, "Simulated: TimedOut", {{Level::Exception, "Simulated: TimedOut"}}},
    };
    for (const Case& each : cases) {
        SCOPED_TRACE(each.message);
        // The whole log is compared below, so entries of the case before must be gone. An empty
        // list means that nothing may be logged.
        log.Clear();
        backEnd.Fail("GET api/account/Currency", each.failure);
        const auto currencies = Await(AccountService::Instance().GetCurrencyInfo());
        EXPECT_EQ(currencies.status, each.status);
        EXPECT_EQ(currencies.message.message(), each.message);
        EXPECT_EQ(log.Entries(), each.logged);
    }
}

TEST_F(ServiceTest, RequestsReadAsTheBackEndExpects) {
    auto& account = AccountService::Instance();
    auto& login = LoginService::Instance();
    auto& data = DataService::Instance();
    // The device is described by hand, so that the request of Device() is the same on every
    // machine. The spaces in it show up as plus signs in the form.
    Engine::ThisDevice() = {"id 1", "Model", "OS 1", "CPU", 8, 2400, 4096, "Vendor", "Vulkan", "GPU", 512};
    // One answer is given for three questions; the request fills q2 and q3 with 0.
    std::vector<int> answers{2};
    // Runs the program until the task is done and then reads the latest request. A task made in
    // the argument lives until the whole expression ends, so it outlasts the wait. The parameter
    // is generic because each operation returns a task of its own type.
    const auto line = [this](const auto& task) {
        app.RunUntil([&task] { return task.IsDone(); });
        return backEnd.requests.back().line;
    };
    EXPECT_EQ(line(account.GetAccountInfo(0)), "GET api/account/0");
    EXPECT_EQ(line(account.Logout()), "POST api/account/Logout");
    EXPECT_EQ(line(account.UpdateAchievementBadge(2, 15)), "PUT api/account/Badge achievement=15&slot=2");
    // Page -4 is raised to 1, and a target of -1 is left out of the query. The next line shows
    // that values in range go through unchanged.
    EXPECT_EQ(line(account.MatchHistory(-4, 0, -1)), "GET api/account/LastPlayed?page=1&count=0");
    EXPECT_EQ(line(account.MatchHistory(3, 10, 42)), "GET api/account/LastPlayed?page=3&count=10&target_id=42");
    EXPECT_EQ(line(account.UpdateQuestioner(answers)), "POST api/account/Tutorial/Questioner q1=2&q2=0&q3=0");
    EXPECT_EQ(line(account.ClearYantraPage(3)), "DELETE api/account/Yantra page=3");
    // Here -1 is sent as it is, unlike the target of MatchHistory.
    EXPECT_EQ(line(account.UpdateYantraSlot(1, 0, -1)), "PUT api/account/Yantra page=1&slot=0&rune_id=-1");
    // A form writes a space as a plus sign, and Ö as its two UTF-8 bytes, C3 96. The query of the
    // next request writes a space as %20 instead.
    EXPECT_EQ(line(account.CreateYantra("Öl & Eis=1")), "POST api/account/Yantra name=%C3%96l+%26+Eis%3D1");
    EXPECT_EQ(line(data.Feature("a b&c")), "GET api/feature?path=a%20b%26c");
    EXPECT_EQ(line(login.Login(AccountType::Guest, "")), "POST api/login acc=Guest&token=");
    // The timestamp, 2 to the power of 63, is one more than a signed 64-bit number can hold, so it
    // has to be written as unsigned. The quote in the salt has to be escaped to keep the JSON
    // valid.
    EXPECT_EQ(
        line(login.Login({"p", "b", "n", "u", "s", "\"", 1ull << 63})),
        R"(POST api/login/GameCenter {"PlayerId":"p","BundleId":"b","Name":"n","PublicKeyUrl":"u","Signature":"s","Salt":"\"","Timestamp":9223372036854775808})");
    // Header looks at the latest request, so this must come before the next call.
    EXPECT_EQ(Header("Content-Type"), "application/json");
    EXPECT_EQ(line(login.Device()),
              "POST api/login/Device uid=id+1&device_model=Model&os=OS+1&processor_type=CPU&processor_count=8&"
              "processor_freq=2400&ram=4096&gpu_vendor=Vendor&gpu_type=Vulkan&gpu_name=GPU&gpu_memory=512");
    EXPECT_EQ(line(LogService::Instance().Log("message", "")), "POST api/log message\n");
}

TEST_F(ServiceTest, RefusalsAreToldAsEachOperationWants) {
    Credential::New(5, 1);
    // This one failure serves all calls of the test, including those after the table.
    backEnd.Fail("", {.status = 403, .text = "denied"});
    struct Case {
        std::string told, expected, logged;
    };
    const auto text = [this](const auto& task) { return Await(task).message.message(); };
    // The calls run while the table is built. Elements in braces are evaluated from first to last,
    // so the log lines come in the order of the rows. An empty third column means that the log has
    // the same text as the reply; otherwise it has the bare "denied".
    const Case cases[] = {
        {text(LoginService::Instance().Login(AccountType::Guest, "secret")), "UserID:5 LoginService.Login denied",
         "denied"},
        {Await(LoginService::Instance().Maintenance()).message.reason(), "UserID : 5 LoginService.Maintenance denied",
         ""},
        {text(AccountService::Instance().UpdateAchievementBadge(1, 2)), "5, AccountService.UpdateBadge : denied", ""},
        {text(AccountService::Instance().ClearYantraPage(3)), "5, AccountService.ClearYantraPage : denied", "denied"},
        {Await(DataService::Instance().Box(3)).text, "5 DataService.Box denied", ""},
    };
    const std::vector<std::string> lines = log.Lines();
    for (std::size_t i = 0; i < std::size(cases); ++i) {
        EXPECT_EQ(cases[i].told, cases[i].expected);
        // If fewer lines were logged than there are rows, at() throws instead of reading past the
        // end.
        EXPECT_EQ(lines.at(i), cases[i].logged.empty() ? cases[i].expected : cases[i].logged);
    }
    // The refusal is still in force. Tester turns it into false and LogError drops it, and neither
    // leaves a line in the log.
    log.Clear();
    EXPECT_EQ(Await(AccountService::Instance().Tester()).data, false);
    Await(LogService::Instance().LogError("a", "b"));
    EXPECT_THAT(log.Lines(), IsEmpty());
}

TEST_F(ServiceTest, DataAreThereOrTheirFailureIs) {
    trivanta::services::account::model::RuneInventory inventory;
    inventory.set_message("careful");
    // Item 5 comes twice, with rune 1 and then rune 2. The result has two entries: 5 stays first
    // and holds rune 2, and 3 follows.
    for (const auto& [item, id] : {std::pair(5, 1), {3, 1}, {5, 2}}) {
        auto* rune = inventory.add_pages();
        rune->set_rune_item_id(item);
        rune->set_rune_id(id);
    }
    backEnd.Answer("GET api/account/Inventory/Rune", inventory);
    const auto [text, runes, status, read] = Await(AccountService::Instance().GetInventoryRune());
    EXPECT_EQ(text, "careful");
    EXPECT_EQ(status, 200);
    // ASSERT ends the test here, because the lines below dereference the data.
    ASSERT_TRUE(runes && runes->size() == 2);
    EXPECT_EQ((*runes)[0].first, 5);
    EXPECT_EQ((*runes)[0].second.rune_id(), 2);

    backEnd.Fail("", {.status = 404, .text = "none"});
    const auto refused = Await(AccountService::Instance().GetInventoryRune());
    // No credential was made in this test, so the text names user 0. It stands where the message
    // of the back end stood before, and the data are absent.
    EXPECT_EQ(refused.text, "0, AccountService.GetInventoryRune : none");
    EXPECT_FALSE(refused.data);
    EXPECT_EQ(refused.status, 404);
}

/// Every client follows the login, whether it was made before or after; signing out changes nothing for them.
TEST_F(ServiceTest, RequestsCarryTheCredential) {
    // Header gives "none" for a header that the request lacks, so the three values can be compared
    // as one text.
    const auto headers = [this] { return Header("id") + " " + Header("key") + " " + Header("Accept"); };
    Await(DataService::Instance().Feature());
    EXPECT_EQ(headers(), "none none application/x-protobuf");
    Credential::New(7, -11);
    // DataService was already used before the login, AccountService is first used after it. The
    // first round ends with Clear, so the second one shows that both still send 7 and -11.
    for (int i = 0; i < 2; ++i) {
        Await(DataService::Instance().Feature());
        EXPECT_EQ(headers(), "7 -11 application/x-protobuf");
        Await(AccountService::Instance().Logout());
        EXPECT_EQ(headers(), "7 -11 application/x-protobuf");
        Credential::Clear();
    }
    EXPECT_EQ(Await(LoginService::Instance().GetVersion("Android")).message, "1.0");
    // The request for the version carries none of the three headers, even after a login.
    EXPECT_EQ(headers(), "none none none");
}

TEST_F(ServiceTest, AHotspotsPageIsNoAnswer) {
    // A real version is trimmed: " 1.2.3\r\n" becomes "1.2.3". A page is recognised with or
    // without a doctype and with a line break before it, and becomes 410 although it was delivered
    // without an error.
    const std::pair<const char*, Reply<std::string>> cases[] = {
        {" 1.2.3\r\n", {"1.2.3", 200}},
        {"<!DOCTYPE html><html>Sign in!</html>", {"", 410}},
        {"\n<html>Sign in!</html>", {"", 410}},
    };
    for (const auto& [sent, expected] : cases) {
        backEnd.Answer("GET api/version/{}", std::string(sent));
        const auto version = Await(LoginService::Instance().GetVersion("Android"));
        EXPECT_EQ(version.status, expected.status) << sent;
        // The text of a failure isn't compared, just its status.
        if (expected.status == 200) EXPECT_EQ(version.message, expected.message);
    }
    // Tester answers with a truth value, and a page must not count as true.
    backEnd.Answer("GET api/account/Tester", std::string("<html>"));
    EXPECT_EQ(Await(AccountService::Instance().Tester()).data, false);
}

}  // namespace
}  // namespace Services
