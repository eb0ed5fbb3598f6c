// What spectators of a match read.
#include "content/Packer.h"

namespace Content {

namespace {

void PackSpectatorWords(Packer& out) { out.AddWords({{"spectate_quit", "Leave", "Keluar"}}); }
CONTENT(PackSpectatorWords);

}  // namespace
}  // namespace Content
