// `RangeCircle`: how far something reaches, as a circle on the ground: a tower's shots, a camp's monsters, a temple.
//
//     range->SetRadius(7.5f);
//     range->SetLook(RangeLook::Danger);          // its next shot is for the player
#pragma once

#include "engine/core/Enum.h"
#include "engine/render/Renderer.h"

namespace Client {

/// What the circle means to the player's hero. Each look has a shape of its own, too.
ENGINE_ENUM(RangeLook, std::uint8_t, Safe, Warning, Danger, Open, Closed);

class RangeCircle : public Engine::Renderer {
public:
    float GetRadius() const { return radius; }
    void SetRadius(float newRadius) { radius = newRadius; }
    RangeLook GetLook() const { return look; }
    void SetLook(RangeLook newLook) { look = newLook; }

    void Draw(Engine::Brush& brush) const override;
    void Fields(Engine::FieldList& f) override;

private:
    float radius = 5;
    RangeLook look = RangeLook::Warning;
};

}  // namespace Client
