#include "peers/world/Calendar.h"

#include "peers/world/Keeper.h"

namespace Peers {

void Calendar::Look() {
    constexpr int Doubt = 7;
    const std::int64_t now = Today();
    // Nobody gets a day twice by setting his clock back. One that had been wrong for longer is believed again.
    if (now <= today && now > today - Doubt) return;
    const NewDay day{std::min(today, now - 1), now};
    today = now;
    DayBegan.Raise(day);
}

PEERS_KEEP("calendar", Calendar);

}  // namespace Peers
