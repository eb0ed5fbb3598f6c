/*
 * Places children in a line or a grid, one axis at a time. GetPreferred tells how long the content
 * and its padding would like to be, and PlaceChildren gives each child a start and a length; both
 * count the same children, those of GetPlacedChildren. Widths have to be settled before heights,
 * because a grid with neither columns nor rows fixed counts its columns from its present width.
 */
#include "engine/ui/LayoutGroup.h"

#include "engine/scene/PlainTemplate.h"

namespace Engine {

ENGINE_COMPONENT(HorizontalLayout);
ENGINE_COMPONENT(VerticalLayout);
ENGINE_COMPONENT(GridLayout);
ENGINE_PLAIN(LineLayout, VerticalLayout);
ENGINE_PLAIN(LayoutGroup, GridLayout);

// Children that are left out take no spacing either, so the others close up. The order of the
// children is the order of their places.
std::vector<RectTransform*> LayoutGroup::GetPlacedChildren() const {
    std::vector<RectTransform*> placed;
    for (const SceneObject* child : GetObject().GetChildren()) {
        if (child->GetRect() && child->IsSelfActive() && child->IsAlive()) placed.push_back(child->GetRect());
    }
    return placed;
}

// ---- Lines ----

void LineLayout::SetFitsChildren(bool width, bool height) {
    Change(fitsWidth, width);
    Change(fitsHeight, height);
}

void LineLayout::SetFillsRoom(bool width, bool height) {
    Change(fillsWidth, width);
    Change(fillsHeight, height);
}

// A child is asked for its wish if this group fits its children or if an enabled part of the child
// fits itself to its content. Otherwise the size it has now counts.
float LineLayout::Measure(const RectTransform& child, int axis) const {
    bool fits = axis == 0 ? fitsWidth : fitsHeight;
    for (const Component* component : child.GetObject().GetComponents()) {
        const auto* part = fits ? nullptr : As<const ILayoutPart>(component);
        if (part && component->IsEnabled()) fits = part->FitsContent(axis);
    }
    return fits ? PreferredLength(child.GetObject(), axis) : Along(child.GetSize(), axis);
}

bool LineLayout::TakesRoom(const RectTransform& child, int axis) {
    for (const Component* component : child.GetObject().GetComponents()) {
        const auto* part = As<const ILayoutPart>(component);
        if (part && component->IsEnabled() && part->TakesRoom(axis)) return true;
    }
    return false;
}

float LineLayout::GetPreferred(int axis) const {
    float sum = 0, longest = 0;
    const std::vector<RectTransform*> children = GetPlacedChildren();
    for (const RectTransform* child : children) {
        const float length = Measure(*child, axis);
        sum += length;
        longest = std::max(longest, length);
    }
    // Without the check, `size() - 1` would wrap around for an empty group. Three children of 50
    // with spacing 10 make 170 along the line, but 50 across it.
    if (!children.empty()) sum += spacing * static_cast<float>(children.size() - 1);
    return Along(GetPadding().Sum(), axis) + (axis == GetDirection() ? sum : longest);
}

void LineLayout::PlaceChildren(int axis) {
    const std::vector<RectTransform*> children = GetPlacedChildren();
    const bool fills = axis == 0 ? fillsWidth : fillsHeight;
    const float room = GetRoom(axis);
    if (axis != GetDirection()) {
        for (RectTransform* child : children) {
            // Across the line each child is aligned by itself, so short and long ones can all be
            // centred.
            const float length = fills || TakesRoom(*child, axis) ? room : Measure(*child, axis);
            child->PlaceAlong(axis, GetStart(axis, length), length);
        }
        return;
    }
    const float wanted = GetPreferred(axis) - Along(GetPadding().Sum(), axis);
    // Each child gets the same addition, not the same length. With room 300, spacing 20 and
    // children of 100 and 60, `wanted` is 180 and `more` 60: they become 160 and 120. In a room of
    // 120 `more` is -30, and they shrink to 70 and 30.
    const float more = fills && !children.empty() ? (room - wanted) / static_cast<float>(children.size()) : 0;
    // A line that fills the room begins at the padding, whatever the alignment.
    float at = GetStart(axis, fills ? room : wanted);
    for (RectTransform* child : children) {
        const float length = std::max(0.0f, Measure(*child, axis) + more);
        child->PlaceAlong(axis, at, length);
        at += length + spacing;
    }
}

void LineLayout::Fields(FieldList& f) {
    LayoutGroup::Fields(f);
    f.Optional("spacing", spacing).Optional("fitsWidth", fitsWidth).Optional("fitsHeight", fitsHeight);
    f.Optional("fillsWidth", fillsWidth).Optional("fillsHeight", fillsHeight);
}

// ---- Grid ----

int GridLayout::CountColumns(int count) const {
    // At least 1 even without children, because the callers divide by the result.
    const int most = std::max(1, count);
    if (columns > 0) return std::min(columns, most);
    // Rounds up: 7 children in 3 rows need 6 / 3 + 1 = 3 columns.
    if (rows > 0) return (most - 1) / rows + 1;
    const float fitting = (GetRoom(0) + spacing.x + 0.01f) / (cellSize.x + spacing.x);  // cells may have no width
    // Clamped while still a float, since an infinite or huge quotient can't be converted to int.
    // Room 320 with cells of 100 and spacing 10 gives 330.01 / 110, so 3 columns; the hundredth
    // keeps a rounding error from making that 2.
    return static_cast<int>(std::max(1.0f, std::min(static_cast<float>(most), fitting)));
}

float GridLayout::GetPreferred(int axis) const {
    const int count = static_cast<int>(GetPlacedChildren().size());
    const int inRow = CountColumns(count);
    const int cells = axis == 0 ? std::min(inRow, count) : (count + inRow - 1) / inRow;
    const float step = Along(cellSize + spacing, axis);
    // Each cell brings a spacing, and the last one is taken off again: 3 * 110 - 10 = 320.
    return Along(GetPadding().Sum(), axis) + (cells > 0 ? static_cast<float>(cells) * step - Along(spacing, axis) : 0);
}

void GridLayout::PlaceChildren(int axis) {
    const std::vector<RectTransform*> children = GetPlacedChildren();
    const int inRow = CountColumns(static_cast<int>(children.size()));
    // The block of cells is aligned as a whole, so an unfinished last row begins below the first
    // column.
    const float start = GetStart(axis, GetPreferred(axis) - Along(GetPadding().Sum(), axis));
    for (int i = 0; i < static_cast<int>(children.size()); ++i) {
        const int cell = axis == 0 ? i % inRow : i / inRow;
        const float from = start + static_cast<float>(cell) * Along(cellSize + spacing, axis);
        children[static_cast<std::size_t>(i)]->PlaceAlong(axis, from, Along(cellSize, axis));
    }
}

void GridLayout::Fields(FieldList& f) {
    LayoutGroup::Fields(f);
    // `columns` has no setter; it is set through these fields.
    f.Optional("cellSize", cellSize).Optional("spacing", spacing).Optional("columns", columns).Optional("rows", rows);
}

}  // namespace Engine
