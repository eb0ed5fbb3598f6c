// `RangeView`: draws on the ground around the player's hero what the aimed skill or mantra would hit. It turns red
// while letting go would cancel the cast.
#pragma once

#include "battle/input/aiming/AimReach.h"
#include "engine/core/Ref.h"
#include "engine/render/Drawable.h"
#include "engine/scene/Component.h"

namespace Game {

class KsatriyaView;

class RangeView : public Engine::Component, public virtual Engine::IDrawable {
public:
    void OnCreated() override;
    void Draw(Engine::Brush& brush) const override;

protected:
    /// Without a reach it shows nothing.
    void Begin(std::optional<AimReach> newReach);
    void SetPosition(Engine::Vec2 newAim) { aim = newAim; }
    void SetCancel(bool cancelled) { isCancelled = cancelled; }
    void Hide();
    KsatriyaView* GetOwner() const { return owner.Get(); }

private:
    Engine::Ref<KsatriyaView> owner;
    std::optional<AimReach> reach;
    Engine::Vec2 aim;
    bool isCancelled = false;
    double beganAt = 0;
    int chargingId = 0;  // the hero's object id while a skill charges
};

}  // namespace Game
