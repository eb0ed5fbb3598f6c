// `RectTransform`: the place of something on a canvas, as a rectangle tied to its parent's by anchors.
//
// The anchors are a part of the parent's rectangle, as fractions; `size` adds to that part's size and
// `anchoredPosition` is the way from it to the pivot. Units are those of a screen of 1920 × 1080, y goes up. What is
// read is right at any time: layout groups that wait for their turn are settled first.
#pragma once

#include <vector>

#include "engine/scene/Transform.h"

namespace Engine {

/// The place that a layout gave a rectangle last.
struct Resting {
    Vec2 anchor, size;
    bool isPlaced = false;      // by any layout, ever
    bool isNew[2]{true, true};  // where it stands now, along each axis
};
/// Templates can't contain it. It is a field so that copies keep it.
inline bool ReadField(Resting&, const Json&) { return false; }

class RectTransform : public Transform {
public:
    ~RectTransform() override;

    // ---- What is set ----
    const Vec2& GetAnchorMin() const { return anchorMin; }
    const Vec2& GetAnchorMax() const { return anchorMax; }
    void SetAnchors(const Vec2& min, const Vec2& max);
    const Vec2& GetPivot() const { return pivot; }
    void SetPivot(const Vec2& newPivot);
    Vec2 GetAnchoredPosition() const;
    void SetAnchoredPosition(const Vec2& place);
    /// Moves it from wherever it is or will be. Nothing has to be laid out for that.
    void Move(const Vec2& way) { anchoredPosition = anchoredPosition + way; }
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

    // ---- For the layout system ----
    /// Call it after any change on which its layout, or that of a group above it, depends.
    void Unsettle();
    /// Lays out all rectangles that wait. The list may grow meanwhile; where one was destroyed it holds a null pointer.
    inline static void (*settle)(std::vector<RectTransform*>& waiting) = nullptr;
    static void Settle() {
        if (pending) SettleNow();
    }
    /// Takes a part of the parent, along the axis x (0) or y (1), measured from the parent's upper left corner.
    void PlaceAlong(int axis, float from, float length);
    void SetLengthAlong(int axis, float length);
    /// Like `PlaceAlong`, but with the anchors at the rectangle's pivot, so that code that moves it begins at 0. When
    /// the layout wants the same place and size as last time, nothing changes: what code has set meanwhile stays.
    /// `losesWay`: a rectangle that has just come below its parent loses the position that it brought along.
    void Rest(int axis, float from, float length, float parentLength, bool losesWay = false);
    /// Has a template or code given it a place, rather than a layout?
    bool HasOwnPlace() const;
    /// The size when the rectangle was laid out last, and whether it has to be again.
    struct {
        Vec2 size{-1, -1};
        bool isDue = false;
        bool hasWidths = false;  // during a layout: the heights aren't done yet
    } laidOut;

    void Fields(FieldList& f) override;

private:
    friend class SceneObject;
    static void SettleNow();
    Vec2 ParentSize() const;
    Vec2 ParentPivot() const;

    inline static std::vector<RectTransform*> waiting;
    inline static bool pending = false;  // somebody waits, and nobody is being laid out
    inline static bool settling = false;

    std::uint32_t turn = 0;  // its place in `waiting`, from 1
    Vec2 anchorMin{0.5f, 0.5f}, anchorMax{0.5f, 0.5f}, pivot{0.5f, 0.5f};
    Vec2 anchoredPosition{0, 0}, sizeDelta{100, 100};
    Resting resting;
};

}  // namespace Engine
