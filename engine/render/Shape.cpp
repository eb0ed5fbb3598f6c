/*
 * A body that finds its mesh at the first `Draw` and keeps it. `Set` drops the mesh because it
 * depends on kind and size; a new colour alone leaves it, as the colour goes into the surface at
 * each draw.
 */
#include "engine/render/Shape.h"

#include "engine/scene/Transform.h"

namespace Engine {

ENGINE_COMPONENT(Shape);

void Shape::Set(ShapeKind newKind, const Vec3& newSize, const Color& newColor) {
    kind = newKind;
    size = newSize;
    color = newColor;
    mesh = nullptr;
}

void Shape::Draw(Brush& brush) const {
    if (!mesh) mesh = GetMesh(kind, size);
    Surface surface = GetSurface(color);
    surface.isGround = kind == ShapeKind::Ground;
    brush.Solid(*mesh, GetTransform().GetPose(), GetTransform().GetWorldScale(), surface);
}

void Shape::Fields(FieldList& f) {
    Renderer::Fields(f);
    f.Optional("kind", kind).Optional("size", size).Optional("color", color);
}

}  // namespace Engine
