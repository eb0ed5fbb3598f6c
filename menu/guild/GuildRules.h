// `GuildRules`: a guild's habits and its requirement for new members, with the values that can be chosen.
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
    /// `playingTime` is the sum of the days and the times of day, `tag` that of the style and the mode.
    int playingTime = 31, tag = 5;
    /// The lowest rank of applicants: `RankId`.
    int requirement = 1;
    bool isPrivate = true;

    int Get(GuildHabit habit) const;
    void Set(GuildHabit habit, int value);
    friend bool operator==(const GuildRules&, const GuildRules&) = default;
};

/// The key of the habit's title.
const char* GetHabitTitle(GuildHabit habit);
std::span<const int> GetHabitValues(GuildHabit habit);
/// "-" for an invalid value.
std::string GetHabitText(GuildHabit habit, int value);
Engine::SpriteRef LoadHabitIcon(GuildHabit habit, int value);

/// Lets the player choose a value. Returns the present one when he doesn't.
Engine::Task<int> ChooseHabit(GuildHabit habit, int current);

/// The name of the lowest rank that may join, or a text that there is none.
std::string GetRequirementText(int rank);
inline bool HasRequirement(int rank) { return rank > 1; }

}  // namespace Menu::Guilds
