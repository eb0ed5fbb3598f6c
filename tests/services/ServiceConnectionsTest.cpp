// Where each environment has its services.
#include "services/clients/ServiceConnections.h"

#include <gtest/gtest.h>

namespace Services {
namespace {

TEST(ServiceConnections, EachEnvironmentHasItsHostsAndPorts) {
    // The settings are kept in static state, so each test here configures them before it reads
    // anything.
    ServiceConnections::Configure(R"({"hosts": {"ProductionServerLogin": "login", "ProductionServerAccount": "account",
        "StageServer": "10.0.0.1", "StageTextChatServer": "10.0.0.2", "StageK8sHostname": "k8s", "StageSSL": "ssl",
        "StageHostname": "pictures", "AssetStore": "assets"}, "overrides": {"RoomServiceUrl": "http://127.0.0.1:8080"}})");
    struct Case {
        Server server;
        std::string name, login, shop, picture, chat;
    };
    // The plain stage joins one host with a port for each service, and Kubernetes uses https and
    // ports that are 1000 higher. With SSL there are no ports, and pictures come from the host
    // under StageHostname. In production the login has a host of its own, while shop, pictures and
    // chat share the account host.
    const Case cases[] = {
        {Server::Stage, "stage", "http://10.0.0.1:50100", "http://10.0.0.1:50406", "http://10.0.0.1:50410", "10.0.0.2"},
        {Server::StageKubernetes, "stage2", "https://k8s:51100", "https://k8s:51406", "https://k8s:51410", "k8s"},
        {Server::StageSSL, "stage", "https://ssl", "https://ssl", "https://pictures", "10.0.0.2"},
        {Server::Production, "prod", "http://login:50100", "http://account:50406", "http://account:50410", "account"},
    };
    for (const Case& each : cases) {
        ServiceConnections::SetTarget(each.server);
        // The connection is fetched after the target is set, since it depends on the target.
        const Connection& current = ServiceConnections::Current();
        EXPECT_EQ(ServiceConnections::CurrentTargetShortName(), each.name);
        EXPECT_EQ(current.LoginServiceUrl, each.login);
        EXPECT_EQ(current.ShopServiceUrl, each.shop);
        EXPECT_EQ(current.ProfilePictureServiceUrl, each.picture);
        EXPECT_EQ(current.TextChatService, each.chat);
        EXPECT_EQ(current.AssetBundleServerUrl, "https://assets");
        // An override replaces the address of its service whichever target is set, and it is taken
        // as written, with scheme and port.
        EXPECT_EQ(current.RoomServiceUrl, "http://127.0.0.1:8080");
    }
}

TEST(ServiceConnections, OneServerStandsForAll) {
    // The slash at the end is dropped, so that a path can be appended to each address. The text
    // chat gets the bare host, without scheme and port.
    ServiceConnections::Configure(R"({"server": "http://127.0.0.1:8080/"})");
    const Connection& current = ServiceConnections::Current();
    EXPECT_EQ(current.ShopServiceUrl, "http://127.0.0.1:8080");
    EXPECT_EQ(current.AssetBundleServerUrl, "http://127.0.0.1:8080");
    EXPECT_EQ(current.TextChatService, "127.0.0.1");
}

TEST(ServiceConnections, SaysWhatIsWrongWithItsSettings) {
    // Each document is paired with the exact text of its fault. A misspelt setting is answered
    // with the settings that are known at that level: "servers" gets the outer list, "url" the one
    // of voiceChat.
    constexpr std::pair<const char*, const char*> cases[] = {
        {"{", "Missing a name for object member. At byte 1."},
        {"[]", "These are no settings"},
        {"{}", "LoginServiceUrl needs http:// or https://"},
        {R"({"server": "127.0.0.1:8080"})", "LoginServiceUrl needs http:// or https://"},
        {R"({"server": "http://"})", "LoginServiceUrl needs http:// or https://"},
        {R"({"servers": "http://a"})",
         R"("servers" is no setting, only: hosts, overrides, publicAddressService, server, voiceChat)"},
        {R"({"voiceChat": {"url": ""}})", R"("url" is no setting, only: domain, issuer, uri)"},
        {R"({"server": "http://a", "overrides": {"TextChatService": "http://a"}})",
         "TextChatService is a host alone, without http://"},
        {R"({"hosts": {"ProductionServerLogin": "https://a"}})",
         "ProductionServerLogin is a host alone, without http://"},
    };
    // Valid settings come first, so that the check after the loop can tell whether a rejected
    // document has changed them.
    ServiceConnections::Configure(R"({"server": "http://before"})");
    for (const auto& [document, fault] : cases) {
        try {
            ServiceConnections::Configure(document);
            // This is reached if the document was accepted. ADD_FAILURE doesn't throw, so the
            // remaining cases still run.
            ADD_FAILURE() << document;
        } catch (const std::exception& error) {
            EXPECT_STREQ(error.what(), fault);
        }
    }
    EXPECT_EQ(ServiceConnections::Current().LoginServiceUrl, "http://before");
}

}  // namespace
}  // namespace Services
