/*
 * Feeds scripted server messages to a battle and checks which effects the player gets to see and
 * hear. Show brings a whole snapshot and Tell a single event; FindShown then looks up the objects
 * that are shown under a name. Some effects appear at once with their event, while the ripples are
 * first looked for after a few frames. The cases differ in who acts and in what the player's side
 * can see.
 */
#include "battle/views/world/EffectSystem.h"

#include <gmock/gmock.h>

#include "engine/audio/Sound.h"
#include "engine/render/Renderer.h"
#include "tests/battle/ScriptedBattle.h"
#include "tests/battle/views/Shown.h"

namespace Game {
namespace {

using testing::IsEmpty, testing::SizeIs;

/// The own hero, an enemy that isn't seen, and what they may kill.
constexpr const char* battlefield = R"(
    synchronized_data { game_state: 10 players { ksatriya_object_id: 1 faction: 1 } }
    object_network_data { object_id: 1 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 1 vision: 6
                          position { position_x: 30 } }
    object_network_data { object_id: 2 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 2 vision: 4
                          position { position_x: 30 } }
    object_network_data { object_id: 3 object_type: 2 minion_id: 1 faction: 2 vision: 6 position {} })";

// A new battle for each case keeps the effects of one from being counted in the next. The loop
// compares the three names one by one, so a case also fails if another effect appears beside the
// expected one.
TEST(EffectSystemTest, ShowsWhatConcernsThePlayer) {
    constexpr const char* Effects[] = {"COM_LevelUp", "COM_Coin", "COM_KsatriyaDead"};
    constexpr struct {
        const char* event;
        // As a string_view it is compared with the names by text; two const char* would be
        // compared by address.
        std::string_view effect;
        bool isBounty = false;
    } cases[] = {
        {"lvlChanged { object_id: 1 new_level: 5 }", "COM_LevelUp"}, {"lvlChanged { object_id: 2 new_level: 5 }", ""},
        {"death { object_id: 3 source_id: 1 }", "COM_Coin", true},   {"death { object_id: 3 source_id: 2 }", ""},
        {"death { object_id: 2 source_id: 1 }", "COM_KsatriyaDead"},
    };
    for (const auto& [event, expected, isBounty] : cases) {
        ScriptedBattle battle;
        battle.Show(battlefield);
        const Engine::Sound::Capture sounds;
        battle.Tell(event);
        for (const char* effect : Effects) EXPECT_EQ(!FindShown(effect).empty(), effect == expected) << event;
        // The bool counts as 1 or 0, so the bounty sounds exactly once or not at all.
        EXPECT_EQ(std::ranges::count(sounds.Events(), "Play_Last_Hit_Minion_Bounty"), isBounty) << event;
        battle.app.Run(3.1);
        for (const char* effect : Effects) EXPECT_THAT(FindShown(effect), IsEmpty()) << event;
    }
}

/// Far from the player's hero, one of each side shoots and hits.
TEST(EffectSystemTest, HidesWhatHappensOutOfSight) {
    ScriptedBattle battle;
    battle.Show(battlefield);
    // An effect out of sight may still be there with its renderer off, so being found isn't
    // enough. The last one found is taken.
    const auto isSeen = [](std::string_view effect) {
        const auto shown = FindShown(effect);
        return !shown.empty() && shown.back()->FindBelow<Engine::Renderer>()->IsEnabled();
    };
    for (const int side : {1, 2}) {
        // Side 1 gets the shooter 10 with the projectile 11, side 2 gets 20 and 21.
        const int shooter = 10 * side;
        // Side 1 stands at y = 40 and side 2 at y = -40. With x left at 0, both are 50 away from
        // the hero at (30, 0).
        const std::string place = fmt::format("faction: {} position {{ position_y: {} }}", side, 120 - 80 * side);
        battle.Tell(
            fmt::format("object_created {{ object_id: {} object_type: 1 original_id: 3 ksatriya_id: 3 "
                        "current_hp: 9 vision: 4 {} }}",
                        shooter, place));
        battle.Tell(fmt::format("object_created {{ object_id: {} object_type: 3 owner_id: {} target_id: 1 {} }}",
                                shooter + 1, shooter, place));
        EXPECT_EQ(isSeen("KSA003_Projectile_View"), side == 1);
        // The argument {0} is used twice: the shooter is both the source and the one who is hit,
        // so the effect shows up at its own place.
        battle.Tell(fmt::format("damaged {{ object_id: {0} source_id: {0} value: 1 }}", shooter));
        EXPECT_EQ(isSeen("VFX_COM_Hit"), side == 1);
        battle.Play(1);
    }
}

TEST(RiverSystemTest, HeroesInTheWaterMakeRipplesUnlessTheyHide) {
    ScriptedBattle battle;
    battle.Show("object_network_data { object_id: 1 object_type: 1 original_id: 7 ksatriya_id: 7 position {} }");
    battle.app.RunFrames(3);
    EXPECT_THAT(FindShown("COM_Ripple"), SizeIs(1));
    battle.Tell("in_bush_changed { object_id: 1 in_bush: true }");
    EXPECT_THAT(FindShown("COM_Ripple"), IsEmpty());
    battle.Tell("in_bush_changed { object_id: 1 in_bush: false }");
    EXPECT_THAT(FindShown("COM_Ripple"), SizeIs(1));
    battle.Tell("stateChanged { object_id: 1 new_state: 4 }");
    EXPECT_THAT(FindShown("COM_Ripple"), IsEmpty());

    // The first hero made ripples at the origin. Now the enemy stands there and the own hero is
    // away at (30, 30), so a ripple can only be the enemy's.
    battle.Show(R"(synchronized_data { game_state: 10 players { ksatriya_object_id: 2 faction: 1 } }
        object_network_data { object_id: 2 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 1 vision: 2
                              position { position_x: 30 position_y: 30 } }
        object_network_data { object_id: 3 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 2 position {} })");
    battle.app.RunFrames(3);
    EXPECT_THAT(FindShown("COM_Ripple"), IsEmpty()) << "nobody sees that enemy";
    // Sight comes and goes by messages, 1 for seen and -1 for lost, and the ripple has to follow
    // without a frame between.
    battle.Tell("vision_changed { object_id: 3 faction: 1 seen: 1 }");
    EXPECT_THAT(FindShown("COM_Ripple"), SizeIs(1));
    battle.Tell("vision_changed { object_id: 3 faction: 1 seen: -1 }");
    EXPECT_THAT(FindShown("COM_Ripple"), IsEmpty());
}

}  // namespace
}  // namespace Game
