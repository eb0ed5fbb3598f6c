// What players read beside the controls of a battle.
#include "content/Packer.h"

namespace Content {

namespace {

void PackControlWords(Packer& out) {
    out.AddWords({
        {"ingame_channelling", "Casting", "Merapal"},
        {"ingame_charging", "Charging", "Mengisi tenaga"},
    });
}
CONTENT(PackControlWords);

}  // namespace
}  // namespace Content
