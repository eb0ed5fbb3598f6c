// `EffectVision`: hides an effect from players who shouldn't see it, and switches it off when its particles are done.
// It stands on effect templates; `EffectPool` tells it whose effect it is.
#pragma once

#include <vector>

#include "engine/core/Maths.h"
#include "engine/scene/Component.h"
#include "engine/scene/Layers.h"
#include "game/Faction.h"

namespace Engine {
class ParticleEffect;
class Renderer;
}  // namespace Engine

namespace Game {

class Bush;

class EffectVision : public Engine::Component {
public:
    /// Where it is shown from now on counts at once.
    void SetFaction(Faction newFaction);
    Faction GetFaction() const { return faction; }
    void SetVisibility(bool isVisible);
    bool IsVisible() const { return visible; }

    void OnCreated() override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;

private:
    void Look();
    bool IsSeenBy(Faction vision);

    /// How far from its middle it is still seen.
    float width = 0.25f;

    Engine::LayerMask layerMask = 0;
    Faction faction = Faction::Neutral;
    bool visible = true;
    Engine::Vec3 lastPosition;  // at which it looked for bushes
    std::vector<Engine::Ref<Bush>> bushes;
    std::vector<Engine::Ref<Engine::ParticleEffect>> particles;
    std::vector<Engine::Ref<Engine::Renderer>> renderers;  // from the first change on
};

}  // namespace Game
