// The words of the screen with the chat of all players.
#include "content/Packer.h"

namespace Content {

namespace {

void PackGlobalChatWords(Packer& out) {
    out.AddLabels({
        {"Cannot connect to server, retrying [{0}]", "Tidak bisa tersambung ke server, mencoba lagi [{0}]"},
        {"Disconnected from server. Reconnecting.", "Terputus dari server. Menyambung kembali."},
        {"You", "Kamu"},
    });
    out.AddWords({
        {"chat_offline", "The chat isn't connected yet. Try again in a moment.",
         "Obrolan belum tersambung. Coba lagi sebentar lagi."},
        {"chat_title", "All players", "Semua pemain"},
    });
}
CONTENT(PackGlobalChatWords);

}  // namespace
}  // namespace Content
