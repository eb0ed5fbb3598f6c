// Matches of the battle server that other tests play against: by themselves, without a network.
#include "peers/battle/Match.h"

#include <gmock/gmock.h>

#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "game/protocol/BattleResult.pb.h"
#include "game/protocol/BattleSetup.pb.h"
#include "game/tables/GameModeData.h"
#include "peers/battle/Troops.h"
#include "tests/battle/server/Listener.h"

namespace Peers {
namespace {

// Runs whole matches step by step on the match's own clock and checks the rules of play along with
// what the match tells of itself. Frames from Step go to a Listener that began with a snapshot; if
// an event is left out or wrong, it no longer agrees with a fresh snapshot. Some tests let the
// bots play, while the quiet set-ups give the heroes users, so that a test moves them by hand.
// Orders given between two steps take effect in the state at once or in the next step, which is
// why many checks play a fraction of a second first.
struct MatchTest : testing::Test {
    Engine::App app;
    Engine::Log::Capture log;
};

TEST_F(MatchTest, BotsPlayToTheEndAndTellAllOfIt) {
    Match match(MakeBotSetup(), {.seed = 3, .pace = 20});
    Listener listener(match.MakeSnapshot());
    int towers = 0;
    while (!match.IsOver()) {
        // The clock counts milliseconds, so a match that never ends fails after ten minutes of
        // play instead of looping for ever.
        ASSERT_LT(match.field.now, 600'000) << "nobody wins";
        listener.Hear(*match.Step());
        // Comparing every five seconds narrows down when the listener went astray; the comparison
        // after the loop covers what came since the last one.
        if (match.field.now % 5000 == 0) ASSERT_EQ(listener.CompareWith(match.MakeSnapshot()), "") << match.field.now;
    }
    EXPECT_EQ(listener.CompareWith(match.MakeSnapshot()), "");
    int kills = 0, deaths = 0;
    for (const Hero* hero : match.GetHeroes()) {
        SCOPED_TRACE(hero->GetPlayerIndex());
        kills += hero->kills;
        deaths += hero->deaths;
        towers += hero->towersDestroyed;
        EXPECT_GT(hero->GetModel().level, 5);
        EXPECT_NE(hero->GetModel().equipmentList[0], Game::EquipmentId::NONE);
        EXPECT_LE(hero->GetHp(), hero->GetMaxHp());
        const bool isWinner = hero->result == Game::MatchResultType::Win;
        // Hero 0 is the yardstick: his side must share his result and the other side must have the
        // opposite. If he lost, an enemy gives false == false, which is true, so that enemy has to
        // be a winner.
        EXPECT_EQ(isWinner, (hero->GetFaction() == match.GetHeroes()[0]->GetFaction()) ==
                                (match.GetHeroes()[0]->result == Game::MatchResultType::Win));
    }
    EXPECT_GT(kills, 0);
    // Deaths may outnumber kills, as a hero can fall without another hero being credited, but a
    // kill without a death would be a miscount.
    EXPECT_GE(deaths, kills);
    EXPECT_GT(towers, 0);
    const auto result = match.GetResult();
    int killsTold = 0;
    for (const auto& player : result.players()) killsTold += player.kill();
    EXPECT_EQ(killsTold, kills);
    EXPECT_EQ(std::ranges::count(result.players(), 4, [](auto& each) { return each.mvp_badge(); }), 2);
    EXPECT_THAT(log.Lines(), testing::IsEmpty());
}

// Looks for units that are in the running state but get nowhere, such as one pushing against an
// obstacle.
TEST_F(MatchTest, WhoRunsGetsSomewhere) {
    Match match(MakeBotSetup(), {.seed = 3, .pace = 3});
    // Where a unit was when it last counted as getting on, and the time of that.
    struct Run {
        Engine::Vec2 from;
        int since = 0;
    };
    // Kept by id and not by pointer, because units come and go while the match runs.
    std::map<int, Run> runs;
    while (match.field.now < 100'000) {
        match.Step();
        for (const auto& unit : match.field.GetUnits()) {
            Run& run = runs[unit->GetId()];
            const bool isRunning = unit->GetState() == Game::ObjectState::Move && !unit->Has(Game::BuffType::Leash);
            // The starting point stays until the unit is more than 0.1 away from it, so slow steps
            // add up: at 0.04 a step the third one, at 0.12, starts a new run. Standing still or
            // being on a leash starts one at once.
            if (!isRunning || Distance(unit->GetPlace(), run.from) > 0.1f) run = {unit->GetPlace(), match.field.now};
            ASSERT_LT(match.field.now - run.since, 500) << unit->GetId() << " runs on the spot";
        }
    }
}

/// A match in which the bots stay at home.
struct QuietMatchTest : MatchTest {
    // The members are ready before this body runs, so the listener's snapshot is older than these
    // changes. It has to learn of them from the frames, or the first Play fails.
    QuietMatchTest() {
        for (Hero* hero : match.GetHeroes()) hero->SetUser(hero->GetPlayerIndex() + 1);
        hero.GainExperience(1e6f);
    }
    // Checks the log for every quiet test. GoogleTest still counts a failure here to the running
    // test, but a destructor may only use EXPECT, not ASSERT.
    ~QuietMatchTest() override { EXPECT_THAT(log.Lines(), testing::IsEmpty()); }

    // Any time above zero takes at least one step, and a rest left by rounding may add one more,
    // so tests shouldn't count on an exact number of steps.
    void Play(double seconds) {
        for (; seconds > 0; seconds -= Battlefield::StepTime / 1000.0) listener.Hear(*match.Step());
        EXPECT_EQ(listener.CompareWith(match.MakeSnapshot()), "");
    }
    // Gives the first living unit of that type, or null if there is none. The field owns it, so
    // look it up again after playing on if it may have died meanwhile.
    Unit* Find(Game::ObjectType type) {
        for (const auto& unit : match.field.GetUnits()) {
            if (unit->GetType() == type && unit->IsAlive()) return unit.get();
        }
        return nullptr;
    }

    // The order of these three matters: the listener's snapshot and the hero both come out of the
    // match, which must exist first and go last.
    Match match{MakeBotSetup()};
    Listener listener{match.MakeSnapshot()};
    Hero& hero = *match.GetHeroes()[0];
};

TEST_F(QuietMatchTest, BossesDefendTheirCampsAndComeBack) {
    match.FillJungle();
    Play(0.1);
    for (const Game::ObjectType type : {Game::ObjectType::Raksasa, Game::ObjectType::Yaksa}) {
        Unit& boss = *Find(type);
        // Damage taken only adds up, so each boss is measured from where the one before it left
        // off.
        const float before = hero.damageTaken;
        // The hero stands 7.5 away and doesn't move, so a distance below 6 after two seconds can
        // only come from the boss walking towards him.
        hero.PutAt(boss.GetPlace() + Engine::Vec2{7.5f, 0});
        boss.Suffer({.damage = 500}, hero);
        Play(2);
        EXPECT_LT(boss.GetHp(), boss.GetMaxHp());
        EXPECT_LT(boss.DistanceTo(hero), 6) << "it follows whoever is in its circle";
        Play(5);
        EXPECT_GT(hero.damageTaken, before);
        boss.Die(hero);
        // Nothing returns by itself in these five seconds; a new boss comes only with the next
        // FillJungle.
        Play(5);
        EXPECT_FALSE(Find(type));
    }
    EXPECT_EQ(hero.raksasaKills, 1);
    EXPECT_EQ(hero.yaksaKills, 1);
    match.FillJungle();
    Play(0.1);
    EXPECT_TRUE(Find(Game::ObjectType::Raksasa));
}

TEST_F(QuietMatchTest, HeroesTakeWhatTheyFind) {
    const auto mode = match.field.mode;
    while (match.field.now < match.TimeOf(90)) match.field.now += Battlefield::StepTime;  // nobody is about
    // The loop above moved the clock alone, in whole steps. What fell due by then happens only
    // now, when the field is stepped again.
    Play(1);
    hero.PutAt(Game::GameModeData::GetWhiteRunePosition(mode, 0));
    // Takes any buff with an id from RUN9000 upwards for a rune, so a buff of another sort
    // numbered up there would pass as one.
    const auto hasRune = [&] {
        return std::ranges::any_of(hero.GetModel().buffList.GetItems(),
                                   [](const auto& buff) { return buff->buffId >= Game::BuffId::RUN9000; });
    };
    Play(1);
    EXPECT_FALSE(hasRune()) << "he has to reach for it";
    // A held attack button also picks up what lies near; standing on the rune for a second didn't.
    hero.SetAttacking(true);
    Play(0.1);
    EXPECT_TRUE(hasRune());
    hero.SetAttacking(false);

    constexpr int artifactTemple = 3;
    hero.PutAt(Game::GameModeData::GetTemplePosition(mode, artifactTemple));
    Play(7);
    // Stops here without an artifact, since the last check would then hold without anything having
    // been used.
    ASSERT_NE(hero.GetArtifact(), Game::ArtifactId::None);
    match.UseArtifact(hero, match.GetHeroes()[1]->GetId());
    Play(12);
    EXPECT_EQ(hero.GetArtifact(), Game::ArtifactId::None);
}

TEST_F(QuietMatchTest, ATapOnTheAttackIsOneStroke) {
    Hero& enemy = *match.GetHeroes()[5];
    hero.PutAt({0, 0});
    enemy.PutAt({4, 0});
    Play(0.5);  // they see each other
    // Presses and releases with no step between, so no step ever sees the button held and the hero
    // has to remember the tap. Returns the enemy's damage from before it, as the stroke may land
    // within the 0.2 seconds.
    const auto tap = [&] {
        const float before = enemy.damageTaken;
        hero.SetAttacking(true);
        hero.SetAttacking(false);
        Play(0.2);
        return before;
    };
    const float first = tap();
    Play(3);
    EXPECT_GT(enemy.damageTaken, first);
    const float second = enemy.damageTaken;
    Play(5);
    // Exact equality of floats is meant: not a single point may be added.
    EXPECT_EQ(enemy.damageTaken, second) << "and no more than one";
    tap();
    // The tap has already played 0.2 seconds, so walking off has to call back a stroke that is
    // wanted or under way but hasn't landed.
    hero.Steer({-1, 0});
    Play(2);
    EXPECT_EQ(enemy.damageTaken, second) << "he walks away before it";

    hero.Steer({});
    tap();
    Engine::Vec2 before;
    for (int i = 0; i < 10; ++i) {  // the enemy runs away
        // Overwritten in each round, so in the end it holds his place at the start of the last
        // one. He must have given up by then, 4.5 seconds into the chase, and stood still since.
        before = hero.GetPlace();
        enemy.PutAt(before + Engine::Vec2{5, 0});
        Play(0.5);
    }
    EXPECT_EQ(hero.GetPlace(), before) << "he doesn't follow for ever";
}

TEST_F(QuietMatchTest, AStunDoesntUseUpATapOnTheAttack) {
    Hero& enemy = *match.GetHeroes()[5];
    hero.PutAt({0, 0});
    enemy.PutAt({4, 0});
    Play(0.5);  // they see each other
    hero.SetAttacking(true);
    hero.SetAttacking(false);
    for (int i = 0; i < 2; ++i) {
        // The first stun comes before any step after the tap, so the stroke can't slip in ahead of
        // it.
        hero.AddBuff(Game::BuffId::SKI99902_StunPlus, 1, enemy);
        Play(1.5);
    }
    // Two seconds in small pieces, so that the button is checked after each of them while the tap
    // is still waiting. Remembering a tap must not look like holding the button.
    for (int i = 0; i < 40; ++i) {
        Play(0.05);
        ASSERT_FALSE(hero.IsAttacking()) << "or he would pick up what lies near";
    }
    EXPECT_GT(enemy.damageTaken, 0);
}

TEST_F(QuietMatchTest, TheRaksatriyaGivesTheHeroBackHisMana) {
    Play(1);
    const float mana = hero.GetModel().currentMana;
    hero.Transform();
    // Nothing in the test turns him back; the form has to run out by itself within this time.
    Play(61);
    EXPECT_FALSE(hero.GetModel().IsRaksatriya());
    // At least as much, not equal, because mana may also have come back meanwhile.
    EXPECT_GE(hero.GetModel().currentMana, mana);
}

TEST_F(QuietMatchTest, WhoHelpedHasDestroyedTheTower) {
    Hero &killer = *match.GetHeroes()[1], &idler = *match.GetHeroes()[2];
    const auto& units = match.field.GetUnits();
    // Takes the first enemy tower that can be a target now. The two stars go through the iterator
    // and the owning pointer, and count on such a tower being there.
    Unit& tower = **std::ranges::find_if(units, [&](const auto& unit) {
        return unit->GetType() == Game::ObjectType::Tower && unit->IsEnemyOf(hero) && unit->IsTarget();
    });
    // A single point of damage is enough to share in the tower, which then falls to the other
    // hero; the idler shows that being on the same side isn't.
    tower.Suffer({.damage = 1}, hero);
    tower.Suffer({.damage = 1e6f}, killer);
    EXPECT_EQ(std::tuple(hero.towersDestroyed, killer.towersDestroyed, idler.towersDestroyed), std::tuple(1, 1, 0));
}

TEST_F(QuietMatchTest, SuperMinionsAreToldWhenTheyCome) {
    for (const auto& unit : match.field.GetUnits()) {
        if (unit->GetType() == Game::ObjectType::Tower && unit->IsEnemyOf(hero)) unit->Die(hero);
    }
    // Counts what the snapshot tells of team A, not the minions on the field.
    const auto countLanes = [&] { return match.MakeSnapshot().synchronized_data(0).team_a_super_minion_size(); };
    Play(0.1);
    // Fallen towers alone announce nothing; the three lanes are told once the clock has passed the
    // time set below.
    EXPECT_EQ(countLanes(), 0);
    while (match.field.now < match.TimeOf(30)) match.field.now += Battlefield::StepTime;
    Play(0.1);
    EXPECT_EQ(countLanes(), 3);
}

/// Whoever has hurt the dead lately, or helped the winner.
TEST_F(QuietMatchTest, HelpersHaveAssisted) {
    Hero &healer = *match.GetHeroes()[3], &fighter = *match.GetHeroes()[1], &enemy = *match.GetHeroes()[5];
    healer.GainExperience(1e6f);
    hero.PutAt({0, 0});
    healer.PutAt({1, 0});
    // Casts all three skills on the hero, a second apart, and leaves open which of them counts as
    // help.
    for (int slot = 0; slot < 3; ++slot) {
        healer.RaiseSkill(slot);
        healer.CastSkill(slot, {}, hero.GetId());
        Play(1);
    }
    enemy.Suffer({.damage = 1}, fighter);
    enemy.Suffer({.damage = 1e6f}, hero);
    // Helping the killer and hurting the victim each earn an assist, while the killer gets none
    // for his own kill.
    EXPECT_EQ(std::tuple(hero.assists, healer.assists, fighter.assists), std::tuple(0, 1, 1));
}

TEST_F(QuietMatchTest, WhoseChargeIsInterruptedWalksOn) {
    hero.RaiseSkill(0);
    hero.ChargeSkill(0, true);
    hero.AddBuff(Game::BuffId::SKI00101_Stun, 1, hero);
    // The release comes after the stun has broken the charge. It must not leave him stuck as if
    // still charging, and the steering given during the stun has to work once it is over.
    hero.CastSkill(0, {1, 0});
    hero.Steer({1, 1});
    const Engine::Vec2 before = hero.GetPlace();
    Play(2);
    EXPECT_GT(Distance(hero.GetPlace(), before), 1);
}

TEST_F(QuietMatchTest, ARestBegunAnewHasACooldownOfItsOwn) {
    constexpr int rest = 1;
    hero.CastMantra(rest, {});
    Play(5.5);
    hero.Steer({0, 1});
    Play(0.1);
    hero.Steer({});
    hero.CastMantra(rest, {});
    // This is 6.6 seconds after the first rest began (5.5 + 0.1 + 1). Were its end still pending,
    // it would fall into this time and spoil the cooldown of the second.
    Play(1);  // until the first one would have ended
    EXPECT_GT(hero.FindMantra(rest)->cooldownFinishedTimestamp, match.field.now);
}

TEST_F(QuietMatchTest, OneOfTheMegaAncientsEndsIt) {
    match.RaiseMegaAncients();
    const Engine::Vec2 start = Find(Game::ObjectType::MegaAncient)->GetPlace();
    Play(21);
    Unit& giant = *Find(Game::ObjectType::MegaAncient);
    EXPECT_GT(Distance(giant.GetPlace(), start), 50);
    EXPECT_NE(giant.GetTargetId(), 0);
    // Pure damage isn't lessened by armor, so a giant that was unhurt keeps a hundredth of its HP
    // and the fight can end quickly.
    giant.Suffer({.damage = giant.GetMaxHp() * 0.99f, .type = Game::DamageType::Pure}, hero);
    Play(5);
    match.RaiseMegaAncients();  // as their time does, again and again
    EXPECT_TRUE(match.IsOver());
}

TEST_F(MatchTest, TheSameSeedGivesTheSameMatch) {
    const auto play = [](std::uint32_t seed) {
        Match match(MakeBotSetup(), {.seed = seed, .pace = 20});
        while (match.field.now < 30'000) match.Step();
        return match.MakeSnapshot().SerializeAsString();
    };
    const std::string once = play(1);
    // Comparing inside EXPECT_TRUE keeps a failure from printing two binary snapshots.
    EXPECT_TRUE(play(1) == once);
    // Without this, a match that ignored its seed would pass.
    EXPECT_TRUE(play(2) != once);
}

TEST_F(MatchTest, WhoStandsInABushIsSeenOnlyFromInside) {
    Match match(MakeBotSetup());
    Hero &hider = *match.GetHeroes()[0], &seeker = *match.GetHeroes()[5];
    const Engine::Vec2 bush{-2, 8}, beside{-2, 12};
    // Puts both back before each step, as the bots would otherwise walk off. Four steps have to be
    // enough both to notice somebody and to lose sight of him, since the second case follows one
    // in which he was seen.
    const auto isSeen = [&](Engine::Vec2 place, Engine::Vec2 from) {
        for (int i = 0; i < 4; ++i) {  // units look around now and then
            hider.PutAt(place);
            seeker.PutAt(from);
            match.Step();
        }
        return hider.IsSeenBy(seeker.GetFaction());
    };
    EXPECT_TRUE(isSeen(beside, {-2, 15}));
    EXPECT_FALSE(isSeen(bush, beside));
    EXPECT_TRUE(isSeen(bush, bush + Engine::Vec2{1, 0}));
}

TEST_F(MatchTest, WhoKillsTheRaksasaLetsAFriendTransform) {
    Match match(MakeBotSetup());
    Listener listener(match.MakeSnapshot());
    const auto play = [&](int seconds) {
        // Counts on steps of 50 ms, 20 to a second.
        for (int i = 0; i < seconds * 20; ++i) listener.Hear(*match.Step());
    };
    Hero &killer = *match.GetHeroes()[0], &chosen = *match.GetHeroes()[1], &enemy = *match.GetHeroes()[5];
    // Only the killer gets a user here; the other heroes go on acting as bots.
    killer.SetUser(1);
    match.FillJungle();
    play(1);
    const auto& units = match.field.GetUnits();
    const auto boss = std::ranges::find(units, Game::ObjectType::Raksasa, [](auto& unit) { return unit->GetType(); });
    ASSERT_NE(boss, units.end());
    (*boss)->Suffer({.damage = 1e6f, .type = Game::DamageType::Pure}, killer);
    // Two choices that must be refused: by somebody who didn't kill the boss, and by the killer
    // for an enemy. Both name the same hero, so one check covers them.
    match.ChooseRaksatriya(enemy, enemy.GetId());
    match.ChooseRaksatriya(killer, enemy.GetId());
    EXPECT_FALSE(enemy.GetModel().IsRaksatriya());
    const float hp = chosen.GetMaxHp();
    match.ChooseRaksatriya(killer, chosen.GetId());
    EXPECT_TRUE(chosen.GetModel().IsRaksatriya());
    EXPECT_GT(chosen.GetMaxHp(), hp);
    play(1);
    EXPECT_EQ(listener.CompareWith(match.MakeSnapshot()), "");
    chosen.Suffer({.damage = 1e6f, .type = Game::DamageType::Pure}, enemy);
    play(1);
    EXPECT_FALSE(chosen.GetModel().IsRaksatriya());
    EXPECT_EQ(listener.CompareWith(match.MakeSnapshot()), "");
}

/// A match in which one hero is given and all others stay at home.
struct OneHeroMatch {
    // The listener takes its snapshot before the body runs, so users, levels, gold and skills
    // reach it through the first frame. Experience comes before the skills are raised, so that the
    // levels are there by then.
    explicit OneHeroMatch(Game::KsatriyaId id, int mantra = 3) : match(MakeSetup(id, mantra)) {
        for (Hero* each : match.GetHeroes()) each->SetUser(each->GetPlayerIndex() + 1);
        hero.GainExperience(1e6f);
        hero.EarnGold(50'000);
        for (int slot = 0; slot < 3; ++slot) hero.RaiseSkill(slot);
    }
    // Static, because it runs while the match is still being made and no member can be used yet.
    static trivanta::game::BattleSetup MakeSetup(Game::KsatriyaId id, int mantra) {
        trivanta::game::BattleSetup setup = MakeBotSetup();
        setup.mutable_players(0)->set_ksatriya_id(int(id));
        setup.mutable_players(0)->set_mantra_id(mantra);
        return setup;
    }
    // With zero seconds it takes no step but still compares listener and snapshot.
    void Play(double seconds) {
        for (; seconds > 0; seconds -= Battlefield::StepTime / 1000.0) listener.Hear(*match.Step());
        EXPECT_EQ(listener.CompareWith(match.MakeSnapshot()), "");
    }

    Match match;
    Listener listener{match.MakeSnapshot()};
    Hero& hero = *match.GetHeroes()[0];
};

TEST_F(MatchTest, SomeHeroesHaveTwoBodies) {
    using enum Game::KsatriyaId;
    // The first hero takes on another id and stays so until he dies; the second keeps his id,
    // changes only form and skills, and turns back in time.
    const struct {
        Game::KsatriyaId id, other;
        double longest;  // 0: no time ends it
    } rows[] = {{KSA005, KSA005Alter, 0}, {KSA022, KSA022, 9}};
    for (const auto& row : rows) {
        OneHeroMatch one(row.id);
        const auto& model = one.hero.GetModel();
        // A copy, since the slots in the model are replaced while he has the other body.
        const std::vector<int> usual = model.skillSlot;
        one.hero.CastSkill(2, {});
        one.Play(1);
        EXPECT_EQ(model.formId, 1);
        EXPECT_EQ(model.ksatriyaId, row.other);
        EXPECT_NE(model.skillSlot[0], usual[0]);
        // For the second hero this makes ten seconds since the cast, a little past his time; for
        // the first it plays nothing and death ends the form.
        one.Play(row.longest);
        if (row.longest == 0) one.hero.Die(*one.match.GetHeroes()[5]);
        EXPECT_EQ(model.formId, 0);
        EXPECT_EQ(model.ksatriyaId, row.id);
        EXPECT_EQ(model.skillSlot, usual);
    }
}

TEST_F(MatchTest, APlayerHearsThatHisCastIsRefused) {
    OneHeroMatch one(Game::KsatriyaId::KSA003);
    // Both casts come before the same step: the first starts the cooldown and the second is
    // refused, so the next frame must hold exactly one refusal.
    for (int i = 0; i < 2; ++i) one.hero.CastSkill(0, {1, 0});
    const auto isRefusal = [](const auto& event) { return event.has_skill_cancelled(); };
    EXPECT_EQ(std::ranges::count_if(one.match.Step()->event(), isRefusal), 1);
}

TEST_F(MatchTest, OnlySoManyTrapsLieAtATime) {
    OneHeroMatch one(Game::KsatriyaId::KSA003);
    const auto trap = one.hero.FindSkill(0);
    for (int i = 0; i < 5; ++i) {
        // Makes the skill ready again, or the next casts would be refused and too few traps laid
        // to reach the limit.
        trap->cooldownFinishedTimestamp = one.match.field.now;
        one.hero.CastSkill(0, {1, 0});
        one.Play(1.5);
    }
    // Five were laid, so two had to make way.
    EXPECT_EQ(trap->skillEntities.size(), 3);
}

TEST_F(MatchTest, ItemsMakeABetterMantra) {
    const struct {
        int plain, better;
        Game::EquipmentId item;
    } rows[] = {{1, 201, Game::EquipmentId::EQU3105}, {2, 202, Game::EquipmentId::EQU4001}};
    for (const auto& row : rows) {
        OneHeroMatch one({}, row.plain);
        const auto getMantra = [&] { return int(one.hero.FindMantra(0)->mantraId); };
        EXPECT_EQ(getMantra(), row.plain);
        one.hero.Buy(row.item);
        // The mantra is checked after a step, both when the item comes and when it goes.
        one.Play(0.1);
        EXPECT_EQ(getMantra(), row.better);
        // The item just bought is the only one, so it lies in slot 0.
        one.hero.Sell(0);
        one.Play(0.1);
        EXPECT_EQ(getMantra(), row.plain);
    }
}

TEST_F(MatchTest, AJourneyEndsWhereItsTargetWasLast) {
    OneHeroMatch one({}, 1);
    // An id that no unit here is expected to have. Neither such a target nor an enemy may start
    // the journey or its cooldown.
    constexpr int Nobody = 99'999;
    one.hero.CastMantra(0, {}, Nobody);
    one.hero.CastMantra(0, {}, one.match.GetHeroes()[5]->GetId());
    one.Play(0.1);
    EXPECT_EQ(one.hero.FindMantra(0)->cooldownFinishedTimestamp, 0) << "it isn't spent for nothing";
    Soldier& minion =
        Soldier::Enter(one.match.field, Game::MinionId::MNI001, Game::LaneType::Middle, one.hero.GetFaction(), 1, 0);
    minion.PutAt({0, 0});
    one.hero.CastMantra(0, {}, minion.GetId());
    one.Play(0.5);
    // Copied before the minion dies, as it may have walked on from the middle and shouldn't be
    // asked afterwards.
    const Engine::Vec2 last = minion.GetPlace();
    minion.Die(*one.match.GetHeroes()[5]);
    one.Play(5);
    EXPECT_LT(Distance(one.hero.GetPlace(), last), 1);

    one.hero.RefreshMantras();
    one.hero.CastMantra(0, {}, one.match.GetHeroes()[1]->GetId());
    one.Play(0.5);
    one.hero.Steer({1, 0});
    one.Play(4);
    // Holds if no cooldown was begun or if a short one is already over; a full one would still be
    // running.
    EXPECT_LE(one.hero.FindMantra(0)->cooldownFinishedTimestamp, one.match.field.now) << "it was interrupted";
}

TEST_F(MatchTest, ItemsWorkByThemselves) {
    using Game::EquipmentId;
    Match match(MakeBotSetup());
    Hero &hero = *match.GetHeroes()[0], &enemy = *match.GetHeroes()[5];
    const auto shield = [&] { return hero.GetModel().shield.GetValue(); };
    // Brings him down to a given part of his HP. With 1000 at most, 0.5 takes 500 from a healthy
    // hero and 0.2 then takes 300 more. Pure damage makes this exact while no shield is up.
    const auto strike = [&](float partLeft) {
        hero.Suffer({.damage = hero.GetHp() - partLeft * hero.GetMaxHp(), .type = Game::DamageType::Pure}, enemy);
    };
    hero.EarnGold(9000);
    hero.Buy(EquipmentId::EQU2106);
    strike(0.5f);
    EXPECT_EQ(shield(), 0);
    strike(0.2f);
    EXPECT_GT(shield(), 0) << "in need";

    hero.EarnGold(9000);
    hero.Buy(EquipmentId::EQU2208);
    const float before = enemy.GetHp();
    hero.Suffer({.damage = 50, .type = Game::DamageType::Pure}, enemy);
    EXPECT_LT(enemy.GetHp(), before) << "some of it comes back to him";

    hero.EarnGold(9000);
    hero.Buy(EquipmentId::EQU5001);
    // The effect on friends is laid by the steps and not by the purchase, so some have to pass.
    for (int i = 0; i < 25; ++i) match.Step();
    EXPECT_TRUE(match.GetHeroes()[1]->Has(Game::BuffType::BonusGoldFromMinion)) << "a friend beside him";

    const auto trophies = [&] { return hero.Sum(Game::BuffType::AttackDamageModifierStack); };
    hero.EarnGold(9000);
    hero.Buy(EquipmentId::EQU4101);
    match.FillJungle();
    match.Step();
    const auto& units = match.field.GetUnits();
    const auto beast = std::ranges::find(units, Game::ObjectType::Creep, [](auto& unit) { return unit->GetType(); });
    (*beast)->Suffer({.damage = 1e6f, .type = Game::DamageType::Pure}, hero);
    EXPECT_GT(trophies(), 0);
    // Bought while he still carries the first item, so the trophies have to pass from one to the
    // other.
    hero.Buy(EquipmentId::EQU4201);
    EXPECT_GT(trophies(), 0) << "a better item goes on with them";
    const auto& items = hero.GetModel().equipmentList.GetItems();
    // Sell takes a place in the list and not an id, so the item's index is worked out first.
    hero.Sell(int(std::ranges::find(items, EquipmentId::EQU4201) - items.begin()));
    EXPECT_EQ(trophies(), 0);
}

}  // namespace
}  // namespace Peers
