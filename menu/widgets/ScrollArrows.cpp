/*
 * Places an arrow at each side of a row and shows it only while the row can be scrolled further
 * that way. `Follow` checks this at once and again whenever the row's value changes.
 */
#include "menu/widgets/ScrollArrows.h"

#include "engine/ui/Look.h"

namespace Menu {

using namespace Engine;

void ScrollArrows::PlacePlainly(float height) {
    constexpr Vec2 Size{56, 56};
    constexpr float Inset = 36;
    const auto place = [&](SceneObject& arrow, const char* icon, float side) {
        auto& image = arrow.Add<Image>();
        image.SetSprite(FindIcon(icon));
        image.SetTakesTouches(false);
        RectTransform& rect = *arrow.GetRect();
        rect.SetAnchors({side, height}, {side, height});
        rect.SetSizeDelta(Size);
        // The inset points inwards: 36 from the left edge, -36 from the right one.
        rect.SetAnchoredPosition({side == 0 ? Inset : -Inset, 0});
    };
    place(*leftArrow, "previous", 0);
    place(*rightArrow, "next", 1);
}

void ScrollArrows::Follow(const Ref<ScrollRect>& row) {
    // Copies the references instead of `this`, so both arrows must be set before `Follow` is
    // called.
    const auto show = [left = leftArrow, right = rightArrow, row] {
        // Positions run from 0 to 1. Within 0.01 of an end, its arrow goes, so that small
        // inaccuracies don't keep it visible.
        constexpr float End = 0.01f;
        const bool isScrollable = row->GetContent()->GetWidth() > row->GetViewport()->GetWidth();
        const float position = row->GetHorizontalPosition();
        left->SetActive(isScrollable && position >= End);
        right->SetActive(isScrollable && position <= 1 - End);
    };
    row->ValueChanged.Add(row.Get(), show);
    show();
}

}  // namespace Menu
