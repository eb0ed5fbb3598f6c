// What players read in the shop.
#include "content/Packer.h"

namespace Content {

namespace {

// Hands the packer the general words of the shop: buying Citrine, the tabs and filters, rentals,
// and the units of time. A row is a key, the English text and the Indonesian text, and the rows
// are kept in the order of their keys, which makes a double one easy to see. The texts of the
// games of chance are in DrawWords.cpp.
void PackShopWords(Packer& out) {
    // The marks between bars are filled in later and must be the same in both languages: |value|
    // for amounts, |DAY| in capitals for the days of a rental, so 7 gives "7-day rental". The
    // words for owned and rent carry their colour in a tag, which has to be closed in each
    // language. The texts on a purchase keep three outcomes apart: it failed and nothing was paid,
    // it is paid and on its way, or nobody knows. The last must not invite the player to pay again
    // at once, as the first payment may have gone through.
    out.AddWords({
        {"citrineshop_bonusdetails", "|value| Citrine more with this purchase.",
         "Tambahan |value| Citrine untuk pembelian ini."},
        {"citrineshop_failed", "The purchase didn't work", "Pembelian gagal"},
        {"citrineshop_hint", "You pay through your phone's own shop.", "Pembayaran lewat toko di ponselmu."},
        {"citrineshop_notcharged", "You haven't paid anything.", "Kamu belum membayar apa pun."},
        {"citrineshop_ontheway", "Your Citrine will be in your purse in a moment. You don't have to pay again.",
         "Citrine-mu segera masuk ke dompet. Kamu tidak perlu membayar lagi."},
        {"citrineshop_paid", "Paid. On its way", "Dibayar. Diproses"},
        {"citrineshop_unknown",
         "The shop doesn't answer. If you have paid, your Citrine will come by itself. Look into your purse before "
         "you try again.",
         "Toko tidak menjawab. Kalau kamu sudah membayar, Citrine-mu akan datang sendiri. Periksa dompetmu sebelum "
         "mencoba lagi."},
        {"generalshop_before", "Before", "Sebelum"},
        {"generalshop_buylimit", "|value| left", "Sisa |value|"},
        {"generalshop_filter_all", "All", "Semua"},
        {"generalshop_hideobtained", "Hide what I have", "Sembunyikan milikku"},
        {"generalshop_manageyantra", "Manage runes", "Atur rune"},
        {"generalshop_noitem", "There is nothing here right now.", "Belum ada apa-apa di sini."},
        {"generalshop_now", "Now", "Kini"},
        {"generalshop_obtained", "<color=#5FD68A>Owned</color>", "<color=#5FD68A>Dimiliki</color>"},
        {"generalshop_onrental", "Time left", "Sisa waktu"},
        {"generalshop_openedunheard",
         "Your connection was lost for a moment, but it is paid. What was in the boxes is among your things.",
         "Koneksimu sempat terputus, tetapi sudah dibayar. Isi kotaknya ada di antara barangmu."},
        {"generalshop_purchaseresult", "It is yours!", "Sudah jadi milikmu!"},
        {"generalshop_rent", "<color=#F0AE50>Rent</color>", "<color=#F0AE50>Sewa</color>"},
        {"generalshop_rentalday", "|DAY|-day rental", "Sewa |DAY| hari"},
        {"generalshop_tabfeatured", "Featured", "Unggulan"},
        {"generalshop_tabitem", "Items", "Barang"},
        {"generalshop_tabksatriya", "Heroes", "Pahlawan"},
        {"generalshop_tablotus", "Lotus", "Lotus"},
        {"generalshop_tabrentalskin", "Rentals", "Sewa"},
        {"generalshop_tabskin", "Skins", "Kostum"},
        {"generalshop_tabvahana", "Mounts", "Tunggangan"},
        {"generalshop_tabyantra", "Runes", "Rune"},
        {"generalshop_timeday", "d", "hari"},
        {"generalshop_timehour", "h", "jam"},
        {"generalshop_timeminute", "min", "mnt"},
        {"generalshop_timereset", "Limits reset in ", "Batas diperbarui dalam "},
        {"generalshop_timeseconds", "s", "dtk"},
    });
}
// Nothing else in this file refers to the function, and its unnamed namespace hides it from
// others, so this line is what makes it count.
CONTENT(PackShopWords);

}  // namespace
}  // namespace Content
