// `RaksatriyaChooserButton`: the holder of the transformation stone says who turns into the raksatriya.
#pragma once

#include "engine/scene/Component.h"

namespace Game {

class RaksatriyaChooserButton : public Engine::Component {
public:
    /// The object ids of the holder and of the hero chosen.
    Engine::Event<int, int> RaksatriyaChooseEvent;
};

}  // namespace Game
