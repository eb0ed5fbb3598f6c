// What players read where they talk to each other and change their settings in a battle.
#include "content/Packer.h"

namespace Content {

namespace {

void PackSettingWords(Packer& out) {
    out.AddWords({
        {"setting_autoattack", "Attack who is near without a touch", "Serang yang dekat tanpa disentuh"},
        {"setting_autobuy", "Buy the next suggested item", "Beli barang saran berikutnya"},
        {"setting_autolevelup", "Learn skills as they come", "Pelajari jurus begitu bisa"},
        {"setting_averageping", "Average ping from", "Ping rata-rata mulai"},
        {"setting_camera", "Camera", "Kamera"},
        {"setting_damagetext", "Numbers of damage", "Angka luka"},
        {"setting_details", "Details of the map", "Rincian peta"},
        {"setting_effects", "Sound effects", "Efek suara"},
        {"setting_equipment", "Tell of items", "Kabari soal barang"},
        {"setting_extrapolate", "Guess movements ahead", "Duga gerakan"},
        {"setting_far", "Far", "Jauh"},
        {"setting_framerate", "High frame rate", "Laju gambar tinggi"},
        {"setting_graphic", "Graphics", "Grafik"},
        {"setting_high", "High", "Tinggi"},
        {"setting_jungledecals", "Drawings in the jungle", "Gambar di hutan"},
        {"setting_lanedecals", "Drawings on the lanes", "Gambar di jalur"},
        {"setting_leave", "Leave the match", "Tinggalkan pertandingan"},
        {"setting_low", "Low", "Rendah"},
        {"setting_lowest", "Lowest health", "Darah terendah"},
        {"setting_medium", "Medium", "Sedang"},
        {"setting_microphone", "Microphone", "Mikrofon"},
        {"setting_music", "Music", "Musik"},
        {"setting_near", "Near", "Dekat"},
        {"setting_nearest", "Nearest", "Terdekat"},
        {"setting_network", "Fast connection", "Koneksi cepat"},
        {"setting_outline", "Outlines", "Garis tepi"},
        {"setting_pingspike", "Leaps of the ping from", "Lonjakan ping mulai"},
        {"setting_priority", "Attack first", "Serang dulu"},
        {"setting_shadow", "Shadows", "Bayangan"},
        {"setting_surrender", "Give up", "Menyerah"},
        {"setting_tabControl", "Control", "Kendali"},
        {"setting_tabGeneral", "General", "Umum"},
        {"setting_tabSound", "Sound", "Suara"},
        {"setting_tabTester", "Tester", "Penguji"},
        {"setting_target", "Health of the target", "Darah sasaran"},
        {"setting_voices", "Voices of others", "Suara kawan"},
        {"setting_weakest", "Weakest", "Terlemah"},
    });
}
CONTENT(PackSettingWords);

}  // namespace
}  // namespace Content
