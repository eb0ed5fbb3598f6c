/*
 * Checks how a pool of effect objects reuses, times and drops its instances. A template goes in
 * through Initialize before the first spawn; DestroyInstance makes an instance inactive and queues
 * it for later spawns. Time passes only as the tests run the App, so an effect's end is reached by
 * running past its duration.
 */
#include "battle/views/EffectPool.h"

#include <gmock/gmock.h>

#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/scene/Transform.h"

namespace Game {
namespace {

using namespace Engine;
using testing::SizeIs;

class EffectPoolTest : public testing::Test {
protected:
    Ref<SceneObject> Spawn(float x) { return pool.Spawn({x, 0, 0}, Quat::Identity(), Faction::TeamA); }

    // Declared before the template and the pool, so it exists when they are made and outlives
    // them.
    App app;
    Ref<SceneObject> source = &SceneObject::CreateTemplate("Hit");
    EffectPool pool;
};

TEST_F(EffectPoolTest, ShowsFreeInstancesAgainInTheOrderInWhichTheyCameBack) {
    pool.Initialize(source);
    pool.Initialize(&SceneObject::CreateTemplate("Other"));
    const auto first = Spawn(1), second = Spawn(2), third = Spawn(3);
    EXPECT_EQ(first->GetName(), "Hit") << "the first template stays";
    pool.DestroyInstance(second);
    pool.DestroyInstance(first);
    // A second return must not queue it twice: the queue stays second, first, and the spawn at 6
    // finds it empty and makes a new instance.
    pool.DestroyInstance(first);
    EXPECT_FALSE(first->IsActive());
    EXPECT_EQ(Spawn(4), second);
    EXPECT_EQ(Spawn(5), first);
    EXPECT_EQ(first->GetTransform().GetPosition(), (Vec3{5, 0, 0}));
    const auto fourth = Spawn(6);
    EXPECT_TRUE(fourth != first && fourth != second && fourth != third);
}

TEST_F(EffectPoolTest, EffectsEndAtTheirTimeWhateverBecameOfWhomTheyBelongTo) {
    pool.Initialize(source);
    SceneObject& hero = SceneObject::Create("hero");
    const auto attached = pool.Spawn({1, 0, 0}, Quat::Identity(), Faction::TeamA, 0.5f, &hero);
    EXPECT_EQ(attached->GetParent(), &hero);
    app.Run(0.6);
    EXPECT_FALSE(attached->IsActive());
    Destroy(&hero);
    app.RunFrames(1);
    const auto next = Spawn(2);
    EXPECT_TRUE(next) << "one that went with the hero is forgotten";
    EXPECT_TRUE(next->IsActive());

    const auto timed = pool.Spawn({}, Quat::Identity(), Faction::TeamA, 0.5f);
    pool.DestroyInstance(next);
    pool.Clear();
    app.RunFrames(1);
    EXPECT_TRUE(timed->IsActive()) << "what is shown goes on";
    EXPECT_FALSE(next) << "nobody could show it again";
    // The pool was cleared while this one was shown, so at its end it is destroyed, not kept.
    app.Run(0.6);
    EXPECT_FALSE(timed);
}

TEST_F(EffectPoolTest, AnEffectThatThereIsNotCostsOneLine) {
    const Log::Capture log;
    EXPECT_FALSE(pool.Spawn({}, Quat::Identity(), Faction::TeamA, 3));
    EXPECT_THAT(log.Lines(), SizeIs(1));
}

}  // namespace
}  // namespace Game
