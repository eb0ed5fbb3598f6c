/*
 * Taps the button for towers beside an enemy minion and compares the events that the attack input
 * raises, first without and then with automatic attack. With it on, letting go turns into "auto"
 * instead of "end" while the hero stands still. A finger that drags on the left of the screen ends
 * the attack.
 */
#include "battle/input/AttackInput.h"

#include <gmock/gmock.h>

#include "client/settings/PersistentLocalData.h"
#include "tests/battle/input/Hands.h"

namespace Game {
namespace {

constexpr const char* minion =
    "object_created { object_id: 2 object_type: 2 minion_id: 1 faction: 2 position { position_x: 1 } current_hp: 9"
    "                 seen_by { key: 1 value: true } }";

TEST(AttackInputTest, GoesOnByItselfWhileSomebodyIsInReach) {
    Hands player;
    auto& input = Hands::Get<AttackInput>();
    player.Hear(input.AttackInputStart, "start");
    player.Hear(input.AttackInputEnd, "end");
    player.Hear(input.AutoAttackStart, "auto");
    const auto& button = *input.GetObject().Find("attackTowerButton");

    player.Tell(minion);
    player.touch.Tap(button);
    EXPECT_EQ(player.Heard(), "start Building, end Building, end Building") << "a finger that lets go also leaves";

    Client::PersistentLocalData::Settings().autoAttack = true;
    player.touch.Tap(button);
    EXPECT_EQ(player.Heard(), "start Building, auto Building, auto Building");
    player.touch.Press({300, 200});
    player.touch.Move({400, 200});
    EXPECT_EQ(player.Heard(), "end Building") << "the hero walks";
    // The first finger still holds the stick, so a second one taps. Because the hero is walking,
    // its release ends the attack although automatic attack is on.
    player.touch.Press(button, 1);
    player.touch.Release(1);
    EXPECT_EQ(player.Heard(), "start Building, end Building, end Building") << "it still does";
}

}  // namespace
}  // namespace Game
