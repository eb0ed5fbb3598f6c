// Parties: who is in one, invitations, and the search for a match. When a later version of an operation is refused, the
// log names the first version.
#pragma once

#include "services/clients/Service.h"
#include "services/schemas/LobbyServiceModel.fwd.h"

namespace Services {

namespace LobbyModel = trivanta::services::lobby::model;

class LobbyService : public ServiceOf<LobbyService> {
public:
    LobbyService()
        : ServiceOf(ServiceConnections::Current().LobbyServiceUrl, "UserID:{0} LobbyService.{1} {2}", LogBody) {}

    /// The text of a reply's `response_code`.
    static std::string ParseErrorCode(int code);

    // ---- The party ----
    /// Mode 1 is classic, 2 ranked.
    auto Create(int mode) { return Post<LobbyModel::CreateLobbyResult>("api/lobby/Create", {{"mode", mode}}); }
    auto Create2(int mode) {
        return Post<LobbyModel::CreateLobbyResult>("api/lobby/v2/Create", {{"mode", mode}}, "Create");
    }
    /// The player's party; 0 for none.
    auto Current() { return Get<LobbyModel::CurrentLobbyResult>("api/lobby"); }
    auto Detail(int lobbyId) { return Get<LobbyModel::LobbyDetailResult>({"api/lobby/{}", lobbyId}); }
    auto Kick(int lobbyId, int slot) {
        return Put<LobbyModel::UpdateLobbyResult>({"api/lobby/{}", lobbyId}, {{"slot", slot}});
    }
    auto Kick2(int lobbyId, int slot) {
        return Put<LobbyModel::UpdateLobbyResult>({"api/lobby/v2/{}", lobbyId}, {{"slot", slot}}, "Kick");
    }
    auto ChangeLead(int lobbyId, int slot) {
        return Put<LobbyModel::UpdateLobbyResult>({"api/lobby/{}/Leader", lobbyId}, {{"slot", slot}});
    }
    auto Leave() { return Post<LobbyModel::UpdateLobbyResult>("api/lobby/Leave"); }
    auto Leave2() { return Post<LobbyModel::UpdateLobbyResult>("api/lobby/v2/Leave", {}, "Leave"); }
    auto Leave3() { return Post<LobbyModel::UpdateLobbyResult>("api/lobby/v3/Leave", {}, "Leave"); }
    auto PenaltyUser(int lobbyId) { return Get<LobbyModel::PenaltyResult>({"api/lobby/{}/Penalty", lobbyId}); }
    auto PenaltyUser2(int lobbyId) {
        return Get<LobbyModel::PenaltyResultV2>({"api/lobby/v2/{}/Penalty", lobbyId}, "PenaltyUser");
    }

    // ---- Invitations ----
    auto Invite(int target) { return Post<LobbyModel::UpdateLobbyResult>("api/lobby/Invite", {{"target", target}}); }
    auto Invite2(int target) {
        return Post<LobbyModel::UpdateLobbyResult>("api/lobby/v2/Invite", {{"target", target}}, "Invite");
    }
    auto GetInvitation() { return Get<LobbyModel::LobbyInvitationResult>("api/lobby/Invitation"); }
    auto Accept(int invitationId) {
        return Post<LobbyModel::UpdateLobbyResult>("api/lobby/Accept", {{"invite", invitationId}});
    }
    auto Accept2(int invitationId) {
        return Post<LobbyModel::UpdateLobbyResult>("api/lobby/v2/Accept", {{"invite", invitationId}}, "Accept");
    }
    auto Accept3(int invitationId) {
        return Post<LobbyModel::UpdateLobbyResult>("api/lobby/v3/Accept", {{"invite", invitationId}}, "Accept");
    }
    auto Decline(int invitationId) {
        return Post<LobbyModel::UpdateLobbyResult>("api/lobby/Decline", {{"invite", invitationId}});
    }

    // ---- The search for a match ----
    auto QueueMatch(int lobbyId) {
        return Post<LobbyModel::UpdateLobbyResult>("api/lobby/Match/Queue", {{"party", lobbyId}});
    }
    auto QueueRanked(int lobbyId) {
        return Post<LobbyModel::UpdateLobbyResult>("api/lobby/Match/Queue/Ranked", {{"party", lobbyId}});
    }
    auto CancelMatch(int lobbyId) {
        return Post<LobbyModel::UpdateLobbyResult>("api/lobby/Match/Cancel", {{"party", lobbyId}});
    }
    auto GetMatch(int lobbyId) { return Get<LobbyModel::MatchLobbyResult>({"api/lobby/Match?party={}", lobbyId}); }
    /// The players who have accepted the match that was found. A party's detail has the match's id.
    auto GetAllAccept(int matchId) {
        return Get<LobbyModel::MatchAcceptResult>({"api/lobby/Match/Accept?match={}", matchId});
    }
    auto GetAllAcceptRanked(int matchId) {
        return Get<LobbyModel::MatchAcceptResult>({"api/lobby/Match/Ranked/Accept?match={}", matchId});
    }
    auto AcceptMatch() { return Post<LobbyModel::UpdateLobbyResult>("api/lobby/Match/Accept"); }
};

}  // namespace Services
