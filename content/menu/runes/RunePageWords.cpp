// What players read where they choose a rune page.
#include "content/Packer.h"

namespace Content {

namespace {

void PackRunePageWords(Packer& out) {
    out.AddWords({
        {"yantra_choosepage", "Rune pages", "Halaman rune"},
        {"yantra_confirm", "OK", "OK"},
        {"yantra_edit", "Use", "Pakai"},
        {"yantra_newyantrapage", "New rune page", "Halaman rune baru"},
        {"yantra_onedit", "In use", "Dipakai"},
        {"yantra_pagepurchaseconfirmation", "Buy another rune page for |price| |currency|?",
         "Beli satu halaman rune lagi seharga |price| |currency|?"},
    });
}
CONTENT(PackRunePageWords);

}  // namespace

}  // namespace Content
