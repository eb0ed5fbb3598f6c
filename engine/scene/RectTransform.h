// `RectTransform`: the place of something on a canvas, as a rectangle tied to its parent's by anchors.
//
// The anchors are a part of the parent's rectangle, as fractions; `size` adds to that part's size and `anchoredPosition`
// is the way from it to the pivot. Units are those of a screen of 1920 × 1080, y goes up. What is read is right at any
// time: layout groups that wait for their turn are settled first.
#pragma once

#include "engine/scene/Transform.h"

namespace Engine {

class RectTransform : public Transform {
public:
    // ---- What is set ----
    const Vec2& GetAnchorMin() const { return anchorMin; }
    const Vec2& GetAnchorMax() const { return anchorMax; }
    void SetAnchors(const Vec2& min, const Vec2& max);
    const Vec2& GetPivot() const { return pivot; }
    void SetPivot(const Vec2& newPivot);
    Vec2 GetAnchoredPosition() const;
    void SetAnchoredPosition(const Vec2& place);
    /// Added to the size of the part between the anchors: the size itself where the anchors are one point.
    Vec2 GetSizeDelta() const;
    void SetSizeDelta(const Vec2& delta);
    /// Distances of the corners from the anchors' corners: lower left, upper right.
    Vec2 GetOffsetMin() const;
    Vec2 GetOffsetMax() const;
    void SetOffsets(const Vec2& min, const Vec2& max);
    /// Fills the parent.
    void Stretch();
    /// Takes that width or height, whatever its anchors.
    void SetWidth(float width);
    void SetHeight(float height);
    void SetSize(const Vec2& size);

    // ---- What follows ----
    /// The rectangle about its own pivot, in its own units.
    Rect GetRect() const;
    Vec2 GetSize() const;
    float GetWidth() const { return GetSize().x; }
    float GetHeight() const { return GetSize().y; }
    Vec3 GetLocalPosition() const override;
    void SetLocalPosition(const Vec3& place) override;

    /// For layout groups, which place their children without unsettling the layout again.
    void Place(const Vec2& newAnchor, const Vec2& place, const Vec2& size);

    /// Something changed that layout groups may depend on.
    static void Unsettle() { unsettled = true; }
    /// Runs the layout that waits. Set by the layout system.
    inline static void (*settle)() = nullptr;

    void Fields(FieldList& f) override;

private:
    static void Settle() {
        if (unsettled && settle) {
            unsettled = false;
            settle();
        }
    }
    Vec2 ParentSize() const;
    Vec2 ParentPivot() const;

    inline static bool unsettled = false;

    Vec2 anchorMin{0.5f, 0.5f}, anchorMax{0.5f, 0.5f}, pivot{0.5f, 0.5f};
    Vec2 anchoredPosition{0, 0}, sizeDelta{100, 100};
};

}  // namespace Engine
