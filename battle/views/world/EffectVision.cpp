/*
 * Decides in each frame whether the viewing side may see an effect, and switches its renderers to
 * match. OnFrame deactivates the object once its particles have died; otherwise Look asks
 * VisionSystem for the side and IsSeenBy for bushes and areas of vision. Bushes are searched again
 * only after a move, areas of vision at each check that gets that far.
 */
#include "battle/views/world/EffectVision.h"

#include <algorithm>
#include <array>

#include "battle/views/UnitLook.h"
#include "battle/views/world/VisionSystem.h"
#include "engine/animation/ParticleEffect.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Transform.h"
#include "game/targeting/Trigger.h"
#include "game/units/Bush.h"

namespace Game {

using namespace Engine;

namespace {

/// The areas about a place on the ground, until the next call.
std::span<Collider*> FindAreas(Vec3 place, float radius, LayerMask layers) {
    // The returned span points into this shared array, which has room for 64 areas, so finish with
    // one result before calling again.
    static std::array<Collider*, 64> hits;
    place.y = 0;
    return std::span(hits).first(std::size_t(Physics::OverlapSphere(place, radius, hits, layers)));
}

}  // namespace

ENGINE_COMPONENT(EffectVision);

void EffectVision::Fields(FieldList& f) { f.Optional("width", width); }

void EffectVision::OnCreated() {
    layerMask = MaskOf("Trigger");
    for (auto* each : FindAllBelow<ParticleEffect>()) particles.emplace_back(each);
}

void EffectVision::SetFaction(Faction newFaction) {
    faction = newFaction;
    for (auto* shown : FindAllBelow<Client::IShowsSide>(true)) shown->SetSide(GetSide(faction));
    Look();
}

void EffectVision::OnFrame(float) {
    const auto isAlive = [](const Ref<ParticleEffect>& each) { return each && each->IsAlive(false); };
    // An effect that has no particles at all is never switched off here.
    if (!particles.empty() && std::ranges::none_of(particles, isAlive)) {
        GetObject().SetActive(false);
    } else {
        Look();
    }
}

void EffectVision::Look() {
    const auto sight = VisionSystem::Current();
    const Faction vision = sight ? sight->GetCurrentVision() : Faction::Neutral;
    // A Neutral vision sees everything, and it also stands in when there is no VisionSystem.
    SetVisibility(vision == Faction::Neutral || vision == faction || IsSeenBy(vision));
}

bool EffectVision::IsSeenBy(Faction vision) {
    const Vec3 position = GetTransform().GetPosition();
    if (position != lastPosition) {
        lastPosition = position;
        bushes.clear();
        for (const Collider* area : FindAreas(position, 0.1f, layerMask)) {
            if (auto* bush = Bush::GetBush(area->GetObject())) bushes.emplace_back(bush);
        }
    }
    const auto isOpen = [vision](const Ref<Bush>& bush) { return bush && bush->SeenBy(vision); };
    // Where bushes overlap, one that the side sees into is enough. If there is none, an area of
    // vision over the place doesn't help.
    if (!bushes.empty() && std::ranges::none_of(bushes, isOpen)) return false;
    return std::ranges::any_of(FindAreas(position, width, layerMask), [vision](const Collider* area) {
        const auto* trigger = Trigger::GetTrigger(area->GetObject());
        return trigger && trigger->GetFaction() == vision;
    });
}

void EffectVision::SetVisibility(bool isVisible) {
    if (visible == isVisible) return;
    visible = isVisible;
    // Collected at the first change, so an effect that stays visible never needs the search.
    if (renderers.empty()) {
        for (auto* each : FindAllBelow<Renderer>()) renderers.emplace_back(each);
    }
    for (const auto& renderer : renderers) {
        if (renderer) renderer->SetEnabled(visible);
    }
}

}  // namespace Game
