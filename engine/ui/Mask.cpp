/*
 * Narrows the clip in an `Appearance` to the rectangle of the mask's object in world coordinates,
 * and adds soft edges when a fade is set.
 */
#include "engine/ui/Mask.h"

#include "engine/scene/RectTransform.h"

namespace Engine {

ENGINE_COMPONENT(Mask);

bool Mask::Shape(Appearance& appearance) const {
    const RectTransform* rect = GetObject().GetRect();
    if (!IsEnabled() || !rect) return true;
    const Rect area = rect->GetRect();
    const Vec3 a = rect->ToWorld({area.x, area.y, 0}), b = rect->ToWorld({area.Max().x, area.Max().y, 0});
    Rect& clip = appearance.clip;
    // Intersecting with the clip that came in keeps a mask within those around it. Rectangles that
    // don't meet end with size 0, not a negative one.
    const Vec2 min{std::max(clip.x, std::min(a.x, b.x)), std::max(clip.y, std::min(a.y, b.y))};
    const Vec2 max{std::min(clip.Max().x, std::max(a.x, b.x)), std::min(clip.Max().y, std::max(a.y, b.y))};
    clip = {min.x, min.y, std::max(0.0f, max.x - min.x), std::max(0.0f, max.y - min.y)};
    if (before != Vec2{} || after != Vec2{}) {
        // World length per local unit, so the fade scales with the object.
        const float unit = area.width > 0 ? std::abs(b.x - a.x) / area.width : 0;
        appearance.fade = {{std::min(a.x, b.x), std::min(a.y, b.y), std::abs(b.x - a.x), std::abs(b.y - a.y)},
                           before * unit,
                           after * unit};
    }
    return true;
}

}  // namespace Engine
