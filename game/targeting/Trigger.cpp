/*
 * Turns collider contacts into events about battle objects and keeps a list of those inside.
 * Initialize sets the filter and side that OnTriggerEntered judges by; contacts already listed are
 * not judged again. Open runs on creation, on start and on Initialize, so the colliders are
 * triggers at each of these stages.
 */
#include "game/targeting/Trigger.h"

#include <algorithm>

#include "engine/physics/Collider.h"
#include "engine/scene/Layers.h"
#include "game/targeting/ObjectFilter.h"

namespace Game {

namespace {

constexpr int SafeRange = 5;  // so that nobody at the very edge is missed

}  // namespace

ENGINE_COMPONENT(Trigger);

Trigger* Trigger::GetTrigger(const Engine::SceneObject& object) {
    auto* trigger = object.Get<Trigger>();
    return trigger && trigger->IsActiveAndEnabled() ? trigger : nullptr;
}

void Trigger::Initialize(ObjectFilterFlag newTargetFlag, Faction newFaction, int attackRange) {
    targetFlag = newTargetFlag;
    faction = newFaction;
    Open();
    // An attack range of 600 gives a radius of 6.05 scene units.
    if (auto* sphere = Get<Engine::SphereCollider>()) sphere->SetRadius((attackRange + SafeRange) * 0.01f);
}

void Trigger::OnCreated() {
    GetObject().SetLayer(Engine::LayerOf("Trigger"));
    Open();
}

void Trigger::Open() {
    for (auto* area : GetObject().GetAll<Engine::Collider>()) area->SetTrigger(true);
}

void Trigger::OnTriggerEntered(Engine::Collider& other) {
    auto* object = other.Get<IObject>();
    // A collider without a battle object gives null, which the filter refuses. Untargetable units
    // are let in, as the buff may end while they are inside.
    if (!ObjectFilter::FilterObject(targetFlag, object, faction, true)) return;
    // Listeners to this event run before the object is listed; those of the ally and enemy events
    // find it in the list.
    TriggerEnterEvent.Raise(*object);
    contactedObjects.push_back(object);
    (object->GetFaction() == faction ? TriggerEnterAllyEvent : TriggerEnterEnemyEvent).Raise(*object);
}

void Trigger::OnTriggerExited(Engine::Collider& other) {
    auto* object = other.Get<IObject>();
    if (!object) return;
    const auto found = std::ranges::find(contactedObjects, object, [](const auto& each) { return each.Peek(); });
    // An object that failed the filter on entering isn't in the list, yet its exit is still told.
    // Each exit removes at most one entry, and does so before any listener runs.
    if (found != contactedObjects.end()) contactedObjects.erase(found);
    TriggerExitEvent.Raise(*object);
    (object->GetFaction() == faction ? TriggerExitAllyEvent : TriggerExitEnemyEvent).Raise(*object);
}

void Trigger::Fields(Engine::FieldList& f) {
    // The side is no template field, so it stays Neutral until Initialize or SetFaction.
    f.Optional("targetFlag", targetFlag);
    f.Beside<Engine::SphereCollider>();
}

}  // namespace Game
