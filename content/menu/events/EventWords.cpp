// What players read on the screens of events.
#include "content/Packer.h"

namespace Content {

namespace {

// Hands the packer one long list of screen words for several events, each with a key, an English
// text and an Indonesian one. There is no logic and no state: the work lies in keeping keys, gaps
// and both languages in step. The beginning of a key groups the rows, with evententry_ for the
// home screen and header_ for titles. Some texts state facts that are kept as data among the event
// tales, such as the four chapters of the road and the three missions on each of seven days, so
// they have to change together.
void PackEventWords(Packer& out) {
    // Gaps come in two styles, bars as in |DAY| and brackets as in [DAY], and even their names
    // differ between rows: one countdown has [MINUTES], another [MINUTE]. Keep each row's own
    // spelling, alike in both languages, and don't copy a gap from one row to another. Color tags
    // have to stay closed around their text. "Opens in " ends with a space on purpose, so that a
    // time can follow it. Each of the six guides has three numbered texts and a header row with
    // the same name, so a new guide needs all four.
    out.AddWords({
        {"event_skinof", "|ksa-name| Skin", "Kostum |ksa-name|"},
        {"event_timeends", "The event is over.", "Acara sudah berakhir."},
        {"event_timelimit", "Ends in |DAY|d |HOUR|h |MINUTE|m", "Sisa |DAY| hari |HOUR| jam |MINUTE| mnt"},

        // On the home screen
        {"evententry_eventanniversarymission", "Birthday", "Ultah"},
        {"evententry_eventcollaboration1landing", "Guests", "Tamu"},
        {"evententry_eventmission", "Last fire", "Sisa api"},
        {"evententry_eventnewplayermission", "7 days", "7 hari"},
        {"evententry_eventtype4landing", "Lanterns", "Lentera"},
        {"header_eventanniversarymission", "Anniversary", "Ulang tahun"},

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

        // The shop of the guests
        {"event_eventtimeends", "The event is over.", "Acara sudah berakhir."},
        {"event_story35",
         "Brivamart has come over the sea, with machines full of capsules and a keeper who never sleeps. Play, gather "
         "tokens, and see what they brought for you.",
         "Brivamart datang dari seberang laut, dengan mesin penuh kapsul dan penjaga yang tak pernah tidur. "
         "Bermainlah, "
         "kumpulkan token, dan lihat apa yang mereka bawa untukmu."},
        {"eventcollab1_daily", "Best of the day", "Terbaik hari ini"},
        {"eventcollab1_dontask", "Don't ask again", "Jangan tanya lagi"},
        {"eventcollab1_draw", "Draw", "Undi"},
        {"eventcollab1_enter", "Go in", "Masuk"},
        {"eventcollab1_exchange", "Trade tokens", "Tukar token"},
        {"eventcollab1_exchangetoken_closed", "The token exchange is closed.", "Penukaran token sudah ditutup."},
        {"eventcollab1_gachaperiodends", "This machine is closed.", "Mesin ini sudah ditutup."},
        {"eventcollab1_gacharollconfirmation", "Draw |count|x? This uses |amount| of your tokens.",
         "Undi |count|x? Ini memakai |amount| tokenmu."},
        {"eventcollab1_gachatimelimit", "|DAY|d |HOUR|h |MINUTE|m", "|DAY| hari |HOUR| jam |MINUTE| mnt"},
        {"eventcollab1_gachatimeleft", "Time left:", "Sisa waktu:"},
        {"eventcollab1_gachatimeopen", "Opens in ", "Buka dalam "},
        {"eventcollab1_leaderboard_reset", "Time left: [DAY]d [HOUR]h [MINUTE]m",
         "Sisa waktu: [DAY] hari [HOUR] jam [MINUTE] mnt"},
        {"eventcollab1_leaderboardreward_dailytitle", "Daily prizes", "Hadiah harian"},
        {"eventcollab1_leaderboardreward_eligibleplayer", "for [QTY] players", "untuk [QTY] pemain"},
        {"eventcollab1_leaderboardreward_weeklytitle", "Weekly prizes", "Hadiah mingguan"},
        {"eventcollab1_missionlist", "Missions for tokens", "Misi untuk token"},
        {"eventcollab1_missions", "Missions and machines", "Misi dan mesin"},
        {"eventcollab1_nomissionavailable", "There are no missions right now.", "Belum ada misi saat ini."},
        {"eventcollab1_novouchers", "You haven't won a voucher yet.", "Kamu belum memenangkan kupon."},
        {"eventcollab1_npc_dailyleaderboardnorank",
         "No prize for you today yet. Collect more points and climb the board!",
         "Hari ini belum ada hadiah untukmu. Kumpulkan poin lagi dan naiki papan peringkat!"},
        {"eventcollab1_npc_dailyleaderboardwithrank", "Well done! Your place today is worth the |RANK|. Hold on to it!",
         "Hebat! Peringkatmu hari ini bernilai |RANK|. Pertahankan!"},
        {"eventcollab1_npc_exchangetoken", "Got some tokens? Pick what you like, and we trade!",
         "Punya token? Pilih yang kamu suka, lalu kita tukar!"},
        {"eventcollab1_npc_talk1", "Welcome to Brivamart! What can I do for you?",
         "Selamat datang di Brivamart! Ada yang bisa kubantu?"},
        {"eventcollab1_npc_talk2", "Thank you! Anything else?", "Terima kasih! Ada lagi yang lain?"},
        {"eventcollab1_npc_weeklyleaderboardnorank", "No prize for you this week yet. There is still time to catch up!",
         "Minggu ini belum ada hadiah untukmu. Masih ada waktu untuk mengejar!"},
        {"eventcollab1_npc_weeklyleaderboardwithrank", "What a week! Your place is worth the |RANK|. Hold on to it!",
         "Minggu yang hebat! Peringkatmu bernilai |RANK|. Pertahankan!"},
        {"eventcollab1_prizes", "Prizes", "Hadiah"},
        {"eventcollab1_result", "Look what came out!", "Lihat apa yang keluar!"},
        {"eventcollab1_rollonce", "Draw 1x", "Undi 1x"},
        {"eventcollab1_rollten", "Draw 10x", "Undi 10x"},
        {"eventcollab1_test", "Test", "Tes"},
        {"eventcollab1_voucher", "Voucher [VALUE]", "Kupon [VALUE]"},
        {"eventcollab1_voucherhistory_copysuccess", "The voucher code was copied.", "Kode kupon sudah disalin."},
        {"eventcollab1_vouchers", "My vouchers", "Kuponku"},
        {"eventcollab1_weekly", "Best of the week", "Terbaik minggu ini"},
        {"eventcollaboration1guide_1", "Missions and machines: what you draw is yours.",
         "Misi dan mesin: apa yang keluar jadi milikmu."},
        {"eventcollaboration1guide_2", "Some capsules hold a shop token. Trade them for what you like.",
         "Beberapa kapsul berisi token toko. Tukarkan dengan yang kamu suka."},
        {"eventcollaboration1guide_3", "The best players of each day and week win vouchers.",
         "Pemain terbaik setiap hari dan minggu memenangkan kupon."},
        {"header_eventcollaboration1", "Brivamart", "Brivamart"},
        {"header_eventcollaboration1guide", "Brivamart", "Brivamart"},
        {"header_eventcollaboration1landing", "Guests from afar", "Tamu dari jauh"},
        {"header_eventcollaboration1missiongacha", "Missions and machines", "Misi dan mesin"},

        // Guides of other events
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
// Nothing else in the file uses the function, and its unnamed namespace hides it from other files,
// so without this line none of the words above would be handed on. One line is enough for all the
// events, because they share a single list. An event that gets a function of its own needs a line
// like this as well, after its definition and inside the same namespace.
CONTENT(PackEventWords);

}  // namespace
}  // namespace Content
