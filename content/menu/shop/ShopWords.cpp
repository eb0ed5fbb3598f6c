// What players read in the shop.
#include "content/Packer.h"

namespace Content {

namespace {

void PackShopWords(Packer& out) {
    out.AddWords({
        {"generalshop_before", "Before", "Sebelum"},
        {"generalshop_buylimit", "|value| left", "Sisa |value|"},
        {"generalshop_filter_all", "All", "Semua"},
        {"generalshop_hideobtained", "Hide what I have", "Sembunyikan milikku"},
        {"generalshop_manageyantra", "Manage runes", "Atur rune"},
        {"generalshop_noitem", "There is nothing here right now.", "Belum ada apa-apa di sini."},
        {"generalshop_now", "Now", "Kini"},
        {"generalshop_obtained", "<color=#5FD68A>Owned</color>", "<color=#5FD68A>Dimiliki</color>"},
        {"generalshop_onrental", "Time left", "Sisa waktu"},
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
CONTENT(PackShopWords);

}  // namespace
}  // namespace Content
