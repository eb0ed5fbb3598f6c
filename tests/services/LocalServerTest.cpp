// The loopback back end over real sockets and in real time, as a client meets it that runs as a program of its own.
#include "peers/LocalServer.h"

#include <gtest/gtest.h>

#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "services/clients/LoginService.h"
#include "services/schemas/LoginServiceModel.pb.h"

namespace Services {
namespace {

TEST(LocalServer, AnswersAndFailsOnARealPort) {
    const Engine::Log::Capture log;
    Engine::App app({.realTime = true, .frameLength = 0.002});
    Peers::BackEnd backEnd;
    const Peers::LocalServer server(backEnd);
    ServiceConnections::Configure(fmt::format(R"({{"server": "{}"}})", server.Address()));
    const auto bind = [&app] { return app.Await(LoginService::Instance().BindAccount(AccountType::Guest, "a b")); };

    EXPECT_EQ(bind().message.response_code(), 1);
    EXPECT_EQ(backEnd.requests.back().line, "POST api/login/bind acc=Guest&token=a+b");
    backEnd.Fail("POST api/login/bind", {.code = 6, .message = "No"});
    EXPECT_EQ(bind().message.response_code(), 6);
    backEnd.Fail("POST api/login/bind", {.status = 503, .text = "busy"});
    EXPECT_EQ(bind().status, 503);
    backEnd.Fail("POST api/login/bind", {.isDropped = true});
    EXPECT_EQ(bind().message.message(), "Network Unavailable");
}

}  // namespace
}  // namespace Services
