/*
 * Checks the searches that go through physics: circles, boxes, the nearest and the best target,
 * the owner of a skill, and triggers that report who comes and goes. Targets need a collider and
 * the right layer to be found, which Place gives them. Places are in world units, while ranges are
 * in hundredths of them, so 300 reaches 3 units. Triggers report only as the app runs, so those
 * tests move the bodies, run it and then read what was heard.
 */
#include "game/targeting/Target.h"

#include <gmock/gmock.h>

#include "engine/core/Log.h"
#include "engine/scene/Transform.h"
#include "game/targeting/OwnerFinder.h"
#include "game/targeting/Trigger.h"
#include "tests/game/TestTarget.h"

namespace Game::TargetTest {

using testing::ElementsAre;
using testing::IsEmpty;

// Puts no condition on side, type or state.
constexpr auto Everybody = ObjectFilterFlag::None;

class TargetTest : public testing::Test {
protected:
    /// With a body of 0.5 on the targets' layer.
    TestTarget& Place(int objectId, Engine::Vec2 place, ObjectType type = ObjectType::Minion,
                      Faction faction = Faction::TeamB) {
        TestTarget& target = TestTarget::Make(objectId, type, faction, place);
        target.GetObject().SetLayer(Engine::LayerOf("Object"));
        // The transform is set as well as the place given to Make, because physics looks for the
        // collider where the transform is.
        target.GetObject().GetTransform().SetPosition(FromGround(place));
        target.GetObject().Add<Engine::SphereCollider>();
        return target;
    }
    Engine::App app;
    TestBattle& battle = TestBattle::Make();
};

TEST_F(TargetTest, FindsWhatStandsInACircleOrABox) {
    TestTarget& near = Place(1, {0, 1});
    TestTarget& ahead = Place(2, {0, 6});
    TestTarget& aside = Place(3, {6, 0});
    EXPECT_THAT(Target::GetAll<IDamageable>({}, 300, Faction::TeamA, Everybody, false), ElementsAre(&near));
    EXPECT_THAT(Target::GetAll<IDamageable>({}, 600, Faction::TeamA, Everybody, false, 2), ElementsAre(&near, &aside));
    EXPECT_THAT(Target::GetAll<IHp>({}, 600, Faction::TeamA, ObjectFilterFlag::Ally, false), IsEmpty());
    // The box is 1 wide and 12 long and points along the second axis at angle 0, so aside stays
    // out.
    EXPECT_THAT(Target::GetAll<IHp>({}, 0, 100, 1200, Faction::TeamA, Everybody, false), ElementsAre(&near, &ahead));
    // Turned by 90 degrees the box points at aside. Near's body begins 0.5 off that axis, outside
    // a box only 0.4 wide.
    EXPECT_THAT(Target::GetAll<IHp>({}, 90, 40, 1200, Faction::TeamA, Everybody, false), ElementsAre(&aside));
    EXPECT_EQ(Target::GetNearest<IPosition>({1, 6}, 9000, Faction::TeamA, Everybody, false), &ahead);

    // Priority 1 takes the least hp, so ahead now wins though near is closer.
    ahead.hp = 1;
    EXPECT_EQ(Target::GetWithPriority({}, 900, Faction::TeamA, ObjectFilterFlag::Enemy, false,
                                      AttackButtonType::MinionCreep, 1, true),
              &ahead);
}

TEST_F(TargetTest, AQueryGrowsItsBuffer) {
    for (int i = 1; i <= 64; ++i) Place(i, {});
    Engine::Log::Capture log;
    EXPECT_EQ(Target::GetAll<IObject>({}, 100, Faction::TeamA, Everybody, false).size(), 64);
    EXPECT_EQ(Target::GetAll<IObject>({}, 100, Faction::TeamA, Everybody, false).size(), 64);
    // Two queries but one line: the buffer grown by the first is kept for the second.
    EXPECT_THAT(log.Lines(), ElementsAre("CapacityMiss 64"));
}

class Skill : public TestUnit<IOwned> {
public:
    // Not owned; the test sets it to a unit that outlives its use here.
    IObject* owner = nullptr;
    IObject* GetOwner() const override { return owner; }
};

TEST_F(TargetTest, ASkillBelongsToItsUnit) {
    TestTarget& hero = Place(1, {});
    const auto model = MakeTestModel(2);
    // Built step by step, so that the owner can be asked for between Initialize and Register.
    Skill& skill = Engine::SceneObject::Create("skill").Add<Skill>();
    skill.Initialize(model);
    skill.owner = &hero;
    EXPECT_EQ(OwnerFinder::Find(&skill), &skill);  // not registered yet
    battle.Register(skill);
    EXPECT_EQ(OwnerFinder::Find(&skill), &hero);
    // A unit without an owner of its own resolves to itself.
    EXPECT_EQ(OwnerFinder::Find(&hero), &hero);
    EXPECT_EQ(OwnerFinder::Find(nullptr), nullptr);
}

TEST_F(TargetTest, ATriggerLetsEverybodyThroughItsAreasWhicheverCameFirst) {
    Engine::SceneObject& bush = Engine::SceneObject::Create("bush");
    Trigger& trigger = bush.Add<Trigger>();
    // The collider comes after the trigger here and before it in the next test; Initialize must
    // turn it into a trigger area either way.
    auto& area = bush.Add<Engine::BoxCollider>();
    trigger.Initialize(ObjectFilterFlag::None, Faction::TeamA, 700);
    EXPECT_TRUE(area.IsTrigger());
}

TEST_F(TargetTest, ATriggerTellsWhoComesAndGoes) {
    std::vector<std::string> heard;
    Engine::SceneObject& tower = Engine::SceneObject::Create("tower");
    auto& area = tower.Add<Engine::SphereCollider>();
    Trigger& trigger = tower.Add<Trigger>();
    trigger.Initialize(ObjectFilterFlag::EnemyKsatriya, Faction::TeamA, 700);
    // 700 hundredths are 7 units, and the area gets 0.05 more.
    EXPECT_FLOAT_EQ(area.GetRadius(), 7.05f);
    // The inner lambda copies what, since it runs long after tell has returned, but refers to
    // heard, which lives as long as the test.
    const auto tell = [&](Engine::Event<IObject&>& event, const char* what) {
        event.Add(&battle,
                  [&heard, what](IObject& who) { heard.push_back(fmt::format("{} {}", who.GetObjectId(), what)); });
    };
    tell(trigger.TriggerEnterEvent, "enters");
    tell(trigger.TriggerEnterAllyEvent, "is an ally");
    tell(trigger.TriggerEnterEnemyEvent, "is an enemy");
    tell(trigger.TriggerExitEvent, "leaves");
    tell(trigger.TriggerExitAllyEvent, "was an ally");
    tell(trigger.TriggerExitEnemyEvent, "was an enemy");

    TestTarget& enemy = Place(1, {20, 0}, ObjectType::Ksatriya);
    TestTarget& ally = Place(2, {20, 0}, ObjectType::Ksatriya, Faction::TeamA);
    // Moves both units, runs the app long enough for contacts to be noticed, and hands over what
    // was heard, leaving the list empty for the next move.
    const auto moveTo = [&](Engine::Vec2 place) {
        for (TestTarget* each : {&enemy, &ally}) each->GetObject().GetTransform().SetPosition(FromGround(place));
        app.Run(0.1);
        return std::exchange(heard, {});
    };
    EXPECT_THAT(moveTo({20, 0}), IsEmpty());
    // The ally arrives too, but the filter wants enemy heroes, so it neither raises an enter event
    // nor joins the contacted objects.
    EXPECT_THAT(moveTo({3, 0}), ElementsAre("1 enters", "1 is an enemy"));
    EXPECT_THAT(trigger.GetContactedObjects(), ElementsAre(Engine::Ref<IObject>(&enemy)));
    // Leaving is not filtered: the ally, never announced on its way in, is told on its way out.
    EXPECT_THAT(moveTo({20, 0}), ElementsAre("1 leaves", "1 was an enemy", "2 leaves", "2 was an ally"));
    moveTo({3, 0});
    enemy.GetModel().Destroy();
    app.Run(0.1);
    // A unit destroyed inside the area drops out without having left it.
    EXPECT_THAT(trigger.GetContactedObjects(), IsEmpty());

    // Room for two hits, so that a count of 1 really means one.
    std::array<Engine::Collider*, 2> hits{};  // areas are found by their layer
    ASSERT_EQ(Engine::Physics::OverlapSphere({}, 0.1f, hits, Engine::MaskOf("Trigger")), 1);
    EXPECT_EQ(Trigger::GetTrigger(hits[0]->GetObject()), &trigger);
    trigger.SetEnabled(false);
    EXPECT_EQ(Trigger::GetTrigger(tower), nullptr);
}

}  // namespace Game::TargetTest
