// `Mask`: cuts off what goes beyond its rectangle, for the eye and for the finger.
#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Appearance.h"

namespace Engine {

class Mask : public Component, public IAppearance {
public:
    bool Shape(Appearance& appearance) const override;
};

}  // namespace Engine
