// The mantra buttons, through the hub that the rest of the battle listens to.
#include "battle/input/buttons/MantraButton.h"

#include <gmock/gmock.h>

#include "battle/input/MantraInput.h"
#include "battle/input/buttons/MantraButtonManager.h"
#include "engine/ui/Canvas.h"
#include "tests/battle/input/Hands.h"

namespace Game {
namespace {

// Each faction gets a battle of its own, so the cooldown and the death at the end of the first
// round don't reach the second.
TEST(MantraButtonTest, CastsWhereTheFingerPointsUnlessSomethingKeepsTheHeroFromIt) {
    // Hands numbers the mantras from 10 on in the order given, so Rage is object 10 in slot 0 and
    // Line is object 11 in slot 1.
    constexpr int Rage = 3, Line = 7;
    for (const int faction : {1, 2}) {
        Hands player(faction, {}, {Rage, Line});
        auto& input = Hands::Get<MantraInput>();
        player.Hear(input.Released, "cast");
        player.Hear(input.Directed, "directed");
        auto& buttons = Hands::Get<MantraButtonManager>();
        const auto all = buttons.FindAllBelow<MantraButton>();
        ASSERT_EQ(all.size(), 2);
        // Aims the second button 62 units to the right of a widget's middle and casts there. The
        // offset is in the canvas's units and is turned into pixels for the finger.
        const auto aim = [&](const Engine::SceneObject& to) {
            player.touch.Press(*all[1]);
            player.Snapshot();  // leaves the aim to the player
            player.touch.Move(RectToScreen(*to.GetRect(), to.GetRect()->GetRect().Center() + Engine::Vec2{62, 0}));
            player.touch.Release();
        };

        // Rage needs no direction, so a tap raises Released with the slot alone.
        player.touch.Tap(*all[0]);
        EXPECT_EQ(player.Heard(), "cast 0");
        // 62 units are half of the full aim, hence 0.5. Right on the screen is the other way on
        // the ground for faction 2, hence the minus.
        aim(all[1]->GetObject());
        EXPECT_EQ(player.Heard(), faction == 1 ? "directed 1 0.5 0" : "directed 1 -0.5 0");

        player.touch.Press(*all[1]);
        const auto& cross = *buttons.GetObject().Find("cancelButton");
        player.touch.Move(RectToScreen(*cross.GetRect(), cross.GetRect()->GetRect().Center()));
        player.touch.Release();
        EXPECT_EQ(player.Heard(), "") << "on the cross";

        player.touch.Press(*all[1]);
        // The cooldown arrives while the finger is down. The release must then cast nothing, and
        // still put the cross away.
        player.Tell(
            fmt::format("mantra_model_changed {{ object_id: 11 mantra_id: {} owner_id: 1 faction: {} "
                        "cooldown_timestamp: 90000 }}",
                        Line, faction));
        EXPECT_TRUE(cross.IsActive());
        player.touch.Release();
        EXPECT_FALSE(cross.IsActive()) << "cast while there was no connection";
        EXPECT_EQ(player.Heard(), "");

        player.Tell("stateChanged { object_id: 1 new_state: 4 }");
        player.touch.Tap(*all[0]);
        EXPECT_EQ(player.Heard(), "") << "dead";
    }
}

}  // namespace
}  // namespace Game
