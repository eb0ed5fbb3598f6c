// What stands around the chat of all players.
#include "content/Packer.h"

namespace Content {

namespace {

void PackGlobalChatWords(Packer& out) { out.AddWords({{"chat_title", "All players", "Semua pemain"}}); }
CONTENT(PackGlobalChatWords);

}  // namespace
}  // namespace Content
