// What the battle announces.
#include "content/Packer.h"

namespace Content {

namespace {

void PackAnnouncementWords(Packer& out) {
    out.AddWords({
        {"ingame_afkwarning", "Are you still there? Move, or a bot takes over.",
         "Masih di sana? Bergeraklah, atau bot mengambil alih."},
        {"ingame_revive", "Returned to the battle", "Kembali ke pertempuran"},
        {"mod001_ancientwarning", "The Ancients will be summoned in 5 minutes", "Para Ancient dipanggil 5 menit lagi"},
        {"ingame_firstblood", "First Blood", "First Blood"},
        {"ingame_doublekill", "Double Kill", "Double Kill"},
        {"ingame_triplekill", "Triple Kill", "Triple Kill"},
        {"ingame_brutal", "Brutal", "Brutal"},
        {"ingame_madslayer", "Mad Slayer", "Mad Slayer"},
        {"ingame_killingspree", "Killing Spree", "Killing Spree"},
        {"ingame_uproar", "Uproar", "Uproar"},
        {"ingame_ruthless", "Ruthless", "Ruthless"},
        {"ingame_wrathful", "Wrathful", "Wrathful"},
        {"ingame_almighty", "Almighty", "Almighty"},
        {"ingame_devalic", "Devalic", "Devalic"},
    });
}
CONTENT(PackAnnouncementWords);

}  // namespace
}  // namespace Content
