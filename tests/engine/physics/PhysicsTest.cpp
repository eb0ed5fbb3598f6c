/*
 * Checks what overlap queries and triggers report about colliders in a scene. Helpers put
 * colliders on named objects and turn hits back into names, which the tests compare in order.
 * Queries must see a change at once, with no frame run in between. Entrances into a trigger are
 * told while the app runs, and a watcher on the trigger's object writes them down together with
 * the exits. The App is made before any object.
 */
#include "engine/physics/Physics.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/core/App.h"
#include "engine/physics/Collider2D.h"
#include "engine/scene/RectTransform.h"
#include "engine/scene/Scene.h"

namespace Engine::PhysicsTest {

using testing::ElementsAre;
using testing::IsEmpty;

template <class T>
T& AddCollider(std::string name, Vec3 place, SceneObject* parent = nullptr) {
    SceneObject& object = SceneObject::Create(std::move(name), parent);
    object.GetTransform().SetPosition(place);
    return object.Add<T>();
}

// Looks at the first count entries alone, as those behind them are still null.
std::vector<std::string> NamesOf(std::span<Collider*> hits, int count) {
    std::vector<std::string> names;
    for (Collider* hit : hits.first(static_cast<std::size_t>(count))) names.push_back(hit->GetObject().GetName());
    return names;
}

std::vector<std::string> InCircle(Vec3 center, float radius, LayerMask layers = AllLayers,
                                  Physics::Triggers triggers = Physics::Triggers::Include) {
    std::array<Collider*, 8> hits{};
    return NamesOf(hits, Physics::OverlapSphere(center, radius, hits, layers, triggers));
}

TEST(Physics, QueriesFollowWhatHasJustChanged) {
    App app;
    SceneObject& camp = SceneObject::Create("camp");
    auto& ball = AddCollider<SphereCollider>("ball", {0, 5, 0}, &camp);  // heights don't count
    auto& other = AddCollider<SphereCollider>("other", {1, 0, 0});
    EXPECT_THAT(InCircle({0, 0, 0}, 1), ElementsAre("ball", "other"));
    // Two colliders are in reach but there is room for one: the query stops at the end of the
    // array and counts what it stored.
    std::array<Collider*, 1> small{};
    EXPECT_EQ(Physics::OverlapSphere({0, 0, 0}, 1, small), 1);

    // Moves the child along with its parent.
    camp.GetTransform().SetPosition({10, 0, 0});
    EXPECT_THAT(InCircle({0, 0, 0}, 1), ElementsAre("other"));
    EXPECT_THAT(InCircle({10, 0, 0}, 0.1f), ElementsAre("ball"));
    // The ball is 10 away, and its 9 with the circle's 1 just bridge that.
    ball.SetRadius(9);
    EXPECT_THAT(InCircle({0, 0, 0}, 1), ElementsAre("ball", "other"));
    ball.SetRadius(0.5f);
    // The scale of the parent counts too: 18 times 0.5 is a radius of 9 again.
    camp.GetTransform().SetLocalScale(18);
    EXPECT_THAT(InCircle({0, 0, 0}, 1), ElementsAre("ball", "other"));
    camp.GetTransform().SetLocalScale(1);
    // With false the ball keeps its local place, which is straight above its new parent, and
    // heights don't count.
    ball.GetObject().SetParent(&other.GetObject(), false);
    EXPECT_THAT(InCircle({1, 0, 0}, 0.1f), ElementsAre("ball", "other"));
    other.GetTransform().SetPosition({-20, 0, 0});
    EXPECT_THAT(InCircle({-20, 0, 0}, 0.1f), ElementsAre("ball", "other"));

    const Ref<SphereCollider> copy = Instantiate(Ref<SphereCollider>(&ball), {3, 0, 3}, Quat::Identity());
    EXPECT_THAT(InCircle({3, 0, 3}, 0.1f), ElementsAre("ball"));
    // Gone from queries at once, before any frame has run.
    Destroy(copy);
    EXPECT_THAT(InCircle({3, 0, 3}, 0.1f), IsEmpty());
    // Switches off the ball too, as it is now a child of this object.
    other.GetObject().SetActive(false);
    EXPECT_THAT(InCircle({-20, 0, 0}, 0.1f), IsEmpty());
}

TEST(Physics, LayersAndTriggersCanBeLeftOut) {
    App app;
    AddCollider<SphereCollider>("unit", {0, 0, 0}).GetObject().SetLayer(LayerOf("Object"));
    auto& area = AddCollider<SphereCollider>("area", {0, 0, 0});
    area.GetObject().SetLayer(LayerOf("Trigger"));
    area.SetTrigger(true);
    EXPECT_THAT(InCircle({}, 1, MaskOf("Trigger")), ElementsAre("area"));
    EXPECT_THAT(InCircle({}, 1, MaskOf("Object") | MaskOf("Trigger")), ElementsAre("unit", "area"));
    // The mask lets both in, so it is the trigger flag that keeps the area out.
    EXPECT_THAT(InCircle({}, 1, AllLayers, Physics::Triggers::Ignore), ElementsAre("unit"));
}

TEST(Physics, ShapesMeetWhereTheyShould) {
    App app;
    auto& plate = AddCollider<BoxCollider>("plate", {0, 0, 0});
    plate.SetSize({2, 1, 10});
    // The plate now covers x from -5 to 5 and z from -1 to 1.
    plate.GetTransform().SetEuler({0, 90, 0});  // its length along x
    auto& pole = AddCollider<CapsuleCollider>("pole", {0, 0, 20});
    pole.SetHeight(10);
    auto& log = AddCollider<CapsuleCollider>("log", {0, 0, 40});
    log.SetHeight(10);
    // Covers z from 35 to 45.
    log.GetTransform().SetEuler({90, 0, 0});  // lies along z

    // A box to ask with, given by half its size and its turn in degrees, and the names it should
    // hit.
    struct Case {
        Vec3 center, halfSize;
        float yaw;
        std::vector<std::string> hits;
    };
    // Pairs just inside and just outside: from x = 5.5 a half size of 0.6 reaches 4.9, within the
    // plate's edge at 5, while 0.4 ends at 5.1. The corner at (4.9, 0.9) lies inside the plate;
    // turned by 45 degrees, the box has a flat side 0.6 from its center facing the plate's corner,
    // which is 0.71 away. From z = 21 the box ends at 20.6 or 20.4, on either side of the pole's
    // surface.
    const Case cases[] = {
        {{5.5f, 0, 0}, {0.6f, 1, 0.1f}, 0, {"plate"}},
        {{5.5f, 0, 0}, {0.4f, 1, 0.1f}, 0, {}},
        {{0, 0, 1.5f}, {0.1f, 1, 0.6f}, 0, {"plate"}},
        {{0, 0, 1.5f}, {0.6f, 1, 0.1f}, 0, {}},
        {{0, 0, 1.5f}, {0.6f, 1, 0.1f}, 90, {"plate"}},
        {{5.5f, 0, 1.5f}, {0.6f, 1, 0.6f}, 0, {"plate"}},  // corner in corner
        {{5.5f, 0, 1.5f}, {0.6f, 1, 0.6f}, 45, {}},
        {{0, 0, 21}, {1, 1, 0.4f}, 0, {}},
        {{0, 0, 21}, {1, 1, 0.6f}, 0, {"pole"}},
        {{0, 0, 44}, {0.1f, 1, 0.1f}, 0, {"log"}},
        {{1, 0, 44}, {0.4f, 1, 0.1f}, 0, {}},
    };
    for (const Case& c : cases) {
        std::array<Collider*, 4> hits{};
        const int count = Physics::OverlapBox(c.center, c.halfSize, c.yaw, hits);
        EXPECT_EQ(NamesOf(hits, count), c.hits) << c.center.x << ' ' << c.center.z << " yaw " << c.yaw;
    }
}

TEST(Physics, ABoxTouchesWhatStandsOnACanvas) {
    App app;
    const Ref<SceneObject> canvas = Instantiate(Ref(&SceneObject::CreateTemplate("canvas", true)));
    SceneObject& board = SceneObject::Create("board", canvas.Get());
    board.GetTransform().SetLocalScale(0.01f);
    SceneObject& prize = SceneObject::Create("prize", &board);
    prize.GetRect()->SetSizeDelta({400, 100});  // 4 by 1 in the world
    prize.GetRect()->SetAnchoredPosition({1000, 0});
    auto& collider = prize.Add<Collider2D>();
    // Asks with a long, thin box, so that its angle decides what it reaches.
    const auto touches = [](Vec2 center, float angle) {
        return Physics::FindTouched2D(center, {3, 0.2f}, angle) != nullptr;
    };
    // The prize lies around (10, 0), since 1000 is scaled by 0.01 as well, and reaches 0.5 up and
    // down.
    EXPECT_TRUE(touches({10, 0}, 0));
    EXPECT_FALSE(touches({10, 1}, 0));
    EXPECT_TRUE(touches({10, 1}, 90));
    // At 45 degrees the lower end of the box points left, into the prize's corner near (12, 0.5);
    // at -45 it points right, away from it.
    EXPECT_TRUE(touches({13, 1.3f}, 45));
    EXPECT_FALSE(touches({13, 1.3f}, -45));
    // Upright, the prize reaches 2 up and down and so meets the box at height 1.
    prize.GetTransform().SetLocalEuler({0, 0, 90});
    EXPECT_TRUE(touches({10, 1}, 0));
    // Replaces the size taken from the rectangle: 100 by 100 is 1 by 1 in the world, too low
    // again.
    collider.SetSize({100, 100});
    EXPECT_FALSE(touches({10, 1}, 0));
    prize.SetActive(false);
    EXPECT_FALSE(touches({10, 0}, 0));
}

// Writes down who came (+) and went (-), in the order in which it was told.
class Watcher : public Component {
public:
    std::vector<std::string> heard;

protected:
    void OnTriggerEntered(Collider& other) override { heard.push_back("+" + other.GetObject().GetName()); }
    void OnTriggerExited(Collider& other) override { heard.push_back("-" + other.GetObject().GetName()); }
};
ENGINE_COMPONENT(Watcher);

// A trigger of radius 2 at the origin, with a watcher on the same object. The app is the first
// member, because making the colliders needs it.
class Trigger : public testing::Test {
protected:
    Trigger() {
        trigger.SetTrigger(true);
        trigger.SetRadius(2);
    }
    // Lets the physics run for a moment, then returns what was heard and empties the list, so each
    // check sees just the news since the last.
    std::vector<std::string> Heard() {
        app.Run(0.05);
        return std::exchange(watcher.heard, {});
    }

    App app;
    SphereCollider& trigger = AddCollider<SphereCollider>("trigger", {0, 0, 0});
    Watcher& watcher = trigger.GetObject().Add<Watcher>();
};

TEST_F(Trigger, TellsWhoComesAndGoesHoweverTheyDo) {
    auto& a = AddCollider<SphereCollider>("a", {0, 0, 1});
    auto& b = AddCollider<SphereCollider>("b", {9, 0, 0});
    // A trigger inside another trigger isn't told.
    AddCollider<SphereCollider>("triggerToo", {1, 0, 0}).SetTrigger(true);
    EXPECT_THAT(Heard(), ElementsAre("+a"));
    b.GetTransform().SetPosition({2, 0, 0});
    // Both change places within one step: a ends 3 away, outside the radius of 2 even with its own
    // size, and b comes in.
    a.GetTransform().SetPosition({0, 0, 3});
    EXPECT_THAT(Heard(), ElementsAre("-a", "+b"));
    trigger.SetRadius(4);
    EXPECT_THAT(Heard(), ElementsAre("+a"));
    a.GetObject().SetActive(false);
    // Told at once, without running the app. The list isn't emptied here, so this "-a" appears
    // again in the next check.
    EXPECT_THAT(watcher.heard, ElementsAre("-a"));
    a.GetObject().SetActive(true);
    Destroy(&b);
    EXPECT_THAT(Heard(), ElementsAre("-a", "-b", "+a"));
    // The watcher sits on the object being switched off and still hears that a has left.
    trigger.GetObject().SetActive(false);
    EXPECT_THAT(Heard(), ElementsAre("-a"));
    // Coming back, the trigger tells anew of those already inside.
    trigger.GetObject().SetActive(true);
    EXPECT_THAT(Heard(), ElementsAre("+a"));
    trigger.GetTransform().SetPosition({0, 0, -9});
    EXPECT_THAT(Heard(), ElementsAre("-a"));
}

TEST_F(Trigger, StandsWhenHandlersSwitchOffWhatItHolds) {
    auto& a = AddCollider<SphereCollider>("a", {0, 0, 1});
    auto& b = AddCollider<SphereCollider>("b", {0, 0, 1});
    // Both colliders are inside when the step begins. On hearing of a, the handler switches b off
    // and destroys a; b was never announced, so neither its entrance nor its exit may be told,
    // while a's exit must be.
    trigger.Entered.Add(&watcher, [&](Collider& other) {
        if (&other != &a) return;
        b.SetEnabled(false);  // before its own entrance was told
        Destroy(&a);
    });
    EXPECT_THAT(Heard(), ElementsAre("+a", "-a"));
    b.SetEnabled(true);
    // Now the trigger switches itself off while telling of b, and the exit has to follow the
    // entrance.
    trigger.Entered.Add(&watcher, [&] { trigger.SetEnabled(false); });
    EXPECT_THAT(Heard(), ElementsAre("+b", "-b"));
}

}  // namespace Engine::PhysicsTest
