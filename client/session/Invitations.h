// Invitations into a party or a custom room: whom the player can invite, and who invites the player.
#pragma once

#include <string>

#include "client/session/Found.h"
#include "services/clients/ids/RoomStatus.h"
#include "services/schemas/GuildServiceModel.fwd.h"
#include "services/schemas/LobbyServiceModel.fwd.h"
#include "services/schemas/RoomServiceModel.fwd.h"
#include "services/schemas/SocialServiceModel.fwd.h"

namespace Client::SessionData {

using Services::InviteRoomResponse;
namespace GuildModel = trivanta::services::guild::model;
namespace LobbyModel = trivanta::services::lobby::model;
namespace RoomModel = trivanta::services::room::model;
namespace SocialModel = trivanta::services::social::model;

// ---- Inviting others ----
// Who is there, the best players first. Pages count from 1.

Task<FoundList<SocialModel::FriendPanelItem>> GetFriendStatus(int page);
Task<FoundList<GuildModel::GuildPanelItem>> GetGuildStatus(int guildId, int page);
/// Finds nobody: the back end doesn't know yet who is near.
Task<Found<SocialModel::SocialInfo>> GetNearbyStatus(int page);

// The player reads the name when the invitation fails.
Task<bool> InviteLobby(int userId, std::string username);
Task<bool> InviteRoom(int userId, std::string username);

// ---- Being invited ----
// Screens may ask every second. An id below 1 in the answer: there is no invitation.

Task<Found<LobbyModel::LobbyInvitationResult>> CheckLobbyInvitation();
Task<Found<RoomModel::ResultInviteRoom>> CheckRoomInvitation();

Task<Found<LobbyModel::UpdateLobbyResult>> AcceptLobbyInvitation(int invitationId);
Task<Found<LobbyModel::UpdateLobbyResult>> DeclineLobbyInvitation(int invitationId);
Task<Found<RoomModel::ResultUpdateRoom>> CustomInvitationResponse(int invitationId, InviteRoomResponse response);

}  // namespace Client::SessionData
