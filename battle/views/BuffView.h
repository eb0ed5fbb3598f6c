// `BuffView`: shows the buffs of a unit: a glow above its head, a circle on the ground, a mount below it, a chain.
// Whoever makes the unit's view adds it:
//
//     view.GetObject().Add<BuffView>().Initialize(view);
//
// Each buff has an effect by its name: see BuffEffectName.h. A buff without one isn't seen.
#pragma once

#include <map>
#include <string>

#include "battle/views/ViewCapabilities.h"
#include "engine/core/Subscriptions.h"
#include "engine/scene/Component.h"

namespace Engine {
class LineRenderer;
}

namespace Game {

class BuffView : public Engine::Component {
public:
    /// Shows the buffs of a unit; called again when the same view shows another one.
    void Initialize(IBuffableView& view);

    void OnFrame(float dt) override;
    void OnDestroyed() override;

private:
    using Template = Engine::Ref<Engine::SceneObject>;

    void OnBuffChanged() { dirty = true; }
    void OnVisibilityChanged(bool isVisible);

    void RemoveEnded();
    void CreateMissing();
    void Create(const Buff& buff);
    void Mount(Engine::SceneObject& mount);
    void UpdateChains(float dt);

    Template FindTemplate(const Buff& buff);
    /// Looks up each template only once, even if it doesn't exist.
    Template GetTemplate(const std::string& path, const std::string& name);
    void Remove(BuffId id);
    void Show(const Engine::SceneObject& effect) const;

    std::map<BuffId, Engine::Ref<Engine::SceneObject>> buffEffects;
    std::map<BuffId, Engine::Ref<Engine::LineRenderer>> chainVFX;
    std::map<std::string, Template> templateCache;
    Engine::Ref<IBuffableView> ownerView;
    Engine::Subscriptions owner;
    bool visible = true;
    bool dirty = true;
    float checkTimer = 0;
};

}  // namespace Game
