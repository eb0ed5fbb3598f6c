// Small functions that many screens share: colours of roles, ranks and karma, and values that the back end keeps as bit
// masks.
#pragma once

#include <array>
#include <string>

#include "client/ids/GuildIds.h"
#include "client/ids/PlayingTime.h"
#include "client/ids/RankId.h"
#include "engine/core/DateTime.h"
#include "engine/core/Maths.h"
#include "game/Role.h"

namespace Menu::MenuUtility {

using Game::FaveRole;

// ---- Colours ----

Engine::Color GetRoleColor(FaveRole role);
Engine::Color GetRankColor(Client::RankId rank);
Engine::Color GetKarmaColor(int karma);

// ---- Pairs of choices that the back end keeps as one sum ----

/// The first two roles in the sum.
std::array<FaveRole, 2> ConvertToFaveRole(int value);
bool IsSameContent(const std::array<FaveRole, 2>& a, const std::array<FaveRole, 2>& b);
/// The days, and the times of day.
std::array<Client::PlayingTime, 2> ConvertToPlayingTime(int value);
/// The text for the days or for the times of day; "-" when it isn't exactly one choice.
std::string GetPlayingTimeText(Client::PlayingTime part);
/// The style, and the modes.
std::array<Client::GuildTag, 2> ConvertToGuildTag(int value);

// ---- Others ----

/// "2h ago". With `isVague` it says no more than "over a month" or "over a year" for longer times.
std::string GetTimeAgo(Engine::DateTime then, bool isVague = false);

/// Replaces what is between two bars by the value: "Win |n| matches".
std::string FillIn(const std::string& text, const std::string& value);
int GetMaxStarBonusPoint(Client::RankId rankId);
/// Two random letters, to list some guilds or players by. Nothing needs it yet.
std::string GetRandowmKeyword();

}  // namespace Menu::MenuUtility
