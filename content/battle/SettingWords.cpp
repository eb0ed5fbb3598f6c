// What players read where they talk to each other and change their settings in a battle.
#include "content/Packer.h"

namespace Content {

namespace {

// Each row holds a key, the English text and the Indonesian text, in this order. The rows are
// sorted by key, which makes a key that is already taken easy to spot before a new one goes in.
void PackSettingWords(Packer& out) {
    // Keys that look alike do not mean alike, so read the texts before using a row again:
    // "setting_low" is a plain "Low", while "setting_lowest" is "Lowest HP", and "setting_target"
    // is the target's HP. The two rows about the ping end in "from" and "mulai", so each reads as
    // the start of a phrase that a value completes.
    out.AddWords({
        {"setting_autoattack", "Keep attacking after I let go", "Terus menyerang setelah dilepas"},
        {"setting_autobuy", "Buy suggested items automatically", "Beli barang saran otomatis"},
        {"setting_autolevelup", "Learn skills automatically", "Pelajari jurus otomatis"},
        {"setting_averageping", "Average ping from", "Ping rata-rata mulai"},
        {"setting_camera", "Camera", "Kamera"},
        {"setting_damagetext", "Damage numbers", "Angka luka"},
        {"setting_details", "Details of the map", "Rincian peta"},
        {"setting_effects", "Sound effects", "Efek suara"},
        {"setting_extrapolate", "Guess movements ahead", "Duga gerakan"},
        {"setting_far", "Far", "Jauh"},
        {"setting_framerate", "High frame rate", "Laju gambar tinggi"},
        {"setting_graphic", "Graphics", "Grafik"},
        {"setting_high", "High", "Tinggi"},
        {"setting_jungledecals", "Drawings in the jungle", "Gambar di hutan"},
        {"setting_lanedecals", "Drawings on the lanes", "Gambar di jalur"},
        {"setting_leave", "Leave the match", "Tinggalkan pertandingan"},
        {"setting_low", "Low", "Rendah"},
        {"setting_lowest", "Lowest HP", "HP terendah"},
        {"setting_medium", "Medium", "Sedang"},
        {"setting_microphone", "Microphone", "Mikrofon"},
        {"setting_music", "Music", "Musik"},
        {"setting_near", "Near", "Dekat"},
        {"setting_nearest", "Nearest", "Terdekat"},
        {"setting_outline", "Outlines", "Garis tepi"},
        {"setting_pingspike", "Leaps of the ping from", "Lonjakan ping mulai"},
        {"setting_priority", "Attack first", "Serang dulu"},
        {"setting_shadow", "Shadows", "Bayangan"},
        {"setting_surrender", "Give up", "Menyerah"},
        {"setting_tabControl", "Controls", "Kendali"},
        {"setting_tabGeneral", "General", "Umum"},
        {"setting_tabSound", "Sound", "Suara"},
        {"setting_tabTester", "Tester", "Penguji"},
        {"setting_target", "Target's HP", "HP sasaran"},
        {"setting_voices", "Team voices", "Suara tim"},
        {"setting_weakest", "Weakest", "Terlemah"},
    });
}
// The function sits in an unnamed namespace and nothing else here mentions it, so this line is its
// only way out of the file.
CONTENT(PackSettingWords);

}  // namespace
}  // namespace Content
