#include "engine/ui/PlainFlow.h"

namespace Engine {

ENGINE_COMPONENT(PlainFlow);

void PlainFlow::PlaceChildren(int axis) {
    if (axis == 0) return;
    constexpr Vec2 Middle{0.5f, 0.5f};
    std::vector<RectTransform*> unplaced;
    for (const SceneObject* child : GetObject().GetChildren()) {
        RectTransform* rect = child->GetRect();
        if (!rect || !child->IsSelfActive() || !child->IsAlive()) continue;
        if (rect->GetAnchorMin() != Middle || rect->GetAnchorMax() != Middle) continue;
        const Vec2 place = rect->GetAnchoredPosition();
        const auto known = given.find(child->GetId());
        if (place == Vec2{} || (known != given.end() && known->second == place)) unplaced.push_back(rect);
    }
    given.clear();
    if (unplaced.empty()) return;
    const Vec2 room = GetObject().GetRect()->GetSize(), cell = unplaced[0]->GetSize() + Vec2{8, 8};
    const int count = static_cast<int>(unplaced.size());
    const int columns = std::clamp(static_cast<int>(room.x / cell.x), 1, count);
    for (int i = 0; i < count; ++i) {
        const Vec2 index(static_cast<float>(i % columns), static_cast<float>(i / columns));
        // One alone stays in the middle.
        const Vec2 start{cell.x * static_cast<float>(1 - columns) / 2, count > 1 ? (room.y - cell.y) / 2 : 0};
        const Vec2 place = start + index * Vec2{cell.x, -cell.y};
        unplaced[static_cast<std::size_t>(i)]->SetAnchoredPosition(place);
        given[unplaced[static_cast<std::size_t>(i)]->GetObject().GetId()] = place;
    }
}

}  // namespace Engine
