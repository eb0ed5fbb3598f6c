// What players read between the program's start and the home screen.
#include "content/Packer.h"

namespace Content {

namespace {

// Supplies the texts that players meet from the program's start up to the home screen, in two
// tables of different kinds. PackShellWords gives rows of a key with an English and an Indonesian
// text, so both wordings can change freely as long as the key stays. PackStartUpWords gives pairs
// in which the English text itself takes the place of the key and only the Indonesian one is new.
// The two functions share nothing and can run in either order.
void PackShellWords(Packer& out) {
    // Long texts are split into string literals that the compiler joins without adding anything,
    // so each part needs its own space at the end: without it, "lose your " and "progress." would
    // run together. In `tncpopup_terms` the double backslash leaves a backslash and the letter n
    // in the text, not a line break as in the labels further down; keep that form in both
    // languages. Both versions of the terms have the same four numbered points, so a change to one
    // point belongs in both.
    out.AddWords({
        {"common_notice", "Notice", "Pemberitahuan"},
        {"common_scenedamaged", "Files of the game are damaged. Start it again: they will be downloaded anew.",
         "Berkas permainan rusak. Mulai ulang permainan: berkas akan diunduh kembali."},
        {"guestloginpopup_messageinfo",
         "A guest account lives on this phone only. Link it to another account in the settings, or you may lose your "
         "progress.",
         "Akun tamu hanya ada di ponsel ini. Tautkan ke akun lain di pengaturan agar kemajuanmu tidak hilang."},
        {"login_accept", "I accept", "Saya setuju"},
        {"login_cancel", "Cancel", "Batal"},
        {"login_guest", "Play as a guest", "Main sebagai tamu"},
        {"login_logout", "Log out", "Keluar"},
        {"login_outofreach", "Your account can't be reached right now. Your progress is safe.",
         "Akunmu sedang tidak dapat dijangkau. Kemajuanmu tetap aman."},
        {"login_play", "Play", "Main"},
        {"login_retry", "Retry", "Coba lagi"},
        {"login_start", "Start", "Mulai"},
        {"login_tnc", "Terms and Conditions", "Syarat dan Ketentuan"},
        {"login_tncinfo", "I agree to the", "Saya menyetujui"},
        {"login_welcomeinfo", "Welcome,", "Selamat datang,"},
        {"mainmenu_inactive", "You were away for a while. Please sign in again.",
         "Kamu pergi cukup lama. Silakan masuk lagi."},
        {"mainmenu_quit", "Do you want to quit the game?", "Ingin keluar dari permainan?"},
        {"ratepopup_later", "Later", "Nanti"},
        {"ratepopup_never", "No, thanks", "Tidak"},
        {"ratepopup_now", "Rate now", "Beri nilai"},
        {"ratepopup_question", "Would you rate it in the store? It takes a moment and helps us a lot.",
         "Maukah kamu memberi nilai di toko? Hanya sebentar dan sangat membantu kami."},
        {"ratepopup_thankyou", "Thank you! Your rating helps us make the game better.",
         "Terima kasih! Penilaianmu membantu kami membuat permainan lebih baik."},
        {"ratepopup_title", "Do you enjoy the game?", "Suka dengan permainan ini?"},
        {"tncpopup_messageinfo", "Before you play, please read and accept our Terms and Conditions.",
         "Sebelum bermain, baca dan setujui Syarat dan Ketentuan kami."},
        {"tncpopup_terms",
         "1. Play fair. Programs that play for you, and abuse of other players, end your account.\\n"
         "2. What you buy belongs to your account and can't be sold or handed on.\\n"
         "3. We keep what the game needs to know of you, and show others only your profile.\\n"
         "4. The game changes with time, and so may these terms. You will be asked again then.",
         "1. Bermainlah dengan jujur. Program curang dan pelecehan mengakhiri akunmu.\\n"
         "2. Barang yang kamu beli milik akunmu dan tidak dapat dijual atau dialihkan.\\n"
         "3. Kami menyimpan yang diperlukan permainan, dan hanya menunjukkan profilmu kepada pemain lain.\\n"
         "4. Permainan dan ketentuan ini dapat berubah. Kamu akan diminta menyetujuinya lagi."},
    });
}
CONTENT(PackShellWords);

/// Translations of the start-up's English texts.
void PackStartUpWords(Packer& out) {
    // The left text must stay exactly as the start-up has it, down to line breaks, tags and odd
    // spaces, such as the one after the line break in "Poor internet connection"; the translation
    // needn't copy that space. Marks like {0} and {1} must appear on the right too, or the value
    // put there is lost: the notice of planned maintenance has {0} for its start and {1} for its
    // end. The row that begins with "dddd" is a date format, not a sentence. It swaps the 12-hour
    // clock for the 24-hour one, so 03:00 PM becomes 15:00.
    out.AddLabels({
        {"Asset info versioning failed. {0}", "Versi berkas tidak dapat diperiksa. {0}"},
        {"Checking Internet", "Memeriksa internet"},
        {"Checking Maintenance", "Memeriksa pemeliharaan"},
        {"Checking Version", "Memeriksa versi"},
        {"Continue", "Lanjut"},
        {"data object", "data"},
        {"Dear Ksatriya, currently we are doing system maintenance to ensure your optimum experience in playing "
         "Trivanta.\nThe maintenance is scheduled to be done by\n<color=yellow>{0}</color>\n\n"
         "We are very sorry for the inconvenience and thank you very much.",
         "Ksatriya, kami sedang melakukan pemeliharaan agar kamu bisa bermain Trivanta dengan nyaman.\n"
         "Pemeliharaan akan selesai pada\n<color=yellow>{0}</color>\n\n"
         "Mohon maaf atas gangguan ini, dan terima kasih."},
        {"Dear Ksatriya, to ensure your optimum playing experience we will need to do maintenance\n"
         "from <color=yellow>{0}</color>\nto <color=yellow>{1}</color>\n\n"
         "We are very sorry for the inconvenience and thank you very much.",
         "Ksatriya, agar kamu bisa bermain dengan nyaman, kami akan melakukan pemeliharaan\n"
         "dari <color=yellow>{0}</color>\nsampai <color=yellow>{1}</color>\n\n"
         "Mohon maaf atas gangguan ini, dan terima kasih."},
        {"dddd, dd MMM yyyy hh:mm tt", "dddd, dd MMM yyyy HH:mm"},
        {"Download asset failed. {0}", "Berkas gagal diunduh. {0}"},
        {"Download asset info failed. {0}", "Daftar berkas gagal diunduh. {0}"},
        {"Downloading {0}", "Mengunduh {0}"},
        {"Downloading asset info", "Mengunduh daftar berkas"},
        {"Error", "Kesalahan"},
        {"Getting Asset Info", "Mengambil daftar berkas"},
        {"Getting Asset Version", "Mengambil versi berkas"},
        {"icon", "ikon"},
        {"ingame asset and object", "isi pertarungan"},
        {"Invalid Asset", "Berkas Rusak"},
        {"Invalid asset file from server. Please contact our support.",
         "Berkas dari server rusak. Silakan hubungi layanan bantuan kami."},
        {"Invalid assets detected.\nThe game requires {0} of download.",
         "Ada berkas yang rusak.\nPermainan perlu mengunduh {0}."},
        {"Maintenance", "Pemeliharaan"},
        {"Maintenance check failed.\n{0}\n{1}", "Pemeliharaan tidak dapat diperiksa.\n{0}\n{1}"},
        {"No internet connection detected.\nPlease check your internet connection.",
         "Tidak ada koneksi internet.\nPeriksa koneksi internetmu."},
        {"No space left on device", "Penyimpanan perangkat penuh"},
        {"Outdated", "Versi Lama"},
        {"Poor internet connection, failed to collect data from server.\n "
         "Please check your internet connection and try again.",
         "Koneksi internet buruk, data dari server tidak dapat diambil.\nPeriksa koneksi internetmu lalu coba lagi."},
        {"Reconnect", "Sambungkan lagi"},
        {"scene", "adegan"},
        {"Setting", "Pengaturan"},
        {"The app is outdated. Please update the app from playstore.",
         "Versi aplikasi ini sudah lama. Perbarui aplikasi di Play Store."},
        {"The game requires {0} of update.\nIt is recommended to use WiFi.",
         "Permainan perlu mengunduh pembaruan {0}.\nSebaiknya gunakan WiFi."},
        {"Trivanta is open already.", "Trivanta sudah terbuka."},
        {"Validating {0}", "Memeriksa {0}"},
        {"Validating Assets", "Memeriksa berkas"},
        {"Version {0}", "Versi {0}"},
    });
}
CONTENT(PackStartUpWords);

}  // namespace
}  // namespace Content
