// The table of the back end's addresses.
#include "services/clients/ServiceConnections.h"

#include <fmt/ranges.h>

#include <array>

#include "engine/core/Json.h"

namespace Services {

namespace {

/// An environment: the settings that name its hosts, and how much its services' ports differ from those of the table
/// below. Without a shift its addresses have no ports.
struct Environment {
    // Not a key: the second and the fourth row are both "stage", so it can't tell which
    // environment is the target.
    std::string_view shortName;
    const char* scheme;
    // From here to `assets` these are names of settings under "hosts", not hosts themselves. Two
    // of them may name the same setting, and then those services share a host.
    const char* login;
    const char* account;
    const char* picture;
    const char* chat;
    const char* assets;
    // Added to a role's port: 50300 stays 50300 with 0 and becomes 51300 with 1000. Nothing is not
    // the same as 0, since it leaves the port out of the address.
    std::optional<int> portShift;
};
// The rows must stand in the order of `Server`'s values: a `Server` is cast to an index into this
// table and into `connections`.
constexpr Environment environments[] = {
    {"prod", "http", "ProductionServerLogin", "ProductionServerAccount", "ProductionServerAccount",
     "ProductionServerAccount", "AssetStore", 0},
    {"stage", "http", "StageServer", "StageServer", "StageServer", "StageTextChatServer", "AssetStore", 0},
    {"stage2", "https", "StageK8sHostname", "StageK8sHostname", "StageK8sHostname", "StageK8sHostname", "AssetStore",
     1000},
    {"stage", "https", "StageSSL", "StageSSL", "StageHostname", "StageTextChatServer", "AssetStore", std::nullopt},
};

// Ties a member of `Connection` to the setting that holds its host. Port 0 marks a role without a
// port of its own.
struct Role {
    std::string_view name;
    std::string Connection::*address;
    const char* Environment::*host;
    int port;
};
// The name is both the member and the text looked up under "overrides", so renaming a member of
// `Connection` renames that setting too.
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

using Engine::Json;

/// "http://127.0.0.1:8080" → "127.0.0.1"
std::string HostOf(std::string_view address) {
    // For the example, "://" is found at 4, so 7 characters go and the rest is cut at the next
    // colon or slash. In a text without "://" the minimum is size - 3, so everything goes and the
    // result is empty.
    address.remove_prefix(std::min(address.find("://"), address.size() - 3) + 3);
    return std::string(address.substr(0, address.find_first_of(":/")));
}

/// Empty where the settings name no host.
std::string MakeAddress(const Environment& environment, const Role& role, const Json& settings) {
    const bool isHostAlone = role.address == &Connection::TextChatService;
    // The first that isn't empty wins: the role's own override, then the one server for all, then
    // the environment's host. The first two hold for every environment alike.
    const std::string own = settings["overrides"][role.name].ToText(), server = settings["server"].ToText();
    if (!own.empty()) return own;
    if (!server.empty()) return isHostAlone ? HostOf(server) : server;
    const std::string host = settings["hosts"][environment.*role.host].ToText();
    if (host.find('/') != host.npos) {
        throw std::runtime_error(fmt::format("{} is a host alone, without http://", environment.*role.host));
    }
    // An empty host must leave before a scheme and a port are put around it, or `Configure`
    // couldn't tell that it is missing.
    if (isHostAlone || host.empty()) return host;
    // Uses https whatever the environment's scheme is, and ignores the shift.
    if (role.port == 0) return "https://" + host;
    const std::string port = environment.portShift ? fmt::format(":{}", role.port + *environment.portShift) : "";
    return fmt::format("{}://{}{}", environment.scheme, host, port);
}

// Checks the finished address, so that overrides and "server" are covered too, which `MakeAddress`
// returns unchecked. An empty address fails for want of a scheme, while an empty chat host passes.
void CheckAddress(const Role& role, std::string_view address) {
    const bool isHostAlone = role.address == &Connection::TextChatService;
    if (isHostAlone && address.find('/') != address.npos) {
        throw std::runtime_error(fmt::format("{} is a host alone, without http://", role.name));
    }
    if (!isHostAlone && !address.starts_with("http://") && !address.starts_with("https://")) {
        throw std::runtime_error(fmt::format("{} needs http:// or https://", role.name));
    }
}

/// Throws for settings that nobody reads, since they are misspelt.
void CheckNames(const Json& settings, const std::set<std::string_view>& known) {
    for (const auto& [name, value] : settings.Members()) {
        if (known.contains(name)) continue;
        throw std::runtime_error(fmt::format("\"{}\" is no setting, only: {}", name, fmt::join(known, ", ")));
    }
}

// The known hosts and overrides are gathered from the two tables, so a new row there is accepted
// here without further work. The sets drop repeated names and list the rest in sorted order in the
// error's text.
void CheckNames(const Json& settings) {
    CheckNames(settings, {"server", "hosts", "overrides", "publicAddressService", "voiceChat"});
    CheckNames(settings["voiceChat"], {"uri", "issuer", "domain"});
    std::set<std::string_view> hosts, services;
    for (const Role& role : roles) {
        services.insert(role.name);
        for (const Environment& environment : environments) hosts.insert(environment.*role.host);
    }
    CheckNames(settings["hosts"], hosts);
    CheckNames(settings["overrides"], services);
}

Server target = Server::Production;
// One for each row of `environments`, with empty addresses until `Configure` has run.
std::array<Connection, std::size(environments)> connections;

}  // namespace

// Has to run before a client's first `Instance()`, since a client keeps the address it was made
// with. All environments are filled, not just the target, so `SetTarget` can come before or after
// it.
void ServiceConnections::Configure(std::string_view document) {
    std::string error;
    const Json settings = Json::Parse(document, &error);
    if (!settings.IsObject()) throw std::runtime_error(error.empty() ? "These are no settings" : error);
    CheckNames(settings);
    // Filled apart from `connections` and moved there at the very end, so a throw on the way
    // leaves the old addresses whole.
    std::array<Connection, std::size(environments)> read;
    for (std::size_t i = 0; i < read.size(); ++i) {
        for (const Role& role : roles) {
            std::string& address = read.at(i).*role.address;
            address = MakeAddress(environments[i], role, settings);
            // Comes before the check, so a chat host may end with a slash in the settings. For an
            // empty text the search gives npos, and npos + 1 is 0, which erases nothing.
            address.erase(address.find_last_not_of('/') + 1);  // the requests bring their own
            // Only testers need the other environments.
            if (i == std::size_t(Server::Production) || !address.empty()) CheckAddress(role, address);
        }
        read.at(i).PublicAddressService = settings["publicAddressService"].ToText();
        const Json& chat = settings["voiceChat"];
        read.at(i).VoiceChatUri = chat["uri"].ToText();
        read.at(i).VoiceChatIssuer = chat["issuer"].ToText();
        read.at(i).VoiceChatDomain = chat["domain"].ToText();
    }
    connections = std::move(read);
}

// Moves the index alone. Clients that already exist go on with their old address.
void ServiceConnections::SetTarget(Server server) { target = server; }

// The reference is to the kept element, so a later `Configure` changes the texts behind it.
const Connection& ServiceConnections::Current() { return connections.at(std::size_t(target)); }

std::string_view ServiceConnections::CurrentTargetShortName() { return environments[std::size_t(target)].shortName; }

}  // namespace Services
