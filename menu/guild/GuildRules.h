// `GuildRules`: how a guild plays and whom it takes, and the few choices that there are for each of it.
//
//     rules.Set(GuildHabit::Days, int(PlayingTime::Weekend));
//     text->SetText(GetHabitText(GuildHabit::Days, rules.Get(GuildHabit::Days)));
#pragma once

#include <span>
#include <string>

#include "engine/assets/Picture.h"
#include "engine/core/Task.h"

namespace Menu::Guilds {

enum class GuildHabit : std::uint8_t { Days, Hours, Style, Mode, Rank };

struct GuildRules {
    /// Sums of a day part and a time part, and of a style and a mode.
    int playingTime = 31, tag = 5;
    /// The lowest rank of applicants: `RankId`.
    int requirement = 1;
    bool isPrivate = true;

    int Get(GuildHabit habit) const;
    void Set(GuildHabit habit, int value);
    friend bool operator==(const GuildRules&, const GuildRules&) = default;
};

/// What it is called, as a key.
const char* GetHabitTitle(GuildHabit habit);
std::span<const int> GetHabitValues(GuildHabit habit);
/// "-" for what isn't one of them.
std::string GetHabitText(GuildHabit habit, int value);
Engine::SpriteRef LoadHabitIcon(GuildHabit habit, int value);

/// Lets the player choose another one. The present one when nothing else is wanted.
Engine::Task<int> ChooseHabit(GuildHabit habit, int current);

/// The rank from which on a guild takes players: its name, or that there is none.
std::string GetRequirementText(int rank);
inline bool HasRequirement(int rank) { return rank > 1; }

}  // namespace Menu::Guilds
