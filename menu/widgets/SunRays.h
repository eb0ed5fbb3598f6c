// `SunRays`: light that goes round behind what is worth a celebration. In a sheet: "(rays+ksatriyaDisplay):1".
#pragma once

#include "engine/render/Drawable.h"
#include "engine/scene/Component.h"

namespace Menu {

class SunRays : public Engine::Component, public virtual Engine::IDrawable {
public:
    void Draw(Engine::Brush& brush) const override;
};

}  // namespace Menu
