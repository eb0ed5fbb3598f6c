// The guild war: its words, and the pictures of its guide.
#include "content/Emblem.h"
#include "content/Packer.h"
#include "engine/ui/Palette.h"

namespace Content {

namespace {

// Packs the texts of the guild war in English and Indonesian, and the three pictures of its guide.
// Some texts go out as labels, which have no key beside them, the others as words under keys.
// PackWarGuide numbers its pictures to match the keys infoguildwar_1 to infoguildwar_3, so the
// sentences and the signs must keep the same order.
void PackGuildWarWords(Packer& out) {
    // A label is a pair of the English text and its translation. The numbers in braces are filled
    // by position, so {0} has to mean the same in both, even where the words around it move.
    out.AddLabels({
        {"Guild war start in {0}:{1}:{2}", "Perang serikat mulai dalam {0}:{1}:{2}"},
        {"Match {0} : vs {1}", "Laga {0} : lawan {1}"},
        {"Must start match in {0}:{1}", "Laga harus mulai dalam {0}:{1}"},
        {"Searching match {0}", "Mencari lawan {0}"},
        {"Your leader haven't start a match within a time limit. Your party will be dissolved",
         "Ketuamu tidak memulai pertandingan tepat waktu. Timmu akan dibubarkan."},
        {"{0}rd Place", "Peringkat {0}"},
    });
    out.AddWords({
        {"guild_tabguildwar", "War", "Perang"},
        {"guild_warautosearch", "Your next opponent is being found.", "Lawan berikutnya sedang dicari."},
        {"guild_warcreate", "Create a team", "Buat tim"},
        {"guild_warfillteam", "Test: fill the team", "Uji: penuhi tim"},
        {"guild_warfindmatch", "Find a match", "Cari lawan"},
        {"guild_warinvite", "Invite members", "Undang anggota"},
        {"guild_warjoin", "Join a team", "Gabung tim"},
        {"guild_warleave", "Leave", "Keluar"},
        {"guild_warmemberview", "Test: see the team as a member", "Uji: lihat tim sebagai anggota"},
        {"guild_warnoteam", "No team is looking for players yet. Create one!",
         "Belum ada tim yang mencari pemain. Buat sendiri!"},
        {"guild_warready", "Ready", "Siap"},
        {"guild_warregistration", "Registration", "Pendaftaran"},
        {"guild_warstartnow", "Test: start the war", "Uji: mulai perang"},
        {"guild_warteamname", "Name of a team", "Nama tim"},
        {"guild_wartime", "Guild war", "Perang serikat"},
        {"header_guildwarinvitation", "Guild war", "Perang serikat"},
        {"header_infoguildwar", "Guild war", "Perang serikat"},
        {"infoguildwar_1", "Create a team of five members of your guild, or join one, while registration is open.",
         "Buat tim berisi lima anggota serikatmu, atau gabung dengan tim lain, selama pendaftaran dibuka."},
        {"infoguildwar_2", "When the war begins, the leader has one minute to find the first match.",
         "Saat perang dimulai, ketua punya satu menit untuk mencari lawan pertama."},
        {"infoguildwar_3",
         "After that, your next opponents are found for you. Each match counts for your team's place!",
         "Setelah itu, lawan berikutnya dicarikan untukmu. Tiap pertandingan menentukan posisi timmu!"},
    });
}
CONTENT(PackGuildWarWords);

void PackWarGuide(Packer& out) {
    constexpr Engine::Color Flame = Engine::Palette::FromHex(0xB5483A);
    int page = 0;
    // The crown goes with creating a team, the sword with the leader's search for the first match,
    // and the star with the team's place.
    for (const char* sign : {"crown", "sword", "star"}) {
        // The page is raised first, so the names run from infoguildwar_1 to infoguildwar_3.
        out.AddPicture("menu/guide", fmt::format("infoguildwar_{}", ++page),
                       DrawEmblem({sign, Flame, Plate::Disc, Edge::Gold}));
    }
}
CONTENT(PackWarGuide);

}  // namespace

}  // namespace Content
