// The table of the back end's addresses.
#include "services/clients/ServiceConnections.h"

#include <array>

#include "engine/core/Json.h"
#include "engine/core/Log.h"

namespace Services {

namespace {

/// Which settings name the hosts. The services' ports are shifted by so much, or not in their addresses at all.
struct Environment {
    std::string_view shortName;
    const char* scheme;
    const char* login;
    const char* account;
    const char* picture;
    const char* chat;
    const char* assets;
    std::optional<int> portShift;
};
constexpr Environment environments[] = {
    {"prod", "http", "ProductionServerLogin", "ProductionServerAccount", "ProductionServerAccount",
     "ProductionServerAccount", "AssetStore", 0},
    {"stage", "http", "StageServer", "StageServer", "StageServer", "StageTextChatServer", "AssetStore", 0},
    {"stage2", "https", "StageK8sHostname", "StageK8sHostname", "StageK8sHostname", "StageK8sHostname", "AssetStore",
     1000},
    {"stage", "https", "StageSSL", "StageSSL", "StageHostname", "StageTextChatServer", "AssetStore", std::nullopt},
};

struct Role {
    std::string_view name;
    std::string Connection::*address;
    const char* Environment::*host;
    int port;
};
#define ROLE(name, host, port) \
    { #name, &Connection::name, &Environment::host, port }
constexpr Role roles[] = {
    ROLE(LoginServiceUrl, login, 50100),         ROLE(LogServiceUrl, login, 50101),
    ROLE(JudgeServiceUrl, login, 50352),         ROLE(TournamentServiceUrl, account, 50050),
    ROLE(RoomServiceUrl, account, 50300),        ROLE(AccountServiceUrl, account, 50400),
    ROLE(IAPServiceUrl, account, 50601),         ROLE(DailyServiceUrl, account, 50401),
    ROLE(GuildServiceUrl, account, 50402),       ROLE(SocialServiceUrl, account, 50403),
    ROLE(InboxServiceUrl, account, 50404),       ROLE(AchievementServiceUrl, account, 50405),
    ROLE(ShopServiceUrl, account, 50406),        ROLE(MissionServiceUrl, account, 50407),
    ROLE(LeaderboardServiceUrl, account, 50408), ROLE(EventServiceUrl, account, 50409),
    ROLE(LobbyServiceUrl, account, 50500),       ROLE(PlayerReportServiceUrl, account, 50501),
    ROLE(DataServiceUrl, account, 50502),        ROLE(ProfilePictureServiceUrl, picture, 50410),
    ROLE(AssetBundleServerUrl, assets, 0),       ROLE(TextChatService, chat, 0),
};
#undef ROLE

Connection MakeConnection(const Environment& environment, const Engine::Json& hosts) {
    Connection connection;
    for (const Role& role : roles) {
        std::string& address = connection.*role.address;
        address = hosts[environment.*role.host].ToText();
        if (role.port == 0) continue;
        address = fmt::format("{}://{}", environment.scheme, address);
        if (environment.portShift) address += fmt::format(":{}", role.port + *environment.portShift);
    }
    connection.AssetBundleServerUrl.insert(0, "https://");
    return connection;
}

Server target = Server::Production;
std::array<Connection, std::size(environments)> connections;

}  // namespace

void ServiceConnections::Configure(std::string_view document) {
    std::string error;
    const Engine::Json settings = Engine::Json::Parse(document, &error);
    if (!settings.Exists()) Engine::Log::Error("The addresses of the services can't be read: {}", error);
    for (std::size_t i = 0; i < connections.size(); ++i) {
        connections[i] = MakeConnection(environments[i], settings["hosts"]);
        connections[i].PublicAddressService = settings["publicAddressService"].ToText();
        const Engine::Json& chat = settings["voiceChat"];
        connections[i].VoiceChatUri = chat["uri"].ToText();
        connections[i].VoiceChatIssuer = chat["issuer"].ToText();
        connections[i].VoiceChatDomain = chat["domain"].ToText();
        for (const Role& role : roles) {
            const Engine::Json& own = settings["overrides"][role.name];
            const Engine::Json& address = own.IsNone() && role.port != 0 ? settings["server"] : own;
            if (!address.IsNone()) connections[i].*role.address = address.ToText();
        }
    }
}

void ServiceConnections::SetTarget(Server server) { target = server; }

const Connection& ServiceConnections::Current() { return connections.at(std::size_t(target)); }

std::string_view ServiceConnections::CurrentTargetShortName() { return environments[std::size_t(target)].shortName; }

}  // namespace Services
