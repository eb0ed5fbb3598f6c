/*
 * Finds the first canvas collider that a turned box touches, by going through all enabled ones.
 * Outlines are made anew from the transforms for each question, so nothing has to be told when an
 * object moves or a size changes.
 */
#include "engine/physics/Collider2D.h"

#include "engine/physics/Outline.h"
#include "engine/scene/RectTransform.h"

namespace Engine {

ENGINE_COMPONENT(Collider2D);

namespace {

std::vector<Collider2D*> colliders;

Outline OutlineOf(const Collider2D& collider) {
    const Rect area = collider.GetArea();
    const auto toWorld = [&](Vec2 point) {
        const Vec3 place = collider.GetTransform().ToWorld({point.x, point.y, 0});
        return Vec2{place.x, place.y};
    };
    const Vec2 middle = area.Center();
    const Vec2 center = toWorld(middle);
    // Differences of two points in the world hold the object's turn and scale: a width of 2 at
    // scale 3 gives a half side of length 3.
    return Outline::Box(center, toWorld({area.x + area.width, middle.y}) - center,
                        toWorld({middle.x, area.y + area.height}) - center);
}

}  // namespace

void Collider2D::OnEnabled() { colliders.push_back(this); }
// Erasing keeps the others in their order, by which `FindTouched2D` chooses.
void Collider2D::OnDisabled() { std::erase(colliders, this); }

Rect Collider2D::GetArea() const {
    const RectTransform* rect = GetObject().GetRect();
    if (size == Vec2{0, 0} && rect) return rect->GetRect();
    return {offset.x - size.x / 2, offset.y - size.y / 2, size.x, size.y};
}

Collider2D* Physics::FindTouched2D(Vec2 center, Vec2 size, float angle) {
    const Vec2 up = DirectionOf(-angle);
    const Outline box = Outline::Box(center, Vec2{up.y, -up.x} * (size.x / 2), up * (size.y / 2));
    for (Collider2D* collider : colliders) {
        if (collider->IsAlive() && OutlineOf(*collider).Overlaps(box)) return collider;
    }
    return nullptr;
}

}  // namespace Engine
