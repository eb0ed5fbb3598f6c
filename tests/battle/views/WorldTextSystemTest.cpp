/*
 * Checks which events raise a text above a unit and what it says. Each event is told to the same
 * battle twice, with the setting for damage texts off and then on, and the texts are collected and
 * removed after each telling. A second battle shows that a referee also gets texts that a player
 * would not.
 */
#include <gmock/gmock.h>

#include "battle/views/overhead/BaseWorldText.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/scene/Scene.h"
#include "tests/battle/ScriptedBattle.h"

namespace Game {
namespace {

/// The texts that rise above units now, each with a blank behind it. Removes them.
std::string TakeTexts() {
    std::string texts;
    for (auto* text : Engine::Scenes::FindAll<BaseWorldText>()) {
        // The blank keeps several texts apart and tells an empty text from none at all.
        texts += text->FindBelow<Engine::Text>()->GetText() + " ";
        // The battle goes on from case to case, so a text left here would be found again after the
        // next event.
        text->Reset();
    }
    return texts;
}

TEST(WorldTextSystemTest, TellsWhatConcernsThePlayerOrComesFromHeroes) {
    // The player's hero 1 and its friend 2 with a skill for use (21) and a passive one (24), their enemy 3 with one for
    // use only (31), minions 4 to 6, of whom nobody sees the last.
    constexpr const char* battlefield = R"(
        synchronized_data { game_state: 10 players { ksatriya_object_id: 1 faction: 1 } }
        object_network_data { object_id: 1 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 1 vision: 6 current_hp: 9 position {} }
        object_network_data { object_id: 2 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 1 vision: 6 current_hp: 9 position {} }
        object_network_data { object_id: 3 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 2 vision: 6 current_hp: 9 position {} }
        object_network_data { object_id: 21 object_type: 5 skill_id: 701 owner_id: 2 faction: 1 }
        object_network_data { object_id: 24 object_type: 5 skill_id: 704 owner_id: 2 faction: 1 }
        object_network_data { object_id: 31 object_type: 5 skill_id: 701 owner_id: 3 faction: 2 }
        object_network_data { object_id: 4 object_type: 2 minion_id: 1 faction: 1 vision: 6 position {} }
        object_network_data { object_id: 5 object_type: 2 minion_id: 1 faction: 2 vision: 6 position {} }
        object_network_data { object_id: 6 object_type: 2 minion_id: 1 faction: 2 vision: 4 position {} })";
    // Amounts are cut, not rounded: 12.7 gives 12 and 0.9 gives 0. A critical hit of 30 gets the
    // sprite and the exclamation mark, but the one with damage_type 2 stays plain.
    constexpr struct {
        // Some cases differ mainly in the source: the friend's skill 21 raises a text on enemy 3,
        // a hit by the friend himself doesn't. Healing shows on hero 1 but not on hero 2.
        const char *event, *texts;
        // Damage and healing leave this empty, as the setting silences them. Gold and the stun
        // repeat their text here, because they show either way.
        const char* withoutDamageText = "";
    } cases[] = {
        {"damaged { object_id: 5 source_id: 1 value: 12.7 }", "12 "},
        {"damaged { object_id: 1 source_id: 5 value: 0.9 damage_type: 2 is_critical: true }", "0 "},
        {"damaged { object_id: 5 source_id: 1 value: 30 is_critical: true }", "<sprite index=0>30! "},
        {"damaged { object_id: 3 source_id: 21 value: 50 damage_type: 1 damage_source_type: 2 }", "50 "},
        {"damaged { object_id: 1 source_id: 31 value: 50 damage_type: 1 damage_source_type: 2 }", ""},
        {"damaged { object_id: 3 source_id: 2 value: 50 }", ""},
        {"damaged { object_id: 5 source_id: 4 value: 50 }", ""},
        {"damaged { object_id: 6 source_id: 1 value: 50 }", ""},
        {"damaged { object_id: 1 value: 50 }", ""},
        {"healed { object_id: 1 value: 20.5 }", "20 "},
        {"healed { object_id: 2 value: 20.5 }", ""},
        {"goldGained { object_id: 1 received_gold: 30 gold_source_id: 5 }", "+30G ", "+30G "},
        {"goldGained { object_id: 2 received_gold: 30 gold_source_id: 5 }", ""},
        {"buff_applied { buffable: 3 buff { buff_id: 1011 target_id: 3 } }", "Stun ", "Stun "},
    };
    {
        // This scope ends the player's battle before the referee's begins, so that TakeTexts finds
        // the texts of one battle only.
        ScriptedBattle battle;
        battle.Show(battlefield);
        for (const auto& [event, texts, withoutDamageText] : cases) {
            for (const bool isOn : {false, true}) {
                // Changed while the battle runs: the texts have to heed it from the next event on.
                Client::PersistentLocalData::Settings().damageText = isOn;
                battle.Tell(event);
                EXPECT_EQ(TakeTexts(), isOn ? texts : withoutDamageText) << event;
            }
        }
    }
    ScriptedBattle refereed(UserRole::Referee);
    refereed.Show(battlefield);
    // For the player, damage to minion 6 raised nothing, since its vision 4 leaves out faction 1.
    refereed.Tell("damaged { object_id: 6 source_id: 21 value: 50 damage_source_type: 2 }");
    EXPECT_EQ(TakeTexts(), "50 ") << "a referee sees everything";
}

}  // namespace
}  // namespace Game
