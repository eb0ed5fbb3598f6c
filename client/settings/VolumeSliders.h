// `VolumeSliders`: how loud music, effects, the microphone and the others are, as pages of settings let the player
// choose.
//
//     volumes.Fields(f);                                        // a member of the page
//     volumes.SetUp();                                          // in OnCreated
//     volumes.Store();                                          // in OnFrame
#pragma once

#include <array>

#include "engine/ui/Slider.h"

namespace Client {

class VolumeSliders {
public:
    void Fields(Engine::FieldList& f);
    void SetUp();
    /// What a finger chooses is heard at once, and written to the disk when the finger is lifted.
    void Store();

private:
    struct Volume {
        Engine::Ref<Engine::Slider> slider;
        Engine::Ref<Engine::Image> fill;
        float heard = 0, stored = 0;
    };
    std::array<Volume, 4> volumes;
};

}  // namespace Client
