/*
 * Makes one-off effects from templates and adjusts them through the components below them: a side
 * goes to each `EffectVision`, a speed to each `ParticleEffect`.
 */
#include "battle/views/ShowEffect.h"

#include "battle/views/world/EffectVision.h"
#include "engine/animation/ParticleEffect.h"

namespace Game {

using namespace Engine;

Ref<SceneObject> ShowEffect(const Ref<SceneObject>& source, const Vec3& position, const Quat& rotation, Faction faction,
                            float seconds, SceneObject* parent) {
    if (!source) return nullptr;
    const auto effect = Instantiate(source, position, rotation, parent);
    SetEffectFaction(*effect, faction);
    // With 0 or less no end is set here, so whoever holds the returned effect has to end it.
    if (seconds > 0) Destroy(effect.Get(), seconds);
    return effect;
}

void SetEffectFaction(const SceneObject& effect, Faction faction) {
    for (auto* vision : effect.FindAllBelow<EffectVision>()) vision->SetFaction(faction);
}

void SetEffectSpeed(const SceneObject& effect, float speed) {
    for (auto* particles : effect.FindAllBelow<ParticleEffect>()) particles->SetSimulationSpeed(speed);
}

}  // namespace Game
