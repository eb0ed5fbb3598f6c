// What the battle announces.
#include "content/Packer.h"

namespace Content {

namespace {

// Brings two sorts of text: words under a key written here, and labels whose key is derived from
// their English text. Both end in the same map of words, so a key that another area brings too
// must have the same texts in both languages.
void PackAnnouncementWords(Packer& out) {
    out.AddWords({
        {"ingame_afkwarning", "Are you still there? Move, or a bot takes over.",
         "Masih di sana? Bergeraklah, atau bot mengambil alih."},
        {"ingame_afkbot", "A bot plays for you. Move to take over.",
         "Bot bermain untukmu. Bergeraklah untuk mengambil alih."},
        {"ingame_revive", "Returned to the battle", "Kembali ke pertempuran"},
        {"mod001_ancientwarning", "The Ancients will be summoned in 5 minutes", "Para Purba dipanggil 5 menit lagi"},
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
    // The English text must stay exactly as the code has it, because the key is computed from it.
    // A rewording on one side only would leave the translation under a key that nobody asks for.
    out.AddLabels({
        {"HAS KILLED", "MENGALAHKAN"},
        {"SHUTDOWN", "TERHENTI"},
        {"ALL DOWN", "SEMUA TUMBANG"},
        {"Top tower destroyed", "Menara atas hancur"},
        {"Middle tower destroyed", "Menara tengah hancur"},
        {"Bottom tower destroyed", "Menara bawah hancur"},
        {"Enemy tower destroyed", "Menara lawan hancur"},
        {"Minion spawned", "Prajurit datang"},
        {"Allied Super Minion spawned", "Prajurit super kawan datang"},
        {"Enemy Super Minion spawned", "Prajurit super lawan datang"},
        {"Raksasha has been summoned", "Raksasa telah dipanggil"},
        {"Seized Raksasha's blessing", "Merebut berkah Raksasa"},
        {"Surrender", "Menyerah"},
        {"Enemies Surrender", "Lawan menyerah"},
    });
    // What rises above a unit when its state changes.
    out.AddLabels({
        {"Stun", "Lumpuh"},
        {"Silence", "Bungkam"},
        {"Shield", "Perisai"},
        {"Assist", "Bantuan"},
        {"Change form", "Ganti wujud"},
        {"Invulnerable", "Kebal"},
        {"Physical immunity", "Kebal fisik"},
        {"Magic immunity", "Kebal sihir"},
        {"Buff immunity", "Kebal efek"},
        {"Untargetable", "Tak tersentuh"},
        {"Uncontrollable", "Tak terkendali"},
        {"Banish", "Terusir"},
        {"Knock-up", "Terlempar"},
    });
}
// This function may run in a process of its own, where it doesn't see the words of other areas of
// the same order. A clash with them comes to light only when `PackTogether` merges the parts, and
// packing then ends with an exception.
CONTENT(PackAnnouncementWords);

}  // namespace
}  // namespace Content
