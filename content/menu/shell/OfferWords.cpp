// What players read about the offers made to them.
#include "content/Packer.h"

namespace Content {

namespace {

void PackOfferWords(Packer& out) {
    out.AddWords({
        {"header_personaloffer", "Offers for you", "Tawaran untukmu"},
        {"home_offers", "Offers", "Tawaran"},
        {"personaloffer_none", "There is no offer for you right now.", "Belum ada tawaran untukmu."},
        {"personaloffer_show", "Show", "Lihat"},
    });
}
CONTENT(PackOfferWords);

}  // namespace
}  // namespace Content
