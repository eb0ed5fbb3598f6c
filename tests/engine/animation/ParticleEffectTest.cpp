/*
 * Follows an effect and its child through simulated time, telling apart playing, which is giving
 * off particles, and being alive, which lasts until the particles are gone. Playing, stopping and
 * clearing the parent also reach the child, and the parent counts as alive while the child does.
 */
#include "engine/animation/ParticleEffect.h"

#include <gtest/gtest.h>

#include "engine/core/App.h"
#include "engine/device/Display.h"
#include "engine/device/ScriptedDevice.h"
#include "engine/scene/Transform.h"

namespace Engine::ParticleEffectTest {

/// Plays for a second; a particle lives for 0.8 seconds.
TEST(ParticleEffect, LivesAsLongAsItsParticles) {
    App app;
    auto& effect = SceneObject::Create("effect").Add<ParticleEffect>();
    auto& below = SceneObject::Create("below", &effect.GetObject()).Add<ParticleEffect>();
    effect.GetTransform().SetPosition({100, 0, 0});
    app.Run(0.9);
    EXPECT_TRUE(effect.IsPlaying());
    const std::vector<Particle> particles = effect.GetParticles();
    EXPECT_EQ(particles.size(), 16u);
    for (const Particle& particle : particles) {
        // Positions are in the world, so they follow the effect's own place.
        EXPECT_LT(Distance(particle.position, {100, 0, 0}), 2);
        EXPECT_GE(particle.position.y, 0);
    }
    {
        const ScriptedDevice device;
        device.display.SetQuality(0);
        EXPECT_EQ(effect.GetParticles().size(), 8u);  // the player wants a fast picture
    }
    // At 1.1 seconds nothing new appears, but the youngest particles last until about 1.8.
    app.Run(0.2);
    EXPECT_FALSE(effect.IsPlaying());
    EXPECT_TRUE(effect.IsAlive());
    // Frozen, the child's particles don't age, so it alone keeps the parent alive.
    below.SetSimulationSpeed(0);
    app.Run(1);
    EXPECT_TRUE(effect.IsAlive());
    EXPECT_FALSE(effect.IsAlive(false));
    below.SetSimulationSpeed(2);
    // At double speed this is 0.8 seconds for the child, a particle's whole life.
    app.Run(0.4);
    EXPECT_FALSE(effect.IsAlive());
    EXPECT_TRUE(effect.GetParticles().empty());

    effect.Play();
    // Disabling hides the parent without halting the child.
    effect.SetEnabled(false);  // hidden
    app.Run(0.5);
    EXPECT_TRUE(below.IsPlaying());
    effect.Stop();
    EXPECT_FALSE(below.IsPlaying());
    EXPECT_TRUE(below.IsAlive());
    effect.StopAndClear();
    effect.SetEnabled(true);
    EXPECT_FALSE(effect.IsAlive());
    // Switching the object off and on starts the effect anew.
    effect.GetObject().SetActive(false);
    effect.GetObject().SetActive(true);
    EXPECT_TRUE(effect.IsPlaying());
}

}  // namespace Engine::ParticleEffectTest
