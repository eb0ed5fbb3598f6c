// `BuffView`: shows the buffs of a unit as sparks above it, or about its feet. Whoever makes the unit's view adds it:
//
//     view.GetObject().Add<BuffView>().Initialize(view);
#pragma once

#include "battle/views/ViewCapabilities.h"
#include "engine/render/Drawable.h"
#include "engine/scene/Component.h"

namespace Game {

class BuffView : public Engine::Component, public virtual Engine::IDrawable {
public:
    void Initialize(IBuffableView& newView) { view = &newView; }

    void Draw(Engine::Brush& brush) const override;

private:
    Engine::Ref<IBuffableView> view;
};

}  // namespace Game
