// What players read on the pages about competitions.
#include "content/Packer.h"

namespace Content {

namespace {

void PackEsportWords(Packer& out) {
    out.AddWords({
        {"esport_career", "Career points", "Poin karier"},
        {"esport_city", "City", "Kota"},
        {"esport_change", "Change", "Ganti"},
        {"esport_close", "Back to the list", "Kembali ke daftar"},
        {"esport_document", "Identity document", "Dokumen identitas"},
        {"esport_edit", "Edit my data", "Ubah dataku"},
        {"esport_idCollegeStudentID", "College Student ID", "Kartu mahasiswa"},
        {"esport_idDriverLicense", "Driver License", "SIM"},
        {"esport_idPassport", "Passport", "Paspor"},
        {"esport_idResidenceID", "Residence ID", "KTP"},
        {"esport_idStudentID", "Student ID", "Kartu pelajar"},
        {"esport_idtype", "Which document?", "Dokumen apa?"},
        {"esport_listevent", "Events", "Acara"},
        {"esport_listindividual", "Players", "Pemain"},
        {"esport_listnews", "News", "Berita"},
        {"esport_listteam", "Teams", "Tim"},
        {"esport_matches", "Coming matches", "Pertandingan berikutnya"},
        {"esport_name", "Name", "Nama"},
        {"esport_news", "News", "Berita"},
        {"esport_nodata", "No Data", "No Data"},
        {"esport_noevent", "No event here for now", "Belum ada acara di sini"},
        {"esport_noteam", "No Team", "No Team"},
        {"esport_ongoing", "Going on now", "Sedang berlangsung"},
        {"esport_phone", "Phone number", "Nomor telepon"},
        {"esport_playerid", "Player id", "Id pemain"},
        {"esport_recommended", "For you", "Untukmu"},
        {"esport_registrations", "Registration", "Pendaftaran"},
        {"esport_role", "Which role do you like?", "Peran mana yang kamu suka?"},
        {"esport_roleAssassin", "Assassin", "Pembunuh"},
        {"esport_roleFighter", "Fighter", "Petarung"},
        {"esport_roleMage", "Mage", "Penyihir"},
        {"esport_roleMarksman", "Marksman", "Penembak"},
        {"esport_roleNone", "None", "Tidak ada"},
        {"esport_roleSupport", "Support", "Pendukung"},
        {"esport_roleTank", "Tank", "Tank"},
        {"esport_roles", "Roles", "Peran"},
        {"esport_tableaderboard", "Ranking", "Peringkat"},
        {"esport_tabmydata", "My data", "Dataku"},
        {"esport_tabnews", "News", "Berita"},
        {"esport_taboverview", "Overview", "Ringkasan"},
        {"esport_tabschedule", "Schedule", "Jadwal"},
        {"esport_tabsimplenews", "Tournaments", "Turnamen"},
        {"esport_team", "Team", "Tim"},
        {"esport_teamtext", "This team hasn't told anything about itself yet.", "Tim ini belum bercerita apa-apa."},
        {"esport_teamtitle", "Team profile", "Profil tim"},
        {"esport_watch", "OK", "OK"},
        {"esport_watchtext", "The match can be watched here as soon as it begins.",
         "Pertandingan bisa ditonton di sini begitu dimulai."},
        {"esport_watchtitle", "Watch the match", "Tonton pertandingan"},
        {"esport_winners", "Winners", "Pemenang"},
        {"esporteventpage_text", "Teams of five meet in the arena. Find yours, and register in time.",
         "Tim berlima bertemu di arena. Temukan timmu dan daftar tepat waktu."},
        {"esporteventpage_title", "Join the competition", "Ikuti kompetisi"},
        {"esportschedulepage_text", "Be there a quarter of an hour before the match begins.",
         "Hadirlah seperempat jam sebelum pertandingan dimulai."},
        {"esportschedulepage_title", "Your next match", "Pertandinganmu berikutnya"},
        {"esportwinnerpage_text", "They were the best of all. Will you be the next?",
         "Mereka yang terbaik. Apakah kamu berikutnya?"},
        {"esportwinnerpage_title", "Honour to the winners", "Hormat bagi pemenang"},
        {"header_esporteventpage", "Event", "Acara"},
        {"header_esportschedulepage", "Match", "Pertandingan"},
        {"header_esportwinnerpage", "Winners", "Pemenang"},
    });
}
CONTENT(PackEsportWords);

}  // namespace
}  // namespace Content
