/*
 * Lends out instances of one template and keeps returned ones switched off for the next spawn. An
 * instance is in `instances` while shown and in `pool` while free; `Show` and `DestroyInstance`
 * move it between them. A spawn with a duration also starts a task that returns it later, and that
 * task may outlive the pool.
 */
#include "battle/views/EffectPool.h"

#include <algorithm>

#include "battle/views/ShowEffect.h"
#include "engine/core/Log.h"
#include "engine/scene/Transform.h"

namespace Game {

using namespace Engine;

namespace {

template <class List>
bool Take(List& list, const EffectPool::Instance& instance) {
    const auto found = std::ranges::find(list, instance);
    if (found == list.end()) return false;
    list.erase(found);
    return true;
}

std::string TextOf(const Vec3& v) { return fmt::format("({}, {}, {})", v.x, v.y, v.z); }

}  // namespace

void EffectPool::Initialize(Instance source) {
    if (effectTemplate) return;
    Clear();
    effectTemplate = std::move(source);
}

void EffectPool::Clear() {
    // Only free instances are destroyed. Shown ones are just forgotten, and their timers destroy
    // them later.
    for (const Instance& free : pool) Destroy(free);
    pool.clear();
    instances.clear();
    effectTemplate = nullptr;
}

EffectPool::Instance EffectPool::Spawn(const Vec3& position, const Quat& rotation, Faction faction) {
    return Show(position, rotation, faction, nullptr);
}

EffectPool::Instance EffectPool::Spawn(const Vec3& position, const Quat& rotation, Faction faction, float duration,
                                       SceneObject* parent) {
    const Instance instance = Show(position, rotation, faction, parent);
    if (instance) Forget(DestroyAsync(this, instance, duration));
    return instance;
}

EffectPool::Instance EffectPool::Show(const Vec3& position, const Quat& rotation, Faction faction,
                                      SceneObject* parent) {
    const auto isGone = [](const Instance& each) { return !each; };
    // Instances destroyed along with their parent leave empty references; sweeping them first
    // means that `pool.front()` is alive.
    std::erase_if(instances, isGone);
    std::erase_if(pool, isGone);
    Instance instance;
    if (pool.empty()) {
        try {
            instance = Instantiate(effectTemplate, position, rotation, parent);
        } catch (const std::exception& error) {
            Log::Error("EffectPool.Spawn({0}, {1}, {2})\n{3}", effectTemplate ? effectTemplate->GetName() : "none",
                       TextOf(position), TextOf(ToEuler(rotation)), error.what());
            // Nothing has been recorded yet, so a failed spawn leaves the pool as it was.
            return nullptr;
        }
    } else {
        instance = pool.front();
        pool.pop_front();
        instance->SetParent(parent);
        instance->GetTransform().SetPose({position, rotation});
        instance->SetActive(true);
    }
    SetEffectFaction(*instance, faction);
    instances.push_back(instance);
    return instance;
}

void EffectPool::DestroyInstance(const Instance& instance) {
    // Only a shown instance of this pool passes, so returning one twice can't put it into `pool`
    // twice.
    if (!instance || !Take(instances, instance)) return;
    instance->SetActive(false);
    pool.push_back(instance);
}

// Static, with a reference to the pool, because the pool may be gone when the wait is over.
Task<void> EffectPool::DestroyAsync(Ref<EffectPool> owner, Instance instance, float duration) {
    co_await GameSeconds(duration);
    // The free list counts too: an instance returned early is still the pool's and mustn't be
    // destroyed. `DestroyInstance` then does nothing.
    if (owner && (std::ranges::count(owner->instances, instance) || std::ranges::count(owner->pool, instance))) {
        owner->DestroyInstance(instance);
    } else {
        Destroy(instance);
    }
}

}  // namespace Game
