// Other players: who they are, what they are to the player, and what the player does about them. Nothing is kept here:
// each call asks.
#pragma once

#include <array>
#include <optional>
#include <string>
#include <utility>

#include "client/session/Found.h"
#include "services/clients/ids/PlayerStatus.h"
#include "services/schemas/SocialServiceModel.fwd.h"

namespace Client::SessionData {

namespace SocialModel = trivanta::services::social::model;
using Services::Sorting;

// ---- Who somebody is ----

/// A name's letters, digits, blanks and square brackets: nothing that a text would take for markup.
std::string KeepPlainLetters(std::string name);
Task<Found<std::string>> GetUsernameById(int userId);
/// The name of the player whose profile was asked for last.
Task<Found<std::string>> GetUsernameById();
/// Avatar and frame.
Task<std::optional<std::array<int, 2>>> GetPlayerIcon(int userId);
/// A `FriendStatus`; -1 when it can't be had.
Task<int> CheckPlayerStatus(int playerId);

// For what others write, which comes unasked: shows no error.

/// The name of whoever wrote something. An answer that takes long counts as lost.
Task<Found<std::string>> GetWriter(int userId);
/// Whether the player may read what that one writes: see `SocialService::IsBlacklisted`. Waits for a late answer, and
/// asks three times for a lost one.
Task<bool> IsBlacklisted(int targetId);

// ---- Lists: pages of ten, counted from 1, and how many there are in all ----

template <class Row>
using PeoplePage = Task<std::pair<FoundList<Row>, int>>;

/// `isPolled`: set by screens that ask every few seconds.
PeoplePage<SocialModel::FriendSingleSocialInfo> GetFriendlist(std::string lastSearchKeyword, int page, Sorting sorting,
                                                              bool isPolled = false);
PeoplePage<SocialModel::SingleSocialInfo> GetFollowingList(std::string lastSearchKeyword, int page, Sorting sorting);
PeoplePage<SocialModel::SingleSocialInfo> GetFollowerList(std::string lastSearchKeyword, int page, Sorting sorting);
PeoplePage<SocialModel::SingleSocialInfo> GetBlacklist(std::string lastSearchKeyword, int page, Sorting sorting);
/// Players whose names hold the keyword. An equal seed gives an equal order on every page.
PeoplePage<SocialModel::SingleSocialInfo> GetSearchPlayer(std::string lastSearchKeyword, int page, int searchSeed);
PeoplePage<SocialModel::SingleSocialInfo> GetSearchPlayer(std::string lastSearchKeyword, int page);
PeoplePage<SocialModel::SingleSocialInfo> GetRandomPeople();

// ---- What the player does. The name is for the text of a refusal ----

using SocialUpdate = Task<Found<SocialModel::SocialUpdateResult>>;

SocialUpdate FollowPlayer(int playerId, std::string playerName);
SocialUpdate UnfollowPlayer(int playerId, std::string playerName);
SocialUpdate BlacklistPlayer(int playerId);
SocialUpdate UnblacklistPlayer(int playerId);
/// The reply comes with the amount that was sent.
Task<std::pair<Found<SocialModel::SocialSendCoinResult>, int>> SendGift(int playerId, std::string playerName);
/// Tells the back end that the player has seen his new followers.
Task<bool> ConfirmSeenNewFollower();

}  // namespace Client::SessionData
