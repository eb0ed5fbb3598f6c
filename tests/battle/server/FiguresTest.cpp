// What runes, items and buffs change in a fight, where several of them meet.
#include <gtest/gtest.h>

#include "engine/core/App.h"
#include "game/protocol/BattleSetup.pb.h"
#include "peers/battle/Combos.h"
#include "peers/battle/Match.h"

namespace Peers {
namespace {

using Game::BuffId;
using Game::BuffType;
using Game::EquipmentId;

// Sets up a match without server or clients, in which time passes only through Play. The first
// hero has runes and fights the sixth, and each test gives them buffs, items or blows directly and
// reads the outcome from the heroes.
class FiguresTest : public testing::Test {
protected:
    FiguresTest() {
        for (Hero* each : match.GetHeroes()) {  // so that none acts by itself
            // Ids start at 1, so no hero gets user 0.
            each->SetUser(each->GetPlayerIndex() + 1);
            each->EarnGold(20'000);
        }
    }
    static trivanta::game::BattleSetup MakeSetup() {
        trivanta::game::BattleSetup setup = MakeBotSetup();
        setup.mutable_players(0)->set_ksatriya_id(int(Game::KsatriyaId::KSA010));  // his combos end with a leap
        // Pairs of slot and rune. Rune 2110 is put in two slots, 3 and 7.
        for (const auto& [slot, rune] : {std::pair(0, 9150), {1, 110}, {3, 2110}, {7, 2110}}) {
            auto& entry = *setup.mutable_players(0)->add_yantra_rune_slot();
            entry.set_key(slot);
            entry.set_value(rune);
        }
        return setup;
    }
    void Play(double seconds) {
        // StepTime is in milliseconds. A remainder shorter than a step still runs a whole one, so
        // time is rounded up.
        for (; seconds > 0; seconds -= Battlefield::StepTime / 1000.0) match.Step();
    }

    Engine::App app;
    Match match{MakeSetup()};
    /// The first one has runes.
    Hero &hero = *match.GetHeroes()[0], &enemy = *match.GetHeroes()[5];
};

// Runes that raise the greatest hp must raise the current hp too, or he would start wounded.
TEST_F(FiguresTest, RunesCountFromTheBeginning) { EXPECT_EQ(hero.GetHp(), hero.GetMaxHp()); }

TEST_F(FiguresTest, DeathIsHeldOffOnce) {
    const Hit deadly{.damage = 1e6f, .type = Game::DamageType::Pure};
    // Three deadly blows: the buff stops the first, the rune the second even with a shield in
    // between, and the third kills.
    hero.AddBuff(BuffId::SKI00103_Immortality, 1, hero);
    hero.Suffer(deadly, enemy);
    Play(3.1);  // so long his skill saves him, and then his rune
    hero.AddBuff(BuffId::MAN005_Shield, 1, hero);
    hero.Suffer(deadly, enemy);
    EXPECT_TRUE(hero.IsAlive());
    // Two blows of a million each must count only for the hp and shield they really took.
    EXPECT_LT(enemy.damageDealt, 2000) << "he has done no more than there was to lose";
    Play(2);
    hero.Suffer(deadly, enemy);
    EXPECT_FALSE(hero.IsAlive());
}

TEST_F(FiguresTest, TwoWhoReflectComeToAnEnd) {
    for (Hero* each : {&hero, &enemy}) each->Buy(EquipmentId::EQU2208);
    enemy.Suffer({.damage = 100, .type = Game::DamageType::Pure}, hero);
    // Exactly 100 shows that the damage sent back to hero wasn't reflected once more to enemy.
    EXPECT_EQ(enemy.damageTaken, 100);
    EXPECT_GT(hero.damageTaken, 0);
}

TEST_F(FiguresTest, ShieldsAndHpOfOthersStayWhenOneEnds) {
    hero.AddBuff(BuffId::MAN005_Shield, 1, hero);
    const float one = hero.GetModel().shield;
    Play(1);
    hero.AddBuff(BuffId::RUN9020, 1, hero);
    EXPECT_GT(hero.GetModel().shield, one);
    // The second shield starts a second after the first. At 4.2 seconds the first has run out, and
    // the 120 of the second must be left whole.
    Play(3.2);
    EXPECT_EQ(hero.GetModel().shield, 120);
    const auto addTrophy = [this] { hero.AddBuff(BuffId::EPAS4103_JungleStackHP, 1, hero); };
    addTrophy();
    // Fills him up, so that the next trophy meets a hero at full hp.
    hero.Heal(1e6f, hero);
    const float before = hero.GetHp();
    addTrophy();
    EXPECT_EQ(hero.GetHp(), before) << "a further trophy takes nothing away";
}

TEST_F(FiguresTest, WhoCannotBeStoppedIsFree) {
    // The stun comes first, so the immunity has to end a stun that already holds him, not just
    // keep new ones off.
    hero.AddBuff(BuffId::SKI00101_Stun, 1, enemy);
    hero.AddBuff(BuffId::EPAS2207_ControlImmunity, 1, hero);
    EXPECT_FALSE(hero.Has(BuffType::Stun));
}

TEST_F(FiguresTest, WhoIsChainedEndsHisLeap) {
    hero.PutAt({0, 0});
    enemy.PutAt({1.7f, 0});
    hero.AddBuff(BuffId::SKI00401_Leash, 1, enemy, {-3, 0, 9});
    EndCombo(hero, enemy);
    // Makes sure that the leap has begun, as the last check would otherwise pass without one.
    EXPECT_EQ(hero.GetState(), Game::ObjectState::ForceMove);
    Play(1);
    EXPECT_NE(hero.GetState(), Game::ObjectState::ForceMove);
}

TEST_F(FiguresTest, PoisonWorksHoweverOftenItIsRenewed) {
    // Renews the poison every half second for 3 seconds. If each renewal put off the next bite, a
    // longer interval between bites would never run out.
    for (int i = 0; i < 6; ++i) {
        enemy.AddBuff(BuffId::EPAS0104_Poison, 1, hero);
        Play(0.5);
    }
    EXPECT_GT(enemy.damageTaken, 0);
}

}  // namespace
}  // namespace Peers
