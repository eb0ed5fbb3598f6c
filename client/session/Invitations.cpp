/*
 * Shows whom the player can invite, sends invitations, and looks for and answers those that he
 * gets. The two checks keep their last answer in a cell each. Whoever answers an invitation hands
 * that cell to `Ask` together with `Whereabouts::AskAnew`, since both the invitation and the
 * player's place may have changed. Accepting has a second way to its result: if the reply is lost,
 * the player's present party or room tells whether it worked.
 */
#include "client/session/Invitations.h"

#include "client/session/Party.h"
#include "client/session/Rooms.h"
#include "client/session/SessionData.h"
#include "client/session/Whereabouts.h"
#include "services/clients/GuildService.h"
#include "services/clients/LobbyService.h"
#include "services/clients/RoomService.h"
#include "services/clients/SocialService.h"
#include "services/schemas/GuildServiceModel.pb.h"
#include "services/schemas/LobbyServiceModel.pb.h"
#include "services/schemas/RoomServiceModel.pb.h"
#include "services/schemas/SocialServiceModel.pb.h"

namespace Client::SessionData {

namespace {

// Being polled, a check that gets no answer is given up after a while, so that a lost request
// doesn't hold up the next one.
Cell<Found<LobbyModel::LobbyInvitationResult>> lobbyInvitation(1, {.isPolled = true});
Cell<Found<RoomModel::ResultInviteRoom>> roomInvitation(1, {.isPolled = true});

}  // namespace

Task<FoundList<SocialModel::FriendPanelItem>> GetFriendStatus(int page) {
    return PartOf(Ask(SocialService::Instance().FriendPanel(page, FriendPanelSort::RankDesc), {.isPolled = true}),
                  &SocialModel::FriendPanelResult::social_list);
}
Task<FoundList<GuildModel::GuildPanelItem>> GetGuildStatus(int guildId, int page) {
    constexpr int Rows = 10;
    return PartOf(
        Ask(GuildService::Instance().GuildPanel(guildId, page, Rows, GuildPanelSort::RankDesc), {.isPolled = true}),
        &GuildModel::GuildPanelResult::member_list);
}
Task<Found<SocialModel::SocialInfo>> GetNearbyStatus(int) {
    return Task<Found<SocialModel::SocialInfo>>::Of(Found<SocialModel::SocialInfo>());
}

Task<bool> InviteLobby(int userId, std::string username) {
    // This is no coroutine: `username` ends with the call, before the reply is there, so it is
    // moved into the options.
    return Done(Ask(LobbyService::Instance().Invite2(userId), {.codes = {1}, .parameters = {std::move(username)}},
                    lobbyDetail));
}
Task<bool> InviteRoom(int userId, std::string username) {
    return Done(Ask(RoomService::Instance().InviteCustom(userId), {.codes = {1}, .parameters = {std::move(username)}}));
}

Task<Found<LobbyModel::LobbyInvitationResult>> CheckLobbyInvitation() {
    return lobbyInvitation.Get(&LobbyService::GetInvitation);
}
Task<Found<RoomModel::ResultInviteRoom>> CheckRoomInvitation() {
    return roomInvitation.Get(&RoomService::GetInviteCustom);
}

// Asks with `true`, because a party id kept from before the acceptance would prove nothing. An id
// above 0 counts as a good reply.
static Task<std::optional<LobbyModel::UpdateLobbyResult>> FindJoinedParty() {
    co_return GoodIf<LobbyModel::UpdateLobbyResult>(co_await GetCurrentParty(true) > 0);
}
Task<Found<LobbyModel::UpdateLobbyResult>> AcceptLobbyInvitation(int invitationId) {
    // Without `InTime` a lost request would never end, and `FindJoinedParty` would not get its
    // turn.
    return Ask(OrDone(InTime(LobbyService::Instance().Accept3(invitationId)), &FindJoinedParty), Accepted, currentLobby,
               lobbyDetail, lobbyInvitation, &Whereabouts::AskAnew);
}
Task<Found<LobbyModel::UpdateLobbyResult>> DeclineLobbyInvitation(int invitationId) {
    // Has no second way as accepting has: a declined invitation leaves no party behind by which it
    // could be recognised.
    return Ask(LobbyService::Instance().Decline(invitationId), AcceptedInTime, lobbyInvitation, &Whereabouts::AskAnew);
}
static Task<std::optional<RoomModel::ResultUpdateRoom>> FindAcceptedRoom(InviteRoomResponse response) {
    const auto room = co_await GetCurrentRoomData(true);
    // An answer can come without a room in it; the id is then 0, so having an answer isn't enough.
    const bool isInRoom = room && room->room_info().room_id() > 0;
    // Being in a room confirms an acceptance only. It says nothing about whether a refusal has
    // arrived.
    co_return GoodIf<RoomModel::ResultUpdateRoom>(isInRoom && response == InviteRoomResponse::Accept);
}
Task<Found<RoomModel::ResultUpdateRoom>> CustomInvitationResponse(int invitationId, InviteRoomResponse response) {
    return Ask(OrDone(InTime(RoomService::Instance().ResponseInviteCustom(invitationId, response)), &FindAcceptedRoom,
                      response),
               Accepted, roomInvitation, &Whereabouts::AskAnew);
}

}  // namespace Client::SessionData
