#include "engine/render/Screen.h"

#include <gtest/gtest.h>

#include "engine/core/App.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/Shape.h"

namespace Engine {
namespace {

Shape& Add(ShapeKind kind, Vec3 place, Vec3 size, Color color) {
    SceneObject& object = SceneObject::Create("shape");
    object.GetTransform().SetPosition(place);
    Shape& shape = object.Add<Shape>();
    shape.Set(kind, size, color);
    return shape;
}

TEST(Screen, X) {
    App app;
    SceneObject& eye = SceneObject::Create("camera");
    eye.GetTransform().SetPosition({0, 12, -12});
    eye.GetTransform().SetEuler({45, 0, 0});
    eye.Add<Camera>();
    SceneObject::Create("sun").Add<Light>().GetTransform().SetEuler({55, -40, 0});
    Add(ShapeKind::Ground, {0, 0, 0}, {100, 0, 100}, {0.35f, 0.5f, 0.3f, 1});
    Add(ShapeKind::Ground, {0, 0.01f, 0}, {100, 0, 5}, {0.6f, 0.52f, 0.4f, 1});
    int i = 0;
    for (ShapeKind kind : {ShapeKind::Box, ShapeKind::Sphere, ShapeKind::Capsule, ShapeKind::Cylinder, ShapeKind::Cone}) {
        Add(kind, {i * 3 - 6.0f, 1, 0}, {1.4f, 2, 1.4f}, {0.2f, 0.4f, 0.9f, 1});
        Add(kind, {i * 3 - 6.0f, 1, 4}, {1.4f, 2, 1.4f}, {0.9f, 0.3f, 0.2f, 0.5f});
        ++i;
    }
    Screen::SavePicture("/tmp/render.png");
}

}  // namespace
}  // namespace Engine
