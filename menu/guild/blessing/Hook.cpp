/*
 * Once StartScanning has armed it, looks in each frame for a collider at the hook's place and
 * stops at the first. A thing with an IHookable is hung on the hook before OnHitCollider is
 * raised; another collider raises it with null, and the rod comes back empty.
 */
#include "menu/guild/blessing/Hook.h"

#include "engine/physics/Collider2D.h"

namespace Menu::Guilds::Blessing {

using namespace Engine;

ENGINE_COMPONENT(Hook);

void Hook::Fields(FieldList& f) {
    f("magicCircleVFX", magicCircleVFX)("getItemVFX", getItemVFX)("cannonMouthTransform", cannonMouthTransform);
}

void Hook::OnCreated() {
    magicCircleVFX->SetActive(false);
    getItemVFX->SetActive(false);
}

void Hook::StartScanning(float newAngle) {
    angle = newAngle;
    isScanning = true;
}

void Hook::OnFrame(float) {
    constexpr Vec2 Size{0.2f, 0.1f};
    if (!isScanning) return;
    const Vec3 place = GetTransform().GetPosition();
    const Collider2D* const hit = Physics::FindTouched2D({place.x, place.y}, Size, angle);
    if (!hit) return;
    isScanning = false;
    auto* const caught = hit->Get<IHookable>();
    if (caught) {
        SceneObject& object = caught->GetSceneObject();
        object.SetParent(&GetObject());
        object.GetTransform().SetLocalPosition({0, 0, 0});
        ActivateMagicCircleVFX();
        // Its own motion would otherwise go on while it is pulled in.
        if (auto* effect = caught->GetObjectEffect()) effect->DeactivateEffect();
    }
    OnHitCollider.Raise(caught);
}

void Hook::ActivateGetItemVFX() { Forget(ShowGetItemVFX()); }

Task<void> Hook::ShowGetItemVFX() {
    constexpr double Length = 0.5;
    const auto show = shows.Next();
    getItemVFX->GetTransform().SetPosition(cannonMouthTransform->GetPosition());
    getItemVFX->SetActive(false);
    getItemVFX->SetActive(true);  // from its beginning
    co_await GameSeconds(Length);
    // A catch within the half second has restarted the effect, so the older wait leaves it on.
    if (show.IsLatest()) getItemVFX->SetActive(false);
}

}  // namespace Menu::Guilds::Blessing
