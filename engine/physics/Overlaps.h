// The table of all colliders that take part: kept in line with their objects, searched by queries, watched by triggers.
#pragma once

#include <box2d/b2_dynamic_tree.h>

#include <vector>

#include "engine/physics/Outline.h"
#include "engine/physics/Physics.h"

namespace Engine {

struct Collider::Body {
    Collider& collider;
    std::uint64_t number;  // in the order of joining
    Outline outline;
    int leaf;
    std::vector<Body*> inside;  // the bodies inside a trigger, by number
};

class Overlaps {
public:
    using Body = Collider::Body;

    static Overlaps& Get();

    void Join(Collider& collider);
    void Leave(Collider& collider);

    /// The colliders that an area meets, by number; those of one object may be left out. Good until the next call.
    const std::vector<Body*>& Find(const Outline& area, LayerMask layers, Physics::Triggers triggers,
                                   const SceneObject* except = nullptr);
    /// Tells the triggers which colliders have come and gone.
    void RunTriggers();

private:
    void Update();
    void UpdateBelow(SceneObject& object);
    void RunTrigger(Collider& trigger);
    static void Notify(Collider& trigger, Collider& other, bool entered);

    b2DynamicTree& TreeOf(const Collider& collider) { return collider.IsTrigger() ? areas : solids; }

    b2DynamicTree solids, areas;  // apart: triggers are large, and there are as many of them
    std::vector<Body*> found;
    std::vector<Collider*> triggers;
    std::uint64_t lastNumber = 0;
    bool changed = false;  // since the triggers ran
};

}  // namespace Engine
