// `SunRays`: rotating rays of light behind something that is celebrated. In a sheet: "(rays+ksatriyaDisplay):1".
#pragma once

#include "engine/render/Drawable.h"
#include "engine/scene/Component.h"

namespace Menu {

class SunRays : public Engine::Component, public virtual Engine::IDrawable {
public:
    void Draw(Engine::Brush& brush) const override;
    void Fields(Engine::FieldList& f) override {
        f.Optional("strength", strength).Optional("staysInside", staysInside);
    }
    /// Use less than 1 when there is text before the rays.
    void SetStrength(float part) { strength = part; }

    /// Whether the rays end at the edges of their place, as on a panel, or a little beyond.
    void SetStaysInside(bool stays) { staysInside = stays; }

private:
    float strength = 1;
    bool staysInside = false;
};

}  // namespace Menu
