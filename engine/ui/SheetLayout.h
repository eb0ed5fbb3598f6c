// `SheetLayout`: places the widgets of one object as its sheet says. Templates get it when they are built; what it does
// follows from `SheetPlan`, which all copies of a template share.
//
// First for the widths, then for the heights, all parts tell what they want (see Line.h) and get their places. What
// they want is kept until something in the object changes.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/core/Enum.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Line.h"
#include "engine/ui/Sheet.h"

namespace Engine {

/// What an object is. Its margins and its looks follow from it.
enum class SheetKind : std::uint8_t {
    Screen,
    Popup,
    Panel,   // over a battle
    Widget,  // around the menus
    Part,
    Row,
    Tile,
    Button,
    IconButton,
};

/// The room that an object leaves free at its edges and between its parts.
struct SheetMargins {
    float left, right, top, bottom;
    /// Between parts that stand beside and below each other.
    float beside, below;
    /// Whether the object is as large as its content wants.
    bool isFitted;
};
const SheetMargins& MarginsOf(SheetKind kind);

/// A sheet whose widgets have been found.
struct SheetPlan {
    /// A group or a widget. The first node is the column that holds all others. The parts of a group stand together in
    /// the list, behind the group.
    struct Node {
        SheetNode::Kind kind = SheetNode::Kind::Widget;
        /// The axis of the line that it stands in.
        int axis = 1;
        float length = 0, share = 0;
        int widget = -1;  // index in the layout's list
        int panel = -1;   // index of its picture, if it is a panel
        int first = 0, count = 0;
    };
    SheetKind kind = SheetKind::Part;
    bool isPage = false;
    bool hasHeader = true;                     // above a full screen
    bool hasIconAbove = false, isTab = false;  // of a button
    bool takesTouches = false;
    Vec2 size;
    std::string region;
    std::vector<Node> nodes;
    /// The nodes of a popup's window and of the strip behind its first line. -1 for none.
    int window = -1, strip = -1;
    bool isNotice = false;  // stands at the top, where it hides no question
};
using SheetPlanRef = std::shared_ptr<const SheetPlan>;
/// Templates can't contain a plan. It is a field so that copies of a template share it.
inline bool ReadField(SheetPlanRef&, const Json&) { return false; }

/// Where a widget's wish comes from.
ENGINE_ENUM(SheetWish, std::uint8_t,
            Fixed,     // always the same
            Text,      // its length on one line, then its height at the width that it got
            RowText,   // an equal share of the width, so that the columns of a list's rows line up
            TileText,  // as a text, but a line high even while it is empty
            Content,   // what its layout group wants
            Holder,    // the same, and a share of what is left
            Sheet);    // what its own sheet wants

/// A widget of the object, and what tells how large it wants to be.
struct SheetWidget {
    Ref<RectTransform> rect;
    /// The component that knows its wish: a text, a layout group, a sheet.
    Ref<ILayoutPart> part;
    SheetWish wish = SheetWish::Fixed;
    std::array<Wish, 2> fixed;

    void Fields(FieldList& f);
};

class SheetLayout : public Component, public ILayoutPart {
public:
    void SetPlan(SheetPlanRef newPlan, std::vector<SheetWidget> newWidgets);
    const SheetPlanRef& GetPlan() const { return plan; }
    const std::vector<SheetWidget>& GetWidgets() const { return widgets; }

    Wish GetWish(int axis) const;
    float GetPreferred(int axis) const override { return GetWish(axis).length; }
    bool FitsContent(int axis) const override { return true; }
    bool TakesRoom(int axis) const override { return GetWish(axis).share > 0; }
    bool HoldsChildren() const override { return true; }
    void PlaceChildren(int axis) override;

    void OnEnabled() override;
    void OnDisabled() override;
    void Fields(FieldList& f) override;

private:
    void Measure(int axis) const;
    float LeastLength(const SheetPlan::Node& node, int axis) const;
    Wish WishOf(const SheetPlan::Node& node, int axis) const;
    Wish WishOf(const SheetWidget& widget, int axis) const;
    Wish ShownWishOf(const SheetWidget& widget, int axis) const;
    bool GivesRestToPicture() const;
    float GetMoreLines() const;
    bool AwaitsHeight(const SheetPlan::Node& node, bool shares = false) const;
    void KeepHeights(const SheetPlan::Node& column, float room);
    std::span<Cell> PartsOf(const SheetPlan::Node& node) const {
        return std::span(cells).subspan(static_cast<std::size_t>(node.first), static_cast<std::size_t>(node.count));
    }
    /// Where the content of the object stands along an axis.
    struct Area {
        float from, length;
    };
    Area FindArea(int axis) const;
    void PlaceParts(const SheetPlan::Node& node, const Cell& cell, int axis);
    void PlaceWindow(const Area& content, int axis);
    void Rest(int widget, int axis, float from, float length);

    SheetPlanRef plan;
    std::vector<SheetWidget> widgets;
    mutable std::vector<Cell> cells;  // for each of the plan's nodes
    /// Whether the cells' wishes were found since the object was last placed, and whether they were ever found.
    mutable std::array<bool, 2> isFresh{}, isKnown{};
};

/// What an object wants that stands in a flow or in a layout group: what its sheet or its content wants, else its own
/// size.
Wish WishOf(const SceneObject& object, int axis);

}  // namespace Engine
