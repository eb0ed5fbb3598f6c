// What the battle says about the connection, the match clock and votes.
#include "content/Packer.h"

namespace Content {

namespace {

void PackSignWords(Packer& out) {
    out.AddWords({
        {"ingame_reconnect", "Reconnecting", "Menyambung kembali"},
        {"ingame_paused", "The match is paused", "Pertandingan dijeda"},
        {"ingame_surrendervote", "Give up?", "Menyerah?"},
    });
}
CONTENT(PackSignWords);

}  // namespace
}  // namespace Content
