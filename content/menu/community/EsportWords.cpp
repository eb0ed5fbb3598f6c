// What players read on the pages about competitions.
#include "content/Packer.h"

namespace Content {

namespace {

// Supplies the texts of the competition pages in two forms. PackEsportWords passes on rows that
// are found by a key, while PackEsportLines passes on whole English lines with their Indonesian
// counterparts and no key beside them. Neither function calls the other or leaves anything behind
// for it, so their order doesn't matter. A new text belongs in the first list if it is asked for
// by key, and in the second if the English wording itself is what the row is known by.
void PackEsportWords(Packer& out) {
    // Some keys say less than their texts. esport_role holds the question about the favourite
    // role, esport_role1 and esport_role2 name the two choices, and the roles themselves follow
    // with a capital, as in esport_roleTank. esport_watch is only the OK, while the heading is in
    // esport_watchtitle. Capitals in the middle of a key, as in esport_idPassport beside
    // esport_idtype, are part of it and should survive any tidying up. News and winners appear
    // under several keys, so rewording one leaves the others as they were.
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
        {"esport_nodata", "No Data", "Belum ada data"},
        {"esport_noevent", "No event here for now", "Belum ada acara di sini"},
        {"esport_noteam", "No Team", "Belum ada tim"},
        {"esport_number", "Document number", "Nomor dokumen"},
        {"esport_ongoing", "Going on now", "Sedang berlangsung"},
        {"esport_phone", "Phone number", "Nomor telepon"},
        {"esport_playerid", "Player ID", "ID pemain"},
        {"esport_recommended", "For you", "Untukmu"},
        {"esport_registrations", "Registration", "Pendaftaran"},
        {"esport_role", "Which role do you like?", "Peran mana yang kamu suka?"},
        {"esport_role1", "First role", "Peran pertama"},
        {"esport_role2", "Second role", "Peran kedua"},
        {"esport_roleAssassin", "Assassin", "Pembunuh"},
        {"esport_roleFighter", "Fighter", "Petarung"},
        {"esport_roleMage", "Mage", "Penyihir"},
        {"esport_roleMarksman", "Marksman", "Penembak"},
        {"esport_roleNone", "None", "Tidak ada"},
        {"esport_roleSupport", "Support", "Pendukung"},
        {"esport_roleTank", "Tank", "Tank"},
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
// Covers the keyed words only; the lines below have a CONTENT of their own, so either list can be
// taken out without touching the other.
CONTENT(PackEsportWords);

/// What the pages say about competitions until there are real ones, and the errors in the form for an entry.
void PackEsportLines(Packer& out) {
    // A row has just two strings, English and Indonesian, so editing the English side changes what
    // the row is known by and not only what is read. That is a reason to leave even odd wording
    // such as "contain subsequence space" alone unless its users change too. Numbered places let a
    // translation move words around them: with Garuda and 60, "{0}, {1}% won" gives "Garuda, 60%
    // won", and the Indonesian row gives "Garuda, menang 60%". Open Cup stands both alone and with
    // a number, in two separate rows.
    out.AddLabels({
        {"{0}, {1}% won", "{0}, menang {1}%"},
        {"{0}, led by {1}, members: {2}", "{0}, dipimpin {1}, anggota: {2}"},
        {"All about the event", "Semua tentang acara ini"},
        {"A night for players without a team.", "Malam untuk pemain tanpa tim."},
        {"can only contain number", "hanya boleh angka"},
        {"contain non alphanumeric", "ada tanda selain huruf dan angka"},
        {"contain not english alphabet", "ada huruf di luar alfabet Inggris"},
        {"contain space in first 3 letters", "ada spasi di 3 huruf pertama"},
        {"contain subsequence space", "ada spasi berturut-turut"},
        {"empty", "kosong"},
        {"Find a team and join", "Cari tim dan ikutlah"},
        {"Five friends, one cup: a team tells.", "Lima sahabat, satu piala: kisah sebuah tim."},
        {"How champions choose their heroes.", "Cara para juara memilih pahlawan."},
        {"Leader {0}", "Ketua {0}"},
        {"length not suitable", "panjangnya tidak sesuai"},
        {"more than 3 words", "lebih dari 3 kata"},
        {"News {0}", "Berita {0}"},
        {"Open Cup", "Piala Terbuka"},
        {"Open Cup {0}", "Piala Terbuka {0}"},
        {"Open to all teams of five", "Untuk semua tim"},
        {"Registration is open", "Pendaftaran dibuka"},
        {"Results of week {0}", "Hasil minggu {0}"},
        {"See who won", "Lihat siapa yang menang"},
        {"Teams can sign up for the Guild League.", "Tim sudah bisa mendaftar Guild League."},
        {"The last finals were decided in the last minute.", "Final terakhir ditentukan di menit terakhir."},
        {"The rules of the new season.", "Aturan musim yang baru."},
        {"The Weekend Cup has begun.", "Weekend Cup sudah dimulai."},
        {"Winner {0}", "Pemenang {0}"},
    });
}
// The function can't be reached from another source file, so this line alone puts the lines above
// to use.
CONTENT(PackEsportLines);

}  // namespace
}  // namespace Content
