// What players read on the home screen and in the header above all menus.
#include "content/Packer.h"

namespace Content {

namespace {

// Supplies the texts of the home screen and of the header above the menus, in English and
// Indonesian. One call gives the whole table to the Packer; nothing is computed and no state is
// kept. The start of a key tells where its text belongs: `header_` for titles and `home_` for the
// home screen, followed by a few keys with other beginnings. The rows are sorted by key, which
// makes a missing or doubled one easy to spot.
void PackHomeWords(Packer& out) {
    // Each row holds the key, the English text and the Indonesian one, in that order; swapped
    // columns would still compile. Header and home have rows of their own even where the wording
    // agrees, so renaming a menu takes a change in both: `header_yantra` and `home_yantra` both
    // say "Runes", while `header_dailymission` says "Daily missions" and `home_dailymission` just
    // "Missions". Two keys may share a translation, as "Room" and "Rooms" are both "Ruangan". The
    // mark |username| is the same in both languages and isn't a word to translate.
    out.AddWords({
        {"header_achievement", "Achievements", "Pencapaian"},
        {"header_beginnermilestone", "First steps", "Langkah pertama"},
        {"header_citrineshop", "Citrine", "Citrine"},
        {"header_confirmmatch", "Match found", "Pertandingan ditemukan"},
        {"header_dailymission", "Daily missions", "Misi harian"},
        {"header_esport", "Esports", "Esport"},
        {"header_generalshop", "Shop", "Toko"},
        {"header_guild", "Guild", "Serikat"},
        {"header_inbox", "Mail", "Surat"},
        {"header_inventory", "Inventory", "Inventaris"},
        {"header_ksatriya", "Heroes", "Pahlawan"},
        {"header_leaderboard", "Ranking", "Peringkat"},
        {"header_lobbyclassic", "Classic battle", "Pertarungan klasik"},
        {"header_lobbyid", "ID #", "ID #"},
        {"header_lobbyranked", "Ranked battle", "Pertarungan peringkat"},
        {"header_otherprofile", "|username|", "|username|"},
        {"header_preparation", "Preparation", "Persiapan"},
        {"header_profile", "Profile", "Profil"},
        {"header_rankprofile", "Rank", "Peringkat"},
        {"header_redeemcode", "Redeem a code", "Tukar kode"},
        {"header_room", "Room", "Ruangan"},
        {"header_roomlist", "Rooms", "Ruangan"},
        {"header_settings", "Settings", "Pengaturan"},
        {"header_social", "Friends", "Teman"},
        {"header_watch", "Watch", "Tonton"},
        {"header_yantra", "Runes", "Rune"},
        {"home_achievement", "Achievements", "Pencapaian"},
        {"home_beginnermilestone", "First steps", "Langkah pertama"},
        {"home_bibliotheca", "Library", "Pustaka"},
        {"home_cancelsearch", "Cancel", "Batal"},
        {"home_dailymission", "Missions", "Misi"},
        {"home_esport", "Esports", "Esport"},
        {"home_eventmission", "Events", "Acara"},
        {"home_expand", "Activities", "Aktivitas"},
        {"home_guild", "Guild", "Serikat"},
        {"home_happyhournow", "Happy hour now!", "Jam bahagia sekarang!"},
        {"home_happyhours", "Happy hours", "Jam bahagia"},
        {"home_inventory", "Inventory", "Inventaris"},
        {"home_kestprime", "Prime", "Prime"},
        {"home_ksatriya", "Heroes", "Pahlawan"},
        {"home_leaderboard", "Ranking", "Peringkat"},
        {"home_leavelobby", "Leave", "Keluar"},
        {"home_leavinglobby", "Leaving...", "Sedang keluar..."},
        {"home_lobby", "Lobby", "Lobi"},
        {"home_news", "News", "Berita"},
        {"home_playclassic", "Play classic", "Main klasik"},
        {"home_playcustom", "Custom rooms", "Ruangan kustom"},
        {"home_playranked", "Play ranked", "Main peringkat"},
        {"home_preparation", "Prepare", "Persiapan"},
        {"home_return", "Go back", "Kembali"},
        {"home_searching", "Looking for a match", "Mencari lawan"},
        {"home_shop", "Shop", "Toko"},
        {"home_social", "Friends", "Teman"},
        {"home_statusinlobby", "You're in a lobby", "Kamu di dalam lobi"},
        {"home_statusinroom", "You're in a room", "Kamu di dalam ruangan"},
        {"home_watch", "Watch", "Tonton"},
        {"home_withdrawing", "Leaving the search ...", "Membatalkan pencarian ..."},
        {"home_yantra", "Runes", "Rune"},
        {"later_notice", "This opens soon.", "Segera dibuka."},
        {"playerprofile_ranknotavailable", "No rank yet", "Belum ada peringkat"},
    });
}
CONTENT(PackHomeWords);

}  // namespace
}  // namespace Content
