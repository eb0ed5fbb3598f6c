// What players read beside the controls of a battle.
#include "content/Packer.h"

namespace Content {

namespace {

// The help for the keys comes in pieces, and each is a label with a key of its own. The closing ",
// " or line break belongs to the piece and thus to its key, so it must stay in the English text,
// and the translation needs it as well for the pieces to join up. Markup passes unchanged, but a
// double quote would make `MakeDictionary` throw.
void PackControlWords(Packer& out) {
    out.AddWords({
        {"ingame_channelling", "Casting", "Merapal"},
        {"ingame_charging", "Charging", "Mengisi tenaga"},
        {"ingame_transform", "Hold and choose", "Tahan dan pilih"},
    });
    // The keys of a desktop.
    out.AddLabels({
        {"<b>Mouse, WASD</b> or <b>arrows</b> walk\n", "<b>Tetikus, WASD</b> atau <b>panah</b> berjalan\n"},
        {"<b>Space F G</b> attack heroes, minions, buildings\n",
         "<b>Spasi F G</b> serang pahlawan, prajurit, bangunan\n"},
        {"<b>1 2 3</b> skills, ", "<b>1 2 3</b> jurus, "},
        {"<b>Z X C</b> learn them, ", "<b>Z X C</b> pelajari, "},
        {"<b>4 5 6</b> mantras\n", "<b>4 5 6</b> mantra\n"},
        {"<b>B</b> buy, ", "<b>B</b> beli, "},
        {"<b>V</b> artifact, ", "<b>V</b> artefak, "},
        {"<b>R</b> buy back\n", "<b>R</b> bangkit sekarang\n"},
        {"<b>K</b> transform, ", "<b>K</b> berubah, "},
        {"<b>T</b> greet, ", "<b>T</b> sapa, "},
        {"<b>P</b> call the team, ", "<b>P</b> panggil tim, "},
        {"<b>H</b> these keys, ", "<b>H</b> daftar tombol ini, "},
        {"<b>U</b> give up", "<b>U</b> menyerah"},
    });
}
CONTENT(PackControlWords);

}  // namespace
}  // namespace Content
