// Drafting: what the players of a room have chosen so far, and choosing.
//
// Some refusals come back as replies, and the screen decides what they mean: 215, the drafting is over or hasn't begun;
// 303, nothing can be locked now; 304, somebody else has the hero.
#pragma once

#include "client/session/Found.h"
#include "game/ids/KsatriyaId.h"
#include "game/ids/KsatriyaSkinId.h"
#include "game/ids/MantraId.h"
#include "game/ids/VahanaSkinId.h"
#include "services/schemas/RoomServiceModel.fwd.h"

namespace Client::SessionData {

namespace RoomModel = trivanta::services::room::model;

// ---- Reading ----
// Asked every second: lost connections are borne for a while.

/// The slots and the time left; at the end the battle's server. Without slots there is no drafting, or no such room.
Task<Found<RoomModel::LobbyRefresh>> GetDraftingStatus(int roomId);
inline Task<Found<RoomModel::LobbyRefresh>> GetBanPickDraftingStatus(int roomId) { return GetDraftingStatus(roomId); }
/// Whose turn it is to ban or to pick.
Task<Found<RoomModel::ResultDraftingMode>> GetBanPickStatus(int roomId);

// ---- Choosing ----

Task<Found<RoomModel::LockingResult>> Lock(int roomId);
Task<Found<RoomModel::LockingResult>> BanPickLock(int roomId);
Task<Found<RoomModel::LockingResult>> Unlock(int roomId);
Task<Found<RoomModel::SelectKsatriyaResult>> Select(int roomId, Game::KsatriyaId ksatriyaId);
Task<Found<RoomModel::SelectKsatriyaResult>> BanPickSelect(int roomId, Game::KsatriyaId ksatriyaId);
Task<Found<RoomModel::SelectKsatriyaSkinResult>> Select(int roomId, Game::KsatriyaSkinId skinId);
Task<Found<RoomModel::SelectMantraResult>> Select(int roomId, Game::MantraId mantraId);
Task<Found<RoomModel::ResultUpdateRoom>> Select(int roomId, Game::VahanaSkinId vahanaId);
/// Rune pages count from 1 here.
Task<Found<RoomModel::SelectYantraResult>> SelectYantra(int roomId, int yantraPage);

}  // namespace Client::SessionData
