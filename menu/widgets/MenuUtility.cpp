/*
 * Turns values of the back end into what the screens show: colours, pairs of choices taken out of
 * bit masks, and localized phrases. The functions share no state, and each can be called by
 * itself. The mask functions leave the bits where they are, so their results can be compared with
 * the enumerators directly.
 */
#include "menu/widgets/MenuUtility.h"

#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/core/LowerCase.h"
#include "engine/core/Random.h"

namespace Menu::MenuUtility {

using Client::GuildTag, Client::PlayingTime, Client::RankId;
using Engine::Color;

Color GetRoleColor(FaveRole role) {
    switch (role) {
        case FaveRole::Fighter:
            return Color::FromBytes(246, 161, 171);
        case FaveRole::Tank:
            return Color::FromBytes(159, 250, 245);
        case FaveRole::Mage:
            return Color::FromBytes(255, 241, 126);
        case FaveRole::Marksman:
            return Color::FromBytes(217, 250, 159);
        case FaveRole::Assassin:
            return Color::FromBytes(176, 172, 255);
        case FaveRole::Support:
            return Color::FromBytes(255, 206, 246);
        // Grey also serves values that aren't a single role, such as the zero that
        // `ConvertToFaveRole` leaves for a missing choice.
        default:
            return Color::FromBytes(190, 190, 190);
    }
}

Color GetRankColor(RankId rank) {
    switch (rank) {
        case RankId::Ardharathi:
            return Color::FromBytes(238, 115, 115);
        case RankId::Rathi:
            return Color::FromBytes(183, 168, 226);
        case RankId::Ekarathi:
            return Color::FromBytes(228, 151, 76);
        case RankId::Atirathi:
            return Color::FromBytes(160, 231, 139);
        case RankId::Maharathi:
            return Color::FromBytes(207, 179, 152);
        case RankId::Atimaharathi:
            return Color::FromBytes(108, 156, 229);
        case RankId::Mahamaharathi:
            return Color::FromBytes(188, 116, 249);
        default:
            return {};
    }
}

Color GetKarmaColor(int karma) {
    // Both bounds are inclusive: 81 is green, 80 and 71 are yellow, 70 is red.
    constexpr int Good = 81, Fair = 71;
    return karma >= Good   ? Color::FromBytes(143, 224, 56)
           : karma >= Fair ? Color::FromBytes(230, 209, 51)
                           : Color::FromBytes(222, 64, 47);
}

std::array<FaveRole, 2> ConvertToFaveRole(int value) {
    std::array<FaveRole, 2> roles{};
    std::size_t count = 0;
    // Walks the bits from low to high by doubling, which needs each role from Fighter to Support
    // to be a single bit. It stops after two, so a third, higher bit is ignored; with one bit set,
    // the second place stays zero.
    for (int role = int(FaveRole::Fighter); role <= int(FaveRole::Support) && count < roles.size(); role *= 2) {
        if (value & role) roles[count++] = FaveRole(role);
    }
    return roles;
}
bool IsSameContent(const std::array<FaveRole, 2>& a, const std::array<FaveRole, 2>& b) {
    // Sums make the order irrelevant: bits 1 and 4 give 5 either way round. This holds for pairs
    // of different single bits or zeros, as `ConvertToFaveRole` returns them.
    return int(a[0]) + int(a[1]) == int(b[0]) + int(b[1]);
}

namespace {
// The lower two bits are one choice, the others the second.
constexpr int First = 3;
}  // namespace

std::array<PlayingTime, 2> ConvertToPlayingTime(int value) {
    // The first mask keeps the lower two bits: of 6 it leaves 2.
    return {PlayingTime(value & First), PlayingTime(value & int(PlayingTime::AllTime))};
}
std::string GetPlayingTimeText(PlayingTime part) {
    // A sum of several choices that is no declared value has no text of its own, so it is caught
    // before a key is built from its name.
    if (part == PlayingTime::None || !IsDeclared(part)) return "-";
    return Client::LocalizedData::GetLocalizedValue("playingtime_" + Engine::LowerCase(TextOf(part)));
}
std::array<GuildTag, 2> ConvertToGuildTag(int value) {
    // Bits outside these three modes are dropped.
    constexpr int Modes = int(GuildTag::Classic) | int(GuildTag::Ranked) | int(GuildTag::Custom);
    return {GuildTag(value & First), GuildTag(value & Modes)};
}

std::string GetTimeAgo(Engine::DateTime then, bool isVague) {
    constexpr int Month = 31, Year = 366;
    const Engine::TimeSpan ago = Engine::DateTime::UtcNow() - then;
    // The first condition that holds wins, so longer times must come first: 400 days is also more
    // than 31. Vaguely told, 40 days is "more than one month"; otherwise it is given in days.
    const char* const key = isVague && ago.Days() >= Year    ? "guild_morethanoneyear"
                            : isVague && ago.Days() >= Month ? "guild_morethanonemonth"
                            : ago.Days() > 0                 ? "guild_daysago"
                            : ago.Hours() > 0                ? "guild_hoursago"
                            : ago.Minutes() > 0              ? "guild_minutesago"
                                                             : "guild_momentago";
    // All three values are offered, and the text picks those whose placeholders it contains.
    return Engine::Fill(Client::LocalizedData::GetLocalizedValue(key),
                        {{"|day|", ago.Days()}, {"|hour|", ago.Hours()}, {"|minute|", ago.Minutes()}});
}

std::string FillIn(const std::string& text, const std::string& value) {
    // In "Win |n| matches" the bars are at 4 and 6, so "5" gives "Win 5 matches". Only the first
    // pair is replaced. Without a bar, `begin + 1` wraps to 0, which does no harm as the text is
    // returned unchanged.
    const std::size_t begin = text.find('|'), end = text.find('|', begin + 1);
    if (begin == text.npos) return text;
    // With a single bar, everything from it to the end gives way to the value.
    return text.substr(0, begin) + value + (end == text.npos ? "" : text.substr(end + 1));
}

int GetMaxStarBonusPoint(RankId rankId) {
    switch (rankId) {
        case RankId::Rathi:
            return 300;
        case RankId::Ekarathi:
            return 500;
        case RankId::Atirathi:
            return 800;
        case RankId::Maharathi:
            return 1000;
        case RankId::Atimaharathi:
            return 1200;
        case RankId::Mahamaharathi:
            return 1500;
        // Ardharathi, which has no case of its own, gets this value too.
        default:
            return 100;
    }
}

std::string GetRandowmKeyword() {
    constexpr int Letters = 26;
    const int first = Engine::Random::Whole(0, Letters - 1), step = Engine::Random::Whole(1, Letters - 1);
    return {char('a' + first), char('a' + (first + step) % Letters)};
}

}  // namespace Menu::MenuUtility
