/*
 * Registers Calendar with PEERS_KEEP under the key "calendar".
 */
#include "peers/world/Calendar.h"

#include "peers/world/Keeper.h"

namespace Peers {

PEERS_KEEP("calendar", Calendar);

}  // namespace Peers
