// What players read where they claim things: missions, daily rewards, news and letters.
#include "content/Packer.h"

namespace Content {

namespace {

// Hands over the words for achievements, daily rewards, events, letters, missions and news in a
// single table. Each row is a key with its English and its Indonesian text. The part of the key
// before the first underscore groups the rows by where they belong, and headers have a group of
// their own. Nothing is formatted here, so marks such as |value| reach the packed texts as they
// stand.
void PackRewardWords(Packer& out) {
    // Marks between bars must be spelled alike in both languages: |value| and |currency| in the
    // weekly bonus, |count| in the warning about gifts. The 7 stamps of that bonus are written
    // into the sentence, in Indonesian even as a word, so another number of stamps means changing
    // both texts. The short units of time are easily mixed up: "d" is the day in English but the
    // second in Indonesian, where the day is "hari" and the hour is "j". "complete" and "selesai"
    // begin with small letters, unlike the words of the achievements.
    out.AddWords({
        {"achievement_completed", "Completed", "Selesai"},
        {"achievement_details", "Steps of this achievement", "Tahap pencapaian ini"},
        {"achievement_progressachieved", "You have just begun.", "Kamu baru saja mulai."},
        {"achievement_tapanywhere", "Tap anywhere", "Ketuk di mana saja"},
        {"dailylogin_claim", "Claim today's reward", "Ambil hadiah hari ini"},
        {"dailylogin_month", "This month", "Bulan ini"},
        {"dailylogin_today", "Today", "Hari ini"},
        {"dailylogin_tomorrow", "Come back tomorrow", "Kembali lagi besok"},
        {"event_days", "days", "hari"},
        {"event_next", "Next bonus", "Bonus berikutnya"},
        {"event_period", "This week", "Minggu ini"},
        {"event_weeklybonus", "Collect all 7 stamps for a bonus of |value| |currency|!",
         "Kumpulkan ketujuh stempel untuk bonus |value| |currency|!"},
        {"header_dailylogin", "Daily rewards", "Hadiah harian"},
        {"header_news", "News", "Berita"},
        {"inbox_claimall", "Claim all", "Ambil semua"},
        {"inbox_deleteall", "Delete all", "Hapus semua"},
        {"inbox_delete", "Delete", "Hapus"},
        {"inbox_friend", "Friends", "Teman"},
        {"inbox_readall", "Mark all as read", "Tandai semua dibaca"},
        {"inbox_system", "Game", "Permainan"},
        {"inbox_update", "Updates", "Pembaruan"},
        {"inboxmail_deleteallconfirmation", "Delete all letters in this list? You can't get them back.",
         "Hapus semua surat di daftar ini? Surat yang dihapus tidak bisa kembali."},
        {"inboxmail_deleteallgifts", "Gifts that you haven't claimed would be lost: |count|",
         "Hadiah yang belum diambil akan hilang: |count|"},
        {"inboxmail_from", "From", "Dari"},
        {"inboxmail_mailavailable", "No letters here.", "Tidak ada surat di sini."},
        {"inboxmail_nofriendmail", "No letters from friends.", "Tidak ada surat dari teman."},
        {"inboxmail_mailempty", "Choose a letter to read it.", "Pilih surat untuk membacanya."},
        {"kestprime_daily", "Today", "Hari ini"},
        {"kestprime_mission", "Missions", "Misi"},
        {"kestprime_next", "Coming up", "Berikutnya"},
        {"kestprime_onprogress", "In progress", "Sedang berjalan"},
        {"kestprime_reward", "Rewards", "Hadiah"},
        {"kestprime_weekly", "This week", "Minggu ini"},
        {"mission_claim", "Claim", "Ambil"},
        {"mission_claimed", "Claimed", "Sudah diambil"},
        {"mission_complete", "complete", "selesai"},
        {"mission_congratulations", "Congratulations!", "Selamat!"},
        {"mission_dailyactivity", "Today", "Hari ini"},
        {"mission_day", "d", "hari"},
        {"mission_energydescription", "Fills your activity bar. The fuller it is, the more chests you can open.",
         "Mengisi bilah aktivitasmu. Makin penuh, makin banyak peti yang bisa kamu buka."},
        {"mission_featureunlocked", "You have unlocked:", "Kamu membuka:"},
        {"mission_hour", "h", "j"},
        {"mission_minute", "m", "m"},
        {"mission_refreshin", "Refreshes in", "Diperbarui dalam"},
        {"mission_seconds", "s", "d"},
        {"mission_unlocks", "Unlocks", "Membuka"},
        {"mission_weeklyactivity", "This week", "Minggu ini"},
        {"mission_weeklyactivitychest", "Weekly Chest", "Peti Mingguan"},
        {"news_all", "All", "Semua"},
        {"news_empty", "Nothing new here yet.", "Belum ada kabar baru."},
        {"news_esport", "Esports", "Esport"},
        {"news_events", "Events", "Acara"},
        {"news_update", "Updates", "Pembaruan"},
        {"news_whatsnew", "What's new", "Terbaru"},
    });
}
// The function has no other mention in this file and can't be reached by name from outside, so
// this line is what brings its words into the content.
CONTENT(PackRewardWords);

}  // namespace
}  // namespace Content
