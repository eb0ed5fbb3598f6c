// `PanelShift`: moves a panel away from its place, and back. Its canvas is as large as the screen, so its parts move.
//
//     shift.Move(GetObject(), {-600, 0});        // from where it stood at first
//     shift.Move(GetObject(), {0, 0});
#pragma once

#include <vector>

#include "engine/core/Ref.h"
#include "engine/scene/RectTransform.h"
#include "engine/scene/SceneObject.h"

namespace Game {

class PanelShift {
public:
    void Move(const Engine::SceneObject& panel, const Engine::Vec2& way) {
        if (parts.empty()) {
            for (const Engine::SceneObject* part : panel.GetChildren()) {
                parts.push_back({part->GetRect(), part->GetRect()->GetAnchoredPosition()});
            }
        }
        for (const auto& [rect, place] : parts) {
            if (rect) rect->SetAnchoredPosition(place + way);
        }
    }

private:
    struct Part {
        Engine::Ref<Engine::RectTransform> rect;
        Engine::Vec2 place;
    };
    std::vector<Part> parts;
};

}  // namespace Game
