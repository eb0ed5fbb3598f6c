// Where the back end's services are, for each of its environments.
//
//     ServiceConnections::SetTarget(Server::Stage);        // once, before the first service is used
//     const std::string& address = ServiceConnections::Current().RoomServiceUrl;
//
// Schemes, ports and which services share a host are fixed here. The hosts are settings: `Configure` reads them.
#pragma once

#include <string>
#include <string_view>

#include "services/clients/ids/Server.h"

namespace Services {

/// The addresses of one environment.
struct Connection {
    std::string LoginServiceUrl;
    std::string LogServiceUrl;
    std::string JudgeServiceUrl;
    std::string TournamentServiceUrl;
    std::string RoomServiceUrl;
    std::string AccountServiceUrl;
    std::string IAPServiceUrl;
    std::string DailyServiceUrl;
    std::string GuildServiceUrl;
    std::string SocialServiceUrl;
    std::string InboxServiceUrl;
    std::string AchievementServiceUrl;
    std::string ShopServiceUrl;
    std::string MissionServiceUrl;
    std::string LeaderboardServiceUrl;
    std::string EventServiceUrl;
    std::string LobbyServiceUrl;
    std::string PlayerReportServiceUrl;
    std::string DataServiceUrl;
    std::string ProfilePictureServiceUrl;
    /// Where the asset bundles are downloaded from.
    std::string AssetBundleServerUrl;
    /// The chat server's host alone.
    std::string TextChatService;
    /// Where the service for voice and text chat lets players in, and what stands for the game there.
    std::string VoiceChatUri, VoiceChatIssuer, VoiceChatDomain;
    /// A service outside the game that answers with the address it was asked from. Referees need it.
    std::string PublicAddressService;
};

class ServiceConnections {
public:
    /// Takes the hosts from a document, and addresses that replace those of the table: one for all services or single
    /// ones. Throws and changes nothing when it can't be meant so.
    /// {"hosts": {"ProductionServerLogin": "login.example", ...}, "overrides": {"RoomServiceUrl": "http://..."},
    ///  "server": "http://127.0.0.1:8080", "publicAddressService": "https://...",
    ///  "voiceChat": {"uri": "https://...", "issuer": "...", "domain": "..."}}
    static void Configure(std::string_view document);
    static void SetTarget(Server target);
    static const Connection& Current();
    /// How paths of the content network name the environment: "prod", "stage" or "stage2".
    static std::string_view CurrentTargetShortName();
};

}  // namespace Services
