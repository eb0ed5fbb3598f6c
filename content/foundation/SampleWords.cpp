// What the header calls the samples.
#include "content/Packer.h"

namespace Content {

namespace {

// Adds the titles shown in the header, as rows of key, English and Indonesian; a key such as
// header_samplehome is "header_" and the route of a menu, so it has to follow when that route is
// renamed.
void PackSampleWords(Packer& out) {
    out.AddWords({
        {"header_lookheroes", "Heroes", "Pahlawan"},
        {"header_lookhome", "Home", "Beranda"},
        {"header_lookletters", "Mail", "Surat"},
        {"header_lookmatch", "Match found", "Lawan ditemukan"},
        {"header_looksettings", "Settings", "Pengaturan"},
        {"header_sampleguide", "Guide", "Panduan"},
        {"header_sampleheroes", "Heroes", "Pahlawan"},
        {"header_samplehome", "Home", "Beranda"},
        {"header_samplemail", "Mail", "Surat"},
    });
}
CONTENT(PackSampleWords);

}  // namespace
}  // namespace Content
