// What players read when the back end can't be reached, or doesn't know what it is asked for.
#include "content/Packer.h"

namespace Content {

namespace {

void PackSessionWords(Packer& out) {
    out.AddWords({
        {"error_changeunheard",
         "Your connection is unstable, and no answer came. It may have worked: look before you try again.",
         "Koneksimu tidak stabil dan tidak ada jawaban. Mungkin sudah berhasil: periksa dulu sebelum mencoba lagi."},
        {"error_drawunheard",
         "Your connection was lost for a moment, but you have drawn. The prize is yours: look among your things and in "
         "your purse.",
         "Koneksimu sempat terputus, tetapi undianmu sudah jalan. Hadiahnya sudah jadi milikmu: periksa barang dan "
         "dompetmu."},
        {"error_networkunstable", "Your connection is unstable. Check your internet and try again.",
         "Koneksimu tidak stabil. Periksa internetmu, lalu coba lagi."},
        {"inbox_invalidmail", "This letter can't be shown", "Surat ini tidak dapat ditampilkan"},
        {"settings_apple", "Apple", "Apple"},
    });
}
CONTENT(PackSessionWords);

}  // namespace
}  // namespace Content
