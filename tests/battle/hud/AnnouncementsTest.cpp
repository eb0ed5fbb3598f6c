/*
 * Checks what the player hears and sees when something notable happens in a battle: kills,
 * surrenders, buybacks, minion spawns and absence. Each test plays the server through
 * ScriptedBattle, lets frames pass, then looks at the captured sounds or the texts on screen. The
 * fixture's opening snapshot sets up one player, an ally and an enemy, and later messages build on
 * it. Many checks depend on how much time has passed, so the durations belong to what is tested.
 */
#include <gmock/gmock.h>

#include "engine/audio/Sound.h"
#include "peers/stage/Player.h"
#include "tests/battle/ScriptedBattle.h"

namespace Game {
namespace {

using testing::Contains;

// Object 1 is the player's own ksatriya, object 2 an ally in the same faction and object 3 the
// enemy.
struct AnnouncementsTest : testing::Test {
    AnnouncementsTest() {
        battle.Show(R"(synchronized_data { game_state: 10
                players { player_index: 0 ksatriya_object_id: 1 faction: 1 }
                players { player_index: 1 ksatriya_object_id: 2 faction: 1 }
                players { player_index: 5 ksatriya_object_id: 3 faction: 2 } }
            object_network_data { object_id: 1 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 1 position {} }
            object_network_data { object_id: 2 object_type: 1 original_id: 8 ksatriya_id: 8 faction: 1 position {} }
            object_network_data { object_id: 3 object_type: 1 original_id: 9 ksatriya_id: 9 faction: 2 position {} })");
    }
    /// `players`: those of the killer and of the victim, as they are after it. Numbers are sent with 1 added.
    void Kill(int dead, int killer, const std::string& players) {
        // The death and the new counts travel in one frame, so the announcement can be chosen from
        // counts that already include this kill. Doubled braces are fmt's way to write a literal
        // one.
        battle.TellFrame(
            fmt::format("event {{ ksatriya_killed {{ dead_object_id: {} killer_object_id: {} }} }} "
                        "synchronized_data {{ {} }}",
                        dead, killer, players));
        battle.app.RunFrames(3);
    }

    // Declared first, so it is built before the sound capture and the player and destroyed after
    // them.
    ScriptedBattle battle;
    Engine::Sound::Capture sounds;
    Peers::Player player;
};

TEST_F(AnnouncementsTest, KillsAreToldByWhatTheyAre) {
    // With the added 1, "kill: 2" means a single kill, the first of the battle. It has to come
    // before the table, whose cases expect other voices.
    Kill(3, 1, "players { player_index: 0 ksatriya_object_id: 1 faction: 1 kill: 2 }");
    EXPECT_THAT(sounds.Events(), Contains("Play_VA_First_Blood"));
    const struct {
        int dead, killer;
        const char *counts, *voice;
    } cases[] = {
        {3, 1, "kill: 3 killStreak: 3", "Play_VA_You_Have_Defeated_an_Enemy"},
        {1, 3, "", "Play_VA_You_Have_Been_Defeated"},
        {2, 3, "", "Play_VA_Your_Ally_Have_Been_Defeated"},
        {3, 1, "kill: 4 killStreak: 4 shortKillStreak: 4", "Play_VA_Triple_Kill"},
        {3, 1, "kill: 5 killStreak: 5 shortKillStreak: 1", "Play_VA_Uproar"},
    };
    // The cases run in one battle and build on each other, so their order matters.
    // "shortKillStreak: 4" stands for three quick kills, hence the triple kill.
    for (const auto& [dead, killer, counts, voice] : cases) {
        // Lets the previous announcement pass. Clearing the sounds afterwards makes sure that a
        // match comes from this case alone.
        battle.Play(5);
        sounds.Clear();
        Kill(dead, killer, fmt::format("players {{ player_index: 0 ksatriya_object_id: 1 faction: 1 {} }}", counts));
        EXPECT_THAT(sounds.Events(), Contains(voice));
    }
}

TEST_F(AnnouncementsTest, WhoEndsALongStreakIsNamedForIt) {
    const std::string famous = "players { player_index: 5 ksatriya_object_id: 3 faction: 2 kill: 8 killStreak: ";
    // The streak of seven has to be known before the kill, because the kill's own frame already
    // sets it back to zero.
    battle.TellFrame("synchronized_data { " + famous + "8 } }");
    battle.app.RunFrames(2);
    Kill(3, 1, famous + "1 }");
    EXPECT_THAT(sounds.Events(), Contains("Play_VA_Shutdown"));
}

TEST_F(AnnouncementsTest, ALineGoesAfterTwoSecondsAndANewOneAtOnce) {
    battle.manager->SurrenderSuccessNotification.Raise(Faction::TeamB);
    battle.app.Run(1.5);
    EXPECT_TRUE(player.Sees("Enemies Surrender"));
    battle.manager->BuybackNotification.Raise(1);
    // The first line would be 3 seconds old by now and the second is 1.5, still within its two
    // seconds.
    battle.app.Run(1.5);
    EXPECT_TRUE(player.Sees("Returned to the battle"));
    EXPECT_FALSE(player.Sees("Enemies Surrender"));
    // Brings the second line to 2.1 seconds, just past its time.
    battle.app.Run(0.6);
    EXPECT_FALSE(player.Sees("Returned to the battle"));
}

TEST_F(AnnouncementsTest, ALineWaitsForTheBannerOfAKill) {
    Kill(3, 1, "players { player_index: 0 ksatriya_object_id: 1 faction: 1 kill: 2 }");
    battle.Tell("buyback_notif { object_id: 2 }");
    battle.Play(1);
    EXPECT_TRUE(player.Sees("First Blood"));
    EXPECT_FALSE(player.Sees("Returned to the battle"));
    // About three seconds after the kill the banner is gone, and the line that waited behind it is
    // still up.
    battle.Play(1.8);
    EXPECT_FALSE(player.Sees("First Blood"));
    EXPECT_TRUE(player.Sees("Returned to the battle"));
}

/// Also for who comes back after an outage.
TEST_F(AnnouncementsTest, NewsFromBeforeThePlayerCameArentTold) {
    // One snapshot reports spawns that have already happened, the other carries -1; neither may be
    // announced after a reconnect.
    for (const char* change : {"isFirstMinionSpawn: 1 team_b_super_minion: 1", "isFirstMinionSpawn: -1"}) {
        battle.manager->server.Reconnect();
        battle.Show(fmt::format(
            "synchronized_data {{ game_state: 10 {} players {{ ksatriya_object_id: 1 faction: 1 }} }}", change));
        battle.app.RunFrames(2);
        // Without its first letter the word matches both "Spawned" and "spawned".
        EXPECT_FALSE(player.Sees("pawned")) << change;
    }
    // A change that arrives after the snapshot is news and must be told, so the silence covers
    // only the snapshot itself.
    battle.TellFrame("synchronized_data { team_b_super_minion: 2 }");
    battle.app.RunFrames(2);
    EXPECT_TRUE(player.Sees("Super Minion spawned"));
}

TEST_F(AnnouncementsTest, OnlyWhoBecomesAbsentIsWarned) {
    // Opens a page first, so that the check of the last text shows that the warning lies above it.
    player.Tap("settingsButton");
    battle.TellFrame("synchronized_data { players { player_index: 0 ksatriya_object_id: 1 faction: 1 afk: 1 } }");
    battle.app.Run(0.6);
    EXPECT_THAT(Peers::Player::GetTexts().back(), testing::StartsWith("Are you still there?")) << "above an open page";
    battle.TellFrame(
        "synchronized_data { players { player_index: 0 ksatriya_object_id: 1 faction: 1 afk: 1 bot: 1 } }");
    battle.app.RunFrames(2);
    EXPECT_FALSE(player.Sees("Are you still there?"));
    EXPECT_TRUE(player.Sees("A bot plays for you."));
    // In these frames "afk: 1" means absent and "afk: 2" present again.
    battle.TellFrame("synchronized_data { players { player_index: 0 ksatriya_object_id: 1 faction: 1 afk: 2 } }");
    battle.app.RunFrames(2);
    EXPECT_FALSE(player.Sees("A bot plays for you."));
    // Leaves `bot` out, yet the bot's notice is expected rather than the warning: the value from
    // the earlier frame still holds.
    battle.TellFrame("synchronized_data { players { player_index: 0 ksatriya_object_id: 1 faction: 1 afk: 1 } }");
    battle.app.Run(0.6);
    EXPECT_TRUE(player.Sees("A bot plays for you."));
    // The player is still absent here, so it is the end of the game that has to remove the notice.
    battle.manager->GameFinished.Raise();
    battle.app.RunFrames(2);
    EXPECT_FALSE(player.Sees("A bot plays for you."));
}

}  // namespace
}  // namespace Game
