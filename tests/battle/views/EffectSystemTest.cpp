#include "battle/views/EffectSystem.h"

#include <gmock/gmock.h>

#include <set>

#include "engine/audio/Sound.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Transform.h"
#include "tests/battle/ScriptedBattle.h"

namespace Game {
namespace {

using testing::IsEmpty;

/// The effects that stand in the scene now, by what they were made from.
std::set<std::string> FindEffects() {
    std::set<std::string> names;
    const auto collect = [&names](auto& self, const Engine::SceneObject& object) -> void {
        const std::size_t place = object.GetName().find(": VFX_");
        if (object.IsAlive() && object.IsActive() && place != std::string::npos) {
            names.insert(object.GetName().substr(place + 6));
        }
        for (const auto* child : object.GetChildren()) self(self, *child);
    };
    for (const auto* scene : Engine::Scenes::GetOpen()) {
        for (const auto* root : scene->GetRoots()) collect(collect, *root);
    }
    return names;
}

/// The own hero, an enemy that isn't seen, and what they may kill.
constexpr const char* battlefield = R"(
    synchronized_data { game_state: 10 players { ksatriya_object_id: 1 faction: 1 } }
    object_network_data { object_id: 1 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 1 vision: 6
                          position { position_x: 30 } }
    object_network_data { object_id: 2 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 2 vision: 4
                          position { position_x: 30 } }
    object_network_data { object_id: 3 object_type: 2 minion_id: 1 faction: 2 vision: 6 position {} })";

TEST(EffectSystemTest, ShowsWhatConcernsThePlayer) {
    const std::set<std::string> Nothing;
    const struct {
        const char* event;
        std::set<std::string> effects;
        bool isBounty = false;
    } cases[] = {
        {"lvlChanged { object_id: 1 new_level: 5 }", {"COM_LevelUp"}},
        {"lvlChanged { object_id: 2 new_level: 5 }", Nothing},
        {"death { object_id: 3 source_id: 1 }", {"COM_Coin"}, true},
        {"death { object_id: 3 source_id: 2 }", Nothing},
        {"death { object_id: 2 source_id: 1 }", {"COM_KsatriyaDead"}},
    };
    for (const auto& [event, effects, isBounty] : cases) {
        ScriptedBattle battle;
        battle.Show(battlefield);
        const Engine::Sound::Capture sounds;
        battle.Tell(event);
        EXPECT_EQ(FindEffects(), effects) << event;
        EXPECT_EQ(std::ranges::count(sounds.Events(), "Play_Last_Hit_Minion_Bounty"), isBounty) << event;
        battle.app.Run(3.1);
        EXPECT_THAT(FindEffects(), IsEmpty()) << event;
    }
}

TEST(RiverSystemTest, HeroesInTheWaterMakeRipplesUnlessTheyHide) {
    ScriptedBattle battle;
    battle.Show("object_network_data { object_id: 1 object_type: 1 original_id: 7 ksatriya_id: 7 position {} }");
    const std::set<std::string> Ripple{"COM_Ripple"}, None;
    battle.app.RunFrames(3);
    EXPECT_EQ(FindEffects(), Ripple);
    battle.Tell("in_bush_changed { object_id: 1 in_bush: true }");
    EXPECT_EQ(FindEffects(), None);
    battle.Tell("in_bush_changed { object_id: 1 in_bush: false }");
    EXPECT_EQ(FindEffects(), Ripple);
    battle.Tell("stateChanged { object_id: 1 new_state: 4 }");
    EXPECT_EQ(FindEffects(), None);
}

}  // namespace
}  // namespace Game
