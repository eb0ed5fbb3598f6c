/*
 * Checks that an effect is drawn only where the viewing side may see it. Trigger areas stand for
 * units that look about, a bush hides what is in it, and effects spawned from a pool switch their
 * particles on or off by faction and place. This is judged at the spawn and again in later frames,
 * as an effect may move or the viewer may change.
 */
#include "battle/views/world/EffectVision.h"

#include <gtest/gtest.h>

#include "battle/views/EffectPool.h"
#include "battle/views/world/VisionSystem.h"
#include "engine/animation/ParticleEffect.h"
#include "engine/physics/Collider.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/scene/Transform.h"
#include "game/targeting/Trigger.h"
#include "game/units/Bush.h"
#include "tests/battle/ScriptedBattle.h"

namespace Game {
namespace {

using namespace Engine;

/// With the area that a component needs.
template <class T>
T& MakeArea(Vec3 place, float radius) {
    // Collider and place are set before T is added, so T finds its area complete from the start.
    SceneObject& object = SceneObject::Create("area");
    object.Add<SphereCollider>().SetRadius(radius);
    object.GetTransform().SetPosition(place);
    return object.Add<T>();
}

TEST(EffectVisionTest, EnemiesEffectsAreSeenWhereOneSees) {
    ScriptedBattle battle;
    VisionSystem::Current()->SetVision(Faction::TeamA);
    MakeArea<Trigger>({100, 0, 0}, 5).SetFaction(Faction::TeamA);  // somebody of the own side looks about
    MakeArea<Trigger>({200, 0, 0}, 5).SetFaction(Faction::TeamB);
    // The bush covers 102 to 104 inside the own trigger's 95 to 105. An enemy's effect at 101 is
    // therefore in the open, and one at 103 is hidden.
    MakeArea<Bush>({103, 0, 0}, 1);

    SceneObject& source = SceneObject::CreateTemplate("Blast");
    source.Add<EffectVision>();
    source.Add<ParticleEffect>();
    EffectPool pool;
    pool.Initialize(&source);
    constexpr struct {
        Faction faction;
        float x;
        bool isSeen;
    } cases[] = {{Faction::TeamA, 300, true},  {Faction::TeamB, 101, true}, {Faction::TeamB, 200, false},
                 {Faction::TeamB, 103, false}, {Faction::TeamA, 103, true}, {Faction::Neutral, 300, false}};
    for (const auto& [faction, x, isSeen] : cases) {
        // Height 2 is outside the bush's radius of 1, yet the enemy's effect at 103 must be
        // hidden: height doesn't count.
        const auto effect = pool.Spawn({x, 2, 0}, Quat::Identity(), faction);
        EXPECT_EQ(effect->Get<ParticleEffect>()->IsEnabled(), isSeen) << faction << " at " << x;
        pool.DestroyInstance(effect);
    }

    const auto effect = pool.Spawn({101, 0, 0}, Quat::Identity(), Faction::TeamB);
    effect->GetTransform().SetPosition({150, 0, 0});
    battle.app.RunFrames(1);
    EXPECT_FALSE(effect->Get<ParticleEffect>()->IsEnabled()) << "it has flown out of sight";
    VisionSystem::Current()->SetVision(Faction::Neutral);
    battle.app.RunFrames(1);
    EXPECT_TRUE(effect->Get<ParticleEffect>()->IsEnabled());
    // No duration was given to Spawn, so the effect has to go back by itself.
    battle.app.Run(5);
    EXPECT_FALSE(effect->IsActive()) << "its particles are done";
}

}  // namespace
}  // namespace Game
