// `EffectPool`: the instances of one effect, which are shown again and again.
//
//     EffectPool hits;                                                       // a field of a view
//     hits.Initialize(hitEffectTemplate);
//     hits.Spawn(place, rotation, GetFaction(), 3);                          // comes back by itself after 3 seconds
//     hits.Spawn(place, rotation, GetFaction(), 3, &GetObject());            // the same, and moves with the view
//     const auto area = hits.Spawn(place, rotation, GetFaction());           // stays until `DestroyInstance(area)`
//
// An effect that went with what it was attached to is forgotten. Those that are shown when their pool ends, or is
// cleared, still end at their time.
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

    /// The first template stays until the pool is cleared.
    void Initialize(Instance source);
    void Clear();

    /// Hidden from the other side as its `EffectVision` says. None, and a line in the log, when there is no effect.
    Instance Spawn(const Engine::Vec3& position, const Engine::Quat& rotation, Faction faction);
    Instance Spawn(const Engine::Vec3& position, const Engine::Quat& rotation, Faction faction, float duration,
                   Engine::SceneObject* parent = nullptr);
    /// Takes it back. What isn't shown by this pool is ignored.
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
