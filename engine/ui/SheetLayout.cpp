/*
 * Turns a plan, a flat list of nodes that form a tree, into places for an object's widgets, one
 * axis at a time. Measure goes through the nodes from last to first and joins the wishes of parts
 * into those of their groups; PlaceChildren goes from first to last and hands the room of a group
 * down to its parts. Both meet in `cells`, which has one entry for each node. GetWish tells a
 * holder what the whole object wants. Widths have to be placed before heights, since the height of
 * an icon button or a wrapped text follows from its width.
 */
#include "engine/ui/SheetLayout.h"

#include "engine/ui/PlainFlow.h"
#include "engine/ui/Region.h"
#include "engine/ui/Text.h"

namespace Engine {

ENGINE_COMPONENT(SheetLayout);

namespace {

constexpr float PanelMargin = 24, ButtonSide = 88, LongestLine = 760, LineHeight = 1.2f;
/// The least height of what a finger is to hit.
constexpr float LeastTouch = 80;

// Indexed by the value of SheetKind, so the rows have to stay in the order of that enum: Popup is
// 1 and gets 48 at its sides and 44 above and below. A new kind needs its row at the same
// position, as MarginsOf checks no range.
constexpr SheetMargins Margins[] = {
    {32, 32, 120, 24, 16, 16, false},  // full screen
    {48, 48, 44, 44, 24, 28, true},    // popup
    {0, 0, 0, 0, 16, 12, true},        // panel over a battle
    {0, 0, 0, 0, 16, 12, false},       // widget around the menus
    {0, 0, 0, 0, 16, 12, false},       // part
    {20, 20, 12, 12, 20, 2, false},    // row
    {14, 14, 14, 12, 8, 2, false},     // tile
    {28, 28, 14, 18, 14, 2, true},     // button with a label
    {18, 18, 16, 20, 0, 0, true},      // button without one
};

// Only a SheetWish::Text vanishes while it is empty. Texts of rows and tiles keep at least one
// line of height: at a font size of 30 that is 1.2 * 30 = 36.
Wish WishOfText(const Text& text, SheetWish kind, int axis) {
    const bool isInRow = kind != SheetWish::Text;
    if (!isInRow && text.GetText().empty()) return {};
    if (axis == 1) {
        return Wish::Exactly(std::max(text.GetPreferredHeight(), isInRow ? LineHeight * text.GetFontSize() : 0));
    }
    // A row's text asks for no length of its own, only for a share of 1, so its words can't shift
    // the columns. Another text that is 1000 wide on one line asks for 760.
    const float line = kind == SheetWish::RowText ? 0 : std::min(text.GetPreferredWidth(), LongestLine);
    return {line, 1, line, false};
}

}  // namespace

const SheetMargins& MarginsOf(SheetKind kind) { return Margins[static_cast<std::size_t>(kind)]; }

inline bool ReadField(std::array<Wish, 2>&, const Json&) { return false; }

void SheetWidget::Fields(FieldList& f) {
    f.Optional("rect", rect).Optional("part", part).Optional("wish", wish).Optional("", fixed);
}

void SheetLayout::Fields(FieldList& f) { f.Optional("", plan).Optional("widgets", widgets); }

void SheetLayout::SetPlan(SheetPlanRef newPlan, std::vector<SheetWidget> newWidgets) {
    plan = std::move(newPlan);
    widgets = std::move(newWidgets);
    isFresh = isKnown = {};
    GetObject().GetRect()->Unsettle();
}

void SheetLayout::OnEnabled() {
    // This and OnDisabled look the region up at the moment of the call: the plan has to be set
    // before the object is enabled, and Add and Remove stay a pair only while the plan keeps its
    // region.
    if (plan && !plan->region.empty()) RegionPanels::Add(*this);
}
void SheetLayout::OnDisabled() {
    if (plan && !plan->region.empty()) RegionPanels::Remove(*this);
}

// ---- Wishes ----

Wish SheetLayout::WishOf(const SheetWidget& widget, int axis) const {
    if (!widget.rect) return {};
    // Pages take turns, and columns of rows stay: both keep their place.
    const bool isPage = widget.wish == SheetWish::Sheet && static_cast<const SheetLayout&>(*widget.part).plan->isPage;
    const bool isHidden = !widget.rect->GetObject().IsSelfActive();
    // A hidden widget in a row gives up its height but not its width, so it can't make the row
    // higher.
    if (isHidden && !isPage && (plan->kind != SheetKind::Row || axis == 1)) return {};
    return ShownWishOf(widget, axis);
}

// Answers as if the widget were shown, which lets AwaitsHeight ask what a hidden one would take.
// The casts rely on `wish` alone: `part` has to be a SheetLayout for SheetWish::Sheet and a Text
// for the three kinds of text in the default case.
Wish SheetLayout::ShownWishOf(const SheetWidget& widget, int axis) const {
    const auto content = [&] { return PreferredLength(widget.rect->GetObject(), axis); };
    switch (widget.wish) {
        case SheetWish::Sheet:
            return static_cast<const SheetLayout&>(*widget.part).GetWish(axis);
        case SheetWish::Fixed:
            return widget.fixed[static_cast<std::size_t>(axis)];
        case SheetWish::Content:
            return {content(), 0, Wish::Endless, false};
        case SheetWish::Holder:
            return {content(), 1, Wish::Endless, false};
        default:
            return WishOfText(static_cast<const Text&>(*widget.part), widget.wish, axis);
    }
}

/// The least that a length given by the sheet may be: for a button its label in small letters and half its margins, for
/// a text the height of its lines.
float SheetLayout::LeastLength(const SheetPlan::Node& node, int axis) const {
    if (node.widget < 0) return 0;
    const SheetWidget& widget = widgets[static_cast<std::size_t>(node.widget)];
    // Relies on Text, RowText and TileText standing next to each other in SheetWish; a kind put
    // between them would count as a text.
    const bool isText = widget.wish >= SheetWish::Text && widget.wish <= SheetWish::TileText;
    if (axis == 1) return isText ? WishOf(widget, axis).length : 0;
    if (widget.wish != SheetWish::Sheet) return 0;
    const auto& button = static_cast<const SheetLayout&>(*widget.part);
    if (button.plan->kind != SheetKind::Button) return 0;
    constexpr float SmallLetters = 0.75f;
    const SheetMargins& margins = MarginsOf(SheetKind::Button);
    // The button's cells are filled by now, because WishOf for the node asks the button for its
    // wish before it comes here. A label 200 wide gives (28 + 28) / 2 + 200 * 0.75 = 178.
    return (margins.left + margins.right) / 2 + button.cells[0].wishes[0].length * SmallLetters;
}

// Groups read the wishes of their parts from `cells`, so the parts must have been measured for
// this axis before. What the sheet itself says comes last: a length replaces the joined wish, a
// share only its share.
Wish SheetLayout::WishOf(const SheetPlan::Node& node, int axis) const {
    const SheetMargins& margins = MarginsOf(plan->kind);
    Wish wish;
    switch (node.kind) {
        case SheetNode::Kind::Space:
            if (axis != node.axis) return {};
            return node.length > 0 ? Wish::Exactly(node.length) : Wish{0, Wish::AllOfIt, 0, false};
        case SheetNode::Kind::Line:
            wish = axis == 0 ? JoinAlong(PartsOf(node), 0, margins.beside) : JoinAcross(PartsOf(node), 1);
            break;
        case SheetNode::Kind::Column:
            wish = axis == 1 ? JoinAlong(PartsOf(node), 1, margins.below) : JoinAcross(PartsOf(node), 0);
            break;
        case SheetNode::Kind::Stack:
            wish = JoinAcross(PartsOf(node), axis);
            break;
        case SheetNode::Kind::Flow:
            wish = axis == 0 ? JoinAlong(PartsOf(node), 0, margins.beside) : JoinFlow(PartsOf(node), margins.below);
            wish.most = Wish::Endless;
            wish.grows = false;
            break;
        default: {
            const SheetWidget& widget = widgets[static_cast<std::size_t>(node.widget)];
            wish = WishOf(widget, axis);
            // The width that a sheet gives a picture is also its least height.
            const bool isPicture = widget.wish == SheetWish::Fixed && widget.fixed[1].most == Wish::Endless;
            // This matters for the height, as the width is set to the given length further down. A
            // picture given a width of 200 with a fixed height of 150 asks for a height of 200.
            if (isPicture && wish.IsThere() && node.axis == 0) wish.length = std::max(wish.length, node.length);
        }
    }
    const bool isText = node.widget >= 0 && widgets[static_cast<std::size_t>(node.widget)].wish == SheetWish::Text;
    // A text that is empty or hidden goes on where other nodes stop, so a length or share from the
    // sheet still keeps its room.
    if (!wish.IsThere() && !isText) return {};
    if (node.panel >= 0) {
        wish.length += 2 * PanelMargin;
        wish.most = margins.isFitted ? wish.most + 2 * PanelMargin : Wish::Endless;
    }
    if (axis == node.axis && node.length > 0) {
        // A button whose label needs 178 gets that even if the sheet gives it 150.
        return Wish::Exactly(std::max(node.length, LeastLength(node, axis)));
    }
    if (axis == node.axis && node.share > 0) wish.share = node.share;
    return wish;
}

void SheetLayout::Measure(int axis) const {
    cells.resize(plan->nodes.size());
    // Backwards, because the parts of a group stand behind it in the list and have to be measured
    // before it. The counter is unsigned, hence the test before the decrement.
    for (std::size_t i = plan->nodes.size(); i-- > 0;) {
        cells[i].wishes[static_cast<std::size_t>(axis)] = WishOf(plan->nodes[i], axis);
    }
    isFresh[static_cast<std::size_t>(axis)] = isKnown[static_cast<std::size_t>(axis)] = true;
}

/// In a tile the picture takes what is left: a name of two lines makes the tile higher, and not the picture smaller.
bool SheetLayout::GivesRestToPicture() const {
    // The heights in `cells` have to be measured before this is called. At least one part must
    // grow or have a share; a name that does so, or a part that asks for all of the rest, rules it
    // out.
    if (plan->kind != SheetKind::Tile) return false;
    bool givesRest = false;
    const SheetPlan::Node& column = plan->nodes[0];
    for (int i = column.first; i < column.first + column.count; ++i) {
        const Wish& wish = cells[static_cast<std::size_t>(i)].wishes[1];
        if (!wish.grows && wish.share <= 0) continue;
        const int widget = plan->nodes[static_cast<std::size_t>(i)].widget;
        const bool isText = widget >= 0 && widgets[static_cast<std::size_t>(widget)].wish == SheetWish::TileText;
        if (isText || wish.share >= Wish::AllOfIt) return false;
        givesRest = true;
    }
    return givesRest;
}

float SheetLayout::GetMoreLines() const {
    // In a line of a sheet all tiles have one height.
    const SceneObject* holder = GetObject().GetParent();
    if (!holder || !holder->Get<PlainFlow>() || !GivesRestToPicture()) return 0;
    float sum = 0;
    for (const SheetPlan::Node& node : plan->nodes) {
        if (node.widget < 0) continue;
        const SheetWidget& widget = widgets[static_cast<std::size_t>(node.widget)];
        if (widget.wish != SheetWish::TileText) continue;
        const float height = WishOf(widget, 1).length;
        const float line = LineHeight * static_cast<const Text&>(*widget.part).GetFontSize();
        // A sheet may have given the text room for several lines.
        const float given = node.axis == 1 ? std::max(node.length, line) : line;
        // A name 72 high with lines of 36 adds 36; if the sheet has given it 72 in the column, it
        // adds nothing.
        if (height > 0) sum += std::max(0.0f, height - given);
    }
    return sum;
}

Wish SheetLayout::GetWish(int axisNumber) const {
    const auto axis = static_cast<std::size_t>(axisNumber);
    if (!plan || plan->nodes.empty()) return {};
    const RectTransform& rect = *GetObject().GetRect();
    // Known wishes are kept until the object is due for a new layout. From then on isFresh makes
    // several questions in one pass measure only once; PlaceChildren clears it when the places are
    // given.
    if (!isKnown[axis] || (rect.laidOut.isDue && !isFresh[axis])) Measure(axisNumber);
    Wish wish = cells[0].wishes[axis];
    const SheetMargins& margins = MarginsOf(plan->kind);
    wish.length += axis == 0 ? margins.left + margins.right : margins.top + margins.bottom;
    if (Along(plan->size, axisNumber) > 0 && plan->kind == SheetKind::Tile) {
        const float least = Along(plan->size, axisNumber);
        // A tile 300 high in its plan whose name needs 36 more asks for 336, unless its content
        // with the margins needs still more.
        return Wish::Exactly(axis == 0 ? least : std::max(least + GetMoreLines(), wish.length));
    }
    switch (plan->kind) {
        case SheetKind::Row:
            if (axis == 1) return Wish::Exactly(std::max(wish.length, plan->takesTouches ? LeastTouch : 0));
            return {wish.length, Wish::AllOfIt, Wish::Endless, false};
        case SheetKind::Button: {
            constexpr float Least = 240, LeastInBar = 150, Most = 480;
            if (axis == 1) return Wish::Exactly(std::max(wish.length, ButtonSide));
            // A label of 100 with margins of 56 comes to 156 and is raised to 240, but stays at
            // 156 under an icon, where 150 is enough. A tab also passes on the 156 itself.
            const float length = std::max(wish.length, plan->hasIconAbove ? LeastInBar : Least);
            return {length, 0, Most, false, plan->isTab ? wish.length : 0};
        }
        case SheetKind::IconButton:
            // Square: the height is the width that the object got, so it is right only once the
            // widths are placed.
            return Wish::Exactly(axis == 0 ? ButtonSide : rect.GetWidth());
        default:
            if (!cells[0].wishes[axis].IsThere() && !plan->isPage) return {};
            wish.most = Wish::Endless;
            if (plan->isPage) wish.share = std::max(wish.share, 1.0f);
            return wish;
    }
}

// ---- Places ----

SheetLayout::Area SheetLayout::FindArea(int axis) const {
    constexpr float ScreenMargin = 32, LeastWindow = 720, TopWithoutHeader = 24, BelowHeader = 104;
    const SheetMargins& margins = MarginsOf(plan->kind);
    float before = axis == 0 ? margins.left : margins.top;
    const float after = axis == 0 ? margins.right : margins.bottom;
    const float whole = Along(GetObject().GetRect()->GetSize(), axis), free = axis == 0 ? GetFreeSide(whole) : 0;
    switch (plan->kind) {
        case SheetKind::Screen:
            if (axis == 1 && !plan->hasHeader) before = TopWithoutHeader;
            return {free + before, whole - 2 * free - before - after};
        case SheetKind::Popup: {
            const float least = std::max(axis == 0 ? LeastWindow : 0, Along(plan->size, axis));
            const float most = whole - 2 * (free + ScreenMargin);
            // On a width of 1920 with nothing free at the sides, a popup that wants 1000 begins at
            // 460, and its content at 508 with a length of 904. The limit of the screen is applied
            // last and so wins over the least size.
            const float window = std::min(std::max(GetWish(axis).length, least), most);
            const float from = plan->isNotice && axis == 1 ? BelowHeader : (whole - window) / 2;
            return {from + before, window - before - after};
        }
        case SheetKind::Panel:
        case SheetKind::Widget: {
            const RegionPanels::Place place = RegionPanels::Find(*this, axis);
            return {place.from, place.length};
        }
        default: {
            // Beside a higher tile it begins as that one does, so that their pictures are alike.
            const SceneObject* holder = GetObject().GetParent();
            const bool isAlike = axis == 1 && GivesRestToPicture() && holder && holder->Get<PlainFlow>();
            return {before, (isAlike ? std::min(whole, GetWish(1).length) : whole) - before - after};
        }
    }
}

void SheetLayout::PlaceChildren(int axisNumber) {
    if (!plan || plan->nodes.empty()) return;
    const auto axis = static_cast<std::size_t>(axisNumber);
    // Comes before FindArea, which may ask GetWish and read the heights in `cells`.
    if (!isFresh[axis]) Measure(axisNumber);
    const Area area = FindArea(axisNumber);
    cells[0].from[axis] = area.from;
    cells[0].length[axis] = area.length;
    // Forwards, as a group has to have its own place before it can give places to the parts behind
    // it.
    for (std::size_t i = 0; i < plan->nodes.size(); ++i) PlaceParts(plan->nodes[i], cells[i], axisNumber);
    if (plan->window >= 0) PlaceWindow(area, axisNumber);
    isFresh[axis] = false;
}

void SheetLayout::PlaceParts(const SheetPlan::Node& node, const Cell& cell, int axisNumber) {
    const auto axis = static_cast<std::size_t>(axisNumber);
    const SheetMargins& margins = MarginsOf(plan->kind);
    float from = cell.from[axis], room = cell.length[axis];
    if (node.panel >= 0) {
        Rest(node.panel, axisNumber, from, room);
        from += PanelMargin;
        room = std::max(0.0f, room - 2 * PanelMargin);
    }
    const std::span<Cell> parts = PartsOf(node);
    const bool isLine = node.kind == SheetNode::Kind::Line, isColumn = node.kind == SheetNode::Kind::Column;
    if (node.widget >= 0) {
        // Without room the widget isn't touched and keeps its last place.
        if (room > 0) Rest(node.widget, axisNumber, from, room);
    } else if (node.kind == SheetNode::Kind::Flow) {
        if (axis == 0) {
            BreakFlow(parts, from, room, margins.beside);
        } else {
            StackFlow(parts, from, room, margins.below);
        }
    } else if ((isLine && axis == 0) || (isColumn && axis == 1)) {
        // Has to come before CutLine, because it changes the shares by which CutLine deals out the
        // room.
        if (isColumn && (plan->kind == SheetKind::Screen || plan->isPage)) KeepHeights(node, room);
        CutLine(parts, axisNumber, from, room, isLine ? margins.beside : margins.below, margins.isFitted);
    } else {
        for (Cell& part : parts) PutAcross(part, axisNumber, from, room);
    }
}

/// Is something hidden in it that takes what is left of the height when it is shown?
bool SheetLayout::AwaitsHeight(const SheetPlan::Node& node, bool shares) const {
    // The share of a group counts for the widgets in it and is handed down: a hidden list without
    // a share of its own still counts within a column that has one.
    shares |= node.share > 0;
    if (node.widget >= 0) {
        const SheetWidget& widget = widgets[static_cast<std::size_t>(node.widget)];
        const bool isHidden = widget.rect && !widget.rect->GetObject().IsSelfActive();
        return isHidden && (shares || ShownWishOf(widget, 1).share > 0);
    }
    const std::span all(plan->nodes);
    return std::ranges::any_of(all.subspan(static_cast<std::size_t>(node.first), static_cast<std::size_t>(node.count)),
                               [=, this](const SheetPlan::Node& part) { return AwaitsHeight(part, shares); });
}

/// A list that is still loading keeps its room on the screen: else the tabs above it would wait in the middle.
void SheetLayout::KeepHeights(const SheetPlan::Node& column, float room) {
    const std::span<Cell> parts = PartsOf(column);
    const auto takes = [](const Cell& part) { return part.wishes[1].share > 0 || part.wishes[1].grows; };
    const float gap = MarginsOf(plan->kind).below;
    if (std::ranges::any_of(parts, takes) || JoinAlong(parts, 1, gap).length + gap > room) return;
    for (std::size_t i = 0; i < parts.size(); ++i) {
        if (AwaitsHeight(plan->nodes[static_cast<std::size_t>(column.first) + i]))
            parts[i].wishes[1].share = Wish::AllOfIt;
    }
}

void SheetLayout::PlaceWindow(const Area& content, int axisNumber) {
    constexpr float StripInset = 12, StripBelow = 6;
    const auto axis = static_cast<std::size_t>(axisNumber);
    const SheetMargins& margins = MarginsOf(plan->kind);
    const float before = axis == 0 ? margins.left : margins.top, after = axis == 0 ? margins.right : margins.bottom;
    const float from = content.from - before, length = content.length + before + after;
    Rest(plan->window, axisNumber, from, length);
    if (plan->strip < 0) return;
    const Cell& line = cells[static_cast<std::size_t>(plan->nodes[0].first)];
    // While the widths are placed, the height of this line may still be from an earlier pass, so
    // the title counts only when the heights are placed.
    const bool hasTitle = line.length[1] > 0;
    const float end = axis == 0 ? from + length - StripInset : line.from[1] + line.length[1] + StripBelow;
    // With a window from 104 and a title from 148 that is 60 high, the strip goes from 116 to 148
    // + 60 + 6 = 214 and is 98 high. Without a title its height is 0.
    Rest(plan->strip, axisNumber, from + StripInset, hasTitle || axis == 0 ? end - from - StripInset : 0);
}

/// Gives a widget its place along an axis.
void SheetLayout::Rest(int widget, int axis, float from, float length) {
    const Ref<RectTransform>& rect = widgets[static_cast<std::size_t>(widget)].rect;
    if (rect) rect->Rest(axis, from, length, Along(GetObject().GetRect()->GetSize(), axis));
}

Wish WishOf(const SceneObject& object, int axis) {
    // The sheet is asked first because it is an ILayoutPart as well: in the loop its wish would be
    // cut down to an exact length and lose its share.
    if (const auto* sheet = object.Get<SheetLayout>()) return sheet->GetWish(axis);
    for (const Component* component : object.GetComponents()) {
        const auto* part = As<const ILayoutPart>(component);
        if (part && component->IsEnabled() && part->FitsContent(axis)) {
            return Wish::Exactly(PreferredLength(object, axis));
        }
    }
    return Wish::Exactly(Along(object.GetRect()->GetSize(), axis));
}

}  // namespace Engine
