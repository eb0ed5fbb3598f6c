// `Vignette`: the edges of the screen warn the player: they flash when a building or a heavy blow hits his hero, and
// beat while it has little life left.
#pragma once

#include "engine/core/Subscriptions.h"
#include "engine/ui/Image.h"
#include "game/Capabilities.h"

namespace Game {

class KsatriyaView;

ENGINE_ENUM(CriticalEnum, std::uint8_t, recoverFull, fifty, thirty);

class Vignette : public Engine::Component {
public:
    void OnCreated() override;
    void OnStarted() override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;

    /// None stops the warnings.
    void SetOwner(KsatriyaView* view);

private:
    void OnDamaged(IObject* source, float damage);
    /// Chooses the warning for the hero's present hit points.
    void SetCriticalVignette();
    void SetCriticalState(CriticalEnum type);
    void ShowLevel();
    void Reset();
    float GetFloor() const { return CriticalType == CriticalEnum::thirty ? thirtyThreshold : fiftyThreshold; }
    void SetAlpha(float newAlpha);

    // Scene values; speeds in a second
    Engine::Ref<Engine::Image> vignetteImage;
    Engine::SpriteRef normalSprite, intenseSprite;
    float hitTowerFadeOutSpeed = 0.8f, criticalFadeOutSpeed = 0.4f, criticalFadeInSpeed = 0.6f;
    float thirtyThreshold = 0.5f, fiftyThreshold = 0.5f;

    Engine::Ref<KsatriyaView> owner;
    Engine::Subscriptions hero;
    CriticalEnum CriticalType = CriticalEnum::recoverFull;
    float alpha = 0;
    bool hitTowerState = false, criticalState = false, fadeIn = false;
};

}  // namespace Game
