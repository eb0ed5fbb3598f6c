// Layout groups place their object's children: `HorizontalLayout`, `VerticalLayout` and `GridLayout`.
//
//     rows->SetSpacing(8);
//     // With a ContentFitter beside it: as high as the rows.
//     const float height = rows->GetObject().GetRect()->GetHeight();
//
// Only active children count. A group that is switched off leaves them where they are.
#pragma once

#include "engine/ui/Alignment.h"
#include "engine/ui/Layout.h"

namespace Engine {

/// Room that stays free along the edges.
struct Padding {
    float left = 0, right = 0, top = 0, bottom = 0;

    friend bool operator==(const Padding&, const Padding&) = default;
    Vec2 Before() const { return {left, top}; }
    Vec2 Sum() const { return {left + right, top + bottom}; }
    void Fields(FieldList& f) {
        f.Optional("left", left).Optional("right", right).Optional("top", top).Optional("bottom", bottom);
    }
};

class LayoutGroup : public Component, public ILayoutPart {
public:
    const Padding& GetPadding() const { return padding; }
    void SetPadding(const Padding& room) { Change(padding, room); }
    Alignment GetAlignment() const { return alignment; }
    void SetAlignment(Alignment place) { Change(alignment, place); }

    bool HoldsChildren() const override { return true; }
    void PlaceChildren(int axis) override = 0;
    void Fields(FieldList& f) override { f.Optional("padding", padding).Optional("alignment", alignment); }

protected:
    template <class T>
    void Change(T& member, const T& value) {
        if (member == value) return;
        member = value;
        GetObject().GetRect()->Unsettle();
    }
    std::vector<RectTransform*> GetPlacedChildren() const;
    /// The length between the paddings.
    float GetRoom(int axis) const { return Along(GetObject().GetRect()->GetSize() - padding.Sum(), axis); }
    /// Where content of that length begins.
    float GetStart(int axis, float length) const {
        return Along(padding.Before(), axis) + (GetRoom(axis) - length) * Along(RoomBefore(alignment), axis);
    }

private:
    Padding padding;
    Alignment alignment = Alignment::UpperLeft;
};

/// Places children beside or below each other.
class LineLayout : public LayoutGroup {
public:
    float GetSpacing() const { return spacing; }
    void SetSpacing(float room) { Change(spacing, room); }
    /// Children take the width or height that they would like to have, not the one that was set.
    void SetFitsChildren(bool width, bool height);
    /// Children share all the room that there is.
    void SetFillsRoom(bool width, bool height);

    float GetPreferred(int axis) const override;
    void PlaceChildren(int axis) override;
    void Fields(FieldList& f) override;

private:
    /// The axis along which they stand.
    virtual int GetDirection() const = 0;
    float Measure(const RectTransform& child, int axis) const;
    static bool TakesRoom(const RectTransform& child, int axis);

    float spacing = 0;
    bool fitsWidth = false, fitsHeight = false, fillsWidth = false, fillsHeight = false;
};

class HorizontalLayout : public LineLayout {
    int GetDirection() const override { return 0; }
};
class VerticalLayout : public LineLayout {
    int GetDirection() const override { return 1; }
};

/// Cells of one size, row by row.
class GridLayout : public LayoutGroup {
public:
    const Vec2& GetCellSize() const { return cellSize; }
    void SetCellSize(const Vec2& size) { Change(cellSize, size); }
    const Vec2& GetSpacing() const { return spacing; }
    void SetSpacing(const Vec2& room) { Change(spacing, room); }
    /// The number of rows when the number of columns isn't fixed; 0 for as many as it takes.
    void SetRows(int count) { Change(rows, count); }

    float GetPreferred(int axis) const override;
    void PlaceChildren(int axis) override;
    void Fields(FieldList& f) override;

private:
    int CountColumns(int count) const;

    Vec2 cellSize{100, 100}, spacing;
    int columns = 0, rows = 0;
};

}  // namespace Engine
