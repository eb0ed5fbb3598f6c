/*
 * Keeps the choices for each guild habit in one table and turns their values into texts, icons and
 * popups. GuildRules packs two habits into each of its sums, so Get splits a sum and Set rebuilds
 * it from the kept part and the new value. The free functions take single values as Get returns
 * them, not the sums.
 */
#include "menu/guild/GuildRules.h"

#include <array>
#include <vector>

#include "client/ClientResourceManager.h"
#include "client/ids/RankId.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "foundation/MenuManager.h"
#include "menu/widgets/MenuUtility.h"

namespace Menu::Guilds {

using Client::GuildTag, Client::PlayingTime, Client::RankId;
using Client::ClientResourceManager::LoadSprite;

namespace {

struct Row {
    const char *title, *route;
    std::vector<int> values;
};

const Row& RowOf(GuildHabit habit) {
    // The order must be that of GuildHabit, whose number is the index. The table is static, so the
    // spans that GetHabitValues returns stay valid.
    static const std::array<Row, 5> Rows{{
        {"guild_playingdays", "changeguildplayingday", {1, 2, 3}},
        {"guild_playinghours", "changeguildplayingtime", {4, 8, 16, 28}},
        {"guild_playstyle", "guildplaystyle", {1, 2}},
        {"guild_playmode", "guildplaymode", {4, 8, 16}},
        {"guild_rankrequirement", "rankrequirement", {1, 2, 3, 4, 5, 6, 7}},
    }};
    return Rows.at(std::size_t(habit));
}

bool IsTime(GuildHabit habit) { return habit == GuildHabit::Days || habit == GuildHabit::Hours; }

/// Replaces one of the two parts of a sum.
template <class Part>
int Replace(std::array<Part, 2> parts, bool second, int value) {
    // Keeps the other part and adds the new value. With days 3 and hours 28 the sum is 31; setting
    // the hours to 8 keeps the 3 and gives 11.
    return int(parts.at(second ? 0 : 1)) + value;
}

}  // namespace

int GuildRules::Get(GuildHabit habit) const {
    switch (habit) {
        case GuildHabit::Days:
            return int(MenuUtility::ConvertToPlayingTime(playingTime)[0]);
        case GuildHabit::Hours:
            return int(MenuUtility::ConvertToPlayingTime(playingTime)[1]);
        case GuildHabit::Style:
            return int(MenuUtility::ConvertToGuildTag(tag)[0]);
        case GuildHabit::Mode:
            return int(MenuUtility::ConvertToGuildTag(tag)[1]);
        // Rank is the one habit stored by itself, so it needs no splitting.
        default:
            return requirement;
    }
}

void GuildRules::Set(GuildHabit habit, int value) {
    if (habit == GuildHabit::Rank) {
        requirement = value;
    } else if (IsTime(habit)) {
        playingTime = Replace(MenuUtility::ConvertToPlayingTime(playingTime), habit == GuildHabit::Hours, value);
    } else {
        tag = Replace(MenuUtility::ConvertToGuildTag(tag), habit == GuildHabit::Mode, value);
    }
}

const char* GetHabitTitle(GuildHabit habit) { return RowOf(habit).title; }
std::span<const int> GetHabitValues(GuildHabit habit) { return RowOf(habit).values; }

std::string GetHabitText(GuildHabit habit, int value) {
    if (habit == GuildHabit::Rank) return GetRequirementText(value);
    if (IsTime(habit)) return MenuUtility::GetPlayingTimeText(PlayingTime(value));
    return Client::WordOf(GuildTag(value));
}

Engine::SpriteRef LoadHabitIcon(GuildHabit habit, int value) {
    if (habit == GuildHabit::Rank) {
        // A value below 1 gets the icon of rank 1, so 0 leads to "popup.rank01_icon".
        return LoadSprite("guild/rankrequirement", fmt::format("popup.rank0{}_icon", std::max(value, 1)));
    }
    return LoadSprite("guild/habits", IsTime(habit) ? NameOf(PlayingTime(value)) : NameOf(GuildTag(value)));
}

Engine::Task<int> ChooseHabit(GuildHabit habit, int current) {
    return Foundation::MenuManager::ShowPopup<int>(RowOf(habit).route, {current});
}

std::string GetRequirementText(int rank) {
    // Rank 1 counts as no requirement, as nobody is below it; names begin with rank 2.
    return HasRequirement(rank) ? TextOf(RankId(rank)) : Client::LocalizedData::GetLocalizedValue("guild_none");
}

}  // namespace Menu::Guilds
