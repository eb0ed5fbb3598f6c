// `SoundBank`: the sounds of one screen. When they are unloaded, what still plays on its object or below it ends.
#pragma once

#include "engine/scene/Component.h"

namespace Engine {

class SoundBank : public Component {
public:
    void Unload();
};

}  // namespace Engine
