// What players read in the inventory.
#include "content/Packer.h"

namespace Content {

namespace {

// Hands over the words of the inventory as rows of a key, an English text and an Indonesian one.
// They cover the tabs, the kinds of items, and the questions and answers around using an item. The
// texts are packed as written, with |value| still in them.
void PackInventoryWords(Packer& out) {
    // |value| doesn't mean the same in each row: it is an amount of Lotus after a conversion, the
    // thing that was used, or the voucher that is active. The two rows about vouchers belong
    // together. One asks before an active voucher is replaced and lost; the other refuses, because
    // the active one is worth as much or more. Keep this difference when rewording them.
    out.AddWords({
        {"inventory_activate", "Activate", "Aktifkan"},
        {"inventory_changenameconfirmation", "You can change your name on your profile. Go there now?",
         "Kamu bisa mengganti nama di profilmu. Ke sana sekarang?"},
        {"inventory_empty", "You have nothing of this kind yet.", "Kamu belum punya barang jenis ini."},
        {"inventory_event", "Event item", "Barang acara"},
        {"inventory_exchange", "Trade", "Tukar"},
        {"inventory_fragment", "Fragment", "Pecahan"},
        {"inventory_howmany", "How many do you want to open?", "Berapa yang mau kamu buka?"},
        {"inventory_itemconverted", "Item converted to |value| Lotus!", "Barang ditukar menjadi |value| Lotus!"},
        {"inventory_items", "Item", "Barang"},
        {"inventory_itemused", "You have used |value|.", "Kamu sudah memakai |value|."},
        {"inventory_noksatriya", "You need this skin's hero first.",
         "Kamu harus punya pahlawan untuk kostum ini dulu."},
        {"inventory_quantity", "Quantity", "Jumlah"},
        {"inventory_restuvrataconfirmation", "You can use this on the guild page. Go there now?",
         "Kamu bisa memakai ini di halaman serikat. Ke sana sekarang?"},
        {"inventory_role", "Role", "Peran"},
        {"inventory_selectitem", "Choose something to see what it does.", "Pilih barang untuk melihat gunanya."},
        {"inventory_taball", "All", "Semua"},
        {"inventory_tabevent", "Events", "Acara"},
        {"inventory_tabfragment", "Fragments", "Pecahan"},
        {"inventory_tabitems", "Items", "Barang"},
        {"inventory_tabpackage", "Boxes", "Kotak"},
        {"inventory_tabtrial", "Trials", "Uji coba"},
        {"inventory_trialksatriya", "Hero trial", "Uji coba pahlawan"},
        {"inventory_trialksatriyaskin", "Skin trial", "Uji coba kostum"},
        {"inventory_use", "Use", "Pakai"},
        {"inventory_useconfirmation", "Do you want to use this item?", "Kamu mau memakai barang ini?"},
        {"inventory_useitemreplace",
         "You have an active voucher: |value|. If you use this one, the old one is gone. Do you want to continue?",
         "Kamu punya kupon aktif: |value|. Jika kamu memakai yang ini, kupon lama akan hilang. Mau lanjut?"},
        {"inventory_useitemrestricted", "Your active voucher is worth as much or more: |value|. Use it up first.",
         "Kupon aktifmu bernilai sama atau lebih: |value|. Habiskan dulu."},
    });
}
// Needed for the words to be packed, as nothing else in this file refers to the function.
CONTENT(PackInventoryWords);

}  // namespace
}  // namespace Content
