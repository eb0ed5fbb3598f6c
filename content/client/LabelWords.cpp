// Translations of the English texts in the code (see client/texts/Translation.h): patterns, values of enumerations, and
// labels that are made from the names of widgets.
#include "content/Packer.h"

namespace Content {

namespace {

// Hands three lists of labels to AddLabels, as pairs of an English text and its Indonesian
// counterpart: patterns, most of them with places for values, then values of enumerations, then
// short labels. No English text stands in more than one of the lists, and a new one should keep to
// that. Words are translated by their sense, so a pair needn't match word for word.
void PackPatterns(Packer& out) {
    // The numbers in braces tell which value goes where, so a translation may change the order, as
    // "Lvl.{0} {1}" does with "{1} lv. {0}", but has to keep the numbers. In Indonesian h stands
    // for days and j for hours, so 2 days and 5 hours change from "2d 5h" to "2h 5j". The blank at
    // the end of "{0}d " and the color tags are kept, too. The letters of "yyyy, MMM d" stand for
    // parts of a date, so they are only put in another order.
    out.AddLabels({
        {"{0}d ", "{0}h "},
        {"{0}d {1}h", "{0}h {1}j"},
        {"{0}h {1}m", "{0}j {1}m"},
        {"{0} Left", "Sisa {0}"},
        {"{0} Lv.{1}", "{0} Lv.{1}"},
        {"{0}'s Achievement", "Pencapaian {0}"},
        {"{0}'s Base", "Markas {0}"},
        {"{0}'s Board", "Papan pesan {0}"},
        {"{0}'s Bookshelf", "Rak buku {0}"},
        {"{0}'s Detail", "Tentang {0}"},
        {"{0}'s Figurine", "Patung kecil {0}"},
        {"{0}'s GiftBox", "Kotak hadiah {0}"},
        {"{0} Skin", "Kostum {0}"},
        {"{0} Skin Rental", "Sewa kostum {0}"},
        {"{0}'s Lift", "Lift {0}"},
        {"{0}'s PartyTable", "Meja pesta {0}"},
        {"{0}'s Poster", "Poster {0}"},
        {"{0}'s Reception Room", "Ruang tamu {0}"},
        {"{0}'s Television", "Televisi {0}"},
        {"{0}'s Trophy", "Piala {0}"},
        {"{0}'s Wardrobe", "Lemari {0}"},
        {"{0}{1} points", "{0}{1} poin"},
        {"Citrine Contribution : {0}", "Sumbangan Citrine : {0}"},
        {"Earn a bonus of {0} Citrine upon purchase.", "Dapatkan bonus {0} Citrine saat membeli."},
        {"EXP Contribution : {0}", "Sumbangan EXP : {0}"},
        {"From: {0}", "Dari: {0}"},
        {"Guild Reputation Contribution : {0}", "Sumbangan reputasi serikat : {0}"},
        {"Guild War Participation : {0}", "Ikut perang serikat : {0}"},
        {"Karma : {0}/100", "Karma : {0}/100"},
        {"Level {0}", "Level {0}"},
        {"Lv. {0}", "Lv. {0}"},
        {"Lvl. {0}", "Lv. {0}"},
        {"Lvl.{0} {1}", "{1} lv. {0}"},
        {"Login facebook failed, {0}", "Gagal masuk dengan Facebook, {0}"},
        {"Login google failed", "Gagal masuk dengan Google"},
        {"Login {0} failed. {1}", "Gagal masuk dengan {0}. {1}"},
        {"Match ID : {0}", "ID laga : {0}"},
        {"Mission Contribution : {0}", "Sumbangan misi : {0}"},
        {"Network Error {0} : {1}", "Gangguan jaringan {0} : {1}"},
        {"Network Type: {0}", "Jenis jaringan: {0}"},
        {"Next Level: {0}/{1}", "Berikutnya: {0}/{1}"},
        {"Ori Contribution : {0}", "Sumbangan ORI : {0}"},
        {"Points: <color=#9BD9D5>{0}</color>", "Poin: <color=#9BD9D5>{0}</color>"},
        {"Room ID : {0}", "ID ruangan : {0}"},
        {"Score: {0}", "Skor: {0}"},
        {"Service Error", "Gangguan layanan"},
        {"Service Error {0}", "Gangguan layanan {0}"},
        {"Star Protection available", "Perlindungan bintang tersedia"},
        {"Star Protection unavailable", "Perlindungan bintang belum tersedia"},
        {"Unbind", "Lepas"},
        {"yyyy, MMM d", "d MMM yyyy"},
    });
}
CONTENT(PackPatterns);

// Whole texts without places for values. The English side keeps the spelling of the value, which
// is why "MobileData" has no blank, while the Indonesian side is written for readers: "Data
// seluler".
void PackValues(Packer& out) {
    // Sorted by the English text, like the list in PackLabels, which makes a text that is entered
    // twice easy to see.
    out.AddLabels({
        {"All", "Semua"},
        {"Ancient", "Purba"},
        {"Assassin", "Pembunuh"},
        {"Bronze Prize", "Hadiah Perunggu"},
        {"Casual", "Santai"},
        {"Classic", "Klasik"},
        {"Color", "Warna"},
        {"Custom", "Kustom"},
        {"Diamond Prize", "Hadiah Berlian"},
        {"Fighter", "Petarung"},
        {"Gold Prize", "Hadiah Emas"},
        {"Hardcore", "Serius"},
        {"Item", "Barang"},
        {"Left a match", "Meninggalkan pertandingan"},
        {"Mage", "Penyihir"},
        {"Marksman", "Penembak"},
        {"Minion", "Prajurit"},
        {"MobileData", "Data seluler"},
        {"None", "Tidak ada"},
        {"Platinum Prize", "Hadiah Platina"},
        {"Played to the end", "Bermain sampai selesai"},
        {"Ranked", "Peringkat"},
        {"Silver Prize", "Hadiah Perak"},
        {"Support", "Pendukung"},
        {"Tower", "Menara"},
    });
}
CONTENT(PackValues);

// The English side has a capital only at its beginning, as in "Ban pick" and "Terms and
// conditions". The Indonesian side gives the sense: the short "Cam" and "Mic" become the full
// words "Kamera" and "Mikrofon", and "Skip confirmation" becomes "Jangan tanya lagi", a request
// not to ask again.
void PackLabels(Packer& out) {
    out.AddLabels({
        {"Ban pick", "Larang dan pilih"},
        {"Buy", "Beli"},
        {"Cam", "Kamera"},
        {"Cancel", "Batal"},
        {"Chat", "Obrolan"},
        {"Claim", "Ambil"},
        {"Description", "Keterangan"},
        {"Detail", "Rincian"},
        {"Disable invitation", "Tolak undangan"},
        {"Equip build", "Pakai susunan"},
        {"Initial", "Singkatan"},
        {"Message", "Pesan"},
        {"Mic", "Mikrofon"},
        {"Minimize", "Kecilkan"},
        {"Mute", "Bisukan"},
        {"Name", "Nama"},
        {"No", "Tidak"},
        {"Obtained", "Dimiliki"},
        {"Ok", "OK"},
        {"Private", "Tertutup"},
        {"Quit", "Keluar"},
        {"Reset", "Ulangi"},
        {"Retry", "Coba lagi"},
        {"Roles", "Peran"},
        {"Search", "Cari"},
        {"Skip confirmation", "Jangan tanya lagi"},
        {"Terms and conditions", "Syarat dan ketentuan"},
        {"Test server", "Server uji"},
        {"Text", "Teks"},
        {"Title", "Judul"},
        {"Yes", "Ya"},
    });
}
CONTENT(PackLabels);

}  // namespace
}  // namespace Content
