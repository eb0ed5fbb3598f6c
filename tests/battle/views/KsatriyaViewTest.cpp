/*
 * Checks the view of a hero: its animations, sounds, skins, visibility and the changes of body
 * between its forms and the raksatriya. Show sets up the player's hero 1 and an enemy 2 at the
 * same spot, then events are told one after another and the bodies below the hero are examined. A
 * hero may have several bodies, so the tests look for the one whose renderer is on. The same
 * result must come out whether a change arrives as an event or is found in a new snapshot.
 */
#include "battle/views/KsatriyaView.h"

#include <gmock/gmock.h>

#include "client/AudioEvent.h"
#include "client/figures/Figure.h"
#include "tests/battle/ScriptedBattle.h"
#include "tests/battle/views/Shown.h"

namespace Game {
namespace {

using namespace Engine;
using testing::Contains;

class KsatriyaViewTest : public testing::Test {
protected:
    /// `skin`: of the hero 1, whom the player leads. `now`: what he is at present, if not himself.
    void Show(int skin = 0, int hero = 7, const std::string& now = {}) {
        // A given `now` replaces the whole ksatriya_id field, so it has to bring its own and may
        // add others: "ksatriya_id: 7 state: 4" is hero 7 in state 4. The original_id always comes
        // from `hero`, which lets the two differ.
        battle.Show(fmt::format(R"(
            synchronized_data {{ game_state: 10 players {{ ksatriya_object_id: 1 faction: 1 }} }}
            object_network_data {{ object_id: 1 object_type: 1 original_id: {1} {2} ksatriya_skin_id: {0} faction: 1
                                   vision: 6 position {{}} }}
            object_network_data {{ object_id: 2 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 2 vision: 6
                                   position {{}} }})",
                                skin, hero, now.empty() ? fmt::format("ksatriya_id: {}", hero) : now));
    }
    // Dereferenced unchecked, so Show must have brought the hero before.
    static KsatriyaView& GetHero() { return *ClientGameManager::Current()->GetPlayerKsatriya(); }
    void ApplyBuff(BuffId id) {
        battle.Tell(fmt::format("buff_applied {{ buffable: 1 buff {{ buff_id: {} target_id: 1 }} }}", int(id)));
    }
    void EndBuff(BuffId id) {
        battle.Tell(fmt::format("buff_removed {{ buffable: 1 buff {{ buff_id: {} target_id: 1 }} }}", int(id)));
    }
    /// The sounds that are posted at an event, whether they exist or not.
    std::vector<std::string> Hear(const std::string& event) {
        // Listening covers just this one event, so sounds from before can't slip into the result.
        const Sound::Capture sounds;
        battle.Tell(event);
        std::vector<std::string> events;
        for (const auto& entry : sounds.Entries()) events.push_back(entry.event);
        return events;
    }
    /// What the body does that is seen.
    static std::string_view GetAct() {
        // The first body whose renderer is on counts. If none is seen the result is empty, which
        // matches no act and fails the comparison.
        for (const Animator* body : GetHero().FindAllBelow<Animator>()) {
            if (body->FindBelow<Renderer>()->IsEnabled()) return body->GetStateName();
        }
        return {};
    }
    static bool IsBodySeen() {
        // Looks at the first body only, and wants all its renderers on: a half-hidden body counts
        // as unseen.
        return std::ranges::all_of(GetHero().FindBelow<Animator>()->FindAllBelow<Renderer>(),
                                   [](const Renderer* renderer) { return renderer->IsEnabled(); });
    }

    ScriptedBattle battle;
};

TEST_F(KsatriyaViewTest, ActsOutAndSoundsLikeWhatTheServerTells) {
    Show();
    // The order matters, as one hero goes through all the cases. Slot index 2 is told before state
    // 5 and makes it Skill03, and the hero must be dead before he can respawn. A nullptr leaves
    // that check out.
    constexpr struct {
        const char *event, *animation, *sound;
    } cases[] = {
        {"stateChanged { object_id: 1 new_state: 1 }", "Run", nullptr},
        {"stateChanged { object_id: 1 new_state: 3 }", "Atk01", "Play_KSA007_Attack_01"},
        {"casting_skillslot_changed { object_id: 1 slot_index: 2 }", nullptr, nullptr},
        {"stateChanged { object_id: 1 new_state: 5 }", "Skill03", "Play_VK_KSA007_UltimateSkill"},
        {"damaged { object_id: 2 source_id: 1 }", nullptr, "Play_KSA007_BasicAttack_OnHit"},
        {"stateChanged { object_id: 1 new_state: 4 }", "Death", "Play_KSA007_Death"},
        {"stateChanged { object_id: 1 new_state: 0 }", "Idle", "Play_KSA_Respawn"},
    };
    for (const auto& [event, animation, sound] : cases) {
        const auto heard = Hear(event);
        if (sound) EXPECT_THAT(heard, Contains(sound)) << event;
        if (animation) EXPECT_EQ(GetHero().FindBelow<Animator>()->GetState(), animation) << event;
    }
    // This state is set for the hero whom the player leads himself.
    EXPECT_EQ(Sound::GetState("KSA007"), "KSA_Player");
}

TEST_F(KsatriyaViewTest, AStrokeHasATrailToSee) {
    Show();
    constexpr const char* Strike = "stateChanged { object_id: 1 new_state: 3 }";
    battle.Tell(Strike);
    EXPECT_THAT(FindShown("_Swing_1_0"), testing::SizeIs(1));
    battle.app.Run(1);
    EXPECT_THAT(FindShown("_Swing_1_0"), testing::IsEmpty());
    battle.Tell("raksatriya_transformed { object_id: 1 raksatriya_level: 2 }");
    EXPECT_THAT(FindShown("Club"), testing::IsEmpty());
    // State 3 is told a second time with no other state between, and it must still start a new
    // stroke, now with the raksatriya's trail.
    battle.Tell(Strike);
    EXPECT_THAT(FindShown("Club"), testing::SizeIs(1));
}

TEST_F(KsatriyaViewTest, ASkinMaySoundDifferent) {
    // Skin 701 of hero 7 adds the ending _Skin_01 to the sound that he has without a skin.
    Show(701);
    const auto heard = Hear("stateChanged { object_id: 1 new_state: 3 }");
    EXPECT_THAT(heard, Contains("Play_KSA007_Attack_01_Skin_01"));
}

TEST_F(KsatriyaViewTest, ItWearsThePartsThatItsPlayerBought) {
    // Two parts are worn over skin 701. One has to colour tint 0, while tint 2 stays at 0, the
    // value for the skin's own look.
    Show(701, 7, "ksatriya_id: 7 ksatriya_skin_part: [701102, 701300]");
    const auto& tints = GetHero().FindBelow<Client::Figure>()->GetDesign().tints;
    EXPECT_NE(tints[0], 0) << "another look";
    EXPECT_EQ(tints[2], 0) << "the skin's own";
}

TEST_F(KsatriyaViewTest, WhoIsBanishedIsUnseenAndComesBackOnlyToThoseWhoSeeHim) {
    Show();
    EXPECT_TRUE(IsBodySeen());
    ApplyBuff(BuffId::SKI02903_Banish);
    EXPECT_FALSE(IsBodySeen());
    // Banishing hides the body but leaves the flag for sight alone. The two are kept apart, so
    // that either can end without undoing the other.
    EXPECT_TRUE(GetHero().visible);
    // Sight is lost during the banishment. The end of the buff must not show the body then; only
    // the return of sight does.
    battle.Tell("vision_changed { object_id: 1 faction: 1 seen: -1 }");
    EndBuff(BuffId::SKI02903_Banish);
    EXPECT_FALSE(IsBodySeen());
    battle.Tell("vision_changed { object_id: 1 faction: 1 seen: 1 }");
    EXPECT_TRUE(IsBodySeen());
}

TEST_F(KsatriyaViewTest, TheRaksatriyaTakesItsPlaceAndFallsBehind) {
    Show();
    // Taken before the change, because the raksatriya's body is put below the hero afterwards and
    // a search from there could meet it.
    const Ref<Animator> own = GetHero().FindBelow<Animator>();
    // This body comes from the manager, not from the hero, and is only lent to him while he is the
    // raksatriya.
    const Ref<Animator> body = battle.manager->GetGameMode()->GetRaksatriyaManager().GetRakshasaAnimator();
    const auto isSeen = [](const Ref<Animator>& each) { return each->FindBelow<Renderer>()->IsEnabled(); };
    battle.Tell("raksatriya_transformed { object_id: 1 raksatriya_level: 2 }");
    EXPECT_TRUE(isSeen(body) && !isSeen(own));
    EXPECT_EQ(body->GetTransform().GetParent(), &GetHero().GetTransform());
    battle.Tell("raksatriya_reverted { object_id: 1 }");
    // For a while both are seen: the hero is back, and the other body falls beside him in its
    // Death animation.
    EXPECT_TRUE(isSeen(body) && isSeen(own));
    EXPECT_EQ(body->GetState(), "Death");
    for (int second = 0; second < 6; ++second) {  // the client gives up on a silent server
        battle.TellFrame("");
        battle.app.Run(1);
    }
    // No message has told the end of the fallen body, so it must go by the client's own clock.
    EXPECT_FALSE(isSeen(body));
    battle.Tell("raksatriya_transformed { object_id: 1 raksatriya_level: 2 }");
    // The body hangs below the hero at this moment. It has to be taken off him before he goes, or
    // it would be destroyed along with its parent.
    battle.Show("");
    battle.app.RunFrames(1);
    EXPECT_TRUE(body) << "the next one needs it";
}

TEST_F(KsatriyaViewTest, SomeHaveTwoFormsAndAVoiceForEach) {
    Show(0, 22);
    // The bodies come in the order of their forms, so a form's id serves as the index. The ASSERT
    // keeps the indexing below from running past the end.
    const auto bodies = GetHero().FindAllBelow<Animator>();
    ASSERT_EQ(bodies.size(), 2);
    const auto isSeen = [&](int form) { return bodies[std::size_t(form)]->FindBelow<Renderer>()->IsEnabled(); };
    EXPECT_TRUE(isSeen(0) && !isSeen(1));
    battle.Tell("form_changed { object_id: 1 form_id: 1 }");
    EXPECT_TRUE(isSeen(1) && !isSeen(0));
    // The attack is the same state 3 as in the first form, but the sound has to come from the
    // second form's set.
    EXPECT_THAT(Hear("stateChanged { object_id: 1 new_state: 3 }"), Contains("Play_KSA022_Ult_Attack_01"));
    battle.Tell("form_changed { object_id: 1 form_id: 0 }");
    EXPECT_TRUE(isSeen(0) && !isSeen(1));
}

/// The hero comes back behind the raksatriya, whatever form it took meanwhile.
TEST_F(KsatriyaViewTest, ItsFormMayChangeWhileItIsTheRaksatriya) {
    // The list is made before the first change, while only the hero's own two bodies are below
    // him.
    Show(0, 22);
    const auto bodies = GetHero().FindAllBelow<Animator>();
    const Ref<Animator> raksatriya = battle.manager->GetGameMode()->GetRaksatriyaManager().GetRakshasaAnimator();
    const auto isSeen = [](const Animator& body) { return body.FindBelow<Renderer>()->IsEnabled(); };
    // The second round starts in form 1, where the first ended, so the form changes both ways
    // under the raksatriya.
    for (const int form : {1, 0}) {
        battle.Tell("raksatriya_transformed { object_id: 1 raksatriya_level: 2 }");
        battle.Tell(fmt::format("form_changed {{ object_id: 1 form_id: {} }}", form));
        // The message about the form must be remembered without showing that form's body yet.
        EXPECT_TRUE(isSeen(*raksatriya) && !isSeen(*bodies[0]) && !isSeen(*bodies[1]));
        battle.Tell("raksatriya_reverted { object_id: 1 }");
        EXPECT_TRUE(isSeen(*bodies[std::size_t(form)]) && !isSeen(*bodies[std::size_t(1 - form)]));
        // The second body must end up below the hero again, whichever form came back.
        EXPECT_EQ(bodies[1]->GetTransform().GetParent(), &GetHero().GetTransform());
    }
}

// Combines three states with three changes of body, each pair from a new snapshot. After a change
// begins and again after it ends, the body that is seen must act out the current state.
TEST_F(KsatriyaViewTest, ItsBodyShowsWhatTheHeroDoesWhateverHappensToIt) {
    constexpr struct {
        int state;
        const char* act;
    } states[] = {{0, "Idle"}, {1, "Run"}, {4, "Death"}};
    constexpr std::pair<const char*, const char*> changes[] = {
        {"buff_applied { buffable: 1 buff { buff_id: 1011 } }", "buff_removed { buffable: 1 buff { buff_id: 1011 } }"},
        {"form_changed { object_id: 1 form_id: 1 }", "form_changed { object_id: 1 }"},
        {"raksatriya_transformed { object_id: 1 raksatriya_level: 2 }", "raksatriya_reverted { object_id: 1 }"},
    };
    for (const auto& [state, act] : states) {
        for (const auto& [begin, end] : changes) {
            Show(0, 22);
            for (const char* change : {begin, end}) {
                battle.Tell(change);
                battle.Tell(fmt::format("stateChanged {{ object_id: 1 new_state: {} }}", state));
                // Time for transitions and for a falling raksatriya's body to finish, so that
                // GetAct finds the hero's own.
                battle.Play(1.5);
            }
            EXPECT_EQ(GetAct(), act) << "after " << end;
            // The same while it does one thing all the time.
            battle.Tell(begin);
            battle.Play(1.5);
            // Unlike above, no state follows the change. The body that appears has to take over
            // the running act by itself, or it would stand idle while the hero runs or lies dead.
            battle.Tell(end);
            battle.Play(1.5);
            EXPECT_EQ(GetAct(), act) << "after " << end << " again";
            battle.Show("");
        }
    }
}

/// No events tell what happened while there was no connection.
TEST_F(KsatriyaViewTest, ASnapshotBringsItUpToDate) {
    // `before` is told as an event, `meanwhile` is what the next snapshot says instead. In the
    // last case the ksatriya_id differs from the original_id 7, which makes the hero a raksatriya
    // without any event.
    constexpr struct {
        const char *before, *meanwhile, *act;
        bool isRaksatriya = false;
    } cases[] = {
        {"stateChanged { object_id: 1 new_state: 1 }", "ksatriya_id: 7", "Idle"},
        {"buff_applied { buffable: 1 buff { buff_id: 1011 } }", "ksatriya_id: 7 state: 1", "Run"},
        {"raksatriya_transformed { object_id: 1 raksatriya_level: 2 }", "ksatriya_id: 7 state: 4", "Death"},
        {"stateChanged { object_id: 1 new_state: 1 }", "ksatriya_id: 999", "Idle", true},
    };
    // Counts the reverts that the client reports on its own. Only the third case begins as a
    // raksatriya and is found as himself in the snapshot, so one is expected over all four.
    int told = 0;
    const Owner listener;
    battle.manager->GetGlobalEventSystem().ClientRaksatriyaRevert.Add(&listener, [&](int) { ++told; });
    for (const auto& [before, meanwhile, act, isRaksatriya] : cases) {
        SCOPED_TRACE(meanwhile);
        Show();
        // The mount lifts him to height 1. The snapshot doesn't list the buff, so he must come
        // down to 0, though nothing tells that the buff was removed.
        ApplyBuff(BuffId::MAN101_Mount);
        battle.Tell(before);
        EXPECT_EQ(GetHero().GetTransform().GetPosition().y, 1);
        Show(0, 7, meanwhile);
        battle.Play(1.5);
        EXPECT_EQ(GetAct(), act);
        EXPECT_EQ(GetHero().IsRaksatriya(), isRaksatriya);
        EXPECT_EQ(GetHero().GetTransform().GetPosition().y, 0);
        battle.Show("");
    }
    EXPECT_EQ(told, 1);
}

TEST_F(KsatriyaViewTest, WhatLoopsEndsWithWhatItDoes) {
    // Other tests only compare posted names, but this one asks whether a sound is still playing,
    // so the audio events are loaded first.
    Client::AudioEvent::Load();
    constexpr int Charging = 10, Skill = 5, Idle = 0, Dead = 4;
    constexpr struct {
        int hero, state, next;
    } cases[] = {{6, Charging, Skill}, {6, Charging, Dead}, {8, Skill, Idle}, {18, Charging, Skill}};
    for (const auto& [hero, state, next] : cases) {
        Show(0, hero);
        // Told first, so that the charging or the skill that follows belongs to this slot.
        battle.Tell("casting_skillslot_changed { object_id: 1 slot_index: 2 }");
        const Sound::Capture sounds;
        battle.Tell(fmt::format("stateChanged {{ object_id: 1 new_state: {} }}", state));
        const auto isLoop = [](const auto& entry) { return entry.event.ends_with("Loop"); };
        // A copy of its own: the iterator into it stays valid while the next event posts further
        // sounds.
        const auto entries = sounds.Entries();
        const auto loop = std::ranges::find_if(entries, isLoop);
        // ASSERT, because the loop's id is used again below. The order within the condition keeps
        // the end from being dereferenced.
        ASSERT_TRUE(loop != entries.end() && Sound::IsPlaying(loop->id)) << hero;
        // Charging may end in the skill or in death, and the loop has to stop either way.
        battle.Tell(fmt::format("stateChanged {{ object_id: 1 new_state: {} }}", next));
        EXPECT_FALSE(Sound::IsPlaying(loop->id)) << hero;
        battle.Show("");
    }
}

TEST_F(KsatriyaViewTest, ABuffThrowsItUpAndItComesDownAgain) {
    Show();
    const auto getHeight = [] { return GetHero().GetTransform().GetPosition().y; };
    // No end of the buff is told: the height follows time alone. It is about 2 after 0.4 s, and
    // after 0.9 s it must be exactly 0, so the landing may leave no remainder.
    ApplyBuff(BuffId::SKI00501_Knockup);
    battle.app.Run(0.4);
    EXPECT_NEAR(getHeight(), 2, 0.05f);
    battle.app.Run(0.5);
    EXPECT_EQ(getHeight(), 0);
}

}  // namespace
}  // namespace Game
