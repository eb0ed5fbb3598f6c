// What players read when the back end refuses something.
//
// Some codes mean different things to different services: their texts fit all of them.
#include "content/Packer.h"

namespace Content {

namespace {

// Maps the numbers with which the back end refuses a request to a sentence in English and
// Indonesian. The table is constant data; PackResponses goes through it from top to bottom and
// turns each row into one entry of responsemessage, whose key is “Code” and the number. Nothing
// here looks a number up or decides which one applies: a row is only the wording. The rows stand
// in ascending order, which makes a doubled number easy to spot, though the loop doesn't depend on
// it.
constexpr struct {
    // Becomes the tail of the key in plain decimal, without padding: 3 gives Code3, and 1104 gives
    // Code1104. Each number stands once, and should: two rows with the same one would add the same
    // key twice. The numbers have gaps, such as 4, 122 and 123, and this table adds no entry for
    // those.
    int code;
    // Several codes share a sentence word for word, such as 103 and 112, or 102, 403 and 753. Each
    // has a row of its own, so a wording changed in one stays as it was in the others. Where a
    // code covers more than one case, the sentence names them side by side, as 101 and 802 do;
    // making such a sentence more exact would make it wrong for the other case. The sentences have
    // no places to fill in, and are packed as they stand.
    const char* english;
    // Has to stay the third field, as the loop takes a row apart by position. Both texts have the
    // same type, so swapping them would still compile and would show each language to the readers
    // of the other.
    const char* indonesian;
} Texts[] = {
    {3, "Your sign-in has ended. Sign in again.", "Sesi masukmu berakhir. Masuk lagi."},
    {5, "This account doesn't exist.", "Akun ini tidak ada."},
    {6, "This kind of account can't be used here.", "Jenis akun ini tidak dapat dipakai."},
    {7, "Another account is bound already.", "Akun lain sudah ditautkan."},
    {8, "This account belongs to another player.", "Akun ini milik pemain lain."},
    {100, "This isn't available.", "Ini tidak tersedia."},
    {101, "You have it already, or it isn't there any more.", "Kamu sudah memilikinya, atau sudah tidak ada."},
    {102, "This can't be done now.", "Ini tidak dapat dilakukan sekarang."},
    {103, "The group is full.", "Grup sudah penuh."},
    {104, "A player has to wait before the next match.",
     "Seorang pemain harus menunggu sebelum pertandingan berikutnya."},
    {105, "This group can't play ranked matches.", "Grup ini tidak dapat bermain peringkat."},
    {106, "You have to wait before the next match.", "Kamu harus menunggu sebelum pertandingan berikutnya."},
    {110, "This invitation isn't open any more.", "Undangan ini sudah tidak berlaku."},
    {111, "This invitation isn't open any more.", "Undangan ini sudah tidak berlaku."},
    {112, "The group is full.", "Grup sudah penuh."},
    {113, "You have answered already.", "Kamu sudah menjawab."},
    {114, "You aren't friends yet.", "Kalian belum berteman."},
    {115, "This player can't come now.", "Pemain ini tidak dapat datang sekarang."},
    {116, "Nobody is there.", "Tidak ada siapa pun di sana."},
    {117, "Only the leader can do this.", "Hanya ketua yang dapat melakukannya."},
    {118, "You can't remove yourself.", "Kamu tidak dapat mengeluarkan dirimu sendiri."},
    {119, "This group has ended.", "Grup ini sudah bubar."},
    {120, "You have accepted already.", "Kamu sudah menerima."},
    {121, "The match isn't there any more.", "Pertandingan itu sudah tidak ada."},
    {124, "It is too late for that.", "Sudah terlambat untuk itu."},
    {125, "The match isn't there any more.", "Pertandingan itu sudah tidak ada."},
    {150, "Your ranks are too far apart.", "Peringkat kalian terlalu jauh."},
    {200, "This skin isn't available.", "Kostum ini tidak tersedia."},
    {201, "This isn't available any more.", "Ini sudah tidak tersedia."},
    {202, "That isn't right. Try again.", "Itu tidak benar. Coba lagi."},
    {203, "There is no place left.", "Tidak ada tempat tersisa."},
    {204, "You are in a room already.", "Kamu sudah berada di ruangan."},
    {205, "You need more heroes for this.", "Kamu memerlukan lebih banyak pahlawan untuk ini."},
    {300, "This rune isn't available.", "Rune ini tidak tersedia."},
    {301, "It isn't there any more.", "Sudah tidak ada."},
    {302, "It isn't there any more.", "Sudah tidak ada."},
    {303, "It is in use.", "Sedang dipakai."},
    {304, "These don't go together.", "Ini tidak cocok."},
    {305, "The runes are of different kinds.", "Jenis rune berbeda."},
    {306, "The second rune is stronger than the first.", "Rune kedua lebih kuat dari yang pertama."},
    {402, "Only the leader can do this.", "Hanya ketua yang dapat melakukannya."},
    {403, "This can't be done now.", "Ini tidak dapat dilakukan sekarang."},
    {404, "This rune page isn't there.", "Halaman rune ini tidak ada."},
    {405, "This rune page is full.", "Halaman rune ini penuh."},
    {406, "This rune doesn't go there.", "Rune ini tidak dapat dipasang di sana."},
    {407, "This rune doesn't go there.", "Rune ini tidak dapat dipasang di sana."},
    {408, "This rune is in use already.", "Rune ini sudah dipakai."},
    {409, "This place is still locked.", "Tempat ini masih terkunci."},
    {500, "This item isn't available.", "Barang ini tidak tersedia."},
    {501, "You don't have enough.", "Saldomu tidak cukup."},
    {502, "You don't have enough Citrine.", "Citrine-mu tidak cukup."},
    {503, "You don't have enough Lotus.", "Lotus-mu tidak cukup."},
    {504, "You can't pay with this currency.", "Ini tidak dapat dibeli dengan mata uang itu."},
    {602, "You don't have this skin.", "Kamu tidak memiliki kostum ini."},
    {604, "Choose a hero first.", "Pilih pahlawan dulu."},
    {605, "You don't have this hero.", "Kamu tidak memiliki pahlawan ini."},
    {607, "This hero is taken or banned.", "Pahlawan ini sudah dipilih atau dilarang."},
    {608, "This rune page isn't there.", "Halaman rune ini tidak ada."},
    {701, "Your present pass is better than this one.", "Paketmu sekarang lebih baik dari yang ini."},
    {753, "This can't be done now.", "Ini tidak dapat dilakukan sekarang."},
    {800, "This mission isn't there any more.", "Misi ini sudah tidak ada."},
    {801, "This mission isn't there any more.", "Misi ini sudah tidak ada."},
    {802, "This mission isn't complete, or its reward was claimed already.",
     "Misi ini belum selesai, atau hadiahnya sudah diambil."},
    {803, "This chest isn't there any more.", "Peti ini sudah tidak ada."},
    {804, "You have opened this chest already.", "Peti ini sudah kamu buka."},
    {805, "You don't have enough energy for this chest.", "Energimu belum cukup untuk peti ini."},
    {900, "You don't have this frame.", "Kamu tidak memiliki bingkai ini."},
    {901, "You have this frame already.", "Kamu sudah memiliki bingkai ini."},
    {902, "You don't have this picture.", "Kamu tidak memiliki gambar ini."},
    {903, "You have this picture already.", "Kamu sudah memiliki gambar ini."},
    {950, "This item isn't available.", "Barang ini tidak tersedia."},
    {951, "You don't have this item.", "Kamu tidak memiliki barang ini."},
    {1000, "There is no such player.", "Pemain tidak ditemukan."},
    {1001, "You follow this player already.", "Kamu sudah mengikuti pemain ini."},
    {1002, "You don't follow this player.", "Kamu tidak mengikuti pemain ini."},
    {1005, "This name is taken.", "Nama ini sudah dipakai."},
    {1006, "You aren't friends yet.", "Kalian belum berteman."},
    {1007, "Your friend is offline.", "Temanmu sedang tidak aktif."},
    {1008, "You can't send any more today.", "Kamu tidak dapat mengirim lagi hari ini."},
    {1009, "This name can't be used.", "Nama ini tidak dapat dipakai."},
    {1100, "This achievement isn't there.", "Pencapaian ini tidak ada."},
    {1101, "You haven't come far enough.", "Kemajuanmu belum cukup."},
    {1102, "Claim the achievement before this one first.", "Ambil dulu pencapaian sebelum ini."},
    {1104, "You have this reward already.", "Hadiah ini sudah kamu ambil."},
};

// Adds one entry for each row, with Description as its single field in both languages. A new code
// needs no change here, just a row in the table.
void PackResponses(Packer& out) {
    // The number has to go through std::to_string before it is joined to the key: adding the bare
    // int to the literal would move the pointer instead, so that "Code" + 3 would leave just “e”.
    // The row is bound by reference, so nothing of the table is copied.
    for (const auto& [code, english, indonesian] : Texts) {
        out.AddTexts("responsemessage", "Code" + std::to_string(code), {{"Description", english, indonesian}});
    }
}
// The one place that uses PackResponses; without it the table would compile and reach nobody.
CONTENT(PackResponses);

}  // namespace
}  // namespace Content
