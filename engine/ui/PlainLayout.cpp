/*
 * Gives looks and places to interface objects that don't have them yet. ArrangePlainly picks a
 * kind for the root and hands it to an Arranger, which takes the sheet of a component's class, or
 * makes one from the children, and turns it into a plan of nodes and a list of widgets for a
 * SheetLayout. Children with parts, and templates that components refer to, go through Arrangers
 * of their own with a copy of the style. Objects in the world are instead stacked above their body
 * by FloatAbove.
 */
#include "engine/ui/PlainLayout.h"

#include <map>

#include "engine/core/Hook.h"
#include "engine/core/Log.h"
#include "engine/render/Drawable.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/PlainDress.h"
#include "engine/ui/PlainFlow.h"
#include "engine/ui/PlainNames.h"
#include "engine/ui/Region.h"
#include "engine/ui/Text.h"
#include "engine/ui/Unseen.h"

namespace Engine {

ENGINE_COMPONENT(Unseen);

namespace {

using namespace Plain;
using NodeKind = SheetNode::Kind;

// The first component whose class has a sheet decides. Null means that the sheet has to be made
// from the children.
const Sheet* SheetOf(const SceneObject& object) {
    for (const Component* component : object.GetComponents()) {
        if (const Sheet* sheet = FindSheet(component->GetClassInfo())) return sheet;
    }
    return nullptr;
}

/// Whether an object is one of the pages of a screen, which take turns: each has a canvas and a canvas group of its
/// own.
bool IsPage(const SceneObject& object) { return object.Get<Canvas>() && object.Get<CanvasGroup>(); }

// A size of 100 by 100 counts as untouched, so an object that is meant to have just this size is
// arranged unless it has a place of its own.
bool HasPlace(const RectTransform& rect) { return rect.HasOwnPlace() || rect.GetSizeDelta() != Vec2{100, 100}; }

/// "tab" of "tab3".
std::string_view StemOf(std::string_view name) {
    while (!name.empty() && name.back() >= '0' && name.back() <= '9') name.remove_suffix(1);
    // A name of digits only leaves an empty stem.
    return name;
}

enum class WidgetType : std::uint8_t { Text, Control, Button, Image, Group, Bare, Thing };

// The order of the tests matters. A control stays a control although it has parts, and a layout
// group stays a group although it has children. An object with a text or image but also with
// children is a Thing, so that its parts get arranged too.
WidgetType TypeOf(const SceneObject& object) {
    if (object.Get<IPlainParts>()) return WidgetType::Control;
    if (IsBare(object)) return WidgetType::Bare;
    if (object.Get<LayoutGroup>()) return WidgetType::Group;
    if (object.GetChildCount() > 0 || SheetOf(object)) return WidgetType::Thing;
    if (object.Get<Text>()) return WidgetType::Text;
    if (object.Get<Image>() && IsTouchable(object)) return WidgetType::Button;
    return object.Get<Graphic>() || object.Get<IDrawable>() ? WidgetType::Image : WidgetType::Thing;
}

// ---- Sheets of classes without one ----

SheetNode MakeNode(const SceneObject& object) {
    SheetNode node;
    node.name = object.GetName();
    return node;
}

void AddGroup(SheetNode& to, NodeKind kind, std::vector<SheetNode> parts) {
    // Without this check an empty group would become a node of the plan that holds nothing.
    if (parts.empty()) return;
    to.parts.emplace_back().kind = kind;
    to.parts.back().parts = std::move(parts);
}

/// The sheet for a class without one. From top to bottom: images, texts, lists and things with parts, pages (all in one
/// place), buttons and controls. In a row these groups stand beside each other, and the texts below each other.
SheetNode MakeSheet(const std::vector<SceneObject*>& children, SheetKind kind) {
    std::vector<SheetNode> images, texts, things, pages, controls;
    for (SceneObject* child : children) {
        const WidgetType type = TypeOf(*child);
        const auto* parts = child->Get<IPlainParts>();
        // A control without a height of its own grows with the room, so it stands among the things
        // in the middle and not beside the buttons.
        const bool isList = parts && parts->GetPlainSize().y <= 0;
        // Pages are picked out before their type is looked at, or they would end up among the
        // things, one after another.
        if (IsPage(*child)) {
            pages.push_back(MakeNode(*child));
        } else if (type == WidgetType::Text) {
            texts.push_back(MakeNode(*child));
        } else if (type == WidgetType::Image) {
            images.push_back(MakeNode(*child));
        } else if (type == WidgetType::Button || (type == WidgetType::Control && !isList)) {
            // A bare object that isn't a holder gets no node at all. It stays in `unnamed`, and
            // HideUnnamed deals with it at the end.
            controls.push_back(MakeNode(*child));
        } else if (type != WidgetType::Bare || IsHolder(*child)) {
            things.push_back(MakeNode(*child));
        }
    }
    SheetNode root;
    const bool isRow = kind == SheetKind::Row;
    root.kind = isRow ? NodeKind::Line : NodeKind::Column;
    const NodeKind group = isRow ? NodeKind::Line : NodeKind::Flow;
    AddGroup(root, group, std::move(images));
    AddGroup(root, isRow ? NodeKind::Column : NodeKind::Flow, std::move(texts));
    AddGroup(root, group, std::move(things));
    AddGroup(root, NodeKind::Stack, std::move(pages));
    AddGroup(root, group, std::move(controls));
    return root;
}

// ---- One object ----

/// Arranges one object: finds the widgets that its sheet names, gives them their looks, and makes the plan by which
/// `SheetLayout` places them.
class Arranger {
public:
    // An Arranger serves for one Run, which moves the plan and the widgets away at its end.
    Arranger(SceneObject& object, SheetKind kind, const Style& style) : object(object), kind(kind), style(style) {}
    void Run();

private:
    /// A node of the plan with its parts, before all nodes come into one list.
    struct Item {
        SheetPlan::Node node;
        std::vector<Item> parts;
    };
    /// The column in which a text stands: how the text is aligned, and whether other columns stand beside it.
    struct Column {
        int place;  // at the left, in the middle, at the right
        bool isBeside = false;
    };

    void ArrangeTemplates();
    void FindChildren();
    const SceneObject* FindNext(const SheetNode& node) const;
    std::vector<SceneObject*> Named(const std::string& name) const;

    Item Resolve(const SheetNode& node, int axis, Column column, bool isInBar = false);
    Item ResolveWidget(const SheetNode& node, int axis, Column column, bool isInBar);
    SheetWidget Dress(SceneObject& child, const SheetNode& node, int axis, Column column, bool isInBar);
    SheetWidget DressWords(SceneObject& child, const SheetNode& node, int axis, Column column);
    SheetWidget DressControl(SceneObject& child, const SheetNode& node);
    SheetWidget DressBare(SceneObject& child, const SheetNode& node, int axis, Column column);
    /// Labels beside each other have one size.
    void MatchLabels(const std::vector<Item>& line) const;
    bool HoldsText(const SheetNode& node) const;
    bool IsBar(const SheetNode& node) const;

    SceneObject& GetGround();
    int AddPicture(const char* name, std::string_view look);
    void AddGround();
    void DressSelf();
    void HideUnnamed();
    void Flatten(const Item& root);

    bool IsSmall() const { return kind == SheetKind::Row || kind == SheetKind::Tile; }
    // The result is an index into the alignments of DressWords: 0 is left, 1 is the middle, 2 is
    // right.
    int GetFirstPlace() const {
        const bool isCentred =
            !sheet || kind == SheetKind::Popup || kind == SheetKind::Tile || kind == SheetKind::Panel;
        return isCentred ? 1 : 0;
    }

    SceneObject& object;
    SheetKind kind;
    Style style;
    const Sheet* sheet = nullptr;
    // `children` are those without a place of their own. `unnamed` begins as a copy of it and
    // loses each child that a node of the sheet takes.
    std::vector<SceneObject*> children, unnamed;
    SceneObject* ground = nullptr;  // holds the pictures behind the widgets
    // Nodes refer to widgets by their index here, so entries are only added at the end and never
    // moved or removed.
    std::vector<SheetWidget> widgets;
    std::shared_ptr<SheetPlan> plan = std::make_shared<SheetPlan>();
    // These are set while the sheet is resolved from front to back, so the letters of a text
    // depend on what came before it.
    bool hasPanel = false, hasText = false, hasHeading = false;
};

// A size in the sheet makes a tile, whatever else the object is. Without one, templates and
// touchable objects become rows, and the rest are parts.
SheetKind KindOf(const SceneObject& object, bool isTemplate) {
    const Sheet* sheet = SheetOf(object);
    if (sheet && sheet->size) return SheetKind::Tile;
    return isTemplate || IsTouchable(object) ? SheetKind::Row : SheetKind::Part;
}

/// Arranges the templates that a component refers to: rows and tiles.
class TemplateFinder final : public FieldList {
public:
    TemplateFinder(const Style& style, const SceneObject*& first) : style(style), first(first) {}

private:
    void Visit(const Field& field) override {
        // Only fields marked as templates are followed. An object with a parent is part of
        // something else and isn't a template to arrange here.
        if (field.need != Need::Template || !field.type->get) return;
        Owner* target = field.type->get(field.member);
        const auto* component = As<Component>(target);
        SceneObject* made = component ? &component->GetObject() : As<SceneObject>(target);
        if (!made || made->GetParent() || !made->GetRect()) return;
        // The first template counts even if it has its place already, since a grid takes the size
        // of its cells from it.
        if (!first) first = made;
        // A template that two fields refer to has its SheetLayout by the second time and isn't
        // arranged twice.
        if (HasPlace(*made->GetRect()) || made->Get<SheetLayout>()) return;
        Arranger(*made, KindOf(*made, true), style).Run();
        constexpr float RowWidth = 640;
        const Wish across = WishOf(*made, 0);
        // A template that takes a share of the room is at least 640 wide: a wish of 300 with a
        // share gives 640, without a share it stays 300. The width is set before the height is
        // asked for, so that a height which depends on it comes out right.
        made->GetRect()->SetSizeDelta({std::max(across.length, across.share > 0 ? RowWidth : 0), 0});
        made->GetRect()->SetHeight(WishOf(*made, 1).length);
    }

    Style style;
    const SceneObject*& first;
};

// Needs `children`, so FindChildren has to run before it. The templates come first and the layouts
// after them, because a grid needs the finished size of the first template.
void Arranger::ArrangeTemplates() {
    const SceneObject* first = nullptr;
    for (Component* component : std::vector(object.GetComponents())) {
        TemplateFinder finder(style, first);
        component->Fields(finder);
    }
    constexpr float Spacing = 12;
    for (SceneObject* child : children) {
        if (auto* grid = child->Get<GridLayout>()) {
            if (first) grid->SetCellSize(first->GetRect()->GetSizeDelta());
            grid->SetSpacing({Spacing, Spacing});
        }
        if (auto* line = child->Get<LineLayout>()) line->SetSpacing(Spacing);
        if (auto* group = child->Get<LayoutGroup>()) group->SetAlignment(Alignment::UpperCenter);
    }
}

/// An object that has its place already gets only the pictures that it lacks.
void DressPlaced(SceneObject& object) {
    const auto* image = object.Get<Image>();
    // No sprite and the default color together mean that nobody has chosen a look. An image with a
    // plain color of its own stays as it is.
    if (image && !image->GetSprite() && image->GetColor() == Color{}) DressImage(object, false);
    for (SceneObject* child : object.GetChildren()) DressPlaced(*child);
}

void Arranger::FindChildren() {
    // The loop runs over a copy, so that changes to the list of children on the way can't break
    // it.
    for (SceneObject* child : std::vector(object.GetChildren())) {
        if (!child->GetRect()) continue;
        if (HasPlace(*child->GetRect())) {
            DressPlaced(*child);
        } else {
            children.push_back(child);
        }
    }
    unnamed = children;
}

/// The child of that name, or all children with that name and a number.
std::vector<SceneObject*> Arranger::Named(const std::string& name) const {
    std::vector<SceneObject*> named;
    for (SceneObject* child : object.GetChildren()) {
        // An exact match wins alone, even if numbered ones were found before it. With children
        // "tab1" and "tab2" the name "tab" gives both; with a further child "tab" it gives only
        // that one. Children that have their own place are found as well.
        if (child->GetRect() && child->GetName() == name) return {child};
        if (child->GetRect() && StemOf(child->GetName()) == name) named.push_back(child);
    }
    return named;
}

bool HasMark(const SheetNode& node) { return node.isNext || std::ranges::any_of(node.parts, HasMark); }

/// The button that takes the player on, if the sheet marks none: the last one that has a label and does nothing
/// dangerous.
const SceneObject* Arranger::FindNext(const SheetNode& node) const {
    // Goes through the parts from the back and into each of them first, so the last fitting button
    // of the whole tree is found.
    for (const SheetNode& part : std::vector(node.parts.rbegin(), node.parts.rend())) {
        if (const SceneObject* found = FindNext(part)) return found;
    }
    if (node.kind != NodeKind::Widget || !node.name.ends_with("Button")) return nullptr;
    const std::vector<SceneObject*> named = Named(node.name);
    if (named.empty() || TypeOf(*named.front()) != WidgetType::Button) return nullptr;
    const ButtonFace face = FaceOf(*named.front(), node.words);
    return face.label.empty() || IsDangerous(*named.front(), face) ? nullptr : named.front();
}

// The order of the steps matters. The button that leads on must be known before Resolve, because
// buttons and inner Arrangers read it from the style. The ground is filled before Resolve adds
// panels to it, so a window lies behind its panels. Unnamed children are hidden last, when each
// widget of the sheet has been taken out of the list.
void Arranger::Run() {
    sheet = SheetOf(object);
    plan->kind = kind;
    plan->isPage = kind == SheetKind::Part && IsPage(object);
    plan->hasHeader = !object.Get<IPlainScreen>();
    plan->takesTouches = IsTouchable(object);
    if (sheet) {
        plan->size = sheet->size.value_or(Vec2{});
        plan->region = sheet->region;
    }
    FillSprites(object);
    FindChildren();
    ArrangeTemplates();
    SheetNode root = sheet ? sheet->root : MakeSheet(children, kind);
    // The root is always a column without a panel, so that its parts lie along the vertical axis
    // and can be counted for the strip below. A single line, for example, becomes a column with
    // one part.
    if (root.kind != NodeKind::Column || root.isPanel) {
        SheetNode column;
        column.kind = NodeKind::Column;
        column.parts.push_back(std::move(root));
        root = std::move(column);
    }
    const bool leadsOn = kind == SheetKind::Screen || kind == SheetKind::Popup || plan->isPage;
    // A screen has one such button. Where its sheet marks it, the pages inside look for none.
    if (leadsOn && !style.next) style.next = HasMark(root) ? &object : FindNext(root);
    AddGround();
    const Item resolved = Resolve(root, 1, {GetFirstPlace()});
    // The strip needs a heading and something below it, so a popup that consists of one part gets
    // none.
    if (kind == SheetKind::Popup && hasHeading && resolved.parts.size() > 1) {
        plan->strip = AddPicture("Strip", "strip");
    }
    Flatten(resolved);
    DressSelf();
    HideUnnamed();
    object.Add<SheetLayout>().SetPlan(std::move(plan), std::move(widgets));
}

// ---- The sheet's parts ----

bool Arranger::HoldsText(const SheetNode& node) const {
    // A panel starts a column of its own, so its texts don't count for the line around it.
    if (node.isPanel) return false;
    if (node.kind == NodeKind::Words) return true;
    if (node.kind == NodeKind::Widget) {
        return std::ranges::any_of(Named(node.name), [](auto* child) { return TypeOf(*child) == WidgetType::Text; });
    }
    return std::ranges::any_of(node.parts, [this](const SheetNode& part) { return HoldsText(part); });
}

/// Whether these parts are a bar: four or more buttons with icon and label beside each other.
bool Arranger::IsBar(const SheetNode& node) const {
    constexpr int Least = 4;
    int count = 0;
    for (const SheetNode& part : node.parts) {
        if (part.kind != NodeKind::Widget) continue;
        for (const SceneObject* child : Named(part.name)) {
            // Each numbered child counts by itself: one widget "tab" that stands for "tab1" to
            // "tab4" is enough for a bar if all four have icon and label.
            count += TypeOf(*child) == WidgetType::Button && FaceOf(*child, part.words).IsFull();
        }
    }
    return count >= Least;
}

/// Makes a node of the plan from a part of the sheet, and gives its widgets their looks.
Arranger::Item Arranger::Resolve(const SheetNode& node, int axis, Column column, bool isInBar) {
    if (node.kind == NodeKind::Widget || node.kind == NodeKind::Words) {
        return ResolveWidget(node, axis, column, isInBar);
    }
    Item item{{.kind = node.kind, .axis = axis, .length = node.length, .share = node.share}, {}};
    if (node.isPanel) {
        hasPanel = true;
        item.node.panel = AddPicture("Panel", style.isSeeThrough ? "glass" : "panel");
        // Texts in a panel are aligned anew and forget the columns outside, also whether something
        // stands beside them.
        column = {GetFirstPlace()};
    }
    const bool isLine = node.kind == NodeKind::Line || node.kind == NodeKind::Flow;
    // A stack has no direction of its own and hands on the one it stands in.
    const int partsAxis = isLine ? 0 : node.kind == NodeKind::Column ? 1 : axis;
    if (node.kind == NodeKind::Stack) column.place = 1;
    // Set anew for each group, so only widgets directly in the line are dressed as parts of a bar.
    isInBar = isLine && IsBar(node);
    std::ptrdiff_t columns = 0, number = 0;
    if (isLine && sheet && kind != SheetKind::Panel) {
        columns = std::ranges::count_if(node.parts, [this](const SheetNode& part) { return HoldsText(part); });
    }
    for (const SheetNode& part : node.parts) {
        Column own = column;
        if (columns > 1 && HoldsText(part)) {
            ++number;
            // The first column is aligned left, the last right and those between to the middle, or
            // left in a row. Three columns get 0, 1, 2, in a row 0, 0, 2; two columns get 0 and 2.
            own = {number == 1 ? 0 : number == columns ? 2 : kind == SheetKind::Row ? 0 : 1, true};
        }
        // In a panel the names of values are aligned left, so that they begin below each other.
        if (kind == SheetKind::Panel && isLine && part.share > 0 && part.parts.empty()) own.place = 0;
        item.parts.push_back(Resolve(part, partsAxis, own, isInBar));
    }
    // Has to come after the loop, since the labels are made when the buttons are dressed.
    if (isLine) MatchLabels(item.parts);
    return item;
}

void Arranger::MatchLabels(const std::vector<Item>& line) const {
    // Only labels that begin with the same font size become peers, so a large button beside small
    // ones keeps its own size. Each label is also in the list that it is given.
    std::map<float, std::vector<Ref<Text>>> labels;  // by their size
    for (const Item& part : line) {
        // A part that is a group itself has no widget, and its labels were matched when it was
        // resolved.
        if (part.node.widget < 0) continue;
        const SceneObject& object = widgets[static_cast<std::size_t>(part.node.widget)].rect->GetObject();
        const SceneObject* label = object.Find("Label");
        if (auto* text = label ? label->Get<Text>() : nullptr) labels[text->GetFontSize()].emplace_back(text);
    }
    for (const auto& [size, texts] : labels) {
        for (const Ref<Text>& text : texts) text->SetPeers(texts);
    }
}

Arranger::Item Arranger::ResolveWidget(const SheetNode& node, int axis, Column column, bool isInBar) {
    std::vector<SceneObject*> named;
    if (node.kind == NodeKind::Words) {
        named.push_back(&AddPart(object, "Words"));
        named.front()->Add<Text>();
    } else {
        named = Named(node.name);
        if (named.empty()) {
            // A wrong name in a sheet costs only this widget: an empty stack takes its place and
            // the rest is still arranged.
            Log::Error("The sheet of {} names {}, which isn't there", object.GetName(), node.name);
            return {{.kind = NodeKind::Stack, .axis = axis}, {}};
        }
    }
    std::vector<Item> items;
    const bool isList = named.size() > 1;
    for (SceneObject* child : named) {
        std::erase(unnamed, child);
        // Several children of one name stand beside each other in a flow, whatever the direction
        // around them.
        const int childAxis = isList ? 0 : axis;
        SheetWidget widget = Dress(*child, node, childAxis, column, isInBar);
        widget.rect = child->GetRect();
        widgets.push_back(std::move(widget));
        items.push_back({{.axis = childAxis, .widget = static_cast<int>(widgets.size()) - 1}, {}});
    }
    MatchLabels(items);
    // A single widget takes length and share from the sheet itself. With several, the flow around
    // them takes both, and the widgets in it keep their own wishes.
    if (!isList) {
        items.front().node.length = node.length;
        items.front().node.share = node.share;
        return std::move(items.front());
    }
    return {{.kind = NodeKind::Flow, .axis = axis, .length = node.length, .share = node.share}, std::move(items)};
}

// ---- Widgets ----

SheetWidget Arranger::Dress(SceneObject& child, const SheetNode& node, int axis, Column column, bool isInBar) {
    switch (TypeOf(child)) {
        case WidgetType::Text:
            return DressWords(child, node, axis, column);
        case WidgetType::Control:
            return DressControl(child, node);
        case WidgetType::Image:
            return {.wish = SheetWish::Fixed, .fixed = DressImage(child, kind == SheetKind::Tile)};
        case WidgetType::Group:
            return {.wish = SheetWish::Content};
        case WidgetType::Bare:
            return DressBare(child, node, axis, column);
        case WidgetType::Button:
            DressButton(child, FaceOf(child, node.words), node.isNext, isInBar, style);
            break;
        case WidgetType::Thing:
            // The style is handed over as a copy: the child knows which button leads on and
            // whether things are see-through, but what it changes there doesn't come back.
            Arranger(child, KindOf(child, false), style).Run();
            break;
    }
    return {.part = child.Get<SheetLayout>(), .wish = SheetWish::Sheet};
}

SheetWidget Arranger::DressWords(SceneObject& child, const SheetNode& node, int axis, Column column) {
    auto& text = *child.Get<Text>();
    const bool isHeading = node.isHeading || (!IsSmall() && Says(child.GetName(), Meaning::Heading));
    const bool isBeside = column.isBeside && kind != SheetKind::Panel;
    const auto letters = [&]() -> Letters {
        if (isHeading) {
            // The large heading is for a screen's open ground. As soon as a panel has come before
            // it, a heading gets 38 instead of 50.
            const bool isFirst = kind == SheetKind::Screen && !hasPanel;
            return {isFirst ? 50.0f : 38.0f, true, IsSmall() || isBeside ? Palette::Dim : Palette::Text};
        }
        // The exchange marks the first text of a row or tile as used, and only this one gets bold,
        // bright letters. In a row with two texts the first has size 32 and the second 27 and dim.
        // Headings return earlier and don't use it up.
        if (IsSmall() && !std::exchange(hasText, true)) {
            return {kind == SheetKind::Row ? 32.0f : 27.0f, true, Palette::Text};
        }
        if (IsSmall() || isBeside) return {27, false, Palette::Dim};
        return {32, false, Palette::Text};
    }();
    hasHeading |= isHeading;
    // Words from the sheet replace what the text says. An empty text gets a label from its name
    // only if the class has no sheet; with a sheet it stays empty until code fills it.
    if (node.words) {
        SetWords(text, *node.words);
    } else if (!sheet && text.GetText().empty()) {
        text.SetText(LabelOf(child.GetName()));
    }
    constexpr Alignment Upper[] = {Alignment::UpperLeft, Alignment::UpperCenter, Alignment::UpperRight};
    constexpr Alignment Middle[] = {Alignment::MiddleLeft, Alignment::MiddleCenter, Alignment::MiddleRight};
    // A text that takes a share of the height begins at the top of its room. Others stand in the
    // middle of it.
    const bool beginsAtTop = node.share > 0 && axis == 1;
    DressText(text, letters, (beginsAtTop ? Upper : Middle)[column.place], style);
    const SheetWish wish = kind == SheetKind::Row    ? SheetWish::RowText
                           : kind == SheetKind::Tile ? SheetWish::TileText
                                                     : SheetWish::Text;
    return {.part = &text, .wish = wish};
}

SheetWidget Arranger::DressControl(SceneObject& child, const SheetNode& node) {
    constexpr float Least = 320;
    auto& parts = *child.Get<IPlainParts>();
    // This Arranger never runs: the control places its parts itself. It only dresses children that
    // have a place and arranges the templates, which has to be done before PlaceParts.
    Arranger below(child, SheetKind::Part, style);
    below.FindChildren();
    below.ArrangeTemplates();
    parts.PlaceParts();
    if (node.words) {
        for (Text* text : child.FindAllBelow<Text>(true)) {
            // Only a text that still shows the label made from the control's name is replaced.
            // Both sides go through LabelOf, so this also holds for translated labels.
            if (text->GetText() == LabelOf(child.GetName())) SetWords(*text, *node.words);
        }
    }
    // A size of 0 or less means that the control leaves it open. A size of {0, 60} gives a width
    // of 320 with a share of 1 and a height of exactly 60.
    const auto wishOf = [](float length) { return length > 0 ? Wish::Exactly(length) : Wish{Least, 1, Least, false}; };
    const Vec2 size = parts.GetPlainSize();
    return {.wish = SheetWish::Fixed, .fixed = {wishOf(size.x), wishOf(size.y)}};
}

SheetWidget Arranger::DressBare(SceneObject& child, const SheetNode& node, int axis, Column column) {
    if (IsHolder(child)) {
        child.Add<PlainFlow>();
        return {.wish = SheetWish::Holder};
    }
    // Words in the sheet rule out an icon, so the object becomes a text, and DressWords fills the
    // words in.
    const SpriteRef icon = node.words ? nullptr : FindIcon(child.GetName());
    if (!icon) {
        auto& text = child.Add<Text>();
        if (!node.words) text.SetText(LabelOf(child.GetName()));
        return DressWords(child, node, axis, column);
    }
    auto& image = child.Add<Image>();
    image.SetSprite(icon);
    image.SetColor(Palette::Accent);
    return {.wish = SheetWish::Fixed, .fixed = DressImage(child, kind == SheetKind::Tile)};
}

// ---- Grounds ----

SceneObject& Arranger::GetGround() {
    if (!ground) {
        ground = &AddPart(object, "Ground");
        // As the first child the ground lies behind the widgets, no matter when the first picture
        // is asked for.
        ground->SetFirstSibling();
    }
    return *ground;
}

// Returns the index of the picture in `widgets`, by which the plan finds it. The shades and the
// backdrop don't go through here, because they fill their parent and need no place from the plan.
int Arranger::AddPicture(const char* name, std::string_view look) {
    SceneObject& part = AddPart(GetGround(), name);
    part.Add<Image>().SetSprite(FindLook(look));
    widgets.push_back({.rect = part.GetRect()});
    return static_cast<int>(widgets.size()) - 1;
}

void Arranger::AddGround() {
    constexpr int BehindBackground = -11;  // seen where no menu brings a background of its own
    if (kind == SheetKind::Screen) {
        // The backdrop has a canvas of its own, so that models can stand before it.
        SceneObject& backdrop = AddPart(GetGround(), "Backdrop");
        backdrop.Add<Canvas>().SetOverridesSorting(true);
        backdrop.Get<Canvas>()->SetSortingOrder(BehindBackground);
        backdrop.Add<Image>().SetSprite(GetBackdrop());
    } else if (kind == SheetKind::Popup) {
        const auto* window = object.Get<IPlainWindow>();
        // A window that wants no shade is a notice. An object without an IPlainWindow isn't one
        // and gets the shade.
        plan->isNotice = window && !window->HasShade();
        if (!plan->isNotice) AddPart(GetGround(), "Shade").Add<Image>().SetColor(Palette::Shade);
        plan->window = AddPicture("Window", "window");
    } else if (kind == SheetKind::Panel && !style.isSeeThrough) {
        // A page over a battle. What stands out from under it isn't to be touched now, and its words not to be read.
        Color shade = Palette::Shade;
        shade.a = 0.88f;
        AddPart(GetGround(), "Shade").Add<Image>().SetColor(shade);
    }
}

/// Rows and tiles get a picture of their own, unless they have one.
void Arranger::DressSelf() {
    if (!IsSmall()) return;
    auto* image = object.Get<Image>();
    if (!image) image = &object.Add<Image>();
    // A sprite or a color that was chosen before stays.
    if (image->GetSprite() || image->GetColor() != Color{}) return;
    const bool isRow = kind == SheetKind::Row;
    image->SetSprite(FindLook(style.isSeeThrough ? (isRow ? "glass" : "disc") : isRow ? "row" : "tile"));
    image->SetKeepsAspect(style.isSeeThrough && !isRow);  // a disc stays round
}

void Arranger::HideUnnamed() {
    for (SceneObject* child : unnamed) {
        // A child that no node of the sheet names is either a sign, which DressSign prepares, or
        // is taken out of sight. Children with their own place were never in this list.
        if (!DressSign(*child)) child->Add<Unseen>();
    }
}

/// Puts all nodes into the plan's list, the parts of a group together behind it.
void Arranger::Flatten(const Item& root) {
    std::vector<const Item*> order{&root};
    // `order` grows while it is walked, so the loop goes by index. For a root with parts A and B,
    // where A has two parts, the root gets first 1 and count 2, A gets first 3 and count 2, and B
    // gets first 5 and count 0. One node is added for each step, so the places in both lists
    // agree.
    for (std::size_t i = 0; i < order.size(); ++i) {
        SheetPlan::Node node = order[i]->node;
        node.first = static_cast<int>(order.size());
        node.count = static_cast<int>(order[i]->parts.size());
        for (const Item& part : order[i]->parts) order.push_back(&part);
        plan->nodes.push_back(node);
    }
}

// ---- In the world ----

/// Places the bars and texts of an object of the world above it, one above the other.
void FloatAbove(SceneObject& object, float& height) {
    if (!object.GetRect()) {
        for (SceneObject* child : std::vector(object.GetChildren())) FloatAbove(*child, height);
        return;
    }
    auto* canvas = object.Get<Canvas>();
    (canvas ? *canvas : object.Add<Canvas>()).SetInWorld(true);
    RectTransform& rect = *object.GetRect();
    if (!HasPlace(rect)) {
        constexpr float Step = 0.5f;
        rect.SetSizeDelta({200, 50});
        rect.SetLocalPosition({0, height, 0});
        height += Step;
    }
    // Turns units of the interface into those of the world: 200 by 50 becomes 2 by 0.5, which is
    // just the step between two objects. Objects with their own place are scaled too.
    rect.SetLocalScale(0.01f);
    if (auto* text = object.Get<Text>()) {
        if (text->GetText().empty()) text->SetText(LabelOf(object.GetName()));
        DressText(*text, {32, true, Palette::Text}, Alignment::MiddleCenter, {.isSeeThrough = true});
    } else if (object.Get<Graphic>()) {
        DressImage(object, false);
    } else if (object.GetChildCount() > 0) {
        Arranger(object, SheetKind::Part, {.isSeeThrough = true}).Run();
    }
}

const SetHook arranging(arrangePlainly, ArrangePlainly);

}  // namespace

// The first case that fits decides: a region in the sheet comes before a window, and a window
// before a screen. Each case sets the kind, on which letters, grounds and alignment depend.
void ArrangePlainly(SceneObject& root, bool inWorld) {
    if (inWorld) {
        constexpr float LeastTop = 2;
        const auto* body = root.Get<IPlainBody>();
        // Without a body that tells its top, the first object floats at height 2 and the next ones
        // at 2.5 and 3.
        float height = body ? body->GetPlainTop() : LeastTop;
        FloatAbove(root, height);
        return;
    }
    const Sheet* sheet = SheetOf(root);
    if (sheet && !sheet->region.empty()) {
        constexpr std::string_view Nowhere = "none";
        // An object with this region is taken out of sight and not arranged at all.
        if (sheet->region == Nowhere) {
            root.Add<Unseen>();
            return;
        }
        if (!root.Get<Canvas>()) root.Add<Canvas>();
        const Region& region = FindRegion(sheet->region);
        // A panel that may fill the screen lies over all others, and isn't see-through: with them behind it nobody
        // could read it.
        constexpr int PageOrder = 5;
        const bool isPage = region.size.x <= 0, isSeeThrough = IsSeeThrough(region);
        if (isPage) root.Get<Canvas>()->SetSortingOrder(PageOrder);
        // A page in a see-through region is still a Panel, but with a style that isn't
        // see-through. By this pair AddGround knows that it has to put a shade behind it.
        Arranger(root, isSeeThrough ? SheetKind::Panel : SheetKind::Widget, {.isSeeThrough = isSeeThrough && !isPage})
            .Run();
    } else if (root.Get<IPlainWindow>()) {
        Arranger(root, SheetKind::Popup, {}).Run();
    } else if (root.Get<IPlainScreen>()) {
        if (!root.Get<Canvas>()) root.Add<Canvas>();
        Arranger(root, SheetKind::Screen, {}).Run();
    } else if (IsPage(root)) {
        Arranger(root, SheetKind::Screen, {}).Run();
    } else if (TypeOf(root) == WidgetType::Control) {
        root.Get<IPlainParts>()->PlaceParts();
    } else {
        // An object without a canvas of its own is a template that lists copy.
        Arranger(root, KindOf(root, !root.Get<Canvas>()), {}).Run();
    }
}

// Makes words from a name in code, with a capital only at the start, and gives them in the
// player's language if there is a translation.
std::string LabelOf(std::string_view field) {
    if (field.starts_with('@')) return std::string(field);  // the key of a word
    constexpr std::string_view Kinds[] = {"Button", "Text",  "Icon",     "Image",  "Label", "Object",
                                          "Input",  "Field", "Dropdown", "Slider", "Toggle"};
    for (const std::string_view kind : Kinds) {
        // The kinds are tried once and in this order, so "playTextButton" loses both endings and
        // gives "Play", but "playButtonText" loses only the last and gives "Play button". A name
        // that is nothing but a kind, such as "Button", stays whole.
        if (field.size() > kind.size() && field.ends_with(kind)) field.remove_suffix(kind.size());
    }
    // The check of the range also covers `i - 1` at the first letter, which wraps around to a huge
    // number and so counts as neither lower nor upper.
    const auto isLower = [field](std::size_t i) { return i < field.size() && field[i] >= 'a' && field[i] <= 'z'; };
    const auto isUpper = [field](std::size_t i) { return i < field.size() && field[i] >= 'A' && field[i] <= 'Z'; };
    std::string label;
    for (std::size_t i = 0; i < field.size(); ++i) {
        // A capital begins a word if no capital stands before it or a small letter follows.
        // "maxHPBar" gives "Max HP bar": H follows a small letter, P begins nothing, and B comes
        // before one. Digits are split off once, so "slot12" gives "Slot 12".
        const bool isWord = isUpper(i) && (!isUpper(i - 1) || isLower(i + 1));
        const bool isNumber = field[i] >= '0' && field[i] <= '9' && (isLower(i - 1) || isUpper(i - 1));
        if (i > 0 && (isWord || isNumber)) label += ' ';
        // A capital that begins a word is made small only if a small letter follows, which keeps
        // short forms such as "HP" in capitals.
        label += i > 0 && isWord && isLower(i + 1) ? static_cast<char>(field[i] | 0x20) : field[i];
    }
    if (!label.empty() && label[0] >= 'a' && label[0] <= 'z') label[0] = static_cast<char>(label[0] & ~0x20);
    const std::string translated = translateLabel ? translateLabel(label) : "";
    // Without a translator, or without a translation for this label, the English label is used.
    return translated.empty() ? label : translated;
}

}  // namespace Engine
