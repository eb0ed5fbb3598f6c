// What players read on the pages of the shop's games of chance.
#include "content/Packer.h"

namespace Content {

namespace {

// Hands the packer the words of the two games of chance, the wheel and the claw machine, in one
// call. Each row holds a key, the English text and the Indonesian text, in that order, so a new
// text needs all three. The keys beginning with generalshop_ share their prefix with the general
// words of the shop in ShopWords.cpp, and no key stands in both lists.
void PackDrawWords(Packer& out) {
    // |value| marks where a number goes: with 5 the question reads "This uses 5 of your Fortune
    // Tickets." Both languages need the mark, spelt alike. The ticket labels end in a colon and a
    // space, so a number can follow directly. Long texts are split into neighbouring literals that
    // the compiler joins without a gap, so each piece but the last carries its own closing space.
    out.AddWords({
        {"gachaguide_missions", "Missions", "Misi"},
        {"gachaguide_rules",
         "Each Fortune Ticket is one turn of the wheel.\nWhatever the frame stops on is yours. The two best prizes "
         "stand in the corners.",
         "Satu Tiket Hoki untuk satu putaran.\nDi mana bingkai berhenti, itulah milikmu. Dua hadiah terbaik "
         "ada di sudut."},
        {"gachaguide_tickets", "You get tickets for missions, in the shop, and for Lotus.",
         "Tiket didapat dari misi, di toko, dan dengan Lotus."},
        {"gachaguide_title", "The Wheel of Fortune", "Roda Keberuntungan"},
        {"generalshop_bestprizes", "Best prizes", "Hadiah terbaik"},
        {"generalshop_drawfive", "Draw five times", "Lima kali"},
        {"generalshop_drawone", "Draw once", "Satu kali"},
        {"generalshop_fotnavailableticket", "Fortune Tickets: ", "Tiket Hoki: "},
        {"generalshop_fotnplayconfirmation", "This uses |value| of your Fortune Tickets. Do you want to continue?",
         "Ini memakai |value| Tiket Hokimu. Mau lanjut?"},
        {"generalshop_fotnprizereset", "New prizes in", "Hadiah baru dalam"},
        {"generalshop_lottoallobtained", "All won", "Semua diraih"},
        {"generalshop_lottoavailableticket", "Lotto Tickets: ", "Tiket Lotre: "},
        {"generalshop_lottochance", "chance", "peluang"},
        {"generalshop_lottoplayconfirmation", "This uses |value| of your Lotto Tickets. Do you want to continue?",
         "Ini memakai |value| Tiket Lotremu. Mau lanjut?"},
        {"generalshop_lottoprizereset", "New prizes in", "Hadiah baru dalam"},
        {"generalshop_lottotier", "Tier", "Tingkat"},
        {"generalshop_moreprizes", "More prizes", "Hadiah lain"},
        {"generalshop_prizes", "All prizes", "Semua hadiah"},
        {"generalshop_right", "To the right", "Ke kanan"},
        {"generalshop_skipanimation", "Skip the show", "Lewati animasi"},
        {"generalshop_tabgacha", "Fortune", "Hoki"},
        {"generalshop_tablotto", "Lotto", "Lotre"},
        {"generalshop_up", "Up", "Ke atas"},
        {"header_gachaguide", "Shop", "Toko"},
        {"header_gachaprizelist", "Shop", "Toko"},
        {"header_lottoguide", "Shop", "Toko"},
        {"header_lottoprizelist", "Shop", "Toko"},
        {"lottoguide_rules",
         "Steer the claw to a capsule: first to the right, then up.\nEach prize is limited. When one runs out, "
         "the others become likelier.",
         "Arahkan capit ke sebuah kapsul: ke kanan, lalu ke atas.\nTiap hadiah terbatas. Jika satu habis, "
         "peluang yang lain naik."},
        {"lottoguide_tickets", "The shop sells tickets among its items.", "Tiket dijual di toko, di bagian Barang."},
        {"lottoguide_title", "The Claw Machine", "Mesin Capit"},
    });
}
// The function is local to this file and nothing else here uses it, so without this line its words
// would be left out.
CONTENT(PackDrawWords);

}  // namespace
}  // namespace Content
