// What players read on the way into a match: the party, the search, and who accepts.
#include "content/Packer.h"

namespace Content {

namespace {

// Packs the words on the way into a match: invitations, happy hours, the search, accepting, and
// leaving a group. AddWords takes rows of a key and two languages, while AddLabels takes rows of
// just two texts. Both calls fill the same packer, and neither uses anything from the other.
void PackLobbyWords(Packer& out) {
    // Some texts are pieces of a longer line. common_invitationmessage and common_svaka fit around
    // a mode's name, as in Let's play a Ranked match!, so the space at the end of the first
    // belongs to the text and must not be trimmed. Marks come in two spellings, with bars as in
    // |TimeLimit| and with square brackets as in [time1], and each must be the same in both
    // languages. room_kicked is for a player who was removed; room_kicked_system also allows for a
    // group that has closed.
    out.AddWords({
        {"battleloading_leave", "The battle hasn't begun yet. Do you want to go back to the menus?",
         "Pertempuran belum dimulai. Mau kembali ke menu?"},
        {"common_accept", "Accept", "Terima"},
        {"common_decline", "Decline", "Tolak"},
        {"common_gamemodeclassic", "Classic", "Klasik"},
        {"common_gamemodecustom", "Custom", "Kustom"},
        {"common_gamemoderanked", "Ranked", "Peringkat"},
        {"common_invitationmessage", "Let's play a ", "Ayo main mode "},
        {"common_karmapoint", "Karma points: |value|", "Poin karma: |value|"},
        {"common_remaining", "left", "lagi"},
        {"common_svaka", "match!", "bersama!"},
        {"common_timehours", "h", "jam"},
        {"common_timeminutes", "min", "mnt"},
        {"common_timeseconds", "s", "dtk"},
        {"happyhourguide_timeinfo", "[time1] and [time2]", "[time1] dan [time2]"},
        {"happyhourguide_title", "Happy hours", "Jam bahagia"},
        {"happyhourguide_weekdays", "Monday to Friday", "Senin sampai Jumat"},
        {"happyhourguide_weekend", "Weekend", "Akhir pekan"},
        {"happyhourguide_what", "Most players are here in these hours: the best time for ranked matches.",
         "Pemain paling ramai pada jam ini: waktu terbaik untuk pertandingan peringkat."},
        {"home_matchautocancel01", "We found no match within |TimeLimit| minutes.",
         "Tidak ada pertandingan dalam |TimeLimit| menit."},
        {"home_matchautocancel02", "The search has stopped. Please start it again.",
         "Pencarian dihentikan. Silakan mulai lagi."},
        {"home_matchingcancel", "Canceling...", "Membatalkan..."},
        {"home_matchingup", "Finding a match...", "Mencari pertandingan..."},
        {"lobby_accept", "Accept", "Terima"},
        {"lobby_accepted", "Accepted", "Menerima"},
        {"lobby_canceltoofast", "Too soon! Try again shortly.", "Terlalu cepat! Coba sebentar lagi."},
        {"lobby_compatibleranks", "Ranks that can join:", "Peringkat yang bisa ikut:"},
        {"lobby_free", "Free place", "Kosong"},
        {"lobby_kick", "Remove", "Keluarkan"},
        {"lobby_makeleader", "Leader", "Ketua"},
        {"lobby_matchfound", "Match found", "Pertandingan ditemukan"},
        {"lobby_penalty", "Please wait", "Harap tunggu"},
        {"lobby_start", "Find a match", "Cari pertandingan"},
        {"lobby_starttoofast", "Too soon! Try again shortly.", "Terlalu cepat! Coba sebentar lagi."},
        {"lobby_timetoaccept", "Time left", "Sisa waktu"},
        {"room_kicked", "You were removed from the group. Join another one or start your own.",
         "Kamu dikeluarkan dari grup. Gabung ke grup lain atau buat sendiri."},
        {"room_kicked_system",
         "You're no longer in this group. It may have closed. Join another one or start your own.",
         "Kamu sudah tidak ada di grup ini. Mungkin grupnya ditutup. Gabung ke grup lain atau buat sendiri."},
    });
    // The first text of a row stands where AddWords has a key, so it can't be reworded as freely
    // as the English texts above. AS becomes a dash and not a word, which reads the same between
    // any two names.
    out.AddLabels({
        {"AS", "–"},  // between a player and his hero
        {"Invalid Room", "Ruangan tidak berlaku"},
    });
}
CONTENT(PackLobbyWords);

}  // namespace

}  // namespace Content
