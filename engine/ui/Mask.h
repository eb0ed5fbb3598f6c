// `Mask`: cuts off what goes beyond its rectangle, for the eye and for the finger. Its edges may be soft.
#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Appearance.h"

namespace Engine {

class Mask : public Component, public IAppearance {
public:
    /// How far from the left and lower edge, and from the right and upper one, what it shows grows fainter.
    void SetFade(Vec2 newBefore, Vec2 newAfter) {
        before = newBefore;
        after = newAfter;
    }
    bool Shape(Appearance& appearance) const override;

private:
    Vec2 before, after;
};

}  // namespace Engine
