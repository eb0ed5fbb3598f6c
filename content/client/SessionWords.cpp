// What players read when the back end can't be reached, or doesn't know what it is asked for.
#include "content/Packer.h"

namespace Content {

namespace {

void PackSessionWords(Packer& out) {
    out.AddWords({
        {"error_networkunstable", "Your connection is unstable. Check your internet and try again.",
         "Koneksimu tidak stabil. Periksa internetmu, lalu coba lagi."},
        {"inbox_invalidmail", "This letter can't be shown", "Surat ini tidak dapat ditampilkan"},
        {"settings_apple", "Apple", "Apple"},
    });
}
CONTENT(PackSessionWords);

}  // namespace
}  // namespace Content
