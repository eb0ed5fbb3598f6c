// Colliders of objects on a canvas, and the one question asked of them: what does a turned box touch?
//
//     if (Collider2D* hit = Physics::FindTouched2D(hook.GetPosition(), {0.2f, 0.1f}, angle)) ...
#pragma once

#include "engine/scene/Component.h"

namespace Engine {

/// A box that moves, turns and grows with its object. Without a size of its own it covers the object's rectangle.
class Collider2D : public Component {
public:
    const Vec2& GetSize() const { return size; }
    void SetSize(const Vec2& newSize) { size = newSize; }
    const Vec2& GetOffset() const { return offset; }
    void SetOffset(const Vec2& place) { offset = place; }

    void OnEnabled() override;
    void OnDisabled() override;
    void Fields(FieldList& f) override { f.Optional("size", size).Optional("offset", offset); }

    Rect GetArea() const;

private:
    Vec2 size{0, 0}, offset{0, 0};
};

namespace Physics {

/// The first collider, in the order in which they were switched on, that a box in the world's x and y touches, or none.
/// `angle` turns it to the left.
Collider2D* FindTouched2D(Vec2 center, Vec2 size, float angle);

}  // namespace Physics
}  // namespace Engine
