// What players read when they keep and share pictures of the screen.
#include "content/Packer.h"

namespace Content {

namespace {

// Packs what is said about saving and sharing pictures, in English and Indonesian. Some rows are
// parts of a sentence: socmed_donthaveapp01 and 02 leave room for a name between them, and
// socmed_failedsavepic01 ends in a colon for a reason to follow. The parts have no spaces at their
// ends, so whoever joins them must add these.
void PackSharingWords(Packer& out) {
    out.AddWords({
        {"socmed_noconnection", "There is no connection to the internet.", "Tidak ada koneksi internet."},
        {"socmed_donthaveapp01", "You don't have", "Kamu tidak memiliki"},
        {"socmed_donthaveapp02", "on this device.", "di perangkat ini."},
        {"socmed_failedsharepic01", "The picture can't be shared:", "Gambar tidak dapat dibagikan:"},
        {"socmed_failedsavepic01", "The picture can't be saved:", "Gambar tidak dapat disimpan:"},
        {"socmed_failedsavepic02", "it isn't there any more.", "gambarnya sudah tidak ada."},
        {"socmed_sharesuccess", "The picture goes to", "Gambar dikirim ke"},
        {"socmed_savesuccess", "The picture is in your gallery.", "Gambar tersimpan di galerimu."},
        {"socmed_permission", "Allow the game to store pictures first.",
         "Izinkan permainan menyimpan gambar terlebih dahulu."},
    });
}
CONTENT(PackSharingWords);

}  // namespace
}  // namespace Content
