// What players read and see after a battle: the result, the report of a player, and the change of their rank.
#include "content/Drawing.h"
#include "content/Packer.h"

namespace Content {

namespace {

// Packs what players read and see after a battle: the result, rewards, reports, star protection
// and rank changes, with the pictures that go with them. Words and pictures are two functions,
// each handed to CONTENT, and neither needs the other to have run. They are tied to other content
// by name: the battle scenes ask for the Blue and Red pictures that are drawn here, so a new name
// has to be given in both places.
void PackResultWords(Packer& out) {
    // The month keys are common_month and the English name in small letters, so common_monthmay
    // gives May or Mei. Their rows stand in alphabetical order, April first and September last, so
    // a month has to be found by its key and not by its place. The 3 in reportplayer_maxcategory
    // is plain text, so a new limit must be written into both languages. A star can be kept in two
    // ways with a text for each: rankchange_protected for a protection point and rankchange_spared
    // for bonus points.
    out.AddWords({
        {"battlehistory_failed", "This match couldn't be loaded.", "Pertandingan ini gagal dimuat."},
        {"battlereward_text", "You fought well. This is yours.", "Kamu bertarung dengan baik. Ini milikmu."},
        {"battlereward_title", "Battle rewards", "Hadiah pertempuran"},
        {"battleresult_back", "Done", "Selesai"},
        {"battleresult_battlestatus", "Battle", "Pertempuran"},
        {"battleresult_dealt", "Damage", "Serangan"},
        {"battleresult_fights", "Fights", "Duel"},
        {"battleresult_gold", "Gold", "Emas"},
        {"battleresult_herostatus", "Statistics", "Statistik"},
        {"battleresult_jungle", "Jungle", "Hutan"},
        {"battleresult_leave", "Continue", "Lanjut"},
        {"battleresult_like", "You liked", "Kamu menyukai"},
        {"battleresult_minions", "Minions", "Prajurit"},
        {"battleresult_report", "Report", "Laporkan"},
        {"battleresult_score", "Score", "Nilai"},
        {"battleresult_share", "Share", "Bagikan"},
        {"battleresult_taken", "Taken", "Luka"},
        {"battleresult_towers", "Towers", "Menara"},
        {"common_monthapril", "April", "April"},
        {"common_monthaugust", "August", "Agustus"},
        {"common_monthdecember", "December", "Desember"},
        {"common_monthfebruary", "February", "Februari"},
        {"common_monthjanuary", "January", "Januari"},
        {"common_monthjuly", "July", "Juli"},
        {"common_monthjune", "June", "Juni"},
        {"common_monthmarch", "March", "Maret"},
        {"common_monthmay", "May", "Mei"},
        {"common_monthnovember", "November", "November"},
        {"common_monthoctober", "October", "Oktober"},
        {"common_monthseptember", "September", "September"},
        {"mvp_assists", "Assists", "Bantuan"},
        {"mvp_deaths", "Deaths", "Mati"},
        {"mvp_kills", "Kills", "Bunuh"},
        {"mvp_title", "Most valuable player", "Pemain paling berharga"},
        {"protection_buy", "Get points", "Ambil poin"},
        {"protection_later", "Don't ask me today", "Jangan tanya hari ini"},
        {"protection_offer", "Star protection keeps your star when you lose a ranked match.",
         "Perlindungan bintang menjaga bintangmu saat kalah dalam pertandingan peringkat."},
        {"protection_title", "Protect your stars", "Lindungi bintangmu"},
        {"rankchange_bonus", "Bonus points", "Poin bonus"},
        {"rankchange_continue", "Continue", "Lanjut"},
        {"rankchange_protected", "A protection point has saved your star.", "Poin pelindung menjaga bintangmu."},
        {"rankchange_protection", "Star protection", "Perlindungan bintang"},
        {"rankchange_rankdown", "You lost your rank", "Peringkatmu turun"},
        {"rankchange_rankup", "New rank!", "Peringkat baru!"},
        {"rankchange_spared", "Your bonus points have saved your star.", "Poin bonus menjaga bintangmu."},
        {"rankchange_stardown", "A star lost", "Kehilangan bintang"},
        {"rankchange_starup", "A star won!", "Dapat bintang!"},
        {"rankchange_tierdown", "One tier down", "Turun satu tingkat"},
        {"rankchange_tierup", "Next tier!", "Naik tingkat!"},
        {"reportplayer_afk", "Was away", "Tidak aktif"},
        {"reportplayer_cheating", "Cheats", "Curang"},
        {"reportplayer_donthavequota", "You have no reports left. Please try again later.",
         "Jatah laporanmu habis. Silakan coba lagi nanti."},
        {"reportplayer_errornote", "Use only letters A to Z, numbers and simple signs.",
         "Gunakan hanya huruf A sampai Z, angka, dan tanda biasa."},
        {"reportplayer_feeding", "Dies on purpose", "Sengaja mati"},
        {"reportplayer_lls", "Insults others", "Menghina"},
        {"reportplayer_maxcategory", "Choose up to 3 reasons.", "Pilih paling banyak 3 alasan."},
        {"reportplayer_name", "Bad name", "Nama buruk"},
        {"reportplayer_note", "Note", "Catatan"},
        {"reportplayer_reportleft", "Reports left:", "Sisa laporan:"},
        {"reportplayer_reportplayername", "Report", "Laporkan"},
        {"reportplayer_reportsuccess", "Thank you for your report. We'll look into it.",
         "Terima kasih atas laporanmu. Kami akan memeriksanya."},
        {"reportplayer_throwing", "Lets others win", "Sengaja kalah"},
        {"sharing_facebook", "Facebook", "Facebook"},
        {"sharing_line", "Line", "Line"},
        {"sharing_save", "Save picture", "Simpan gambar"},
        {"sharing_whatsapp", "WhatsApp", "WhatsApp"},
        {"social_follow", "You follow", "Kamu mengikuti"},
    });
    // These rows have no key; the English text stands first and the Indonesian second. First Rank
    // Match, Win First Rank Match and Win Rank Match look alike but are three entries with their
    // own translations, so a change to one doesn't reach the others.
    out.AddLabels({
        {"Battle result is not ready yet", "Hasil pertempuran belum siap"},
        {"Excess Star Point", "Sisa poin bintang"},
        {"First Rank Match", "Laga peringkat pertama"},
        {"Lose Rank Match", "Kalah laga peringkat"},
        {"Play with Friend", "Main dengan teman"},
        {"Play with Guild", "Main dengan serikat"},
        {"Win First Rank Match", "Menang laga pertama"},
        {"Win Rank Match", "Menang laga peringkat"},
        {"Win Streak Bonus", "Bonus menang beruntun"},
    });
}
CONTENT(PackResultWords);

// Draws nine pictures of the same size: two shields for the teams, and under common/rankstate a
// neutral shield and six signs for a change of rank. These are added without asking whether the
// name is taken, unlike the drafting pictures.
void PackResultPictures(Packer& out) {
    // The parts are red, green, blue and alpha from 0 to 1, so the 0.31 in Blue is about 79 of
    // 255. Red colors four pictures, the red team's shield and the three signs for going down, so
    // changing it for one changes it for all of them.
    constexpr Engine::Color Blue{0.31f, 0.65f, 1, 1}, Red{1, 0.39f, 0.35f, 1}, Good{0.37f, 0.84f, 0.54f, 1};
    constexpr int Side = 128;
    // No color is given for the crown, so here and in the next picture it has the one a Layer
    // starts with.
    out.AddPicture("menu/battleresult", "Blue", Draw({{Shape::Shield, Blue, "♛"}}, Side, Side));
    out.AddPicture("menu/battleresult", "Red", Draw({{Shape::Shield, Red, "♛"}}, Side, Side));
    // The star gets a dark color of its own, which keeps it readable on the white shield.
    out.AddPicture("common/rankstate", "shield",
                   Draw({{Shape::Shield, {1, 1, 1, 1}, "★", {0.13f, 0.12f, 0.27f, 1}}}, Side, Side));
    // The first text becomes the front half of a picture's name, and the second is the sign drawn
    // on the disc. A row added here yields two more pictures, one for each direction.
    constexpr std::pair<const char*, const char*> Steps[] = {{"star", "★"}, {"tier", "☀"}, {"rank", "♛"}};
    for (const auto& [step, sign] : Steps) {
        // The name is joined from the step and the direction, so star gives starup here and
        // stardown below. These are the same endings as in the rankchange words, such as
        // rankchange_starup. The step is made a std::string first, because + can't join a char
        // pointer and a literal.
        out.AddPicture("common/rankstate", std::string(step) + "up", Draw({{Shape::Disc, Good, sign}}, Side, Side));
        // The sign is the same as for going up, so only the disc's color and the name tell the two
        // apart.
        out.AddPicture("common/rankstate", std::string(step) + "down", Draw({{Shape::Disc, Red, sign}}, Side, Side));
    }
}
CONTENT(PackResultPictures);

}  // namespace
}  // namespace Content
