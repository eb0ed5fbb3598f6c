// `ParticleEffect`: sparks, smoke, glows: small spots that come out of an object's place and fade.
//
//     trail->Play();                                        // anew, with the effects below it
//     trail->Stop();                                        // what flies already goes on
//     if (!effect->IsAlive()) effect->GetObject().SetActive(false);
//
// It starts by itself when its object is switched on, unless the template says otherwise, and plays on in game time
// while it is hidden. Nothing is computed until somebody asks: where a particle is follows from its number and the
// time.
#pragma once

#include <vector>

#include "engine/render/Renderer.h"

namespace Engine {

struct Particle {
    Vec3 position;  // in the world
    float size;
    Color color;
};

class ParticleEffect : public Renderer {
public:
    void Play(bool withChildren = true);
    /// Stops making new particles.
    void Stop(bool withChildren = true);
    void StopAndClear(bool withChildren = true);

    /// Does it still make new particles?
    bool IsPlaying() const;
    /// Does it still make particles, or are old ones still flying?
    bool IsAlive(bool withChildren = true) const;

    void SetSimulationSpeed(float newSpeed);
    const Color& GetStartColor() const { return startColor; }
    /// Each particle gets a colour between these two.
    void SetStartColor(const Color& color, const Color& otherColor);
    void SetStartColor(const Color& color) { SetStartColor(color, color); }

    std::vector<Particle> GetParticles() const;

    void Draw(Brush& brush) const override;
    void OnEnabled() override;
    void OnDisabled() override;
    void Fields(FieldList& f) override;

protected:
    /// Seconds since it began, at its own speed.
    double GetTime() const;
    /// The time of the last particle.
    double GetEmissionEnd() const;

    float duration = 1;
    bool loops = false;
    float rate = 20;  // particles in a second
    float lifetime = 0.8f;
    bool playsByItself = true;
    int burst = 0;  // more of them at the beginning
    float size = 0.25f;
    float startSpeed = 1.5f, gravity = 0;
    /// Half the angle of the cone about the object's up axis that they fly in.
    float spread = 30;

private:
    template <class F>
    void ForAll(bool withChildren, F&& call);

    Color startColor, otherStartColor;

    // What it does
    bool isNew = true;  // since its object was switched on
    bool started = false;
    double time = 0;  // its own, at the game time `timeSetAt`
    double timeSetAt = 0;
    double stoppedAt = 0;  // in its own time
    float speed = 1;
};

}  // namespace Engine
