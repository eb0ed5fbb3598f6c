// How missiles fly, and when they end.
#include "game/units/Projectile.h"

#include <gtest/gtest.h>

#include "game/Capabilities.h"
#include "game/units/Building.h"
#include "tests/game/TestBattle.h"

namespace Game::ProjectileTest {

using Engine::Vec2, Engine::Vec3;
using trivanta::game::ObjectNetworkData;

// Keeps a running application with two towers, 10 metres apart. The members are made in the order
// of their declaration, and that order matters: Make registers with the current application, so
// app has to come before the towers.
class ProjectileTest : public testing::Test {
protected:
    // Builds a unit by hand: the model gets its id and place, an object gets the controller class
    // looked up by name, and the two are bound. Registering both with the application is what lets
    // the tests find them by id later.
    template <class T>
    static std::shared_ptr<T> Make(const char* controller, ObjectNetworkData state, int id, Vec2 place) {
        state.set_object_id(id);
        state.mutable_position()->set_position_x(place.x);
        state.mutable_position()->set_position_y(place.y);
        const auto model = MakeModel<T>(state);
        auto& object = Engine::SceneObject::Create(controller);
        object.Add(*Engine::FindClass(controller));
        auto* made = object.Get<Controller<T>>();
        made->Initialize(model);
        Application::Current()->Register(model);
        Application::Current()->Register(*made);
        return model;
    }
    /// From tower 1, which shoots from (0, 3, 0).
    std::shared_ptr<ProjectileModel> Fire(int targetId, int speed = 1000) {
        // Every missile has id 3, which is the one that Fly and GetPlace look up. The tests
        // therefore finish one missile before they fire the next.
        ObjectNetworkData state;
        state.set_owner_id(1);
        state.set_target_id(targetId);
        state.set_projectile_speed(speed);
        return Make<ProjectileModel>("Game::ProjectileController", state, 3, {});
    }
    static void Fly(float seconds) {
        // Moves the missile alone, in one step however long the time is, so nothing else in the
        // battle advances with it.
        Engine::As<IUpdate>(Application::Current()->GetController(3))->Update(0, seconds);
    }
    static Vec3 GetPlace() {
        return Engine::As<Engine::Component>(Application::Current()->GetController(3))->GetTransform().GetPosition();
    }

    Engine::App app;
    TestBattle& battle = TestBattle::Make();
    const std::shared_ptr<TowerModel> owner = Make<TowerModel>("Game::TowerController", {}, 1, {});
    const std::shared_ptr<TowerModel> target = Make<TowerModel>("Game::TowerController", {}, 2, {0, 10});
    // The target stands at (0, 10) on the ground, which is z = 10 in space, and towers are hit at
    // a height of 1.35.
    const Vec3 aim{0, 1.35f, 10};
};

TEST_F(ProjectileTest, FliesWholeMetresASecondAndEndsAtItsTarget) {
    const auto missile = Fire(2);
    EXPECT_EQ(GetPlace(), Vec3(0, 3, 0));
    // Speeds are in hundredths of a metre and are cut to whole metres a second: 1550 flies 15, 99
    // stands still, and a negative speed doesn't fly backwards.
    for (const auto& [speed, metres] : {std::pair{1550, 15}, {250, 2}, {99, 0}, {-500, 0}}) {
        const float before = Length(aim - GetPlace());
        missile->projectileSpeed = speed;
        Fly(0.1f);
        EXPECT_NEAR(before - Length(aim - GetPlace()), 0.1f * static_cast<float>(metres), 1e-5f) << speed;
    }
    // The model follows the object on each step, with the place on the ground and the height kept
    // apart.
    EXPECT_EQ(missile->position, ToGround(GetPlace()));
    EXPECT_EQ(missile->height, GetPlace().y);
    EXPECT_FALSE(missile->IsDestroyed());

    missile->projectileSpeed = 1000;
    // Two seconds at 10 metres a second are 20 metres, far more than the 8.4 that are left, yet
    // the missile has to stop at the target and not beyond it.
    Fly(2);
    EXPECT_TRUE(missile->IsDestroyed());
    EXPECT_EQ(missile->position, Vec2(0, 10));
}

TEST_F(ProjectileTest, FliesOnToWhereItsTargetWas) {
    auto* tower = battle.GetController(2);
    const auto first = Fire(2);
    // Taking its own state again in flight must not keep the missile from noticing the death of
    // its target.
    first->SynchronizeModel(ObjectNetworkData(first->GenerateObjectNetworkData()));
    Engine::As<IDeath>(tower)->Die(0, nullptr);
    EXPECT_EQ(first->targetId, 0);
    // The dead tower moves away, but the missile keeps to the old place: 5 metres after this half
    // second, and past the 10.1 metres of the way after one more.
    Engine::As<IPosition>(tower)->SetPosition({50, 0}, 0);
    Fly(0.5f);
    EXPECT_FALSE(first->IsDestroyed());
    Fly(1);
    EXPECT_TRUE(first->IsDestroyed());
    EXPECT_EQ(first->position, Vec2(0, 10));

    // The target now stands at (50, 0), about 50 metres away. Four seconds at 10 metres a second
    // don't get there, six do.
    const auto second = Fire(2);
    target->Destroy();
    app.Run(0.1);  // its memory goes
    Fly(4);
    EXPECT_FALSE(second->IsDestroyed());
    Fly(2);
    EXPECT_TRUE(second->IsDestroyed());
    EXPECT_EQ(second->position, Vec2(50, 0));
}

TEST_F(ProjectileTest, EndsAtOnceWithoutAnOwnerOrATarget) {
    // No unit has id 9, so there is no place to fly to and the missile ends where it started.
    const auto aimless = Fire(9);
    Fly(0.1f);
    EXPECT_TRUE(aimless->IsDestroyed());
    EXPECT_EQ(aimless->position, Vec2(0, 0));

    // The target is still there, so the missing owner alone ends this one.
    owner->Destroy();
    const auto orphan = Fire(2);
    Fly(0.1f);
    EXPECT_TRUE(orphan->IsDestroyed());
    EXPECT_EQ(orphan->position, Vec2(0, 0));
}

TEST_F(ProjectileTest, ReachesAWideTargetSooner) {
    Make<MegaAncientModel>("Game::MegaAncientController", {}, 4, {0, 10});
    // At a speed of 100, one metre a second, seconds and metres are the same number, so the flight
    // stops the given distance short of the goal. The results put the reach at 0.1 metres for a
    // tower and 1 metre for the mega ancient.
    const auto isOverWithin = [this](int targetId, float distance) {
        const auto missile = Fire(targetId, 100);
        const Vec3 goal = Engine::As<IProjectileTarget>(battle.GetController(targetId))->GetTargetPosition();
        Fly(Length(goal - GetPlace()) - distance);
        const bool isOver = missile->IsDestroyed();
        // Clears the way for the next missile, which takes the same id.
        missile->Destroy();
        return isOver;
    };
    EXPECT_FALSE(isOverWithin(2, 0.11f));
    EXPECT_TRUE(isOverWithin(2, 0.09f));
    EXPECT_FALSE(isOverWithin(4, 1.01f));
    EXPECT_TRUE(isOverWithin(4, 0.99f));
}

}  // namespace Game::ProjectileTest
