/*
 * Works out sizes and positions from anchors, pivot and offsets, and keeps the shared list of
 * rectangles whose layout is due. Setters that affect a layout enter the rectangle in `waiting`;
 * getters of sizes and positions call `Settle` first, which hands the whole list to the layout
 * function. While that runs, getters return the values as they stand instead of starting another
 * round.
 */
#include "engine/scene/RectTransform.h"

namespace Engine {

ENGINE_COMPONENT(RectTransform);

RectTransform::~RectTransform() {
    // The slot is emptied, not erased: the other rectangles' turns are indices into the list, and
    // a layout may be walking it.
    if (turn) waiting[turn - 1] = nullptr;
}

void RectTransform::Unsettle() {
    // A turn of 0 means that it isn't listed, so a rectangle stands in the list once however often
    // it changes.
    if (!turn) {
        waiting.push_back(this);
        turn = static_cast<std::uint32_t>(waiting.size());
    }
    // During a layout this stays false, or the next getter would enter `SettleNow` again.
    pending = !settling;
}

void RectTransform::SettleNow() {
    pending = false;
    settling = true;
    if (settle) settle(waiting);
    settling = false;
    // Turns go back to 0 before the list is cleared; a stale one would keep the rectangle from
    // being listed again and let its destructor write outside the list.
    for (RectTransform* rect : waiting) {
        if (rect) rect->turn = 0;
    }
    waiting.clear();
}

void RectTransform::SetAnchors(const Vec2& min, const Vec2& max) {
    anchorMin = min;
    anchorMax = max;
    Unsettle();
}

void RectTransform::SetPivot(const Vec2& newPivot) {
    pivot = newPivot;
    Unsettle();
}

Vec2 RectTransform::GetAnchoredPosition() const {
    Settle();
    return anchoredPosition;
}

// Asks for no layout, as no size depends on the position.
void RectTransform::SetAnchoredPosition(const Vec2& place) { anchoredPosition = place; }

Vec2 RectTransform::GetSizeDelta() const {
    Settle();
    return sizeDelta;
}

void RectTransform::SetSizeDelta(const Vec2& delta) {
    if (sizeDelta == delta) return;
    sizeDelta = delta;
    Unsettle();
}

Vec2 RectTransform::GetOffsetMin() const {
    Settle();
    return anchoredPosition - sizeDelta * pivot;
}

Vec2 RectTransform::GetOffsetMax() const {
    Settle();
    return anchoredPosition + sizeDelta * (Vec2{1, 1} - pivot);
}

// With the pivot in the middle, corners (10, 20) and (110, 60) give the size (100, 40) and the
// position (60, 40).
void RectTransform::SetOffsets(const Vec2& min, const Vec2& max) {
    sizeDelta = max - min;
    anchoredPosition = min + sizeDelta * pivot;
    Unsettle();
}

void RectTransform::Stretch() {
    SetAnchors({0, 0}, {1, 1});
    SetOffsets({0, 0}, {0, 0});
}

void RectTransform::SetWidth(float width) { SetSize({width, GetHeight()}); }
void RectTransform::SetHeight(float height) { SetSize({GetWidth(), height}); }
// Takes off what the anchors already span: a width of 600 between anchors 0 and 1 of a parent 800
// wide is stored as -200.
void RectTransform::SetSize(const Vec2& size) { SetSizeDelta(size - (anchorMax - anchorMin) * ParentSize()); }

void RectTransform::PlaceAlong(int axis, float from, float length) {
    if (axis == 0) {
        anchorMin.x = anchorMax.x = 0;
        sizeDelta.x = length;
        anchoredPosition.x = from + length * pivot.x;
    } else {
        // y goes up but `from` counts downwards, so the anchor is the upper edge. From 10, length
        // 40, pivot 0.5: the position is -30 and the top lies 10 below the edge.
        anchorMin.y = anchorMax.y = 1;
        sizeDelta.y = length;
        anchoredPosition.y = length * (pivot.y - 1) - from;
    }
}

void RectTransform::Rest(int axis, float from, float length, float parentLength, bool losesWay) {
    const auto set = [axis](Vec2& vector, float value) { (axis == 0 ? vector.x : vector.y) = value; };
    // The way from the parent's edge to the pivot. From 20, length 100, pivot 0.5 makes 70; in a
    // parent of 200 the anchor becomes 0.35.
    const float way = from + length * (axis == 0 ? pivot.x : 1 - pivot.y);
    const float part = parentLength > 0 ? way / parentLength : 0;
    // The other axis keeps its remembered values, so the comparison below only notices changes
    // along this one.
    const Vec2 anchor = axis == 0 ? Vec2{part, resting.anchor.y} : Vec2{resting.anchor.x, 1 - part};
    const Vec2 size = axis == 0 ? Vec2{length, resting.size.y} : Vec2{resting.size.x, length};
    // After a change of parent the place is applied even if it equals the last one.
    if (std::exchange(resting.isNew[axis], false)) {
        if (losesWay) set(anchoredPosition, 0);
    } else if (anchor == resting.anchor && size == resting.size) {
        return;
    }
    resting.anchor = anchor;
    resting.size = size;
    resting.isPlaced = true;
    set(anchorMin, axis == 0 ? anchor.x : anchor.y);
    set(anchorMax, axis == 0 ? anchor.x : anchor.y);
    set(sizeDelta, length);
}

bool RectTransform::HasOwnPlace() const {
    // The untouched defaults count as no place. The size isn't considered.
    constexpr Vec2 Middle{0.5f, 0.5f};
    return !resting.isPlaced && (anchorMin != Middle || anchorMax != Middle || anchoredPosition != Vec2{});
}

void RectTransform::SetLengthAlong(int axis, float length) {
    const Vec2 delta = Vec2{length, length} - (anchorMax - anchorMin) * ParentSize();
    (axis == 0 ? sizeDelta.x : sizeDelta.y) = axis == 0 ? delta.x : delta.y;
}

Vec2 RectTransform::ParentSize() const {
    const SceneObject* above = GetObject().GetParent();
    const RectTransform* rect = above ? above->GetRect() : nullptr;
    return rect ? rect->GetSize() : Vec2{0, 0};
}

Vec2 RectTransform::ParentPivot() const {
    const SceneObject* above = GetObject().GetParent();
    const RectTransform* rect = above ? above->GetRect() : nullptr;
    return rect ? rect->pivot : Vec2{0, 0};
}

Vec2 RectTransform::GetSize() const {
    Settle();
    // With the anchors in one point the parent's size doesn't matter, and the climb through the
    // parents ends here.
    return anchorMin == anchorMax ? sizeDelta : (anchorMax - anchorMin) * ParentSize() + sizeDelta;
}

Rect RectTransform::GetRect() const {
    const Vec2 size = GetSize();
    const Vec2 corner = Vec2{0, 0} - pivot * size;
    return {corner.x, corner.y, size.x, size.y};
}

Vec3 RectTransform::GetLocalPosition() const {
    Settle();
    // The result leads from the parent's pivot to this one's. Parent 800 wide with pivot 0.5,
    // anchor 1, position -20: 0.5 * 800 - 20 = 380.
    const Vec2 anchor = anchorMin + (anchorMax - anchorMin) * pivot;
    const Vec2 place = (anchor - ParentPivot()) * ParentSize() + anchoredPosition;
    return {place.x, place.y, position.z};
}

void RectTransform::SetLocalPosition(const Vec3& place) {
    // Shifts by the difference, so the anchors stay as they are.
    const Vec3 now = GetLocalPosition();
    anchoredPosition = anchoredPosition + Vec2{place.x - now.x, place.y - now.y};
    position.z = place.z;
}

void RectTransform::Fields(FieldList& f) {
    Transform::Fields(f);
    f.Optional("anchorMin", anchorMin).Optional("anchorMax", anchorMax).Optional("pivot", pivot);
    f.Optional("anchoredPosition", anchoredPosition).Optional("size", sizeDelta);
    f.Optional("", resting);
}

}  // namespace Engine
