// What questions and tiles about things say.
#include "content/Packer.h"

namespace Content {

namespace {

// Collects rows under the prefixes of several menus, so a key's prefix doesn't tell that its text
// is kept here. Heroes and skins have separate rows for trading and for buying, because each
// sentence names the thing; another kind of goods would need sentences of its own.
void PackItemWords(Packer& out) {
    // Some texts occur twice under different keys: "Energy" as an item type and under
    // mission_energy, "Mount" as an item type and under preparation_customtypemount. Change both
    // rows together to keep the menus alike. The currencies' names stay the same in both
    // languages, and Indonesian adds "-mu" to them with a hyphen.
    out.AddWords({
        {"common_itemtypeavatar", "Avatar", "Avatar"},
        {"common_itemtypebox", "Box", "Kotak"},
        {"common_itemtypecurrency", "Currency", "Mata uang"},
        {"common_itemtypeenergy", "Energy", "Energi"},
        {"common_itemtypefragment", "Fragment", "Pecahan"},
        {"common_itemtypeframe", "Frame", "Bingkai"},
        {"common_itemtypeitem", "Item", "Barang"},
        {"common_itemtypeksatriya", "Hero", "Pahlawan"},
        {"common_itemtypeskin", "Skin", "Kostum"},
        {"common_itemtypeskinpart", "Skin part", "Bagian kostum"},
        {"common_itemtypevahana", "Mount", "Tunggangan"},
        {"common_itemtypeyantra", "Rune", "Rune"},
        {"exchangeconfirmation_ksatriya", "Trade your fragments for this hero?",
         "Tukar pecahanmu dengan pahlawan ini?"},
        {"exchangeconfirmation_ksatriyaskin", "Trade your fragments for this skin?",
         "Tukar pecahanmu dengan kostum ini?"},
        {"generalshop_notenoughcitrine", "Not enough Citrine", "Citrine-mu tidak cukup"},
        {"generalshop_notenoughlotus", "Not enough Lotus", "Lotus-mu tidak cukup"},
        {"generalshop_notenoughori", "Not enough ORI", "ORI-mu tidak cukup"},
        {"generalshop_purchaseconfirmationksatriya", "Buy this hero and keep it for good.",
         "Beli pahlawan ini dan miliki selamanya."},
        {"generalshop_purchaseconfirmationskin", "Buy this skin and keep it for good.",
         "Beli kostum ini dan miliki selamanya."},
        {"inboxmail_congratulations", "Congratulations!", "Selamat!"},
        {"inventory_bundle", "Bundle", "Paket"},
        {"inventory_consumable", "Consumable", "Habis pakai"},
        {"inventory_itemreceived", "Here's what you got.", "Ini yang kamu dapat."},
        {"mission_energy", "Energy", "Energi"},
        {"preparation_customtypemount", "Mount", "Tunggangan"},
    });
}
CONTENT(PackItemWords);

}  // namespace
}  // namespace Content
