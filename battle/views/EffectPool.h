// `EffectPool`: keeps the instances of one effect for reuse.
//
//     EffectPool hits;                                                       // a field of a view
//     hits.Initialize(hitEffectTemplate);
//     hits.Spawn(place, rotation, GetFaction(), 3);                          // comes back by itself after 3 seconds
//     hits.Spawn(place, rotation, GetFaction(), 3, &GetObject());            // the same, and moves with the view
//     const auto area = hits.Spawn(place, rotation, GetFaction());           // stays until `DestroyInstance(area)`
//
// When an effect is destroyed together with the object that it was attached to, the pool forgets it. Effects that are
// still shown when the pool ends or is cleared end at their time.
#pragma once

#include <deque>
#include <vector>

#include "engine/core/Task.h"
#include "engine/scene/SceneObject.h"
#include "game/Faction.h"

namespace Game {

class EffectPool final : public Engine::Owner {
public:
    using Instance = Engine::Ref<Engine::SceneObject>;

    ~EffectPool() override { Clear(); }

    /// Sets the effect's template. Later calls are ignored until the pool is cleared.
    void Initialize(Instance source);
    void Clear();

    /// Shows an effect, which its `EffectVision` may hide from the other side. Without a template it writes a line to
    /// the log and returns none.
    Instance Spawn(const Engine::Vec3& position, const Engine::Quat& rotation, Faction faction);
    Instance Spawn(const Engine::Vec3& position, const Engine::Quat& rotation, Faction faction, float duration,
                   Engine::SceneObject* parent = nullptr);
    /// Takes an effect back into the pool. Effects of other pools are ignored.
    void DestroyInstance(const Instance& instance);

private:
    Instance Show(const Engine::Vec3& position, const Engine::Quat& rotation, Faction faction,
                  Engine::SceneObject* parent);
    static Engine::Task<void> DestroyAsync(Engine::Ref<EffectPool> owner, Instance instance, float duration);

    Instance effectTemplate;
    std::vector<Instance> instances;  // shown
    std::deque<Instance> pool;        // free
};

}  // namespace Game
