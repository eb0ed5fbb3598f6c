// What daily missions and the first steps of a new player ask for.
#include "client/ids/MissionIds.h"
#include "content/Packer.h"
#include "content/client/Goals.h"

namespace Content {

namespace {

// Packs what daily missions and first steps say, in two languages. Both tables use the same four
// words, and first steps add the feature that they unlock. PackMissionTexts numbers the rows of
// each table from 1 and makes the packed names from these numbers, so the order of the rows must
// stay as it is. Daily missions are packed unchanged, while the tasks of first steps get their
// numbers from a separate list of goals that has to match the table row by row.
struct Words {
    // Name and task in English, then the same in Indonesian. PackMissionTexts unpacks the daily
    // missions by position, so the order matters there.
    const char *name, *task, *nameInIndonesian, *taskInIndonesian;
};

/// Each mission has three tiers. The number to reach is shown beside the text, except for the first mission, whose text
/// has it.
constexpr Words DailyMissions[] = {
    {"A good start", "Play |n| match today", "Awal yang baik", "Mainkan |n| pertandingan hari ini"},
    {"Winner's smile", "Win matches", "Senyum pemenang", "Menangkan pertandingan"},
    {"Better together", "Play matches with friends", "Lebih baik bersama", "Main bersama teman"},
    {"Giant slayer", "Defeat enemy heroes", "Penakluk raksasa", "Kalahkan pahlawan lawan"},
    {"Helping hand", "Get assists", "Uluran tangan", "Raih bantuan"},
    {"Wall breaker", "Destroy enemy towers", "Pemecah tembok", "Hancurkan menara lawan"},
    {"Into the woods", "Defeat beasts", "Masuk hutan", "Kalahkan monster hutan"},
    {"Clean lanes", "Defeat minions", "Jalur bersih", "Kalahkan prajurit"},
    {"Up the ladder", "Play ranked matches", "Naik peringkat", "Main pertandingan peringkat"},
    {"Shield of the team", "Play a tank", "Perisai tim", "Mainkan tank"},
    {"Storm caller", "Play a mage", "Pemanggil badai", "Mainkan penyihir"},
    {"Sharp eye", "Play a marksman", "Mata tajam", "Mainkan penembak"},
    {"From the shadows", "Play an assassin", "Dari bayangan", "Mainkan pembunuh"},
    {"Front row", "Play a fighter", "Barisan depan", "Mainkan petarung"},
    {"Good shepherd", "Play a support", "Gembala yang baik", "Mainkan pendukung"},
    {"Kind words", "Like another player after a match", "Kata baik", "Sukai pemain lain setelah bertanding"},
    {"Treasure hunter", "Open boxes", "Pemburu harta", "Buka kotak"},
    {"Old magic", "Use your mantra", "Sihir kuno", "Gunakan mantramu"},
    {"Well equipped", "Complete a full build", "Perlengkapan lengkap", "Lengkapi semua barang"},
    {"Three in a row", "Defeat three heroes in one go", "Tiga berturut-turut", "Kalahkan tiga pahlawan beruntun"},
    {"Untouched", "Win without falling", "Tak tersentuh", "Menang tanpa gugur"},
    {"First strike", "Defeat the first hero of a match", "Serangan pertama", "Kalahkan pahlawan pertama"},
    {"Star of the match", "Be the best of your team", "Bintang pertandingan", "Jadilah yang terbaik di tim"},
    {"Something new", "Play a hero that you don't own", "Hal baru", "Mainkan pahlawan yang belum kamu miliki"},
    {"For the guild", "Play with members of your guild", "Demi serikat", "Main dengan anggota serikat"},
    {"Night owl", "Play after sunset", "Burung malam", "Main setelah matahari terbenam"},
};

/// {} is the number to reach.
constexpr struct {
    // The name and the task of the step; only the task goes through the formatter. The feature is
    // packed as a text and unlocks nothing by itself, so it has to agree with what the step really
    // opens.
    Words words;
    const char *feature, *featureInIndonesian;
} FirstSteps[] = {
    {{"Into the arena", "Play your first match", "Masuk arena", "Mainkan pertandingan pertamamu"},
     "Rune slot 1",
     "Tempat rune 1"},
    {{"Getting warm", "Play {} matches", "Pemanasan", "Mainkan {} pertandingan"},
     "Another rune page",
     "Satu halaman rune lagi"},
    {{"First blood", "Defeat {} heroes", "Darah pertama", "Kalahkan {} pahlawan"}, "Rune slot 2", "Tempat rune 2"},
    {{"Towers fall", "Destroy {} towers", "Menara runtuh", "Hancurkan {} menara"}, "Rune slot 3", "Tempat rune 3"},
    {{"A regular", "Play {} matches", "Pemain setia", "Mainkan {} pertandingan"}, "Rune slot 4", "Tempat rune 4"},
    {{"Team spirit", "Get {} assists", "Semangat tim", "Raih {} bantuan"}, "Rune slot 5", "Tempat rune 5"},
    {{"Feared", "Defeat {} heroes", "Ditakuti", "Kalahkan {} pahlawan"}, "Rune slot 6", "Tempat rune 6"},
    {{"Up the ladder", "Win a ranked match", "Naik peringkat", "Menangkan pertandingan peringkat"},
     "Rune slot 7",
     "Tempat rune 7"},
    {{"Many faces", "Win with {} different heroes", "Banyak wajah", "Menang dengan {} pahlawan berbeda"},
     "Rune slot 8",
     "Tempat rune 8"},
    {{"Friends for life", "Play {} matches with friends", "Sahabat sejati", "Main {} kali bersama teman"},
     "Guilds",
     "Serikat"},
};

// Goes through the daily missions and then through the first steps, with one counter for both.
void PackMissionTexts(Packer& out) {
    int number = 0;
    for (const auto& [name, task, localName, localTask] : DailyMissions) {
        // The first row becomes MIS001-- and the last one MIS026--. No tier is part of the name,
        // so one entry serves all tiers of a mission. |n| in the first task is packed as it is and
        // not replaced here.
        out.AddTexts("dailymission", fmt::format("MIS{:03}--", ++number),
                     {{"Name", name, localName}, {"Description", task, localTask}});
    }
    // First steps have numbers of their own, and the counter is also their index into the goals,
    // so it must start again from 0.
    number = 0;
    for (const auto& [words, feature, localFeature] : FirstSteps) {
        // Read before the counter is raised below: the first step takes the goal at 0 and gets the
        // name BMS00001. Every step needs an entry in the list, even one whose task shows no
        // number, like "Win a ranked match".
        const int goal = GoalsOfFirstSteps.at(static_cast<std::size_t>(number));
        // Tasks come from the table at run time, so the compiler can't check their placeholders. A
        // task without {} comes out unchanged, and the goal is ignored.
        const auto say = [goal](const char* task) { return fmt::format(fmt::runtime(task), goal); };
        // The counter goes up here, once for each step. Raising it earlier would give each step
        // the goal of the next one.
        out.AddTexts("beginnermilestone", fmt::format("BMS{:05}", ++number),
                     {{"Name", words.name, words.nameInIndonesian},
                      {"Description", say(words.task), say(words.taskInIndonesian)},
                      {"FeaturesUnlock", feature, localFeature}});
    }
}
CONTENT(PackMissionTexts);

}  // namespace
}  // namespace Content
