// What players read on the screens of events.
#include "content/Packer.h"

namespace Content {

namespace {

void PackEventWords(Packer& out) {
    out.AddWords({
        {"event_timeends", "The event is over.", "Acara sudah berakhir."},
        {"event_timelimit", "Ends in |DAY|d |HOUR|h |MINUTE|m", "Sisa |DAY| hari |HOUR| jam |MINUTE| mnt"},

        // On the home screen
        {"evententry_eventanniversarymission", "Birthday", "Ulang tahun"},
        {"evententry_eventcollaboration1landing", "Guests", "Tamu"},
        {"evententry_eventmission", "Last fire", "Sisa api"},
        {"evententry_eventnewplayermission", "7 days", "7 hari"},
        {"evententry_eventtype4landing", "Lanterns", "Lentera"},
        {"header_eventanniversarymission", "Anniversary", "Ulang tahun"},
        {"header_eventcollaboration1landing", "Guests from afar", "Tamu dari jauh"},

        // The event of a hero
        {"header_eventmission", "The last of the fire", "Sisa api"},
        {"eventmission_claimed", "Claimed", "Sudah diambil"},
        {"eventmission_energyname29", "Courage", "Keberanian"},
        {"eventmission_eventstory29",
         "Ember guards the last fire of the hill. Fight at her side, gather courage, and each flame that you light "
         "brings "
         "a reward.",
         "Ember menjaga api terakhir di bukit. Bertarunglah di sisinya, kumpulkan keberanian, dan setiap api yang kamu "
         "nyalakan membawa hadiah."},
        {"eventmission_guide01", "Play [MATCH_TYPE] matches as <color=[COLOR]>[KSATRIYA]</color> to gain [ENERGY].",
         "Mainkan pertandingan [MATCH_TYPE] sebagai <color=[COLOR]>[KSATRIYA]</color> untuk mendapat [ENERGY]."},
        {"eventmission_guide02",
         "Every reward needs some [ENERGY]. The more <color=[COLOR]>[MATCH_TYPE]</color> matches you play as "
         "[KSATRIYA], the sooner it is yours.",
         "Setiap hadiah butuh [ENERGY]. Makin sering bermain <color=[COLOR]>[MATCH_TYPE]</color> sebagai [KSATRIYA], "
         "makin cepat kamu meraihnya."},
        {"eventmission_guide_energygain", "[ENERGY] from each match", "[ENERGY] dari tiap pertandingan"},
        {"eventmission_guide_ranked", "Ranked", "Peringkat"},
        {"eventmission_guidetitle", "How to gain [ENERGY]", "Cara mendapat [ENERGY]"},
        {"eventmission_missiondescription", "Gather [ENERGY]", "Kumpulkan [ENERGY]"},
        {"eventmission_onprogress", "Not there yet", "Belum tercapai"},
        {"eventmission_replay", "Story", "Kisah"},
        {"eventmission_title29", "The last of the fire", "Sisa api"},

        // New players
        {"header_eventnewplayermission", "Your first seven days", "Tujuh hari pertamamu"},
        {"header_eventnewplayermissionguide", "Your first seven days", "Tujuh hari pertamamu"},
        {"eventnewplayermission_choose", "Choose your hero", "Pilih pahlawanmu"},
        {"eventnewplayermission_claimed", "Claimed", "Sudah diambil"},
        {"eventnewplayermission_day", "Day", "Hari"},
        {"eventnewplayermission_done", "Done", "Selesai"},
        {"eventnewplayermission_eventtimeends", "Time is up.", "Waktunya habis."},
        {"eventnewplayermission_go", "Go", "Mulai"},
        {"eventnewplayermission_ksatriyaselectionname", "Hero of your choice", "Pahlawan pilihanmu"},
        {"eventnewplayermission_locked", "This day is still to come.", "Hari ini belum tiba."},
        {"eventnewplayermission_noreward", "No reward on this day", "Tidak ada hadiah hari ini"},
        {"eventnewplayermission_reward", "Reward of the day", "Hadiah hari ini"},
        {"eventnewplayermission_take", "Take", "Ambil"},
        {"eventnewplayermission_unlock", "Unlock all", "Buka semua"},
        {"eventnewplayermissionguide_1", "Each of your first seven days opens three missions.",
         "Setiap hari dari tujuh hari pertamamu membuka tiga misi."},
        {"eventnewplayermissionguide_2", "Touch Go, and you are where a mission is played.",
         "Sentuh Mulai, dan kamu sampai di tempat misinya."},
        {"eventnewplayermissionguide_3", "Finish all three to claim the reward of the day. The last one is a hero!",
         "Selesaikan ketiganya untuk mengambil hadiah hari itu. Yang terakhir adalah pahlawan!"},

        // The event with a map
        {"header_eventtype4album", "Album", "Album"},
        {"header_eventtype4guide", "The night road", "Jalan malam"},
        {"header_eventtype4landing", "The night road", "Jalan malam"},
        {"header_eventtype4mapguide", "On the road", "Di perjalanan"},
        {"header_eventtype4mission", "The night road", "Jalan malam"},
        {"event_story31",
         "The last lantern of the city must reach the palace before the new moon. Walk the night road with Laras, "
         "light a "
         "lantern at every milestone, and read her story in the album.",
         "Lentera terakhir kota harus tiba di istana sebelum bulan baru. Susuri jalan malam bersama Laras, nyalakan "
         "lentera di setiap tonggak, dan baca kisahnya di album."},
        {"eventtype4_album", "Album", "Album"},
        {"eventtype4_chapter", "Chapter", "Bab"},
        {"eventtype4_clearmilestonewarning", "Finish chapter [CHAPTER], entry [MILESTONE] to read this.",
         "Selesaikan bab [CHAPTER], catatan [MILESTONE] untuk membaca ini."},
        {"eventtype4_currentprogress", "To the next entry: [PROGRESS]", "Ke catatan berikutnya: [PROGRESS]"},
        {"eventtype4_empty", "The album is still empty.", "Albumnya masih kosong."},
        {"eventtype4_entry", "Entry", "Catatan"},
        {"eventtype4_eventclear", "You have finished every chapter!", "Semua bab sudah kamu selesaikan!"},
        {"eventtype4_nextmapnotif", "Next chapter in [DAY]d [HOUR]h [MINUTES]m",
         "Bab berikutnya dalam [DAY] hari [HOUR] jam [MINUTES] mnt"},
        {"eventtype4_play", "To the road", "Ke jalan"},
        {"eventtype4_read", "Read", "Baca"},
        {"eventtype4guide_1", "The road has four chapters, which open one after the other.",
         "Jalan ini punya empat bab yang terbuka satu per satu."},
        {"eventtype4guide_2", "Each milestone asks for a mission. Finish it in your matches.",
         "Setiap tonggak meminta sebuah misi. Selesaikan dalam pertandinganmu."},
        {"eventtype4guide_3", "Claim its reward to light the lantern, and a new story stands in your album.",
         "Ambil hadiahnya untuk menyalakan lentera, dan kisah baru muncul di albummu."},
        {"eventtype4mapguide_1", "Touch a lantern to see its mission and its reward.",
         "Sentuh lentera untuk melihat misi dan hadiahnya."},
        {"eventtype4mapguide_2", "The road fills as you come closer to the next one.",
         "Jalan terisi saat kamu mendekati lentera berikutnya."},
        {"eventtype4mapguide_3", "Dark lanterns wait until the one before them is done.",
         "Lentera gelap menunggu sampai yang sebelumnya selesai."},

        // Guides of the others
        {"header_eventanniversarymissionguide", "Anniversary", "Ulang tahun"},
        {"eventanniversarymissionguide_1", "Celebrate with us: there are missions on every day of the feast.",
         "Rayakan bersama kami: ada misi di setiap hari pesta."},
        {"eventanniversarymissionguide_2", "Missions give tokens of the feast.", "Misi memberi token pesta."},
        {"eventanniversarymissionguide_3", "Trade your tokens in the anniversary shop before it closes.",
         "Tukar tokenmu di toko ulang tahun sebelum tutup."},
        {"header_eventcollaboration1missiongachaguide", "Missions and draws", "Misi dan undian"},
        {"eventcollaboration1missiongachaguide_1", "Our guests have missions for you. Each one gives tokens.",
         "Tamu kita punya misi untukmu. Setiap misi memberi token."},
        {"eventcollaboration1missiongachaguide_2", "Put a token into a machine, and see what rolls out.",
         "Masukkan token ke mesin, dan lihat apa yang keluar."},
        {"eventcollaboration1missiongachaguide_3", "Machines close before the event ends: don't keep your tokens.",
         "Mesin tutup sebelum acara berakhir: jangan simpan tokenmu."},
    });
}
CONTENT(PackEventWords);

}  // namespace
}  // namespace Content
