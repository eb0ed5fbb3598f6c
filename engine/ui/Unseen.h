// `Unseen`: nothing of its object is seen or touched, whatever switches code uses. Widgets that a sheet doesn't name
// get it.
#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Appearance.h"

namespace Engine {

class Unseen : public Component, public IAppearance {
public:
    bool Shape(Appearance&) const override { return false; }
};

}  // namespace Engine
