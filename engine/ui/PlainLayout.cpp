#include "engine/ui/PlainLayout.h"

#include "engine/core/Log.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/scene/RectTransform.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/PlainFlow.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"

namespace Engine {

namespace {

constexpr float Gap = 12;
/// Most widgets hold a line of text: an area is cut so that they become about so much wider than high.
constexpr float WantedRatio = 2.5f;

// ---- Looks ----

/// A sprite of one colour, a little lighter at the top. An image keeps its own colour for the sprites to come.
SpriteRef MakeSprite(const char* name, const Color& color) {
    auto picture = std::make_shared<Picture>();
    picture->name = name;
    picture->width = 1;
    picture->height = 8;
    for (int row = 0; row < picture->height; ++row) {
        const auto bytes = Lerp(color, Color{1, 1, 1, color.a}, 0.12f * static_cast<float>(7 - row) / 7).ToBytes();
        picture->pixels.insert(picture->pixels.end(), bytes.begin(), bytes.end());
    }
    return std::make_shared<Sprite>(Sprite{name, picture, {0, 0, 1, 8}});
}

struct Looks {
    SpriteRef ground = MakeSprite("ground", {0.07f, 0.09f, 0.13f});
    SpriteRef shade = MakeSprite("shade", {0, 0, 0, 0.6f});
    SpriteRef button = MakeSprite("button", {0.2f, 0.34f, 0.56f});
    SpriteRef holder = MakeSprite("holder", {0.12f, 0.15f, 0.21f});
    SpriteRef picture = MakeSprite("picture", {0.27f, 0.31f, 0.38f});
};

const Looks& GetLooks() {
    static const Looks looks;
    return looks;
}

bool IsTouchable(const SceneObject& object) {
    return std::ranges::any_of(object.GetComponents(), [](const Component* component) {
        const ClassInfo& info = component->GetClassInfo();
        return info.Has(Hook::PointerDown) || info.Has(Hook::PointerUp);
    });
}

/// A new child that fills its parent.
template <class T>
T& AddPart(SceneObject& object, const char* name) {
    SceneObject& part = SceneObject::Create(name, &object);
    part.GetRect()->Stretch();
    return part.Add<T>();
}

void Name(Text& text, const SceneObject& object) {
    text.SetText(LabelOf(object.GetName()));
    text.SetAlignment(Alignment::MiddleCenter);
    text.SetSmallestSize(9);
    if (text.GetText().ends_with("itle")) text.SetFontSize(44);
}

bool IsBare(const SceneObject& object) { return object.GetComponents().size() == 1 && object.GetChildCount() == 0; }

/// Is it there to hold what code makes? Most other bare objects are signs that code shows and hides.
bool IsHolder(const SceneObject& object) {
    constexpr std::string_view Kinds[] = {"Parent", "Container", "Content", "Holder", "List", "Root", "Layout", "Grid"};
    const std::string& name = object.GetName();
    return IsBare(object) &&
           std::ranges::any_of(Kinds, [&name](std::string_view kind) { return name.ends_with(kind); });
}

void Dress(SceneObject& object) {
    if (!object.GetRect()) return;
    if (IsBare(object)) {
        if (!IsHolder(object)) Name(AddPart<Text>(object, "Label"), object);
        object.Add<PlainFlow>();
    }
    const bool hasParts = object.Get<IPlainParts>();
    const bool isTouchable = IsTouchable(object);
    for (Component* component : object.GetComponents()) {
        if (auto* text = As<Text>(component); text && text->GetText().empty()) Name(*text, object);
        auto* image = As<Image>(component);
        if (image && !image->GetSprite() && image->GetColor() == Color{}) {
            image->SetSprite(hasParts ? GetLooks().holder : isTouchable ? GetLooks().button : GetLooks().picture);
        }
    }
    if (isTouchable && !hasParts && object.Get<Image>() && !object.FindBelow<Text>(true)) {
        Name(AddPart<Text>(object, "Label"), object);
    }
}

/// Lies behind everything that the object has so far.
RectTransform& AddGround(SceneObject& object, const char* name, const SpriteRef& sprite) {
    auto& ground = AddPart<Image>(object, name);
    ground.SetSprite(sprite);
    ground.GetObject().SetFirstSibling();
    return *ground.GetObject().GetRect();
}

// ---- Places ----

bool HasPlace(const RectTransform& rect) {
    return rect.GetAnchorMin() != Vec2{0.5f, 0.5f} || rect.GetAnchorMax() != Vec2{0.5f, 0.5f} ||
           rect.GetAnchoredPosition() != Vec2{} || rect.GetSizeDelta() != Vec2{100, 100};
}

/// Buttons and controls don't become larger than a hand needs, however much room there is.
Vec2 GetLargestSize(const SceneObject& object) {
    const auto* parts = object.Get<IPlainParts>();
    const bool isSimple = parts ? parts->GetPlainWeight() <= 1 : IsTouchable(object) && object.GetChildCount() == 0;
    return isSimple ? Vec2{480, 96} : Vec2{1e6f, 1e6f};
}

/// Pages of a screen have a canvas and a group of their own. One is seen at a time.
bool IsPage(const SceneObject& object) { return object.Get<Canvas>() && object.Get<CanvasGroup>(); }

/// How much room an object wants, in simple widgets.
float Weigh(const SceneObject& object) {
    if (const auto* parts = object.Get<IPlainParts>()) return parts->GetPlainWeight();
    float weight = object.Get<LayoutGroup>() || IsHolder(object) ? 6 : 0, page = 0;
    for (const SceneObject* child : object.GetChildren()) {
        if (IsPage(*child)) {
            page = std::max(page, Weigh(*child));
        } else {
            weight += Weigh(*child);
        }
    }
    return std::max(weight + page, 1.0f);
}

/// Widgets of one kind, and the room they want: a list, whose elements stand in a grid, or pages, of which one is seen.
struct Tenant {
    std::vector<RectTransform*> rects;
    float weight = 0;
    bool arePages = false;
};

/// "tab" of "tab3".
std::string_view StemOf(std::string_view name) {
    while (!name.empty() && name.back() >= '0' && name.back() <= '9') name.remove_suffix(1);
    return name;
}

std::vector<Tenant> FindTenants(const SceneObject& object) {
    std::vector<Tenant> tenants;
    for (const SceneObject* child : object.GetChildren()) {
        RectTransform* rect = child->GetRect();
        if (!rect || HasPlace(*rect)) continue;
        const float weight = Weigh(*child);
        const bool isPage = IsPage(*child);
        const auto pages = std::ranges::find(tenants, true, &Tenant::arePages);
        const std::string_view stem = StemOf(child->GetName());
        if (isPage && pages != tenants.end()) {
            pages->rects.push_back(rect);
            pages->weight = std::max(pages->weight, weight);
        } else if (!isPage && stem.size() < child->GetName().size() && !tenants.empty() &&
                   StemOf(tenants.back().rects[0]->GetObject().GetName()) == stem) {
            tenants.back().rects.push_back(rect);
            tenants.back().weight += weight;
        } else {
            tenants.push_back({{rect}, weight, isPage});
        }
    }
    return tenants;
}

/// Where the arranged widgets stand.
struct Ground {
    Vec2 size;
    /// They follow its size, as the parts of rows do that a list makes as wide as itself.
    bool isElastic;

    void Place(RectTransform& rect, const Rect& area) const {
        const Vec2 inset{Gap / 2, Gap / 2}, part{1 / size.x, 1 / size.y};
        const Vec2 from = (area.Min() + inset) * part, to = (area.Max() - inset) * part;
        if (isElastic) {
            rect.SetAnchors(from, to);
            rect.SetOffsets({0, 0}, {0, 0});
            return;
        }
        // Code that moves it finds its place at (0, 0), and its size where it sets one.
        rect.SetAnchors((from + to) / 2, (from + to) / 2);
        const Vec2 room = (to - from) * size, most = GetLargestSize(rect.GetObject());
        rect.SetSizeDelta({std::min(room.x, most.x), std::min(room.y, most.y)});
    }

    void PlaceAll(const Tenant& tenant, const Rect& area) const {
        const int count = static_cast<int>(tenant.rects.size());
        const auto unlikeness = [&](int columns) {
            const auto rows = static_cast<float>((count + columns - 1) / columns);
            return std::abs(std::log(area.width / static_cast<float>(columns) * rows / area.height / WantedRatio));
        };
        int columns = 1;
        for (int each = 2; each <= count && !tenant.arePages; ++each) {
            if (unlikeness(each) < unlikeness(columns)) columns = each;
        }
        const int rows = tenant.arePages ? 1 : (count + columns - 1) / columns;
        const Vec2 cell{area.width / static_cast<float>(columns), area.height / static_cast<float>(rows)};
        for (int i = 0; i < count; ++i) {
            const Vec2 place = tenant.arePages
                                   ? Vec2{0, 1}
                                   : Vec2(static_cast<float>(i % columns), static_cast<float>(i / columns + 1));
            const Rect own{area.x + place.x * cell.x, area.Max().y - place.y * cell.y, cell.x, cell.y};
            Place(*tenant.rects[static_cast<std::size_t>(i)], own);
        }
    }

    /// Cuts the area in two, again and again, by what the tenants want.
    void Share(std::span<const Tenant> tenants, const Rect& area) const {
        if (tenants.empty()) return;
        if (tenants.size() == 1) {
            PlaceAll(tenants[0], area);
            return;
        }
        float all = 0, first = 0;
        for (const Tenant& tenant : tenants) all += tenant.weight;
        std::size_t count = 0;
        while (count + 1 < tenants.size() && (count == 0 || first + tenants[count].weight / 2 < all / 2)) {
            first += tenants[count++].weight;
        }
        const float part = first / all;
        Rect begin = area, rest = area;
        if (area.width > area.height * WantedRatio) {
            begin.width = area.width * part;
            rest.x += begin.width;
            rest.width -= begin.width;
        } else {
            begin.height = area.height * part;
            begin.y += area.height - begin.height;
            rest.height -= begin.height;
        }
        Share(tenants.first(count), begin);
        Share(tenants.subspan(count), rest);
    }
};

// ---- Sheets ----

const Sheet* SheetOf(const SceneObject& object) {
    for (const Component* component : object.GetComponents()) {
        if (const Sheet* sheet = FindSheet(component->GetClassInfo())) return sheet;
    }
    return nullptr;
}

/// Cuts an area as a sheet says, by weights: what it names stands there, and what it doesn't name isn't shown.
class SheetPlacer {
public:
    SheetPlacer(SceneObject& object, const Ground& ground) : object(object), ground(ground) {
        for (SceneObject* child : object.GetChildren()) {
            if (child->GetRect() && !HasPlace(*child->GetRect())) unnamed.push_back(child);
        }
    }
    ~SheetPlacer() {
        for (SceneObject* child : unnamed) child->SetActive(false);
    }

    void Place(const SheetNode& node, Rect area) {
        if (node.isPanel) {
            auto& panel = AddPart<Image>(object, "Panel");
            panel.SetSprite(GetLooks().holder);
            ground.Place(*panel.GetObject().GetRect(), area);
            panel.GetObject().SetFirstSibling();
            area = {area.x + Gap, area.y + Gap, area.width - 2 * Gap, area.height - 2 * Gap};
        }
        switch (node.kind) {
            case SheetNode::Kind::Space:
                break;
            case SheetNode::Kind::Words:
                AddWords(node, area);
                break;
            case SheetNode::Kind::Widget:
                ground.PlaceAll({Find(node), 1, false}, area);
                break;
            case SheetNode::Kind::Stack:
                for (const SheetNode& part : node.parts) Place(part, area);
                break;
            default:
                Cut(node, area);
        }
    }

private:
    std::vector<RectTransform*> Find(const SheetNode& node) {
        std::vector<RectTransform*> found;
        for (SceneObject* child : object.GetChildren()) {
            const std::string& name = child->GetName();
            if (!child->GetRect() || (name != node.name && StemOf(name) != node.name)) continue;
            found.push_back(child->GetRect());
            std::erase(unnamed, child);
            if (node.words) {
                for (Text* text : child->FindAllBelow<Text>(true)) text->SetText(*node.words);
            }
        }
        if (found.empty()) Log::Error("The sheet of {} names {}, which isn't there", object.GetName(), node.name);
        return found;
    }
    void AddWords(const SheetNode& node, const Rect& area) {
        auto& text = AddPart<Text>(object, "Words");
        text.SetText(*node.words);
        text.SetFontSize(node.isHeading ? 38 : 28);
        ground.Place(*text.GetObject().GetRect(), area);
    }
    static float Weigh(const SheetNode& node) { return node.share > 0 ? 4 * node.share : 1; }
    void Cut(const SheetNode& node, const Rect& area) {
        const bool isColumn = node.kind == SheetNode::Kind::Column;
        const float all = isColumn ? area.height : area.width;
        float room = all, weights = 0;
        for (const SheetNode& part : node.parts) {
            room -= part.length;
            weights += part.length > 0 ? 0 : Weigh(part);
        }
        float at = 0;
        for (const SheetNode& part : node.parts) {
            const float length = part.length > 0 ? part.length : std::max(room, 0.0f) * Weigh(part) / weights;
            Place(part, isColumn ? Rect{area.x, area.Max().y - at - length, area.width, length}
                                 : Rect{area.x + at, area.y, length, area.height});
            at += length;
        }
    }

    SceneObject& object;
    const Ground& ground;
    std::vector<SceneObject*> unnamed;
};

void Fill(SceneObject& object, const Rect& area, bool isElastic);

/// Arranges the templates that a component refers to: rows and tiles.
class TemplateFinder final : public FieldList {
private:
    void Visit(const Field& field) override {
        if (field.need != Need::Template || !field.type->get) return;
        Owner* target = field.type->get(field.member);
        const auto* component = As<Component>(target);
        SceneObject* made = component ? &component->GetObject() : As<SceneObject>(target);
        if (!made || made->GetParent() || !made->GetRect() || HasPlace(*made->GetRect())) return;
        const float weight = Weigh(*made);
        made->GetRect()->SetSizeDelta({std::clamp(weight * 150, 240.0f, 900.0f), weight > 6 ? 180.0f : 90.0f});
        const Vec2 size = made->GetRect()->GetSize();
        Fill(*made, {0, 0, size.x, size.y}, true);
    }
};

void Fill(SceneObject& object, const Rect& area, bool isElastic) {
    Dress(object);
    for (Component* component : std::vector(object.GetComponents())) {
        TemplateFinder finder;
        component->Fields(finder);
    }
    if (auto* parts = object.Get<IPlainParts>()) {
        parts->PlaceParts();
        for (Image* image : object.FindAllBelow<Image>(true)) {
            if (!image->GetSprite()) image->SetSprite(GetLooks().button);
        }
        return;
    }
    if (auto* grid = object.Get<GridLayout>()) grid->SetCellSize({240, 160});
    const Ground ground{object.GetRect()->GetSize(), isElastic};
    if (const Sheet* sheet = SheetOf(object)) {
        SheetPlacer(object, ground).Place(sheet->root, area);
    } else if (!object.Get<LayoutGroup>()) {
        ground.Share(FindTenants(object), area);
    }
    for (SceneObject* child : std::vector(object.GetChildren())) {
        if (!child->GetRect()) continue;
        const Vec2 size = child->GetRect()->GetSize();
        Fill(*child, {0, 0, size.x, size.y}, isElastic);
    }
}

/// Bars and texts of things in the world float above them, one above the other.
void FillInWorld(SceneObject& object, int& floating) {
    if (!object.GetRect()) {
        Dress(object);
        for (SceneObject* child : std::vector(object.GetChildren())) FillInWorld(*child, floating);
        return;
    }
    auto* canvas = object.Get<Canvas>();
    (canvas ? *canvas : object.Add<Canvas>()).SetInWorld(true);
    RectTransform& rect = *object.GetRect();
    if (!HasPlace(rect)) {
        rect.SetSizeDelta({200, 50});
        rect.SetLocalPosition({0, 2.2f + 0.5f * static_cast<float>(floating++), 0});
    }
    rect.SetLocalScale(0.01f);
    const Vec2 size = rect.GetSize();
    Fill(object, {0, 0, size.x, size.y}, true);
}

[[maybe_unused]] const bool isSet = (arrangePlainly = ArrangePlainly, true);

}  // namespace

void ArrangePlainly(SceneObject& root, bool inWorld) {
    if (inWorld) {
        int floating = 0;
        FillInWorld(root, floating);
        return;
    }
    const Vec2 size = root.GetRect()->GetSize();
    Rect area{0, 0, size.x, size.y};
    if (const auto* window = root.Get<IPlainWindow>()) {
        const Vec2 inside = window->GetWindowSize(), corner = (size - inside) / 2;
        area = {corner.x, corner.y, inside.x, inside.y};
        AddGround(root, "Window", GetLooks().ground).SetOffsets(corner, corner * -1);
        AddGround(root, "Shade", GetLooks().shade);
    } else if (IsPage(root)) {
        AddGround(root, "Ground", GetLooks().ground);
    }
    Fill(root, area, !root.Get<Canvas>());
}

std::string LabelOf(std::string_view field) {
    constexpr std::string_view Kinds[] = {"Button", "Text",  "Icon",     "Image",  "Label", "Object",
                                          "Input",  "Field", "Dropdown", "Slider", "Toggle"};
    for (const std::string_view kind : Kinds) {
        if (field.size() > kind.size() && field.ends_with(kind)) field.remove_suffix(kind.size());
    }
    const auto isLower = [field](std::size_t i) { return i < field.size() && field[i] >= 'a' && field[i] <= 'z'; };
    const auto isUpper = [field](std::size_t i) { return i < field.size() && field[i] >= 'A' && field[i] <= 'Z'; };
    std::string label;
    for (std::size_t i = 0; i < field.size(); ++i) {
        const bool isWord = isUpper(i) && (!isUpper(i - 1) || isLower(i + 1));
        const bool isNumber = field[i] >= '0' && field[i] <= '9' && (isLower(i - 1) || isUpper(i - 1));
        if (i > 0 && (isWord || isNumber)) label += ' ';
        label += i > 0 && isWord && isLower(i + 1) ? static_cast<char>(field[i] | 0x20) : field[i];
    }
    if (!label.empty() && label[0] >= 'a' && label[0] <= 'z') label[0] = static_cast<char>(label[0] & ~0x20);
    return label;
}

}  // namespace Engine
