// `ExtendedScrollRect`: a list that the player pulls beyond its start to load it again, and beyond its end for more.
// See PagedLoader.h.
#pragma once

#include "engine/ui/ScrollRect.h"

namespace Foundation {

class ExtendedScrollRect : public Engine::ScrollRect {
public:
    /// Both are raised when the finger lets go.
    Engine::Event<> Reload, LoadMore;

    void OnDragEnded(const Engine::PointerEvent& event) override;
    void OnDestroyed() override;
};

}  // namespace Foundation
