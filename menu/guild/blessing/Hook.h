// `Hook`: what flies out of the blessing's cannon and holds on to the first thing that it touches.
#pragma once

#include "engine/core/RequestNumber.h"
#include "engine/scene/Component.h"
#include "engine/scene/RectTransform.h"
#include "menu/guild/blessing/Catch.h"

namespace Menu::Guilds::Blessing {

class Hook : public Engine::Component {
public:
    /// Raised with the thing that was hit; none for the edge of the board.
    Engine::Event<IHookable*> OnHitCollider;

    /// `angle` is that of the rod.
    void StartScanning(float angle);

    void ActivateMagicCircleVFX() { magicCircleVFX->SetActive(true); }
    void DeactivateMagicCircleVFX() { magicCircleVFX->SetActive(false); }
    /// Plays the effect for a caught prize at the cannon's mouth.
    void ActivateGetItemVFX();

    void OnCreated() override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Task<void> ShowGetItemVFX();

    Engine::Ref<Engine::SceneObject> magicCircleVFX, getItemVFX;
    Engine::Ref<Engine::RectTransform> cannonMouthTransform;
    float angle = 0;
    bool isScanning = false;
    Engine::RequestNumber shows;
};

}  // namespace Menu::Guilds::Blessing
