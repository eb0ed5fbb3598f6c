// The player's party, and the search for a match: who is in it, what it is at, and what its leader may do.
//
//     const int party = co_await GetCurrentParty(false);        // below 1: in none; 0: nobody knows
//     const auto detail = co_await GetPartyDetail(party);       // screens may ask every second
#pragma once

#include <string>

#include "client/session/Found.h"
#include "services/schemas/LobbyServiceModel.fwd.h"
#include "services/schemas/RoomServiceModel.fwd.h"

namespace Client::SessionData {

namespace LobbyModel = trivanta::services::lobby::model;
namespace RoomModel = trivanta::services::room::model;

// ---- The party ----

/// The party's id; negative when the player is in none, 0 without an answer.
Task<int> GetCurrentParty(bool forceUpdate);
/// Checks, before the player founds a party, that he is in none. When nobody knows, he reads an error.
Task<bool> HasNoParty();
Task<Found<LobbyModel::LobbyDetailResult>> GetPartyDetail(int lobbyId);
/// Whether the detail that was read last has the player among its members. True when there is none. Nobody asks this:
/// `Whereabouts` knows it.
Task<bool> CheckUserInLobby();

// The new party's id, 0 when there is none.
Task<int> CreateClassicParty();
Task<int> CreateRankedParty(std::string playerName);
Task<Found<LobbyModel::UpdateLobbyResult>> LeaveLobby();
/// Whether the player is about to leave by himself, or has tried to: nobody needs to tell him that he is out.
bool IsLeavingLobby();
/// Called when the back end has him in it: if he has tried to leave, that has failed.
void StayInLobby();
Task<Found<LobbyModel::UpdateLobbyResult>> KickLobby(int slot);
Task<Found<LobbyModel::UpdateLobbyResult>> ChangeRoomMaster(int slot);

// ---- The search ----

/// The members who must wait before searching again, and until when.
Task<Found<LobbyModel::PenaltyResultV2>> GetPenaltyDetail();
// Search.h has the refusals of which the screen tells the player.
Task<Found<LobbyModel::UpdateLobbyResult>> QueueClassic();
Task<Found<LobbyModel::UpdateLobbyResult>> QueueRank();
Task<Found<LobbyModel::UpdateLobbyResult>> CancelMatch();
/// The latest `CancelMatch`. While it runs, the search needn't be cancelled again.
extern Task<Found<LobbyModel::UpdateLobbyResult>> CancelMatchingTask;

// ---- The match that was found ----

// The players who have accepted the match.
Task<Found<LobbyModel::MatchAcceptResult>> GetConfirmClassic();
Task<Found<LobbyModel::MatchAcceptResult>> GetConfirmRank();
Task<Found<LobbyModel::UpdateLobbyResult>> ConfirmMatch();
/// The rewards of battles that the player hasn't seen yet.
Task<Found<RoomModel::ResultBattleReward>> GetUnclaimedBattleReward();

extern Cell<int> currentLobby;
extern Cell<Found<LobbyModel::LobbyDetailResult>> lobbyDetail;

}  // namespace Client::SessionData
