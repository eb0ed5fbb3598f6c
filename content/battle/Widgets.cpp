/*
 * Builds widgets as JSON, one part at a time: each helper takes a widget and returns it with a
 * rect, a component or children added, so that calls can be nested. Pictures, texts and touch
 * areas all go through With, which appends a component. Connect comes last, on the finished tree,
 * because it looks at the classes and the names below each widget to fill in the fields that refer
 * to them. Unlike the helpers, it changes the widget it is given.
 */
#include "content/battle/Widgets.h"

#include <map>
#include <set>

#include "engine/scene/Component.h"
#include "engine/ui/Palette.h"

namespace Content {

using Engine::Json;
using Engine::Vec2;
namespace Palette = Engine::Palette;

namespace {

/// The names of a component's fields.
class FieldNames final : public Engine::FieldList {
public:
    // Only an object can list its fields, so one is created, asked and destroyed again; the names
    // remain as copies. An unknown class throws, which stops a misspelt type at packing.
    explicit FieldNames(const std::string& type) {
        const Engine::ClassInfo* info = Engine::FindClass(type);
        if (!info) throw std::logic_error("There is no component " + type);
        const std::unique_ptr<Engine::Component> component(info->create());
        component->Fields(*this);
    }
    bool Has(const std::string& name) const { return names.contains(name); }
    const std::set<std::string>& GetLists() const { return lists; }

private:
    // A field counts as a name if its own type can be read from JSON text or the like through
    // `get`, and as a list if its elements' type can.
    void Visit(const Engine::Field& field) override {
        if (field.type->get) names.insert(field.name);
        if (field.type->element && field.type->element->get) lists.insert(field.name);
    }
    std::set<std::string> names, lists;
};

using Widgets = std::map<std::string, std::string>;  // the paths of widgets, by their names

// Walks depth first, a child before its own children. If a name occurs twice, emplace keeps the
// first path, so the later widget cannot be reached by its name.
void CollectWidgets(const Json& widget, const std::string& path, Widgets& below) {
    for (const Json& child : widget["children"].Items()) {
        const std::string name = child["name"].ToText(), place = path.empty() ? name : path + "/" + name;
        below.emplace(name, place);
        CollectWidgets(child, place, below);
    }
}

// Paths start at the outermost widget, whose own name is left out: a "Label" in a "Panel" is
// "Panel/Label", also for components further down. The recursion passes the path on for this
// reason.
void Connect(Json& widget, const std::string& path) {
    Widgets below;
    CollectWidgets(widget, path, below);
    Json components, children;
    for (Json component : widget["components"].Items()) {
        const std::string type = component["class"].ToText();
        // Other classes, such as "Image", pass through unchanged, and their names are not checked
        // here.
        if (type.starts_with("Game::") || type.starts_with("Menu::")) {
            const FieldNames known(type);
            Json fields = component["fields"];
            for (const auto& [name, place] : below) {
                // A value that was set by hand wins over a widget of the same name.
                if (known.Has(name) && !fields[name].Exists()) fields.Set(name, place);
            }
            for (const std::string& name : known.GetLists()) {
                Json list;
                // Counting stops at the first gap: with slot0, slot1 and slot3, the list "slot"
                // gets two widgets.
                for (int i = 0; below.contains(name + std::to_string(i)); ++i)
                    list.Add(below[name + std::to_string(i)]);
                // Without a single numbered widget, the field is left out, which keeps the
                // component's default.
                if (list.Exists() && !fields[name].Exists()) fields.Set(name, list);
            }
            component.Set("fields", fields);
        }
        components.Add(component);
    }
    // The loops work on copies, so the changed components and children are collected and put back
    // at the end.
    for (Json child : widget["children"].Items()) {
        const std::string name = child["name"].ToText();
        Connect(child, path.empty() ? name : path + "/" + name);
        children.Add(child);
    }
    widget.Set("components", components).Set("children", children);
}

}  // namespace

void Connect(Json& widget) { Connect(widget, ""); }

// Two digits for each byte, with a leading zero: 10 becomes "0a". Alpha comes last.
Json ToJson(const Engine::Color& color) {
    const auto bytes = color.ToBytes();
    return fmt::format("#{:02x}{:02x}{:02x}{:02x}", bytes[0], bytes[1], bytes[2], bytes[3]);
}
Json ToJson(const Vec2& vector) { return Json().Add(vector.x).Add(vector.y); }

// Both anchors are the same point, so the widget keeps its size whatever the size of its parent.
Json Widget(const char* name, Vec2 corner, Vec2 place, Vec2 size) {
    return Json()
        .Set("name", name)
        .Set("rect", Json()
                         .Set("anchorMin", ToJson(corner))
                         .Set("anchorMax", ToJson(corner))
                         .Set("anchoredPosition", ToJson(place))
                         .Set("size", ToJson(size)));
}
// Appends, so components keep the order of the calls, and a second one of the same type does not
// replace the first.
Json With(Json widget, const char* type, const Json& fields) {
    Json components = widget["components"];
    return widget.Set("components", components.Add(Json().Set("class", type).Set("fields", fields)));
}
Json Pictured(const Json& widget, const char* asset, const Engine::Color& color, bool takesTouches) {
    return With(widget, "Image",
                Json().Set("sprite", PictureOf(asset)).Set("color", ToJson(color)).Set("takesTouches", takesTouches));
}
// Fully transparent. It leaves "takesTouches" to the default of Image, where the pictures and
// texts set it.
Json Area(const Json& widget) { return With(widget, "Image", Json().Set("color", "#00000000")); }
// Replaces the children that the widget had, so all of them have to come in one call.
Json Holding(Json widget, std::initializer_list<Json> children) {
    Json list;
    for (const Json& child : children) list.Add(child);
    return widget.Set("children", list);
}
Json About(Json widget, Vec2 pivot) { return widget.Set("rect", Json(widget["rect"]).Set("pivot", ToJson(pivot))); }

// Bundle, colon, asset: "Disc" becomes "ingameui/controls:Disc".
std::string PictureOf(const char* asset) { return std::string("ingameui/controls:") + asset; }
Json Words(const Json& widget, float size, const char* alignment, bool isBold) {
    return With(widget, "Text",
                Json()
                    .Set("fontSize", size)
                    .Set("bold", isBold)
                    .Set("alignment", alignment)
                    .Set("color", ToJson(Palette::Text))
                    .Set("outlineColor", ToJson(Palette::Ground))
                    .Set("takesTouches", false));
}
Json Filled(const Json& widget, const char* asset, const Engine::Color& color, const char* method, float amount) {
    return With(widget, "Image",
                Json()
                    .Set("sprite", PictureOf(asset))
                    .Set("color", ToJson(color))
                    .Set("fillMethod", method)
                    .Set("fillAmount", amount)
                    .Set("takesTouches", false));
}
// Reaches only the components that are there already, and not those of children. One that is added
// afterwards starts switched on, so call this after the last With.
Json Hidden(Json widget) {
    Json components;
    for (Json component : widget["components"].Items()) components.Add(component.Set("enabled", false));
    return widget.Set("components", components);
}

}  // namespace Content
