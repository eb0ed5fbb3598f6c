/*
 * Lays out the active children of a list or holder in lines. The horizontal pass collects them
 * into `rects` and `cells`, and the vertical pass works on the same cells, so it has to come
 * second. Measured lengths are kept for each axis until the layout is due again.
 */
#include "engine/ui/PlainFlow.h"

#include "engine/ui/SheetLayout.h"

namespace Engine {

ENGINE_COMPONENT(PlainFlow);

void PlainFlow::Gather(int axis) const {
    if (axis == 0) {
        rects.clear();
        for (const SceneObject* child : GetObject().GetChildren()) {
            RectTransform* rect = child->GetRect();
            if (!rect || !child->IsSelfActive() || !child->IsAlive()) continue;
            if (isList || !rect->HasOwnPlace()) rects.push_back(rect);
        }
        cells.assign(rects.size(), {});
    }
    for (std::size_t i = 0; i < rects.size(); ++i) {
        Wish& wish = cells[i].wishes[static_cast<std::size_t>(axis)];
        wish = WishOf(rects[i]->GetObject(), axis);
        if (axis == 1) wish.most = Wish::Endless;  // all parts of a line become as high as the highest
    }
}

float PlainFlow::GetPreferred(int axis) const {
    float& length = preferred[static_cast<std::size_t>(axis)];
    // A negative length means that this axis hasn't been measured yet.
    if (length < 0 || GetObject().GetRect()->laidOut.isDue) {
        Gather(axis);
        length = axis == 0 ? JoinAlong(cells, 0, Gap).length : JoinFlow(cells, Gap).length;
    }
    return length;
}

void PlainFlow::PlaceChildren(int axis) {
    // For the vertical axis this rewrites only the vertical wishes, so what BreakFlow stored in
    // the cells for the width is still there for StackFlow.
    Gather(axis);
    const Vec2 size = GetObject().GetRect()->GetSize();
    const float room = Along(size, axis);
    if (axis == 0) {
        BreakFlow(cells, 0, room, Gap);
    } else {
        StackFlow(cells, 0, room, Gap);
    }
    const auto index = static_cast<std::size_t>(axis);
    for (std::size_t i = 0; i < rects.size(); ++i) {
        rects[i]->Rest(axis, cells[i].from[index], cells[i].length[index], room, true);
    }
}

}  // namespace Engine
