// What players read where they watch others.
#include "content/Packer.h"

namespace Content {

namespace {

// Supplies the texts for watching matches, videos and broadcasts, first the lines known by their
// English wording, then the words known by a key.
void PackWatchWords(Packer& out) {
    // With 3, the first row gives "3d ago." and "3 hari lalu.": English sets one letter right
    // after the number, Indonesian a space and a whole word, so the unit belongs in the text and
    // not in the value.
    out.AddLabels({
        {"{0}d ago.", "{0} hari lalu."},
        {"{0}h ago.", "{0} jam lalu."},
        {"{0}m ago.", "{0} menit lalu."},
        {"{0}s ago.", "{0} detik lalu."},
        {"Player {0}", "Pemain {0}"},
        {"Popular {0}", "Populer {0}"},
        {"Recommend {0}", "Rekomendasi {0}"},
        {"Tourney {0}", "Turnamen {0}"},
    });
    // Online and offline speak of broadcasting here, as the Indonesian shows, so they can't share
    // a row with the states of friends.
    out.AddWords({
        {"watch_allheroes", "All", "Semua"},
        {"watch_camera", "Camera", "Kamera"},
        {"watch_choosehero", "Choose a hero", "Pilih pahlawan"},
        {"watch_microphone", "Microphone", "Mikrofon"},
        {"watch_new", "New", "Terbaru"},
        {"watch_offline", "Offline", "Tidak siaran"},
        {"watch_online", "Online", "Siaran"},
        {"watch_popular", "Popular", "Populer"},
        {"watch_quality", "Quality", "Kualitas"},
        {"watch_qualityhigh", "High", "Tinggi"},
        {"watch_qualitylow", "Low", "Rendah"},
        {"watch_qualitymedium", "Medium", "Sedang"},
        {"watch_recommended", "For you", "Untukmu"},
        {"watch_select", "Select", "Pilih"},
        {"watch_start", "Start", "Mulai"},
        {"watch_stop", "Stop", "Berhenti"},
        {"watch_streamtitle", "Title", "Judul"},
        {"watch_tabfacebook", "Facebook", "Facebook"},
        {"watch_tabksatriya", "By hero", "Pahlawan"},
        {"watch_tablivestream", "Broadcast", "Siaran"},
        {"watch_tabpopular", "Popular", "Populer"},
        {"watch_tabspectate", "Matches", "Pertandingan"},
        {"watch_tabvideo", "Videos", "Video"},
        {"watch_tabyoutube", "YouTube", "YouTube"},
        {"watch_tournament", "Tournaments", "Turnamen"},
        {"watch_versus", "VS", "VS"},
    });
}
CONTENT(PackWatchWords);

}  // namespace
}  // namespace Content
