// What code says in English (see client/texts/Translation.h), in the other languages: patterns, values of enumerations,
// labels that come from the names of widgets.
#include "content/Packer.h"

namespace Content {

namespace {

void PackPatterns(Packer& out) {
    out.AddWords({
        {"label_0left", "{0} Left", "Sisa {0}"},
        {"label_0lv1", "{0} Lv.{1}", "{0} tkt. {1}"},
        {"label_0sachievement", "{0}'s Achievement", "Prestasi {0}"},
        {"label_0sbase", "{0}'s Base", "Markas {0}"},
        {"label_0sboard", "{0}'s Board", "Papan pesan {0}"},
        {"label_0sbookshelf", "{0}'s Bookshelf", "Rak buku {0}"},
        {"label_0sdetail", "{0}'s Detail", "Tentang {0}"},
        {"label_0sfigurine", "{0}'s Figurine", "Patung kecil {0}"},
        {"label_0sgiftbox", "{0}'s GiftBox", "Kotak hadiah {0}"},
        {"label_0skin", "{0} Skin", "Kostum {0}"},
        {"label_0skinrental", "{0} Skin Rental", "Sewa kostum {0}"},
        {"label_0slift", "{0}'s Lift", "Lift {0}"},
        {"label_0spartytable", "{0}'s PartyTable", "Meja pesta {0}"},
        {"label_0sposter", "{0}'s Poster", "Poster {0}"},
        {"label_0sreceptionroom", "{0}'s Reception Room", "Ruang tamu {0}"},
        {"label_0stelevision", "{0}'s Television", "Televisi {0}"},
        {"label_0strophy", "{0}'s Trophy", "Piala {0}"},
        {"label_0swardrobe", "{0}'s Wardrobe", "Lemari {0}"},
        {"label_01points", "{0}{1} points", "{0}{1} poin"},
        {"label_citrinecontribution0", "Citrine Contribution : {0}", "Sumbangan Citrine : {0}"},
        {"label_earnabonusof0citrineuponpurchase", "Earn a bonus of {0} Citrine upon purchase.",
         "Dapatkan bonus {0} Citrine saat membeli."},
        {"label_expcontribution0", "EXP Contribution : {0}", "Sumbangan EXP : {0}"},
        {"label_from0", "From: {0}", "Dari: {0}"},
        {"label_guildreputationcontribution0", "Guild Reputation Contribution : {0}",
         "Sumbangan reputasi serikat : {0}"},
        {"label_guildwarparticipation0", "Guild War Participation : {0}", "Ikut perang serikat : {0}"},
        {"label_karma0100", "Karma : {0}/100", "Karma : {0}/100"},
        {"label_level0", "Level {0}", "Tingkat {0}"},
        {"label_lvl0", "Lvl. {0}", "Tkt. {0}"},
        {"label_lvl01", "Lvl.{0} {1}", "{1} tkt. {0}"},
        {"label_matchid0", "Match ID : {0}", "ID laga : {0}"},
        {"label_missioncontribution0", "Mission Contribution : {0}", "Sumbangan misi : {0}"},
        {"label_networkerror01", "Network Error {0} : {1}", "Gangguan jaringan {0} : {1}"},
        {"label_networktype0", "Network Type: {0}", "Jenis jaringan: {0}"},
        {"label_nextlevel01", "Next Level: {0}/{1}", "Berikutnya: {0}/{1}"},
        {"label_oricontribution0", "Ori Contribution : {0}", "Sumbangan ORI : {0}"},
        {"label_pointscolor9bd9d50color", "Points: <color=#9BD9D5>{0}</color>", "Poin: <color=#9BD9D5>{0}</color>"},
        {"label_roomid0", "Room ID : {0}", "ID ruangan : {0}"},
        {"label_score0", "Score: {0}", "Skor: {0}"},
        {"label_starprotectionavailable", "Star Protection available", "Pelindung bintang tersedia"},
        {"label_starprotectionunavailable", "Star Protection unavailable", "Pelindung bintang habis"},
        {"label_unbind", "Unbind", "Lepas"},
        {"label_yyyymmmd", "yyyy, MMM d", "d MMM yyyy"},
    });
}
CONTENT(PackPatterns);

void PackValues(Packer& out) {
    out.AddWords({
        {"label_all", "All", "Semua"},
        {"label_ancient", "Ancient", "Purba"},
        {"label_assassin", "Assassin", "Pembunuh"},
        {"label_bronzeprize", "Bronze Prize", "Hadiah Perunggu"},
        {"label_casual", "Casual", "Santai"},
        {"label_classic", "Classic", "Klasik"},
        {"label_color", "Color", "Warna"},
        {"label_custom", "Custom", "Khusus"},
        {"label_daring", "Daring", "Nekat"},
        {"label_diamondprize", "Diamond Prize", "Hadiah Berlian"},
        {"label_fighter", "Fighter", "Petarung"},
        {"label_goldprize", "Gold Prize", "Hadiah Emas"},
        {"label_hardcore", "Hardcore", "Serius"},
        {"label_item", "Item", "Barang"},
        {"label_leftamatch", "Left a match", "Meninggalkan pertandingan"},
        {"label_mage", "Mage", "Penyihir"},
        {"label_marksman", "Marksman", "Penembak"},
        {"label_minion", "Minion", "Prajurit"},
        {"label_mobiledata", "MobileData", "Data seluler"},
        {"label_none", "None", "Tidak ada"},
        {"label_platinumprize", "Platinum Prize", "Hadiah Platina"},
        {"label_playedtotheend", "Played to the end", "Bermain sampai selesai"},
        {"label_ranked", "Ranked", "Peringkat"},
        {"label_silverprize", "Silver Prize", "Hadiah Perak"},
        {"label_standard", "Standard", "Standar"},
        {"label_support", "Support", "Pendukung"},
        {"label_tower", "Tower", "Menara"},
        {"label_versatile", "Versatile", "Serbaguna"},
    });
}
CONTENT(PackValues);

void PackLabels(Packer& out) {
    out.AddWords({
        {"label_autoattack", "Auto attack", "Serang otomatis"},
        {"label_autobuyequipment", "Auto buy equipment", "Beli barang otomatis"},
        {"label_banpick", "Ban pick", "Larang dan pilih"},
        {"label_buy", "Buy", "Beli"},
        {"label_cam", "Cam", "Kamera"},
        {"label_cancel", "Cancel", "Batal"},
        {"label_chat", "Chat", "Obrolan"},
        {"label_claim", "Claim", "Ambil"},
        {"label_description", "Description", "Keterangan"},
        {"label_detail", "Detail", "Rincian"},
        {"label_disableinvitation", "Disable invitation", "Tolak undangan"},
        {"label_equipbuild", "Equip build", "Pakai susunan"},
        {"label_initial", "Initial", "Singkatan"},
        {"label_message", "Message", "Pesan"},
        {"label_mic", "Mic", "Mikrofon"},
        {"label_minimize", "Minimize", "Kecilkan"},
        {"label_mute", "Mute", "Bisukan"},
        {"label_name", "Name", "Nama"},
        {"label_no", "No", "Tidak"},
        {"label_obtained", "Obtained", "Dimiliki"},
        {"label_ok", "Ok", "OK"},
        {"label_private", "Private", "Tertutup"},
        {"label_quit", "Quit", "Keluar"},
        {"label_reset", "Reset", "Ulangi"},
        {"label_retry", "Retry", "Coba lagi"},
        {"label_roles", "Roles", "Peran"},
        {"label_search", "Search", "Cari"},
        {"label_searchfriend", "Search friend", "Cari teman"},
        {"label_skipconfirmation", "Skip confirmation", "Jangan tanya lagi"},
        {"label_termsandconditions", "Terms and conditions", "Syarat dan ketentuan"},
        {"label_testserver", "Test server", "Server uji"},
        {"label_text", "Text", "Teks"},
        {"label_title", "Title", "Judul"},
        {"label_yes", "Yes", "Ya"},
    });
}
CONTENT(PackLabels);

}  // namespace
}  // namespace Content
