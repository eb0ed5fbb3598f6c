// `Unseen`: nothing of its object is seen or touched, whatever switches code uses. Sheets leave widgets away with it.
#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Appearance.h"

namespace Engine {

class Unseen : public Component, public IAppearance {
public:
    bool Shape(Appearance&) const override { return false; }
};

}  // namespace Engine
