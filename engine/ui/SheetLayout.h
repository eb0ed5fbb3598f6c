// `SheetLayout`: places the widgets of one object as its sheet says. Templates get it when they are built; what it does
// follows from `SheetPlan`, which all copies of a template share.
//
// First across, then down, everything tells what it wants (see Line.h); then the lines are cut. Wishes are kept until
// something in their object changes.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/core/Enum.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Line.h"
#include "engine/ui/Sheet.h"

namespace Engine {

/// What an object is, for the room that it leaves free, and for its looks.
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

struct SheetMargins {
    float left, right, top, bottom;
    /// Between what stands beside and below each other.
    float beside, below;
    /// As large as its content wants.
    bool isFitted;
};
const SheetMargins& MarginsOf(SheetKind kind);

struct SheetPlan {
    /// The first one is a column that holds all others. The parts of each stand together, behind it.
    struct Node {
        SheetNode::Kind kind = SheetNode::Kind::Widget;
        /// The axis of the line that it stands in.
        int axis = 1;
        float length = 0, share = 0;
        int widget = -1;  // in the layout's list
        int panel = -1;   // the picture of one that is a panel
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
};
using SheetPlanRef = std::shared_ptr<const SheetPlan>;
/// No template can say it: it is there to be copied.
inline bool ReadField(SheetPlanRef&, const Json&) { return false; }

/// How the wish of a widget comes about.
ENGINE_ENUM(SheetWish, std::uint8_t,
            Fixed,     // always the same
            Text,      // its line, then its height at that width
            RowText,   // its share of the width, so that columns stand below each other
            TileText,  // as a text, and a line high also while it is empty
            Content,   // of a layout group
            Holder,    // the same, and a share of what is left
            Sheet);    // as its own sheet wants

struct SheetWidget {
    Ref<RectTransform> rect;
    /// What knows its wish: a text, a layout group, a sheet.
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
    /// Were the cells' wishes found since the object was last placed? And ever?
    mutable std::array<bool, 2> isFresh{}, isKnown{};
};

/// What something wants that stands in a flow or in a layout group: as its sheet says, else its own size.
Wish WishOf(const SceneObject& object, int axis);

}  // namespace Engine
