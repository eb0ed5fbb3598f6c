// What stands around a menu follows from its route.
#include <gtest/gtest.h>

#include "menu/shell/home/Background.h"
#include "menu/shell/home/HeaderController.h"

namespace Menu::Shell {
namespace {

TEST(HomeRoutes, DecideOverHeaderAndBackground) {
    using enum HeaderPreset;
    // The header and the background are looked up separately and may tell paths apart differently:
    // generalshop/gacha and generalshop/gacha/x share header B, but only the first has BGGacha.
    // Some entries hold for whatever begins with them, as eventcollaboration1x shows, and a longer
    // one such as guild/blessing goes before guild. An empty background, as for infotier, means
    // that the route names none.
    const struct {
        const char* path;
        HeaderPreset preset;
        const char* background;
    } cases[] = {
        {"", A, "BGHome"},
        {"happyhourguide", A, "BGHome"},
        {"ksatriyadetail/x", F, "BG01"},
        {"ksatriyaskin", B, "BG01"},
        {"achievement", B, "BG01"},
        {"achievementclaim", E, "BG01"},
        {"generalshop/gacha", B, "BGGacha"},
        {"generalshop/gacha/x", B, "BG01"},
        {"yantra/forge", B, "BGRanked"},
        {"yantra", D, "BG01"},
        {"roomlist", C, "BGScoreboard"},
        {"infotier", D, ""},
        {"guild/blessing", D, "BGGuildBlessing"},
        {"guild/x", D, "BGGuild"},
        {"eventmission", E, "BGEventMission"},
        {"eventtype4mission/abc", E, "BGEventType4Menu"},
        {"eventcollaboration1x", E, "BGEventCollab1"},
        {"news", E, "BGHome"},
        {"bibliotheca", G, "BGBibliothecaLanding"},
        {"bibliotheca/x", D, "BGBibliotheca"},
    };
    for (const auto& [path, preset, background] : cases) {
        EXPECT_EQ(FindHeaderPreset(path), preset) << path;
        EXPECT_EQ(FindBackground(path), background) << path;
    }
}

}  // namespace
}  // namespace Menu::Shell
