// Tournaments: the player's registration, teams, and who joins them. Nothing uses this yet.
#pragma once

#include "services/clients/Service.h"
#include "services/schemas/TournamentServiceModel.fwd.h"

namespace Services {

namespace TournamentModel = trivanta::services::tournament::model;

// Turns each action of the tournament into one HTTP call: a method picks the verb, fills the path
// and names the message type that the reply is read as. The base address is read from the current
// ServiceConnections when the object is built. The class keeps no state of its own, so ids from
// one reply, such as an invitation's, have to be handed to the next call by the caller. Calls that
// change something share UpdateTournamentResult.
class TournamentService : public ServiceOf<TournamentService> {
public:
    TournamentService()
        : ServiceOf(ServiceConnections::Current().TournamentServiceUrl, "{0} TournamentService.{1} {2}") {}

    // ---- The player and the tournament ----
    auto GetUserData() { return Get<TournamentModel::UserDataResult>("api/tournament/Data"); }
    /// Sends the numbers of the player's identity card and phone for verification.
    auto VerifyData(const std::string& nik, const std::string& hp) {
        // The path is the one that GetUserData reads; only the verb tells the two apart.
        return Post<TournamentModel::UpdateTournamentResult>("api/tournament/Data", {{"nik", nik}, {"hp", hp}});
    }
    // Passes its own pattern, which spells the method's name out and skips field {1}, unlike the
    // pattern given to the constructor.
    auto CurrentTournament() {
        return Get<TournamentModel::TournamentResult>("api/tournament",
                                                      "{0} TournamentService.CurrentTournament {2} {3}");
    }
    auto News() { return Get<TournamentModel::NewsResult>("api/tournament/News"); }

    // ---- Teams ----
    auto TeamList(int city, int page, int count, const std::string& keyword) {
        // Values fill the braces from left to right, so count goes before page although the
        // parameters come the other way round. TeamList(3, 2, 20, "fox") asks for
        // city=3&count=20&page=2&keyword=fox.
        return Get<TournamentModel::TeamResult>(
            {"api/tournament/Team?city={}&count={}&page={}&keyword={}", city, count, page, keyword});
    }
    auto TeamDetail(int teamId) { return Get<TournamentModel::TeamDetailResult>({"api/tournament/Team/{}", teamId}); }
    auto CreateTeam(const std::string& name, const std::string& description, int city) {
        return Post<TournamentModel::UpdateTournamentResult>(
            "api/tournament/Team", {{"title", name}, {"description", description}, {"city", city}});
    }
    auto LeaveTeam() { return Post<TournamentModel::UpdateTournamentResult>("api/tournament/Team/Leave"); }
    auto KickMember(int teamId, int targetUserId) {
        // The team goes into the path and the member into the body. LeaveTeam and ChangeOwner send
        // no team id at all.
        return Post<TournamentModel::UpdateTournamentResult>({"api/tournament/Team/{}/Kick", teamId},
                                                             {{"target_id", targetUserId}});
    }
    auto ChangeOwner(int targetUserId) {
        return Put<TournamentModel::UpdateTournamentResult>("api/tournament/Team/Owner", {{"target_id", targetUserId}});
    }

    // ---- Invitations: from a team to a player ----
    auto PlayerList(int page, int count, const std::string& keyword) {
        return Get<TournamentModel::PlayerListResult>(
            {"api/tournament/Player?count={}&page={}&keyword={}", count, page, keyword});
    }
    auto InvitePlayer(int targetUserId) {
        // The key is "target" here, but "target_id" in KickMember and ChangeOwner.
        return Post<TournamentModel::UpdateTournamentResult>("api/tournament/Team/invite", {{"target", targetUserId}});
    }
    auto GetTeamInvite(int teamId) {
        return Get<TournamentModel::TeamInviteResult>({"api/tournament/Team/{}/Invite", teamId});
    }
    auto GetUserInvite() { return Get<TournamentModel::UserInviteResult>("api/tournament/User/Invite"); }
    // Accepting, declining and cancelling share one path and differ only by verb: POST, PUT and
    // DELETE. The id is that of the invitation, not of the team or the player.
    auto AcceptInvite(int inviteId) {
        return Post<TournamentModel::UpdateTournamentResult>({"api/tournament/Team/Invite/{}", inviteId});
    }
    auto DeclineInvite(int inviteId) {
        return Put<TournamentModel::UpdateTournamentResult>({"api/tournament/Team/Invite/{}", inviteId});
    }
    auto CancelInvite(int inviteId) {
        return Delete<TournamentModel::UpdateTournamentResult>({"api/tournament/Team/Invite/{}", inviteId});
    }

    // ---- Requests: from a player to a team ----
    auto RequestJoin(int teamId) {
        // The team's id travels in the body, while GetTeamRequest has it in the path.
        return Post<TournamentModel::UpdateTournamentResult>("api/tournament/Team/Request", {{"team", teamId}});
    }
    auto GetTeamRequest(int teamId) {
        return Get<TournamentModel::TeamRequestResult>({"api/tournament/Team/{}/Request", teamId});
    }
    auto GetUserRequest() { return Get<TournamentModel::UserRequestResult>("api/tournament/User/Request"); }
    // Follows the same scheme as invitations: POST accepts, PUT declines, DELETE cancels, each
    // with the id of the join request itself.
    auto AcceptRequest(int requestId) {
        return Post<TournamentModel::UpdateTournamentResult>({"api/tournament/Team/Request/{}", requestId});
    }
    auto DeclineRequest(int requestId) {
        return Put<TournamentModel::UpdateTournamentResult>({"api/tournament/Team/Request/{}", requestId});
    }
    auto CancelRequest(int requestId) {
        return Delete<TournamentModel::UpdateTournamentResult>({"api/tournament/Team/Request/{}", requestId});
    }
};

}  // namespace Services
