// `EffectVision`: hides an effect from players who may not see it, and switches it off when its particles have ended.
// Templates of effects have this component; `EffectPool` sets its side.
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
    /// Sets the side that the effect belongs to, and shows or hides it at once.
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

    /// The distance from its middle up to which it can still be seen.
    float width = 0.25f;

    Engine::LayerMask layerMask = 0;
    Faction faction = Faction::Neutral;
    bool visible = true;
    Engine::Vec3 lastPosition;  // where it last looked for bushes
    std::vector<Engine::Ref<Bush>> bushes;
    std::vector<Engine::Ref<Engine::ParticleEffect>> particles;
    std::vector<Engine::Ref<Engine::Renderer>> renderers;  // filled at the first change
};

}  // namespace Game
