// What players read where they choose their avatar.
#include "content/Packer.h"

namespace Content {

namespace {

// Hands over the words for choosing, cropping and saving an avatar as one table. Each row has a
// key, then the English text, then the Indonesian one. The code looks at none of them, so a
// swapped pair would go through unnoticed and show up in the wrong language.
void PackAvatarWords(Packer& out) {
    // "Crop" stands under three keys, one for a header and two for the screens' own words. They
    // are kept apart, so that one can be reworded without touching the others.
    out.AddWords({
        {"changeavatar_choosefile", "Choose a picture", "Pilih gambar"},
        {"changeavatar_clear", "Clear pictures", "Hapus gambar"},
        {"changeavatar_crop", "Crop", "Potong"},
        {"changeavatar_tabcustom", "Your own", "Milikmu"},
        {"changeavatar_tabdefault", "Avatars", "Avatar"},
        {"changeavatar_tabframe", "Frames", "Bingkai"},
        {"changeavatar_unreadable", "This file can't be read as a picture. Choose another one.",
         "Berkas ini tidak dapat dibaca sebagai gambar. Pilih yang lain."},
        {"changeavatar_use", "Use it", "Pakai"},
        {"header_changeavatar", "Your picture", "Gambarmu"},
        {"header_imagecropping", "Crop", "Potong"},
        {"imagecropping_crop", "Crop", "Potong"},
        {"imagecropping_failed", "The picture couldn't be saved. Is there room left on your phone?",
         "Gambar tidak dapat disimpan. Apakah ponselmu masih punya ruang?"},
        {"imagecropping_hint", "Move the picture with one finger, zoom it with two.",
         "Geser gambar dengan satu jari, perbesar dengan dua jari."},
        {"imagecropping_imagecropped", "Your picture is cropped and saved.", "Gambarmu sudah dipotong dan disimpan."},
        {"imagecropping_preview", "What others will see", "Yang dilihat orang lain"},
        {"playerprofile_directorydoesntexist", "This picture isn't there any more. Choose another one.",
         "Gambar ini sudah tidak ada. Pilih yang lain."},
    });
}
CONTENT(PackAvatarWords);

}  // namespace
}  // namespace Content
