/*
 * Computes small fading spots anew for every drawing instead of storing them. Play, Stop and the
 * speed setter change only a few times, GetTime turns game time into the effect's own time, and
 * GetParticles derives from that which particle numbers live now and where they are. Random values
 * depend only on the object's id and the particle's number, so a particle keeps its course and
 * colour from frame to frame. Draw and IsAlive read the same state, and since nothing is
 * simulated, an effect that goes undrawn for a while shows up later as far along as it should be.
 */
#include "engine/animation/ParticleEffect.h"

#include <limits>

#include "engine/animation/Beat.h"
#include "engine/core/Clock.h"
#include "engine/device/Device.h"
#include "engine/device/Display.h"
#include "engine/scene/Transform.h"

namespace Engine {

ENGINE_COMPONENT(ParticleEffect);

namespace {

constexpr double Never = std::numeric_limits<double>::infinity();

/// Random numbers from 0 to 1. A particle gets the same ones whenever it is drawn.
class Chance {
public:
    // The id fills the upper 32 bits and the number is mixed in below, so particles of one effect
    // have different seeds.
    Chance(int effect, std::int64_t particle)
        : state(static_cast<std::uint64_t>(effect) << 32 ^ static_cast<std::uint64_t>(particle)) {}
    // Keeps the top 24 of the 64 mixed bits, which a float holds exactly; dividing by 2^24 gives 0
    // up to just below 1.
    float Next() {
        std::uint64_t z = state += 0x9E3779B97F4A7C15;
        z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EB;
        return static_cast<float>((z ^ (z >> 31)) >> 40) / static_cast<float>(1 << 24);
    }

private:
    std::uint64_t state;
};

}  // namespace

template <class F>
void ParticleEffect::ForAll(bool withChildren, F&& call) {
    call(*this);
    if (!withChildren) return;
    for (ParticleEffect* effect : FindAllBelow<ParticleEffect>()) {
        // The check keeps this effect from being called twice, should the search return it too.
        if (effect != this) call(*effect);
    }
}

void ParticleEffect::Play(bool withChildren) {
    ForAll(withChildren, [](ParticleEffect& effect) {
        effect.started = true;
        effect.time = 0;
        effect.timeSetAt = Clock::Game();
        effect.stoppedAt = Never;
    });
}

void ParticleEffect::Stop(bool withChildren) {
    // The minimum keeps the earliest stop: a second Stop one second later must not revive the
    // emission for that second.
    ForAll(withChildren,
           [](ParticleEffect& effect) { effect.stoppedAt = std::min(effect.stoppedAt, effect.GetTime()); });
}

void ParticleEffect::StopAndClear(bool withChildren) {
    ForAll(withChildren, [](ParticleEffect& effect) { effect.started = false; });
}

void ParticleEffect::OnEnabled() {
    // The flag limits this to once per activation of the object, so switching only the component
    // off and on doesn't restart the effect.
    if (std::exchange(isNew, false) && playsByItself) Play(false);
}

/// When only this component is switched off, it plays on.
void ParticleEffect::OnDisabled() {
    if (GetObject().IsActive()) return;
    isNew = true;
    started = false;
}

void ParticleEffect::SetSimulationSpeed(float newSpeed) {
    // The time reached so far is fixed before the speed changes. Otherwise the new speed would
    // apply to the past too: after 2 seconds at speed 1, setting 3 would jump to 6. A negative
    // speed becomes 0, which freezes the effect.
    time = GetTime();
    timeSetAt = Clock::Game();
    speed = std::max(newSpeed, 0.0f);
}

void ParticleEffect::SetStartColor(const Color& color, const Color& otherColor) {
    startColor = color;
    otherStartColor = otherColor;
}

double ParticleEffect::GetTime() const { return time + (Clock::Game() - timeSetAt) * speed; }

double ParticleEffect::GetEmissionEnd() const { return std::min(stoppedAt, loops ? Never : double{duration}); }

bool ParticleEffect::IsPlaying() const { return started && GetTime() < GetEmissionEnd(); }

bool ParticleEffect::IsAlive(bool withChildren) const {
    // A particle born at the very end of the emission still flies for one lifetime.
    if (started && GetTime() < GetEmissionEnd() + lifetime) return true;
    if (!withChildren) return false;
    const auto below = FindAllBelow<ParticleEffect>();
    return std::any_of(below.begin(), below.end(), [](const ParticleEffect* effect) { return effect->IsAlive(false); });
}

std::vector<Particle> ParticleEffect::GetParticles() const {
    std::vector<Particle> particles;
    if (!started) return particles;
    // In menus, endless effects follow the beat (see Beat.h).
    const bool breathes = loops && GetObject().GetRect();
    // Goes back to the last beat, in the effect's own time: at game time 1.05 the beat is 1.0, so
    // at speed 2 this is 0.1 earlier.
    const double now = GetTime() - (breathes ? (Clock::Game() - GetBeat()) * speed : 0);
    const Vec3 center = GetTransform().GetPosition();
    const Quat turn = GetTransform().GetRotation();
    // On a canvas 100 units are as long as one in the world.
    const float scale = GetTransform().GetWorldScale().x * (GetObject().GetRect() ? 100 : 1);
    const int drawnOfFour = 2 + std::clamp(Device::Current().display.GetQuality(), 0, 2);
    const auto add = [&](std::int64_t number, double born) {
        // Drops the same numbers in each group of four at every call, so nothing flickers: quality
        // 0 keeps two of four, 1 keeps three, 2 and above all. It holds for negative numbers too,
        // as -1 & 3 is 3.
        if ((number & 3) >= drawnOfFour) return;
        const auto age = static_cast<float>(now - born);
        if (age < 0 || age >= lifetime) return;
        // Each property takes the next number of the series, so an added or removed call changes
        // those that follow it.
        Chance chance(GetObject().GetId(), number);
        const Quat course = FromYaw(chance.Next() * 360) * FromEuler({chance.Next() * spread, 0, 0});
        const Vec3 way = turn * (course * Vec3{0, startSpeed * (0.5f + chance.Next()) * age, 0});
        const float left = 1 - age / lifetime;
        Color color = Lerp(startColor, otherStartColor, chance.Next());
        color.a *= left;
        particles.push_back(
            {center + way * scale - Vec3{0, gravity * age * age / 2, 0}, size * scale * (0.5f + left / 2), color});
    };
    // The burst counts down from -1, so its seeds don't collide with those of the steady stream,
    // which counts up from 0.
    for (int i = 0; i < burst; ++i) add(-1 - i, 0);
    if (rate <= 0) return particles;
    const double last = std::min(now, GetEmissionEnd());
    // Starts at the oldest number that may still live instead of at 0, so the cost doesn't grow
    // with the running time. With rate 20, lifetime 0.5 and now 2 it tries 30 to 39, and `add`
    // drops 30, whose age is exactly 0.5. After a stop the start moves past `last` and the list
    // runs empty.
    for (auto i = static_cast<std::int64_t>(std::max(now - lifetime, 0.0) * rate); i < last * rate; ++i) {
        add(i, static_cast<double>(i) / rate);
    }
    return particles;
}

void ParticleEffect::Draw(Brush& brush) const {
    const Color tint = GetSurface({}).color;
    for (const Particle& particle : GetParticles()) {
        brush.Sprite(particle.position, {particle.size, particle.size}, particle.color * tint, nullptr, 0, Blend::Glow);
    }
}

void ParticleEffect::Fields(FieldList& f) {
    Renderer::Fields(f);
    f.Optional("duration", duration).Optional("loops", loops).Optional("playsByItself", playsByItself);
    f.Optional("rate", rate).Optional("burst", burst).Optional("lifetime", lifetime).Optional("size", size);
    f.Optional("startSpeed", startSpeed).Optional("gravity", gravity).Optional("spread", spread);
    f.Optional("startColor", startColor).Optional("otherStartColor", otherStartColor);
}

}  // namespace Engine
