// Letters that every player can get, in his language. The back end names them by their numbers.
#include "content/Packer.h"

namespace Content {

namespace {

// Packs the title and the content of each letter under its number, in English and Indonesian.
// Since letters are asked for by these numbers, one that is in use must keep its meaning; a new
// letter needs a new number. The numbers needn't be without gaps, as the step from MAI005 to
// MAI010 shows.
void PackMailTexts(Packer& out) {
    const auto add = [&out](const char* name, const Text& title, const Text& content) {
        out.AddTexts("mailcontent", name, {title, content});
    };
    add("MAI001", {"Title", "Welcome", "Selamat datang"},
        {"Content", "Good to have you here. Take this for the road.",
         "Senang kamu di sini. Ambillah ini sebagai bekal."});
    // {week} isn't filled in here. It is packed as it stands, and both languages and any new
    // wording must keep it letter for letter.
    add("MAI002", {"Title", "Reward of week {week}", "Hadiah minggu {week}"},
        {"Content", "You have been among the best of your rank. This is for you.",
         "Kamu termasuk yang terbaik di peringkatmu. Ini untukmu."});
    add("MAI003", {"Title", "Happy birthday", "Selamat ulang tahun"},
        {"Content", "One year already. Thank you for every match.",
         "Sudah setahun. Terima kasih untuk setiap pertandingan."});
    add("MAI004", {"Title", "What is new", "Apa yang baru"},
        {"Content", "New heroes, new skins, and a market at night.",
         "Pahlawan baru, kostum baru, dan pasar di malam hari."});
    add("MAI005", {"Title", "Still yours", "Tetap milikmu"},
        {"Content", "You had earned this, and its time was over before you claimed it.",
         "Kamu sudah meraihnya, tapi waktunya habis sebelum kamu mengambilnya."});
    // {season} stays in the packed title in the same way.
    add("MAI010", {"Title", "Season {season} is over", "Musim {season} berakhir"},
        {"Content", "These are the rewards for the ranks that you reached. Good luck in the next one!",
         "Inilah hadiah untuk peringkat yang kamu capai. Semoga beruntung di musim berikutnya!"});
    add("MAI011", {"Title", "You lost your match", "Kamu kalah"},
        {"Content", "It ended without you, and counts as a defeat.",
         "Pertandingan itu berakhir tanpamu, dan dihitung sebagai kekalahan."});
}
CONTENT(PackMailTexts);

}  // namespace
}  // namespace Content
