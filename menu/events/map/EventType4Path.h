// `EventType4Path`: a piece of the road between two milestones, filled as far as the player has come.
#pragma once

#include "engine/ui/Image.h"

namespace Menu::Events {

class EventType4Path : public Engine::Component {
public:
    void SetFill(int currentProgress, int target) {
        fill->SetFillAmount(target > 0 ? float(currentProgress) / float(target) : 1);
    }
    void Fields(Engine::FieldList& f) override { f("fill", fill); }

    Engine::Ref<Engine::Image> fill;
};

}  // namespace Menu::Events
