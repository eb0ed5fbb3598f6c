// `NavAgent`: what a walking unit's template says of its walk. The battle server finds all ways: here nobody steers.
#pragma once

#include "engine/scene/Component.h"

namespace Engine {

class NavAgent : public Component {
public:
    float speed = 3.5f;
    /// Does the agent turn its object in the direction of its walk?
    bool turnsObject = true;

    void Fields(FieldList& f) override { f.Optional("speed", speed).Optional("turnsObject", turnsObject); }
};

}  // namespace Engine
