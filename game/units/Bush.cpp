/*
 * Tracks the units inside a bush through the trigger events of its collider. Entering adds an
 * entry and starts to follow the unit's death; leaving or dying takes an entry out and ends that.
 * `SeenBy` then only searches the entries for a faction.
 */
#include "game/units/Bush.h"

#include <algorithm>

#include "engine/physics/Collider.h"
#include "engine/scene/Layers.h"
#include "game/Capabilities.h"

namespace Game {

ENGINE_COMPONENT(Bush);

Bush* Bush::GetBush(const Engine::SceneObject& object) {
    auto* bush = object.Get<Bush>();
    return bush && bush->IsActiveAndEnabled() ? bush : nullptr;
}

bool Bush::SeenBy(Faction faction) const {
    // An entry can outlive its unit, so each reference is checked before use.
    return std::ranges::any_of(inBush, [&](const auto& user) { return user && user->GetFaction() == faction; });
}

void Bush::OnCreated() {
    GetObject().SetLayer(Engine::LayerOf("Trigger"));
    if (auto* area = Get<Engine::Collider>()) area->SetTrigger(true);
}

void Bush::OnTriggerEntered(Engine::Collider& other) {
    auto* user = other.Get<IBushUser>();
    if (!user) return;
    inBush.emplace_back(user);
    if (auto* mortal = other.Get<IDeath>()) mortal->Death.Add(this, &Bush::OnDeath);
}

void Bush::OnTriggerExited(Engine::Collider& other) {
    Remove(other.Get<IBushUser>());
    if (auto* mortal = other.Get<IDeath>()) mortal->Death.Remove(this, &Bush::OnDeath);
}

void Bush::OnDeath(IDeath& unit, IObject*, int) {
    Remove(Engine::As<IBushUser>(&unit));
    unit.Death.Remove(this, &Bush::OnDeath);
}

void Bush::Remove(IBushUser* user) {
    // Takes out one entry at most: a unit that entered twice and left once still counts as inside.
    const auto found = std::ranges::find(inBush, user, [](const auto& each) { return each.Peek(); });
    if (found != inBush.end()) inBush.erase(found);
}

}  // namespace Game
