// What players read on the rune screens.
#include "content/Packer.h"

namespace Content {

namespace {

// Packs the words of the rune screens in four tables: the pages and their slots, the colours, the
// forge, and the recommended pages. Each table has its own function, and each function is handed
// to CONTENT separately. Nearly all keys begin with the same prefix, whichever table they are in,
// so a new key has to be compared with all four and not just with its neighbours. A row is a key,
// the English text and the Indonesian one.
void PackRunePageWords(Packer& out) {
    // Several rows tell apart cases that look alike: a page that is empty, a page whose slots are
    // all locked, a single locked slot, no runes of a kind, and runes that couldn't be loaded yet.
    // The last one mustn't read as if the player had none. |price| and |currency| stay in the text
    // as they are and must appear in both languages.
    out.AddWords({
        {"yantra_change", "Change", "Ganti"},
        {"yantra_choosepage", "Rune pages", "Halaman rune"},
        {"yantra_chooserune", "Choose a rune", "Pilih rune"},
        {"yantra_choosewhiterune", "Choose a white rune", "Pilih rune putih"},
        {"yantra_chosen", "Your choice", "Pilihanmu"},
        {"yantra_confirm", "OK", "OK"},
        {"yantra_edit", "Use", "Pakai"},
        {"yantra_equip", "Put in", "Pasang"},
        {"yantra_getmorerune", "Get more runes", "Cari rune"},
        {"yantra_inslot", "On the page now", "Terpasang sekarang"},
        {"yantra_newyantrapage", "New rune page", "Halaman rune baru"},
        {"yantra_emptypage", "This page is empty. Tap a slot to fill it.",
         "Halaman ini kosong. Ketuk sebuah tempat untuk mengisinya."},
        {"yantra_lockedpage", "The slots are still locked. Your first steps open them.",
         "Tempat rune masih terkunci. Langkah pertamamu membukanya."},
        {"yantra_norune", "No rune", "Tidak ada rune"},
        {"yantra_norunes", "You have no runes of this kind. Boxes in the shop hold some.",
         "Kamu belum punya rune jenis ini. Kotak di toko berisi rune."},
        {"yantra_nowhiterunes", "You have no white runes yet.", "Kamu belum punya rune putih."},
        {"yantra_onedit", "In use", "Dipakai"},
        {"yantra_pagename", "Name of the page", "Nama halaman"},
        {"yantra_pagepurchaseconfirmation", "Buy another rune page for |price| |currency|?",
         "Beli satu halaman rune lagi seharga |price| |currency|?"},
        {"yantra_pagepurchasesuccess", "You have a new rune page!", "Kamu punya halaman rune baru!"},
        {"yantra_selectrune", "Choose a rune to see what it does.", "Pilih rune untuk melihat gunanya."},
        {"yantra_sortascending", "(ascending)", "(menaik)"},
        {"yantra_sortdescending", "(descending)", "(menurun)"},
        {"yantra_sortlevel", "Level", "Level"},
        {"yantra_sorttype", "Type", "Jenis"},
        {"yantra_taboverview", "My pages", "Halamanku"},
        {"yantra_tabrecommendation", "Recommended", "Rekomendasi"},
        {"yantra_tabruneinventory", "My runes", "Runeku"},
        {"yantra_tabwhiterune", "White runes", "Rune putih"},
        {"yantra_total", "Show totals", "Lihat total"},
        {"yantra_unknownrunes", "Your runes couldn't be loaded yet. Trying again...",
         "Runemu belum bisa dimuat. Mencoba lagi..."},
        {"yantra_unsocket", "Take out", "Lepas"},
        {"yantra_unsocketall", "Empty the page", "Kosongkan"},
        {"yantra_yantraslotlocked", "This slot is still locked. Your first steps open it.",
         "Tempat ini masih terkunci. Langkah pertamamu membukanya."},
    });
}
CONTENT(PackRunePageWords);

// Each colour has two rows, the bare word and the whole name of a rune. The name can't be put
// together the same way in both languages, since the colour comes first in English and last in
// Indonesian: "Blue rune", but "Rune biru". White isn't here; its words are among those of the
// pages.
void PackRuneColorWords(Packer& out) {
    out.AddWords({
        {"yantra_all", "All", "Semua"},
        {"yantra_blue", "Blue", "Biru"},
        {"yantra_blue_runestone", "Blue rune", "Rune biru"},
        {"yantra_green", "Green", "Hijau"},
        {"yantra_green_runestone", "Green rune", "Rune hijau"},
        {"yantra_red", "Red", "Merah"},
        {"yantra_red_runestone", "Red rune", "Rune merah"},
        {"yantra_yellow", "Yellow", "Kuning"},
        {"yantra_yellow_runestone", "Yellow rune", "Rune kuning"},
    });
}
CONTENT(PackRuneColorWords);

// Words for forging and merging runes, including the warnings before a rune that is in use gets
// lost.
void PackForgeWords(Packer& out) {
    // {0} is a place to fill, and stands where each language needs it: with "Blue" and "Biru" the
    // label would read "Blue Rune" and "Rune Biru". It is written in braces, unlike the marks
    // between bars in the table of the pages, so the two styles can't be exchanged.
    out.AddWords({
        {"label_0rune", "{0} Rune", "Rune {0}"},
        {"yantra_equippedwarning", "On one of your pages", "Terpasang di halamanmu"},
        {"yantra_forge", "Forge", "Tempa"},
        {"yantra_forgemergeconfirmation",
         "One of these runes is on a rune page and will be gone from there. Do you want to continue?",
         "Salah satu rune ini terpasang di halaman rune dan akan hilang dari sana. Mau lanjut?"},
        {"yantra_merge", "Merge", "Gabung"},
        {"yantra_newrune", "A new rune!", "Rune baru!"},
        {"yantra_notenoughori", "You don't have enough ORI.", "ORI-mu tidak cukup."},
        {"yantra_skipanimation", "Skip the show", "Lewati animasi"},
        {"yantra_tabforge", "Forge", "Tempa"},
        {"yantra_tabmerge", "Merge", "Gabung"},
        {"yantra_unsocketboth", "Start over", "Ulangi"},
    });
}
CONTENT(PackForgeWords);

// Words for looking at recommended pages and for taking one over in place of a page of one's own.
void PackRecommendationWords(Packer& out) {
    // Some rows come in pairs for a yes and a no: having all the runes or not, and having the
    // white rune or not. The texts also promise what happens when a page is taken over, namely
    // that the best runes at hand replace missing ones and that locked slots stay empty. They have
    // to change together with that behaviour.
    out.AddWords({
        {"yantra_apply", "Use this page", "Pakai halaman ini"},
        {"yantra_applytitle", "Use the recommended page?", "Pakai halaman rekomendasi?"},
        {"yantra_applyto", "It takes the place of", "Menggantikan"},
        {"yantra_changeksatriya", "Other hero", "Pahlawan lain"},
        {"yantra_norecommendation", "There are no pages here yet.", "Belum ada halaman di sini."},
        {"yantra_recommended", "Recommended", "Rekomendasi"},
        {"yantra_recommendationrunenotsuitable", "You don't have all of these runes. Your best ones take their place.",
         "Kamu belum punya semua rune ini. Rune terbaikmu akan menggantikannya."},
        {"yantra_recommendationrunesuitable", "You have all of these runes.", "Kamu punya semua rune ini."},
        {"yantra_recommendationslotlocked", "Locked slots stay empty. Your first steps open them.",
         "Tempat yang terkunci tetap kosong. Langkah pertamamu membukanya."},
        {"yantra_recommendationwhiterunelocked", "You don't have this white rune yet.",
         "Kamu belum punya rune putih ini."},
        {"yantra_recommendationwhiteruneunlocked", "You have this white rune.", "Kamu punya rune putih ini."},
        {"yantra_tabdefault", "For all", "Untuk semua"},
        {"yantra_tabproplayer", "Pros", "Pro"},
        {"yantra_yourrunes", "With your runes", "Dengan runemu"},
    });
}
CONTENT(PackRecommendationWords);

}  // namespace

}  // namespace Content
