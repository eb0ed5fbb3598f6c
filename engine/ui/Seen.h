// What stands on the canvases, in the order of drawing: what the painter paints, and what a finger finds from the top.
#pragma once

#include <optional>
#include <vector>

#include "engine/render/Camera.h"
#include "engine/ui/Appearance.h"

namespace Engine {

class Canvas;
class Graphic;

/// Where an object's own units lie in the world.
struct Placement {
    Vec3 origin;
    Vec3 right{1, 0, 0}, up{0, 1, 0}, forward{0, 0, 1};  // one unit along each of its axes

    static Placement Of(const Transform& transform);
    /// The placement of a child of the object that is placed here.
    Placement Below(const Transform& child) const;

    Vec3 At(const Vec2& local) const { return origin + right * local.x + up * local.y; }
    /// Where a ray meets the plane of its x and y, or none.
    std::optional<Vec2> Meet(const Ray& ray) const;
};

struct SeenWidget {
    const SceneObject* object;
    /// The enabled image or text. None for objects that may hold something else to draw.
    const Graphic* graphic;
    /// The nearest canvas.
    const Canvas* canvas;
    /// The order of the canvas by which it is sorted.
    int sortingOrder;
    Placement place;
    Appearance appearance;
};

/// Fills in all widgets of the screen's canvases, or of those in the world, the lowest first.
void CollectWidgets(bool inWorld, std::vector<SeenWidget>& widgets);

/// The object that a finger touches at a pixel of the screen, or none.
SceneObject* FindTouched(const Vec2& pixel);

}  // namespace Engine
