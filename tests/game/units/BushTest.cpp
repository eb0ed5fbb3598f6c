// Which sides see into a bush.
#include "game/units/Bush.h"

#include <gtest/gtest.h>

#include "engine/physics/Collider.h"
#include "game/Capabilities.h"
#include "tests/game/TestBattle.h"

namespace Game::BushTest {

using Engine::SphereCollider;

// A unit that can hide and die, with as little behaviour as the interfaces allow. IsDead stays
// false even after Die, so the bush can learn of a death only from the Death event.
class Hider : public TestUnit<IBushUser, IDeath> {
public:
    bool SeenBy(Faction) const override { return true; }
    void Seen(Faction) override {}
    void Unseen(Faction) override {}
    void EnterBush() override {}
    void ExitBush() override {}
    bool IsDead() const override { return false; }
    void Die(int timeStamp, IObject* source) override { Death.Raise(*this, source, timeStamp); }
};

class BushTest : public testing::Test {
protected:
    BushTest() {
        // The area is added first, so that it is there when OnCreated runs.
        bush.GetObject().Add<SphereCollider>().SetRadius(2);
        bush.OnCreated();
    }
    // Hiders start at the origin, inside the bush's radius of 2, and count as inside after the
    // next Step.
    Hider& MakeHider(int id, Faction faction) {
        Hider& hider = MakeUnit<Hider>(MakeTestModel(id, faction));
        hider.GetObject().Add<SphereCollider>();
        return hider;
    }
    void Step() { app.Run(0.04); }

    // Declared first, so that the app exists before the battle and the bush are created.
    Engine::App app;
    TestBattle& battle = TestBattle::Make();
    Bush& bush = Engine::SceneObject::Create("bush").Add<Bush>();
};

TEST_F(BushTest, ASideSeesInWhileOneOfItsUnitsIsInsideAndAlive) {
    Hider& walker = MakeHider(1, Faction::TeamA);
    Hider& victim = MakeHider(2, Faction::TeamA);
    victim.GetObject().Add<SphereCollider>();  // enters twice
    Hider& removed = MakeHider(3, Faction::TeamB);
    Step();
    EXPECT_TRUE(bush.SeenBy(Faction::TeamA));
    EXPECT_TRUE(bush.SeenBy(Faction::TeamB));
    EXPECT_FALSE(bush.SeenBy(Faction::Neutral));

    removed.GetModel().Destroy();
    // No Step in between: a destroyed unit stops counting at once.
    EXPECT_FALSE(bush.SeenBy(Faction::TeamB));

    walker.GetTransform().SetPosition({9, 0, 0});
    Step();
    // The walker has left, but the victim still sees for TeamA.
    EXPECT_TRUE(bush.SeenBy(Faction::TeamA));
    victim.Die(0, nullptr);
    // One death ends both of the victim's entries, though its body has not moved, and the bush
    // lets go of its Death event.
    EXPECT_FALSE(bush.SeenBy(Faction::TeamA));
    EXPECT_FALSE(victim.Death.HasHandlers());

    walker.GetTransform().SetPosition({});
    Step();
    EXPECT_TRUE(bush.SeenBy(Faction::TeamA));
}

TEST_F(BushTest, IsFoundWhileItIsOn) {
    EXPECT_EQ(Bush::GetBush(bush.GetObject()), &bush);
    // An object without a bush gives null, and so does one whose bush is switched off.
    EXPECT_EQ(Bush::GetBush(battle.GetObject()), nullptr);
    bush.SetEnabled(false);
    EXPECT_EQ(Bush::GetBush(bush.GetObject()), nullptr);
}

}  // namespace Game::BushTest
