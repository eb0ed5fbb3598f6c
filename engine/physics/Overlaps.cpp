/*
 * Keeps an entry for each collider that takes part, finds those that an area touches, and tells
 * triggers who came and went. Moves are applied by `Update` at the start of each search and each
 * step, so that both see the newest places. A step then compares what a trigger touches with the
 * list in its body and tells the difference. Handlers run in the midst of this and may switch
 * colliders off, so the loops that call them go over copies and look at `body` again.
 */
#include "engine/physics/Overlaps.h"

#include "engine/core/App.h"
#include "engine/core/Loop.h"
#include "engine/scene/Transform.h"

namespace Engine {

namespace {

// The order of joining. It is the same in each run, which an order by address wouldn't be.
bool IsEarlier(const Collider::Body* a, const Collider::Body* b) { return a->number < b->number; }

/// Takes one out of a list that stands by number.
bool Take(std::vector<Collider::Body*>& list, Collider::Body* body) {
    const auto place = std::lower_bound(list.begin(), list.end(), body, IsEarlier);
    if (place == list.end() || *place != body) return false;
    list.erase(place);
    return true;
}

}  // namespace

Overlaps& Overlaps::Get() {
    static Overlaps overlaps;
    return overlaps;
}

void Overlaps::Join(Collider& collider) {
    const Outline outline = collider.GetOutline();
    // The tree keeps the body's address, so the body must stand in its final place first; its leaf
    // is filled in afterwards.
    collider.body = std::make_unique<Body>(Body{collider, ++lastNumber, outline, 0, {}});
    collider.body->leaf = TreeOf(collider).CreateProxy(outline.GetBounds(), collider.body.get());
    if (collider.trigger) triggers.push_back(&collider);
    // `UpdateBelow` passes over children that aren't followed, so without this a collider could
    // miss the moves of its parent.
    collider.GetTransform().Follow();
}

void Overlaps::Leave(Collider& collider) {
    // The collider counts as gone before any handler runs, while the body lives on to the end of
    // this method: its leaf and its list are still needed.
    const std::unique_ptr<Body> body = std::move(collider.body);
    TreeOf(collider).DestroyProxy(body->leaf);
    if (collider.trigger) {
        std::erase(triggers, &collider);
        std::vector<Collider*> others;  // a handler may switch them off, which ends their bodies
        for (const Body* other : body->inside) others.push_back(&other->collider);
        for (Collider* other : others) Notify(collider, *other, false);
    } else {
        for (Collider* trigger : std::vector(triggers)) {
            // Only a trigger that had it inside tells an exit, so no exit comes without an
            // entrance. Triggers that a handler has switched off meanwhile have no body.
            if (trigger->body && Take(trigger->body->inside, body.get())) Notify(*trigger, collider, false);
        }
    }
}

void Overlaps::Update() {
    for (const Transform* moved : Transform::TakeMoved()) UpdateBelow(moved->GetObject());
}

void Overlaps::UpdateBelow(SceneObject& object) {
    for (Component* component : object.GetComponents()) {
        const auto* collider = As<Collider>(component);
        if (!collider || !collider->body) continue;
        const Outline outline = collider->GetOutline();
        const b2AABB bounds = outline.GetBounds();
        if (!bounds.IsValid()) continue;  // a place that is no number: it stays where it was
        collider->body->outline = outline;
        // No movement is foretold to the tree, which would stretch the bounds ahead of the
        // collider.
        TreeOf(*collider).MoveProxy(collider->body->leaf, bounds, {0, 0});
        // A search between two steps also takes up moves; the flag keeps them in mind for the
        // triggers until the next step.
        changed = true;
    }
    for (SceneObject* child : object.GetChildren()) {
        if (child->GetTransform().IsFollowed()) UpdateBelow(*child);
    }
}

// The result is one list that the next search overwrites, so copy what is needed before calling
// anything that may search.
const std::vector<Overlaps::Body*>& Overlaps::Find(const Outline& area, LayerMask layers, Physics::Triggers triggers,
                                                   const SceneObject* except) {
    Update();
    struct Search {
        bool QueryCallback(int leaf) {
            auto* body = static_cast<Body*>(tree.GetUserData(leaf));
            const SceneObject& object = body->collider.GetObject();
            // The tree compares widened bounds, so what it reports is only a candidate and the
            // outlines decide, last because that costs most. Layer 3 passes when bit 3 of the
            // mask, 8, is set.
            if (&object != except && body->collider.IsAlive() && (layers >> object.GetLayer() & 1) &&
                area.Overlaps(body->outline)) {
                found.push_back(body);
            }
            // False would end the search at this leaf.
            return true;
        }
        const b2DynamicTree& tree;
        const Outline& area;
        LayerMask layers;
        const SceneObject* except;
        std::vector<Body*>& found;
    };
    found.clear();
    const auto search = [&](const b2DynamicTree& tree) {
        Search search{tree, area, layers, except, found};
        tree.Query(&search, area.GetBounds());
    };
    search(solids);
    if (triggers == Physics::Triggers::Include) search(areas);
    // The trees report in an order that depends on their shape. `RunTrigger` needs both of its
    // lists by number.
    std::sort(found.begin(), found.end(), IsEarlier);
    return found;
}

void Overlaps::RunTriggers() {
    Update();
    // When nothing has moved, no trigger is searched. A collider that leaves needs no flag, as
    // `Leave` tells its exits itself.
    if (!std::exchange(changed, false)) return;
    for (Collider* trigger : std::vector(triggers)) {
        if (trigger->body) RunTrigger(*trigger);
    }
}

void Overlaps::RunTrigger(Collider& trigger) {
    const auto& now = Find(trigger.body->outline, AllLayers, Physics::Triggers::Ignore, &trigger.GetObject());
    const auto& before = trigger.body->inside;
    if (now == before) return;
    std::vector<Body*> gone, come;
    // With 2 and 5 inside before and 5 and 9 now, 2 is gone and 9 has come.
    std::set_difference(before.begin(), before.end(), now.begin(), now.end(), std::back_inserter(gone), IsEarlier);
    std::set_difference(now.begin(), now.end(), before.begin(), before.end(), std::back_inserter(come), IsEarlier);
    // A handler may switch off any of them, which ends its body; the colliders stand until the end of the frame.
    std::vector<std::pair<Collider*, bool>> notices;
    // Colliders are noted rather than bodies, and all before the first handler runs, since that
    // may end bodies or search again. Exits are told before entrances.
    for (const Body* body : gone) notices.emplace_back(&body->collider, false);
    for (const Body* body : come) notices.emplace_back(&body->collider, true);
    for (const auto& [other, entered] : notices) {
        if (!trigger.body) return;
        // Its body ended in an earlier handler, and `Leave` has told the exit if there was one to
        // tell.
        if (!other->body) continue;
        std::vector<Body*>& inside = trigger.body->inside;
        Body* body = other->body.get();
        if (entered) {
            // It goes into the list before the handlers hear of it: if one of them switches it
            // off, `Leave` finds it there and tells the exit.
            inside.insert(std::lower_bound(inside.begin(), inside.end(), body, IsEarlier), body);
        } else if (!Take(inside, body)) {
            // It is no longer in the list, so its exit has been told already.
            continue;
        }
        Notify(trigger, *other, entered);
    }
}

void Overlaps::Notify(Collider& trigger, Collider& other, bool entered) {
    if (!trigger.IsAlive()) return;
    // A copy, because a handler may add or remove components of this object.
    for (Component* component : std::vector(trigger.GetObject().GetComponents())) {
        Loop::Call(component->GetClassInfo().name,
                   [&] { entered ? component->OnTriggerEntered(other) : component->OnTriggerExited(other); });
    }
    Loop::Call("a trigger's event", [&] { (entered ? trigger.Entered : trigger.Exited).Raise(other); });
}

namespace Physics {

namespace {

int Report(const std::vector<Overlaps::Body*>& found, std::span<Collider*> hits) {
    // What doesn't fit is dropped, the latest to join first: of 5 found, a span of 3 gets the
    // first 3, and the answer is 3.
    const std::size_t count = std::min(found.size(), hits.size());
    for (std::size_t i = 0; i < count; ++i) hits[i] = &found[i]->collider;
    return static_cast<int>(count);
}

}  // namespace

int OverlapSphere(const Vec3& center, float radius, std::span<Collider*> hits, LayerMask layers, Triggers triggers) {
    return Report(Overlaps::Get().Find(Outline::Circle(ToGround(center), radius), layers, triggers), hits);
}

int OverlapBox(const Vec3& center, const Vec3& halfSize, float yaw, std::span<Collider*> hits, LayerMask layers,
               Triggers triggers) {
    const Vec2 ahead = DirectionOf(yaw);
    // `ahead` turned by a quarter gives the direction of the width: (0, 1) leads to (1, 0). The
    // height of `halfSize` isn't used.
    const Outline box = Outline::Box(ToGround(center), Vec2{ahead.y, -ahead.x} * halfSize.x, ahead * halfSize.z);
    return Report(Overlaps::Get().Find(box, layers, triggers), hits);
}

}  // namespace Physics

namespace {

void RunTriggers() { Overlaps::Get().RunTriggers(); }
ENGINE_PHASE(Phase::Step, RunTriggers, 10);  // after the step hooks

}  // namespace
}  // namespace Engine
