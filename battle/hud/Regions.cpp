// Where the panels of the battle stand on the screen.
#include "engine/ui/Region.h"

namespace Game {

namespace {

using Engine::Alignment;
using enum Engine::Stand;

// The numbers hang together, so a panel that grows needs its neighbours' offsets changed too. The
// shop's 332 is the minimap's offset of 16, its height of 300 and a gap of 16. The signs' 328 is
// 16 + 300 + 12. The measures begin at 12 + 48 + 4 = 64 and end at 152, and the quick chat follows
// at 160. Announcements and side begin at 116, which is 16 below rows that end at 12 + 88 = 100.
const Engine::Region Regions[] = {
    {"minimap", Alignment::UpperLeft, {300, 300}, {16, 16}},
    {"shop", Alignment::UpperLeft, {508, 220}, {16, 332}, Below, {"Gold", "Quickbuy"}},
    {"quickchat", Alignment::UpperLeft, {400, 740}, {412, 160}},
    {"signs", Alignment::UpperLeft, {200, 48}, {328, 12}, Beside, {"Network", "Battery"}},
    {"measures", Alignment::UpperLeft, {272, 88}, {328, 64}, Below, {"Ping"}},
    {"stick", Alignment::LowerLeft, {600, 510}, {16, 16}},
    {"skills", Alignment::LowerRight, {624, 600}, {16, 16}},
    {"score", Alignment::UpperCenter, {820, 88}, {0, 12}, Beside, {"Header"}},
    {"announcements", Alignment::UpperCenter, {900, 170}, {0, 116}, Below, {"Reconnect", "Pause", "Notification"}},
    {"middle", Alignment::MiddleCenter, {640, 500}, {0, 16}},
    // Below the player's hero
    {"cast", Alignment::MiddleCenter, {360, 90}, {0, 150}, Below, {"Charg", "Channel"}},
    {"status", Alignment::LowerCenter, {640, 124}, {0, 184}, Beside, {"Buff", "Dead"}},
    {"corner", Alignment::UpperRight, {440, 88}, {16, 12}, Beside, {"KDA", "Status", "Chat", "TeamInfo", "Setting"}},
    {"side", Alignment::UpperRight, {440, 330}, {16, 116}, Below, {"Target", "Surrender"}},
    // For spectators: whom they can watch, and the one whom they do.
    {"watched", Alignment::LowerCenter, {1500, 320}, {0, 16}, Below, {"Selector"}},
    {"screen", Alignment::MiddleCenter, {-64, -64}, {0, 0}},
};
ENGINE_REGIONS(Regions, true);

}  // namespace
}  // namespace Game
