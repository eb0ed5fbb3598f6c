// `Shape`: a plain body in the world, which units, buildings and ground are made of.
//
//     auto& body = SceneObject::Create("body", unit).Add<Shape>();
//     body.Set(ShapeKind::Capsule, {0.8f, 1.8f, 0.8f}, teamColor);    // whole extents, about the object's place
#pragma once

#include "engine/render/Mesh.h"
#include "engine/render/Renderer.h"

namespace Engine {

class Shape : public Renderer {
public:
    void Set(ShapeKind newKind, const Vec3& newSize, const Color& newColor);

    ShapeKind GetKind() const { return kind; }
    const Vec3& GetSize() const { return size; }
    void SetSize(const Vec3& newSize) { Set(kind, newSize, color); }
    const Color& GetColor() const { return color; }
    void SetColor(const Color& newColor) { color = newColor; }

    void Draw(Brush& brush) const override;
    void Fields(FieldList& f) override;

private:
    ShapeKind kind = ShapeKind::Box;
    Vec3 size{1, 1, 1};
    Color color;
    mutable std::shared_ptr<const Mesh> mesh;  // looked up when first drawn
};

}  // namespace Engine
