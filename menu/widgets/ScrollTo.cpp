/*
 * Measures the row in distances down from the content's top and moves the list just enough to
 * bring it into view, clear of the fading ends. A list that fits its viewport stays as it is.
 */
#include "menu/widgets/ScrollTo.h"

namespace Menu {

using namespace Engine;

void ScrollTo(ScrollRect& list, const SceneObject& row) {
    RectTransform::Settle();
    const RectTransform &content = *list.GetContent(), &rect = *row.GetRect();
    const float seen = list.GetViewport()->GetHeight(), hidden = content.GetHeight() - seen;
    if (hidden <= 0) return;
    const auto getDepth = [&](float y) {
        return content.GetRect().Max().y - content.ToLocal(rect.ToWorld({0, y, 0})).y;
    };
    const float top = getDepth(rect.GetRect().Max().y), bottom = getDepth(rect.GetRect().y);
    const float scrolled = (1 - list.GetVerticalPosition()) * hidden;
    constexpr float Fading = 64;  // lists fade that far from their ends while more is hidden
    // Content 1000, view 400, row from 500 to 600, nothing scrolled: max(0, 264) = 264, min(264,
    // 436) = 264, so the position becomes 1 - 264 / 600 = 0.56. For a row too tall for the view,
    // the outer `min` favours its top.
    const float place = std::min(std::max(scrolled, bottom + Fading - seen), top - Fading);
    list.SetVerticalPosition(1 - std::clamp(place / hidden, 0.0f, 1.0f));
}

}  // namespace Menu
