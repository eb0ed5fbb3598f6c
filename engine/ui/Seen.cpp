/*
 * Lists the widgets that are shown, from back to front, and finds the one under a finger in such a
 * list. CollectWidgets settles the layout, sorts the canvases at which a walk starts, applies what
 * stands above each, and lets Walk go down from there, parents before children. The widgets carry
 * their place, appearance and canvas along. FindTouched goes through the list from its end, so
 * what lies on top is asked first.
 */
#include "engine/ui/Seen.h"

#include <ranges>

#include "engine/ui/Canvas.h"
#include "engine/ui/Text.h"

namespace Engine {

// ---- Places ----

Placement Placement::Of(const Transform& transform) {
    const Transform* parent = transform.GetParent();
    return (parent ? Of(*parent) : Placement()).Below(transform);
}

Placement Placement::Below(const Transform& child) const {
    // Offsets go along axes that already hold the scales of the parents, so these stretch the
    // child's position as well.
    const auto turned = [this](const Vec3& way) { return right * way.x + up * way.y + forward * way.z; };
    const Vec3 scale = child.GetLocalScale();
    const Quat& turn = child.GetLocalRotation();
    Placement place{origin + turned(child.GetLocalPosition()), right, up, forward};
    if (turn != Quat::Identity()) {
        place.right = turned(turn * Vec3{1, 0, 0});
        place.up = turned(turn * Vec3{0, 1, 0});
        place.forward = turned(turn * Vec3{0, 0, 1});
    }
    // The child's own scale comes last, since it must not act on its position.
    place.right *= scale.x;
    place.up *= scale.y;
    place.forward *= scale.z;
    return place;
}

std::optional<Vec2> Placement::Meet(const Ray& ray) const {
    const Vec3 normal = Cross(right, up);
    const float slope = Dot(ray.direction, normal);
    // Compared with the normal's length, so that the widget's scale doesn't matter. A widget
    // scaled to 0 along right or up has no normal and ends here too, before `area` would divide by
    // 0.
    if (std::abs(slope) <= 1e-6f * Length(normal)) return {};
    const float distance = Dot(origin - ray.origin, normal) / slope;
    if (distance < 0) return {};
    const Vec3 way = ray.At(distance) - origin;
    const float rr = Dot(right, right), ru = Dot(right, up), uu = Dot(up, up);
    const float wr = Dot(way, right), wu = Dot(way, up);
    // The axes needn't be of length 1 or at right angles, so both coordinates are solved for
    // together: right (2, 0, 0), up (0, 1, 0) and way (4, 3, 0) give (8 * 1 / 4, 3 * 4 / 4) = (2,
    // 3).
    const float area = rr * uu - ru * ru;
    return Vec2{(wr * uu - wu * ru) / area, (wu * rr - wr * ru) / area};
}

// ---- The walk ----

namespace {

struct Walk {
    std::vector<SeenWidget>& widgets;
    const SceneObject* start;

    // `state` is a copy: what an object changes in it holds for itself and what is below it, not
    // for its siblings.
    void Visit(const SceneObject& object, const Placement& above, SeenWidget state) {
        if (!object.IsSelfActive() || !object.IsAlive()) return;
        state.object = &object;
        state.graphic = nullptr;
        state.place = above.Below(object.GetTransform());
        bool holdsMore = false;
        for (const Component* component : object.GetComponents()) {
            if (component == &object.GetTransform()) continue;
            if (const auto* graphic = As<const Graphic>(component)) {
                if (graphic->IsEnabled()) state.graphic = graphic;
            } else if (const auto* shaping = As<const IAppearance>(component)) {
                if (!shaping->Shape(state.appearance)) return;
                if (const auto* canvas = As<const Canvas>(component)) {
                    if (canvas->OverridesSorting() && &object != start) return;  // it is visited by itself
                    state.canvas = canvas;
                }
            } else {
                holdsMore = true;
            }
        }
        // An object without an enabled graphic is listed, too, when it has some other component;
        // FindTouched passes over it.
        if (state.graphic || holdsMore) widgets.push_back(state);
        for (const SceneObject* child : object.GetChildren()) Visit(*child, state.place, state);
    }
};

/// Applies everything above a canvas to what it shows; false when that hides it.
bool ShapeFromAbove(const SceneObject* object, SeenWidget& state) {
    if (!object) return true;
    // The parents go first, as in the walk, so that their effects add up from the root downwards.
    if (!ShapeFromAbove(object->GetParent(), state)) return false;
    for (const Component* component : object->GetComponents()) {
        const auto* shaping = As<const IAppearance>(component);
        if (shaping && !shaping->Shape(state.appearance)) return false;
    }
    return true;
}

}  // namespace

void CollectWidgets(bool inWorld, std::vector<SeenWidget>& widgets) {
    widgets.clear();
    RectTransform::Settle();
    const View view = Canvas::GetScreenView();
    const Vec2 size = view.center * 2 / view.scale;
    const Rect screen{-size.x / 2, -size.y / 2, size.x, size.y};
    std::vector<const Canvas*> sorted;
    for (const Canvas* canvas : Canvas::GetShown()) {
        // Other canvases are met by the walk that starts above them.
        const bool isStart = canvas->IsOutermost() || canvas->OverridesSorting();
        if (isStart && canvas->IsAlive() && Canvas::FindOutermost(canvas->GetObject())->IsInWorld() == inWorld)
            sorted.push_back(canvas);
    }
    // The id decides between equal orders, which this sort alone could leave in a different order
    // from call to call.
    std::ranges::sort(sorted, {}, [](const Canvas* canvas) {
        return std::pair(canvas->GetSortingOrder(), canvas->GetObject().GetId());
    });
    for (const Canvas* canvas : sorted) {
        const SceneObject& object = canvas->GetObject();
        const SceneObject* parent = object.GetParent();
        SeenWidget state{};
        state.sortingOrder = canvas->GetSortingOrder();
        if (!ShapeFromAbove(parent, state)) continue;
        // A canvas with an order of its own isn't cut off by the masks around it either: an open dropdown inside a
        // list.
        state.appearance.clip = inWorld ? Appearance().clip : screen;
        state.appearance.fade = {};
        Walk{widgets, &object}.Visit(object, parent ? Placement::Of(parent->GetTransform()) : Placement(), state);
    }
}

/// A text without words has no place in its layout: it lies about where nobody sees it.
static bool CanBeTouched(const Graphic& graphic) {
    const auto* text = As<const Text>(&graphic);
    return graphic.TakesTouches() && (!text || !text->GetRuns().empty());
}

SceneObject* FindTouched(const Vec2& pixel) {
    static std::vector<SeenWidget> widgets;
    CollectWidgets(false, widgets);
    const View view = Canvas::GetScreenView();
    const Vec2 place = (pixel - view.center) / view.scale;
    for (const SeenWidget& widget : std::views::reverse(widgets)) {
        // Without `blocksTouches` a widget lets the finger through to what lies behind it.
        if (!widget.graphic || !widget.appearance.blocksTouches) continue;
        if (!widget.canvas->TakesTouches() || !widget.appearance.clip.Contains(place)) continue;
        const RectTransform& rect = *widget.object->GetRect();
        // The clip is tested on the screen, but the rectangle in the widget's own units, so that
        // turned and scaled widgets are hit where they stand. The ray starts at a depth of -1000
        // and misses what lies before that.
        const std::optional<Vec2> met = widget.place.Meet({{place.x, place.y, -1e3f}, {0, 0, 1}});
        if (met && rect.GetRect().Contains(*met) && CanBeTouched(*widget.graphic)) return &widget.graphic->GetObject();
    }
    return nullptr;
}

}  // namespace Engine
