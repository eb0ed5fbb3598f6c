// `SoundListener`: the ears, as a rule beside the camera. What sounds in the world is fainter the farther away it is.
#pragma once

#include "engine/scene/Component.h"

namespace Engine {

class SoundListener : public Component {
public:
    /// The listener that was enabled last, or none.
    static SoundListener* GetCurrent();

    void OnEnabled() override;
    void OnDisabled() override;
};

}  // namespace Engine
