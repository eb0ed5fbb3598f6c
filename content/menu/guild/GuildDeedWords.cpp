// What members of a guild do together: its missions, its blessing and the blessing's game.
#include "content/Emblem.h"
#include "content/Packer.h"
#include "engine/ui/Palette.h"

namespace Content {

namespace {

// Packs the texts and pictures for what members of a guild do together. The words go out under
// fixed keys, the guide's pictures under numbered names equal to the keys of its sentences, and
// the missions under keys worked out from their place in the Missions table. The three functions
// share no changing state and don't call each other, so what ties them together is the names
// alone. Renumbering the guide's sentences therefore means changing PackMissionGuide too.
void PackGuildDeedWords(Packer& out) {
    // A row holds the key, the English text and the Indonesian one. Marks between bars, such as
    // |EXP| or |HOUR|, stand for values and must be spelled alike in both languages, including
    // their case. The order of the marks in a sentence may differ. "Next level: " ends in a space
    // on purpose to be kept, in both languages.
    out.AddWords({
        {"guild_allmissions", "Bonus for all missions", "Bonus semua misi"},
        {"guild_blessinggame", "Sky treasures", "Harta langit"},
        {"guild_claimall", "Claim all", "Ambil semua"},
        {"guild_claimedbutton", "Claimed", "Sudah diambil"},
        {"guild_claimedinanotherguildbutton", "Claimed in another guild", "Diambil di serikat lain"},
        {"guild_expearning", "|EXP|% guild EXP", "|EXP|% EXP serikat"},
        {"guild_gameagain", "Try again", "Coba lagi"},
        {"guild_gamego", "Go!", "Mulai!"},
        {"guild_gameleave", "Leave them", "Tinggalkan"},
        {"guild_gameretry", "Your prizes haven't arrived yet. Check your connection and try again.",
         "Hadiahmu belum sampai. Periksa koneksimu lalu coba lagi."},
        {"guild_gametimeup", "Time's up!", "Waktu habis!"},
        {"guild_highestlevel", "The blessing can't be any greater.", "Berkah ini sudah yang tertinggi."},
        {"guild_levelupcost", "Next level: ", "Level berikutnya: "},
        {"guild_levelupexp", "Guild EXP +|EXP|%", "EXP serikat +|EXP|%"},
        {"guild_levelupfrom", "Pay from the treasury:", "Bayar dari kas:"},
        {"guild_levelupori", "ORI contribution +|VALUE|%", "Sumbangan ORI +|VALUE|%"},
        {"guild_minigamereward1", "ORI: |Small|, |Medium| or |Large|", "ORI: |Small|, |Medium|, atau |Large|"},
        {"guild_minigamereward2", "Lotus: |LotusValue|", "Lotus: |LotusValue|"},
        {"guild_minigamereward3", "Rune box: |RuneLevel|", "Kotak rune: |RuneLevel|"},
        {"guild_missionresettime", "New missions in |DAY|d |HOUR|h |MINUTE|m",
         "Misi baru dalam |DAY| hari |HOUR| jam |MINUTE| mnt"},
        {"guild_nextlevel", "The next level gives", "Level berikutnya memberi"},
        {"guild_nobuff", "No bonus yet", "Belum ada bonus"},
        {"guild_nomission", "New missions come soon.", "Misi baru segera hadir."},
        {"guild_oricontribution", "|VALUE|% ORI contribution", "|VALUE|% sumbangan ORI"},
        {"guild_playgame", "Play", "Main"},
        {"guild_playresettime", "Play again in |HOUR|h |MINUTE|m", "Main lagi dalam |HOUR| jam |MINUTE| mnt"},
        {"guild_tabblessing", "Blessing", "Berkah"},
        {"guild_tabmission", "Missions", "Misi"},
        {"header_guildmissionguide", "Guild missions", "Misi serikat"},
        {"guildmissionguide_1",
         "Each match that you or another member plays brings the guild's missions closer to their goal.",
         "Setiap pertandinganmu dan anggota lain membawa misi serikat makin dekat ke tujuannya."},
        {"guildmissionguide_2", "When a mission is done, each member can claim its reward once.",
         "Saat misi selesai, tiap anggota dapat mengambil hadiahnya satu kali."},
        {"guildmissionguide_3",
         "A star lights up for every mission. Light them all, and a bonus waits for you. New missions come each week.",
         "Satu bintang menyala untuk tiap misi. Nyalakan semuanya, dan bonus menantimu. Misi baru datang tiap minggu."},
        {"guild_raiseblessing", "Raise the blessing", "Tingkatkan berkah"},
    });
}
CONTENT(PackGuildDeedWords);

void PackMissionGuide(Packer& out) {
    // The same green as the leaf under the blessing's lotus.
    constexpr Engine::Color Leaf = Engine::Palette::FromHex(0x3E9E6A);
    int page = 0;
    // The order follows the sentences of the guide: the sword goes with guildmissionguide_1 about
    // playing matches, the crown with the second about rewards, and the star with the third, where
    // stars light up.
    for (const char* sign : {"sword", "crown", "star"}) {
        // The page is raised before it is used, so the names start at guildmissionguide_1 and not
        // at 0.
        out.AddPicture("menu/guide", fmt::format("guildmissionguide_{}", ++page),
                       DrawEmblem({sign, Leaf, Plate::Disc, Edge::Gold}));
    }
}
CONTENT(PackMissionGuide);

// ---- The missions ----

/// Seven kinds of each difficulty, and four of the last. Groups with an even number are done by each member alone.
constexpr struct {
    int difficulty;
    // The rows fill these by position, English pair first. All four are plain strings, so the
    // compiler won't notice two in the wrong order. Both tasks have to keep the mark |n|.
    const char *name, *task, *nameInIndonesian, *taskInIndonesian;
} Missions[] = {
    {1, "Side by side", "Play |n| match with a member of the guild", "Berdampingan",
     "Main |n| pertandingan dengan anggota serikat"},
    {1, "Warming up", "Play |n| matches", "Pemanasan", "Main |n| pertandingan"},
    {1, "Clean lanes", "Defeat |n| minions together", "Jalur bersih", "Kalahkan |n| prajurit bersama"},
    {1, "Good sport", "Like |n| players after a match", "Sportif", "Sukai |n| pemain setelah bertanding"},
    {1, "Into the woods", "Defeat |n| beasts together", "Masuk hutan", "Kalahkan |n| monster hutan bersama"},
    {1, "Helping hand", "Get |n| assists", "Uluran tangan", "Raih |n| bantuan"},
    {1, "Old magic", "Use your mantras |n| times together", "Sihir kuno", "Gunakan mantra |n| kali bersama"},
    {2, "One banner", "Win |n| matches together", "Satu panji", "Menangkan |n| pertandingan bersama"},
    {2, "Sharp blades", "Defeat |n| heroes", "Bilah tajam", "Kalahkan |n| pahlawan"},
    {2, "Wall breakers", "Destroy |n| towers together", "Pemecah tembok", "Hancurkan |n| menara bersama"},
    {2, "Up the ladder", "Play |n| ranked matches", "Naik peringkat", "Main |n| pertandingan peringkat"},
    {2, "Full house", "Play |n| matches as a team of five", "Tim lengkap", "Main |n| kali sebagai tim berlima"},
    {2, "Untouched", "Win |n| matches without falling", "Tak tersentuh", "Menang |n| kali tanpa gugur"},
    {2, "Many faces", "Win with |n| different heroes together", "Banyak wajah",
     "Menang dengan |n| pahlawan berbeda bersama"},
    {3, "Giant slayers", "Defeat |n| of the jungle's giants together", "Penakluk raksasa",
     "Kalahkan |n| raksasa hutan bersama"},
    {3, "Star of the match", "Be the best of your team |n| times", "Bintang pertandingan",
     "Jadilah yang terbaik di tim |n| kali"},
    {3, "Unstoppable", "Win |n| ranked matches together", "Tak terbendung",
     "Menangkan |n| pertandingan peringkat bersama"},
    {3, "Legend", "Defeat three heroes in one go |n| times", "Legenda", "Kalahkan tiga pahlawan beruntun |n| kali"},
};

void PackGuildMissions(Packer& out) {
    // No row has difficulty 0, so the first one starts a new count.
    int difficulty = 0, group = 0;
    for (const auto& mission : Missions) {
        // Counts within a run of equal difficulty and starts again at 1 when it changes. "Many
        // faces" is the seventh of its run and gets group 7; "Giant slayers" after it gets 1. Rows
        // of one difficulty must therefore stand together: a second run of the same difficulty
        // would repeat the keys of the first. The comparison needs the difficulty of the row
        // before, so it comes ahead of the assignment.
        group = mission.difficulty == difficulty ? group + 1 : 1;
        difficulty = mission.difficulty;
        // The group is padded to two digits: "Side by side" becomes GMS101-- and "Legend"
        // GMS304--. The two dashes are part of the key.
        out.AddTexts("guildmission", fmt::format("GMS{}{:02}--", difficulty, group),
                     {{"Name", mission.name, mission.nameInIndonesian},
                      {"Description", mission.task, mission.taskInIndonesian}});
    }
}
CONTENT(PackGuildMissions);

}  // namespace
}  // namespace Content
