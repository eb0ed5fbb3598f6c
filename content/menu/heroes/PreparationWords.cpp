// What players read while they prepare for battles.
#include "content/Packer.h"

namespace Content {

namespace {

// Packs the words for preparing a battle: builds, items and their recipes, mantras and quick chat,
// each with a key, an English and an Indonesian text.
void PackPreparationWords(Packer& out) {
    // The build keys count from 0 but their texts from 1: preparation_build0 reads Build 1 and
    // preparation_build2 reads Build 3. |value| in preparation_quickchattitle has to stay the same
    // in both languages. header_equipmenttree and preparation_recipe both read Recipe, yet are
    // changed one by one.
    out.AddWords({
        {"header_equipmenttree", "Recipe", "Resep"},
        {"preparation_askreset", "Do you want the game's own build back?", "Mau kembali ke susunan dari game?"},
        {"preparation_attack", "Attack", "Serangan"},
        {"preparation_basic", "Basic", "Dasar"},
        {"preparation_build0", "Build 1", "Susunan 1"},
        {"preparation_build1", "Build 2", "Susunan 2"},
        {"preparation_build2", "Build 3", "Susunan 3"},
        {"preparation_buildsinto", "Goes into", "Menjadi"},
        {"preparation_changehero", "Change hero", "Ganti pahlawan"},
        {"preparation_chooseitem", "Tap an item to see what it does.", "Ketuk barang untuk melihat kegunaannya."},
        {"preparation_defense", "Defense", "Pertahanan"},
        {"preparation_isbest", "It goes into no other item.", "Tidak menjadi barang lain."},
        {"preparation_quickchattitle", "Quick chat: |value|", "Obrolan cepat: |value|"},
        {"preparation_recipe", "Recipe", "Resep"},
        {"preparation_suggestions", "Suggested builds", "Susunan saran"},
        {"preparation_tabcustomization", "Looks", "Tampilan"},
        {"preparation_tabequipment", "Items", "Barang"},
        {"preparation_tabmantra", "Mantras", "Mantra"},
        {"preparation_tabquickchat", "Quick chat", "Obrolan cepat"},
    });
}
CONTENT(PackPreparationWords);

}  // namespace

}  // namespace Content
