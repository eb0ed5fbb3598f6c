// Around a match: how far everybody has loaded, its result, whom to like or report, and the matches of the past.
//
// The battle hands a match over to the menus: `PrepareBattleResult` says which one, and its result if that is known.
#pragma once

#include <string>
#include <utility>

#include "client/session/Found.h"
#include "engine/core/DateTime.h"
#include "game/protocol/BattleResult.fwd.h"
#include "services/clients/ids/PlayerReportType.h"
#include "services/schemas/AccountServiceModel.fwd.h"
#include "services/schemas/RoomServiceModel.fwd.h"

namespace Client::SessionData {

using Services::PlayerReportType;
namespace AccountModel = trivanta::services::account::model;
namespace RoomModel = trivanta::services::room::model;

// ---- Loading ----

/// In percent.
Task<Found<RoomModel::SendLoadResult>> SendLoadingProgress(int progress);
Task<Found<RoomModel::RoomLoadingStatus>> GetLoadingProgress();

// ---- The match that was played last ----

struct HandOver {
    int roomId = 0;
    Found<trivanta::game::BattleResult> battleResult;
    /// The players of the match whom the player follows.
    Found<RoomModel::ResultFollowingStatus> followingStatus;
};
void PrepareBattleResult(int roomId, Found<trivanta::game::BattleResult> battleResult = {},
                         Found<RoomModel::ResultFollowingStatus> followingStatus = {});
const HandOver& GetHandOver();

Task<Found<trivanta::game::BattleResult>> GetBattleResult(int roomId);
/// Whether its result is there already. A failure isn't shown: this is asked while a battle's server is silent.
Task<bool> IsMatchOver(int roomId);
inline Task<Found<trivanta::game::BattleResult>> GetMatchResult(int roomId) { return GetBattleResult(roomId); }
Task<Found<RoomModel::ResultFollowingStatus>> GetFollowingStatus(int roomId);

struct KsaMasteryDataDummy {
    int level, beforeExp, afterExp;
};
/// How well the player masters the hero. The back end doesn't tell yet: it is the same for all.
constexpr KsaMasteryDataDummy GetKsaMasteryResult(int /*roomId*/, int /*ksatriyaId*/) { return {2, 30, 70}; }

/// How many players can still be reported; -1 without an answer.
Task<int> GetQuotaReport();
/// Whether the report was taken, and how many are left.
Task<std::pair<bool, int>> SendReport(int playerId, int roomId, PlayerReportType reportType, std::string msg);
Task<bool> LikePlayer(int roomId, int playerId);

// ---- Other matches ----

/// Pages count from 1.
Task<FoundList<AccountModel::MatchInfo>> GetBattleHistory(int page, int count, int targetUserId);
/// The server on which a player's battle can be watched.
Task<Found<RoomModel::SpectateResult>> Spectate(int userId);

// ---- Rating the game ----

/// Has a battle begun since the player was last asked how he likes the game?
extern bool IsBattleDone;
inline void SetBattleDone() { IsBattleDone = true; }
inline void ClearIsBattleDone() { IsBattleDone = false; }
/// May the player be asked now how he likes the game?
Task<bool> CheckShowRatePopup();
void RemindToRate(Engine::DateTime utc);
Task<Found<AccountModel::Item>> GetRateReward();

/// Has the mascot still to greet the player?
extern bool FirstShowMascot;
inline void ClearMascotData() { FirstShowMascot = true; }

}  // namespace Client::SessionData
