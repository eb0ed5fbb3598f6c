// What achievements are called, and what their three tiers ask for.
#include "client/ids/AchievementId.h"
#include "content/Packer.h"
#include "content/client/Goals.h"

namespace Content {

namespace {

// Writes the names and goals of achievements, in two languages and for three tiers each. The table
// holds one row for each achievement, with a gap where the number belongs. PackAchievementTexts
// goes through the rows and tiers, takes the number from the shared goals, fills the gaps and
// files the result under a name made of row and tier. The order of the rows is therefore part of
// those names, and a new row belongs at the end.
constexpr struct {
    // The loop below takes these fields apart by position and not by name, so their order has to
    // match the names that it gives them. All four are strings, so the compiler wouldn't notice a
    // swap.
    const char *name, *goal, *nameInIndonesian, *goalInIndonesian;  // {} is the number to reach
} Achievements[] = {
    {"Veteran", "Play {} matches", "Veteran", "Mainkan {} pertandingan"},
    {"Victor", "Win {} matches", "Pemenang", "Menangkan {} pertandingan"},
    {"Hunter", "Defeat {} heroes", "Pemburu", "Kalahkan {} pahlawan"},
    {"Companion", "Get {} assists", "Kawan", "Raih {} bantuan"},
    {"Siege master", "Destroy {} towers", "Ahli pengepungan", "Hancurkan {} menara"},
    {"Forester", "Defeat {} beasts", "Penjaga hutan", "Kalahkan {} monster hutan"},
    {"Harvester", "Defeat {} minions in one day", "Pemanen", "Kalahkan {} prajurit dalam sehari"},
    {"Star", "Be the best of a match {} times", "Bintang", "Jadi yang terbaik {} kali"},
    {"Climber", "Win {} ranked matches", "Pendaki", "Menangkan {} pertandingan peringkat"},
    {"Mountain", "Win {} matches as a tank", "Gunung", "Menang {} kali sebagai tank"},
    {"Thunder", "Win {} matches as a mage", "Guntur", "Menang {} kali sebagai penyihir"},
    {"Falcon", "Win {} matches as a marksman", "Elang", "Menang {} kali sebagai penembak"},
    {"Shadow", "Win {} matches as an assassin", "Bayangan", "Menang {} kali sebagai pembunuh"},
    {"Lion", "Win {} matches as a fighter", "Singa", "Menang {} kali sebagai petarung"},
    {"Lantern", "Win {} matches as a support", "Lentera", "Menang {} kali sebagai pendukung"},
    {"Storm", "Defeat three heroes in one go {} times", "Badai", "Kalahkan tiga pahlawan beruntun {} kali"},
    {"Legend", "Defeat all five heroes in one go {} times", "Legenda", "Kalahkan lima pahlawan beruntun {} kali"},
    {"Untouched", "Win {} matches without falling", "Tak tersentuh", "Menang {} kali tanpa gugur"},
    {"Beloved", "Get {} likes", "Kesayangan", "Dapatkan {} suka"},
    {"Good soul", "Give {} likes", "Hati baik", "Berikan {} suka"},
    {"Friend of many", "Play {} matches with friends", "Sahabat semua", "Main {} kali bersama teman"},
    {"Pillar", "Play {} matches with your guild", "Pilar", "Main {} kali bersama serikat"},
    {"Collector", "Open {} boxes", "Kolektor", "Buka {} kotak"},
    {"Rune smith", "Forge or merge {} runes", "Pandai rune", "Tempa atau gabungkan {} rune"},
    {"Faithful", "Log in on {} days", "Setia", "Masuk pada {} hari berbeda"},
    {"Busy bee", "Complete {} daily missions", "Lebah rajin", "Selesaikan {} misi harian"},
};

// Rows are counted from 1 and tiers from 0, and both are written from 1 in the packed name.
void PackAchievementTexts(Packer& out) {
    constexpr const char* Signs[] = {"I", "II", "III"};
    constexpr const char* Name = "{}\u00A0{}";  // the number stays on the name's line
    int number = 0;
    for (const auto& [name, goal, localName, localGoal] : Achievements) {
        ++number;
        for (std::size_t tier = 0; tier < std::size(Signs); ++tier) {
            const char* const sign = Signs[tier];
            // The goal depends on the tier alone, so all achievements of one tier ask for the same
            // number. A goal that needs numbers of its own doesn't fit into this table as it is.
            const int count = GoalsOfAchievements.at(tier);
            // Row 5 and tier 1 make ACV0502, "Siege master II". The pattern of the name is a
            // constant that the compiler can check, but goals come from the table, hence
            // fmt::runtime: a broken placeholder in one of them only fails when the content is
            // packed.
            out.AddTexts(
                "achievement", fmt::format("ACV{:02}{:02}", number, tier + 1),
                {{"Name", fmt::format(Name, name, sign), fmt::format(Name, localName, sign)},
                 {"Description", fmt::format(fmt::runtime(goal), count), fmt::format(fmt::runtime(localGoal), count)}});
        }
    }
}
CONTENT(PackAchievementTexts);

}  // namespace
}  // namespace Content
