// `RiverSystem`: stands on the river's area and puts a ripple under every hero that wades through it.
#include <algorithm>
#include <map>
#include <vector>

#include "battle/views/KsatriyaView.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Component.h"
#include "engine/scene/Transform.h"

namespace Game {

using namespace Engine;

// Entering the water gives a hero a ripple, which becomes its child and so moves with it. Leaving
// or dying hides the ripple and ends the subscriptions to that hero; the ripple itself is kept for
// the next one.
class RiverSystem : public Component {
public:
    void OnCreated() override;
    void OnTriggerEntered(Collider& other) override;
    void OnTriggerExited(Collider& other) override;
    void Fields(FieldList& f) override;

private:
    using Ripple = Ref<SceneObject>;

    /// Hides the ripples of heroes that the player can't see.
    void ShowRipple(int objectId) const;
    /// The hero is out of the water, or dead.
    void OnLeft(int objectId);
    // Gives a hidden ripple that nobody carries, or makes a new one. The caller has to attach it
    // and enter it in rippleTarget.
    Ripple TakeRipple();

    Ripple ripple_VFX;
    // Every ripple made so far, carried or not, except those found destroyed.
    std::vector<Ripple> rippleObjectList;
    std::map<int, Ripple> rippleTarget;  // by the hero's object id
};

ENGINE_COMPONENT(RiverSystem);

namespace {

KsatriyaView* FindHero(int objectId) { return As<KsatriyaView>(Application::Current()->GetView(objectId)); }

/// The id of the hero that the collider belongs to, if it does.
std::optional<int> HeroOf(const Collider& collider) {
    const auto* object = collider.Get<IObject>();
    return object && object->GetObjectType() == ObjectType::Ksatriya ? std::optional(object->GetObjectId())
                                                                     : std::nullopt;
}

}  // namespace

void RiverSystem::Fields(FieldList& f) {
    f.Template("ripple_VFX", ripple_VFX);
    f.Beside<BoxCollider>();
}

void RiverSystem::OnCreated() {
    // The area must be a trigger, so that heroes pass through it and are reported here.
    if (auto* area = Get<Collider>()) area->SetTrigger(true);
}

void RiverSystem::OnTriggerEntered(Collider& other) {
    const auto id = HeroOf(other);
    KsatriyaView* hero = id ? FindHero(*id) : nullptr;
    if (!hero) return;
    // A hero may enter again without having left. This drops the old ripple and subscriptions,
    // which would otherwise be doubled.
    OnLeft(*id);
    hero->Death.Add(this, &RiverSystem::OnLeft);
    hero->InBushChanged.Add(this, [this](int objectId, bool) { ShowRipple(objectId); });
    hero->visible.Changed.Add(this, [this, id](bool) { ShowRipple(*id); });
    const Ripple ripple = TakeRipple();
    ripple->SetParent(&hero->GetObject());
    ripple->GetTransform().SetLocalPosition({0, 0.1f, 0});
    ripple->GetTransform().SetLocalRotation(Quat::Identity());
    // Must come before ShowRipple, which looks the ripple up here.
    rippleTarget[*id] = ripple;
    ShowRipple(*id);
}

void RiverSystem::OnTriggerExited(Collider& other) {
    if (const auto id = HeroOf(other)) OnLeft(*id);
}

void RiverSystem::OnLeft(int objectId) {
    const auto carried = rippleTarget.find(objectId);
    // Death and leaving the area can both end up here, so the second call finds nothing and stops.
    if (carried == rippleTarget.end()) return;
    // It stays a child of the hero until it is reused, and is destroyed if the hero is.
    if (carried->second) carried->second->SetActive(false);
    rippleTarget.erase(carried);
    if (auto* hero = FindHero(objectId)) {
        hero->Death.RemoveAll(this);
        hero->InBushChanged.RemoveAll(this);
        hero->visible.Changed.RemoveAll(this);
    }
}

void RiverSystem::ShowRipple(int objectId) const {
    const auto carried = rippleTarget.find(objectId);
    const auto* hero = FindHero(objectId);
    if (carried == rippleTarget.end() || !carried->second || !hero) return;
    // Both conditions are read afresh, so it doesn't matter which of the events led here.
    carried->second->SetActive(hero->visible && !hero->GetModel().inBush);
}

RiverSystem::Ripple RiverSystem::TakeRipple() {
    std::erase_if(rippleObjectList, [](const Ripple& ripple) { return !ripple; });  // destroyed with their hero
    const auto isFree = [this](const Ripple& ripple) {
        // Being hidden isn't enough: the ripple of a hero in a bush is hidden too, but still
        // belongs to that hero.
        return !ripple->IsSelfActive() &&
               std::ranges::none_of(rippleTarget, [&](const auto& carried) { return carried.second == ripple; });
    };
    const auto free = std::ranges::find_if(rippleObjectList, isFree);
    if (free == rippleObjectList.end()) return rippleObjectList.emplace_back(Instantiate(ripple_VFX, &GetObject()));
    (*free)->SetActive(true);
    return *free;
}

}  // namespace Game
