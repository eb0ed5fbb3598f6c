/*
 * Sizes a rectangle one axis at a time: `ContentFitter` takes the preferred length of its object,
 * `AspectFitter` derives one side from the other, or both from the parent. The setters only
 * unsettle the rectangle; the new size comes with SizeSelf.
 */
#include "engine/ui/Fitter.h"

namespace Engine {

ENGINE_COMPONENT(ContentFitter);
ENGINE_COMPONENT(AspectFitter);

void ContentFitter::Change(bool& member, bool value) {
    if (member == value) return;
    member = value;
    GetObject().GetRect()->Unsettle();
}

void ContentFitter::SizeSelf(int axis) {
    if (FitsContent(axis)) GetObject().GetRect()->SetLengthAlong(axis, PreferredLength(GetObject(), axis));
}

void AspectFitter::SetMode(AspectMode newMode) {
    mode = newMode;
    GetObject().GetRect()->Unsettle();
}

void AspectFitter::SetRatio(float widthByHeight) {
    ratio = widthByHeight;
    GetObject().GetRect()->Unsettle();
}

void AspectFitter::SizeSelf(int axis) {
    RectTransform& rect = *GetObject().GetRect();
    // The negated test turns away NaN as well as 0 and less.
    if (!(ratio > 0)) return;
    if (mode == AspectMode::WidthControlsHeight) {
        if (axis == 1) rect.SetLengthAlong(1, rect.GetWidth() / ratio);
        return;
    }
    if (mode == AspectMode::HeightControlsWidth) {
        if (axis == 0) rect.SetLengthAlong(0, rect.GetHeight() * ratio);
        return;
    }
    const SceneObject* parent = GetObject().GetParent();
    if (!parent || !parent->GetRect()) return;
    const Vec2 room = parent->GetRect()->GetSize();
    // With ratio 1 in a parent of 200 by 100, fitting gives 100 by 100, and covering gives 200 by
    // 200, placed at -50 along the height.
    const bool isFullWidth = (room.x <= room.y * ratio) == (mode == AspectMode::FitInParent);
    const Vec2 size = isFullWidth ? Vec2{room.x, room.x / ratio} : Vec2{room.y * ratio, room.y};
    rect.PlaceAlong(axis, Along(room - size, axis) / 2, Along(size, axis));
}

}  // namespace Engine
