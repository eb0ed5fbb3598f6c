/*
 * Checks how candidates are sifted and ranked before something is aimed at them. The first test
 * passes single objects through the filter as TeamA sees them, the second picks by angle and by
 * distance to a line, and the third picks an attack's target by button, priority and state. The
 * tests change their targets as they go, so later expectations rest on the earlier changes.
 */
#include "game/targeting/ObjectFilter.h"

#include <gmock/gmock.h>

#include "game/targeting/ObjectTypeExt.h"
#include "game/targeting/Priority.h"
#include "tests/game/TestTarget.h"

namespace Game::ObjectFilterTest {

using enum ObjectFilterFlag;

class ObjectFilterTest : public testing::Test {
protected:
    // TeamA is the side that asks, so Ally means TeamA and Enemy covers TeamB and, as the creep
    // shows, Neutral.
    bool Passes(ObjectFilterFlag filter, IObject& candidate, bool ignoreUntargetable = false) {
        return ObjectFilter::FilterObject(filter, &candidate, Faction::TeamA, ignoreUntargetable);
    }
    Engine::App app;
    TestBattle& battle = TestBattle::Make();
};

// Has no capability beyond those of a plain unit, so it shows what a filter does when an object
// cannot answer its question.
class Thing : public TestUnit<> {};

TEST_F(ObjectFilterTest, AsksOnlyWhatOneOfSeveralFlagsSays) {
    TestTarget& enemyHero = TestTarget::Make(1, ObjectType::Ksatriya, Faction::TeamB);
    TestTarget& allyTower = TestTarget::Make(2, ObjectType::Tower, Faction::TeamA);
    TestTarget& creep = TestTarget::Make(3, ObjectType::Creep, Faction::Neutral);
    const auto missileModel = MakeTestModel(4, Faction::TeamB);
    missileModel->type = ObjectType::Projectile;
    Thing& missile = MakeUnit<Thing>(missileModel);

    struct Case {
        ObjectFilterFlag filter;
        bool hero, tower, creep, missile;
    };
    // Several flags of one group widen the choice: FactionFilter lets both sides through. Flags of
    // different groups narrow it: EnemyKsatriya wants side and type together. A group with all its
    // types set excludes none of these, so TypeFilter | Ally comes down to Ally.
    for (const Case& each : std::initializer_list<Case>{
             {None, true, true, true, true},
             {Enemy, true, false, true, true},
             {FactionFilter, true, true, true, true},
             {Attacking, true, false, true, true},
             {EnemyKsatriya, true, false, false, false},
             {AllyBuilding, false, true, false, false},
             {TypeFilter | Ally, false, true, false, false},
             {Alive, true, true, true, true},
             {Dead, false, false, false, false},
             {DoAFilter, true, true, true, true},
         }) {
        EXPECT_EQ(Passes(each.filter, enemyHero), each.hero) << TextOf(each.filter);
        EXPECT_EQ(Passes(each.filter, allyTower), each.tower) << TextOf(each.filter);
        EXPECT_EQ(Passes(each.filter, creep), each.creep) << TextOf(each.filter);
        EXPECT_EQ(Passes(each.filter, missile), each.missile) << TextOf(each.filter);
    }

    enemyHero.dead = true;
    EXPECT_TRUE(Passes(Dead, enemyHero));
    EXPECT_FALSE(Passes(Alive, enemyHero));
    creep.visible = false;
    EXPECT_FALSE(Passes(Visible, creep));
    // The missile has no visibility to ask about, and it passes.
    EXPECT_TRUE(Passes(Visible, missile));
    creep.untargetable = true;
    EXPECT_FALSE(Passes(None, creep));
    // The creep is still invisible here, but None does not ask about that; only being untargetable
    // stood in its way.
    EXPECT_TRUE(Passes(None, creep, true));
    allyTower.GetModel().Destroy();
    // An object whose model is destroyed fails even the empty filter, as null does below.
    EXPECT_FALSE(Passes(None, allyTower));
    EXPECT_FALSE(ObjectFilter::FilterObject(None, nullptr, Faction::TeamA, true));
}

TEST_F(ObjectFilterTest, FindsWhatLiesBestToAnAim) {
    TestTarget& near = TestTarget::Make(1, ObjectType::Minion, Faction::TeamB, {1, 1});
    TestTarget& ahead = TestTarget::Make(2, ObjectType::Minion, Faction::TeamB, {3, 9});
    const std::vector<IDamageable*> units{&near, &ahead};
    // Seen from the origin along {0, 1}, near is 45 degrees off and ahead about 18. So ahead wins
    // within 90 degrees, and nobody is left within 5.
    EXPECT_EQ(ObjectFilter::FindClosestAngle(units, {}, {0, 1}, 90), &ahead);
    EXPECT_EQ(ObjectFilter::FindClosestAngle(units, {}, {0, 1}, 5), nullptr);
    // {3, 9} lies exactly along {1, 3}, so a limit of 0 still lets it in: the limit is inclusive.
    EXPECT_EQ(ObjectFilter::FindClosestAngle(units, {}, {1, 3}, 0), &ahead);
    // Near is 1 away from the segment; ahead is 5 away, measured from the segment's end at {0, 5}.
    EXPECT_EQ(ObjectFilter::FindCenter(units, {}, {0, 5}), &near);
    EXPECT_DOUBLE_EQ(ObjectFilter::FindDistanceToSegment({3, 9}, {0, 0}, {0, 5}), 5);
    // A segment of no length counts as a point, with no division by zero.
    EXPECT_DOUBLE_EQ(ObjectFilter::FindDistanceToSegment({3, 4}, {0, 0}, {0, 0}), 5);
}

TEST_F(ObjectFilterTest, AnAttackTakesTheBestTarget) {
    TestTarget& minion = TestTarget::Make(1, ObjectType::Minion, Faction::TeamB, {1, 0}, 10, 100);
    TestTarget& hero = TestTarget::Make(2, ObjectType::Ksatriya, Faction::TeamB, {5, 0}, 90, 100);
    TestTarget& twin = TestTarget::Make(3, ObjectType::Ksatriya, Faction::TeamB, {4, 0}, 900, 1000);
    TestTarget& tower = TestTarget::Make(4, ObjectType::Tower, Faction::TeamB, {9, 0}, 5, 0);
    // The null among the candidates has to be skipped.
    const auto choose = [&](AttackButtonType prioritize, int targetPriority, bool only = false) {
        return Priority::Get({&minion, &hero, nullptr, &twin, &tower}, {}, Faction::TeamA, only, prioritize,
                             targetPriority, true);
    };
    EXPECT_EQ(choose(AttackButtonType::Ksatriya, 0), &twin);  // both at 90 %: the nearer one
    // Priority 1 goes by plain hp, 90 against 900, where priority 0 went by the share of the
    // maximum.
    EXPECT_EQ(choose(AttackButtonType::Ksatriya, 1), &hero);
    EXPECT_EQ(choose(AttackButtonType::Ksatriya, 5), &twin);
    EXPECT_EQ(choose(AttackButtonType::MinionCreep, 0), &minion);
    EXPECT_EQ(choose(AttackButtonType::Building, 0), &tower);
    minion.dead = true;
    EXPECT_EQ(choose(AttackButtonType::MinionCreep, 1, true), nullptr);
    // Without a minion the choice falls back to the other types, unless only is set; the tower has
    // the least hp, 5.
    EXPECT_EQ(choose(AttackButtonType::MinionCreep, 1), &tower);
    tower.untargetable = true;
    twin.visible = false;
    // The minion is dead, the tower untargetable and the twin invisible, which leaves the hero.
    EXPECT_EQ(choose(AttackButtonType::Building, 5), &hero);
}

}  // namespace Game::ObjectFilterTest
