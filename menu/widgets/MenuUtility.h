// Small rules that many screens share: the colours of roles, ranks and karma, and what the back end's bit masks mean.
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

// ---- What the back end keeps as a sum, as the two choices that a player makes ----

/// The first two.
std::array<FaveRole, 2> ConvertToFaveRole(int value);
bool IsSameContent(const std::array<FaveRole, 2>& a, const std::array<FaveRole, 2>& b);
/// The days, and the times of day.
std::array<Client::PlayingTime, 2> ConvertToPlayingTime(int value);
/// The days or the times of day, in the player's words; "-" for what is no single choice.
std::string GetPlayingTimeText(Client::PlayingTime part);
/// The style, and the modes.
std::array<Client::GuildTag, 2> ConvertToGuildTag(int value);

// ---- Others ----

/// "2h ago". What is vague says no more than that it was over a month, or a year.
std::string GetTimeAgo(Engine::DateTime then, bool isVague = false);

/// Puts the value in the place of what stands between two bars: "Win |n| matches".
std::string FillIn(const std::string& text, const std::string& value);
int GetMaxStarBonusPoint(Client::RankId rankId);
/// Two different letters, to look for guilds and players with that nobody has thought of.
std::string GetRandowmKeyword();

}  // namespace Menu::MenuUtility
