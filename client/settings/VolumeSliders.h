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
    /// A finger may move a slider often in a frame, and every value that is stored is written to the disk.
    void Store();

private:
    struct Volume {
        Engine::Ref<Engine::Slider> slider;
        Engine::Ref<Engine::Image> fill;
        float last = 0;
    };
    std::array<Volume, 4> volumes;
};

}  // namespace Client
