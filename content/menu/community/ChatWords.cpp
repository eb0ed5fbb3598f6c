// What stands around the chat of all players.
#include "content/Packer.h"

namespace Content {

namespace {

void PackGlobalChatWords(Packer& out) {
    out.AddWords({{"chat_title", "All players", "Semua pemain"},
                  {"chat_offline", "The chat isn't connected yet. Try again in a moment.",
                   "Obrolan belum tersambung. Coba lagi sebentar lagi."}});
}
CONTENT(PackGlobalChatWords);

}  // namespace
}  // namespace Content
